import { Monster } from '#prefabs/kit/Figure'

/** A fire wolf that runs ahead of the others. */
export default (
  <Monster
    name="HuoLang"
    look={{
      plan: 'beast',
      color: '#E8552E',
      belly: '#FFE3B0',
      muzzle: 'wolf',
      paws: '#7A2F2A',
      face: { eyes: 'glowing', eyeColor: '#FFF08A', brows: 'fierce', browColor: '#7A2F2A', blush: false, eyeLift: 8 },
      headgear: [
        { kind: 'ears', shape: 'cat', color: '#E8552E', inner: '#FFB52E' },
        { kind: 'flame', color: '#FF8A2A', tip: '#FFF08A' },
      ],
      tail: { color: '#E8552E', radius: 0.1, tip: { color: '#FF8A2A', top: '#FFF08A', glow: 1 } },
    }}
  />
)
