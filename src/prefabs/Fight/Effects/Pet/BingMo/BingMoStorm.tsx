import { XiaoHuoLongFire } from '#fight/effects/variants'
import { ours } from '#prefabs/kit/Effect'
import { Breath } from '#prefabs/kit/effect/Breath'

/** A storm of ice. */
export default (
  <Breath
    name="BingMoStorm"
    player={XiaoHuoLongFire}
    form="fan"
    colors={['#5FA8F0', '#BFEAFF', '#FFFFFF']}
    flakes="snow"
    ground={ours}
  />
)
