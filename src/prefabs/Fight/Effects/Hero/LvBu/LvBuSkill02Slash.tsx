import { WeaponTrail } from '#prefabs/kit/effect/WeaponTrail'

export default <WeaponTrail name="LvBuSkill02Slash" colors={['#E8452F', '#FFE27A']} />
