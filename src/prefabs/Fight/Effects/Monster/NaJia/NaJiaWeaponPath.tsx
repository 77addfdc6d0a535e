import { WeaponTrail } from '#prefabs/kit/effect/WeaponTrail'

export default (
  <WeaponTrail
    great
    name="NaJiaWeaponPath"
    colors={['#3FB8E0', '#E6FBFF']}
    sparks={{ picture: 'drop', falls: 0.5, turn: 0 }}
  />
)
