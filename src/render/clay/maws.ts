import type { Clay } from './clay'
import * as paint from './colours'
import { head, on, type Round } from './face'
import { ball, cone, dot, type Form } from './forms'

const { y } = head

/** Great jaws, and what burns behind them. The lower one moves. */
export function maw(clay: Clay, skin: string, mask = skin, throat = '#FFB52E'): void {
  clay
    .add('Head', ball(0.34, 0.16, 0.33), skin, { at: [0, y + 0.01, 0.36], turn: [4, 0, 0] })
    .twice('Head', ball(0.08, 0.065, 0.07), skin, { at: [0.14, y + 0.13, 0.6] })
    .twice('Head', dot(0.034, 0.026), paint.ink, { at: [0.15, y + 0.145, 0.672], line: 0 })
    .add('Head', ball(0.3, 0.2, 0.22, 10), throat, {
      at: [0, y - 0.2, 0.27],
      glow: 1,
      top: '#FFF08A',
      foot: 0,
      line: 0,
    })
    .add('Jaw', ball(0.3, 0.1, 0.31), mask, { at: [0, y - 0.34, 0.32], turn: [12, 0, 0] })
    .add('Jaw', ball(0.14, 0.05, 0.2, 8), '#E8506A', { at: [0, y - 0.265, 0.36], turn: [10, 0, 0], line: 0 })
    .twice('Jaw', cone(0.05, 0.17, 5), '#FFFFFF', { at: [0.18, y - 0.24, 0.52], line: 0.6, glow: 0.3 })
  for (const [turn, length] of [
    [15, 0.12],
    [42, 0.2],
    [70, 0.12],
  ]) {
    const a = (turn * Math.PI) / 180
    clay.twice('Head', cone(0.05, length, 5), '#FFFFFF', {
      at: [Math.sin(a) * 0.29, y - 0.1 - length * 0.3, 0.35 + Math.cos(a) * 0.28],
      turn: [180, 0, 0],
      line: 0.6,
      glow: 0.3,
    })
  }
}

/** Where the features of a mask lie: it is flat, and larger than the head. */
export const masked: Round = { rx: 0.53, ry: 0.5, rz: 0.21, y: y - 0.02, z: 0.28 }

/** The painted face of an opera demon. */
export function mask(clay: Clay, skin: string, paints = paint.red): void {
  clay.add('Head', ball(masked.rx, masked.ry, masked.rz), skin, { at: [0, masked.y, masked.z!], foot: 0.08 })
  const colour = (form: Form, color: string, turn: number, lift: number, roll: number) =>
    clay.twice('Head', form, color, {
      at: on(masked, turn, lift, 1.01),
      turn: [-lift * 0.4, turn * 0.4, roll],
      line: 0,
      foot: 0,
    })
  colour(dot(0.19, 0.12), paint.ink, 23, -3, 24)
  colour(dot(0.075, 0.21), paints, 11, 32, -16)
  colour(dot(0.12, 0.07), paints, 38, -28, 40)
  clay.add('Head', dot(0.06, 0.1), paints, { at: on(masked, 0, -50, 1.02), turn: [24, 0, 0], line: 0, foot: 0 })
}
