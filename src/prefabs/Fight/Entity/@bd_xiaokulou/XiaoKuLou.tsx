import { Monster } from '#prefabs/kit/Figure'

/** A small skeleton with a bone for a club. */
export default (
  <Monster
    name="XiaoKuLou"
    blow="slash"
    falls={0.45}
    look={{
      plan: 'person',
      skin: '#FFF6E2',
      muzzle: 'skull',
      face: { eyes: 'glowing', eyeColor: '#FF7A4A', eyeSize: 0.55, eyeTurn: 22, eyeLift: -4, blush: false },
      clothes: { kind: 'bones', color: '#FFF6E2', cloth: '#6B5A86' },
      sleeves: '#FFF6E2',
      cuffs: '#6B5A86',
      shoes: '#6B5A86',
      wide: 0.1,
      headgear: [{ kind: 'circlet', color: '#E8452F' }],
      weapon: { kind: 'club' },
      sizes: { Root: 0.88 },
    }}
  />
)
