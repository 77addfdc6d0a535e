import { WeaponTrail } from '#prefabs/kit/effect/WeaponTrail'

export default <WeaponTrail great name="XingMoWuShiTrail" colors={['#A02FD0', '#FFE14A']} />
