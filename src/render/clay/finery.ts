import * as paint from './colours'
import { on, type Round } from './face'
import { flame } from './flames'
import { ball, cone, dome, type Point, plate } from './forms'
import { ring, tube } from './lines'
import type { Pieces } from './pieces'
import type { Headgear } from './row'

type Finery = Extract<
  Headgear,
  { kind: 'crystals' | 'hood' | 'crescent' | 'halo' | 'branches' | 'curls' | 'fires' | 'tiger' | 'horn' | 'tuft' }
>

/** What small spirits wear. */
export const finery: Pieces<Finery, [Round]> = {
  crystals(clay, { color, tip }, { y }) {
    for (const [turn, length] of [
      [0, 0.56],
      [46, 0.42],
      [-46, 0.42],
      [92, 0.32],
      [-92, 0.32],
    ]) {
      const a = (turn * Math.PI) / 180
      clay.add('Head', cone(0.12, length, 4), color, {
        at: [Math.sin(a) * 0.36, y + 0.3 + Math.cos(a) * 0.14 + length * 0.2, -0.02],
        turn: [0, 0, -turn * 0.6],
        top: tip,
        foot: 0,
      })
    }
  },
  hood(clay, { color, trim }, { y }) {
    clay
      .add('Head', dome(0.52, 0.5, 0.5, 0.62), color, { at: [0, y + 0.02, -0.06], turn: [-34, 0, 0], foot: 0.2 })
      .add('Head', cone(0.2, 0.36, 9), color, { at: [0, y + 0.5, -0.34], turn: [-52, 0, 0] })
      .add('Head', ring(0.46, 0.05), trim, { at: [0, y + 0.05, 0.06], turn: [22, 0, 0], size: [0.98, 1, 1], line: 0.5 })
  },
  crescent(clay, { color, tip }, { y }) {
    const moon = plate(
      [
        [-0.56, 0.42],
        [-0.56, -0.16, 0, -0.18],
        [0.56, -0.16, 0.56, 0.42],
        [0.36, 0.08, 0, 0.06],
        [-0.36, 0.08, -0.56, 0.42],
      ],
      0.14,
    )
    clay.add('Head', moon, color, { at: [0, y + 0.46, -0.02], turn: [-8, 0, 0], top: tip, glow: 0.4, foot: 0 })
  },
  halo(clay, { color }, { y }) {
    clay.add('Head', ring(0.28, 0.045), color, { at: [0, y + 0.62, -0.04], turn: [72, 0, 0], glow: 0.7, foot: 0 })
  },
  branches(clay, { color, leaf }, { y }) {
    const path: Point[] = [
      [0.16, y + 0.3, -0.04],
      [0.3, y + 0.56, -0.08],
      [0.5, y + 0.78, -0.1],
    ]
    clay
      .twice(
        'Head',
        tube(path, k => 0.055 - 0.03 * k, 5, 6),
        color,
      )
      .twice(
        'Head',
        tube([path[1], [0.2, y + 0.76, -0.06], [0.22, y + 0.88, -0.04]], k => 0.04 - 0.02 * k, 4, 5),
        color,
      )
    for (const [x, up, roll] of [
      [0.58, 0.86, -50],
      [0.44, 0.9, 8],
      [0.2, 0.98, 24],
      [0.44, 0.58, -80],
    ])
      clay.twice('Head', ball(0.08, 0.15, 0.035), leaf, { at: [x, y + up, -0.08], turn: [0, 0, roll], foot: 0.1 })
  },
  curls(clay, { color, tip = color, mane }, { y }) {
    const curl = (x: number, up: number, z: number, r: number) =>
      clay.add('Head', ball(r), color, { at: [x, y + up, z], top: tip, foot: 0.1 })
    if (mane) {
      for (const [up, z, r] of [
        [0.48, 0.16, 0.19],
        [0.5, -0.14, 0.23],
        [0.28, -0.4, 0.24],
        [-0.06, -0.46, 0.2],
      ])
        curl(0, up, z, r)
      return
    }
    curl(0, 0.34, -0.04, 0.25)
    for (let i = 0; i < 9; i++) {
      const a = ((i * 40 + 20) * Math.PI) / 180
      const front = Math.cos(a) > 0.5 ? 0.06 : 0
      curl(Math.sin(a) * 0.36, 0.24 - 0.16 * (1 - Math.cos(a)) * 0.6 + front, Math.cos(a) * 0.3 - 0.04, 0.17)
    }
  },
  fires(clay, { color, tip }, { y }) {
    for (const [x, z, roll, height] of [
      [0, 0.04, 0, 0.86],
      [0.24, -0.02, -24, 0.62],
      [-0.24, -0.02, 24, 0.62],
      [0.36, -0.12, -52, 0.46],
      [-0.36, -0.12, 52, 0.46],
    ])
      clay.add('Head', flame(height, 0.27, 8), color, {
        at: [x, y + 0.26 - Math.abs(x) * 0.3, z],
        turn: [-10 + z * 60, 0, roll],
        top: tip,
        glow: 0.7,
        foot: 0,
      })
  },
  tiger(clay, { color, stripes }, { y }) {
    clay
      .add('Head', dome(0.5, 0.45, 0.48, 0.58), color, { at: [0, y + 0.04, -0.04], turn: [-20, 0, 0], foot: 0.12 })
      .add('Head', ring(0.475, 0.06), paint.cream, { at: [0, y + 0.08, -0.02], turn: [72, 0, 0] })
      .twice('Head', ball(0.15, 0.16, 0.08), color, { at: [0.34, y + 0.42, -0.04], turn: [0, 0, -30] })
      .twice('Head', ball(0.08, 0.09, 0.06), paint.pink, { at: [0.345, y + 0.42, 0.01], turn: [0, 0, -30], line: 0 })
    const stripe = (turn: number, lift: number, length: number, roll: number) =>
      clay.add('Head', ball(0.034, length, 0.03, 7), stripes, {
        at: on({ rx: 0.5, ry: 0.46, rz: 0.48, y: y + 0.03, z: -0.05 }, turn, lift, 1),
        turn: [-lift, turn, roll],
        line: 0,
        foot: 0,
      })
    for (const turn of [-150, 180, 150]) stripe(turn, 34, 0.16, 0)
    for (const turn of [-95, 95, -125, 125]) stripe(turn, 16, 0.12, turn > 0 ? -30 : 30)
    for (const lift of [34, 44, 54]) stripe(0, lift, 0.09, 90)
    stripe(0, 44, 0.12, 0)
  },
  horn(clay, { color }, { y }) {
    clay.add('Head', cone(0.075, 0.46, 7), color, {
      at: [0, y + 0.5, 0.34],
      turn: [24, 0, 0],
      top: '#FFFFFF',
      glow: 0.4,
    })
  },
  tuft(clay, { color }, { y }) {
    const hair: Point[] = [
      [0, 0.36, 0],
      [-0.05, 0.66, -0.04],
      [0.16, 0.92, -0.08],
      [0.42, 0.82, -0.1],
      [0.36, 0.6, -0.1],
      [0.2, 0.68, -0.1],
    ]
    clay.add(
      'Head',
      tube(hair, k => 0.075 - 0.05 * k, 16, 7),
      color,
      { at: [0, y, 0], foot: 0 },
    )
  },
}
