import type { Clay } from '../clay/clay'
import { gold, ink, jade, red, steel } from '../clay/colours'
import { ball, box, cone, dot, type Point, plate, rod } from '../clay/forms'
import { ring, tube } from '../clay/lines'
import { stone } from '../clay/stone'

/** Where the embers of a boulder lie: bearings up and around. */
const EMBERS = [
  [20, 10],
  [50, 100],
  [5, 190],
  [40, 250],
  [-25, 60],
  [-30, 160],
  [-20, 300],
  [78, 0],
]

/** What comes down from the sky, about a metre wide. */
const kinds = {
  /** Rolls about its middle. */
  boulder: clay => {
    clay.add('Root', stone(0.5, true), '#5E4A80', { top: '#9B86C4' })
    for (const [up, around] of EMBERS) {
      const [a, b] = [(up! * Math.PI) / 180, (around! * Math.PI) / 180]
      const at: Point = [Math.cos(a) * Math.sin(b) * 0.46, Math.sin(a) * 0.46, Math.cos(a) * Math.cos(b) * 0.46]
      clay.add('Root', ball(0.11, 0.05, 0.11), '#FF8C33', { at, turn: [90 - up!, around!, 0], glow: 1, line: 0.6 })
    }
  },
  /** An emperor's seal, with a beast on top. It stands on the ground. */
  seal: clay => {
    clay
      .add('Root', box(0.9, 0.12, 0.9), red, { at: [0, 0.06, 0] })
      .add('Root', box(0.94, 0.1, 0.94), gold, { at: [0, 0.17, 0] })
      .add('Root', box(0.86, 0.36, 0.86), jade, { at: [0, 0.38, 0], top: '#5FE0BE' })
      .add('Root', ball(0.3, 0.2, 0.34), gold, { at: [0, 0.66, -0.06] })
      .add('Root', ball(0.23, 0.21, 0.2), gold, { at: [0, 0.86, 0.18], top: '#FFF1B8' })
    for (const side of [-1, 1])
      clay
        .add('Root', ball(0.05, 0.06, 0.05), ink, { at: [side * 0.09, 0.88, 0.37], line: 0, foot: 0 })
        .add('Root', ball(0.07), gold, { at: [side * 0.16, 1.06, 0.16] })
        .add('Root', ball(0.09, 0.08, 0.12), gold, { at: [side * 0.22, 0.58, 0.22] })
  },
  /** Sticks in the ground. */
  sword: clay => {
    const blade = plate(
      [
        [0, -0.2],
        [-0.17, 0.12],
        [-0.14, 1.25],
        [0.14, 1.25],
        [0.17, 0.12],
      ],
      0.07,
    )
    clay
      .add('Root', blade, steel, { top: '#FFFFFF' })
      .add('Root', box(0.04, 1.1, 0.09), '#8E7AD6', { at: [0, 0.66, 0], line: 0 })
      .add('Root', box(0.62, 0.13, 0.17), gold, { at: [0, 1.3, 0] })
      .add('Root', rod(0.055, 0.055, 0.4, 8), '#4F4390', { at: [0, 1.54, 0] })
      .add('Root', ring(0.1, 0.035), gold, { at: [0, 1.82, 0] })
  },
  /** A golden hand, palm down; its fingers point up the lane. */
  hand: clay => {
    const bright = { top: '#FFE88A' }
    clay
      .add('Root', ball(0.28, 0.1, 0.28), gold, { at: [0, 0.12, 0.06], ...bright })
      .add('Root', rod(0.15, 0.17, 0.34, 14), gold, {
        at: [0, 0.1, 0.36],
        turn: [90, 0, 0],
        size: [1, 1, 0.6],
        ...bright,
      })
      .add('Root', rod(0.21, 0.23, 0.13, 14), red, { at: [0, 0.1, 0.52], turn: [90, 0, 0], size: [1, 1, 0.6] })
      .add('Root', ring(0.11, 0.02), red, { at: [0, 0.21, 0.04], turn: [90, 0, 0], line: 0.6 })
      .add('Root', ball(0.04), red, { at: [0, 0.21, 0.04], line: 0.6 })
    const fingers: [x: number, length: number][] = [
      [-0.21, 0.3],
      [-0.075, 0.4],
      [0.07, 0.38],
      [0.205, 0.27],
    ]
    for (const [x, length] of fingers)
      clay.add('Root', finger([x, 0.12, -0.08], [x * 1.25, 0.09, -0.14 - length]), gold, bright)
    clay.add('Root', finger([-0.2, 0.12, 0.14], [-0.5, 0.09, -0.06]), gold, bright)
  },
  // these stand upright and face +z
  /** Of thorns. */
  wheel: clay => {
    clay.add('Root', ring(0.35, 0.065), '#FF4F7E', { glow: 0.7, top: '#FFE14A', foot: 0 })
    for (let i = 0; i < 8; i++) {
      const a = (i * Math.PI) / 4
      clay.add('Root', cone(0.085, 0.26, 4), '#FFE14A', {
        at: [Math.sin(a) * 0.47, Math.cos(a) * 0.47, 0],
        turn: [0, 0, -i * 45 - 34],
        glow: 0.5,
      })
    }
  },
  /** A demon's, as wide as the wheel around it. */
  mask: clay => {
    const paint = { line: 0, foot: 0 }
    clay.add('Root', ball(0.29, 0.31, 0.12), '#FFF8EA')
    for (const side of [-1, 1])
      clay
        .add('Root', dot(0.12, 0.08), red, { ...paint, at: [side * 0.12, 0.06, 0.1], turn: [0, side * 16, side * 28] })
        .add('Root', dot(0.062, 0.042), '#FFE14A', { ...paint, at: [side * 0.11, 0.05, 0.125], glow: 1 })
        .add('Root', dot(0.055, 0.05), red, { ...paint, at: [side * 0.17, -0.1, 0.085], turn: [8, side * 30, 0] })
    clay.add('Root', dot(0.035, 0.09), red, { ...paint, at: [0, 0.2, 0.09], turn: [-22, 0, 0] })
    clay.add('Root', dot(0.13, 0.045), ink, { ...paint, at: [0, -0.17, 0.1], turn: [18, 0, 0] })
    for (const side of [-1, 1])
      clay.add('Root', cone(0.025, 0.07, 4), '#FFFFFF', {
        ...paint,
        at: [side * 0.06, -0.16, 0.115],
        turn: [180, 0, 0],
      })
  },
  /** Fallen from the sky, and angry about it. */
  star: clay => {
    const rays = Array.from({ length: 10 }, (_, i) => {
      const a = (i * Math.PI) / 5
      const r = i % 2 ? 0.27 : 0.56
      return [Math.sin(a) * r, Math.cos(a) * r]
    })
    clay.add('Root', plate(rays, 0.2), gold, { top: '#FFF08A', glow: 0.35 })
    const paint = { line: 0, foot: 0 }
    for (const side of [-1, 1])
      clay
        .add('Root', dot(0.045, 0.07), ink, { ...paint, at: [side * 0.1, 0.02, 0.1] })
        .add('Root', box(0.15, 0.045, 0.03), ink, { ...paint, at: [side * 0.11, 0.12, 0.1], turn: [0, 0, side * 24] })
    clay.add('Root', box(0.14, 0.035, 0.03), ink, { ...paint, at: [0, -0.1, 0.1] })
  },
  /** So much water that it hangs together. */
  bubble: clay => {
    clay.add('Root', ball(0.5), '#2C8FD8', { top: '#8FE3FF', glow: 0.3 })
    const shine = { line: 0, foot: 0, glow: 1 }
    clay.add('Root', ball(0.13, 0.09, 0.03), '#FFFFFF', { ...shine, at: [-0.2, 0.3, 0.34], turn: [-38, -28, 24] })
    clay.add('Root', ball(0.05, 0.04, 0.02), '#FFFFFF', { ...shine, at: [-0.34, 0.12, 0.36], turn: [-10, -42, 0] })
  },
} satisfies Record<string, (clay: Clay) => void>

/** Thick to its round tip. */
const finger = (from: Point, to: Point) => {
  const middle: Point = [(from[0] + to[0]) / 2, (from[1] + to[1]) / 2 + 0.04, (from[2] + to[2]) / 2]
  return tube(
    [from, middle, to],
    k => 0.075 * Math.sqrt(Math.max(0.02, 1 - Math.max(0, (k - 0.82) / 0.18) ** 2)),
    12,
    8,
  )
}

export default function effectHeavy(clay: Clay, { kind }: { kind: keyof typeof kinds }): void {
  kinds[kind](clay)
}
