import { Pet } from '#prefabs/kit/Figure'

/** A puppy that guards the gate; the knocker is still in its mouth. */
export default (
  <Pet
    name="DiYuQuan"
    look={{
      color: '#5A4460',
      belly: '#FFB07A',
      muzzle: 'round',
      face: { eyeSize: 1.15, eyeLift: 3, brows: 'sad', browColor: '#FFB07A', browWidth: 1.6 },
      headgear: [{ kind: 'ears', shape: 'floppy', color: '#40304A', inner: '#FFB07A' }],
      collar: { color: '#E8452F', tag: '#FFC53A' },
      ring: '#FFC53A',
      paws: '#FFB07A',
      tail: {
        color: '#5A4460',
        end: '#FF9A4A',
        radius: 0.1,
        taper: 0.35,
        path: [
          [0, 0.4, -0.44],
          [-0.08, 0.66, -0.6],
          [0.14, 0.94, -0.62],
          [0.38, 0.8, -0.62],
          [0.34, 0.56, -0.62],
          [0.16, 0.58, -0.62],
          [0.18, 0.72, -0.62],
        ],
      },
    }}
  />
)
