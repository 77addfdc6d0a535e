import { combo, Hero } from '#prefabs/kit/Figure'

/** The commander who plays with fire, a zither on his back. */
export default (
  <Hero
    name="ZhouYu"
    blow="cast"
    fire={[[-0.25, 0.75, 0.5]]}
    look={{
      face: { eyeSize: 1.05, eyeColor: '#5A1F1A', brows: 'calm', mouth: 'smile' },
      clothes: { kind: 'armour', color: '#FFF4E0', skirt: '#C7372F', belt: '#FFC53A' },
      sleeves: '#C7372F',
      cuffs: '#FFC53A',
      headgear: [
        { kind: 'hair', color: '#33232E', fringe: true, long: true },
        { kind: 'flame', color: '#FF7A2A', tip: '#FFE14A' },
        { kind: 'circlet' },
      ],
      back: [{ kind: 'zither', color: '#8A3A24', trim: '#FFC53A' }],
      weapon: { kind: 'wand', color: '#FF7A2A', tip: '#FFF08A' },
    }}
    clips={{ Skill01: combo(1.089, [0.765, 'cast']), Skill02: combo(1.287, [0.45, 'call']) }}
  />
)
