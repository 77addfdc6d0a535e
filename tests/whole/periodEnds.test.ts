import { expect, test } from 'vitest'
import { clock, type Node, scene } from '#engine'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type {} from '#home/idle/FastGuaji'
import type {} from '#modes/demonKing/MowangPrepare'
import type {} from '#modes/pass/TiaozhanJinquan'
import type {} from '#shop/TiliDialog'
import * as data from '../../data/tables'
import type { Player } from '../../service/Player'
import { periodEnd } from '../../service/player/days'
import { Tables } from '../../service/Tables'
import { playHome } from './home'

const EVERY = 210 // days hold a whole number of each activity's periods
const at = (path: string): Node => kv.ui.popup.find(path)!

/** At home, so many seconds before all periods end, or only those of so many days. */
async function playBefore(seconds: number, change: (player: Player) => unknown = () => {}, days = EVERY) {
  let ahead = 0
  const game = await playHome({
    now: () => clock.wall() + ahead * 1000,
    settings: { tester: true },
    before() {
      const today = clock.wall() / 1000
      ahead = periodEnd(today, days, new Tables(data.tables, data.hash)) - today - seconds
    },
  })
  await game.alter(change)
  return game
}

test('what was done to a demon king who leaves during the fight brings the points of his own ranking', async () => {
  const game = await playBefore(10, ({ info }) => {
    for (const hero of info.hero.list) hero.level = 60
  })
  void openPopup('MowangPrepare')
  await game.run(1)
  const king = gb.memory.getCurMowangId()
  await game.touch(at('MowangPrepare/Low/Buttons/Challenge'), 0)
  await game.until(() => kv.ui.view.find('MoWangSettleView')?.activeInTree, 90)
  await game.run(5)
  const shown = kv.ui.view.find('MoWangSettleView/Content/Scene/Kings')!.children.filter(({ active }) => active)
  expect(shown.map(({ name }) => name)).toEqual([king])
  expect(game.seen()).toContain('第一名！')
  game.tap('Canvas/View/MoWangSettleView/Content/Close')
  await game.until(() => at('MowangPrepare/Low/Buttons/Challenge').activeInTree, 10)
  await game.run(1)
  expect(gb.memory.getCurMowangId()).not.toBe(king)
  expect(game.seen()).toContain('还没有挑战过')
  expect(gb.memory.activityData.mwjs).toMatchObject({ id: king, rank: 0, score: 300 })
})

test('a demon king who comes while the player looks at the one before shows himself, and can be fought', async () => {
  const game = await playBefore(10, ({ info }) => {
    for (const activity of info.activity.list) activity.remain = 0
  })
  void openPopup('MowangPrepare')
  await game.run(1)
  const name = () => gb.Database.mowang.getName(gb.memory.getCurMowangId()!)!
  const before = name()
  expect(game.seen()).toEqual(expect.arrayContaining([before, '挑战次数+1']))
  await game.run(10)
  await game.play(() => game.popups().length === 1) // the new day's check-in came over it
  expect(name()).not.toBe(before)
  expect(game.seen()).toEqual(expect.arrayContaining([name(), '挑战']))
})

test('a week that ends in the camp of the warpath is seen before anybody fights', async () => {
  const game = await playBefore(10, ({ srv, info }) => {
    srv.warpath = { best: 7, ways: [], shelf: [], bought: {}, boughtForGood: {} }
    info.activity.list.find(({ id }) => id === 'warpath')!.level = 8
  })
  void game.home.enterWarpath()
  await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.warpath, 9)
  await game.run(10)
  expect(game.seen()).toEqual(expect.arrayContaining(['第8关', '挑战']))
  game.tap(scene.find('Canvas/View/FightWarPathView/UI/Preparation/Bottom/Challenge')!)
  await game.run(2)
  expect(game.seen()).toEqual(expect.arrayContaining(['第1关', '扫荡']))
})

test.each([
  ['FastGuaji/Content/Buttons/Ad/Button', () => openPopup('FastGuaji'), () => gb.memory.gold],
  ['TiliDialog/Content/Ad', () => openPopup('TiliDialog', true), () => gb.memory.tili],
])('%s counts the new day’s videos, though its popup was opened the day before', async (button, open, has) => {
  const game = await playBefore(10, ({ info, srv }) => {
    Object.assign(srv.today, { fast_guaji_cnt: 99, tili_buy_cnt: 99 })
    info.tili = 0
  })
  void open()
  await game.run(1)
  const before = has()
  await game.touch(at(button))
  expect([has(), game.seen().includes('今天的次数用完了，明天再来吧')]).toEqual([before, true])
  await game.run(9)
  await game.play(() => game.popups().length === 1) // the new day's check-in came over it
  await game.touch(at(button), 3)
  expect(has()).toBeGreaterThan(before + 20)
})

test('a calendar that stood open for two nights doesn’t come once more when its gift has been taken', async () => {
  const game = await playBefore(10)
  await game.run(12)
  expect(game.popups()).toEqual(['Checkin'])
  await game.hide(86400)
  await game.run(1)
  const touched = await game.play(() => !game.popups().length)
  expect(touched).toContain('Checkin/Content/Get')
  await game.run(9)
  expect(game.popups()).toEqual([])
})

