import { XiaoHuoLongFire } from '#fight/effects/variants'
import { ours } from '#prefabs/kit/Effect'
import { Breath } from '#prefabs/kit/effect/Breath'

/** Small dragon, large fire. */
export default (
  <Breath
    name="XiaoHuoLongFire"
    player={XiaoHuoLongFire}
    form="fan"
    colors={['#FF7A1E', '#FFB02E', '#FFF1A8']}
    flakes="star"
    ground={ours}
  />
)
