import { combo, Hero } from '#prefabs/kit/Figure'

/** A northern champion in steel, two swords crossed on his back. */
export default (
  <Hero
    name="YanLiang"
    look={{
      skin: '#D98E63',
      face: { eyes: 'angry', eyeSize: 0.85, brows: 'fierce', browWidth: 1.4, blush: false },
      beard: { kind: 'tip', color: '#7A2F1E' },
      clothes: { kind: 'armour', color: '#7E93AD', skirt: '#3F4E68', belt: '#FF8A2A' },
      sleeves: '#3F4E68',
      cuffs: '#FF8A2A',
      headgear: [
        { kind: 'helm', color: '#7E93AD', plume: '#FF8A2A' },
        { kind: 'horns', color: '#FFF1D6', length: 0.95 },
      ],
      back: [{ kind: 'swords', color: '#B4540F', trim: '#FFC53A' }],
      weapon: { kind: 'sabre' },
    }}
    clips={{ Skill02: combo(2.7, [0.723, 'slash'], [0.966, 'backhand'], [1.348, 'whirl'], [2, 'smash']) }}
  />
)
