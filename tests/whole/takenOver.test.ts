// Another device takes the account over while a fight loads.
import { afterEach, expect, test, vi } from 'vitest'
import { scene } from '#engine'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { startAnew } from '#game/connection/Push'
import { SaveKey } from '#game/constants'
import { gb } from '#game/gb'
import { receive } from '#game/ui/rewards'
import type {} from '#modes/maze/MazePanel'
import type { SavedFight } from '#shared/fight'
import { asked, connect } from '../../service/client'
import { playHome } from './home'
import { enterBounty, meetKing, meetRival } from './ways'

afterEach(() => void vi.restoreAllMocks())

type Game = Awaited<ReturnType<typeof playHome>>

/** The service remembers a chapter that was left. */
async function goOn(game: Game): Promise<void> {
  await game.touch(game.CHALLENGE, 4)
  game.service.meddle = command => (command === 'reconnect' ? { code: 1, msg: '' } : undefined)
  game.service.cut()
  await game.until(() => kv.ui.popup.find('Dialog'), 10)
  await game.run(1)
  game.service.meddle = undefined
  game.tap(kv.ui.popup.find('Dialog/Content/Buttons')!.children[1]!)
}

/** He confirms the notice, and starts again. */
async function takeBack(game: Game): Promise<void> {
  game.tap(kv.ui.alert.find('Dialog/Content/Buttons')!.children.find(({ active }) => active)!)
  await game.until(() => game.seen().includes('开始守关'), 5)
  await game.run(1)
  expect(game.heard()).toEqual(['Audio/UI/bg_intro_soul'])
  game.tap(kv.custom.loadingPanel.node.find('FloatMiddle/Start')!)
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
}

const OFFER = ['Dialog'] // to go on with the chapter

test.each<[string, (game: Game) => Promise<void>, string[]?]>([
  ['a bounty trial', enterBounty],
  ['the demon king', meetKing],
  ['the arena', meetRival],
  ['the warpath', async game => void game.home.enterWarpath()],
  ['the maze', async game => void game.home.enterMaze()],
  ['a chapter', game => game.touch(game.CHALLENGE, 0), OFFER],
  ['an interrupted chapter', goOn, OFFER],
])('on the way to %s: who comes back finds just his home', async (_, enter, popups = []) => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void (info.checkin.pop = false))
  await enter(game)
  await game.until(() => kv.custom.showingLoading, 5)
  const { starts } = game
  gb.Push.dispatch('dinghao', {})
  await game.until(() => game.seen().includes('开始守关'), 5)
  await game.run(1)
  game.tap(kv.custom.loadingPanel.node.find('FloatMiddle/Start')!)
  await game.until(() => game.starts > starts && !kv.custom.showingLoading, 10)
  await game.run(2)
  expect([game.popups(), Fight.inst.type, Fight.inst.fighting]).toEqual([popups, FightType.home, true])
})

test.each<[string, string, (game: Game) => unknown]>([
  ['the maze', 'Home/Popup/MazePanel', game => game.home.enterMaze()],
  ['the cards of a bounty', 'Fight/UI/Views/BountyCardSelectView', game => game.home.sjslBegin()],
])('%s would come only now that the player has his home back: it stays away', async (_, path, enter) => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void (info.checkin.pop = false))
  game.late(path, 4)
  void enter(game)
  await game.run(1)
  void startAnew()
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
  await game.run(5)
  const views = kv.ui.view.children.flatMap(({ active, name }) => (active ? name : []))
  expect([game.home.atHome, views, Fight.inst.type]).toEqual([true, ['Home'], FightType.home])
  await game.touch(game.CHALLENGE, 4)
  expect(Fight.inst.type).toBe(FightType.barrier)
})

test('the next level of the warpath is loading: its camp stays away, too', async () => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void (info.checkin.pop = false))
  void game.home.enterWarpath()
  await game.play(() => Fight.inst.type === FightType.warpath && Fight.inst.logic.levelStarted)
  Fight.inst.logic.getReadyForNextLevel(false) // he leaves the level
  await game.run(1)
  game.tap('Canvas/View/FightWarPathView/UI/Preparation/Bottom/Challenge')
  await game.run(0.5)
  void startAnew()
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
  await game.run(2)
  expect(kv.ui.view.children.flatMap(({ active, name }) => (active ? name : []))).toEqual(['Home'])
})

