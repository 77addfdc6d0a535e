/*
 * Plays a level of a two-level chapter to its end and checks what the player is offered before the
 * state is saved. The helper `offers` fells the enemies, lets a given answer stand in for the
 * views, waits for the first message and hands back what was opened, sent and held. Around it the
 * tests cover which views open and in what order, answers that are missing or doubled, a view that
 * throws, and a decision paid with hit points.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { gb } from '#game/gb'
import { level, playRules, wave } from '../../../../tests/whole/chapterRules'

afterEach(() => vi.restoreAllMocks())

type Change = Parameters<typeof level>[1]
/** What the player sees in a level, and what he then holds. */
async function offers(change: Change, fights: number, answer?: (offer: any, done: (...a: any[]) => void) => void) {
  const { game, fight, opened, views, sent, hero } = await playRules([level([wave()], change), level()])
  // `tzCnt` holds the fights before this one, so `fights` counts the current one too; the video
  // relic depends on that number.
  gb.memory.tzCnt = fights - 1
  // Without an answer the views stay as `playRules` left them, and the test below relies on that
  // for an offer that can't be shown.
  if (answer)
    for (const name of ['RelicView', 'AdRelicView', 'BonusView', 'DecisionView', 'TurnplateView']) views[name] = answer
  // Goes over a copy, because `removeEnemy` changes the roster while the kills are still being
  // awaited.
  for (const enemy of [...fight.enemies]) void enemy.kill().then(() => fight.removeEnemy(enemy))
  await game.until(() => sent.length, 6)
  return { opened, sent, relics: fight.config.relics.length, config: fight.config, hero }
}

describe('after a level', () => {
  test.each<[string, Change, number, string[]]>([
    ['nothing', {}, 9, []],
    ['a choice', { relic: 1 }, 9, ['RelicView']],
    ['a choice, then the wheel', { relic: 1, turnplate: 1 }, 9, ['RelicView', 'TurnplateView']],
    ['a relic for a video in its place', { relic: 1, ad_relic: 1 }, 9, ['AdRelicView']],
    ['none for a video in the first fights', { relic: 1, ad_relic: 1 }, 2, ['RelicView']],
  ])('%s', async (_, change, fights, expected) => {
    // A list is answered with its first id. The video relic comes as a single id and is therefore
    // declined with -1, which is why only 'RelicView' leaves a relic behind.
    const { opened, sent, relics } = await offers(change, fights, (offer, done) =>
      done(Array.isArray(offer) ? offer.slice(0, 1) : -1),
    )
    expect([opened, sent]).toEqual([expected, ['fight_stage_save']])
    expect(relics).toBe(expected.includes('RelicView') ? 1 : 0)
  })
  test('an offer that can’t be shown is none, and a second answer counts for nothing', async () => {
    expect(await offers({ relic: 1, turnplate: 1 }, 9)).toMatchObject({ relics: 0, sent: ['fight_stage_save'] })
    // Answers with the first id and at once with the second; one relic held means that the second
    // was dropped.
    const twice = (offer: string[], done: (ids: string[]) => void) => [offer[0]!, offer[1]!].forEach(id => done([id]))
    expect(await offers({ relic: 1 }, 9, twice as never)).toMatchObject({ relics: 1, sent: ['fight_stage_save'] })
  })
  test('a view that fails is reported, and closed', async () => {
    const fail = () => {
      throw new Error('no such picture')
    }
    // A level without waves ends with nobody to kill.
    const { game, fight, views, sent } = await playRules([level([], { relic: 1 }), level()])
    views['RelicView'] = fail
    await game.until(() => sent.length, 6)
    expect(game.errors()).toHaveLength(1)
    expect([fight.config.relics, sent]).toEqual([[], ['fight_stage_save']])
  })
})

test('a decision costs everybody hit points', async () => {
  // 0 is the choice that accepts; anything else would leave `decision` and the relics as they
  // were.
  const accept = (id: string, done: (choice: number, id: string) => void) => done(0, id)
  const { config, hero } = await offers({ type: 2 }, 9, accept as never)
  expect(config).toMatchObject({ decision: 1, relics: [{}] })
  const share = gb.Database.fight_config.getDecisionHpReduce()
  expect(hero.shown).toContain(`-${100 * share}%`)
})
