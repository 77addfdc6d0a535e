// How hard the first chapters are, by the real fight. All chapters, and players who grow: tests/bench/life.bench.ts
import { afterEach, expect, test, vi } from 'vitest'
import { gb } from '#game/gb'
import { playChapters } from './chapter'
import { fightAs } from './players'

afterEach(() => void vi.restoreAllMocks())

test('careless players win the first chapter, and the fourth only when their heroes have grown', async () => {
  const game = await playChapters({ settings: { tests: true } })
  const first = await fightAs('careless', game, 1)
  expect(first.wave).toBe(20)
  expect(first.minutes).toBeGreaterThan(3.5)
  expect(first.minutes).toBeLessThan(5.5)

  await Promise.all([gb.Protocol.test('set_stage', { chapter: 4, wave: 0 }), game.run(0.2)])
  const { heroData, junshiData } = gb.memory
  gb.memory.refresh({ junshi: { ...junshiData, exp: gb.Database.junshi_level.getLevelExp(9) } }) // comes by itself
  expect((await fightAs('careless', game, 4)).wave).toBeLessThan(20)
  gb.memory.refresh({ hero: { ...heroData, list: heroData.list.map(hero => ({ ...hero, level: 12 })) } })
  expect((await fightAs('careless', game, 4)).wave).toBe(20)
})

test('who saves his water loses the first halfway', async () => {
  const game = await playChapters()
  await game.begin()
  await game.fight(undefined, 900, true)
  expect(game.seen.settled!.wave).toBeGreaterThan(5)
  expect(game.seen.settled!.wave).toBeLessThan(16)
})
