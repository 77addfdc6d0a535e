import { SunWuKongFire } from '#fight/effects/variants'
import { ours } from '#prefabs/kit/Effect'
import { Breath } from '#prefabs/kit/effect/Breath'

/** The fire of three spirits is golden. */
export default (
  <Breath
    name="SunWuKongFire"
    player={SunWuKongFire}
    form="cone"
    colors={['#FF9A1E', '#FFD23F', '#FFFBE0']}
    ground={ours}
  />
)
