import { Hero, release, windUp } from '#prefabs/kit/Figure'

/** The lord: crown, banner and fan. */
export default (
  <Hero
    name="ZhuGeLiang"
    blow="cast"
    height={1.85}
    look={{
      sizes: { Root: 1.12 },
      face: { brows: 'calm', mouth: 'smile' },
      clothes: { kind: 'armour', color: '#FFD25A', skirt: '#B22A30', belt: '#1FA88E' },
      sleeves: '#E8452F',
      cuffs: '#FFC53A',
      headgear: [{ kind: 'hair', color: '#4B2A2E', fringe: true }, { kind: 'crown' }],
      back: [
        { kind: 'cape', color: '#E8452F', trim: '#FFC53A' },
        { kind: 'banner', color: '#E8452F', trim: '#FFC53A' },
      ],
      weapon: { kind: 'fan', color: '#FFF8EA', tip: '#DDEAF2' },
    }}
    clips={{ Skill02Start: windUp('call', 0.44), Skill02End: release('call', 0.427) }}
  />
)
