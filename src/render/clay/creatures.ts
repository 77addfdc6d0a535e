import * as paint from './colours'
import { ball, cone, dome, type Point, plate, rod, turned } from './forms'
import { ring, tube } from './lines'
import type { Things } from './thing'

/** Creatures whose head is their body. */
export const creatures: Things<'ghost' | 'mushroom' | 'snail' | 'spider' | 'bat' | 'wasp' | 'vine' | 'cactus'> = {
  ghost(clay, { color, top }) {
    const sheet = [
      [0, 0.1],
      [0.3, 0.08],
      [0.44, 0.16],
      [0.46, 0.4],
      [0.44, 0.66],
      [0.32, 0.88],
      [0.14, 0.98],
      [0, 1],
    ]
    clay.add('Body', turned(sheet), color, { top, foot: 0 })
    for (let i = 0; i < 7; i++) {
      const a = (i * 2 * Math.PI) / 7
      clay.add('Body', ball(0.13, 0.12, 0.13), color, { at: [Math.sin(a) * 0.31, 0.12, Math.cos(a) * 0.31], foot: 0 })
    }
    clay.pair('Arm', ball(0.12, 0.17, 0.1), color, { at: [0.47, 0.44, 0.12], turn: [-30, 0, 28] })
    return { y: 0.58, rx: 0.46, ry: 0.44, rz: 0.44 }
  },
  mushroom(clay, { color, top = paint.cream, trim = paint.cream }) {
    clay
      .add(
        'Body',
        turned([
          [0, 0.08],
          [0.3, 0.08],
          [0.36, 0.2],
          [0.33, 0.45],
          [0.3, 0.62],
          [0, 0.64],
        ]),
        top,
        { foot: 0.15 },
      )
      .add('Head', dome(0.64, 0.5, 0.64, 0.52), color, { at: [0, 0.62, -0.05], turn: [-24, 0, 0], foot: 0.12 })
    const lean = (-24 * Math.PI) / 180
    for (const [turn, lift, r] of [
      [0, 50, 0.15],
      [75, 28, 0.12],
      [-70, 30, 0.13],
      [150, 35, 0.15],
      [-140, 42, 0.12],
      [40, 82, 0.13],
    ]) {
      const [a, e] = [(turn * Math.PI) / 180, (lift * Math.PI) / 180]
      const [x, y, z] = [Math.sin(a) * Math.cos(e) * 0.63, Math.sin(e) * 0.49, Math.cos(a) * Math.cos(e) * 0.63]
      const at: Point = [
        x,
        0.62 + y * Math.cos(lean) - z * Math.sin(lean),
        -0.05 + y * Math.sin(lean) + z * Math.cos(lean),
      ]
      clay.add('Head', ball(r, r * 0.35, r), trim, { at, turn: [90 - lift - 24 * Math.cos(a), turn, 0], line: 0 })
    }
    return { y: 0.4, rx: 0.35, ry: 0.3, rz: 0.34, feet: true, hands: true }
  },
  snail(clay, { color, top, trim = paint.green, accent = paint.gold }) {
    clay.add('Back', ball(0.42, 0.44, 0.34), color, { at: [0, 0.6, -0.22], top })
    for (const i of [0, 1, 2])
      clay.add('Back', ring(0.3 - 0.1 * i, 0.045), accent, {
        at: [0.02 * i, 0.64, -0.18],
        turn: [0, 90, 0],
        size: [1.05, 1.05, 1],
        line: 0.3,
      })
    clay
      .twice('Back', ring(0.2, 0.05), accent, { at: [0.36, 0.62, -0.22], turn: [0, 90, 0], line: 0.4 })
      .add(
        'Body',
        tube(
          [
            [0, 0.12, -0.55],
            [0, 0.13, -0.1],
            [0, 0.16, 0.3],
            [0, 0.42, 0.44],
            [0, 0.6, 0.44],
          ],
          k => 0.12 + 0.11 * k,
          12,
          12,
        ),
        trim,
        { foot: 0.1 },
      )
      .add('Body', ball(0.27, 0.24, 0.25), trim, { at: [0, 0.64, 0.44] })
      .twice('Head', rod(0.03, 0.035, 0.26, 8), trim, { at: [0.14, 0.92, 0.44], turn: [0, 0, -14] })
      .twice('Head', ball(0.09), '#FFFFFF', { at: [0.175, 1.06, 0.45] })
      .twice('Head', ball(0.045, 0.055, 0.04), paint.ink, { at: [0.17, 1.06, 0.52], line: 0 })
    return { y: 0.6, rx: 0.27, ry: 0.24, rz: 0.25, z: 0.44 }
  },
  spider(clay, { color, top, trim = paint.red }) {
    clay
      .add('Body', ball(0.36, 0.32, 0.36), color, { at: [0, 0.4, 0.12], top })
      .add('Back', ball(0.44, 0.4, 0.44), color, { at: [0, 0.52, -0.44], top })
      .add('Back', ball(0.16, 0.05, 0.2), trim, { at: [0, 0.88, -0.5], line: 0 })
    for (let i = 0; i < 4; i++) {
      const leg: Point[] = [
        [0.25, 0.42, 0.05 - i * 0.08],
        [0.58, 0.74, 0.3 - i * 0.22],
        [0.8, 0.4, 0.42 - i * 0.3],
        [0.86, 0.03, 0.46 - i * 0.32],
      ]
      clay.pair(
        i % 2 ? 'Leg' : 'Arm',
        tube(leg, k => 0.055 * (1 - k * 0.6), 9, 6),
        color,
      )
    }
    return { y: 0.4, rx: 0.36, ry: 0.32, rz: 0.36, z: 0.12 }
  },
  bat(clay, { color, top, trim = '#B46BE0' }) {
    const wing = plate(
      [
        [0, 0.1],
        [0.2, 0.46, 0.56, 0.42],
        [0.86, 0.34, 0.98, 0.06],
        [0.86, 0.1, 0.76, -0.08],
        [0.62, 0.04, 0.5, -0.16],
        [0.36, -0.02, 0.24, -0.18],
        [0.1, -0.08, 0, -0.1],
      ],
      0.05,
    )
    clay
      .add('Body', ball(0.4, 0.38, 0.37), color, { at: [0, 0.56, 0], top })
      .add('Body', ball(0.24, 0.2, 0.08), top ?? trim, { at: [0, 0.4, 0.29], turn: [-20, 0, 0], line: 0 })
      .pair('Wing', wing, trim, { at: [0.3, 0.62, -0.1], turn: [0, 12, 6], foot: 0.2 })
      .twice('Head', cone(0.16, 0.4, 5), color, { at: [0.23, 0.98, -0.02], turn: [-6, 30, -22], size: [1, 1, 0.55] })
      .twice('Head', cone(0.09, 0.26, 5), '#FF9DC4', {
        at: [0.225, 0.95, 0.05],
        turn: [-6, 30, -22],
        size: [1, 1, 0.45],
        line: 0,
      })
      .pair('Leg', ball(0.075, 0.06, 0.1), paint.ink, { at: [0.14, 0.16, 0.08] })
    return { y: 0.56, rx: 0.4, ry: 0.38, rz: 0.37 }
  },
  wasp(clay, { color, top, trim = paint.ink, accent = '#E9FBFF' }) {
    const wing = plate(
      [
        [0, 0],
        [0.14, 0.4, 0.52, 0.42],
        [0.72, 0.26, 0.56, 0.08],
        [0.3, -0.1, 0, 0],
      ],
      0.03,
    )
    clay
      .add('Body', ball(0.36, 0.34, 0.34), color, { at: [0, 0.7, 0.08], top })
      .add('Back', ball(0.33, 0.33, 0.44), color, { at: [0, 0.5, -0.4], turn: [-24, 0, 0], top })
      .add('Back', cone(0.075, 0.32, 7), trim, { at: [0, 0.27, -0.87], turn: [-118, 0, 0] })
      .pair('Wing', wing, accent, { at: [0.16, 0.92, -0.16], turn: [-20, 24, 10], foot: 0, glow: 0.4 })
      .twice(
        'Head',
        tube(
          [
            [0.1, 0.98, 0.2],
            [0.16, 1.18, 0.28],
            [0.3, 1.24, 0.34],
          ],
          0.022,
          6,
          5,
        ),
        trim,
      )
      .twice('Head', ball(0.055), trim, { at: [0.32, 1.25, 0.35] })
      .pair('Leg', ball(0.06, 0.1, 0.07), trim, { at: [0.16, 0.36, 0.12] })
      .pair('Arm', ball(0.075), trim, { at: [0.34, 0.5, 0.2] })
    for (const [z, r] of [
      [-0.26, 0.325],
      [-0.48, 0.325],
      [-0.68, 0.25],
    ])
      clay.add('Back', ring(r, 0.05), trim, { at: [0, 0.5 + (z + 0.4) * 0.44, z], turn: [-24, 0, 0], line: 0.3 })
    return { y: 0.7, rx: 0.36, ry: 0.34, rz: 0.34, z: 0.08 }
  },
  vine(clay, { color, top, trim = paint.green, accent = '#FFE14A' }) {
    clay
      .add('Body', ball(0.4, 0.12, 0.36), trim, { at: [0, 0.1, 0], foot: 0.2 })
      .add(
        'Body',
        tube(
          [
            [0, 0.06, -0.1],
            [0.12, 0.28, -0.16],
            [-0.06, 0.5, -0.1],
            [0, 0.72, 0],
          ],
          k => 0.12 - 0.03 * k,
          9,
          8,
        ),
        trim,
        { foot: 0.2 },
      )
      .add('Head', ball(0.38, 0.35, 0.36), color, { at: [0, 0.96, 0.04], top })
    for (let i = 0; i < 9; i++) {
      const a = (i * 2 * Math.PI) / 9
      clay.add('Head', ball(0.17, 0.22, 0.05), i % 2 ? accent : '#FF8FB0', {
        at: [Math.sin(a) * 0.43, 0.97 + Math.cos(a) * 0.41, -0.1],
        turn: [0, 0, (-i * 360) / 9],
        foot: 0.05,
      })
    }
    for (const s of [1, -1] as const) {
      const part = s > 0 ? 'ArmL' : 'ArmR'
      clay
        .add(
          part,
          tube(
            [
              [s * 0.1, 0.16, -0.1],
              [s * 0.42, 0.3, -0.1],
              [s * 0.56, 0.62, 0],
              [s * 0.6, 0.76, 0.08],
            ],
            k => 0.07 - 0.02 * k,
            9,
            7,
          ),
          trim,
        )
        .add(part, ball(0.16, 0.15, 0.16), color, { at: [s * 0.61, 0.84, 0.1], top })
        .add(part, ball(0.075, 0.05, 0.05), '#6B1F33', { at: [s * 0.61, 0.85, 0.24], line: 0 })
        .add(part, ball(0.2, 0.035, 0.1), trim, { at: [s * 0.4, 0.17, 0.16], turn: [0, s * -30, s * 16] })
    }
    return { y: 0.96, rx: 0.38, ry: 0.35, rz: 0.36, z: 0.04, part: 'Head' }
  },
  cactus(clay, { color, top, trim = '#D9774A', accent = paint.cream }) {
    const bowl = [
      [0, 0.1],
      [0.24, 0.1],
      [0.32, 0.34],
      [0.38, 0.35],
      [0.38, 0.46],
      [0, 0.46],
    ]
    clay
      .add('Body', turned(bowl), trim, { foot: 0.2 })
      .add('Body', ball(0.36, 0.42, 0.34), color, { at: [0, 0.78, 0], top, foot: 0.1 })
      .pair(
        'Arm',
        tube(
          [
            [0.3, 0.66, 0],
            [0.54, 0.64, 0.02],
            [0.56, 0.86, 0.02],
            [0.55, 0.98, 0.02],
          ],
          0.095,
          7,
          8,
        ),
        color,
        { top, foot: 0 },
      )
      .pair('Arm', ball(0.095), color, { at: [0.55, 0.98, 0.02], top, foot: 0 })
    for (let i = 0; i < 14; i++) {
      const turn = 70 + (i % 5) * 55
      const a = (turn * Math.PI) / 180
      const lift = [-18, 14, 44][Math.floor(i / 5)]
      const e = (lift * Math.PI) / 180
      clay.add('Body', cone(0.02, 0.1, 4), accent, {
        at: [Math.sin(a) * Math.cos(e) * 0.38, 0.78 + Math.sin(e) * 0.44, Math.cos(a) * Math.cos(e) * 0.36],
        turn: [90 - lift, turn, 0],
        line: 0.4,
      })
    }
    return { y: 0.78, rx: 0.36, ry: 0.42, rz: 0.34, feet: true }
  },
}
