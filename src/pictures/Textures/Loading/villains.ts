import type { Portrait } from '../../picture'

/** Giants as far-away shapes: 150 units to the metre. */
const villains: Portrait = {
  w: 900,
  h: 540,
  scale: 1,
  portrait: '@welcome/Villains',
  yaw: 0,
  pitch: 0,
  x: 0,
  y: 1.8,
  half: 1.8,
}
export default villains
