import { WeaponTrail } from '#prefabs/kit/effect/WeaponTrail'

export default (
  <WeaponTrail
    name="ShaWuJingSkillSlash"
    colors={['#58B7F2', '#FFFFFF']}
    sparks={{ picture: 'drop', falls: 0.5, turn: 0 }}
  />
)
