import { ink } from '../../draw/colours'
import type { Portrait } from '../../picture'

const W = 900
const H = 510

/** Middle and half-width of each shadow on the meadow. */
const shadows = [
  [167, 363, 62],
  [735, 365, 62],
  [297, 387, 66],
  [605, 390, 66],
  [450, 427, 84],
  [215, 475, 58],
  [685, 477, 62],
  [337, 493, 48],
  [567, 497, 48],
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
