import { combo, Monster, yawns } from '#prefabs/kit/Figure'

/** The fire dragon, who only ever yawns. */
export default (
  <Monster
    name="HuoLong"
    height={4.1}
    body={[0.76, 2.6]}
    shadow={1.1}
    blow="smash"
    falls={0.633}
    fire={[
      [0, 0.4, 1.3],
      [0, 1.2, 0.7],
    ]}
    clips={{ Idle: yawns, Skill01: combo(1, [0.534, 'smash']), Skill02: combo(0.83, [0.3, 'roar']) }}
    look={{
      plan: 'person',
      skin: '#FF7A45',
      muzzle: 'maw',
      mask: '#FFE3A8',
      face: {
        eyes: 'angry',
        eyeSize: 1,
        eyeTurn: 25,
        eyeLift: 25,
        brows: 'fierce',
        browColor: '#8E2F1D',
        browWidth: 1.7,
        blush: false,
      },
      clothes: { kind: 'scales', color: '#FF7A45', belly: '#FFE3A8', width: 0.46 },
      sleeves: '#FF7A45',
      cuffs: '#FFC23A',
      hands: '#E8552E',
      shoes: '#E8552E',
      wide: 0.5,
      headgear: [
        { kind: 'horns', color: '#FFE3A8', length: 1.1, width: 1.7 },
        { kind: 'flame', color: '#FF9A2E', tip: '#FFF08A' },
      ],
      back: [{ kind: 'leather', color: '#FFC23A', bone: '#E8552E', size: 1.02 }],
      tail: {
        color: '#FF7A45',
        radius: 0.17,
        taper: 0.6,
        path: [
          [0, 0.2, -0.3],
          [0.5, 0.16, -0.4],
          [0.86, 0.2, -0.06],
          [0.94, 0.5, 0.1],
        ],
        tip: { color: '#FF8A2A', top: '#FFF08A', glow: 1 },
      },
      sizes: { Root: 1.9, Head: 1.02, Body: 1.15, ArmL: 1.2, ArmR: 1.2 },
    }}
  />
)
