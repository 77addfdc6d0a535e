import { Effect, Puffs, Strewn, star } from '#prefabs/kit/Effect'

/** It hatches, and the shell flies about. */
export default (
  <Effect name="DanExp" pieces={[star(0.6, ['#FFD23F', '#F5872B'], 0.24, { points: 10 })]}>
    <Strewn
      picture="stone"
      color="#FFF1D6"
      count={9}
      up={40}
      life={[0.4, 0.6]}
      size={[0.08, 0.14]}
      speed={[1.2, 2]}
      falls={0.6}
    />
    <Puffs color="#FFF6E2" count={5} size={[0.18, 0.28]} speed={[0.3, 0.6]} />
  </Effect>
)
