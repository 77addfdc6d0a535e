import { afterEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playOffers } from './offers'

afterEach(() => void vi.restoreAllMocks())

type Stage = Awaited<ReturnType<typeof playOffers>>
const VIEW = 'ReviveView'
const tap =
  (button: string, times = 1) =>
  ({ tap, node }: Stage) =>
    tap(node(`${VIEW}/${button}`), times)
const late =
  <T>(seconds: number, answer: T) =>
  () =>
    kv.util.delay(seconds).then(() => answer)

const paid = { info: { diamond: 70 } }

// what the player does, what the service says, the rules' orders and the commands that were sent
test.each<[string, (stage: Stage) => unknown, unknown, string[], string[]]>([
  ['nothing', () => {}, paid, ['fail'], []],
  ['gives up', tap('Close', 3), paid, ['fail'], []],
  ['watches a video', tap('Layout/Video', 3), paid, ['revive'], ['inc_ad_cnt']],
  ['pays, with an impatient finger', tap('Layout/Diamond', 5), paid, ['revive'], ['fight_diamond_revive']],
  ['pays over a slow line', tap('Layout/Diamond'), late(14, paid), ['revive'], ['fight_diamond_revive']],
  ['pays in vain', tap('Layout/Diamond'), null, ['fail'], ['fight_diamond_revive']],
  ['leaves the fight', () => kv.ui.kill(kv.ui.view, VIEW), paid, ['fail'], []],
])('the lord has fallen, and the player %s', async (_, act, answer, orders, sent) => {
  const stage = await playOffers()
  stage.answers['fight_diamond_revive'] = answer
  await stage.open(VIEW)
  await act(stage)
  await stage.game.run(15)
  expect(stage.rules.heard).toEqual(orders)
  expect(stage.asked).toEqual(sent)
  expect(kv.ui.getShowingByAny()).toEqual([])
})

test.each<[string, (stage: Stage) => unknown]>([
  [
    'a video that nobody sees to its end',
    stage => {
      Object.assign(stage.video, { seen: false, seconds: 20 })
      return tap('Layout/Video')(stage)
    },
  ],
  [
    'a payment that a slow line holds up',
    stage => {
      stage.answers['fight_diamond_revive'] = late(20, null)
      return tap('Layout/Diamond')(stage)
    },
  ],
  [
    'a treasure that a late key has opened',
    ({ rules }) => {
      rules.waitingForTreasureOpen = true
      void kv.util.delay(20).then(() => rules.onTreasureClose())
    },
  ],
  [
    'a broken line, without which a pass can’t pay',
    () => {
      const { isWsConnected } = vi.mocked(kv.network)
      isWsConnected.mockReturnValue(false)
      void kv.util.delay(20).then(() => isWsConnected.mockReturnValue(true))
    },
  ],
])('the count stands still during %s', async (_, hold) => {
  const stage = await playOffers()
  await stage.open(VIEW) // 0.6 s
  await hold(stage)
  await stage.game.run(30)
  expect(stage.rules.heard).not.toContain('fail')
  await stage.game.run(0.6)
  expect(stage.rules.heard).toContain('fail')
})

test('a tap on a card as the lord falls doesn’t give him up', async () => {
  const stage = await playOffers()
  await kv.ui.show(kv.ui.view, `Fight/UI/Views/${VIEW}`, VIEW)
  await tap('Close', 5)(stage)
  expect(stage.rules.heard).toEqual([])
  await stage.game.run(0.4)
  await tap('Close')(stage)
  expect(stage.rules.heard).toEqual(['fail'])
})

test('without enough diamonds nothing is asked for', async () => {
  const stage = await playOffers()
  gb.memory.refresh({ diamond: 1 })
  await stage.open(VIEW)
  await tap('Layout/Diamond')(stage)
  expect([stage.asked, stage.rules.heard]).toEqual([[], []])
  expect(stage.game.seen()).toContain('灵玉不够了')
})
