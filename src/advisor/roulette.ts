import { random } from '#engine'

const LAPS = 2
const QUICK = 0.017 // seconds on a cell at full speed

/** The cells that the marker visits: two laps over all of them, then on to the target. */
export function roulettePath(count: number, target: number): number[] {
  return Array.from({ length: LAPS * count + target + 1 }, (_, step) => step % count)
}

/** Seconds on each cell but the last. It speeds up, runs, and slows down. */
export function rouletteWaits(length: number): number[] {
  const fast = Math.floor(length * (0.2 + 0.02 * random()))
  const slow = Math.floor(length * (0.66 + 0.02 * random()))
  return Array.from({ length: length - 1 }, (_, step) => {
    if (step < fast) return QUICK + 0.18 * (1 - (step + 1) / (fast + 1))
    if (step < slow) return QUICK
    return QUICK + 0.3 * ((step - slow) / (length - 1 - slow)) ** 3
  })
}
