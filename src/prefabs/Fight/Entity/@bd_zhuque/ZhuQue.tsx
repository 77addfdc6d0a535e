import { Hero, release, windUp } from '#prefabs/kit/Figure'

/** The vermilion bird: wings, a crest of fire, a burning bow. */
export default (
  <Hero
    name="ZhuQue"
    blow="shoot"
    fire={[[-0.1, 0.75, 0.6]]}
    stance={{ 'HandR.rotY': 70 }}
    look={{
      skin: '#F2553A',
      muzzle: 'beak',
      mask: '#FFC53A',
      face: { eyeSize: 1.15, eyeColor: '#4A1420', brows: 'fierce', browColor: '#FFC53A', blush: '#FFB04A', eyeLift: 0 },
      clothes: { kind: 'robe', color: '#E8452F', trim: '#FFC53A', belt: '#FFF1C9' },
      sleeves: '#F2553A',
      headgear: [{ kind: 'crest', color: '#FFC53A', tip: '#FFF08A' }],
      back: [{ kind: 'wings', color: '#E8452F', tip: '#FFB02E' }],
      tail: { color: '#FF8A2A', radius: 0.09, taper: 0.4, tip: { color: '#FFC53A', top: '#FFF08A', glow: 0.6 } },
      weapon: { kind: 'bow', color: '#FFB02E' },
    }}
    clips={{
      Skill02Start: windUp('shoot', 0.95),
      Skill02Shoot: release('shoot', 0.4),
      Skill02Back: windUp('shoot', 0.33),
    }}
  />
)
