import { ZhuGeLiangBallExp } from '#fight/effects/variants'
import { Effect, Puffs, star, wave } from '#prefabs/kit/Effect'

export default (
  <Effect
    name="ZhuGeLiangBallExp"
    player={ZhuGeLiangBallExp}
    pieces={[wave(1, '#FF8C33', 0.35, { fill: 0.3 }), star(0.75, ['#FF8C33', '#C7372F'], 0.22)]}
  >
    <Puffs color="#FFE3B8" count={5} delay={0.1} size={[0.14, 0.24]} speed={[0.4, 0.8]} life={[0.25, 0.4]} />
  </Effect>
)
