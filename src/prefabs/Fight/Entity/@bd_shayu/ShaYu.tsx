import { Monster } from '#prefabs/kit/Figure'

/** A shark on two feet that spits water. */
export default (
  <Monster
    name="ShaYu"
    blow="spit"
    fire={[[0, 0.85, 0.55]]}
    look={{
      plan: 'person',
      skin: '#5F9CC9',
      muzzle: 'shark',
      mask: '#EAF6FF',
      face: { eyes: 'angry', eyeSize: 0.75, eyeTurn: 34, eyeLift: 14, blush: false },
      clothes: { kind: 'fur', color: '#5F9CC9', belly: '#EAF6FF' },
      sleeves: '#5F9CC9',
      cuffs: '#E8452F',
      shoes: '#3F6E99',
      wide: 0.35,
      back: [{ kind: 'fin', color: '#4A84B4' }],
      tail: { color: '#5F9CC9', radius: 0.13, taper: 0.7 },
    }}
  />
)
