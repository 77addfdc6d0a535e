import * as paint from './colours'
import type { Round } from './face'
import { flame } from './flames'
import { ball, box, cone, plate, rod } from './forms'
import { tube } from './lines'
import type { Pieces } from './pieces'
import type { Headgear } from './row'

type Wonder = Extract<Headgear, { kind: 'ship' | 'star' | 'plaster' | 'mane' | 'whiskers' }>

/** What only great bosses have on their heads. */
export const wonders: Pieces<Wonder, [Round]> = {
  ship(clay, { color, sail, lamp }, { y }) {
    const side = plate(
      [
        [-0.86, 0.42],
        [-0.5, 0.02, 0, 0],
        [0.5, 0.02, 0.86, 0.42],
        [0.4, 0.2, 0, 0.2],
        [-0.4, 0.2, -0.86, 0.42],
      ],
      0.5,
    )
    clay
      .add('Head', side, color, { at: [0, y + 0.2, -0.02], foot: 0.3 })
      .add('Head', box(0.9, 0.05, 0.56), paint.gold, { at: [0, y + 0.4, -0.02], line: 0.5 })
      .add('Head', rod(0.035, 0.045, 0.92, 7), paint.wood, { at: [0, y + 0.86, -0.04] })
    for (let i = 0; i < 3; i++)
      clay.add('Head', box(0.74 - 0.09 * i, 0.22, 0.05), sail, {
        at: [0.08, y + 0.7 + 0.23 * i, 0.02],
        turn: [0, 0, 5],
        foot: 0.14,
      })
    clay
      .add(
        'Head',
        tube(
          [
            [-0.72, 0.5, 0.02],
            [-0.84, 0.8, 0.16],
            [-0.7, 0.86, 0.42],
            [-0.62, 0.62, 0.5],
          ],
          0.028,
          9,
          6,
        ),
        paint.wood,
        { at: [0, y, 0] },
      )
      .add('Head', ball(0.15, 0.16, 0.15), lamp, { at: [-0.62, y + 0.46, 0.5], glow: 1, top: '#FFF3A0', foot: 0 })
  },
  star(clay, { color, tip }, { y }) {
    for (let i = 0; i < 5; i++) {
      const turn = i * 72
      const a = (turn * Math.PI) / 180
      clay.add('Head', cone(0.33, 0.62, 12), color, {
        at: [Math.sin(a) * 0.56, y + Math.cos(a) * 0.54, -0.04],
        turn: [0, 0, -turn],
        size: [1, 1, 0.7],
        top: i ? color : tip,
        foot: 0,
      })
    }
  },
  plaster(clay, _, { y }) {
    for (const roll of [38, -38])
      clay.add('Head', box(0.28, 0.085, 0.03), '#FFE9D2', {
        at: [0.22, y + 0.33, 0.32],
        turn: [-42, 24, roll],
        line: 0.6,
        foot: 0,
      })
  },
  whiskers(clay, { color }, { y }) {
    clay.twice(
      'Head',
      tube(
        [
          [0.26, y - 0.02, 0.56],
          [0.56, y + 0.16, 0.6],
          [0.84, y - 0.06, 0.5],
          [1.1, y + 0.12, 0.42],
          [1.2, y - 0.16, 0.4],
        ],
        k => 0.05 * (1 - k) + 0.012,
        11,
        4,
      ),
      color,
    )
  },
  mane(clay, { color, tip }, { y }) {
    for (let i = 0; i < 6; i++) {
      const turn = -95 + i * 38
      const a = (turn * Math.PI) / 180
      clay.add('Head', flame(0.5, 0.3, 5), color, {
        at: [Math.sin(a) * 0.36, y + Math.cos(a) * 0.32, -0.14],
        turn: [-16, 0, -turn],
        top: tip,
        foot: 0,
      })
    }
  },
}
