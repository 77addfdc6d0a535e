// Two thousand touches of somebody who doesn't read, while the service has a bad day.
// More of them:   SEEDS=1-20 npx vitest run tests/whole/monkey.test.ts
import { afterEach, expect, test, vi } from 'vitest'
import { gb } from '#game/gb'
import { playMonkey } from './monkey'

const [first = 2, last = first] = (process.env['SEEDS'] ?? '2').split('-').map(Number)
const seeds = Array.from({ length: last - first + 1 }, (_, i) => first + i)
const ROUNDS = 5
const TOUCHES = 400 // in each

afterEach(() => void vi.restoreAllMocks())

test.each(seeds)('monkey %d breaks nothing, is never stuck, and pays once', async seed => {
  const game = await playMonkey(seed)
  try {
    const before = await game.walk()
    for (let round = 0; round < ROUNDS; round++) {
      await game.touchAround(TOUCHES)
      await game.goHome()
      expect(game.errors()).toEqual([])
      expect(game.twice).toEqual([])
      expect(gb.Fight.inst.fighting).toBe(game.home.pageChallenge!.fight.gjFightLoaded)
      const { believed, written } = await game.purses()
      expect(believed).toEqual(written)
    }
    await game.walk()
    const after = await game.walk()
    // some of what a monkey opens is kept for the next time, but never twice
    expect(after.nodes).toBeLessThan(before.nodes * 1.2)
    expect(after.listeners).toBeLessThan(before.listeners * 1.4)
    expect(after.timers).toBeLessThan(before.timers + 10)
    expect({ ...(await game.walk()), timers: 0 }).toEqual({ ...after, timers: 0 })
  } catch (error) {
    const log = game.log.filter(line => line.startsWith('error') && !line.includes('no prefab'))
    const story = [...game.touches.slice(-40), `there is to read: ${game.seen()}`, ...log.slice(-10)]
    throw new Error(`monkey ${seed}: ${error}\nafter\n${story.join('\n')}`, { cause: error })
  } finally {
    if (process.env['SEEDS']) console.info(`monkey ${seed} opened ${[...game.opened].sort().join(' ')}`)
  }
})
