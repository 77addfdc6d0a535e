import { ZhuGeLiangBallExp } from '#fight/effects/variants'
import { Effect, Sparks, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="ZhuGeLiangIceExp"
    player={ZhuGeLiangBallExp}
    pieces={[
      wave(1, '#5FB8F5', 0.4, { fill: 0.35 }),
      star(0.7, ['#8FDBFF', '#3E8BE0', '#FFFFFF'], 0.24, { points: 12 }),
    ]}
  >
    <Sparks picture="snow" color="#FFFFFF" count={10} size={[0.08, 0.14]} speed={[0.7, 1.3]} life={[0.3, 0.5]} />
  </Effect>
)
