import { Hero } from '#prefabs/kit/Figure'

/** One hair of his, blown into a copy: smaller, and all of fur. */
export const clone = (name: string, fur: string, brows: string) => (
  <Hero
    name={name}
    height={1.5}
    look={{
      skin: fur,
      muzzle: 'monkey',
      mask: '#FFF1D0',
      face: { eyeColor: '#6B3A1C', brows: 'fierce', browColor: brows, mouth: 'smile', eyeLift: -2 },
      clothes: { kind: 'fur', color: fur, belly: '#FFF1D0' },
      sleeves: fur,
      cuffs: '#FFE27A',
      wide: 0.3,
      headgear: [
        { kind: 'ears', shape: 'round', color: fur, inner: '#FFF1D0' },
        { kind: 'tuft', color: fur },
      ],
      tail: { color: fur, radius: 0.06, tip: { color: '#FFF1D0' } },
      weapon: { kind: 'staff', color: '#E8B95A', pole: '#FFE9A8' },
      sizes: { Root: 0.86 },
    }}
  />
)

export default clone('SunWuKongClone', '#F2992E', '#B8651A')
