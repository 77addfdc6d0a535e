import * as paint from './colours'
import { ball, box, cone, type Point, plate, rod } from './forms'
import { held, pole } from './held'
import { ring, tube } from './lines'
import type { Pieces } from './pieces'
import type { Weapon } from './row'

type Pole = Extract<
  Weapon,
  { kind: 'glaive' | 'spear' | 'halberd' | 'staff' | 'rake' | 'spade' | 'rings' | 'parasol' | 'wand' | 'lantern' }
>

/** What ends far above the hand. */
export const poles: Pieces<Pole> = {
  glaive(clay, { color = paint.steel, pole: wood }) {
    const y = pole(clay, 1.5, wood)
    const blade = plate(
      [
        [-0.05, 0],
        [-0.27, 0.16, -0.25, 0.44],
        [-0.18, 0.74, 0.13, 0.8],
        [0, 0.56, 0.02, 0.36],
        [0.12, 0.3],
        [0.05, 0.2],
        [0.05, 0],
      ],
      0.055,
    )
    held(clay)(blade, color, { at: [0, y, 0], turn: [0, 90, 0], foot: 0.2 })(ball(0.07, 0.05, 0.07), paint.gold, {
      at: [0, y, 0],
    })(cone(0.05, 0.16, 8), paint.red, { at: [0, y - 0.1, 0] })
  },
  spear(clay, { color = paint.steel, pole: wood }) {
    const y = pole(clay, 1.65, wood)
    const snake: Point[] = [
      [0, 0, 0],
      [0.04, 0.12, 0],
      [-0.04, 0.25, 0],
      [0.03, 0.38, 0],
      [0, 0.5, 0],
    ]
    held(clay)(
      tube(snake, k => 0.055 * (1 - k) + 0.005, 12, 6),
      color,
      { at: [0, y, 0] },
    )(ball(0.08, 0.09, 0.08), paint.red, {
      at: [0, y - 0.03, 0],
    })
  },
  halberd(clay, { color = paint.steel, pole: wood = '#B22A30' }) {
    const y = pole(clay, 1.6, wood)
    const moon = plate(
      [
        [0.05, -0.06],
        [0.26, -0.16, 0.25, 0.06],
        [0.26, 0.26, 0.05, 0.16],
        [0.15, 0.05, 0.05, -0.06],
      ],
      0.05,
    )
    held(clay)(cone(0.07, 0.4, 4), color, { at: [0, y + 0.18, 0], size: [1, 1, 0.5] })(moon, color, {
      at: [0, y + 0.02, 0],
      foot: 0.2,
    })(moon, color, { at: [0, y + 0.02, 0], turn: [0, 180, 0], foot: 0.2 })(ball(0.075, 0.06, 0.075), paint.gold, {
      at: [0, y - 0.07, 0],
    })
  },
  staff(clay, { color = paint.red, pole: ends = paint.gold }) {
    const hold = held(clay)(rod(0.036, 0.036, 1.45, 8), color, { at: [0, 0.2, 0] })
    for (const end of [1, -1]) hold(rod(0.052, 0.052, 0.24, 8), ends, { at: [0, 0.2 + end * 0.65, 0] })
  },
  rake(clay, { color = paint.gold, pole: wood }) {
    const y = pole(clay, 1.35, wood)
    const hold = held(clay)(box(0.46, 0.09, 0.1), color, { at: [0, y, 0] })
    for (let i = -2; i <= 2; i++) hold(cone(0.035, 0.2, 6), paint.steel, { at: [i * 0.1, y, 0.12], turn: [100, 0, 0] })
  },
  spade(clay, { color = paint.steel, pole: wood }) {
    const y = pole(clay, 1.5, wood)
    const moon = plate(
      [
        [-0.3, 0.3],
        [-0.34, -0.04, 0, -0.04],
        [0.34, -0.04, 0.3, 0.3],
        [0.2, 0.12, 0, 0.12],
        [-0.2, 0.12, -0.3, 0.3],
      ],
      0.05,
    )
    held(clay)(moon, color, { at: [0, y + 0.04, 0], foot: 0.2 })(ball(0.07, 0.06, 0.07), paint.gold, { at: [0, y, 0] })(
      plate(
        [
          [-0.08, 0.04],
          [-0.17, -0.24],
          [0, -0.3, 0.17, -0.24],
          [0.08, 0.04],
        ],
        0.05,
      ),
      color,
      { at: [0, -0.42, 0], foot: 0.2 },
    )
  },
  rings(clay, { color = paint.gold, pole: wood }) {
    const y = pole(clay, 1.5, wood)
    const hold = held(clay)(ring(0.2, 0.034), color, { at: [0, y + 0.2, 0] })(cone(0.055, 0.18, 6), color, {
      at: [0, y + 0.48, 0],
    })(ball(0.06), paint.red, { at: [0, y + 0.2, 0] })
    for (const side of [1, -1]) hold(ring(0.075, 0.016), color, { at: [side * 0.2, y + 0.08, 0], line: 0.6 })
  },
  parasol(clay, { color, tip = paint.cream }) {
    const hold = held(clay)(rod(0.022, 0.022, 1.4, 7), paint.wood, { at: [0, 0.42, 0] })(ball(0.05), paint.gold, {
      at: [0, 1.2, 0],
    })
    for (let i = 0; i < 8; i++) {
      const leaf = plate(
        [
          [0, 0],
          [0.252, -0.56],
          [0, -0.62, -0.252, -0.56],
        ],
        0.02,
      )
      hold(leaf, i % 2 ? tip : color, { at: [0, 1.17, 0], turn: [-62, i * 45, 0], foot: 0.1 })
    }
  },
  wand(clay, { color, tip = '#FFFFFF' }) {
    const y = pole(clay, 1.15)
    held(clay)(ball(0.14), color, { at: [0, y + 0.12, 0], glow: 0.8, top: tip, foot: 0 })(
      ring(0.17, 0.028),
      paint.gold,
      {
        at: [0, y + 0.12, 0],
        turn: [70, 20, 0],
      },
    )(cone(0.07, 0.14, 6), paint.gold, { at: [0, y - 0.03, 0], turn: [180, 0, 0] })
  },
  lantern(clay, { color, tip = '#FFE7A0' }) {
    const hold = held(clay)(rod(0.02, 0.02, 0.7, 8), paint.wood, { at: [0, 0.2, 0.1], turn: [30, 0, 0] })(
      ball(0.16, 0.15, 0.16),
      color,
      {
        at: [0, 0.28, 0.36],
        glow: 0.6,
        top: tip,
      },
    )(cone(0.035, 0.18, 6), paint.red, { at: [0, 0.04, 0.36] })
    for (const side of [1, -1]) hold(rod(0.07, 0.07, 0.035, 8), paint.gold, { at: [0, 0.28 + side * 0.15, 0.36] })
  },
}
