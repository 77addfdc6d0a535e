import { Effect, Puffs, Strewn } from '#prefabs/kit/Effect'

/** It was only paper and clay. */
export default (
  <Effect name="CommonDead">
    <Puffs color="#FFF6E2" />
    <Strewn picture="petal" color="#FFD9A0" life={[0.4, 0.6]} speed={[2, 3.2]} falls={0.5} />
  </Effect>
)
