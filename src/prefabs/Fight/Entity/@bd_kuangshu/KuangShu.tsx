import { Monster } from '#prefabs/kit/Figure'

/** A rat from the mines: lamp hat, pickaxe, stones to throw. */
export default (
  <Monster
    name="KuangShu"
    blow="cast"
    falls={0.633}
    fire={[[-0.2, 0.85, 0.45]]}
    look={{
      plan: 'person',
      skin: '#A58B7C',
      muzzle: 'rat',
      face: { eyeSize: 0.85, eyeLift: 6, brows: 'fierce', browColor: '#5F4A40', blush: false },
      clothes: { kind: 'vest', color: '#4F77A8', trim: '#FFC53A', skirt: '#3A4F73' },
      sleeves: '#A58B7C',
      cuffs: '#8A4B2C',
      wide: 0.35,
      headgear: [
        { kind: 'ears', shape: 'wide', color: '#A58B7C', inner: '#FFB7B0' },
        { kind: 'lamp', color: '#FFC53A' },
      ],
      tail: { color: '#FFB7B0', radius: 0.035, taper: 0.5 },
      weapon: { kind: 'pick' },
      sizes: { Root: 0.9 },
    }}
  />
)
