import * as paint from './colours'
import { ball, box, cone, type Point, plate, rod } from './forms'
import { ring } from './lines'
import type { Pieces } from './pieces'
import type { BackPiece } from './row'

type Load = Extract<
  BackPiece,
  {
    kind:
      | 'quiver'
      | 'gourd'
      | 'pack'
      | 'drum'
      | 'drums'
      | 'swords'
      | 'shield'
      | 'zither'
      | 'halo'
      | 'moon'
      | 'basket'
      | 'shell'
      | 'scroll'
      | 'pinwheel'
      | 'quivers'
  }
>

/** What is strapped to a back. */
export const loads: Pieces<Load> = {
  quiver(clay, { color, trim, feathers }) {
    clay
      .add('Back', rod(0.15, 0.11, 0.6, 10), color, { at: [0, 0.6, -0.38], turn: [-8, 0, 24] })
      .add('Back', ring(0.15, 0.032), trim, { at: [-0.115, 0.87, -0.42], turn: [82, 0, 24] })
      .add('Back', ring(0.118, 0.028), trim, { at: [0.1, 0.38, -0.35], turn: [82, 0, 24] })
    for (const i of [-1, 0, 1]) {
      const at: Point = [-0.17 + i * 0.085, 1.05 + (i ? 0 : 0.06), -0.44 + i * 0.02]
      clay
        .add('Back', rod(0.014, 0.014, 0.4, 5), paint.wood, {
          at: [at[0] + 0.05, at[1] - 0.12, at[2]],
          turn: [-8, 0, 24],
          line: 0.5,
        })
        .add(
          'Back',
          plate(
            [
              [0, 0.13],
              [0.07, 0.06],
              [0.07, -0.1],
              [0, -0.05],
              [-0.07, -0.1],
              [-0.07, 0.06],
            ],
            0.05,
          ),
          feathers,
          {
            at,
            turn: [-8, 25, 24],
            foot: 0,
          },
        )
    }
  },
  gourd(clay, { color }) {
    clay
      .add('Back', ball(0.19, 0.18, 0.17), color, { at: [0, 0.36, -0.4] })
      .add('Back', ball(0.12, 0.11, 0.11), color, { at: [0, 0.59, -0.4] })
      .add('Back', rod(0.03, 0.04, 0.08, 8), paint.wood, { at: [0, 0.71, -0.4] })
      .add('Back', ring(0.125, 0.022), paint.red, { at: [0, 0.49, -0.4], turn: [90, 0, 0] })
  },
  pack(clay, { color, trim }) {
    clay
      .add('Back', box(0.42, 0.38, 0.24), color, { at: [0, 0.52, -0.34] })
      .add('Back', box(0.44, 0.09, 0.26), trim, { at: [0, 0.66, -0.34] })
      .add('Back', ring(0.1, 0.03), paint.steel, { at: [0, 0.48, -0.47] })
    for (let i = 0; i < 6; i++) {
      const a = (i * Math.PI) / 3
      clay.add('Back', box(0.05, 0.05, 0.05), paint.steel, {
        at: [Math.sin(a) * 0.13, 0.48 + Math.cos(a) * 0.13, -0.47],
        turn: [0, 0, -i * 60],
        line: 0.5,
      })
    }
  },
  drum(clay, { color, trim }) {
    clay
      .add('Back', rod(0.34, 0.34, 0.24, 16), color, { at: [0, 0.54, -0.42], turn: [90, 0, 0], foot: 0.25 })
      .add('Back', rod(0.285, 0.285, 0.27, 16), paint.cream, { at: [0, 0.54, -0.42], turn: [90, 0, 0], line: 0 })
      .add('Back', ring(0.34, 0.034), trim, { at: [0, 0.54, -0.54], line: 0.5 })
      .add('Back', ball(0.11, 0.11, 0.03), color, { at: [0, 0.54, -0.555], line: 0 })
  },
  drums(clay, { color, trim }) {
    clay.add('Back', ring(0.66, 0.035), trim, { at: [0, 0.98, -0.42], turn: [-6, 0, 0] })
    for (let i = 0; i < 7; i++) {
      const a = ((-126 + i * 42) * Math.PI) / 180
      const at: Point = [Math.sin(a) * 0.66, 0.98 + Math.cos(a) * 0.66, -0.42 - Math.cos(a) * 0.07]
      clay
        .add('Back', rod(0.145, 0.145, 0.15, 12), color, { at, turn: [84, 0, 0] })
        .add('Back', rod(0.105, 0.105, 0.18, 10), '#FFF1C9', { at, turn: [84, 0, 0], line: 0 })
    }
  },
  swords(clay, { color, trim }) {
    const turn: Point = [-6, 0, -36]
    const along = (d: number): Point => [d * Math.sin(0.628), 0.58 + d * Math.cos(0.628), -0.4]
    clay
      .twice('Back', rod(0.065, 0.05, 0.72, 8), color, { at: along(-0.06), turn })
      .twice('Back', box(0.2, 0.05, 0.08), trim, { at: along(0.36), turn })
      .twice('Back', rod(0.034, 0.034, 0.24, 7), paint.wood, { at: along(0.5), turn })
      .twice('Back', ball(0.05), trim, { at: along(0.64) })
  },
  shield(clay, { color, trim }) {
    clay
      .add('Back', ball(0.4, 0.4, 0.1), color, { at: [0, 0.55, -0.36], turn: [-6, 0, 0], foot: 0.2 })
      .add('Back', ring(0.38, 0.042), trim, { at: [0, 0.55, -0.38], turn: [-6, 0, 0] })
      .add('Back', ball(0.13, 0.13, 0.07), trim, { at: [0, 0.56, -0.45] })
    for (let i = 0; i < 8; i++) {
      const a = (i * Math.PI) / 4
      clay.add('Back', ball(0.032), trim, { at: [Math.sin(a) * 0.26, 0.56 + Math.cos(a) * 0.26, -0.445], line: 0 })
    }
  },
  zither(clay, { color, trim }) {
    const turn: Point = [-5, 0, 32]
    clay
      .add(
        'Back',
        plate(
          [
            [-0.13, -0.62],
            [0, -0.68, 0.13, -0.62],
            [0.17, 0.5],
            [0.1, 0.72, 0, 0.7],
            [-0.1, 0.72, -0.17, 0.5],
          ],
          0.1,
        ),
        color,
        {
          at: [0, 0.72, -0.38],
          turn,
          foot: 0.3,
        },
      )
      .add('Back', box(0.25, 0.045, 0.13), trim, { at: [-0.2, 1.04, -0.4], turn })
      .add('Back', box(0.22, 0.045, 0.13), trim, { at: [0.235, 0.345, -0.36], turn })
    for (const x of [-0.065, 0, 0.065])
      clay.add('Back', rod(0.008, 0.008, 0.78, 4), '#FFF1C9', {
        at: [x * 0.85 + 0.015, 0.7 + x * 0.53, -0.445],
        turn,
        line: 0,
        glow: 0.4,
      })
  },
  halo(clay, { color, trim }) {
    clay.add('Back', ring(0.62, 0.045), color, { at: [0, 1.08, -0.36], glow: 0.5, foot: 0 })
    for (let i = 0; i < 8; i++) {
      const a = (i * Math.PI) / 4
      clay.add('Back', cone(0.07, 0.22, 5), trim, {
        at: [Math.sin(a) * 0.7, 1.08 + Math.cos(a) * 0.7, -0.36],
        turn: [0, 0, -i * 45],
        glow: 0.4,
        foot: 0,
      })
    }
  },
  moon(clay, { color, trim }) {
    clay
      .add(
        'Back',
        plate(
          [
            [0, 0.62],
            [-0.86, 0.5, -0.78, -0.2],
            [-0.6, -0.72, 0.02, -0.6],
            [-0.44, -0.4, -0.42, 0.02],
            [-0.4, 0.44, 0, 0.62],
          ],
          0.08,
        ),
        color,
        {
          at: [0.26, 0.98, -0.4],
          turn: [0, 180, -24],
          glow: 0.35,
          foot: 0.1,
        },
      )
      .add('Back', ball(0.07), trim, { at: [0.04, 1.28, -0.42], glow: 0.6 })
      .add('Back', ball(0.045), trim, { at: [0.2, 1.06, -0.42], glow: 0.6 })
  },
  basket(clay, { color, trim }) {
    clay
      .add('Back', rod(0.27, 0.2, 0.5, 12), color, { at: [0, 0.52, -0.42], foot: 0.3 })
      .add('Back', ring(0.27, 0.035), trim, { at: [0, 0.77, -0.42], turn: [90, 0, 0] })
      .add('Back', ring(0.225, 0.028), trim, { at: [0, 0.46, -0.42], turn: [90, 0, 0] })
      .add('Back', rod(0.09, 0.09, 0.34, 8), paint.cream, { at: [-0.08, 0.88, -0.42], turn: [0, 0, 14] })
      .add('Back', rod(0.09, 0.09, 0.3, 8), '#7FC4E8', { at: [0.1, 0.86, -0.44], turn: [0, 0, -12] })
      .add('Back', ball(0.1, 0.05, 0.1), color, { at: [0, 0.78, -0.42] })
  },
  shell(clay, { color, trim }) {
    clay.add('Back', ball(0.36, 0.38, 0.2), color, { at: [0, 0.46, -0.26] })
    for (const i of [0, 1, 2])
      clay.add('Back', ring(0.33 - i * 0.05, 0.03, 0.5), trim, {
        at: [0, 0.3 + i * 0.15, -0.26],
        turn: [90, 180, 0],
        size: [1, 0.62, 1],
        line: 0.5,
      })
  },
  scroll(clay, { color, trim }) {
    const turn: Point = [0, 0, 74]
    clay
      .add('Back', rod(0.15, 0.15, 1.02, 11), color, { at: [0, 0.52, -0.5], turn, foot: 0.2 })
      .add('Back', rod(0.1, 0.1, 1.06, 9), '#C98F4A', { at: [0, 0.52, -0.5], turn, line: 0 })
    for (const far of [-0.26, 0, 0.26])
      clay.add('Back', ring(0.152, 0.028), trim, {
        at: [far * 0.96, 0.52 - far * 0.28, -0.5],
        turn: [0, 90, 0],
        line: 0.4,
      })
  },
  pinwheel(clay, { color, tip }) {
    const vane = plate(
      [
        [0, 0],
        [0.14, 0.3],
        [0.06, 0.46],
        [-0.16, 0.42],
      ],
      0.04,
    )
    clay.add('Back', rod(0.026, 0.026, 1.1, 6), paint.wood, { at: [0.3, 1.02, -0.4], turn: [0, 0, -12] })
    for (let i = 0; i < 6; i++)
      clay.add('Back', vane, i % 2 ? color : tip, { at: [0.42, 1.58, -0.44], turn: [0, 0, i * 60], foot: 0 })
    clay.add('Back', ball(0.07), paint.gold, { at: [0.42, 1.58, -0.47] })
  },
  quivers(clay, { color, trim, feathers }) {
    const turn: Point = [-6, 0, -40]
    const along = (d: number, off = 0): Point => [0.06 + d * 0.643 + off * 0.766, 0.5 + d * 0.766 - off * 0.643, -0.4]
    const vane = plate(
      [
        [0, 0.18],
        [0.09, 0.06],
        [0.09, -0.15],
        [0, -0.08],
        [-0.09, -0.15],
        [-0.09, 0.06],
      ],
      0.05,
    )
    clay
      .twice('Back', rod(0.14, 0.11, 0.58, 9), color, { at: along(0.14), turn })
      .twice('Back', ring(0.14, 0.032), trim, { at: along(0.42), turn: [84, 0, -40] })
    for (const off of [-0.1, 0.02, 0.13])
      clay
        .twice('Back', rod(0.016, 0.016, 0.24, 4), paint.wood, { at: along(0.5, off), turn, line: 0.5 })
        .twice('Back', vane, feathers, { at: along(0.68 + (off > 0 && off < 0.1 ? 0.06 : 0), off), turn, foot: 0 })
  },
}
