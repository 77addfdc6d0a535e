import { XuShuStoneExp } from '#fight/effects/variants'
import { Dust, Effect, flash, Stones, star, wave } from '#prefabs/kit/Effect'

/** The boulder breaks. */
export default (
  <Effect
    name="XuShuStoneExp"
    player={XuShuStoneExp}
    pieces={[flash(), wave(1, '#7A4BD0', 0.45, { fill: 0.3 }), star(0.6, ['#FF8C33', '#3D2470'], 0.24, { points: 11 })]}
  >
    <Stones name="CircleShatter" color="#6E5A86" />
    <Dust name="CircleShadow" color="#D9C8E8" from={0.3} size={[0.14, 0.22]} speed={[0.4, 0.8]} />
  </Effect>
)
