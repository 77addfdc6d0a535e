import { figure } from '../../../draw/portrait'
import type { Portrait } from '../../../picture'

/** Runs to the next level. */
const runner: Portrait = {
  w: 300,
  h: 360,
  portrait: figure('SunWuKong'),
  clip: 'Walk',
  time: 0.12,
  yaw: 55,
  pitch: 9,
  x: 0,
  y: 1.12,
  half: 1.32,
}
export default runner
