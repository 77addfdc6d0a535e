import { combo, getsUp, Hero, hold, liesDown, release } from '#prefabs/kit/Figure'

interface Colours {
  fur: string
  vest: string
  trim: string
  skirt: string
  plumes: string
  cloud: string
}

/** The monkey king: gilt circlet, two long plumes, the staff, in the colours of a skin. */
export const sunWuKong = (name: string, { fur, vest, trim, skirt, plumes, cloud }: Colours) => (
  <Hero
    name={name}
    fire={[
      [-0.2, 0.75, 0.55],
      [-0.2, 0.95, 0.7],
    ]}
    look={{
      skin: fur,
      muzzle: 'monkey',
      mask: '#FFE0BA',
      face: { eyeColor: '#3A1C12', brows: 'fierce', browColor: '#8C4A1E', mouth: 'smile', eyeLift: -2 },
      clothes: { kind: 'vest', color: vest, trim, skirt },
      sleeves: fur,
      wide: 0.3,
      headgear: [
        { kind: 'ears', shape: 'round', color: fur, inner: '#FFE0BA' },
        { kind: 'circlet' },
        { kind: 'plumes', color: plumes },
      ],
      stand: { kind: 'cloud', color: cloud, top: '#FFFFFF' },
      tail: { color: fur, radius: 0.06 },
      weapon: { kind: 'staff' },
    }}
    anchors={{ WeaponAnchor1: 0.9, WeaponAnchor2: -0.5 }}
    clips={{
      Dead: liesDown,
      Stand: getsUp,
      Skill01: combo(1.667, [0.728, 'call']),
      Skill02Start: combo(1.805, [0.6, 'whirl'], [1.2, 'whirl'], [1.8, 'thrust']),
      Skill02Shoot: hold('thrust'),
      Skill02End: release('thrust', 0.4),
    }}
  />
)

export default sunWuKong('SunWuKong', {
  fur: '#C97B3A',
  vest: '#FFC53A',
  trim: '#E8452F',
  skirt: '#B5452A',
  plumes: '#E8452F',
  cloud: '#FFE9B0',
})
