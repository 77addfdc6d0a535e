import { combo, Hero } from '#prefabs/kit/Figure'

/** He crowned himself: strings of pearls, a golden shield on his back. */
export default (
  <Hero
    name="YuanShu"
    look={{
      skin: '#FFD0AE',
      face: { eyeSize: 0.9, brows: 'calm', browLift: 20, mouth: 'smile' },
      beard: { kind: 'tip', color: '#5A3A2E' },
      clothes: { kind: 'robe', color: '#8E54DE', trim: '#FFC53A', belt: '#FFF1C9', width: 0.43 },
      wide: 1.35,
      headgear: [{ kind: 'beads', color: '#4A2A78', trim: '#FFC53A' }],
      back: [{ kind: 'shield', color: '#FFC53A', trim: '#B4540F' }],
      weapon: { kind: 'sword', grip: '#5B2FA0' },
    }}
    clips={{ Skill01: combo(1.167, [0.5, 'call']), Skill02: combo(1.933, [1.114, 'smash']) }}
  />
)
