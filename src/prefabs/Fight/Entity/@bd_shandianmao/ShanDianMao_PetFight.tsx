import { Pet } from '#prefabs/kit/Figure'

/** A cat with lightning for a tail. */
export default (
  <Pet
    name="ShanDianMao"
    look={{
      color: '#5E6FE0',
      belly: '#F2F4FF',
      muzzle: 'round',
      face: { eyes: 'big', eyeColor: '#FFB400', eyeSize: 0.85, eyeLift: 2, blush: '#FF9DC4' },
      headgear: [{ kind: 'ears', shape: 'cat', color: '#5E6FE0', inner: '#FFD84A' }],
      back: [{ kind: 'bolt', color: '#FFD84A' }],
      tail: {
        color: '#5E6FE0',
        radius: 0.08,
        taper: 0.1,
        path: [
          [0, 0.3, -0.46],
          [0, 0.34, -0.62],
          [0.08, 0.42, -0.7],
        ],
      },
    }}
  />
)