/** The shop of the warpath with one thing on sale, and the week ends below it. */
async function shopOverWeek(touchFirst = async (_: Awaited<ReturnType<typeof playBefore>>) => {}) {
  const game = await playBefore(20, ({ srv, info }) => {
    srv.warpath = { best: 50, ways: [], shelf: ['3'], bought: {}, boughtForGood: {} }
    info.activity.list.find(({ id }) => id === 'warpath')!.coin = 5000
  })
  void game.home.enterWarpath()
  await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.warpath, 9)
  await game.run(2)
  await game.touch(scene.find('Canvas/View/FightWarPathView/UI/Preparation/Top/Exchange')!)
  await touchFirst(game)
  await game.run(20)
  return game
}
const shelf = () => at('WarpathShop/Content/List/view/content').children

test('goods of the warpath that went with the week make way for the new ones as soon as one is asked for', async () => {
  const game = await shopOverWeek(({ touch }) => touch(shelf()[0]!))
  await game.touch(at('WarpathExchangeConfirm/Content/Buttons/Buy'))
  expect([game.seen().includes('已经卖完了'), shelf().length]).toEqual([true, 9])
  await game.touch(at('WarpathExchangeConfirm/Content/Buttons/Cancel'))
  const { coin } = gb.memory.getWarpathBrief()!
  await game.touch(shelf()[8]!)
  await game.touch(at('WarpathExchangeConfirm/Content/Buttons/Buy'))
  expect(gb.memory.getWarpathBrief()!.coin).toBeLessThan(coin!)
})

test.each([
  ['before', false],
  ['below', true],
])(
  'goods that a new week brings %s the question about other ones cost nothing, and later ones do',
  async (_, isAsked) => {
    const ask = ({ touch }: Awaited<ReturnType<typeof playBefore>>) => touch(at('WarpathShop/Content/Refresh'))
    const game = await shopOverWeek(isAsked ? ask : undefined)
    if (!isAsked) await ask(game)
    const { diamond } = gb.memory
    const confirm = () => game.touch(at('WarpathShopRefresh/Content/Buttons/Confirm'))
    await confirm()
    expect([gb.memory.diamond, game.popups(), shelf().length]).toEqual([diamond, ['WarpathShop'], 9])
    await ask(game)
    await confirm()
    expect(gb.memory.diamond).toBeLessThan(diamond)
  },
)

test('a question about a level of the pass buys none of the next season’s', async () => {
  const game = await playBefore(10, ({ info }) => {
    Object.assign(info, { diamond: 1000 })
  })
  void openPopup('TiaozhanJinquan')
  await game.run(1)
  game.tap(at('TiaozhanJinquan').first(VirtualList)!.scrollView!.content!.find('Track/Progress/Divider/Buy')!)
  await game.run(1)
  expect(game.popups()).toContain('Dialog')
  await game.run(12)
  const { diamond } = gb.memory
  await game.play(() => !game.popups().includes('Dialog'))
  expect([gb.memory.diamond >= diamond, gb.memory.tiaozhanJinquan!.level]).toEqual([true, 0])
})

const MAZE_OVER = '新一轮迷宫开始了，从第1层再出发吧。'

test('a maze that ends says so before the player pays for anything in it', async () => {
  const game = await playBefore(20)
  void game.home.enterMaze()
  await game.until(() => kv.custom.mazePanel && !kv.custom.showingLoading, 15)
  void openPopup('MazeAddJingli')
  await game.run(20)
  expect(game.seen()).toContain(MAZE_OVER)
  await game.play(() => game.home.atHome)
})

test('energy of the maze is for sale again with a new day, also for a player who has stayed there', async () => {
  const game = await playBefore(20, ({ srv }) => void (srv.today['mg_buy_jingli'] = 99), 1)
  void game.home.enterMaze()
  await game.until(() => kv.custom.mazePanel && !kv.custom.showingLoading, 15)
  await game.run(20)
  await game.touch(kv.custom.mazePanel!.status.node.find('Jingli')!)
  const { jingli } = gb.mazeLogic.detailData!
  await game.touch(at('MazeAddJingli/Content/Buttons/Ad'), 3)
  expect(gb.mazeLogic.detailData!.jingli).toBeGreaterThan(jingli)
})

test('three keys of a maze still open their boxes after its end', async () => {
  const game = await playBefore(20)
  await gb.Protocol.mazeGetDetail()
  const player = (await game.service.players.find(gb.memory.playerId))!
  Object.assign(player.srv.maze!.runs[0]!, { key: 3, energy: 2 }) // more is due soon
  await game.service.players.store(player)
  void game.home.enterMaze()
  await game.until(() => at('MazeKeyBox')?.activeInTree, 15)
  await game.hide(3600)
  void kv.custom.mazePanel!.status.animIncJingli(1) // what was found before arrives
  await game.run(5)
  const touched = await game.play(() => game.seen().includes(MAZE_OVER))
  expect(touched.at(-1)).toBe('MazeKeyBox/Bottom/Refuse') // without a key left
  await game.play(() => game.home.atHome)
})
