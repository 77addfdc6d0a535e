import { combo, Hero, release } from '#prefabs/kit/Figure'

/** Bristling beard, twin flags, the snake spear. */
export default (
  <Hero
    name="ZhangFei"
    blow="thrust"
    look={{
      skin: '#B97750',
      face: { eyes: 'big', eyeSize: 0.8, brows: 'fierce', browWidth: 1.6, blush: false },
      beard: { kind: 'bristle' },
      clothes: { kind: 'armour', color: '#5B4A73', skirt: '#332844', belt: '#FF8A2A' },
      sleeves: '#332844',
      headgear: [{ kind: 'helm', color: '#5B4A73', plume: '#FF8A2A' }],
      back: [{ kind: 'flags', color: '#FF8A2A', trim: '#FFF8EA' }],
      weapon: { kind: 'spear' },
    }}
    clips={{
      Skill01Start: combo(0.628, [0.272, 'whirl']),
      Skill01End: release('smash', 0.272),
      Skill02: combo(1.667, [0.571, 'smash']),
    }}
  />
)
