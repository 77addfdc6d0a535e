import { expect, test } from 'vitest'
import { Pace } from './pace'

test.each([
  // frames a second of the screen → of the game
  [50, 50],
  [59.94, 59.94],
  [60.3, 60.3],
  [75, 60],
  [90, 60],
  [120, 60],
  [144, 60],
])('a screen with %d frames a second shows %d', (screen, game) => {
  const pace = new Pace()
  let frames = 0
  for (let i = 0; i < screen * 20; i++) {
    const jitter = Math.sin(i * 7) * 0.3 // milliseconds
    if (pace.takes((i / screen) * 1000 + jitter)) frames++
  }
  expect(frames / 20).toBeCloseTo(game, 0)
})
