import { expect, test } from 'vitest'
import { Shelves } from './shelves'

test.each([1, 2, 3, 4, 5, 6, 9, 10, 30])('pictures of %d pixels stand side by side', height => {
  const high = Math.ceil(height / 4) * 4
  const shelves = new Shelves(100, high * 3)
  let count = 0
  while (shelves.put(10, height, { x: 0, y: 0 })) count++
  expect(count).toBe(30)
})
