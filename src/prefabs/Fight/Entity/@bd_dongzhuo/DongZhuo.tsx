import { combo, hold, Monster, release, windUp } from '#prefabs/kit/Figure'

/** The tyrant: his belly comes first, with a lamp in its navel. */
export default (
  <Monster
    name="DongZhuo"
    blow="slash"
    height={3.8}
    body={[0.76, 2.6]}
    shadow={1}
    stance={{ 'HandR.rotZ': 16 }}
    fire={[
      [-0.3, 0.8, 1.2],
      [0, 1.45, 0.8],
    ]}
    clips={{
      Skill01: combo(3.667, [0.72, 'whirl'], [2.1, 'slash']),
      Skill02Start: windUp('belly', 2.3),
      Skill02Loop: hold('belly'),
      Skill02End: release('belly', 0.73),
    }}
    look={{
      plan: 'person',
      skin: '#F0B08A',
      face: { eyes: 'angry', eyeSize: 1, brows: 'fierce', browWidth: 1.7, blush: '#E8735F' },
      beard: { kind: 'curled', color: '#4A2A2E' },
      clothes: { kind: 'paunch', color: '#9A3B2A', trim: '#FFC53A', skin: '#F0B08A', wick: '#FF8A2A' },
      sleeves: '#9A3B2A',
      cuffs: '#FFC53A',
      headgear: [
        { kind: 'helm', color: '#5A2438', plume: '#FFC53A' },
        { kind: 'horns', color: '#FFE9C0', length: 1.2, width: 1.6 },
      ],
      weapon: { kind: 'cleaver' },
      sizes: { Root: 1.9, Head: 0.74, Body: 1.25, ArmL: 1.35, ArmR: 1.35 },
    }}
  />
)
