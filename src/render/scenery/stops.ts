import type { Clay } from '../clay/clay'
import { gold } from '../clay/colours'
import { ball, box, cone, type Point, plate, rod, turned } from '../clay/forms'
import { ring } from '../clay/lines'

// What waits on the stones of the maze, feet at 0, about two metres wide.

const [grey, pale] = ['#A9A2BC', '#E9E3F2']
const shine = '#FFE58A'

const pedestal = (clay: Clay): Clay =>
  clay
    .add('Root', rod(0.6, 0.7, 0.16, 8), grey, { at: [0, 0.08, 0], top: pale })
    .add('Root', rod(0.46, 0.54, 0.16, 8), grey, { at: [0, 0.24, 0], top: pale })

const lightning = [
  [0.14, 0.86],
  [-0.42, 0.02],
  [-0.07, 0.02],
  [-0.2, -0.72],
  [0.46, 0.24],
  [0.1, 0.24],
  [0.4, 0.86],
]

export const stops = {
  /** One of three that open the treasure. */
  stopKey(clay: Clay) {
    const lit = { top: shine }
    pedestal(clay)
      .add('Root', ring(0.31, 0.115), gold, { at: [0, 1.56, 0], ...lit })
      .add('Root', rod(0.1, 0.1, 0.92, 9), gold, { at: [0, 0.82, 0], ...lit })
      .add('Root', rod(0.17, 0.17, 0.11, 10), gold, { at: [0, 1.2, 0], ...lit })
    for (const y of [0.5, 0.76]) clay.add('Root', box(0.32, 0.14, 0.14), gold, { at: [0.2, y, 0], ...lit })
  },

  /** Strength for further steps. */
  stopEnergy(clay: Clay) {
    pedestal(clay).add('Root', plate(lightning, 0.24), '#FFB81E', { at: [0, 1.12, 0], glow: 0.35, top: '#FFF0A0' })
  },

  /** A merchant's stall under its awning. */
  stopStall(clay: Clay) {
    clay
      .add('Root', box(1.76, 0.62, 0.84), '#C4672F', { at: [0, 0.31, 0.1], top: '#E98F4A' })
      .add('Root', box(1.92, 0.12, 1), '#E9B978', { at: [0, 0.66, 0.1], top: '#F8D9A2' })
      .add('Root', ball(0.2), '#F7699B', { at: [-0.5, 0.88, 0.24], top: '#FFB6D2' })
      .add('Root', ball(0.17, 0.23, 0.17), '#4FD3B4', { at: [-0.02, 0.9, 0.24], top: '#B8F4E4' })
      .add('Root', box(0.36, 0.28, 0.3), gold, { at: [0.48, 0.86, 0.24], top: shine })
      .twice('Root', rod(0.06, 0.06, 1.8, 7), '#7A3A2E', { at: [0.84, 0.9, -0.26] })
    for (let i = 0; i < 6; i++) {
      const [color, top] = i % 2 ? ['#FFF6E2', '#FFFFFF'] : ['#E8503A', '#FF7A5E']
      const x = -0.9 + i * 0.36
      clay
        .add('Root', box(0.36, 0.1, 1.25), color, { at: [x, 1.78, 0.12], turn: [24, 0, 0], top })
        .add('Root', ball(0.18, 0.16, 0.05), color, { at: [x, 1.5, 0.7], top })
    }
  },

  /** A cauldron in which relics are made: one to choose. */
  stopRelic(clay: Clay) {
    const belly = [
      [0, 0.38],
      [0.42, 0.42],
      [0.68, 0.68],
      [0.68, 1],
      [0.6, 1.08],
      [0.76, 1.12],
      [0.76, 1.24],
      [0, 1.24],
    ]
    for (const turn of [30, 150, 270]) {
      const a = (turn * Math.PI) / 180
      const at: Point = [Math.sin(a) * 0.44, 0.24, Math.cos(a) * 0.44]
      clay.add('Root', rod(0.12, 0.09, 0.5, 8), '#2E8F80', { at, top: '#5FCBB0' })
    }
    clay
      .add('Root', turned(belly), '#2E9E8C', { top: '#8BE6CB' })
      .twice('Root', ring(0.18, 0.065), gold, { at: [0.7, 1.4, 0], top: shine })
      .add('Root', ball(0.17, 0.17, 0.07), gold, { at: [0, 0.82, 0.66], top: shine, line: 0.6 })
      .add('Root', ball(0.58, 0.16, 0.58), '#FFB52E', { at: [0, 1.22, 0], glow: 0.9, top: '#FFF0A0', line: 0 })
      .add('Root', cone(0.36, 1.05, 9), '#FF8A2A', { at: [0, 1.78, 0], glow: 0.9, top: '#FFF3B0', foot: 0 })
  },

  /** Its water heals. */
  stopSpring(clay: Clay) {
    clay
      .add('Root', rod(0.98, 1.04, 0.42, 18), grey, { at: [0, 0.21, 0], top: pale })
      .add('Root', rod(0.8, 0.8, 0.06, 20), '#2F9BE6', { at: [0, 0.42, 0], top: '#62C8FA', line: 0, glow: 0.35 })
      .add('Root', rod(0.15, 0.22, 0.8, 9), grey, { at: [0, 0.74, 0], top: pale })
      .add('Root', rod(0.48, 0.22, 0.22, 14), grey, { at: [0, 1.18, 0], top: pale })
      .add('Root', ball(0.4, 0.15, 0.4), '#8FE0FF', { at: [0, 1.29, 0], glow: 0.5, top: '#FFFFFF' })
    for (const [x, z, size] of [
      [0.5, 0.44, 1],
      [-0.54, 0.36, 0.8],
    ]) {
      for (let i = 0; i < 6; i++) {
        const a = (i * Math.PI) / 3
        clay.add('Root', ball(0.14, 0.07, 0.1), '#FF8FB0', {
          at: [x + Math.cos(a) * 0.14 * size, 0.52, z - Math.sin(a) * 0.14 * size],
          turn: [0, i * 60, 24],
          size,
          line: 0.6,
          top: '#FFE3EA',
        })
      }
      clay.add('Root', ball(0.08), gold, { at: [x, 0.56, z], size, line: 0, top: shine })
    }
  },

  /** Where a fallen hero comes back. */
  stopSoul(clay: Clay) {
    clay.add('Root', box(1.8, 0.2, 1.2), grey, { at: [0, 0.1, 0], top: pale })
    for (const [x, height] of [
      [-0.62, 1.45],
      [0.62, 0.85],
    ])
      clay
        .add('Root', box(0.56, 0.15, 0.56), grey, { at: [x, 0.26, -0.12], top: pale })
        .add('Root', rod(0.21, 0.23, height, 9), grey, { at: [x, 0.3 + height / 2, -0.12], top: pale })
    clay
      .add('Root', box(0.54, 0.15, 0.54), pale, { at: [-0.62, 1.8, -0.12] })
      .add('Root', ball(0.24, 0.3, 0.24), '#8E54DE', { at: [0, 0.56, 0.16], glow: 0.9, top: '#D9B8FF' })
      .add('Root', cone(0.22, 0.72, 9), '#A970F0', { at: [0, 1, 0.16], glow: 0.9, top: '#F6ECFF', foot: 0 })
  },
}
