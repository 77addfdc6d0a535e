import { expect, test } from 'vitest'
import { playMonth } from './month'

test('who takes everything that is free is a few chapters ahead, and meets enemies that still match him', async () => {
  const [rich, poor] = [await playMonth('everything', 2), await playMonth('fights', 2)]
  for (const { evenings } of [rich, poor])
    for (const { over } of evenings) {
      expect(over).toBeGreaterThan(0.5)
      expect(over).toBeLessThan(1)
    }
  const lead = rich.evenings[1]!.info.chapter - poor.evenings[1]!.info.chapter
  expect(lead).toBeGreaterThan(0)
  expect(lead).toBeLessThan(6)
})
