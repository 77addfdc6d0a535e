import { combo, Monster } from '#prefabs/kit/Figure'

/** A giant out of the deep sea; a junk ran aground on his head. */
export default (
  <Monster
    name="ShenHaiJuRen"
    blow="smash"
    height={4.3}
    body={[0.76, 2.6]}
    shadow={1}
    fire={[
      [0, 0.6, 1.4],
      [0, 0.1, 1.5],
      [0, 0.1, 1.2],
    ]}
    clips={{ Skill01: combo(2.08, [1, 'smash']), Skill02: combo(2.04, [1, 'call']) }}
    look={{
      plan: 'person',
      skin: '#3E86B8',
      face: {
        eyes: 'glowing',
        eyeColor: '#D8FFF4',
        brows: 'fierce',
        browColor: '#1F4A78',
        browWidth: 1.8,
        mouth: 'tusks',
        eyeLift: 15,
        blush: false,
      },
      clothes: { kind: 'hulk', color: '#3E86B8', belly: '#BFE6DC', trim: '#3FA65A' },
      sleeves: '#3E86B8',
      cuffs: '#3E86B8',
      hands: '#2F6A9E',
      shoes: '#2F6A9E',
      wide: 0.9,
      headgear: [{ kind: 'ship', color: '#A8643A', sail: '#E8452F', lamp: '#FFC53A' }],
      weapon: { kind: 'fists', color: '#2F6A9E', studs: '#FFF1D6' },
      sizes: { Root: 1.9, Head: 0.66, Body: 1.3, ArmL: 1.5, ArmR: 1.5 },
    }}
  />
)
