import { expect, test } from 'vitest'
import { roulettePath, rouletteWaits } from './roulette'

test.each([
  [15, 0, 31],
  [15, 7, 38],
  [1, 0, 3],
])('over %d runes to the one at %d it takes %d steps, first faster, then slower', (count, target, steps) => {
  const path = roulettePath(count, target)
  expect([path.length, path.at(-1), Math.max(...path)]).toEqual([steps, target, count - 1])
  const waits = rouletteWaits(steps)
  const fastest = waits.indexOf(Math.min(...waits))
  expect(waits).toHaveLength(steps - 1)
  waits.forEach((seconds, i) => void (i && expect(Math.sign(seconds - waits[i - 1]!)).not.toBe(i <= fastest ? 1 : -1)))
  expect(waits.reduce((a, b) => a + b)).toBeLessThan(5)
})
