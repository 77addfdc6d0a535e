// What is on its way while a fight is being started, and would lie over it.
import { afterEach, expect, test, vi } from 'vitest'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { startAnew } from '#game/connection/Push'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { receive } from '#game/ui/rewards'
import type { PlayerInfo } from '#shared/player'
import { EggSlot } from '#shop/EggSlot'
import { loseAnswer } from './badLine'
import { playHome } from './home'
import { enterBounty, meetKing } from './ways'

afterEach(() => void vi.restoreAllMocks())

const inChapter = () => Fight.inst.fighting && Fight.inst.type === FightType.barrier

test('while a chapter is being started no tap opens anything, and what was on its way closes', async () => {
  const game = await playHome()
  game.service.meddle = command => (command === 'fight_stage_begin' ? (kv.util.delay(1) as never) : undefined)
  game.late('Home/Popup/SelectChapter', 1.5)
  await game.touch('Middle/PageChallenge/Chapter/Image', 0.2)
  await game.touch(game.CHALLENGE, 0.2)
  const { x, y, w, h } = game.at('Middle/PageChallenge/Guaji/Treasure').worldRect()
  game.tap({ x: x + w / 2, y: y + h / 2 })
  await game.until(inChapter, 10)
  await game.run(3)
  expect([game.popups(), game.home.isStarting]).toEqual([[], false])
})

test.each<[string, FightType, (game: Awaited<ReturnType<typeof playHome>>) => unknown]>([
  ['a chapter', FightType.barrier, game => game.touch(game.CHALLENGE, 0)],
  ['the maze', FightType.migong, game => void game.home.enterMaze()],
])('what comes only when the player is in %s closes at once', async (_, type, enter) => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(() => {})
  game.late('Home/Popup/JunshiLevel', 4)
  await game.touch('TopAttr/Level/Button', 0.2)
  await enter(game)
  await game.until(() => Fight.inst.fighting && Fight.inst.type === type, 3)
  await game.run(5)
  expect(game.popups()).not.toContain('JunshiLevel')
})

test.each<[string, (game: Awaited<ReturnType<typeof playHome>>) => unknown]>([
  ['a chapter', game => game.touch(game.CHALLENGE, 0)],
  ['the demon king', meetKing],
])('what was paid for just before is seen before the fight of %s', async (_, enter) => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void (info.diamond = 1000))
  const { service } = game
  await game.touch(game.tab(TabIndex.SHOP))
  loseAnswer(service, 'shop_buy_egg', () => {
    service.down = true
    service.cut()
  })
  await game.touch(game.home.middle.first(EggSlot)!.part('Ten'))
  await game.touch(game.tab(TabIndex.CHALLENGE))
  await enter(game)
  service.down = false
  await game.run(20)
  expect([game.popups().at(-1), game.home.atHome]).toEqual(['OpenPetEgg', true])
  await game.play(() => !game.home.atHome, {}, 60)
})

test('what a pass was spent for on a broken line is seen before the chapter that was begun meanwhile', async () => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void (info.mgg = 1))
  const { service } = game
  service.meddle = command => (command === 'guaji_get_fast_rewards' ? (kv.util.delay(0.3) as never) : undefined)
  await game.touch('Middle/PageChallenge/FastGuaji')
  service.down = true
  service.cut()
  await game.touch(kv.ui.popup.find('FastGuaji/Content/Buttons/Ad/Button')!)
  game.tap({ x: 375, y: 30 })
  await game.run(0.5)
  await game.touch(game.CHALLENGE)
  service.down = false
  await game.run(10)
  expect([game.popups(), game.home.atHome]).toEqual([['RewardResult'], true])
  await game.play(inChapter, {}, 10)
})

test('a chapter waits for the last of several boxes, and for the rewards after them', async () => {
  const game = await playHome()
  const rewards = [{ type: 'gold' as const, id: '', cnt: 5 }]
  const boxes = [1, 2].map(() => ({ id: '1003', rewards }))
  const opened: string[] = []
  kv.event.on(kv.event.BEFORE_UI_SHOW, ({ name }) => void opened.push(name))
  void receive({ boxes, rewards })
  await game.run(0.3)
  void game.home.beginChallenge(1)
  while (game.home.atHome) {
    game.tap({ x: 375, y: 300 })
    await game.run(0.7)
  }
  const expected = ['OpenRewardBox', 'OpenRewardBox', 'RewardResult', 'FightLoadingView']
  expect(opened.filter(name => expected.includes(name))).toEqual(expected)
})

