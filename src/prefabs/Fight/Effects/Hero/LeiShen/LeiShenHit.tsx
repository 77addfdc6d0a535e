import { Effect, Sparks, star } from '#prefabs/kit/Effect'

export default (
  <Effect name="LeiShenHit" pieces={[star(1.4, ['#FFE14A', '#8E54DE', '#FFFFFF'], 0.18, { points: 7 })]}>
    <Sparks picture="bolt" color="#FFF3A0" size={[0.4, 0.6]} />
  </Effect>
)
