/*
 * Tests when the Six-Ears is drawn for the next level, and how the strength of a side is worked
 * out. The draw is tried both for players who have unlocked it, where luck decides, and for those
 * who haven't, where its first visit is fixed.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { EntityType } from '#fight/runtime/enums'
import { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { level, playRules } from '../../../../tests/whole/chapterRules'
import { stand } from '../../../../tests/whole/fighter'

afterEach(() => vi.restoreAllMocks())

describe('whether the Six-Ears comes in the next level', () => {
  // rates 0.2, 0.4, 0.7, 1 in levels 6, 11 and 16
  test.each([
    // level (from 1), failed draws, luck → failed draws, comes
    [11, 1, 0.4, 0, true],
    [11, 1, 0.41, 2, false],
    [11, 3, 1.1, 0, false], // after the last rate comes the first
    [10, 1, 0, 1, false],
  ])('level %d after %d draws, by %d', async (next, times, luck, after, comes) => {
    const { game, rules, fight } = await playRules()
    gb.memory.misc = { ...gb.memory.misc!, unlock_sys: [UnlockSystemType.LIUER] }
    // The draw adds 2 to the current level, which counts from 0: for level 11 it has to be 9.
    fight.config.chapter.level = next - 2
    fight.config.six_ears = { times, heroId: '' }
    // A draw equal to the rate still wins: after one failure the rate is 0.4, so 0.4 brings it and
    // 0.41 doesn't.
    game.dice(luck)
    expect(rules.calculateSixEars()).toEqual({ times: after, heroId: comes ? '02' : '' })
  })

  test.each([
    // fights before, dragon → the level of its first visit
    [0, false, 6],
    [1, false, 7],
    [1, true, 6],
  ])('for whom never saw it, after %d fights', async (fights, dragon, first) => {
    const { rules, fight } = await playRules()
    Object.assign(gb.memory, { tzCnt: fights, dragon })
    // Tries the neighbouring levels too, to show that it comes in exactly one.
    const levels = [5, 6, 7, 8].filter(next => {
      fight.config.chapter.level = next - 2
      return rules.calculateSixEars().heroId
    })
    expect(levels).toEqual([first])
  })
})

test('a side is as strong as its best three, a single great one counting less', async () => {
  const { rules } = await playRules([level()])
  const fighters = [100, 400, 900, 25].map(atk => stand(EntityType.Enemy, { attribute: { atk } }))
  // Index 1 is `atk`. The roots of the best three are 30, 20 and 10, their mean is 20, and the
  // result 400; the 25 is left out.
  expect(rules.getDynamicAttr(fighters)[1]).toBe(((10 + 20 + 30) / 3) ** 2)
  for (const fighter of fighters.slice(1)) fighter.killLogic()
  expect(rules.getDynamicAttr(fighters)[1]).toBe(100)
  // An empty side gives 0 and not a division by zero.
  expect(rules.getDynamicAttr([])[1]).toBe(0)
})
