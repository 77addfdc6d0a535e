import { afterEach, describe, expect, test, vi } from 'vitest'
import { type Node, scene } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playHome } from '../../../tests/whole/home'

afterEach(() => void vi.restoreAllMocks())

const HOUR = 3600
const at = (path: string): Node => kv.ui.popup.find(path)!
const closeResult = () => at('RewardResult/Content/RewardList')

/** Has been away for two hours; the chest fills by 30 gold and 6 experience a minute. */
async function comeBack(hours = 2) {
  const game = await playHome()
  await game.alter(({ info, srv }) => {
    Object.assign(info, { chapter: 4, wave: 3, gold: 0, diamond: 60 })
    info.gj.bt -= hours * HOUR
    srv.levelPaid = 60
  })
  return game
}

test('the chest tells what it holds, is emptied, and begins anew', async () => {
  const game = await comeBack()
  await game.touch('Middle/PageChallenge/Guaji/Treasure')
  const { gold_speed } = gb.memory.guajiData!
  expect(gold_speed).toBeGreaterThan(0)
  expect(game.seen().join()).toMatch(/已挂机 ?02:00:0\d/)
  await game.touch(at('Guaji/Content/Buttons/Get'))
  expect([gb.memory.gold, game.popups()]).toEqual([Math.floor(gold_speed * 120), ['RewardResult']])
  await game.touch(closeResult())
  await game.play(() => !game.popups().length) // its experience has lifted the advisor

  await game.touch('Middle/PageChallenge/Guaji/Treasure')
  await game.touch(at('Guaji/Content/Buttons/DoubleGet'))
  expect([game.popups(), game.seen().includes('宝箱还是空的，过一会儿再来吧')]).toEqual([['Guaji'], true])

  // the phone lay there overnight
  const { gold } = gb.memory
  await game.hide(8 * HOUR)
  await game.run(1)
  await game.touch(at('Guaji/Content/Buttons/DoubleGet'), 2)
  expect(gb.memory.gold - gold).toBeGreaterThanOrEqual(2 * Math.floor(gold_speed * 8 * 60))
})

test('a chest that is tapped a few times is opened, and its rewards can still be doubled', async () => {
  const game = await comeBack()
  const { x, y } = game.at('Middle/PageChallenge/Guaji/Treasure').worldPos
  for (let i = 0; i < 5; i++) {
    game.press(x, y)
    game.lift()
    await game.run(0.15)
  }
  expect([gb.memory.gold, game.popups()]).toEqual([0, ['Guaji']])
})

test('a chest that can’t be looked into closes itself', async () => {
  const game = await comeBack()
  game.service.meddle = command => (command === 'guaji_calc_rewards' ? { code: 1, msg: '等一下' } : undefined)
  await game.touch('Middle/PageChallenge/Guaji/Treasure')
  expect(game.popups()).toEqual([])
})

describe('fast idling', () => {
  test('is free for videos until they are used up, then costs diamonds until those are short', async () => {
    const game = await comeBack()
    await game.alter(({ info }) => {
      info.gj.ks = true
      info.diamond = 25
    })
    await game.touch('Middle/PageChallenge/FastGuaji')
    expect(game.seen()).toEqual(expect.arrayContaining(['马上拿走120分钟的挂机奖励', '今日剩余2次，VIP 1每日3次']))
    for (const _ of [1, 2]) {
      await game.touch(at('FastGuaji/Content/Buttons/Ad/Button'), 2)
      await game.touch(closeResult())
    }
    const { gold } = gb.memory
    await game.touch(at('FastGuaji/Content/Buttons/Ad/Button'))
    expect([gb.memory.gold, game.seen().includes('今天的次数用完了，明天再来吧')]).toEqual([gold, true])

    await game.touch(at('FastGuaji/Content/Buttons/Diamond/Button'))
    expect([gb.memory.gold, gb.memory.diamond]).toEqual([(gold * 3) / 2, 5])
    await game.touch(closeResult())
    await game.touch(at('FastGuaji/Content/Buttons/Diamond/Button'))
    expect(game.popups()).toEqual(['FastGuaji', 'LackGoToShop'])
    await game.touch(at('LackGoToShop/Cover'))
    expect(game.popups()).toEqual(['FastGuaji'])
    await game.touch(at('FastGuaji/Content/Buttons/Diamond/Button'))
    await game.touch(at('LackGoToShop/Content/Go'))
    expect(game.popups()).toEqual([])
  })

  test('is free once more when its last video has brought the next VIP level', async () => {
    const game = await comeBack()
    await game.alter(({ info }) => {
      info.gj.ks = true
      info.ad_cnt = gb.Database.vip.need(1).ad_cnt - 2
    })
    await game.touch('Middle/PageChallenge/FastGuaji')
    for (const left of ['今日剩余1次，VIP 1每日3次', '今日剩余1次，VIP 2每日4次', '今日剩余0次，VIP 2每日4次']) {
      await game.touch(at('FastGuaji/Content/Buttons/Ad/Button'), 2)
      expect(game.popups()).toEqual(['FastGuaji', 'RewardResult'])
      await game.play(() => game.popups().length === 1)
      expect(game.seen()).toContain(left)
    }
  })
})

test.each([
  ['both', { fromGold: 0.75, toGold: 0.84, fromExp: 2, toExp: 3 }, [80, 0], ['0.75/分', '0.84/分', '2/分', '3/分']],
  [
    'experience alone, which keeps the second place',
    { fromGold: 18, toGold: 18, fromExp: 2, toExp: 3 },
    [-80],
    ['2/分', '3/分'],
  ],
  ['neither', { fromGold: 18, toGold: 18, fromExp: 2, toExp: 2 }, [], []],
])('the notice that the chest fills faster: %s', async (_, speeds, above, rates) => {
  const game = await comeBack(0)
  void kv.ui.show(kv.ui.loading, 'Home/Popup/GuajiSpeedChange', 'GuajiSpeedChange', speeds)
  await game.run(1)
  const notice = scene.find('Canvas/Loading/GuajiSpeedChange')
  const anchor = notice?.find('Anchor')?.y ?? 0
  expect((notice?.children ?? []).filter(({ name }) => name === 'Temp').map(({ y }) => y - anchor - 20)).toEqual(above)
  expect(game.seen().filter(text => text.endsWith('/分'))).toEqual(rates)
  await game.run(2)
  expect(scene.find('Canvas/Loading/GuajiSpeedChange')).toBeNull()
})
