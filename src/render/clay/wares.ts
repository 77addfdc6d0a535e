import * as paint from './colours'
import { flame } from './flames'
import { ball, box, cone, dome, type Point, plate, rod, turned } from './forms'
import { ring, tube } from './lines'
import { stone } from './stone'
import type { Things } from './thing'

/** Everyday things that got a face. */
export const wares: Things<
  'pot' | 'bomb' | 'rock' | 'stump' | 'egg' | 'charm' | 'hourglass' | 'ball' | 'dummy' | 'volcano'
> = {
  pot(clay, { color, trim = paint.gold, accent = paint.pink }) {
    const side = [
      [0, 0.06],
      [0.3, 0.06],
      [0.44, 0.5],
      [0.5, 0.54],
      [0.5, 0.66],
      [0.4, 0.66],
      [0.38, 0.6],
      [0, 0.6],
    ]
    clay
      .add('Body', turned(side), color, { foot: 0.2 })
      .add('Body', ring(0.42, 0.03), trim, { at: [0, 0.2, 0], turn: [90, 0, 0], size: [0.86, 0.86, 1], line: 0.4 })
      .add('Head', rod(0.05, 0.07, 0.36, 8), paint.darkGreen, { at: [0, 0.8, 0] })
    for (let i = 0; i < 8; i++) {
      const a = (i * Math.PI) / 4
      clay.add('Head', ball(0.16, 0.06, 0.1), accent, {
        at: [Math.cos(a) * 0.24, 1.08 + 0.02 * Math.sin(i * 2), Math.sin(a) * 0.24],
        turn: [0, -i * 45, 18],
      })
    }
    clay
      .add('Head', ball(0.17, 0.12, 0.17), paint.gold, { at: [0, 1.1, 0] })
      .twice('Head', ball(0.2, 0.04, 0.09), paint.green, { at: [0.2, 0.78, 0], turn: [0, 0, 28] })
    return { y: 0.36, rx: 0.41, ry: 0.32, rz: 0.4, feet: true, hands: true }
  },
  bomb(clay, { color, top, accent = paint.orange, trim }) {
    const fuse: Point[] = [
      [0, 1, 0],
      [0.04, 1.16, 0],
      [0.16, 1.24, 0],
      [0.24, 1.2, 0],
    ]
    clay
      .add('Body', ball(0.45, 0.43, 0.45), color, { at: [0, 0.52, 0], top })
      .add('Body', rod(0.14, 0.16, 0.12, 12), paint.darkGold, { at: [0, 0.95, 0] })
      .add('Head', tube(fuse, 0.026, 8, 6), '#E8D2A8')
      .add('Head', ball(0.1, 0.12, 0.1), accent, { at: [0.27, 1.22, 0], glow: 1, top: '#FFF08A' })
    if (trim)
      for (const [x, y, z, r] of [
        [0.3, 0.76, 0.2, 0.1],
        [-0.34, 0.66, 0.18, 0.08],
        [0.1, 0.86, -0.26, 0.13],
        [-0.22, 0.6, -0.36, 0.12],
        [0.38, 0.5, -0.2, 0.11],
      ])
        clay.add('Body', ball(r), trim, { at: [x, y, z], line: 0.5, top: '#F4FFD0', glow: 0.3 })
    return { y: 0.52, rx: 0.45, ry: 0.43, rz: 0.45, feet: true, hands: true }
  },
  rock(clay, { color, top, accent = paint.green }) {
    clay
      .add('Body', stone(0.48, true), color, { at: [0, 0.56, 0], size: [1.06, 1, 1], top, foot: 0.15 })
      .add('Head', stone(0.3), color, { at: [0.06, 1.08, -0.02], top })
      .add('Head', ball(0.3, 0.09, 0.26), accent, { at: [0.06, 1.26, -0.02], foot: 0.1 })
      .pair('Arm', stone(0.21), color, { at: [0.62, 0.42, 0.08], top })
    return { y: 0.56, rx: 0.5, ry: 0.48, rz: 0.47, feet: true }
  },
  stump(clay, { color, top = '#F2D3A0', accent = paint.green }) {
    clay
      .add(
        'Body',
        turned([
          [0, 0.06],
          [0.5, 0.06],
          [0.4, 0.2],
          [0.37, 0.5],
          [0.41, 0.84],
          [0.41, 0.9],
          [0.35, 0.92],
          [0, 0.92],
        ]),
        color,
        { foot: 0.25 },
      )
      .add('Body', rod(0.34, 0.34, 0.03, 16), top, { at: [0, 0.925, 0], line: 0, foot: 0 })
      .add('Body', ring(0.22, 0.014), '#C98F5A', { at: [0, 0.94, 0], turn: [90, 0, 0], line: 0 })
      .add('Body', ring(0.1, 0.014), '#C98F5A', { at: [0, 0.94, 0], turn: [90, 0, 0], line: 0 })
      .add(
        'Head',
        tube(
          [
            [0.1, 0.9, 0],
            [0.14, 1.12, 0],
            [0.3, 1.3, 0.02],
          ],
          k => 0.06 * (1 - k) + 0.025,
          6,
          6,
        ),
        color,
      )
      .add('Head', ball(0.17, 0.07, 0.1), accent, { at: [0.4, 1.36, 0.02], turn: [0, 0, 28] })
      .add('Head', ball(0.14, 0.06, 0.09), accent, { at: [0.2, 1.38, -0.02], turn: [0, 0, -34] })
      .pair(
        'Arm',
        tube(
          [
            [0.36, 0.58, 0.04],
            [0.56, 0.56, 0.1],
            [0.68, 0.7, 0.16],
          ],
          k => 0.075 * (1 - k) + 0.035,
          6,
          6,
        ),
        color,
      )
      .pair('Arm', ball(0.1, 0.05, 0.07), accent, { at: [0.72, 0.78, 0.16], turn: [0, 0, 40] })
    for (const turn of [60, 180, 300]) {
      const a = (turn * Math.PI) / 180
      clay.add('Body', cone(0.13, 0.3, 6), color, {
        at: [Math.sin(a) * 0.46, 0.12, Math.cos(a) * 0.46],
        turn: [112, turn, 0],
      })
    }
    return { y: 0.5, rx: 0.385, ry: 0.34, rz: 0.385, feet: true }
  },
  egg(clay, { color, top, accent = '#8E54DE', trim }) {
    if (trim) {
      // hatched: the shell is a pair of trousers, its lid a hat
      clay
        .add('Body', ball(0.34, 0.36, 0.34), trim, { at: [0, 0.66, 0] })
        .add('Body', dome(0.45, 0.5, 0.45, 0.52), color, { at: [0, 0.55, 0], turn: [180, 0, 0], top, foot: 0.2 })
        .add('Head', dome(0.3, 0.28, 0.3, 0.5), color, { at: [0, 0.93, -0.04], turn: [-14, 0, 0], top })
      for (let i = 0; i < 8; i++) {
        const a = (i * Math.PI) / 4
        clay.add('Body', cone(0.15, 0.16, 4), color, {
          at: [Math.sin(a) * 0.395, 0.58, Math.cos(a) * 0.395],
          turn: [8, i * 45, 0],
          size: [1, 1, 0.3],
          foot: 0,
        })
      }
      return { y: 0.74, rx: 0.34, ry: 0.34, rz: 0.34, feet: true, hands: false }
    }
    clay.add(
      'Body',
      turned([
        [0, 0.02],
        [0.2, 0.04],
        [0.4, 0.2],
        [0.46, 0.42],
        [0.42, 0.66],
        [0.3, 0.88],
        [0.14, 1],
        [0, 1.02],
      ]),
      color,
      { top, foot: 0.2 },
    )
    for (const [turn, y, r] of [
      [20, 0.3, 0.1],
      [-52, 0.5, 0.12],
      [95, 0.56, 0.11],
      [170, 0.36, 0.13],
      [-120, 0.7, 0.09],
      [38, 0.82, 0.07],
    ]) {
      const a = (turn * Math.PI) / 180
      const far = Math.sqrt(1 - ((y - 0.45) / 0.6) ** 2) * 0.455
      clay.add('Body', ball(r, r * 1.1, 0.03), accent, {
        at: [Math.sin(a) * far, y, Math.cos(a) * far],
        turn: [-(y - 0.45) * 60, turn, 0],
        line: 0,
      })
    }
    return { y: 0.46, rx: 0.45, ry: 0.44, rz: 0.45 }
  },
  charm(clay, { color, trim = paint.red, accent = paint.orange }) {
    const sheet = plate(
      [
        [-0.36, 0.14],
        [0, 0.06, 0.36, 0.14],
        [0.4, 0.6, 0.34, 1.12],
        [0, 1.22, -0.34, 1.12],
        [-0.4, 0.6, -0.36, 0.14],
      ],
      0.14,
    )
    const blaze = (s: number) =>
      tube(
        [
          [0, 0, 0],
          [0.05 * s, 0.16 * s, 0],
          [-0.03 * s, 0.32 * s, 0],
          [0.03 * s, 0.5 * s, 0],
        ],
        k => 0.13 * s * Math.sin(Math.min(1, k * 0.7 + 0.3) * Math.PI) + 0.004,
        8,
        7,
      )
    clay
      .add('Body', sheet, color, { foot: 0.2 })
      .add('Body', box(0.5, 0.05, 0.16), trim, { at: [0, 1.0, 0], line: 0 })
      .add('Body', box(0.06, 0.2, 0.16), trim, { at: [0, 0.94, 0], line: 0 })
      .add('Body', box(0.3, 0.045, 0.16), trim, { at: [0, 0.88, 0], line: 0 })
      .add('Body', box(0.05, 0.6, 0.02), trim, { at: [0, 0.56, -0.075], line: 0 })
      .add('Body', box(0.36, 0.05, 0.02), trim, { at: [0, 0.7, -0.075], line: 0 })
      .add('Body', box(0.26, 0.05, 0.02), trim, { at: [0, 0.5, -0.075], line: 0 })
      .add('Head', blaze(1), accent, { at: [0, 1.12, 0], glow: 1, top: '#FFF08A', foot: 0 })
      .pair('Arm', blaze(0.62), accent, { at: [0.52, 0.5, 0.06], glow: 1, top: '#FFF08A', foot: 0 })
    return { y: 0.54, rx: 0.5, ry: 0.42, rz: 0.075, feet: true }
  },
  hourglass(clay, { color, top = '#DFF6FF', trim = paint.gold, accent = '#FFE07A' }) {
    clay
      .add(
        'Body',
        turned([
          [0, 0.16],
          [0.33, 0.18],
          [0.36, 0.3],
          [0.27, 0.5],
          [0.1, 0.62],
          [0.27, 0.74],
          [0.36, 0.92],
          [0.33, 1.04],
          [0, 1.06],
        ]),
        top,
        { foot: 0.08, glow: 0.2 },
      )
      .add(
        'Body',
        turned([
          [0, 0.19],
          [0.34, 0.2],
          [0.35, 0.3],
          [0.2, 0.44],
          [0, 0.46],
        ]),
        accent,
        { size: [1.03, 1, 1.03], line: 0 },
      )
    for (const y of [0.12, 1.1])
      clay
        .add('Body', rod(0.43, 0.43, 0.1, 16), color, { at: [0, y, 0] })
        .add('Body', ring(0.43, 0.028), trim, { at: [0, y, 0], turn: [90, 0, 0], line: 0.5 })
    for (const turn of [60, 180, 300]) {
      const a = (turn * Math.PI) / 180
      clay.add('Body', rod(0.036, 0.036, 0.92, 7), trim, { at: [Math.sin(a) * 0.4, 0.61, Math.cos(a) * 0.4] })
    }
    return { y: 0.86, rx: 0.36, ry: 0.3, rz: 0.345, feet: true, hands: true }
  },
  ball(clay, { color, top, radii: [rx, ry, rz] = [0.46, 0.46, 0.44], height: y = 0.52 }) {
    clay.add('Body', ball(rx, ry, rz), color, { at: [0, y, 0], top })
    return { y, rx, ry, rz, feet: true }
  },
  dummy(clay, { color, top = '#F2D3A0', trim = paint.red, accent = '#E8D2A8' }) {
    clay
      .add('Body', ball(0.4, 0.26, 0.4), color, { at: [0, 0.26, 0], foot: 0.3 })
      .add('Body', rod(0.29, 0.29, 0.86, 16), color, { at: [0, 0.74, 0], foot: 0.1 })
      .add('Body', rod(0.25, 0.25, 0.03, 14), top, { at: [0, 1.175, 0], line: 0, foot: 0 })
      .add('Body', ring(0.13, 0.014), '#C98F5A', { at: [0, 1.195, 0], turn: [90, 0, 0], line: 0 })
      .add('Head', ring(0.292, 0.05), trim, { at: [0, 1.0, 0], turn: [86, 0, 0] })
      .twice('Head', ball(0.05, 0.16, 0.03), trim, { at: [0.07, 0.9, -0.33], turn: [20, 0, 20] })
      .pair('Arm', rod(0.05, 0.075, 0.52, 8), color, { at: [0.5, 0.7, 0.06], turn: [0, -14, -84], foot: 0, top })
      .pair('Arm', ring(0.08, 0.03), accent, { at: [0.4, 0.69, 0.04], turn: [0, 76, 0] })
    for (const y of [0.42, 0.49, 0.56])
      clay.add('Body', ring(0.3, 0.034), accent, { at: [0, y, 0], turn: [90, 0, 0], line: 0.4 })
    return { y: 0.8, rx: 0.295, ry: 0.52, rz: 0.3 }
  },
  volcano(clay, { color, top, trim = paint.orange, accent = '#FFE14A' }) {
    const slope = [
      [0, 0.08],
      [0.5, 0.08],
      [0.53, 0.18],
      [0.44, 0.5],
      [0.3, 0.86],
      [0.27, 0.98],
      [0.2, 0.98],
      [0.16, 0.9],
      [0, 0.9],
    ]
    clay
      .add('Body', turned(slope, 12), color, { top, foot: 0.2 })
      .add('Body', ball(0.21, 0.09, 0.21), accent, { at: [0, 0.95, 0], glow: 1, line: 0 })
      .add('Head', flame(0.62, 0.3, 8), trim, { at: [0, 0.92, 0], glow: 1, top: '#FFF08A', foot: 0 })
      .pair('Arm', stone(0.17), trim, { at: [0.62, 0.4, 0.12], glow: 0.7, top: accent })
    for (const [turn, length] of [
      [62, 0.5],
      [-58, 0.62],
      [0, 0.2],
      [150, 0.5],
      [-150, 0.4],
    ]) {
      const a = (turn * Math.PI) / 180
      const down = (k: number): Point => {
        const r = 0.29 + 0.2 * k * length * 1.25
        return [Math.sin(a) * r, 0.98 - k * length, Math.cos(a) * r]
      }
      clay.add(
        'Body',
        tube([down(0), down(0.5), down(1)], k => 0.055 + 0.05 * Math.sin(k * k * 3), 7, 7),
        trim,
        { glow: 1, top: accent, line: 0, foot: 0 },
      )
    }
    return { y: 0.46, rx: 0.46, ry: 0.6, rz: 0.46, feet: true }
  },
}
