import { figure } from '../../draw/portrait'
import type { Portrait } from '../../picture'

/** Runs ahead of the loading bar. */
const runner: Portrait = {
  w: 110,
  h: 130,
  portrait: figure('SunWuKong'),
  clip: 'Walk',
  time: 0.12,
  yaw: 55,
  pitch: 9,
  x: 0,
  y: 0.95,
  half: 1.1,
}
export default runner
