import { WeaponTrail } from '#prefabs/kit/effect/WeaponTrail'

export default <WeaponTrail great name="ChaLiWeaponPath" colors={['#FF4F7E', '#FFE14A']} />
