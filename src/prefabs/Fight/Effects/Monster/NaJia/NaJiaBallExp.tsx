import { XuShuStoneExp } from '#fight/effects/variants'
import { Dust, Effect, foes, Strewn, splash, star, wave } from '#prefabs/kit/Effect'

/** It bursts on the ground, with a crown of water. */
export default (
  <Effect
    name="NaJiaBallExp"
    player={XuShuStoneExp}
    pieces={[
      wave(1.06, foes, 0.5, { fill: 0.35 }),
      star(1, ['#7FD8FF', '#2C74C9', '#FFFFFF'], 0.22, { points: 11 }),
      splash(1.05, '#2C8FD8', 0.6, 0.04),
    ]}
  >
    <Strewn
      name="CircleShatter"
      picture="drop"
      color="#A9DEFF"
      count={12}
      from={0.2}
      up={40}
      speed={[1, 1.9]}
      falls={0.5}
      life={[0.45, 0.7]}
      size={[0.1, 0.16]}
      turn={0}
    />
    <Dust name="CircleShadow" color="#EAF8FF" count={14} from={0.35} size={[0.1, 0.18]} speed={[0.5, 0.9]} />
  </Effect>
)
