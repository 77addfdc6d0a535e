import { ZhuGeLiangBallExp } from '#fight/effects/variants'
import { Effect, Puffs, Sparks, star, wave } from '#prefabs/kit/Effect'

/** A great one bursts. */
export default (
  <Effect
    name="BossExp01"
    player={ZhuGeLiangBallExp}
    pieces={[
      wave(2.4, '#FFD23F', 0.5),
      star(1.8, ['#FF8C33', '#C7372F'], 0.3, { points: 13 }),
      star(1.3, ['#FFD23F', '#FF8C33'], 0.26, { points: 11, turn: 20, delay: 0.14 }),
    ]}
  >
    <Puffs color="#FFE9C4" count={8} delay={0.2} life={[0.4, 0.7]} size={[0.3, 0.5]} speed={[1.4, 2.4]} />
    <Sparks color="#FFE14A" count={14} life={[0.6, 1]} speed={[3, 5]} falls={0.6} />
  </Effect>
)
