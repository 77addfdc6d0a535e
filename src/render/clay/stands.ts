import type { Clay } from './clay'
import { flame } from './flames'
import { ball, cone, type Point, turned } from './forms'
import { ring, tube } from './lines'
import type { Pieces } from './pieces'
import type { Stand } from './row'

const PUFF = [
  [0, 0],
  [1, 0],
  [0.94, 0.4],
  [0.62, 0.82],
  [0, 1],
]

/** Curled puffs around the feet: clouds, or foam. Each: x, z, radius, and to which side it curls. */
function puffs(clay: Clay, color: string, top: string, places: number[][]) {
  const puff = turned(PUFF, 12)
  for (const [x, z, r, curls] of places) {
    clay.add('Root', puff, color, { at: [x, 0.01, z], size: [r * 1.25, r, r], top, foot: 0 })
    if (curls)
      clay.add('Root', ring(r * 0.4, r * 0.12, 0.8), color, {
        at: [x, r * 0.5, z + r * 0.84],
        turn: [-14, 0, curls > 0 ? 60 : 200],
        line: 0,
        foot: 0,
      })
  }
}

/** What carries a figure that has no feet, or more than these. */
export const stands: Pieces<Stand> = {
  coil(clay, { color, belly, tip }) {
    // once around, and out to the side, where the end stands up
    const body: Point[] = [
      [0, 0.3, -0.1],
      [-0.3, 0.26, 0],
      [-0.34, 0.22, 0.26],
      [0, 0.19, 0.42],
      [0.42, 0.18, 0.28],
      [0.52, 0.17, -0.14],
      [0.2, 0.17, -0.5],
      [-0.4, 0.17, -0.42],
      [-0.66, 0.16, 0.02],
      [-0.5, 0.15, 0.46],
      [0, 0.14, 0.66],
      [0.56, 0.13, 0.56],
      [0.9, 0.14, 0.24],
      [1.04, 0.36, 0.1],
      [0.98, 0.66, 0.1],
    ]
    clay
      .add(
        'Root',
        tube(body, k => 0.185 * Math.min(1, (1.06 - k) * 2.6), 34, 8),
        color,
        { foot: 0.3, top: color },
      )
      .add('Root', cone(0.1, 0.3, 6), tip, { at: [0.95, 0.8, 0.1], turn: [0, 0, 12] })
    for (const [x, z, turn] of [
      [-0.46, 0.53, -32],
      [-0.12, 0.69, -10],
      [0.24, 0.69, 12],
      [0.56, 0.58, 30],
    ])
      clay.add('Root', ball(0.11, 0.075, 0.05, 6), belly, {
        at: [x, 0.24, z + 0.1],
        turn: [-42, turn, 0],
        line: 0,
        foot: 0,
      })
  },
  loops(clay, { color, belly, fins, tip }) {
    for (const side of [1, -1] as const) {
      const part = side > 0 ? 'LegL' : 'LegR'
      const arch: Point[] = [
        [side * 0.5, 0.02, 0],
        [side * 0.58, 0.42, -0.02],
        [side * 0.92, 0.64, -0.04],
        [side * 1.26, 0.4, -0.02],
        [side * 1.34, 0.02, 0],
      ]
      clay.add(part, tube(arch, 0.22, 10, 8), color, { foot: 0.25 })
      for (let i = -2; i <= 2; i++) {
        const a = (i * 36 * Math.PI) / 180
        clay.add(part, cone(0.11, 0.3, 4), fins, {
          at: [side * 0.92 + Math.sin(a) * 0.62, 0.24 + Math.cos(a) * 0.66, -0.04],
          turn: [0, 0, -i * 36],
          size: [1, 1, 0.5],
        })
      }
    }
    const end: Point[] = [
      [-1.62, 0.02, 0.05],
      [-1.58, 0.46, 0.05],
      [-1.84, 0.72, 0.05],
      [-1.78, 1.02, 0.05],
    ]
    clay.add(
      'Tail',
      tube(end, k => 0.17 - 0.1 * k, 7, 6),
      color,
      { foot: 0.2 },
    )
    for (const [height, roll] of [
      [0.62, -4],
      [0.5, -42],
      [0.5, 34],
    ])
      clay.add('Tail', flame(height, 0.27, 5), color, {
        at: [-1.78, 0.98, 0.05],
        turn: [0, 0, roll],
        top: tip,
        foot: 0,
      })
    for (const [x, y, roll] of [
      [-1.8, 0.4, 66],
      [-1.98, 0.66, 80],
    ])
      clay.add('Tail', cone(0.1, 0.26, 4), fins, { at: [x, y, 0.05], turn: [0, 0, roll], size: [1, 1, 0.5] })
    puffs(clay, belly, '#FFFFFF', [
      [0, 0.3, 0.3, 0],
      [0.46, 0.2, 0.26, 1],
      [-0.46, 0.2, 0.26, -1],
      [1.36, 0.16, 0.26, 1],
      [-1.48, 0.16, 0.32, -1],
    ])
  },
  cloud(clay, { color, top }) {
    // the player sees its back
    puffs(clay, color, top, [
      [0, 0.3, 0.26, 1],
      [0.44, 0.14, 0.26, 1],
      [-0.44, 0.14, 0.26, -1],
      [0.5, -0.26, 0.28, 0],
      [-0.5, -0.26, 0.28, 0],
      [0.17, -0.5, 0.3, 0],
      [-0.2, -0.46, 0.26, 0],
    ])
    for (const [x, z, r, side] of [
      [0.5, -0.26, 0.28, 1],
      [-0.5, -0.26, 0.28, -1],
      [0.17, -0.5, 0.3, 1],
    ])
      clay.add('Root', ring(r * 0.4, r * 0.12, 0.8), color, {
        at: [x, r * 0.5, z - r * 0.86],
        turn: [14, 0, side > 0 ? 60 : 200],
        line: 0,
        foot: 0,
      })
  },
}
