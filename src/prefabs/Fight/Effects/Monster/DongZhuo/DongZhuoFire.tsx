import { SunWuKongFire } from '#fight/effects/variants'
import { Breath } from '#prefabs/kit/effect/Breath'

/** The lamp in his navel flares up. */
export default (
  <Breath name="DongZhuoFire" player={SunWuKongFire} form="cone" colors={['#C7372F', '#FF7A1E', '#FFE14A']} />
)
