import { afterEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { RewardEntry } from '#shared/reward'
import { playOffers } from './offers'

afterEach(() => void vi.restoreAllMocks())

type Stage = Awaited<ReturnType<typeof playOffers>>
const VIEW = 'TurnplateView'
const gold: RewardEntry = { type: 'gold', id: '', cnt: 5 }
const card: RewardEntry = { type: 'item', id: '1701', cnt: 3 }
const prizes = Array<RewardEntry>(8).fill(gold)
const won = (remain: number, target_rewards = [gold], boxes: unknown[] = []) => ({
  index: 3,
  remain,
  target_rewards,
  boxes,
})

async function play(result: unknown, info: unknown = { rewards: prizes, remain: 1 }) {
  const stage = await playOffers()
  Object.assign(stage.answers, { fight_get_spin_info: info, fight_open_spin: result })
  const callback = vi.fn()
  await stage.open(VIEW, [], callback)
  return { ...stage, callback }
}
const spin = ({ tap, node }: Stage, times = 1) => {
  const buttons = node(`${VIEW}/Action/Spin`).children
  return tap(buttons.find(({ active }) => active)!, times)
}
/** Whatever was won is shown for a while, and closed by a tap. */
const closePrize = async ({ game }: Stage) => {
  await game.until(() => kv.ui.popup.find('RewardResult'), 4)
  await game.run(0.7)
  game.tap({ x: 375, y: 100 })
  await game.run(0.2)
}
const closeBox = async ({ game }: Stage) => {
  await game.until(() => kv.ui.popup.find('OpenRewardBox'), 8)
  kv.ui.kill(kv.ui.popup, 'OpenRewardBox')
  await game.run(0.2)
}

test('the service names the slot that stops at the top, however often the player taps', async () => {
  const stage = await play(won(2))
  const wheel = stage.node(`${VIEW}/Turnplate/Inner`)
  await spin(stage, 4)
  await stage.game.run(2.2)
  expect(Math.floor(wheel.angle / 360)).toBe(3)
  expect(Math.abs((wheel.angle % 360) - 3 * 45)).toBeLessThanOrEqual(20)
  await closePrize(stage)
  expect(stage.asked.filter(command => command === 'fight_open_spin')).toHaveLength(1)
  // now it turns for videos
  expect(stage.callback).not.toHaveBeenCalled()
  expect(stage.game.seen()).toEqual(expect.arrayContaining(['再转一次', '返回']))
  Object.assign(stage.video, { seen: false })
  await stage.game.run(1)
  await spin(stage)
  await stage.game.run(1)
  expect(stage.asked.filter(command => command === 'fight_open_spin')).toHaveLength(1)
  await stage.tap(stage.node(`${VIEW}/Bottom/Back`), 3)
  expect(stage.callback).toHaveBeenCalledTimes(1)
})

test('who waits long for his prize may go back, and else the wheel turns late', async () => {
  for (const leaves of [true, false]) {
    const info = { diamond: 107 }
    const stage = await play(async () => {
      await kv.util.delay(12)
      return { ...won(0), info }
    })
    const back = stage.node(`${VIEW}/Bottom/Back`)
    await spin(stage)
    await stage.game.run(9)
    expect(back.active).toBe(false)
    await stage.game.run(1.5)
    await spin(stage) // is under way already
    expect([back.active, stage.callback.mock.calls.length]).toEqual([true, 0])
    if (leaves) await stage.tap(back)
    expect(stage.callback).toHaveBeenCalledTimes(leaves ? 1 : 0)
    await stage.game.run(2)
    if (!leaves) await closePrize(stage)
    await stage.game.run(2)
    expect([stage.callback.mock.calls.length, kv.ui.popup.find('RewardResult')]).toEqual([1, null])
    expect(gb.memory.diamond).toBe(107)
  }
})

test('a wheel that the player did not wait for keeps the next one from nobody', async () => {
  const stage = await play(won(0), () => kv.util.delay(40))
  await stage.game.run(11)
  await stage.tap(stage.node(`${VIEW}/Bottom/Back`))
  stage.answers['fight_get_spin_info'] = { rewards: prizes, remain: 1 }
  await stage.open(VIEW, [], vi.fn())
  expect(stage.node(`${VIEW}/Action/Spin/Free`).activeInTree).toBe(true)
})

test('who closed the page after the free turn finds the wheel as he left it', async () => {
  const answers = [[], prizes].map(rewards => ({ rewards, remain: 2 }))
  const stage = await play(won(1), () => answers.shift())
  await stage.game.run(0.5)
  expect(stage.game.seen()).toEqual(expect.arrayContaining(['再转一次', '返回']))
})

test.each([
  ['a box', 'OpenRewardBox', [{ id: '1001', rewards: [gold] }]],
  ['his prize', 'RewardResult', []],
])('a finger that taps on through %s turns the wheel for no video, but may after a while', async (_, name, boxes) => {
  const stage = await play(won(2, [gold], boxes))
  const { game, video } = stage
  const { x, y } = stage.node(`${VIEW}/Action/Spin`).worldPos
  const tap = async () => {
    game.press(x, y)
    game.lift()
    await game.run(0.2)
  }
  await tap()
  await game.until(() => kv.ui.popup.find(name), 8)
  while (kv.ui.popup.find(name)) await tap()
  for (let i = 0; i < 4; i++) await tap()
  expect(video.played).toBe(0)
  await game.run(0.5)
  await tap()
  expect(video.played).toBe(1)
})

const nothing = { ...won(0, []) }
test.each<[string, unknown, unknown, (stage: Stage) => unknown]>([
  ['no wheel comes', won(0), null, () => {}],
  ['all turns were taken before', won(0), { rewards: [], remain: 0 }, () => {}],
  ['no prize comes', null, undefined, spin],
  ['the last turn is over', won(0), undefined, async stage => [await spin(stage), await closePrize(stage)]],
  ['there was nothing to win', nothing, undefined, spin],
  [
    'the prize was boxes',
    won(
      0,
      [gold],
      [
        { id: '1001', rewards: [gold] },
        { id: '1001', rewards: [gold] },
      ],
    ),
    undefined,
    async stage => [await spin(stage), await closeBox(stage), await closeBox(stage)],
  ],
  ['no hero was chosen for a card', won(0, [card]), undefined, spin],
  ['the fight has ended', won(0), undefined, async stage => [await spin(stage), kv.ui.kill(kv.ui.view, VIEW)]],
])('the fight goes on, once, when %s', async (_, result, info, act) => {
  const stage = await play(result, info)
  gb.UIHelper = { ...gb.UIHelper, selectHeroCard: async () => '' }
  await act(stage)
  await stage.game.run(4)
  expect(stage.callback.mock.calls).toEqual([[]])
  expect(kv.ui.view.find(VIEW)?.active ?? false).toBe(false)
})
