// Fifteen hundred touches of somebody who doesn't read, while the service has a bad day, another device takes his account,
// and he closes the page and comes back as a season ends.
// More of them:   SEEDS=1-20 npx vitest run tests/whole/monkey.test.ts
import { afterEach, expect, test, vi } from 'vitest'
import { gb } from '#game/gb'
import { playMonkey } from './monkey'

const [first = 2, last = first] = (process.env['SEEDS'] ?? '2').split('-').map(Number)
const seeds = Array.from({ length: last - first + 1 }, (_, i) => first + i)
const ROUNDS = 5
const TOUCHES = 300 // in each

afterEach(() => void vi.restoreAllMocks())

test.each(seeds)('monkey %d breaks nothing, is never stuck, and pays once', async seed => {
  let game = await playMonkey(seed)
  const check = () => expect([game.errors(), game.twice]).toEqual([[], []])
  try {
    const before = await game.walk()
    for (let round = 0; round < ROUNDS; round++) {
      await game.touchAround(TOUCHES)
      check()
      if (round % 2) game = await game.reopen()
      await game.goHome()
      check()
      expect(gb.Fight.inst.fighting).toBe(game.home.pageChallenge!.fight.gjFightLoaded)
      const { believed, written } = await game.records()
      expect(believed).toEqual(written)
    }
    await game.walk()
    const after = await game.walk()
    // some of what a monkey opens is kept for the next time, but never twice
    expect(after.nodes).toBeLessThan(before.nodes * 1.2)
    expect(after.listeners).toBeLessThan(before.listeners * 1.4)
    expect(after.timers).toBeLessThan(before.timers + 10)
    const last = await game.walk()
    expect(last.moves).toBeLessThan(after.moves + 2) // a light turns where a task has just been done
    expect({ ...last, timers: 0, moves: 0 }).toEqual({ ...after, timers: 0, moves: 0 })
  } catch (error) {
    const log = game.log.filter(line => line.startsWith('error') && !line.includes('no prefab'))
    const stacks = game.errors().map(each => (each as Error).stack)
    const story = [...game.touches.slice(-40), `there is to read: ${game.seen()}`, ...log.slice(-10), ...stacks]
    throw new Error(`monkey ${seed}: ${error}\nafter\n${story.join('\n')}`, { cause: error })
  } finally {
    if (process.env['SEEDS']) console.info(`monkey ${seed} opened ${[...game.opened].sort().join(' ')}`)
  }
})
