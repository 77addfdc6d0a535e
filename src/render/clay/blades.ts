import * as paint from './colours'
import { ball, box, cone, type Point, plate, rod } from './forms'
import { hand, held } from './held'
import { ring, tube } from './lines'
import type { Pieces } from './pieces'
import type { Weapon } from './row'

type Blade = Extract<
  Weapon,
  { kind: 'sword' | 'sabre' | 'rods' | 'hammer' | 'club' | 'pick' | 'fan' | 'crossbow' | 'bow' | 'claws' }
>

/** What is no longer than an arm. */
export const blades: Pieces<Blade> = {
  sword(clay, { color = paint.steel, grip = '#B22A30' }) {
    held(clay)(
      plate(
        [
          [-0.055, 0],
          [-0.07, 0.62],
          [0, 0.84],
          [0.07, 0.62],
          [0.055, 0],
        ],
        0.035,
      ),
      color,
      {
        at: [0, 0.15, 0],
        top: '#FFFFFF',
      },
    )(box(0.26, 0.06, 0.08), paint.gold, { at: [0, 0.14, 0] })(rod(0.03, 0.03, 0.18, 7), grip)(
      ball(0.045),
      paint.gold,
      {
        at: [0, -0.1, 0],
      },
    )
  },
  sabre(clay, { color = paint.steel, grip = '#B22A30' }) {
    const blade = plate(
      [
        [-0.07, 0],
        [-0.2, 0.4, -0.17, 0.78],
        [-0.02, 0.94, 0.16, 0.96],
        [0.06, 0.6, 0.07, 0],
      ],
      0.05,
    )
    held(clay)(blade, color, { at: [0, 0.14, 0], turn: [0, 90, 0], top: '#FFFFFF', foot: 0.2 })(
      box(0.09, 0.06, 0.24),
      paint.gold,
      {
        at: [0, 0.14, 0],
      },
    )(rod(0.034, 0.034, 0.26, 7), grip, { at: [0, -0.02, 0] })(ring(0.06, 0.02), paint.gold, {
      at: [0, -0.2, 0],
      turn: [0, 90, 0],
    })
  },
  rods(clay, { color = paint.darkSteel, grip = '#B22A30' }) {
    for (const part of ['HandR', 'HandL'] as const) {
      const x = part === 'HandR' ? hand[0] : -hand[0]
      clay
        .add(part, rod(0.05, 0.06, 0.72, 4), color, { at: [x, hand[1] + 0.5, hand[2]], top: '#FFFFFF' })
        .add(part, rod(0.034, 0.034, 0.2, 7), grip, { at: [x, hand[1], hand[2]] })
        .add(part, ball(0.09, 0.04, 0.09), paint.gold, { at: [x, hand[1] + 0.13, hand[2]] })
      for (const up of [0.34, 0.54, 0.74])
        clay.add(part, ball(0.085, 0.04, 0.085), color, { at: [x, hand[1] + up, hand[2]], line: 0.7 })
    }
  },
  hammer(clay, { color = paint.darkSteel, grip = paint.wood }) {
    held(clay)(rod(0.032, 0.038, 0.72, 8), grip, { at: [0, 0.16, 0] })(rod(0.17, 0.17, 0.4, 8), color, {
      at: [0, 0.58, 0],
      turn: [90, 0, 0],
    })(ring(0.17, 0.03), paint.gold, { at: [0, 0.58, 0.14] })(ring(0.17, 0.03), paint.gold, { at: [0, 0.58, -0.14] })
  },
  club(clay, { color = paint.cream, grip = color }) {
    const hold = held(clay)(rod(0.05, 0.036, 0.66, 7), grip, { at: [0, 0.2, 0] })
    for (const side of [1, -1]) {
      hold(ball(0.085, 0.08, 0.075), color, { at: [side * 0.06, 0.54, 0] })
      hold(ball(0.055), color, { at: [side * 0.04, -0.14, 0] })
    }
  },
  pick(clay, { color = paint.darkSteel, grip = paint.wood }) {
    held(clay)(rod(0.03, 0.036, 0.86, 7), grip, { at: [0, 0.2, 0] })(
      tube(
        [
          [0, -0.12, -0.36],
          [0, 0.03, -0.18],
          [0, 0.07, 0],
          [0, 0.03, 0.18],
          [0, -0.12, 0.36],
        ],
        k => 0.056 * Math.sin(Math.PI * (0.08 + k * 0.84)),
        10,
        6,
      ),
      color,
      { at: [0, 0.58, 0] },
    )
  },
  fan(clay, { color, tip }) {
    const hold = held(clay)
    for (let i = -3; i <= 3; i++) {
      const a = (i * 19 * Math.PI) / 180
      hold(ball(0.062, 0.2, 0.025), i % 2 ? color : tip, {
        at: [Math.sin(a) * 0.24, 0.16 + Math.cos(a) * 0.24, 0.02 + Math.abs(i) * 0.006],
        turn: [0, 0, -i * 19],
      })
    }
    hold(ball(0.06, 0.06, 0.04), paint.jade, { at: [0, 0.12, 0.03] })(rod(0.02, 0.02, 0.2, 8), paint.wood, {
      at: [0, -0.01, 0],
    })
  },
  crossbow(clay, { color }) {
    held(clay)(box(0.11, 0.11, 0.62), paint.wood, { at: [0, 0.08, 0.16] })(
      tube(
        [
          [-0.36, 0, -0.12],
          [-0.2, 0, 0.06],
          [0, 0, 0.12],
          [0.2, 0, 0.06],
          [0.36, 0, -0.12],
        ],
        0.035,
        12,
        6,
      ),
      color,
      { at: [0, 0.1, 0.36] },
    )(cone(0.05, 0.2, 6), paint.steel, { at: [0, 0.16, 0.5], turn: [90, 0, 0] })(ring(0.09, 0.03), paint.blue, {
      at: [-0.07, 0.08, 0.02],
      turn: [0, 90, 0],
    })
  },
  bow(clay, { color }) {
    const arms: Point[] = [
      [0, -0.62, -0.2],
      [0, -0.44, 0.05],
      [0, -0.14, 0.02],
      [0, 0.14, 0.02],
      [0, 0.44, 0.05],
      [0, 0.62, -0.2],
    ]
    held(clay)(
      tube(arms, k => 0.02 + 0.026 * Math.sin(k * Math.PI), 16, 6),
      color,
      { at: [0, 0.14, 0.06] },
    )(rod(0.009, 0.009, 1.24, 4), paint.cream, { at: [0, 0.14, -0.14], line: 0.5 })(
      rod(0.046, 0.046, 0.18, 7),
      paint.gold,
      { at: [0, 0.14, 0.08] },
    )
  },
  claws(clay) {
    for (const i of [-1, 0, 1])
      clay.pair('Arm', cone(0.028, 0.14, 6), paint.cream, { at: [0.37 + i * 0.045, 0.34, 0.16], turn: [120, 0, 0] })
  },
}
