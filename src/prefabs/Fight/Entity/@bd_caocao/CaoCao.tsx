import { combo, Hero } from '#prefabs/kit/Figure'

/** The warlord in night blue and crimson. */
export default (
  <Hero
    name="CaoCao"
    look={{
      skin: '#FFF4EA',
      face: { eyes: 'angry', eyeSize: 0.9, brows: 'fierce', blush: false },
      beard: { kind: 'tip', color: '#2C1A30' },
      clothes: { kind: 'armour', color: '#3D5A9E', skirt: '#26355F', belt: '#E8452F' },
      sleeves: '#C7372F',
      cuffs: '#FFC53A',
      headgear: [{ kind: 'scholar', color: '#2C3560', trim: '#FFC53A', wings: true }],
      back: [
        { kind: 'cape', color: '#26355F', trim: '#E8452F', collar: '#E8D8C0' },
        { kind: 'banner', color: '#3D5A9E', trim: '#FFF1C9' },
      ],
      weapon: { kind: 'sword', color: '#BFE6FF' },
    }}
    clips={{ Skill02: combo(2.7, [0.723, 'slash'], [0.966, 'backhand'], [1.348, 'whirl'], [2, 'smash']) }}
  />
)
