import { afterEach, describe, expect, test, vi } from 'vitest'
import { AdReason } from '#app/telemetry/AdReason'
import { scene } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { receive } from '#game/ui/rewards'
import { playGame } from './start'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

const POPUP = 'Canvas/Popup/RewardResult'

test.each([
  // times that he sees, times that he got
  ['the service answers', () => undefined, 2, 2],
  ['the answer is lost with the connection', (cut: () => void) => void cut(), 1, 2],
  ['the service says nothing', () => new Promise<never>(() => {}), 1, 1],
])('a sweep is multiplied by a video, and the player goes on, when %s', async (_, reply, shown, got) => {
  const game = await playGame({ settings: { tests: true } })
  gb.Fight.inst.endForDingHao() // the idle one behind all this
  const ask = async <T>(answer: Promise<T>) => (await Promise.all([answer, game.run(0.2)]))[0]
  await ask(gb.Protocol.test('set_stage', { chapter: 2, wave: 0 }))
  const { gold } = gb.memory
  const swept = (await ask(gb.Protocol.stageSweep(1)))!
  game.service.meddle = command => (command === 'get_ad_double_rewards' ? reply(() => game.service.cut()) : undefined)

  const seen = vi.fn()
  void receive(swept, { multi: true, multiTimes: 2, reason: AdReason.SWEEP_MLUTI, param: { chapter: 1 } }).then(seen)
  await game.run(1)
  game.tap(`${POPUP}/Content/Bottom/Buttons/GetMulti`)
  await game.run(8)
  const cells = scene.find(POPUP)!.all(RewardCell)
  expect(cells.map(({ amount }) => Number(amount.text))).toEqual(swept.rewards.map(({ cnt }) => cnt * shown))
  expect(gb.memory.gold - gold).toBe(swept.rewards.find(({ type }) => type === 'gold')!.cnt * got)

  kv.ui.kill(kv.ui.popup, 'UnlockNewChapter') // home tells of the chapter that was set above
  game.tap({ x: 375, y: 100 })
  await game.run(0.1)
  expect(seen).toHaveBeenCalledTimes(1)
})

describe('when the answer is lost with the connection', () => {
  /** The first answer to this command. The player is back soon after. */
  const lose = async <T>(command: string, settings: object, act: () => Promise<T>) => {
    const game = await playGame({ settings })
    let times = 0
    game.service.meddle = asked => {
      if (asked === command && !times++) game.service.cut()
      return undefined
    }
    const [result] = await Promise.all([act(), game.run(8)])
    return { result, times }
  }

  test('what was bought is there once', async () => {
    let before = 0
    const buy = () => {
      before = gb.memory.jingshi
      return gb.SDKHelper.purchase('302')
    }
    const { result, times } = await lose('pay_client_notify', { payments: true }, buy)
    expect([result.code, times, gb.memory.jingshi - before]).toEqual([0, 2, 80])
    expect(result.data!.rewards).toContainEqual(expect.objectContaining({ type: 'jingshi', cnt: 80 }))
  })

  test('a pass that was spent still counts as a video', async () => {
    let before = 0
    const watch = async () => {
      gb.memory.refresh((await gb.Protocol.test('add_reward', { reward: { type: 'item', id: '3101', cnt: 2 } }))?.info)
      before = gb.memory.mgg
      return gb.SDKHelper.playVideoAd(AdReason.GUAJI)
    }
    const { result } = await lose('use_ignore_ad', { tests: true }, watch)
    expect([result, before > 0, before - gb.memory.mgg]).toEqual([true, true, 1])
  })
})
