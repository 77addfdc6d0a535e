import type { Portrait } from '../../picture'

/** The greeting group: 150 units to the metre, feet of the front row 20 above the lower edge. */
const heroes: Portrait = {
  w: 810,
  h: 510,
  scale: 1.5,
  portrait: '@welcome/Heroes',
  yaw: 0,
  pitch: 0,
  x: 0,
  y: 1.55,
  half: 1.7,
}
export default heroes
