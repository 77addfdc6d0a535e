import { WeaponTrail } from '#prefabs/kit/effect/WeaponTrail'

export default <WeaponTrail name="SunWuKongFireTrail" colors={['#FF9A2E', '#FFE27A']} sparks={{ picture: 'flame' }} />
