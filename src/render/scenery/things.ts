import type { Clay } from '../clay/clay'
import { gold, wood } from '../clay/colours'
import { ball, box, cone, type Point, plate, rod, turned } from '../clay/forms'
import { tube } from '../clay/lines'
import { stone } from '../clay/stone'

/** Colours of a thing; each has its own by default. */
export interface Paint {
  color?: string
  top?: string
}

/** What stands beside roads and around landmarks, feet at 0, in metres. */
export const things = {
  tree(clay: Clay, { color = '#FF9DBD', top = '#FFD3DF' }: Paint) {
    const trunk: Point[] = [
      [0, 0, 0],
      [0.08, 0.6, 0],
      [-0.05, 1.2, 0],
    ]
    const branch: Point[] = [
      [0, 0.8, 0],
      [0.3, 1.1, 0.1],
      [0.5, 1.4, 0.1],
    ]
    clay
      .add(
        'Root',
        tube(trunk, k => 0.17 * (1 - k * 0.5)),
        '#7A4A3A',
      )
      .add(
        'Root',
        tube(branch, k => 0.08 * (1 - k * 0.5)),
        '#7A4A3A',
      )
    crown(clay, color, top, [
      [0, 1.75, 0, 0.78],
      [0.62, 1.5, 0.15, 0.5],
      [-0.6, 1.45, 0.1, 0.52],
      [0.1, 1.4, 0.55, 0.5],
      [0.15, 2.3, -0.1, 0.5],
      [-0.25, 1.5, -0.5, 0.5],
    ])
  },
  bush(clay: Clay, { color = '#5DB257', top = '#A8DF7C' }: Paint) {
    crown(clay, color, top, [
      [0, 0.3, 0, 0.45],
      [0.45, 0.22, 0.1, 0.33],
      [-0.42, 0.2, 0.05, 0.33],
    ])
  },
  pine(clay: Clay, { color = '#3E9A6B', top = '#8FD79A' }: Paint) {
    clay.add('Root', rod(0.13, 0.17, 0.6, 7), '#7A4A3A', { at: [0, 0.3, 0] })
    for (let i = 0; i < 3; i++)
      clay.add('Root', cone(0.85 - 0.2 * i, 1, 7), color, {
        at: [0, 1 + i * 0.58, 0],
        turn: [0, i * 25, 0],
        top,
        foot: 0.2,
      })
  },
  rock(clay: Clay, { color = '#9AA0B5', top = '#D3D8E4' }: Paint) {
    clay
      .add('Root', stone(0.52), color, { at: [0, 0.24, 0], turn: [20, 30, 10], size: [1.2, 0.9, 1], top })
      .add('Root', stone(0.28), color, { at: [0.5, 0.12, 0.15], turn: [50, 10, 0], top })
  },
  lamp(clay: Clay) {
    const [grey, pale] = ['#B9B2C4', '#E6E0EA']
    const hat = [
      [0.46, 1.4],
      [0.3, 1.48],
      [0.12, 1.62],
      [0, 1.72],
    ]
    clay
      .add('Root', rod(0.34, 0.4, 0.16, 6), grey, { at: [0, 0.08, 0], top: pale })
      .add('Root', rod(0.12, 0.15, 0.7, 6), grey, { at: [0, 0.5, 0], top: pale })
      .add('Root', rod(0.36, 0.2, 0.14, 6), grey, { at: [0, 0.9, 0], top: pale })
      .add('Root', rod(0.3, 0.27, 0.44, 6), '#FFA92E', { at: [0, 1.18, 0], glow: 1, top: '#FFF0A0', foot: 0 })
      .add('Root', turned(hat, 6), '#3E8F9A', { top: '#8FD6CF' })
      .add('Root', ball(0.07), gold, { at: [0, 1.74, 0] })
  },
  flag(clay: Clay, { color = '#E8452F' }: Paint) {
    const cloth = [
      [0, 0],
      [0.4, 0.05, 0.85, -0.05],
      [0.7, -0.45],
      [0.85, -0.85],
      [0.4, -0.75, 0, -0.9],
    ]
    clay
      .add('Root', rod(0.045, 0.05, 2.4, 7), wood, { at: [0, 1.2, 0] })
      .add('Root', ball(0.09), gold, { at: [0, 2.44, 0] })
      .add('Root', plate(cloth, 0.04), color, { at: [0.03, 2.3, 0] })
      .add('Root', ball(0.15, 0.15, 0.04), gold, { at: [0.36, 1.85, 0.02], line: 0 })
  },
  lantern(clay: Clay, { color = '#E8452F', top = '#FF9A5A' }: Paint) {
    clay
      .add('Root', rod(0.045, 0.05, 2, 7), wood, { at: [0, 1, 0] })
      .add('Root', rod(0.03, 0.03, 0.7, 6), wood, { at: [0.3, 2, 0], turn: [0, 0, 90] })
      .add('Root', ball(0.3, 0.27, 0.3), color, { at: [0.6, 1.6, 0], glow: 0.55, top })
      .add('Root', cone(0.07, 0.34, 7), gold, { at: [0.6, 1.2, 0], turn: [180, 0, 0] })
    for (const y of [1.86, 1.34]) clay.add('Root', rod(0.13, 0.13, 0.07, 10), gold, { at: [0.6, y, 0] })
  },
  bamboo(clay: Clay, { color = '#4FA653', top = '#8FD86A' }: Paint) {
    for (const [x, z, height, tilt] of [
      [-0.62, 0.1, 4.2, -3],
      [-0.2, -0.3, 4.8, 2],
      [0.24, 0.2, 4.5, -1],
      [0.66, -0.1, 3.9, 4],
    ]) {
      const lean = Math.tan((tilt * Math.PI) / 180)
      const joints = Math.round(height / 0.62)
      for (let i = 0; i < joints; i++) {
        const y = ((i + 0.5) * height) / joints
        clay
          .add('Root', rod(0.085, 0.095, (height / joints) * 0.95, 8), color, {
            at: [x + lean * y, y, z],
            turn: [0, 0, -tilt],
            top,
            foot: 0.05,
          })
          .add('Root', rod(0.115, 0.115, 0.05, 8), top, {
            at: [x + lean * (y + height / joints / 2), y + height / joints / 2, z],
            line: 0.5,
          })
      }
      for (let i = 0; i < 6; i++) {
        const y = height * (0.55 + i * 0.095)
        const side = i % 2 ? 1 : -1
        clay.add('Root', ball(0.34, 0.085, 0.15), '#3F9A58', {
          at: [x + lean * y + side * 0.3, y + 0.06, z + 0.08],
          turn: [0, side * 20, side * 24],
          top: '#A6E07A',
          line: 0.7,
        })
      }
    }
  },
  cactus(clay: Clay, { color = '#4FA668', top = '#9BE08A' }: Paint) {
    clay.add(
      'Root',
      turned(
        [
          [0, 0],
          [0.2, 0],
          [0.25, 0.7],
          [0.2, 1.3],
          [0, 1.45],
        ],
        9,
      ),
      color,
      { top },
    )
    for (const [side, y, height] of [
      [1, 0.75, 0.5],
      [-1, 0.55, 0.65],
    ]) {
      const arm: Point[] = [
        [side * 0.15, y, 0],
        [side * 0.48, y + 0.02, 0],
        [side * 0.52, y + height, 0],
      ]
      clay.add('Root', tube(arm, 0.11, 10, 8), color, { top })
    }
    clay.add('Root', ball(0.13, 0.08, 0.13), '#FF6FA0', { at: [0, 1.47, 0], top: '#FFC0D6' })
  },
  coral(clay: Clay, { color = '#FF7F7A', top = '#FFC4B0' }: Paint) {
    for (const [x, height, r] of [
      [0, 1.5, 0.15],
      [0.42, 1.05, 0.12],
      [-0.42, 1.2, 0.12],
      [0.78, 0.6, 0.1],
      [-0.75, 0.7, 0.1],
    ]) {
      const stem: Point[] = [
        [x * 0.3, 0, 0],
        [x * 0.8, height * 0.5, 0],
        [x, height, 0],
      ]
      clay
        .add(
          'Root',
          tube(stem, k => r * (1 - k * 0.3), 8, 7),
          color,
          { top },
        )
        .add('Root', ball(r * 0.95), top, { at: [x, height, 0] })
    }
  },
  crystal(clay: Clay, { color = '#8E54DE', top = '#EBDCFF' }: Paint) {
    for (const [x, height, tilt] of [
      [0, 1.3, 0],
      [0.36, 0.85, 18],
      [-0.36, 0.95, -16],
    ])
      clay.add(
        'Root',
        turned(
          [
            [0, 0],
            [0.2, 0.1],
            [0.22, height * 0.7],
            [0, height],
          ],
          6,
        ),
        color,
        { at: [x, 0, 0], turn: [0, 20, -tilt], top, glow: 0.4 },
      )
  },
  /** Glows from within, in fields of lava. */
  ember(clay: Clay, { color = '#6E3A50', top = '#B5655A' }: Paint) {
    clay
      .add('Root', stone(0.6), color, { at: [0, 0.3, 0], turn: [10, 20, 0], size: [1.1, 1, 1], top })
      .add('Root', ball(0.2, 0.1, 0.2), '#FF9A2E', { at: [0.05, 0.86, 0.05], glow: 1, top: '#FFF0A0', line: 0 })
  },
  pillar(clay: Clay, { color = '#9FB0C6', top = '#DDE8F2' }: Paint) {
    clay
      .add('Root', box(0.7, 0.2, 0.7), color, { at: [0, 0.1, 0], top })
      .add('Root', rod(0.2, 0.24, 1.5, 10), color, { at: [0, 0.95, 0], top })
      .add('Root', box(0.62, 0.16, 0.62), top, { at: [0, 1.76, 0] })
  },
}

/** Leaves as cut stones, each a ball [x, y, z, radius]. */
function crown(clay: Clay, color: string, top: string, balls: number[][]): void {
  for (const [x, y, z, r] of balls) clay.add('Root', stone(r, true), color, { at: [x, y, z], top, foot: 0.18 })
}
