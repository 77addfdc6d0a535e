import { afterEach, describe, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { NewbieStep } from '#game/constants'
import { gb } from '#game/gb'
import { playOffers } from './offers'

afterEach(() => void vi.restoreAllMocks())

type Stage = Awaited<ReturnType<typeof playOffers>>
type Way = (stage: Stage, view: string) => unknown

const three = ['35', '36', '37']

const tap =
  (button: string, times = 1): Way =>
  ({ tap, node }, view) =>
    tap(node(`${view}/${button}`), times)
const card =
  (index: number, times = 1): Way =>
  ({ tap, node }, view) =>
    tap(node(`${view}/Relics`).children.filter(({ active }) => active)[index]!, times)
const both =
  (...ways: Way[]): Way =>
  async (stage, view) => {
    for (const way of ways) await way(stage, view)
  }
const wait =
  (seconds: number): Way =>
  ({ game }) =>
    game.run(seconds)
const taken: Way = (_, view) => kv.ui.kill(kv.ui.view, view)
const hidden: Way = (_, view) => kv.ui.hide(kv.ui.view, view)
const videos =
  (seen: boolean, seconds = 0.5): Way =>
  ({ video }) =>
    void Object.assign(video, { seen, seconds })

describe('an offer ends once, and tells what was taken', () => {
  test.each<[string, unknown, string, Way, unknown[]]>([
    ['RelicView', three, 'a card', card(1), [['36']]],
    ['RelicView', three, 'a card, five times', card(0, 5), [['35']]],
    ['RelicView', [], 'nothing on offer', wait(0), [[]]],
    ['RelicView', three, 'something else', taken, [[]]],
    ['RelicView', three, 'code', hidden, [[]]],
    ['StartGiftView', three, 'a card', card(0), [['35']]],
    ['StartGiftView', three, 'a video', both(tap('AllButton', 3), wait(1)), [three]],
    ['StartGiftView', ['35'], 'a video for a single one', both(tap('AllButton'), wait(1)), [['35']]],
    [
      'StartGiftView',
      three,
      'a card after a video that nobody watched',
      both(videos(false), tap('AllButton'), wait(1), card(1)),
      [['36']],
    ],
    [
      'BonusView',
      ['34', '108'],
      'a late video, during which a card was tapped',
      both(videos(true, 15), tap('AllButton'), card(0), wait(16)),
      [['34', '108']],
    ],
    ['BonusView', ['34'], 'its end during a video', both(videos(true, 5), tap('AllButton'), taken, wait(6)), [[]]],
    ['DecisionView', '35', 'the deal', tap('Right/Container/Confirm', 3), [0, '35']],
    ['DecisionView', '35', 'no deal', tap('Right/Container/GiveUp'), [-1, '']],
    ['DecisionView', '', 'nothing on offer', wait(0), [-1, '']],
    ['AdRelicView', '35', 'a video', both(tap('Right/Container/Claim', 3), wait(1)), [0, '35']],
    ['AdRelicView', '35', 'the way back', tap('Bottom/Back', 2), [-1, '']],
    [
      'AdRelicView',
      '35',
      'a late video, during which the player wanted to leave',
      both(videos(true, 15), tap('Right/Container/Claim'), tap('Bottom/Back'), wait(16)),
      [0, '35'],
    ],
  ])('%s with %j, by %s', async (view, offer, _, way, answer) => {
    const stage = await playOffers()
    const callback = vi.fn()
    await stage.open(view, offer, callback)
    await way(stage, view)
    await stage.game.run(0.1)
    expect(callback.mock.calls).toEqual([answer])
    expect(kv.ui.getShowingByAny()).toEqual([])
    expect(stage.asked.filter(command => command === 'inc_ad_cnt').length).toBeLessThanOrEqual(1)
  })
})

describe('the choice of relics', () => {
  test('can be renewed by a video, again and again', async () => {
    const stage = await playOffers()
    const draws = [['38'], ['39', '106']]
    Object.assign(stage.rules, { selectRelicsByType: () => draws.shift()! })
    const callback = vi.fn()
    await stage.open('RelicView', ['35', '36', '37'], callback)
    for (const _ of [1, 2]) {
      await stage.tap(stage.node('RelicView/Refresh'), 2)
      await stage.game.run(1)
    }
    const { relic } = gb.Database
    expect(stage.game.seen()).toEqual(expect.arrayContaining(['39', '106'].map(id => relic.getName(id))))
    expect(stage.game.seen()).not.toContain(relic.getName('35'))
    expect([stage.video.played, callback.mock.calls.length]).toEqual([2, 0])
  })

  test('has the relic in its middle that beginners are led to; the second brings a hero instead', async () => {
    const stage = await playOffers()
    const showNewbieHero3 = vi.fn()
    Object.assign(stage.rules, { showNewbieHero3 })
    gb.memory.refresh({ tz_cnt: 0, newbie: { step: NewbieStep.FIGHT, sub_step: 0, data: {} } })
    const chosen = []
    for (const level of [0, 1]) {
      stage.fight.config.chapter.level = level
      const callback = vi.fn()
      await stage.open('RelicView', ['35', '36', '37'], callback)
      expect(stage.node('RelicView/Refresh').active).toBe(false)
      await stage.game.run(0.4)
      stage.game.tap({ x: 375, y: 667 })
      await stage.game.run(0.1)
      chosen.push(callback.mock.calls.flat(2))
    }
    expect([chosen, showNewbieHero3.mock.calls.length]).toEqual([[['01'], []], 1])
  })
})
