import type { Clay } from './clay'
import * as paint from './colours'
import { head, on } from './face'
import { ball, box, cone, rod } from './forms'
import { ring, tube } from './lines'
import { mask, maw } from './maws'
import type { Person } from './row'

const { y } = head

/** What makes a person's head that of an animal. */
export const muzzles: Record<
  NonNullable<Person['muzzle']>,
  (clay: Clay, skin: string, mask?: string, throat?: string) => void
> = {
  maw,
  mask,
  pig(clay) {
    clay
      .add('Head', rod(0.11, 0.125, 0.12, 12), '#FF9FA6', {
        at: [0, y - 0.1, 0.45],
        turn: [84, 0, 0],
        size: [1.2, 1, 0.9],
      })
      .twice('Head', ball(0.024, 0.034, 0.02), '#A8484F', { at: [0.05, y - 0.1, 0.515], line: 0 })
  },
  monkey(clay, _skin, mask = '#FFE3C2') {
    clay.add('Head', ball(0.37, 0.3, 0.14), mask, { at: [0, y - 0.07, 0.315], line: 0, foot: 0 })
  },
  wolf(clay, skin, mask = paint.cream) {
    clay
      .add('Head', ball(0.17, 0.13, 0.24), mask, { at: [0, y - 0.14, 0.42] })
      .add('Head', ball(0.06, 0.045, 0.05), paint.ink, { at: [0, y - 0.06, 0.63] })
      .twice('Head', cone(0.03, 0.09, 6), '#FFFFFF', { at: [0.09, y - 0.24, 0.55], turn: [180, 0, 0], line: 0.5 })
      .twice('Head', cone(0.16, 0.3, 5), skin, { at: [0.43, y - 0.06, -0.02], turn: [0, 0, -105], size: [1, 1, 0.5] })
  },
  dragon(clay, skin, mask = skin) {
    clay
      .add('Head', ball(0.27, 0.17, 0.26), mask, { at: [0, y - 0.14, 0.36] })
      .twice('Head', ball(0.05, 0.045, 0.05), mask, { at: [0.1, y - 0.03, 0.58] })
      .twice(
        'Head',
        tube(
          [
            [0.2, y - 0.12, 0.5],
            [0.48, y - 0.02, 0.56],
            [0.62, y - 0.3, 0.5],
            [0.56, y - 0.54, 0.5],
          ],
          k => 0.032 * (1 - k) + 0.008,
          12,
          6,
        ),
        paint.gold,
      )
  },
  panda(clay, _skin, mask = '#6B5068') {
    clay
      .twice('Head', ball(0.105, 0.14, 0.03), mask, {
        at: on(head, 22, -8, 0.97),
        turn: [8, 22, -24],
        line: 0,
        foot: 0,
      })
      .add('Head', ball(0.055, 0.04, 0.05), paint.ink, { at: on(head, 0, -15, 1.02), line: 0.5 })
  },
  beak(clay, _skin, mask = paint.gold) {
    clay
      .add('Head', cone(0.12, 0.26, 8), mask, { at: [0, y - 0.1, 0.54], turn: [104, 0, 0], size: [1, 1, 0.75] })
      .add('Head', ball(0.1, 0.05, 0.08), '#B4540F', { at: [0, y - 0.19, 0.43], line: 0.6 })
  },
  shark(clay, skin, mask = paint.cream) {
    clay
      .add('Head', ball(0.34, 0.2, 0.2), mask, { at: [0, y - 0.18, 0.26], line: 0, foot: 0 })
      .add('Head', ball(0.2, 0.15, 0.24), skin, { at: [0, y + 0.04, 0.4], turn: [8, 0, 0] })
      .add('Head', ball(0.2, 0.06, 0.06), '#8E2F3A', { at: [0, y - 0.19, 0.42], line: 0 })
    for (let i = -2; i <= 2; i++)
      clay.add('Head', cone(0.034, 0.075, 4), '#FFFFFF', {
        at: [i * 0.07, y - 0.155, 0.47 - Math.abs(i) * 0.016],
        turn: [180, 0, 0],
        line: 0,
        glow: 0.5,
      })
  },
  rat(clay, _skin, mask = '#FFD9C4') {
    clay
      .add('Head', cone(0.2, 0.34, 10), mask, { at: [0, y - 0.13, 0.5], turn: [96, 0, 0], size: [1, 1, 0.8] })
      .add('Head', ball(0.055), '#FF7F93', { at: [0, y - 0.14, 0.67] })
      .add('Head', box(0.09, 0.09, 0.03), '#FFFFFF', { at: [0, y - 0.28, 0.46], line: 0.5 })
    for (const lift of [0.03, -0.05])
      clay.twice('Head', rod(0.007, 0.007, 0.26, 4), paint.ink, {
        at: [0.22, y - 0.14 + lift, 0.52],
        turn: [0, -16, 90 + lift * 200],
        line: 0,
      })
  },
  skull(clay) {
    clay
      .add('Head', ball(0.24, 0.14, 0.2), '#FFF6E2', { at: [0, y - 0.32, 0.2] })
      .twice('Head', ball(0.115, 0.12, 0.04), paint.ink, {
        at: [0.16, y - 0.03, 0.372],
        turn: [4, 22, -10],
        line: 0,
        foot: 0,
      })
      .add('Head', cone(0.045, 0.08, 3), paint.ink, { at: [0, y - 0.16, 0.42], line: 0, foot: 0 })
      .add('Head', ring(0.13, 0.012, 0.5), paint.ink, { at: [0, y - 0.27, 0.39], turn: [14, 0, 180], line: 0 })
    for (let i = -2; i <= 2; i++)
      clay.add('Head', box(0.014, 0.075, 0.02), paint.ink, {
        at: [i * 0.05, y - 0.36 + Math.abs(i) * 0.012, 0.4 - Math.abs(i) * 0.006],
        line: 0,
      })
  },
}
