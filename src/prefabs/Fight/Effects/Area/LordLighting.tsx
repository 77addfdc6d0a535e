import { XuShuStoneExp } from '#fight/effects/variants'
import { bolt, Effect, Sparks, wave } from '#prefabs/kit/Effect'

/** It strikes. */
export default (
  <Effect
    name="LordLighting"
    player={XuShuStoneExp}
    pieces={[
      wave(1, '#8E54DE', 0.35, { fill: 0.3 }),
      bolt(1.8, ['#FFE14A', '#8E54DE', '#FFFFFF'], 0.28, { width: 0.2 }),
    ]}
  >
    <Sparks picture="bolt" color="#FFF3A0" size={[0.14, 0.24]} speed={[0.8, 1.4]} />
  </Effect>
)
