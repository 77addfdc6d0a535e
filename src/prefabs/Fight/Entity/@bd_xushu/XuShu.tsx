import { combo, Hero } from '#prefabs/kit/Figure'

/** A scholar in white and blue, with a fan of feathers. */
export default (
  <Hero
    name="XuShu"
    blow="cast"
    look={{
      face: { brows: 'calm', mouth: 'smile' },
      beard: { kind: 'tip' },
      clothes: { kind: 'robe', color: '#F4F1E6', trim: '#3E8BE0', width: 0.39 },
      cuffs: '#3E8BE0',
      wide: 1.25,
      headgear: [{ kind: 'scholar', color: '#3E8BE0', trim: '#FFF8EA' }],
      back: [{ kind: 'cape', color: '#8FC7F2', trim: '#2B5FAF' }],
      weapon: { kind: 'fan', color: '#FFF8EA', tip: '#DDEAF2' },
    }}
    clips={{ Skill02: combo(1.833, [0.7, 'call'], [0.8, 'cast']) }}
  />
)
