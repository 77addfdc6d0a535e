import { Monster } from '#prefabs/kit/Figure'

/** A flower sprite that heals the others. */
export default (
  <Monster
    name="HuaJingLing"
    blow="cast"
    fire={[[-0.2, 0.8, 0.45]]}
    look={{
      plan: 'person',
      skin: '#DDF5B8',
      face: { eyeSize: 1.15, eyeColor: '#3A6B2A', mouth: 'smile', blush: '#FF9DB8' },
      clothes: { kind: 'robe', color: '#FF8FB8', trim: '#FFE27A', width: 0.4 },
      sleeves: '#8FD86B',
      cuffs: '#FFE27A',
      wide: 0.8,
      headgear: [{ kind: 'petals', color: '#FF6FA0', middle: '#FFD23A' }],
      back: [{ kind: 'wings', color: '#C8F0A0', tip: '#F4FFE0' }],
      weapon: { kind: 'wand', color: '#FFD23A', tip: '#FFFBE0' },
      sizes: { Root: 0.86 },
    }}
  />
)
