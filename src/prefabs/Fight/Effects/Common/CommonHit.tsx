import { Effect, Sparks, star } from '#prefabs/kit/Effect'

export default (
  <Effect name="CommonHit" pieces={[star(1.5, ['#FF9A2E', '#D9541E'], 0.16)]}>
    <Sparks color="#FFE28A" size={[0.14, 0.26]} speed={[3, 5]} />
  </Effect>
)
