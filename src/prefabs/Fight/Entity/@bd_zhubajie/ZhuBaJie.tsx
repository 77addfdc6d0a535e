import { combo, Hero } from '#prefabs/kit/Figure'

/** The pig with the nine-toothed rake and a gourd of wine. */
export default (
  <Hero
    name="ZhuBaJie"
    blow="smash"
    look={{
      skin: '#FFB9B4',
      muzzle: 'pig',
      face: { eyeLift: 2, brows: 'sad', blush: '#FF8C92' },
      clothes: { kind: 'robe', color: '#5A6F8F', trim: '#E8CFA0', width: 0.43 },
      headgear: [
        { kind: 'ears', shape: 'pig', color: '#FFB9B4', inner: '#FF8C92' },
        { kind: 'bun', color: '#40304A', band: '#FFC53A' },
      ],
      back: [{ kind: 'gourd', color: '#FF8A2A' }],
      weapon: { kind: 'rake' },
    }}
    clips={{
      Skill01: combo(1.233, [0.534, 'whirl'], [0.8, 'smash']),
      Skill02: combo(1.233, [0.44, 'backhand'], [0.898, 'smash']),
    }}
  />
)
