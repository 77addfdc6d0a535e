import type { Portrait } from '../picture'

/** Each figure lies in a bundle of its own. */
export const figure = (name: string): string => `@bd_${name.toLowerCase()}/${name}`

/** Head and shoulders of a figure, turned a little to the side. `half` metres are above and below the middle. */
export const bust = (name: string, w: number, h: number, half: number): Portrait => ({
  w,
  h,
  portrait: figure(name),
  clip: 'Idle',
  time: 0.2,
  yaw: -24,
  pitch: 7,
  x: 0,
  y: 1.12,
  half,
})
