import { afterEach, expect, test, vi } from 'vitest'
import { Fight } from '#fight/runtime/Fight'
import { playChapters } from './chapter'

afterEach(() => {
  vi.restoreAllMocks()
})

test('a newcomer meets the dragon in the fifth level, loses to him, and the fight is settled', async () => {
  const game = await playChapters({ settings: { dragon: true } })
  await game.begin(1)
  const isThere = () => Fight.inst.enemies.find(({ name }) => name === 'longWang')
  await game.fight(isThere)
  expect(Fight.inst.config.chapter.level).toBe(4)
  const onFail = vi.spyOn(Fight.inst.logic, 'onFail')
  await game.fight()
  expect(onFail.mock.calls).toEqual([[true]])
  expect(game.seen.settled).toMatchObject({ wave: 4 })
})
