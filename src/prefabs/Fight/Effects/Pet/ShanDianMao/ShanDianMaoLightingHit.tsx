import { Effect, Sparks, star } from '#prefabs/kit/Effect'

export default (
  <Effect name="ShanDianMaoLightingHit" pieces={[star(1.5, ['#9FE4FF', '#2F6FE0', '#FFFFFF'], 0.2, { points: 7 })]}>
    <Sparks picture="bolt" color="#FFF3A0" size={[0.4, 0.6]} />
  </Effect>
)
