import { afterEach, expect, test, vi } from 'vitest'
import { type Node, scene, storage } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { _PetBase } from '#fight/fighters/pets/_PetBase'
import { HitParam } from '#fight/runtime/combat/hits'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import type { Player } from '../../service/Player'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const view = (path: string): Node => scene.find(`Canvas/View/${path}`)!
const popup = (path: string): Node => kv.ui.popup.find(path)!
const camp = (path: string): Node => view(`FightWarPathView/UI/Preparation/${path}`)
const brief = () => gb.memory.getWarpathBrief()!
const BESIDE = { x: 375, y: 20 } // a popup
const CHALLENGE = 'Bottom/Challenge'

/** Before the warpath, with heroes of this level who have met every monster. */
async function playWarpath(level = 20, change: (player: Player) => unknown = () => {}) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(player => {
    const { info } = player
    for (const hero of info.hero.list) hero.level = level
    info.checkin.pop = false
    for (const monster of info.tujian.list) monster.state = 2
    return change(player)
  })
  const enter = async () => {
    void game.home.enterWarpath()
    await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.warpath, 10)
    await game.run(1)
  }
  return {
    ...game,
    enter,
    async challenge() {
      game.tap(camp(CHALLENGE))
      await game.until(() => Fight.inst.logic.levelStarted, 10)
      await game.run(1)
    },
    async close() {
      await game.until(() => view('WarpathSettleView')?.activeInTree, 120)
      await game.run(2)
      game.tap(view('WarpathSettleView/Content/Close/Button'))
      await game.run(1)
    },
    async back() {
      game.tap(camp('Bottom/Back'))
      await game.until(() => game.home.atHome, 10)
      await game.run(2)
      expect([view('FightWarPathView').active, Fight.inst.players]).toEqual([false, []])
    },
    team: () => Fight.inst.players.map(({ arguments: { id }, attribute: { hp, maxHp } }) => [id, hp === maxHp]),
  }
}
const slay = (id: string) => (Fight.inst.getPlayerByID(id) as _FighterBase).onDead(null, new HitParam())

test('two levels won, one lost, and home as it was', async () => {
  const game = await playWarpath()
  await game.enter()
  const team = game.team()
  expect(team).toHaveLength(4)
  const lead = () => Fight.inst.camera.preferDistance
  const before = lead()
  expect(game.seen()).toEqual(expect.arrayContaining(['第1关', '12', '挑战']))
  for (const [level, passes, coins] of [
    ['第2关', '11', '11'],
    ['第3关', '10', '23'],
  ] as const) {
    await game.challenge()
    expect(game.seen()).not.toContain('挑战')
    slay('02') // the next level finds him well again
    await game.close()
    expect(game.seen()).toEqual(expect.arrayContaining([level, passes, coins, '挑战']))
    expect([game.team(), Fight.inst.enemies]).toEqual([team, []])
    expect(lead()).toBe(before) // they stand where they stood on the screen
  }
  await game.challenge()
  slay('01')
  await game.until(() => game.seen().includes('这一关没守住'), 5)
  await game.close()
  expect([brief().level, brief().remain_pass, game.team()]).toEqual([3, 10, team])
  await game.back()

  await game.touch(game.tab(TabIndex.CHALLENGE), 3)
  expect([Fight.inst.type, Fight.inst.fighting]).toEqual([FightType.home, true])
  void game.home.beginChallenge(1)
  await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.barrier, 10)
})

test('what a pet gives for kills ends with the level', async () => {
  const game = await playWarpath(20, ({ info }) => {
    for (const pet of info.pet.pets) pet.pos = pet.id === '6' ? 0 : -1
  })
  await game.enter()
  const life = () => Fight.inst.players.map(({ attribute }) => Math.round(attribute.maxHp))
  const before = life()
  await game.challenge()
  const [fox] = Fight.inst.playerPets as _PetBase[]
  for (const target of Array(10).fill(Fight.inst.enemies[0])) fox!.onKillEnemy({ attacker: fox!, target })
  expect(life()[0]).toBeGreaterThan(before[0]!)
  slay('01')
  await game.close()
  expect([life(), fox!.petStatus.count]).toEqual([before, 0])
})

test('whoever leaves a level finds it as it was, and nothing is settled', async () => {
  const game = await playWarpath()
  await game.enter()
  await game.challenge()
  const asked: string[] = []
  game.service.meddle = command => {
    if (command !== 'heartbeat') asked.push(command)
    return undefined
  }
  for (const [button, stays] of [
    [1, true],
    [0, false],
  ] as const) {
    await game.touch(view('FightWarPathView/UI/Info/Pause'))
    expect(Fight.inst.pausing).toBe(true)
    await game.touch(popup('Dialog/Content/Buttons').children[button]!)
    expect([Fight.inst.pausing, Fight.inst.logic.levelStarted]).toEqual([false, stays])
    expect(game.heard()).toContain(`Audio/Music/${stays ? 'fight_bgm' : 'main_bgm'}`)
  }
  expect([asked, brief().level, Fight.inst.enemies]).toEqual([[], 1, []])
  await game.challenge() // it can be fought again
  await game.close()
  expect(brief().level).toBe(2)
})

