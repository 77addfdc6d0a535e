import { Effect, Sparks, star } from '#prefabs/kit/Effect'

export default (
  <Effect name="CoinBurst" pieces={[star(0.4, ['#FFD23F', '#F58A1E'], 0.18, { points: 8 })]}>
    <Sparks color="#FFF1C9" count={4} size={[0.06, 0.12]} speed={[0.8, 1.5]} />
  </Effect>
)
