import type { Clay } from '../clay/clay'
import { gold } from '../clay/colours'
import { ball, box, cone, type Point, rod, turned } from '../clay/forms'
import { tube } from '../clay/lines'
import { stone } from '../clay/stone'
import { gateName } from './gateName'
import { roof } from './roof'

// One building for each chapter's picture, some eight metres wide and six high.

const [red, lightRed] = ['#D2402F', '#F06A4E']
const [plaster, lightPlaster] = ['#F8DFA8', '#FFF3CF']

/** A wall with single stones that stand out. */
function wall(
  clay: Clay,
  x: number,
  w: number,
  h: number,
  d: number,
  [color, top]: [string, string],
  [mark, lit]: [string, string],
): void {
  clay.add('Root', box(w, h, d), color, { at: [x, h / 2, 0], top, foot: 0.2 })
  for (let row = 0; row < Math.floor(h / 0.46); row++)
    for (let i = 0; i < 3; i++)
      if ((i + row) % 2)
        clay.add('Root', box(w * 0.29, 0.3, 0.06), mark, {
          at: [x + (i - 1) * w * 0.32, 0.3 + row * 0.46, d / 2 + 0.01],
          line: 0,
          top: lit,
        })
}

function hangingLanterns(clay: Clay, x: number, y: number, z: number): void {
  clay
    .twice('Root', ball(0.26, 0.24, 0.26), '#E8452F', { at: [x, y, z], glow: 0.5, top: '#FF9A5A' })
    .twice('Root', rod(0.11, 0.11, 0.06, 8), gold, { at: [x, y + 0.25, z] })
    .twice('Root', cone(0.06, 0.3, 6), gold, { at: [x, y - 0.35, z], turn: [180, 0, 0] })
}

/** Where the lava runs down: degrees from the front, its bend, and how far. */
const lava = [
  [-34, 9, 0.95],
  [3, -10, 0.6],
  [37, 7, 0.35],
]
const boulders = [
  [-2.75, 0.3, 2, 0.62],
  [-0.95, 0.2, 3.45, 0.42],
  [0.75, 0.15, 3.5, 0.3],
]

/** Where pills of long life are brewed. */
function cauldron(clay: Clay, [x, y, z]: Point): void {
  const [bronze, lit] = ['#B8742E', '#FFD76A']
  const belly = [
    [0, 0.3],
    [0.36, 0.34],
    [0.58, 0.62],
    [0.54, 0.9],
    [0.46, 1],
    [0.56, 1.06],
    [0.56, 1.12],
    [0, 1.14],
  ]
  clay
    .add('Root', turned(belly, 14), bronze, { at: [x, y, z], top: lit })
    .add('Root', ball(0.42, 0.24, 0.42), bronze, { at: [x, y + 1.16, z], top: lit })
    .add('Root', ball(0.1), gold, { at: [x, y + 1.46, z] })
    .add('Root', ball(0.2, 0.17, 0.05), '#FF7A2A', { at: [x, y + 0.7, z + 0.56], glow: 1, top: '#FFF0A0', line: 0.6 })
  for (const side of [-1, 1])
    clay
      .add('Root', rod(0.1, 0.07, 0.42, 8), bronze, {
        at: [x + side * 0.34, y + 0.2, z + 0.16],
        turn: [0, 0, side * 12],
      })
      .add('Root', box(0.09, 0.34, 0.16), bronze, { at: [x + side * 0.56, y + 1.2, z], top: lit })
}

