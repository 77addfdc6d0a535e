import { bell } from './clothes'
import * as paint from './colours'
import { ball, type Point, plate, rod } from './forms'
import { ring, tube } from './lines'
import type { Pieces } from './pieces'
import type { BackPiece } from './row'

type Cloth = Extract<BackPiece, { kind: 'flags' | 'banner' | 'cape' | 'ribbon' | 'bow' | 'wings' | 'fin' }>

/** What flutters behind a fighter: in fights this is what the player sees of a hero. */
export const cloth: Pieces<Cloth> = {
  flags(clay, { color, trim }) {
    const turn: Point = [-10, 0, -22]
    const at: Point = [0.34, 1.36, -0.34]
    const flag = (top: number, reach: number, fall: number, foot: number) => [
      [0, top],
      [reach / 2, top - 0.02, reach, fall],
      [reach / 2.2, foot + 0.12, 0, foot],
    ]
    clay
      .twice('Back', rod(0.02, 0.02, 1.25, 6), paint.gold, { at, turn, line: 0.7 })
      .twice('Back', plate(flag(0.62, 0.62, 0.22, -0.02), 0.035), color, { at, turn, foot: 0 })
      .twice('Back', plate(flag(0.5, 0.42, 0.23, 0.1), 0.05), trim, { at, turn, foot: 0, line: 0 })
      .twice('Back', plate(flag(0.42, 0.3, 0.24, 0.18), 0.06), color, { at, turn, foot: 0, line: 0 })
  },
  banner(clay, { color, trim }) {
    const turn: Point = [-8, 0, 14]
    const at: Point = [-0.3, 1.24, -0.36]
    clay
      .add('Back', rod(0.026, 0.026, 1.5, 7), paint.wood, { at, turn })
      .add('Back', ball(0.055, 0.07, 0.055), paint.gold, { at: [-0.49, 1.97, -0.46] })
      .add(
        'Back',
        plate(
          [
            [0, 0.66],
            [-0.22, 0.74, -0.46, 0.64],
            [-0.42, 0.36],
            [-0.54, 0.1],
            [-0.26, 0.17, 0, 0.08],
          ],
          0.035,
        ),
        color,
        { at, turn, foot: 0.1 },
      )
      .add('Back', ball(0.1, 0.1, 0.035), trim, { at: [-0.6, 1.56, -0.42], turn, line: 0 })
  },
  cape(clay, { color, trim, collar = paint.cream }) {
    clay
      .add('Back', bell(0.5, 0.26, 0.68), color, { at: [0, 0.05, -0.16], size: [1, 1, 0.56], foot: 0.28 })
      .add('Back', ring(0.485, 0.03), trim, { at: [0, 0.1, -0.16], turn: [90, 0, 0], size: [1, 0.56, 1], line: 0.4 })
      .add('Back', ball(0.125, 0.125, 0.035), trim, { at: [0, 0.4, -0.385], turn: [-12, 0, 0], line: 0, glow: 0.3 })
      .add('Back', ring(0.25, 0.055), collar, { at: [0, 0.69, -0.04], turn: [80, 0, 0] })
  },
  ribbon(clay, { color, tip }) {
    const path: Point[] = [
      [0.1, 0.62, -0.22],
      [0.42, 0.86, -0.38],
      [0.62, 0.62, -0.42],
      [0.52, 0.3, -0.36],
      [0.68, 0.1, -0.42],
    ]
    clay.twice(
      'Back',
      tube(path, k => 0.05 * (1 - k * 0.4), 16, 6),
      color,
      { foot: 0, top: tip },
    )
  },
  bow(clay, { color, trim }) {
    const loop = plate(
      [
        [0, 0],
        [0.16, 0.36, 0.46, 0.26],
        [0.56, 0.02, 0.44, -0.16],
        [0.2, -0.2, 0, 0],
      ],
      0.12,
    )
    const end = plate(
      [
        [0, 0],
        [0.14, -0.22, 0.34, -0.5],
        [0.2, -0.46, 0.12, -0.56],
        [0.02, -0.3, 0, 0],
      ],
      0.05,
    )
    clay
      .twice('Back', loop, color, { at: [0.03, 0.56, -0.36], turn: [0, 18, 0], foot: 0.2 })
      .twice('Back', end, color, { at: [0.03, 0.54, -0.38], turn: [8, 8, 0], foot: 0.2 })
      .add('Back', ball(0.1, 0.11, 0.09), trim, { at: [0, 0.56, -0.41] })
  },
  wings(clay, { color, tip }) {
    const feather = (length: number) =>
      plate(
        [
          [0, 0.06],
          [length * 0.6, 0.17, length, 0.02],
          [length * 0.6, -0.13, 0, -0.06],
        ],
        0.05,
      )
    ;[0.78, 0.72, 0.6, 0.46].forEach((length, i) =>
      clay.pair('Wing', feather(length), i % 2 ? tip : color, {
        at: [0.12, 0.7 - i * 0.07, -0.3 - i * 0.012],
        turn: [0, 22, 42 - i * 25],
        foot: 0,
      }),
    )
  },
  fin(clay, { color }) {
    clay.add(
      'Back',
      plate(
        [
          [0, 0],
          [0.06, 0.34, 0.34, 0.44],
          [0.24, 0.14, 0.3, -0.16],
          [0.1, -0.18, 0, -0.2],
        ],
        0.09,
      ),
      color,
      {
        at: [0, 0.6, -0.2],
        turn: [0, 90, 0],
      },
    )
  },
}
