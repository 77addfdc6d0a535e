// Lengths of the line beside the levels, in the list's own units.
import type { PassState } from '#shared/player'

export const HEAD = 128 // the list's first row
export const ROW = 255 // each level

export const railLength = ({ reward_states }: PassState): number => ROW * reward_states.length + HEAD

/** How much of it is gold. The button that buys the next level stands at its end. */
export function fillLength(pass: PassState, final: number): { length: number; hasDivider: boolean } {
  if (pass.level + 1 < final) return { length: ROW * (pass.level + 2), hasDivider: true }
  const whole = railLength(pass) - 4 // the rail's line
  return { length: pass.final_cnt > 0 ? whole : whole - ROW, hasDivider: false }
}