test('a level that does not load brings the camp back; without an answer nothing moves', async () => {
  const game = await playWarpath()
  await game.enter()
  game.service.meddle = command =>
    command === 'warpath_begin_fight' ? { code: 1, msg: '不行', data: null } : undefined
  await game.touch(camp(CHALLENGE), 2)
  expect(game.seen()).toEqual(expect.arrayContaining(['第1关', '挑战']))

  game.service.meddle = undefined
  const load = vi.spyOn(gb.FightLoading.inst, 'loadUpcomingWarpathLevel')
  load.mockImplementationOnce(async () => {
    void view('FightWarPathView').get(UIBase)!.hide() // as the loader does
    return 'a picture is missing'
  })
  for (let i = 0; i < 3; i++) game.tap(camp(CHALLENGE))
  await game.run(3)
  expect([load.mock.calls.length, game.seen().includes('挑战')]).toEqual([1, true])
  await game.challenge()
})

test('a victory whose answer the line loses counts once', async () => {
  const game = await playWarpath()
  await game.enter()
  let asked = 0
  game.service.meddle = command => {
    if (command === 'warpath_end_fight' && !asked++) queueMicrotask(game.service.cut)
    return undefined
  }
  await game.challenge()
  await game.close()
  expect([asked, brief().level, brief().coin]).toEqual([2, 2, 11])
})

test('without heroes nobody sets out; whoever closes the page in the middle has lost nothing', async () => {
  const game = await playWarpath(20, ({ info }) => void (info.hero.groups[0] = ['', '', '', '']))
  await game.home.enterWarpath()
  await game.run(1)
  expect([game.home.atHome, game.seen().includes('先请一位英雄上阵吧')]).toEqual([true, true])

  await game.alter(({ info }) => void (info.hero.groups[0] = ['02', '', '', '']))
  await game.enter()
  await game.challenge()
  const kept = storage.get('tovr')!
  await playHome({ service: game.service, before: () => storage.set('tovr', kept) })
  expect(brief()).toMatchObject({ level: 1, remain_pass: 12 })
})

test('a sweep leads near the best level without a fight', async () => {
  const game = await playWarpath(20, ({ srv }) => {
    srv.warpath = { best: 10, ways: [], shelf: [], bought: {}, boughtForGood: {} }
  })
  await game.enter()
  expect(game.seen()).toEqual(expect.arrayContaining(['扫荡', '第1关']))
  await game.touch(camp(CHALLENGE))
  await game.touch(popup('Dialog/Content/Buttons').children[0]!)
  expect(brief().level).toBe(1)
  await game.touch(camp(CHALLENGE))
  await game.touch(popup('Dialog/Content/Buttons').children[1]!, 2)
  expect(game.seen()).toEqual(expect.arrayContaining(['扫荡到第8关', '116']))
  await game.close()
  expect(game.seen()).toEqual(expect.arrayContaining(['第9关', '挑战', '116']))
})

test('the camp leads to rewards, ranking and shop', async () => {
  const game = await playWarpath(20, ({ srv, info }) => {
    const shelf = ['1', '3', '5', '9']
    srv.warpath = { best: 14, ways: [], shelf, bought: { 3: 3 }, boughtForGood: {} }
    const own = info.activity.list.find(({ id }) => id === 'warpath')!
    Object.assign(own, { level: 15, coin: 300 })
  })
  await game.enter()
  await game.touch(camp('Top/First'))
  expect(game.seen()).toEqual(expect.arrayContaining(['第一次通过这一关时得到', '20']))
  game.tap(BESIDE)
  await game.run(1)
  await game.touch(camp('Top/Rank'))
  expect(game.seen()).toEqual(expect.arrayContaining(['征战排行', '第14关']))
  game.tap(BESIDE)
  await game.run(1)

  await game.touch(camp('Top/Exchange'))
  const goods = (i: number) => popup('WarpathShop/Content/List/view/content').children[i]!
  expect(game.seen()).toEqual(expect.arrayContaining(['第30关后开放', '第20关后开放', '已售完']))
  const look = (i: number, part: string) => goods(i).find(part)!.get(MultiStateNode)!.state
  expect([0, 1, 2, 3].map(i => look(i, 'Bg'))).toEqual([2, 2, 2, 0]) // only the last can be bought
  expect([1, 2].map(i => look(i, 'GoldType'))).toEqual([0, 2]) // gold of 8 and of 72 hours
  await game.touch(goods(0))
  await game.touch(goods(1))
  expect(game.popups()).toEqual(['WarpathShop'])
  await game.touch(goods(3))
  const buy = popup('WarpathExchangeConfirm/Content/Buttons/Buy')
  for (let i = 0; i < 3; i++) game.tap(buy)
  await game.until(() => game.popups().includes('OpenRewardBox'), 5)
  expect([brief().coin, game.popups().includes('RewardResult')]).toEqual([200, false])
  for (const name of game.popups().slice(1)) kv.ui.kill(kv.ui.popup, name)

  const { diamond } = gb.memory
  await game.touch(popup('WarpathShop/Content/Refresh'))
  await game.touch(popup('WarpathShopRefresh/Content/Buttons/Confirm'), 2)
  expect([diamond - gb.memory.diamond, game.popups()]).toEqual([20, ['WarpathShop']])
  expect(popup('WarpathShop/Content/List/view/content').children.length).toBe(9)
})

test('whoever is short of diamonds for other goods is led from the camp to the shop at home', async () => {
  const game = await playWarpath(20, ({ info }) => void (info.diamond = 0))
  await game.enter()
  await game.touch(camp('Top/Exchange'), 1)
  await game.touch(popup('WarpathShop/Content/Refresh'))
  await game.touch(popup('WarpathShopRefresh/Content/Buttons/Confirm'))
  await game.touch(popup('LackGoToShop/Content/Go'), 3)
  expect([game.home.atHome, game.home.getCurTabIndex(), game.pages()]).toEqual([true, TabIndex.SHOP, ['PageShop']])
  expect([game.popups(), view('FightWarPathView').active, Fight.inst.fighting]).toEqual([[], false, false])
})
