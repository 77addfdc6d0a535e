import { Hero } from '#prefabs/kit/Figure'

/** The old man of good fortune gives a bonus. */
export default (
  <Hero
    name="FuXing"
    look={{
      skin: '#FFD0AE',
      face: { eyes: 'closed', brows: 'sad', browColor: '#FFF8EA', browWidth: 1.7, mouth: 'smile', blush: '#FF8F7A' },
      beard: { kind: 'full', color: '#FFF8EA' },
      clothes: { kind: 'robe', color: '#F5A13B', trim: '#FFF1D0', belt: '#E8452F', width: 0.42 },
      cuffs: '#FFF1D0',
      wide: 1.2,
      headgear: [{ kind: 'bun', color: '#FFF8EA', band: '#E8452F', pin: true }],
      back: [{ kind: 'gourd', color: '#E8452F' }],
      weapon: { kind: 'wand', color: '#FF9FA6', tip: '#FFD0B8' },
    }}
  />
)
