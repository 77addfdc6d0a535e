import { command, merge } from './command'

/** One command; the type says which mode gets faster. */
const speedUp = (type: 1 | 2 | 3) =>
  command('set_speed_up', (speed_up: boolean) => ({ type, speed_up }), { after: merge })
export const setMowangSpeedUp = speedUp(1)
export const setWarpathSpeedUp = speedUp(2)
export const setArenaSpeedUp = speedUp(3)
