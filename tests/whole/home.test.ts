import { afterEach, expect, test, vi } from 'vitest'
import { gb } from '#game/gb'
import { playGame } from './start'

afterEach(() => void vi.restoreAllMocks())

test('the game reaches home, with its fight behind it', async () => {
  const game = await playGame()
  expect(game.seen()).toContain('挑战')
  expect(gb.Fight.inst.fighting).toBe(true)
})