export const landmarks = {
  /** The gate of the peach pass. */
  peachGate(clay: Clay) {
    for (const side of [1, -1]) wall(clay, side * 2, 1.75, 2, 1.7, ['#B9A6B4', '#E9DCE0'], ['#A692A6', '#CDBFCB'])
    clay
      .add('Root', box(2.4, 0.5, 1.6), '#B9A6B4', { at: [0, 1.85, 0], top: '#E9DCE0' })
      .add('Root', box(5.9, 0.24, 2), '#8E7A92', { at: [0, 2.12, 0], top: '#E9DCE0' })
      .add('Root', box(2.3, 1.7, 0.1), '#4A2A3E', { at: [0, 0.8, -0.7], line: 0, top: '#6B3B4A' })
      .add('Root', box(4.7, 1.1, 0.9), plaster, { at: [0, 2.8, -0.05], top: lightPlaster })
    for (let i = 0; i < 6; i++)
      clay.add('Root', rod(0.14, 0.14, 1.15, 8), red, { at: [-2.3 + i * 0.92, 2.8, 0.6], top: lightRed })
    for (const x of [0.92, 1.84])
      clay.twice('Root', box(0.5, 0.62, 0.06), '#7A3A2E', { at: [x, 2.75, 0.42], line: 0.5, top: '#B5563E' })
    roof(clay, 3.3, 3.35, 1.55, 1.25)
    for (let i = 0; i < 4; i++)
      clay.add('Root', rod(0.12, 0.12, 0.9, 8), red, { at: [-1.2 + i * 0.8, 4.55, 0.42], top: lightRed })
    clay.add('Root', box(2.7, 0.9, 0.6), plaster, { at: [0, 4.5, 0], top: lightPlaster })
    roof(clay, 4.95, 2.15, 1.15, 1.3)
    clay
      .add('Root', box(2.16, 0.9, 0.06), gold, { at: [0, 2.84, 0.78] })
      .add('Root', box(2, 0.74, 0.1), '#2A4E8F', { at: [0, 2.84, 0.82], top: '#3E6FC0' })
    gateName(clay, [0, 2.84, 0.88], 0.56)
    hangingLanterns(clay, 2.9, 2.55, 1)
  },

  /** A tower of three storeys above the bamboo. */
  pagoda(clay: Clay) {
    const [grey, pale] = ['#9FB0A6', '#DDE8DC']
    clay
      .add('Root', box(4.4, 0.5, 2.6), grey, { at: [0, 0.25, 0], top: pale })
      .add('Root', box(3.8, 0.3, 2.2), grey, { at: [0, 0.62, 0], top: pale })
    for (let i = 0; i < 3; i++)
      clay.add('Root', box(1.3, 0.17, 0.36), pale, { at: [0, 0.62 - i * 0.2, 1.2 + i * 0.3], line: 0.6 })
    let y = 0.76
    for (const [storey, w] of [1.5, 1.17, 0.91].entries()) {
      const h = 1.12 - storey * 0.1
      const posts = storey > 1 ? 3 : 4
      clay.add('Root', box(w * 2, h, w * 1.2), plaster, { at: [0, y + h / 2, 0], top: lightPlaster })
      for (let i = 0; i < posts; i++)
        clay.add('Root', rod(0.1, 0.1, h, 8), '#B5452F', {
          at: [-w * 1.04 + (i * w * 2.08) / (posts - 1), y + h / 2, w * 0.68],
          top: '#E8745A',
        })
      if (storey === 0)
        clay.add('Root', box(0.86, 0.86, 0.08), '#4A2A3E', { at: [0, y + 0.43, w * 0.64], line: 0.5, top: '#7A3A4A' })
      else
        for (const x of storey === 1 ? [-0.56, 0.56] : [0])
          clay.add('Root', box(0.5, 0.46, 0.06), '#7A3A2E', {
            at: [x, y + h * 0.5, w * 0.62],
            line: 0.5,
            top: '#FFD27A',
            glow: 0.25,
          })
      roof(clay, y + h, w * 1.62, w * 1.12, 0.72, '#D2562F', '#FFA660')
      clay.twice('Root', ball(0.16, 0.15, 0.16), '#E8452F', {
        at: [w * 1.42, y + h - 0.12, w * 0.95],
        glow: 0.5,
        top: '#FFC070',
        line: 0.7,
      })
      y += h + 0.62
    }
    clay
      .add('Root', rod(0.05, 0.08, 0.8, 8), gold, { at: [0, y + 0.1, 0] })
      .add('Root', ball(0.17), gold, { at: [0, y + 0.2, 0], top: '#FFF0A0' })
      .add('Root', ball(0.1), gold, { at: [0, y + 0.52, 0], top: '#FFF0A0' })
  },

  /** A mud fortress with two round towers. */
  fortress(clay: Clay) {
    const [mud, lit] = ['#D99A58', '#F6D199']
    wall(clay, 0, 4.4, 2.3, 1.5, [mud, lit], ['#C68646', '#E6B878'])
    clay
      .add('Root', box(1.5, 1.6, 0.1), '#5A3428', { at: [0, 0.8, 0.76], line: 0.5, top: '#7E4A34' })
      .add('Root', rod(0.75, 0.75, 0.1, 18), '#5A3428', {
        at: [0, 1.55, 0.76],
        turn: [90, 0, 0],
        line: 0.5,
        top: '#7E4A34',
      })
    for (let i = 0; i < 6; i++)
      clay.add('Root', box(0.42, 0.4, 1.5), mud, { at: [-1.85 + i * 0.74, 2.48, 0], top: lit })
    clay.twice(
      'Root',
      turned(
        [
          [0, 0],
          [1.15, 0],
          [0.86, 3.4],
          [1.02, 3.5],
          [1.02, 3.85],
          [0, 3.85],
        ],
        14,
      ),
      mud,
      { at: [2.75, 0, 0.1], top: lit, foot: 0.2 },
    )
    for (const angle of [-50, 0, 50]) {
      const a = (angle * Math.PI) / 180
      clay.twice('Root', box(0.3, 0.55, 0.12), '#5A3428', {
        at: [2.75 + 0.94 * Math.sin(a), 2.5, 0.1 + 0.94 * Math.cos(a)],
        turn: [0, angle, 0],
        line: 0.4,
      })
    }
    clay
      .twice(
        'Root',
        turned(
          [
            [1.16, 3.85],
            [0.9, 4.2],
            [0.42, 4.75],
            [0.08, 5.25],
            [0, 5.3],
          ],
          14,
        ),
        '#2FA3A0',
        { at: [2.75, 0, 0.1], top: '#8FE3D2' },
      )
      .twice('Root', ball(0.13), gold, { at: [2.75, 5.36, 0.1] })
      .add('Root', box(2.4, 1.2, 1.1), mud, { at: [0, 3.1, -0.2], top: lit })
      .add(
        'Root',
        turned(
          [
            [1.15, 3.7],
            [1.05, 4.3],
            [0.62, 4.85],
            [0.1, 5.35],
            [0, 5.4],
          ],
          16,
        ),
        '#E8503A',
        { at: [0, 0, -0.2], top: '#FFB28A' },
      )
      .add('Root', ball(0.17), gold, { at: [0, 5.5, -0.2] })
    for (const x of [-0.7, 0, 0.7])
      clay.add('Root', box(0.34, 0.6, 0.06), '#5A3428', { at: [x, 3.15, 0.37], line: 0.4 })
  },

  /** A wall across the pass, snow on all its roofs. */
  snowGate(clay: Clay) {
    const [grey, pale] = ['#8FA3BA', '#D3E0EC']
    wall(clay, 0, 7, 2.1, 1.5, [grey, pale], ['#7C91AA', '#B8C9DA'])
    for (let i = 0; i < 8; i++)
      clay.add('Root', box(0.5, 0.42, 1.4), grey, { at: [-3.1 + i * 0.886, 2.28, 0], top: '#FFFFFF' })
    clay
      .add('Root', box(1.7, 1.5, 0.1), '#3E3A5A', { at: [0, 0.75, 0.76], line: 0.5, top: '#565278' })
      .add('Root', rod(0.85, 0.85, 0.1, 18), '#3E3A5A', {
        at: [0, 1.45, 0.76],
        turn: [90, 0, 0],
        line: 0.5,
        top: '#565278',
      })
      .add('Root', box(3.4, 1.1, 1), '#B5563E', { at: [0, 2.95, 0], top: '#D98264' })
    for (let i = 0; i < 5; i++)
      clay.add('Root', rod(0.12, 0.12, 1.1, 8), red, { at: [-1.6 + i * 0.8, 2.95, 0.6], top: lightRed })
    roof(clay, 3.45, 2.5, 1.4, 1.1, '#7FA6C6', '#FFFFFF')
    clay.add('Root', box(1.7, 0.7, 0.6), '#B5563E', { at: [0, 4.6, 0], top: '#D98264' })
    roof(clay, 4.9, 1.5, 1, 1, '#7FA6C6', '#FFFFFF')
    clay.twice('Root', box(1.1, 3, 1.3), grey, { at: [3.1, 1.5, 0], top: pale })
    clay.twice('Root', cone(1.05, 1.2, 4), '#7FA6C6', { at: [3.1, 3.6, 0], turn: [0, 45, 0], top: '#FFFFFF' })
    hangingLanterns(clay, 1.9, 3.05, 0.95)
  },

  /** The fire hill itself. */
  volcano(clay: Clay) {
    const side = [
      [3.6, 0],
      [2.7, 0.9],
      [1.9, 2.3],
      [1.25, 3.6],
      [1, 4],
      [0.7, 3.8],
    ]
    clay
      .add('Root', turned(side, 9), '#5A2F48', { top: '#B5563E' })
      .add('Root', ball(0.9, 0.2, 0.9), '#FF9A2E', { at: [0, 3.9, 0], glow: 1, line: 0, top: '#FFF0A0' })
    for (const [x, y, tilt, r] of [
      [-0.3, 4.5, -10, 0.6],
      [0.4, 4.7, 12, 0.7],
      [0, 5.2, 0, 0.55],
    ])
      clay.add('Root', cone(r, 1.7, 8), '#FF6A2A', {
        at: [x, y, 0],
        turn: [0, 0, -tilt],
        glow: 0.9,
        top: '#FFE14A',
        foot: 0,
      })
    for (const [turn, bend, end] of lava) {
      const at = (out: number, y: number, more: number): Point => {
        const a = ((turn + more) * Math.PI) / 180
        return [Math.sin(a) * out, y, Math.cos(a) * out]
      }
      const stream = [at(1.02, 3.95, 0), at(1.55, 2.95, bend), at(2.05, 2, -bend), at(2.05 + end, 2 - end * 1.7, bend)]
      clay
        .add(
          'Root',
          tube(stream, k => 0.17 - 0.05 * Math.sin(k * 9), 12, 6),
          '#FF7A2A',
          { glow: 1, top: '#FFE14A', foot: 0 },
        )
        .add('Root', ball(0.24, 0.2, 0.16), '#FF7A2A', { at: stream[3], glow: 1, top: '#FFB03A', foot: 0 })
    }
    for (const [x, y, z, size] of boulders) clay.add('Root', stone(size), '#5A2F48', { at: [x, y, z], top: '#A9524A' })
    cauldron(clay, [2.05, 0, 2.75])
  },

  /** A hall of shells and pearls. */
  seaPalace(clay: Clay) {
    const [blue, lit] = ['#4C86C9', '#BFE6F6']
    clay
      .add('Root', box(6.4, 0.4, 2.4), '#5FA8A0', { at: [0, 0.2, 0], top: '#CFF0E6' })
      .add('Root', box(5.4, 0.3, 2), '#5FA8A0', { at: [0, 0.55, 0], top: '#CFF0E6' })
    clay.add('Root', box(4.6, 1.7, 1.2), blue, { at: [0, 1.55, -0.1], top: lit })
    for (let i = 0; i < 6; i++)
      clay.add('Root', rod(0.15, 0.17, 1.7, 10), '#F28FA6', { at: [-2.4 + i * 0.96, 1.55, 0.75], top: '#FFD9E2' })
    clay.add('Root', box(0.95, 1.3, 0.1), '#1F4A86', { at: [0, 1.35, 0.52], line: 0.5, top: '#2F6CB0' })
    roof(clay, 2.4, 3.2, 1.6, 1.1, '#2E6FB8', '#7FE0E6')
    clay.add('Root', rod(1.15, 1.3, 0.9, 16), blue, { at: [0, 3.75, 0], top: lit })
    clay
      .add(
        'Root',
        turned(
          [
            [1.5, 4.15],
            [1.4, 4.7],
            [0.95, 5.2],
            [0.3, 5.5],
            [0, 5.52],
          ],
          18,
        ),
        '#F28FA6',
        { top: '#FFE6EC' },
      )
      .add('Root', ball(0.34), '#FFFDF4', { at: [0, 5.8, 0], glow: 0.5, top: '#FFFFFF' })
    clay
      .twice(
        'Root',
        turned(
          [
            [0, 0.3],
            [0.7, 0.3],
            [0.55, 2.9],
            [0.75, 3],
            [0, 3.1],
          ],
          12,
        ),
        blue,
        { at: [3.1, 0, 0], top: lit },
      )
      .twice(
        'Root',
        turned(
          [
            [0.85, 3.05],
            [0.7, 3.5],
            [0.3, 3.95],
            [0, 4.25],
          ],
          12,
        ),
        '#2E6FB8',
        { at: [3.1, 0, 0], top: '#7FE0E6' },
      )
      .twice('Root', ball(0.15), gold, { at: [3.1, 4.32, 0] })
  },

  /** The arch of the night market, hung with lanterns. */
  fairArch(clay: Clay) {
    const [dark, lit] = ['#7A2F5C', '#B5568A']
    for (const x of [1.25, 3]) {
      clay
        .twice('Root', rod(0.2, 0.24, x < 2 ? 3.9 : 3.1, 10), '#C7372F', {
          at: [x, x < 2 ? 1.95 : 1.55, 0],
          top: '#F0705A',
        })
        .twice('Root', box(0.7, 0.4, 0.7), '#8478B0', { at: [x, 0.2, 0], top: '#C9BFE0' })
    }
    clay
      .add('Root', box(6.9, 0.36, 0.4), dark, { at: [0, 2.75, 0], top: lit })
      .add('Root', box(3.3, 0.34, 0.44), dark, { at: [0, 3.75, 0], top: lit })
      .add('Root', box(2.3, 0.78, 0.1), gold, { at: [0, 3.25, 0.16] })
      .add('Root', box(2.14, 0.62, 0.12), '#33264F', { at: [0, 3.25, 0.18], top: '#54407C' })
    roof(clay, 3.95, 2.1, 0.9, 0.95, '#4A4296', '#9C90E6')
    for (const side of [1, -1]) {
      const one = clay
      one.add('Root', cone(0.9, 0.7, 4), '#4A4296', { at: [side * 2.9, 3.35, 0], turn: [0, 45, 0], top: '#9C90E6' })
    }
    for (const [i, x] of [-2.5, -1.8, -0.75, 0, 0.75, 1.8, 2.5].entries()) {
      const [color, top] = i % 2 ? ['#FFA92E', '#FFF0A0'] : ['#E8452F', '#FFB070']
      clay
        .add('Root', rod(0.02, 0.02, 0.5, 5), '#4A2A3E', { at: [x, 2.4, 0.1], line: 0.4 })
        .add('Root', ball(0.27, 0.25, 0.27), color, { at: [x, 2 - (i % 2) * 0.12, 0.1], glow: 0.7, top })
        .add('Root', cone(0.06, 0.26, 6), gold, { at: [x, 1.66 - (i % 2) * 0.12, 0.1], turn: [180, 0, 0] })
    }
    clay.twice('Root', stone(0.4, true), '#6B6BA8', { at: [3.9, 0.25, 0.6], top: '#A9A2DE' })
  },
}
