import * as paint from './colours'
import type { Round } from './face'
import { flame } from './flames'
import { ball, box, cone, dome, rod, turned } from './forms'
import { ring, tube } from './lines'
import type { Pieces } from './pieces'
import type { Headgear } from './row'

type Hat = Extract<
  Headgear,
  {
    kind:
      | 'helm'
      | 'crown'
      | 'scholar'
      | 'turban'
      | 'beads'
      | 'lotusCrown'
      | 'circlet'
      | 'plumes'
      | 'paper'
      | 'hat'
      | 'flame'
      | 'lamp'
      | 'wizard'
      | 'petals'
  }
>

/** What is worn. Hats sit above the eyes and tilt back, so that the face stays free. */
export const hats: Pieces<Hat, [Round]> = {
  helm(clay, { color, plume = paint.red }, { y }) {
    clay
      .add('Head', dome(0.5, 0.45, 0.48), color, { at: [0, y + 0.06, -0.03], turn: [-13, 0, 0], foot: 0.15 })
      .add('Head', ring(0.485, 0.045), paint.gold, { at: [0, y + 0.07, -0.03], turn: [77, 0, 0] })
      .add('Head', rod(0.03, 0.06, 0.16), paint.gold, { at: [0, y + 0.52, -0.02] })
      .add(
        'Head',
        tube(
          [
            [0, 0, 0],
            [0, 0.14, -0.1],
            [0, 0.08, -0.28],
            [0, -0.12, -0.38],
          ],
          k => 0.085 * (1 - k * 0.7),
          8,
        ),
        plume,
        {
          at: [0, y + 0.58, -0.02],
        },
      )
      .twice('Head', ball(0.07, 0.18, 0.17), color, { at: [0.455, y - 0.08, -0.1] })
      .add('Head', ball(0.085, 0.085, 0.04), paint.red, { at: [0, y + 0.27, 0.43], turn: [-25, 0, 0] })
  },
  crown(clay, { color = paint.gold }, { y }) {
    clay.add('Head', rod(0.25, 0.21, 0.2, 14), color, { at: [0, y + 0.47, -0.05] })
    for (let i = 0; i < 5; i++) {
      const a = (i * 72 * Math.PI) / 180
      clay.add('Head', cone(0.07, 0.16, 6), color, { at: [Math.sin(a) * 0.2, y + 0.62, -0.05 + Math.cos(a) * 0.2] })
    }
    clay.add('Head', ball(0.06, 0.07, 0.04), paint.red, { at: [0, y + 0.48, 0.18] })
  },
  scholar(clay, { color, trim, wings }, { y }) {
    clay
      .add('Head', dome(0.48, 0.44, 0.46), color, { at: [0, y + 0.08, -0.03], turn: [-11, 0, 0] })
      .add('Head', box(0.42, 0.3, 0.34), color, { at: [0, y + 0.45, -0.1], turn: [-12, 0, 0] })
      .add('Head', ring(0.465, 0.04), trim, { at: [0, y + 0.1, -0.03], turn: [79, 0, 0] })
      .add('Head', ball(0.05, 0.06, 0.03), paint.gold, { at: [0, y + 0.16, 0.43] })
    for (const x of [-0.14, 0, 0.14])
      clay.add('Head', box(0.05, 0.31, 0.36), trim, { at: [x, y + 0.46, -0.1], turn: [-12, 0, 0], line: 0.3 })
    if (wings)
      clay
        .twice('Head', box(0.36, 0.1, 0.05), color, { at: [0.62, y + 0.26, -0.2], turn: [0, 0, 8] })
        .twice('Head', ball(0.1, 0.08, 0.05), trim, { at: [0.8, y + 0.29, -0.2] })
  },
  turban(clay, { color, trim }, { y }) {
    clay
      .add('Head', dome(0.485, 0.43, 0.465), color, { at: [0, y + 0.08, -0.03], turn: [-11, 0, 0] })
      .add('Head', ring(0.452, 0.05), trim, { at: [0, y + 0.1, -0.03], turn: [79, 0, 0] })
      .add('Head', ball(0.1, 0.09, 0.08), trim, { at: [0, y + 0.2, -0.5] })
      .twice('Head', ball(0.05, 0.2, 0.03), color, { at: [0.1, y, -0.54], turn: [20, 0, 18] })
  },
  beads(clay, { color, trim }, { y }) {
    clay
      .add('Head', rod(0.3, 0.34, 0.24), color, { at: [0, y + 0.42, -0.05] })
      .add('Head', ring(0.35, 0.03), trim, { at: [0, y + 0.31, -0.05], turn: [90, 0, 0], line: 0.6 })
      .add('Head', box(0.56, 0.06, 0.95), color, { at: [0, y + 0.57, -0.02], turn: [-6, 0, 0] })
      .add('Head', box(0.6, 0.03, 0.99), trim, { at: [0, y + 0.54, -0.02], turn: [-6, 0, 0], line: 0.6 })
    for (const [z, h] of [
      [0.46, 0.5],
      [-0.5, 0.4],
    ])
      for (const x of [-0.21, -0.07, 0.07, 0.21])
        for (const k of [0, 1])
          clay.add('Head', ball(0.035), k ? trim : paint.red, { at: [x, y + h - k * 0.075, z], line: 0.6, foot: 0 })
  },
  lotusCrown(clay, { color, trim }, { y }) {
    clay
      .add('Head', dome(0.48, 0.42, 0.46), color, { at: [0, y + 0.08, -0.03], turn: [-11, 0, 0] })
      .add('Head', ring(0.46, 0.045), trim, { at: [0, y + 0.1, -0.03], turn: [79, 0, 0] })
    for (const turn of [0, 38, -38, 76, -76]) {
      const a = (turn * Math.PI) / 180
      const at = (r: number, up: number): [number, number, number] => [Math.sin(a) * r, y + up, Math.cos(a) * r - 0.05]
      clay
        .add('Head', ball(0.125, 0.23, 0.05), trim, { at: at(0.4, 0.4), turn: [-14, turn, 0] })
        .add('Head', ball(0.07, 0.14, 0.05), color, { at: at(0.425, 0.39), turn: [-14, turn, 0], line: 0 })
    }
    clay.add('Head', ball(0.09, 0.11, 0.09), trim, { at: [0, y + 0.56, -0.08] })
  },
  circlet(clay, { color = paint.gold }, { y }) {
    clay
      .add('Head', ring(0.425, 0.036), color, { at: [0, y + 0.17, 0], turn: [84, 0, 0] })
      .add('Head', ball(0.07, 0.07, 0.04), paint.red, { at: [0, y + 0.26, 0.42] })
  },
  plumes(clay, { color }, { y }) {
    const feather = tube(
      [
        [0.12, 0.42, 0],
        [0.26, 0.86, -0.02],
        [0.5, 1.05, -0.3],
        [0.72, 0.82, -0.62],
      ],
      k => 0.035 + 0.022 * Math.sin(k * Math.PI),
      14,
      6,
    )
    clay.twice('Head', feather, color, { at: [0, y, 0], foot: 0, top: paint.gold })
  },
  paper(clay, { lift = 0 }, { y }) {
    clay
      .add('Head', box(0.17, 0.38, 0.015), '#FFE27A', { at: [0, y + lift + 0.16, 0.47], turn: [-8, 0, 0], line: 0.7 })
      .add('Head', box(0.03, 0.22, 0.02), paint.red, { at: [0, y + lift + 0.17, 0.478], turn: [-8, 0, 0], line: 0 })
    for (const up of [0.1, 0.2])
      clay.add('Head', box(0.1, 0.024, 0.02), paint.red, { at: [0, y + lift + up, 0.48], turn: [-8, 0, 0], line: 0 })
  },
  hat(clay, { color, top }, { y }) {
    clay
      .add(
        'Head',
        turned([
          [0, -0.03],
          [0.62, -0.13],
          [0.1, 0.13],
          [0, 0.14],
        ]),
        color,
        { at: [0, y + 0.41, -0.02], turn: [-8, 0, 0] },
      )
      .add('Head', ball(0.09, 0.07, 0.09), top, { at: [0, y + 0.55, -0.04] })
  },
  lamp(clay, { color }, { y }) {
    clay
      .add('Head', dome(0.47, 0.36, 0.46), color, { at: [0, y + 0.1, -0.03], turn: [-12, 0, 0], foot: 0.15 })
      .add('Head', ring(0.48, 0.05), color, { at: [0, y + 0.11, -0.03], turn: [78, 0, 0] })
      .add('Head', rod(0.13, 0.13, 0.12, 10), paint.darkSteel, { at: [0, y + 0.36, 0.36], turn: [72, 0, 0] })
      .add('Head', ball(0.1, 0.1, 0.05), '#FFF6B0', { at: [0, y + 0.38, 0.42], turn: [-18, 0, 0], glow: 1, line: 0 })
  },
  wizard(clay, { color, band, lit }, { y }) {
    const bent: [number, number, number][] = [
      [0, 0.3, -0.04],
      [0.02, 0.56, -0.08],
      [0.1, 0.8, -0.16],
      [0.3, 0.94, -0.3],
    ]
    clay
      .add('Head', rod(0.6, 0.66, 0.07), color, { at: [0, y + 0.26, -0.04], turn: [-10, 0, 0] })
      .add(
        'Head',
        tube(bent, k => 0.36 * (1 - k) + 0.03, 8, 12),
        color,
        { at: [0, y, 0] },
      )
      .add('Head', ring(0.34, 0.05), band, { at: [0, y + 0.34, -0.05], turn: [80, 0, 0], line: 0.6 })
    if (lit)
      clay.add('Head', flame(0.66, 0.26, 7), lit, { at: [0.32, y + 0.88, -0.31], glow: 1, top: '#FFF08A', foot: 0 })
    else clay.add('Head', ball(0.07), band, { at: [0.32, y + 0.95, -0.31] })
  },
  petals(clay, { color, middle }, { y }) {
    for (let i = 0; i < 8; i++) {
      const a = (i * Math.PI) / 4
      clay.add('Head', ball(0.2, 0.07, 0.27), color, {
        at: [Math.sin(a) * 0.34, y + 0.33 - 0.05 * (i % 2), Math.cos(a) * 0.34 - 0.04],
        turn: [24, i * 45, 0],
        top: '#FFFFFF',
        foot: 0.05,
      })
    }
    clay.add('Head', ball(0.22, 0.15, 0.22), middle, { at: [0, y + 0.43, -0.04] })
  },
  flame(clay, { color, tip }, { y }) {
    const blaze = tube(
      [
        [0, 0.3, 0],
        [0.05, 0.55, 0],
        [-0.04, 0.78, 0],
        [0.04, 0.98, 0],
      ],
      k => 0.17 * Math.sin(Math.min(1, k * 0.75 + 0.25) * Math.PI) + 0.004,
      10,
      8,
    )
    clay.add('Head', blaze, color, { at: [0, y, 0], glow: 0.9, top: tip, foot: 0 })
  },
}
