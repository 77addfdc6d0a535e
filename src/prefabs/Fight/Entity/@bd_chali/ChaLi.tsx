import { combo, Monster } from '#prefabs/kit/Figure'

/** He changes his masks faster than any player of the opera. */
export default (
  <Monster
    name="ChaLi"
    blow="cast"
    height={4.2}
    body={[0.76, 2.6]}
    shadow={1}
    fire={[
      [-0.4, 1.3, 1.1],
      [0, 1, 0.4],
    ]}
    anchors={{ WeaponAnchor: 0.34 }}
    clips={{ Skill01: combo(1.9, [1.133, 'whirl']), Skill02: combo(2.667, [1.866, 'cast']) }}
    look={{
      plan: 'person',
      skin: '#FFF8EA',
      muzzle: 'mask',
      mask: '#C03A6A',
      face: {
        eyes: 'glowing',
        eyeColor: '#FFE14A',
        eyeSize: 1.5,
        brows: 'fierce',
        browColor: '#C03A6A',
        browWidth: 2,
        mouth: 'fangs',
        blush: '#C03A6A',
      },
      clothes: { kind: 'armour', color: '#C03A6A', skirt: '#4A1F4A', belt: '#FFC53A' },
      sleeves: '#4A1F4A',
      cuffs: '#FFF8EA',
      wide: 1.3,
      headgear: [{ kind: 'horns', color: '#4A1F4A', tip: '#FFC53A', length: 1.25, width: 1.7 }],
      back: [{ kind: 'masks', colors: ['#E8452F', '#3E8BE0', '#FFC53A', '#3FA65A'], trim: '#FFF1C9' }],
      weapon: { kind: 'wheel', color: '#FF5FA8', tip: '#FFE14A' },
      sizes: { Root: 1.9, Head: 0.85, Body: 1.15, ArmL: 1.2, ArmR: 1.2 },
    }}
  />
)
