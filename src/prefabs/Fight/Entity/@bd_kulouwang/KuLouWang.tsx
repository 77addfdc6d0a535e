import { Monster } from '#prefabs/kit/Figure'

/** The king of the skeletons. */
export default (
  <Monster
    name="KuLouWang"
    blow="slash"
    height={1.8}
    look={{
      plan: 'person',
      skin: '#FFF6E2',
      muzzle: 'skull',
      face: { eyes: 'glowing', eyeColor: '#FF5A4A', eyeSize: 0.6, eyeTurn: 22, eyeLift: -4, blush: false },
      clothes: { kind: 'armour', color: '#B8A58A', skirt: '#5A2438', belt: '#FFC53A' },
      sleeves: '#FFF6E2',
      cuffs: '#FFC53A',
      hands: '#FFF6E2',
      wide: 0.3,
      headgear: [{ kind: 'crown' }],
      back: [{ kind: 'cape', color: '#8E1D3A', trim: '#FFC53A', collar: '#E8D8C0' }],
      weapon: { kind: 'sword', color: '#E8D8C0' },
      sizes: { Root: 1.1 },
    }}
  />
)
