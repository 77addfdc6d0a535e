import { Pet } from '#prefabs/kit/Figure'

/** A foal that brings good dreams. */
export default (
  <Pet
    name="MengMa"
    look={{
      color: '#B9A2F2',
      belly: '#F4E9FF',
      muzzle: 'pony',
      face: { eyes: 'closed', eyeLift: 4, blush: '#FF9DC4' },
      headgear: [
        { kind: 'ears', shape: 'cat', color: '#B9A2F2', inner: '#FFC4DC' },
        { kind: 'horn', color: '#FFE27A' },
        { kind: 'curls', color: '#FF86C4', tip: '#FFD3EC', mane: true },
      ],
      paws: '#7A5FC8',
      tail: {
        color: '#5F9BFF',
        end: '#D3E6FF',
        radius: 0.17,
        bushy: true,
        path: [
          [0, 0.34, -0.44],
          [0.1, 0.5, -0.74],
          [0.46, 0.66, -0.72],
          [0.5, 1.02, -0.62],
        ],
      },
    }}
  />
)
