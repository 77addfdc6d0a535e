import type { Clay, Put } from './clay'
import * as paint from './colours'
import { type Form, type Point, rod } from './forms'

export const hand: Point = [-0.4, 0.4, 0.12]

/** Puts a piece where the right hand holds it: places count from the hand, and weapons stand upright. */
export const held = (clay: Clay) => {
  const hold = (form: Form, color: string, { at = [0, 0, 0], ...put }: Put = {}) => {
    clay.add('HandR', form, color, { ...put, at: [hand[0] + at[0], hand[1] + at[1], hand[2] + at[2]] })
    return hold
  }
  return hold
}

/** A long stick with its end at the returned height. */
export function pole(clay: Clay, length: number, color = paint.wood): number {
  held(clay)(rod(0.026, 0.026, length, 7), color, { at: [0, length * 0.22, 0], line: 0.8 })
  return length * 0.72
}
