import { Monster } from '#prefabs/kit/Figure'

/** A shrimp soldier with a spear. */
export default (
  <Monster
    name="XiaBing"
    blow="thrust"
    height={1.6}
    falls={0.05}
    look={{
      plan: 'person',
      skin: '#FF8A5C',
      face: { eyes: 'big', eyeSize: 0.7, eyeTurn: 26, eyeLift: 4, brows: 'fierce', browColor: '#B23A24', blush: false },
      clothes: { kind: 'vest', color: '#3FA6C4', trim: '#FFC53A', skirt: '#E8663E' },
      sleeves: '#FF8A5C',
      cuffs: '#FFC53A',
      shoes: '#B23A24',
      wide: 0.4,
      headgear: [
        { kind: 'feelers', color: '#E8552E' },
        { kind: 'horns', color: '#FF8A5C', tip: '#FFC9A8', length: 0.6 },
      ],
      back: [{ kind: 'shell', color: '#F0663C', trim: '#FFC08A' }],
      tail: { color: '#F0663C', radius: 0.12, taper: 0.45 },
      weapon: { kind: 'spear', color: '#C9F0FF' },
      sizes: { Root: 0.9 },
    }}
  />
)
