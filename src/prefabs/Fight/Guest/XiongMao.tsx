import { Hero } from '#prefabs/kit/Figure'

/** The panda gives a relic to whoever watches his play. */
export default (
  <Hero
    name="XiongMao"
    look={{
      skin: '#FFFAF0',
      hands: '#40304A',
      muzzle: 'panda',
      face: { eyes: 'round', eyeSize: 0.8, mouth: 'smile', blush: '#FFB0B8' },
      clothes: { kind: 'vest', color: '#22A98F', trim: '#FFC53A', skirt: '#40304A' },
      sleeves: '#40304A',
      cuffs: '#22A98F',
      wide: 0.45,
      headgear: [
        { kind: 'ears', shape: 'round', color: '#40304A', inner: '#6B5878' },
        { kind: 'hat', color: '#E8B95A', top: '#E8452F' },
      ],
      back: [{ kind: 'pack', color: '#C2452F', trim: '#FFC53A' }],
    }}
  />
)
