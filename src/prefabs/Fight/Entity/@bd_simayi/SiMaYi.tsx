import { combo, Hero } from '#prefabs/kit/Figure'

/** The patient one: black winged hat, a crescent moon behind him. */
export default (
  <Hero
    name="SiMaYi"
    blow="cast"
    fire={[[-0.25, 0.75, 0.5]]}
    look={{
      skin: '#F3D9C6',
      face: { eyes: 'angry', eyeSize: 0.85, eyeColor: '#4B2590', brows: 'fierce', mouth: 'smile', blush: false },
      beard: { kind: 'tip', color: '#4A4458' },
      clothes: { kind: 'robe', color: '#4F4390', trim: '#BFA6F5', belt: '#FFE27A', width: 0.4 },
      wide: 1.35,
      headgear: [{ kind: 'scholar', color: '#2F2750', trim: '#BFA6F5', wings: true }],
      back: [{ kind: 'moon', color: '#FFE27A', trim: '#FFF8DC' }],
      weapon: { kind: 'fan', color: '#3B3268', tip: '#8E7AD6' },
    }}
    clips={{ Skill02: combo(1.433, [0.667, 'call']) }}
  />
)
