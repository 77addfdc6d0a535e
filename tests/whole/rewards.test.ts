import { afterEach, expect, test, vi } from 'vitest'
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
