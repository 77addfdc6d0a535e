import { combo, getsUp, Hero, hold, liesDown, release } from '#prefabs/kit/Figure'

/** The monkey king: gilt circlet, two long plumes, the staff. */
export default (
  <Hero
    name="SunWuKong"
    fire={[
      [-0.2, 0.75, 0.55],
      [-0.2, 0.95, 0.7],
    ]}
    look={{
      skin: '#C97B3A',
      muzzle: 'monkey',
      mask: '#FFE0BA',
      face: { eyeColor: '#3A1C12', brows: 'fierce', browColor: '#8C4A1E', mouth: 'smile', eyeLift: -2 },
      clothes: { kind: 'vest', color: '#FFC53A', trim: '#E8452F', skirt: '#B5452A' },
      sleeves: '#C97B3A',
      wide: 0.3,
      headgear: [
        { kind: 'ears', shape: 'round', color: '#C97B3A', inner: '#FFE0BA' },
        { kind: 'circlet' },
        { kind: 'plumes', color: '#E8452F' },
      ],
      stand: { kind: 'cloud', color: '#FFE9B0', top: '#FFFFFF' },
      tail: { color: '#C97B3A', radius: 0.06 },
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
