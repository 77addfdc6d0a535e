import { Pet } from '#prefabs/kit/Figure'

/** A fawn in whose antlers it is always spring. */
export default (
  <Pet
    name="SenJingLing"
    look={{
      color: '#D9995A',
      belly: '#FFF1D6',
      muzzle: 'round',
      face: { eyeColor: '#4A2A1E', eyeSize: 1.25, eyeLift: 2, blush: '#FF9C8E' },
      headgear: [
        { kind: 'ears', shape: 'pig', color: '#D9995A', inner: '#FFC4B0' },
        { kind: 'branches', color: '#8A5A3A', leaf: '#5FBF4A' },
      ],
      paws: '#8A5A3A',
      tail: {
        color: '#FFF1D6',
        radius: 0.13,
        taper: 0.2,
        path: [
          [0, 0.36, -0.46],
          [0, 0.46, -0.56],
          [0, 0.52, -0.62],
        ],
      },
    }}
  />
)
