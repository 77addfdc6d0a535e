import { afterEach, expect, test, vi } from 'vitest'
import { Node } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { EventId, TabIndex, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { revealPets } from '#game/ui/revealPets'
import type { PlayerInfo } from '#shared/player'
import { playHome } from '../../../tests/whole/home'

afterEach(() => void vi.restoreAllMocks())

const systems = Array.from({ length: UnlockSystemType.PET_SHOP_TAB }, (_, i) => i + 1)

/** At home, with a service that will tell of something new. */
async function playNews() {
  const game = await playHome()
  return {
    ...game,
    /** What a fight has changed, and the way home that tells of it. */
    async change(by: (info: PlayerInfo) => unknown): Promise<void> {
      const player = (await game.service.players.find(gb.memory.playerId))!
      by(player.info)
      await game.service.players.store(player)
      await game.home.backToHome()
      await game.run(1)
    },
  }
}

test('a hero whom a chapter has promised steps out of a box, also when the first request fails', async () => {
  const game = await playNews()
  game.service.meddle = command => (command === 'hero_get_pass_give' ? { code: 1, msg: '等一下' } : undefined)
  await game.change(info => (info.hero.pass_give = ['07']))
  expect(game.popups()).toEqual([])
  game.service.meddle = undefined
  await game.run(6)
  expect([game.popups(), game.seen().includes(gb.Database.hero.getName('07'))]).toEqual([['OpenRewardBox'], true])
  await game.play(() => !game.popups().length, {}, 20)
  expect([gb.memory.isHeroUnlocked('07'), gb.memory.heroData.pass_give]).toEqual([true, []])
})

test('what a fight has done for the pass is told last, and never across a present', async () => {
  const game = await playNews()
  await game.alter(({ info }) => (info.tzjq.entry = true))
  const notice = () => kv.ui.getShowingByNode(kv.ui.loading)
  const move = () => {
    const moved = structuredClone(gb.memory.tiaozhanJinquan!)
    moved.daily_tasks.find(({ next, lock, open }) => !next && !lock && !open)!.cnt = 1
    gb.UIHelper.tryPopupTzjqTasks('ZhuyeQita', () => {}, moved)
  }
  game.home.atBattle = true
  move()
  await game.change(info => (info.wave = 20))
  expect([game.popups(), notice(), gb.memory.selectedChapter]).toEqual([['UnlockNewChapter'], [], 2])
  game.tap('Canvas/Popup/UnlockNewChapter/Close')
  await game.run(0.5)
  expect([game.popups(), notice()]).toEqual([[], ['PopupJinquanTask']])

  await game.run(5)
  move()
  void revealPets([{ uid: '1', id: '1', level: 1, grade: 1, subGrade: 0, pos: -1, red: 0 }])
  await game.run(2)
  expect([game.popups(), notice()]).toEqual([['UnlockNewPet'], []])
  await game.play(() => !game.popups().length)
  await game.run(0.5)
  expect(notice()).toEqual(['PopupJinquanTask'])

  // a new chapter doesn't wait for it
  await game.change(info => Object.assign(info, { chapter: 2, wave: 20 }))
  expect(game.popups()).toEqual(['UnlockNewChapter'])
})

test('a new chapter is announced when a late result has been closed, not above it', async () => {
  const game = await playNews()
  await gb.MiscHelper.showSettled({ chapter: 1, wave: 5, exp: 0, add_exp: 0, new: false, rank: 0, rewards: [] })
  gb.memory.refresh({ wave: 20 })
  await game.run(1)
  expect(game.popups()).toEqual([])
  await game.play(() => game.popups().includes('UnlockNewChapter'), {}, 5)
})

/** As after some fights, without the calendar: it would come first. */
const open = (info: PlayerInfo) => {
  info.misc.vip.entry = info.tzjq.entry = info.xrcj.entry = true
}

test('what has opened is announced once, and its button can be seen from then on', async () => {
  const game = await playNews()
  const button = (name: string) => game.at(`Middle/PageChallenge/Left/${name}`)
  await game.change(open)
  const told: string[] = []
  for (const name of ['Xrcj', 'Jinquan']) {
    expect([game.popups(), button(name).opacity]).toEqual([['UnlockSystem'], 1])
    told.push(...game.seen().filter(text => ['新手任务', '挑战令'].includes(text)))
    game.tap('Canvas/Popup/UnlockSystem/Cover')
    await game.run(1.5)
    expect(button(name).opacity).toBe(255)
  }
  expect([told, game.popups()]).toEqual([['新手任务', '挑战令'], []])
  await game.change(() => {})
  expect(game.popups()).toEqual([])
})

test('a button that was announced without a line stays in sight, and is announced no second time', async () => {
  const game = await playNews()
  await game.change(info => (info.misc.vip.entry = info.xrcj.entry = true))
  game.service.down = true
  game.service.cut()
  game.tap('Canvas/Popup/UnlockSystem/Cover')
  await game.run(3)
  game.service.down = false
  await game.run(3)
  for (const _ of ['first', 'later']) {
    await game.change(() => {})
    expect([game.at('Middle/PageChallenge/Left/Xrcj').opacity, game.popups()]).toEqual([255, []])
  }
  const { info } = (await game.service.players.find(gb.memory.playerId))!
  expect(info.misc.unlock_sys).toContain(UnlockSystemType.NEWBIE_ACHIEVE)
})

test('without its popup a new button is there all the same', async () => {
  const game = await playNews()
  game.broken('Home/Popup/UnlockSystem')
  await game.change(open)
  await game.run(1)
  for (const name of ['Xrcj', 'Jinquan']) expect(game.at(`Middle/PageChallenge/Left/${name}`).opacity).toBe(255)
})

/** Stands in for popups of other systems, until it is closed. */
function stub(name: string) {
  const shown: unknown[] = []
  let open: Node | null = null
  const { show } = kv.ui
  const { exists } = kv.res
  vi.spyOn(kv.res, 'exists').mockImplementation(
    (path, kind) => path.endsWith(`/${name}`) || exists.call(kv.res, path, kind),
  )
  vi.spyOn(kv.ui, 'show').mockImplementation(async (parent: any, path: any, view: any, ...args: any[]) => {
    if (view !== name) return show.call(kv.ui, parent, path, view, ...args)
    shown.push(args[0])
    open = new Node(name)
    open.parent = parent
    return open.add(UIBase)
  })
  return { shown, close: () => open!.destroy() }
}

test.each<[string, (info: PlayerInfo) => unknown, object]>([
  ['Checkin', info => (info.checkin.pop = true), {}],
  ['Cirilibao', info => (info.misc.crlb = { et: info.create_time + 1e5, got: false, pop: false, tz: 9 }), {}],
  ['JunshiUpgradeNotice', info => (info.junshi.exp = gb.Database.junshi_level.getLevelExp(3)), { level: 3 }],
  ['VipResult', info => (info.misc.vip.level = 2), { fromLevel: 0, toLevel: 2 }],
  [
    'GuajiSpeedChange',
    info => {
      open(info)
      Object.assign(info, { tz_cnt: 2, wave: 20, misc: { ...info.misc, unlock_sys: systems } })
    },
    { fromGold: expect.any(Number) },
  ],
])('%s opens by itself, and only once', async (name, happens, args) => {
  const game = await playNews()
  const popup = stub(name)
  await game.change(happens)
  await game.play(() => !game.popups().includes('UnlockNewChapter')) // a new chapter comes first
  await game.run(0.6)
  expect(popup.shown).toEqual([expect.objectContaining(args)])
  await game.change(() => {})
  expect(popup.shown).toHaveLength(1)
  popup.close()
  await game.change(() => {})
  expect([popup.shown.length, gb.EventHub.instance.running]).toEqual([1, null])
})

test("the calendar waits until a new level's present has been seen", async () => {
  const game = await playNews()
  await game.change(info => {
    info.checkin.pop = true
    info.junshi.exp = gb.Database.junshi_level.getLevelExp(3)
  })
  game.tap('Canvas/Popup/JunshiUpgradeNotice/Content/Buttons/Get')
  await game.run(1)
  expect(game.popups()).toEqual(['RewardResult'])
  await game.play(() => game.popups().includes('Checkin'), {}, 5)
  expect(game.popups()).toEqual(['Checkin'])
})

test.each<[string, (info: PlayerInfo) => unknown]>([
  ['Checkin', info => (info.checkin.pop = true)],
  ['Cirilibao', info => (info.misc.crlb = { et: info.create_time + 1e5, got: false, pop: false, tz: 9 })],
])('%s stays when the player just taps a tab as it opens', async (name, happens) => {
  const game = await playNews()
  await game.alter(({ info }) => happens(info))
  void game.home.backToHome()
  while (!kv.ui.popup.find(name)) await game.run(0.02)
  const { x, y } = game.tab(TabIndex.SHOP).worldPos
  game.press(x, y)
  game.lift()
  await game.run(1)
  expect(game.popups()).toEqual([name])
})

test.each([
  ['who follows its guide', true],
  ['nobody who turns away', false],
])('a mode that has opened waits for %s', async (_, follows) => {
  const game = await playNews()
  stub('PageActivity')
  const guide = vi.spyOn(gb.HomeNewbie.instance, 'tryActivityTab')
  guide.mockImplementation(() => void gb.NewbieHelper.showNewbieAtNode(game.tab(TabIndex.ACTIVITY), ''))
  const { MAZE } = UnlockSystemType
  await game.change(({ misc, activity }) => {
    misc.unlock_sys = systems.filter(type => type !== MAZE)
    activity.list.find(({ id }) => id === 'mgtx')!.lock = false
  })
  expect([game.popups(), game.seen().includes('云海迷宫')]).toEqual([['UnlockSystem'], true])
  game.tap('Canvas/Popup/UnlockSystem/Cover')
  await game.run(9)
  expect([guide.mock.calls, !!gb.EventHub.instance.running]).toEqual([[['mgtx']], true])
  if (follows) kv.event.emit(EventId.UNLOCK_ACTIVITY)
  void gb.NewbieHelper.hideNewbie()
  await game.run(1)
  expect([gb.memory.isSysUnlockPoped(MAZE), gb.EventHub.instance.running]).toEqual([follows, null])
  await game.change(() => {})
  expect(game.popups()).toEqual([])
})
