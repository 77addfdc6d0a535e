import { ink } from '../../draw/colours'
import type { Portrait } from '../../picture'

const W = 810
const H = 510

/** Middle and half-width of each shadow on the meadow. */
const shadows = [
  [122, 363, 62],
  [690, 365, 62],
  [252, 387, 66],
  [560, 390, 66],
  [405, 427, 84],
  [170, 475, 58],
  [640, 477, 62],
  [292, 493, 48],
  [522, 497, 48],
]

/** The group that greets the player: 150 units to the metre. */
const heroes: Portrait = {
  w: W,
  h: H,
  scale: 1.5,
  svg: shadows
    .map(
      ([x, y, r]) =>
        `<ellipse cx="${x}" cy="${y}" rx="${r}" ry="${Math.round(r! * 0.26)}" fill="${ink}" opacity="0.3"/>`,
    )
    .join(''),
  portrait: '@welcome/Heroes',
  yaw: 0,
  pitch: 0,
  x: 0,
  y: 1.6,
  half: 1.7,
}
export default heroes
