import { Hero } from '#prefabs/kit/Figure'

/** The fox sells strength, and takes life for it. */
export default (
  <Hero
    name="HuShang"
    look={{
      skin: '#F28A3A',
      muzzle: 'wolf',
      mask: '#FFF4DE',
      hands: '#5A2A3E',
      face: { eyes: 'closed', brows: 'fierce', browColor: '#7A2F1E', eyeLift: 4, blush: '#FF6F5E' },
      clothes: { kind: 'robe', color: '#5B3A9A', trim: '#FFB52E', belt: '#E8452F', width: 0.4 },
      cuffs: '#FFB52E',
      wide: 1.3,
      headgear: [{ kind: 'ears', shape: 'cat', color: '#F28A3A', inner: '#FFE1C4' }],
      back: [{ kind: 'cape', color: '#3B2468', trim: '#FFB52E' }],
      tail: {
        color: '#F28A3A',
        radius: 0.13,
        taper: 0.5,
        path: [
          [0, 0.28, -0.3],
          [0.45, 0.2, -0.5],
          [0.72, 0.55, -0.5],
          [0.6, 0.95, -0.45],
        ],
      },
      weapon: { kind: 'lantern', color: '#7FE8FF' },
    }}
  />
)
