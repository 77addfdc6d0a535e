import { LongWangAnimation } from '#fight/effects/parts'
import { dragonRoar, Monster, pearlCall, sinks, swims, tailSweep } from '#prefabs/kit/Figure'

const ROARS = 2.6 // s

/** The dragon king of the eastern sea, who looks for his pillar. */
export default (
  <Monster
    name="LongWang"
    height={4.7}
    body={[0.76, 2.6]}
    shadow={1.6}
    fire={[
      [0, 0.1, 2],
      [0, 0.6, 2],
      [-1.2, 0.6, 1.6],
      [1.2, 0.6, 1.6],
    ]}
    clips={{
      Idle: { ...swims, events: [[0, 'idle']] },
      Walk: swims,
      Attack: {
        ...dragonRoar(ROARS),
        events: [
          [0.4 * ROARS, 'roarBegin'],
          [0.75 * ROARS, 'endRoar'],
        ],
      },
      Skill01: { ...tailSweep(2, 0.9), events: [[0.9, 'skill01']] },
      Skill02: pearlCall(2.3, 1),
      Die: sinks(),
    }}
    look={{
      plan: 'person',
      skin: '#36B7B0',
      muzzle: 'maw',
      mask: '#BFF5E4',
      throat: '#C7372F',
      face: {
        eyes: 'angry',
        eyeSize: 1,
        eyeTurn: 25,
        eyeLift: 26,
        brows: 'fierce',
        browColor: '#FFFDF6',
        browWidth: 2.6,
        blush: false,
      },
      clothes: { kind: 'scales', color: '#36B7B0', belly: '#FFE9A8', width: 0.4 },
      arms: false,
      stand: { kind: 'loops', color: '#36B7B0', tip: '#8FF0E0', belly: '#8FD8F5', fins: '#FF8A2A' },
      headgear: [
        { kind: 'antlers', color: '#FFC53A' },
        { kind: 'mane', color: '#1F7F94', tip: '#8FF0E0' },
        { kind: 'whiskers', color: '#FFC53A' },
        { kind: 'crown' },
      ],
      weapon: { kind: 'pearl', color: '#FFE14A', tip: '#FFFFFF' },
      sizes: { Root: 1.9, Head: 1.2, Body: 1.15 },
    }}
  >
    <LongWangAnimation />
    <node name="RaorAnchor" y={2.6} z={1.1} />
  </Monster>
)
