import * as paint from './colours'
import { flame } from './flames'
import { ball, box, cone, dot, plate, rod, turned } from './forms'
import { ring } from './lines'
import type { Pieces } from './pieces'
import type { Clothes } from './row'

/** A bell: wide at the hem, narrow at the neck. */
export const bell = (hem: number, neck: number, height: number, from = 0) =>
  turned([
    [0, from],
    [hem * 0.92, from],
    [hem, from + 0.04],
    [hem * 0.93, from + height * 0.3],
    [neck * 1.12, from + height * 0.72],
    [neck, from + height * 0.93],
    [neck * 0.7, from + height],
    [0, from + height],
  ])

const STARFISH = Array.from({ length: 10 }, (_, i) => {
  const a = (i * Math.PI) / 5
  const r = i % 2 ? 0.07 : 0.15
  return [Math.sin(a) * r, Math.cos(a) * r]
})

export const clothes: Pieces<Clothes> = {
  robe(clay, { color, trim, belt = trim, width = 0.37 }) {
    clay
      .add('Body', bell(width, 0.21, 0.64, 0.1), color, { foot: 0.22 })
      .add('Body', ring(width * 0.97, 0.032), trim, { at: [0, 0.15, 0], turn: [90, 0, 0], line: 0.6 })
      .add('Body', ring(0.3 + (width - 0.37) * 0.75, 0.037), belt, { at: [0, 0.4, 0], turn: [90, 0, 0], line: 0.6 })
      .add('Body', box(0.12, 0.27, 0.03), trim, {
        at: [0, 0.27, 0.325 + (width - 0.37) * 0.8],
        turn: [-13, 0, 0],
        line: 0.5,
      })
      .twice('Body', box(0.055, 0.28, 0.04), trim, { at: [0.05, 0.58, 0.222], turn: [-16, 0, -24], line: 0 })
  },
  armour(clay, { color, skirt, belt }) {
    clay.add('Body', bell(0.36, 0.23, 0.64, 0.1), skirt, { foot: 0.2 })
    const chest = turned([
      [0, 0.36],
      [0.335, 0.36],
      [0.32, 0.5],
      [0.25, 0.7],
      [0.1, 0.74],
      [0, 0.74],
    ])
    clay.add('Body', chest, color, { foot: 0.15 })
    for (const turn of [-62, 0, 62, 180, 118, -118]) {
      const a = (turn * Math.PI) / 180
      clay.add('Body', box(0.22, 0.25, 0.05), color, {
        at: [Math.sin(a) * 0.345, 0.27, Math.cos(a) * 0.345],
        turn: [-12, turn, 0],
      })
    }
    clay
      .add('Body', ring(0.325, 0.045), belt, { at: [0, 0.4, 0], turn: [90, 0, 0], line: 0.6 })
      .add('Body', ball(0.09, 0.09, 0.04), belt, { at: [0, 0.56, 0.27] })
      .pair('Arm', ball(0.17, 0.12, 0.16), color, { at: [0.3, 0.66, 0], turn: [0, 0, -20] })
  },
  vest(clay, { color, trim, skirt }) {
    clay
      .add('Body', bell(0.31, 0.21, 0.58, 0.14), color, { foot: 0.2 })
      .add('Body', ring(0.28, 0.045), trim, { at: [0, 0.36, 0], turn: [90, 0, 0], line: 0.6 })
      .add('Body', ball(0.3, 0.16, 0.3), skirt, { at: [0, 0.2, 0] })
  },
  fur(clay, { color, belly }) {
    clay
      .add('Body', bell(0.34, 0.24, 0.62, 0.12), color, { foot: 0.2 })
      .add('Body', ball(0.2, 0.23, 0.08), belly, { at: [0, 0.38, 0.27], turn: [-10, 0, 0], line: 0 })
  },
  bones(clay, { color, cloth }) {
    clay.add('Body', bell(0.3, 0.17, 0.6, 0.12), cloth, { foot: 0.25 })
    for (const [y, r] of [
      [0.63, 0.2],
      [0.53, 0.235],
      [0.43, 0.25],
    ])
      clay.add('Body', ring(r, 0.034), color, { at: [0, y, 0], turn: [90, 0, 0], line: 0.7 })
    clay.add('Body', rod(0.035, 0.035, 0.3, 6), color, { at: [0, 0.52, 0.225], turn: [-14, 0, 0], line: 0.5 })
    clay.add('Body', ring(0.275, 0.04), paint.wood, { at: [0, 0.32, 0], turn: [90, 0, 0], line: 0.6 })
  },
  paunch(clay, { color, trim, skin, wick }) {
    clay
      .add('Body', bell(0.38, 0.24, 0.34, 0.1), trim, { foot: 0.25 })
      .add('Body', ball(0.47, 0.4, 0.42), color, { at: [0, 0.47, -0.05], foot: 0.2 })
      .add('Body', ball(0.4, 0.37, 0.42), skin, { at: [0, 0.43, 0.14], foot: 0.1 })
      .add('Body', ring(0.29, 0.08), paint.cream, { at: [0, 0.77, -0.12], turn: [74, 0, 0] })
      // a clay lamp sits in the navel
      .add('Body', ball(0.12, 0.055, 0.1), '#7A3B2A', { at: [0, 0.33, 0.57] })
      .add('Body', flame(0.36, 0.27), wick, { at: [0, 0.34, 0.59], turn: [10, 0, 0], glow: 1, top: '#FFF6A8', foot: 0 })
  },
  scales(clay, { color, belly, width = 0.37 }) {
    clay
      .add('Body', bell(width, 0.25, 0.66, 0.08), color, { foot: 0.22 })
      .add('Body', ball(width * 0.66, 0.34, 0.2), belly, { at: [0, 0.36, width * 0.62], turn: [-12, 0, 0], line: 0 })
    for (const [y, w, out] of [
      [0.56, 0.4, 0.14],
      [0.42, 0.54, 0.2],
      [0.28, 0.58, 0.226],
    ])
      clay.add('Body', dot(width * w, 0.02), color, { at: [0, y, width * 0.62 + out], line: 0, foot: 0 })
  },
  hulk(clay, { color, belly, trim }) {
    const trunk = turned([
      [0, 0.1],
      [0.26, 0.1],
      [0.33, 0.2],
      [0.38, 0.4],
      [0.48, 0.6],
      [0.44, 0.76],
      [0.24, 0.86],
      [0, 0.87],
    ])
    clay
      .add('Body', trunk, color, { size: [1, 1, 0.82], foot: 0.25 })
      .add('Body', ball(0.33, 0.3, 0.12), belly, { at: [0, 0.46, 0.29], turn: [12, 0, 0], line: 0 })
      .add('Body', ring(0.35, 0.06), trim, { at: [0, 0.24, 0], turn: [90, 0, 0], size: [1, 0.86, 1], line: 0.6 })
    clay.add('Body', plate(STARFISH, 0.08), '#FF8A5C', { at: [0.13, 0.54, 0.39], turn: [-4, 14, 12], line: 0.5 })
    for (const [x, y, z] of [
      [-0.34, 0.84, 0.1],
      [-0.46, 0.74, 0.06],
      [-0.24, 0.86, 0.22],
    ])
      clay.add('Body', cone(0.09, 0.12, 6), paint.cream, { at: [x, y, z], turn: [20, 0, 28] })
  },
}
