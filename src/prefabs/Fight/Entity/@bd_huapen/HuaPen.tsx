import { Monster } from '#prefabs/kit/Figure'

/** A flower pot with teeth; its scent heals all around. */
export default (
  <Monster
    name="HuaPen"
    blow="spit"
    look={{
      plan: 'thing',
      shape: 'pot',
      color: '#3E7FC8',
      trim: '#FFF8EA',
      accent: '#FF77A6',
      face: { eyes: 'angry', eyeSize: 0.9, mouth: 'teeth', blush: false },
    }}
  />
)
