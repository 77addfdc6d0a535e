import { combo, Hero } from '#prefabs/kit/Figure'

/** The tinker: two buns, a tool pack with a cogwheel, a crossbow. */
export default (
  <Hero
    name="HuangYueying"
    blow="fire"
    look={{
      face: { eyeSize: 1.1, mouth: 'smile' },
      clothes: { kind: 'vest', color: '#FF8A2A', trim: '#3E8BE0', skirt: '#6B3F2A' },
      sleeves: '#FFF8EA',
      wide: 0.5,
      headgear: [
        { kind: 'hair', color: '#8A4B2C', fringe: true },
        { kind: 'bun', color: '#8A4B2C', band: '#3E8BE0', two: true },
      ],
      back: [
        { kind: 'pack', color: '#A8643A', trim: '#FFC53A' },
        { kind: 'pinwheel', color: '#E8452F', tip: '#FFE27A' },
      ],
      weapon: { kind: 'crossbow', color: '#FFC53A' },
    }}
    clips={{ Skill02: combo(2, [0.626, 'call'], [0.926, 'call']) }}
  />
)
