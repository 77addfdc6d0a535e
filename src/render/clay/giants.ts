import * as paint from './colours'
import { flame } from './flames'
import { ball, box, cone, dot, type Form, type Point, plate } from './forms'
import { tube } from './lines'
import type { Pieces } from './pieces'
import type { BackPiece } from './row'

type Giant = Extract<BackPiece, { kind: 'leather' | 'cobras' | 'masks' | 'blaze' }>

/** A demon's face with two horns. */
const MASK = [
  [0, -0.36],
  [0.17, -0.28],
  [0.27, -0.06],
  [0.28, 0.14],
  [0.4, 0.3],
  [0.36, 0.5],
  [0.14, 0.3],
  [0, 0.34],
  [-0.14, 0.3],
  [-0.36, 0.5],
  [-0.4, 0.3],
  [-0.28, 0.14],
  [-0.27, -0.06],
  [-0.17, -0.28],
]

/** What stands out behind a great boss, so that one knows him from afar. */
export const giants: Pieces<Giant> = {
  leather(clay, { color, bone, size = 1 }) {
    const skin = plate(
      [
        [0, 0],
        [0.1, 0.56, 0.62, 0.74],
        [0.92, 0.6, 1.12, 0.2],
        [0.9, 0.22, 0.82, -0.02],
        [0.66, 0.1, 0.54, -0.16],
        [0.36, 0.02, 0.24, -0.2],
        [0.1, -0.1, 0, 0],
      ],
      0.045,
    )
    const at: Point = [0.16, 0.62, -0.28]
    const turn: Point = [0, 16, 2]
    const arm: Point[] = [
      [0, 0, 0],
      [0.26, 0.5, 0],
      [0.64, 0.76, 0],
      [1.14, 0.18, 0],
    ]
    clay
      .pair('Wing', skin, color, { at, turn, size, foot: 0.2 })
      .pair(
        'Wing',
        tube(arm, k => 0.055 - 0.03 * k, 10, 6),
        bone,
        { at, turn, size },
      )
      .pair(
        'Wing',
        tube(
          [
            [0.6, 0.7, 0.02],
            [0.66, 0.36, 0.02],
            [0.56, -0.1, 0.02],
          ],
          0.018,
          4,
          4,
        ),
        bone,
        { at, turn, size, line: 0 },
      )
      .pair(
        'Wing',
        tube(
          [
            [0.6, 0.7, 0.02],
            [0.42, 0.36, 0.02],
            [0.26, -0.14, 0.02],
          ],
          0.018,
          4,
          4,
        ),
        bone,
        { at, turn, size, line: 0 },
      )
      .pair('Wing', cone(0.045, 0.16, 5), paint.cream, {
        at: [0.16 + 0.56 * size, 0.62 + 0.9 * size, -0.42],
        turn: [0, 0, -20],
      })
  },
  cobras(clay, { color, belly, trim }) {
    const hood = plate(
      [
        [-0.2, -0.5],
        [-0.9, -0.3, -0.84, 0.3],
        [-0.7, 0.78, 0, 0.8],
        [0.7, 0.78, 0.84, 0.3],
        [0.9, -0.3, 0.2, -0.5],
      ],
      0.08,
    )
    clay
      .add('Back', hood, color, { at: [0, 1.04, -0.3], size: [0.94, 0.9, 1], foot: 0.25 })
      .add('Back', hood, trim, { at: [0, 1.04, -0.27], size: [0.8, 0.76, 1], line: 0, foot: 0.1 })
    for (let i = -2; i <= 2; i++) {
      const a = (i * 42 * Math.PI) / 180
      const far = 0.84
      const at: Point = [Math.sin(a) * far, 1.08 + Math.cos(a) * far * 0.92, -0.12]
      const neck: Point[] = [
        [Math.sin(a) * 0.5, 1.08 + Math.cos(a) * 0.5, -0.28],
        [Math.sin(a) * 0.78, 1.08 + Math.cos(a) * 0.72, -0.3],
        at,
      ]
      clay
        .add('Back', tube(neck, 0.09, 4, 6), color)
        .add('Back', ball(0.16, 0.13, 0.18), color, { at })
        .add('Back', dot(0.08, 0.075), '#8E2F3A', { at: [at[0], at[1] - 0.06, at[2] + 0.165], line: 0 })
      for (const s of [-1, 1])
        clay.add('Back', dot(0.045, 0.055), '#FFE14A', {
          at: [at[0] + s * 0.075, at[1] + 0.045, at[2] + 0.155],
          line: 0,
        })
    }
  },
  masks(clay, { colors, trim }) {
    colors.forEach((color, i) => {
      const side = i % 2 ? -1 : 1
      const high = i < 2
      const roll = side * (high ? -16 : -50)
      const at: Point = high ? [side * 0.42, 1.58, -0.3] : [side * 0.76, 1.06, -0.32]
      const a = (roll * Math.PI) / 180
      const put = (x: number, y: number): Point => [
        at[0] + 0.86 * (x * Math.cos(a) - y * Math.sin(a)),
        at[1] + 0.86 * (x * Math.sin(a) + y * Math.cos(a)),
        at[2] + 0.07,
      ]
      const on = (form: Form, paints: string, x: number, y: number, lean = 0) =>
        clay.add('Back', form, paints, { at: put(x, y), turn: [0, 0, roll + lean], size: 0.86, line: 0, foot: 0 })
      clay.add('Back', plate(MASK, 0.1), color, { at, turn: [0, 0, roll], size: 0.86, foot: 0.15 })
      for (const s of [-1, 1]) {
        on(dot(0.085, 0.05), '#FFFFFF', s * 0.12, 0.06, s * 22)
        on(dot(0.035, 0.04), paint.ink, s * 0.105, 0.055)
        on(box(0.19, 0.045, 0.05), trim, s * 0.13, 0.16, s * 24)
      }
      on(box(0.24, 0.075, 0.05), trim, 0, -0.15)
      on(box(0.24, 0.014, 0.06), paint.ink, 0, -0.15)
    })
    clay.twice(
      'Back',
      tube(
        [
          [0.06, 0.6, -0.34],
          [0.28, 1.1, -0.4],
          [0.4, 1.46, -0.36],
        ],
        0.03,
        3,
        5,
      ),
      paint.wood,
    )
    clay.twice(
      'Back',
      tube(
        [
          [0.06, 0.6, -0.34],
          [0.46, 0.9, -0.4],
          [0.78, 1.04, -0.38],
        ],
        0.03,
        3,
        5,
      ),
      paint.wood,
    )
  },
  blaze(clay, { color, tip }) {
    for (const [x, turn, h] of [
      [0, 0, 1.1],
      [0.3, -22, 0.9],
      [-0.3, 22, 0.9],
      [0.5, -44, 0.66],
      [-0.5, 44, 0.66],
    ])
      clay.add('Back', flame(h * 0.86, 0.26), color, { at: [x, 0.84, -0.4], turn: [-14, 0, turn], top: tip, foot: 0 })
  },
}
