import { ZhuGeLiangBallExp } from '#fight/effects/variants'
import { Effect, Puffs, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="YouLingWangExp"
    player={ZhuGeLiangBallExp}
    pieces={[
      wave(1, '#8FB8FF', 0.4, { fill: 0.3 }),
      star(0.65, ['#A9C8FF', '#5A5A94', '#FFFFFF'], 0.24, { points: 7 }),
    ]}
  >
    <Puffs color="#DDE6FF" count={5} size={[0.14, 0.24]} speed={[0.3, 0.6]} />
  </Effect>
)