test.each([
  ['a chapter that is lost below the notice can still be gone on with', false, () => kv.ui.popup.find('Dialog')],
  ['a chapter that is won below the notice is won', true, () => kv.ui.view.find('SettleView')],
  ['a first fight that ends below the notice has led home', false, () => Fight.inst.type === FightType.home, true],
])('%s', async (_, win, shown, tutorial = false) => {
  const game = await playHome({ settings: { tester: !tutorial, tutorial } })
  if (!tutorial) {
    await game.alter(({ info }) => void (info.checkin.pop = false))
    await game.touch(game.CHALLENGE, 4)
  }
  gb.Push.dispatch('dinghao', {})
  await game.run(1)
  void Fight.inst.end(win, true)
  await game.run(2)
  await takeBack(game)
  await game.until(shown, 8)
})

test('a chapter that was left on the other device is offered as soon as home shows', async () => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => void (info.checkin.pop = false))
  const other = await connect(game.service)
  const { info } = await other.ask('login', { ...asked, uuid: kv.storage.get<string>(SaveKey.UUID)! })
  await other.ask('fight_stage_begin', { chapter: 1 })
  await game.service.players.take(info.player_id, async () => {
    const player = (await game.service.players.find(info.player_id))!
    player.srv.fight!.saved = { chapter: { chapter: 1, level: 3 } } as SavedFight
    await game.service.players.store(player)
  })
  await game.until(() => kv.ui.alert.find('Dialog'), 5)
  await game.run(1)
  await takeBack(game)
  await game.run(0.2)
  expect(game.popups()).toEqual(['Dialog'])
})

test('who opens boxes: what would come after them stays away', async () => {
  const game = await playHome()
  const rewards = [{ type: 'gold' as const, id: '', cnt: 5 }]
  const box = { id: '1003', rewards }
  const shown = receive({ boxes: [box, box], rewards })
  await game.run(1)
  expect(game.popups()).toEqual(['OpenRewardBox'])
  void startAnew()
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
  await shown
  expect(game.popups()).toEqual([])
  void receive({ boxes: [box] })
  await game.run(1)
  expect(game.popups()).toEqual(['OpenRewardBox'])
})

test('a chapter that waits until a box is unwrapped never begins when the player has to log in anew', async () => {
  const game = await playHome()
  void receive({ boxes: [{ id: '1003', rewards: [{ type: 'gold', id: '', cnt: 5 }] }] })
  await game.run(1)
  void game.home.beginChallenge(1)
  await game.run(1)
  expect([game.popups(), game.home.isStarting]).toEqual([['OpenRewardBox'], true])
  void startAnew()
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
  await game.run(3)
  expect([game.home.atHome, game.home.isStarting, Fight.inst.type]).toEqual([true, false, FightType.home])
})

test('who has to log in anew while he comes home from a fight gets there', async () => {
  const game = await playHome()
  await game.touch(game.CHALLENGE, 4)
  void Fight.inst.end(false, true, false)
  game.service.meddle = command => (command === 'get_my_info' ? (kv.util.delay(0.3) as never) : undefined)
  void gb.FightLoading.inst.backToHome(() => game.home.backToHome())
  await game.run(0.2)
  void startAnew()
  await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
  expect([game.home.atHome, Fight.inst.type]).toEqual([true, FightType.home])
})

test.each([0, 0.1])(
  'who has to log in anew %d s after he went to the next floor of the maze sees his home',
  async wait => {
    const game = await playHome({ settings: { tester: true } })
    void game.home.enterMaze()
    await game.run(5)
    void kv.custom.mazePanel!.changeFloor(gb.mazeLogic.detailData!)
    await game.run(wait)
    void startAnew()
    await game.until(() => game.starts === 2 && !kv.custom.showingLoading, 10)
    await game.run(1)
    expect([game.home.atHome, scene.find('Canvas/Loading/FightLoadingView')?.activeInTree]).toEqual([true, false])
  },
)
