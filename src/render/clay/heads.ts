import * as paint from './colours'
import { head, on, type Round } from './face'
import { ball, cone, dome, type Point, rod } from './forms'
import { ring, tube } from './lines'
import type { Pieces } from './pieces'
import type { Headgear } from './row'

type Growth = Extract<
  Headgear,
  { kind: 'hair' | 'bun' | 'ring' | 'flower' | 'ears' | 'horns' | 'antlers' | 'crest' | 'feelers' }
>

/** The ends of a fringe: degrees from the front and above the middle, metres. */
const locks = [
  [-66, 8, 0.2],
  [-47, 14, 0.2],
  [-27, 22, 0.15],
  [-6, 25, 0.12],
  [15, 24, 0.14],
  [35, 19, 0.17],
  [54, 11, 0.21],
  [70, 6, 0.2],
]

/** What grows on a head, or is stuck into the hair. */
export const heads: Pieces<Growth, [Round]> = {
  hair(clay, { color, fringe, long, tail, loops }, { y }) {
    // the forehead is free; a fringe still shows the brows
    clay.add('Head', dome(0.495, 0.455, 0.48, 0.55), color, {
      at: [0, y + 0.015, -0.05],
      turn: [fringe ? -27 : -38, 0, 0],
    })
    if (fringe) {
      for (const [turn, lift, length] of locks)
        clay.add('Head', cone(0.09, length, 8), color, {
          at: on(head, turn, lift, 1.0),
          turn: [172 - lift, turn, 0],
          size: [1, 1, 0.45],
          foot: 0,
          line: 0,
        })
      for (const i of [-1, 0, 1])
        clay.add('Head', ball(0.14, 0.09, 0.06), color, {
          at: [i * 0.17, y + 0.24 - Math.abs(i) * 0.03, 0.37 - Math.abs(i) * 0.05],
          turn: [-30, i * 22, i * -14],
          line: 0.4,
        })
    }
    if (long) clay.add('Head', ball(0.36, 0.42, 0.14), color, { at: [0, y - 0.22, -0.32] })
    if (tail)
      clay.add(
        'Head',
        tube(
          [
            [0, 0.34, -0.36],
            [0, 0.36, -0.56],
            [0, 0.02, -0.66],
            [0, -0.3, -0.56],
          ],
          k => 0.11 * (1 - k * k) + 0.02,
          10,
          8,
        ),
        color,
        { at: [0, y, 0] },
      )
    if (loops)
      clay
        .twice('Head', ring(0.17, 0.06), color, { at: [0.27, y + 0.5, -0.1], turn: [0, 24, -24] })
        .twice('Head', ball(0.05), paint.gold, { at: [0.2, y + 0.36, -0.02] })
  },
  bun(clay, { color, band, two, pin }, { y }) {
    const [x, bend] = two ? [0.3, 30] : [0, 0]
    const put = two ? clay.twice.bind(clay) : clay.add.bind(clay)
    put('Head', ball(0.17, 0.16, 0.16), color, { at: [x, y + 0.4, -0.08] })
    put('Head', ring(0.13, 0.03), band, { at: [x * 0.9, y + 0.31, -0.07], turn: [90, 0, -bend] })
    if (pin) clay.add('Head', rod(0.016, 0.016, 0.6, 6), paint.gold, { at: [0, y + 0.42, -0.06], turn: [0, 0, 78] })
  },
  ring(clay, { color, hair }, { y }) {
    for (let i = 0; i < 11; i++) {
      const turn = 55 + i * 25
      const a = (turn * Math.PI) / 180
      clay.add('Head', cone(0.12, 0.3, 7), hair, {
        at: [Math.sin(a) * 0.44, y + 0.02 - 0.05 * (i % 2), Math.cos(a) * 0.41],
        turn: [62 + 16 * (i % 2), turn, 0],
      })
    }
    clay.add('Head', ring(0.425, 0.036), color, { at: [0, y + 0.17, 0], turn: [84, 0, 0] })
  },
  flower(clay, { color }, { y }) {
    for (let i = 0; i < 5; i++) {
      const a = (i * 72 * Math.PI) / 180
      clay.add('Head', ball(0.065, 0.065, 0.04), color, {
        at: [-0.3 + Math.sin(a) * 0.075, y + 0.3 + Math.cos(a) * 0.075, 0.22],
        turn: [-20, -40, 0],
      })
    }
    clay.add('Head', ball(0.04), paint.gold, { at: [-0.32, y + 0.3, 0.26] })
  },
  ears(clay, { shape, color, inner, tip = color }, { y }) {
    switch (shape) {
      case 'fox':
        clay
          .twice('Head', cone(0.21, 0.54, 12), color, {
            at: [0.27, y + 0.44, -0.04],
            turn: [-6, 0, -19],
            size: [1, 1, 0.5],
            top: tip,
          })
          .twice('Head', cone(0.125, 0.34, 12), inner, {
            at: [0.265, y + 0.4, 0.045],
            turn: [-6, 0, -19],
            size: [1, 1, 0.36],
            line: 0,
          })
        break
      case 'cat':
        clay
          .twice('Head', cone(0.15, 0.3, 4), color, {
            at: [0.27, y + 0.42, -0.02],
            turn: [-5, 45, -20],
            size: [1, 1, 0.6],
          })
          .twice('Head', cone(0.08, 0.18, 4), inner, {
            at: [0.27, y + 0.4, 0.05],
            turn: [-5, 45, -20],
            size: [1, 1, 0.5],
            line: 0,
          })
        break
      case 'round':
      case 'wide': {
        const k = shape === 'wide' ? 1.55 : 1
        const lift = shape === 'wide' ? 0.26 : 0.04
        const x = shape === 'wide' ? 0.4 : 0.46
        clay
          .twice('Head', ball(0.14 * k, 0.15 * k, 0.06), color, { at: [x, y + lift, -0.02] })
          .twice('Head', ball(0.085 * k, 0.095 * k, 0.05), inner, { at: [x + 0.01, y + lift, 0.03], line: 0 })
        break
      }
      case 'pig':
        clay
          .twice('Head', ball(0.17, 0.25, 0.06), color, { at: [0.44, y + 0.16, 0.02], turn: [20, 0, -50] })
          .twice('Head', ball(0.1, 0.17, 0.045), inner, { at: [0.44, y + 0.155, 0.055], turn: [20, 0, -50], line: 0 })
        break
      case 'floppy':
        clay
          .twice('Head', ball(0.15, 0.27, 0.06), color, { at: [0.43, y + 0.04, 0], turn: [0, 0, 24] })
          .twice('Head', ball(0.13, 0.1, 0.08), color, { at: [0.33, y + 0.26, -0.01], turn: [0, 0, -30], line: 0.4 })
        break
      case 'long':
        clay
          .twice('Head', ball(0.1, 0.36, 0.07), color, { at: [0.17, y + 0.62, -0.04], turn: [-8, 0, -12] })
          .twice('Head', ball(0.055, 0.26, 0.05), inner, { at: [0.17, y + 0.61, 0.01], turn: [-8, 0, -12], line: 0 })
        break
    }
  },
  horns(clay, { color, tip = '#FFE9C0', length = 1, width = 1 }, { y }) {
    const path: Point[] = [
      [0.24, 0.3, 0],
      [0.42 * length, 0.44 * length, 0],
      [0.46 * length, 0.7 * length, 0.04],
    ]
    clay.twice(
      'Head',
      tube(path, k => (0.075 * (1 - k) + 0.012) * width, 8, 8),
      color,
      { at: [0, y, 0], top: tip, foot: 0.1 },
    )
  },
  antlers(clay, { color }, { y }) {
    clay
      .twice(
        'Head',
        tube(
          [
            [0.18, 0.32, -0.05],
            [0.28, 0.6, -0.12],
            [0.5, 0.86, -0.2],
          ],
          k => 0.055 * (1 - k) + 0.02,
          6,
          6,
        ),
        color,
        { at: [0, y, 0] },
      )
      .twice(
        'Head',
        tube(
          [
            [0.27, 0.56, -0.1],
            [0.2, 0.74, -0.1],
            [0.22, 0.9, -0.08],
          ],
          k => 0.04 * (1 - k) + 0.014,
          4,
          5,
        ),
        color,
        { at: [0, y, 0] },
      )
  },
  crest(clay, { color, tip }, { y }) {
    for (let i = 0; i < 5; i++) {
      const lean = -62 + i * -24
      const a = ((30 + i * 30) * Math.PI) / 180
      clay.add('Head', ball(0.085, 0.27 - Math.abs(i - 1.5) * 0.03, 0.05), color, {
        at: [0, y + Math.sin(a) * 0.52, Math.cos(a) * 0.4 - 0.12],
        turn: [lean + 62, 0, 0],
        top: tip,
        foot: 0.05,
      })
    }
  },
  feelers(clay, { color }, { y }) {
    clay.twice(
      'Head',
      tube(
        [
          [0.12, 0.34, 0.2],
          [0.3, 0.72, 0.3],
          [0.62, 0.86, 0.05],
          [0.9, 0.62, -0.3],
        ],
        k => 0.03 * (1 - k) + 0.012,
        12,
        5,
      ),
      color,
      {
        at: [0, y, 0],
      },
    )
  },
}
