import { Hero } from '#prefabs/kit/Figure'

/** One hair of his, blown into a copy: smaller, and all of fur. */
export default (
  <Hero
    name="SunWuKongClone"
    height={1.5}
    look={{
      skin: '#F2992E',
      muzzle: 'monkey',
      mask: '#FFF1D0',
      face: { eyeColor: '#6B3A1C', brows: 'fierce', browColor: '#B8651A', mouth: 'smile', eyeLift: -2 },
      clothes: { kind: 'fur', color: '#F2992E', belly: '#FFF1D0' },
      sleeves: '#F2992E',
      cuffs: '#FFE27A',
      wide: 0.3,
      headgear: [
        { kind: 'ears', shape: 'round', color: '#F2992E', inner: '#FFF1D0' },
        { kind: 'tuft', color: '#F2992E' },
      ],
      tail: { color: '#F2992E', radius: 0.06, tip: { color: '#FFF1D0' } },
      weapon: { kind: 'staff', color: '#E8B95A', pole: '#FFE9A8' },
      sizes: { Root: 0.86 },
    }}
  />
)