test('a bounty waits for what was paid for at home and comes late', async () => {
  const game = await playHome({ settings: { tester: true } })
  game.service.meddle = command => (command === 'sjsl_begin' ? (kv.util.delay(1) as never) : undefined)
  await enterBounty(game)
  void receive({ boxes: [{ id: '1003', rewards: [{ type: 'gold', id: '', cnt: 5 }] }] })
  await game.run(8)
  expect([game.popups(), Fight.inst.fighting]).toEqual([['OpenRewardBox'], false])
  while (game.popups().length) {
    game.tap({ x: 375, y: 300 })
    await game.run(0.7)
  }
  await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.shangjin, 5)
})

test.each<[popup: string, command: string, happens: (info: PlayerInfo) => unknown]>([
  ['Checkin', 'checkin_mark_poped', info => (info.checkin.pop = true)],
  ['OpenRewardBox', 'hero_get_pass_give', info => (info.hero.pass_give = ['07'])],
  ['JunshiUpgradeNotice', 'junshi_up_level_query', info => (info.junshi.exp = gb.Database.junshi_level.getLevelExp(3))],
  ['UnlockNewChapter', '', info => (info.wave = 20)],
])('%s waits until the player is back from a chapter', async (popup, command, happens) => {
  const game = await playHome()
  await game.alter(({ info }) => void (info.checkin.pop = false))
  game.service.meddle = sent => (sent === command ? (kv.util.delay(1) as never) : undefined)
  game.late(`Home/Popup/${popup}`, 1)
  const player = (await game.service.players.find(gb.memory.playerId))!
  happens(player.info)
  await game.service.players.store(player)
  gb.memory.refresh(await gb.Protocol.getMyInfo())
  await game.run(0.3)
  await game.touch(game.CHALLENGE, 0)
  await game.until(inChapter, 10)
  await game.run(3)
  expect(game.popups()).toEqual([])
  void Fight.inst.end()
  await game.run(3)
  await game.play(() => game.home.atHome, {}, 10)
  await game.run(2)
  expect(game.popups()).toEqual([popup])
})

test('what comes while a fight is refused is told right after, as after a chapter', async () => {
  const game = await playHome()
  const refusal = () => kv.util.delay(0.5).then(() => ({ code: 1, msg: '等一下' }))
  game.service.meddle = command => (command === 'warpath_enter_battle' ? (refusal() as never) : undefined)
  void game.home.enterWarpath()
  await game.run(0.2)
  gb.memory.refresh({ wave: 20 })
  await game.run(0.2)
  expect(game.popups()).toEqual([])
  await game.run(1)
  expect(game.popups()).toEqual(['UnlockNewChapter'])
})

test('what comes while the demon king does not load is told above his door, not below it', async () => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void Object.assign(info, { chapter: 10, wave: 5 }))
  game.broken('Fight/UI/Views/FightMoWangView')
  await meetKing(game)
  await game.run(0.05)
  gb.memory.refresh({ wave: 20 })
  await game.run(1)
  expect(game.popups()).toEqual(['MowangPrepare', 'UnlockNewChapter'])
})

test('who has to log in anew while the maze loads is at home: it moves, and a chapter begins and goes on', async () => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(() => {})
  game.late('Home/Popup/MazePanel', 8)
  void game.home.enterMaze()
  await game.run(1)
  void startAnew()
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 5)
  expect([Fight.inst.type, Fight.inst.fighting]).toEqual([FightType.home, true])
  await game.touch(game.CHALLENGE, 10)
  expect([inChapter(), game.home.atHome]).toEqual([true, false])
})

test('no chapter begins by an impatient tap as the ranking above its button has closed', async () => {
  const game = await playHome({ settings: { tester: true } })
  await game.touch('Middle/PageChallenge/Right/Rank')
  const { x, y } = kv.ui.popup.find('StageRank/Content/Confirm')!.worldPos
  for (const pause of [0.2, 0.25, 1]) {
    game.press(x, y)
    game.lift()
    await game.run(pause)
  }
  expect([game.home.atHome, game.popups()]).toEqual([true, []])
  await game.touch(game.CHALLENGE, 2)
  expect(game.home.atHome).toBe(false)
})
