import { Hero } from '#prefabs/kit/Figure'

/** The god of wealth brings the wheel. */
export default (
  <Hero
    name="CaiShen"
    look={{
      face: { eyes: 'closed', brows: 'calm', mouth: 'smile', blush: '#FF8F7A' },
      beard: { kind: 'long' },
      clothes: { kind: 'robe', color: '#E8452F', trim: '#FFC53A', belt: '#22A98F', width: 0.42 },
      cuffs: '#FFC53A',
      wide: 1.3,
      headgear: [{ kind: 'scholar', color: '#4A2A5E', trim: '#FFC53A', wings: true }],
      back: [{ kind: 'cape', color: '#B22A30', trim: '#FFC53A' }],
    }}
  />
)
