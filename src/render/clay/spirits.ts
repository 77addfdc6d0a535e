import * as paint from './colours'
import { flame } from './flames'
import { ball, cone, type Point, plate, rod } from './forms'
import { tube } from './lines'
import type { Pieces } from './pieces'
import type { BackPiece } from './row'

type Spirit = Extract<
  BackPiece,
  {
    kind: 'tails' | 'butterfly' | 'snowflake' | 'shards' | 'scythe' | 'sting' | 'wisps' | 'bolt' | 'dragon' | 'arrows'
  }
>

/** What a pet shows to its master, who stands behind it. */
export const spirits: Pieces<Spirit> = {
  tails(clay, { color, tip }) {
    for (let i = 0; i < 5; i++) {
      const a = (((i - 2) * 34) / 180) * Math.PI
      const at = (far: number, z: number): Point => [Math.sin(a) * far, 0.34 + Math.cos(a) * far, z]
      const path = [at(0, -0.3), at(0.26, -0.56), at(0.6, -0.62), at(0.96, -0.44)]
      const thick = (k: number) => (k < 0.62 ? 0.05 + 0.24 * k : 0.2 * Math.sqrt((1.001 - k) / 0.38))
      clay.add('Tail', tube(path, thick, 9, 7), color, { top: tip, foot: 0 })
    }
  },
  butterfly(clay, { color, tip }) {
    const upper = plate(
      [
        [0, 0],
        [0.1, 0.72, 0.62, 0.74],
        [1.04, 0.7, 0.9, 0.24],
        [0.8, -0.06, 0, -0.04],
      ],
      0.05,
    )
    const lower = plate(
      [
        [0, 0],
        [0.6, 0.06, 0.72, -0.16],
        [0.78, -0.56, 0.44, -0.56],
        [0.14, -0.5, 0, 0],
      ],
      0.05,
    )
    const at: Point = [0.08, 0.66, -0.3]
    const turn: Point = [0, 22, 0]
    clay
      .pair('Wing', upper, color, { at, turn, size: 0.86, foot: 0, top: tip })
      .pair('Wing', lower, tip, { at, turn, size: 0.86, foot: 0 })
      .pair('Wing', ball(0.16, 0.13, 0.05), tip, { at: [0.53, 1.04, -0.47], turn, line: 0, foot: 0 })
      .pair('Wing', ball(0.11, 0.11, 0.05), color, { at: [0.42, 0.44, -0.44], turn, line: 0, foot: 0 })
  },
  snowflake(clay, { color }) {
    for (let i = 0; i < 6; i++) {
      const turn = i * 60
      const a = (turn * Math.PI) / 180
      const at = (far: number): Point => [Math.sin(a) * far, 0.84 + Math.cos(a) * far, -0.4]
      clay.add(
        'Back',
        plate(
          [
            [-0.04, 0],
            [0.04, 0],
            [0.05, 0.78],
            [0, 0.88],
            [-0.05, 0.78],
          ],
          0.07,
        ),
        color,
        { at: at(0), turn: [0, 0, -turn], foot: 0 },
      )
      for (const s of [1, -1])
        clay.add(
          'Back',
          plate(
            [
              [-0.035, 0],
              [0.035, 0],
              [0.035, 0.26],
              [0, 0.32],
              [-0.035, 0.26],
            ],
            0.07,
          ),
          color,
          {
            at: at(0.5),
            turn: [0, 0, -turn - s * 52],
            foot: 0,
          },
        )
    }
  },
  shards(clay, { color, tip }) {
    for (const [x, y, length, pitch, roll] of [
      [0, 1, 0.8, -30, 0],
      [0.3, 0.86, 0.66, -30, -34],
      [-0.3, 0.86, 0.66, -30, 34],
      [0.36, 0.52, 0.56, -40, -66],
      [-0.36, 0.52, 0.56, -40, 66],
      [0, 0.56, 0.6, -64, 0],
    ])
      clay.add('Back', cone(0.17, length, 5), color, { at: [x, y, -0.46], turn: [pitch, 0, roll], top: tip, foot: 0 })
  },
  scythe(clay, { color, pole }) {
    const blade = plate(
      [
        [0, 0.12],
        [0.56, 0.34, 1.04, -0.4],
        [0.5, 0.02, 0, -0.12],
      ],
      0.06,
    )
    clay
      .add('Back', rod(0.035, 0.035, 2.1, 7), pole, { at: [-0.16, 0.96, -0.5], turn: [0, 0, 32] })
      .add('Back', blade, color, { at: [-0.7, 1.86, -0.5], turn: [0, 0, 14], top: '#FFFFFF', foot: 0.1 })
      .add('Back', ball(0.08), paint.gold, { at: [-0.7, 1.85, -0.5] })
  },
  sting(clay, { color, tip }) {
    const path: Point[] = [
      [0, 0.36, -0.42],
      [0, 0.42, -0.72],
      [0, 0.74, -0.94],
      [0, 1.12, -0.92],
      [0, 1.42, -0.66],
      [0, 1.5, -0.34],
    ]
    path.forEach((at, i) => clay.add('Tail', ball(0.19 - i * 0.018, 0.17 - i * 0.014, 0.17 - i * 0.014), color, { at }))
    clay.add('Tail', cone(0.09, 0.34, 7), tip, { at: [0, 1.42, -0.12], turn: [128, 0, 0], glow: 0.5, foot: 0 })
  },
  wisps(clay, { color, tip }) {
    for (const s of [1, -1])
      clay.add(s > 0 ? 'WingL' : 'WingR', flame(0.4, 0.32), color, {
        at: [s * 0.42, 0.62, 0.12],
        glow: 1,
        top: tip,
        foot: 0,
      })
  },
  bolt(clay, { color }) {
    const zigzag = plate(
      [
        [-0.06, 0],
        [0.34, 0.34],
        [0.16, 0.4],
        [0.62, 0.92],
        [0.1, 0.56],
        [0.26, 0.48],
        [-0.14, 0.12],
      ],
      0.1,
    )
    clay.add('Tail', zigzag, color, { at: [0.1, 0.42, -0.62], size: 1.25, glow: 0.3, foot: 0, top: '#FFF6B0' })
  },
}
