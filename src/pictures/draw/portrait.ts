import type { Portrait } from '../picture'

/** Head and shoulders of a figure, turned a little to the side. `half` metres are above and below the middle. */
export const bust = (figure: string, w: number, h: number, half: number): Portrait => ({
  w,
  h,
  portrait: `Fight/Entity/${figure}`,
  clip: 'Idle',
  time: 0.2,
  yaw: -24,
  pitch: 7,
  x: 0,
  y: 1.12,
  half,
})
