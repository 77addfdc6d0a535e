import { combo, Hero } from '#prefabs/kit/Figure'

/** The pilgrim: lotus crown, red cassock, a halo, the ringed staff. */
export default (
  <Hero
    name="SanZang"
    blow="cast"
    fire={[
      [-0.25, 0.75, 0.5],
      [0, 1.1, 0.6],
    ]}
    look={{
      skin: '#FFE0C4',
      face: { eyes: 'closed', brows: 'calm', mouth: 'smile', blush: '#FFA9A0' },
      clothes: { kind: 'robe', color: '#E8452F', trim: '#FFC53A', belt: '#FFF1C9', width: 0.4 },
      wide: 1.2,
      headgear: [{ kind: 'lotusCrown', color: '#E8452F', trim: '#FFC53A' }],
      back: [
        { kind: 'halo', color: '#FFE27A', trim: '#FFC53A' },
        { kind: 'cape', color: '#B22A30', trim: '#FFC53A' },
      ],
      weapon: { kind: 'rings' },
    }}
    clips={{ Skill01: combo(1.167, [0.87, 'call']), Skill02: combo(1.467, [0.874, 'call']) }}
  />
)
