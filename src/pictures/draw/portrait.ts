import type { Portrait } from '../picture'

/** Head and shoulders of a figure, turned a little to the side. */
export const bust = (figure: string, size = 128, half = 0.78): Portrait => ({
  w: size,
  h: size,
  portrait: `Fight/Entity/${figure}`,
  clip: 'Idle',
  time: 0.2,
  yaw: -24,
  pitch: 7,
  x: 0,
  y: 1.9 - half,
  half,
})
