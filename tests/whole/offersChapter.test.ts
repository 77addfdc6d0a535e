import { afterEach, expect, test, vi } from 'vitest'
import { type Node, storage } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { HitParam } from '#fight/runtime/combat/hits'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playHome } from './home'
import { playScreen } from './screen'

afterEach(() => {
  vi.restoreAllMocks()
  vi.unstubAllGlobals()
})

type Aim = (view: Node) => Node | null | undefined
const active: Aim = ({ children }) => children.find(node => node.active)
const closedChest = (view: Node) =>
  view.find('Center/Layout')!.children.find(box => box.find('Container/Close')!.active)

/** What a player taps who takes whatever he can get. */
const offers: Record<string, Aim> = {
  StartGiftView: view => view.find('AllButton'),
  NewMonsterView: view => view.find('Mask'),
  RelicView: view => active(view.find('Relics')!),
  TurnplateView: view => active(view.find('Action/Spin')!),
  AdRelicView: view => view.find('Right/Container/Claim'),
  BonusView: view => view.find('AllButton'),
  DecisionView: view => view.find('Right/Container/Confirm'),
  BoxSelectionView: view =>
    ['Video', 'Close'].map(name => view.find(`Bottom/${name}`)!).find(node => node.active) ?? closedChest(view),
}
/** And how he closes what he got. */
const popups: Record<string, Aim> = {
  CardSelection: view => active(view.find('Content/List')!.first('VirtualList')!.node.find('view/content')!),
  RewardResult: view => view.find('Cover'),
  OpenRewardBox: view => view,
}

/** A chapter whose offers open as in the game, and who takes whatever lies there; false when there was nothing. */
async function beginChapter() {
  let dice = 7
  const random = () => (dice = (dice * 16807) % 2147483647) / 2147483647
  const game = await playScreen({ random })
  vi.mocked(kv.ui.show).mockRestore()
  const seen = new Set<string>()
  const touch = (layer: Node, ways: Record<string, Aim>) => {
    for (const [name, aim] of Object.entries(ways)) {
      const view = layer.find(name)
      const target = view?.active && aim(view)
      if (!target) continue
      seen.add(name)
      const { x, y, w, h } = target.worldRect()
      game.press(x + w / 2, y + h / 2)
      game.lift()
      return true
    }
    return false
  }
  const take = () => touch(kv.ui.popup, popups) || touch(kv.ui.view, offers)
  gb.memory.refresh({ tz_cnt: 10 }) // beginners are not offered everything
  await kv.custom.home!.hide()
  await game.begin()
  return { ...game, seen, take }
}

test('all offers of a chapter are taken by touches, and its result leads home', async () => {
  const game = await beginChapter()
  await game.fight(() => {
    game.take()
    return kv.ui.view.find('SettleView')?.active
  }, 1500)
  expect([...game.seen]).toEqual(expect.arrayContaining(Object.keys(offers)))
  expect(Fight.inst.config.treasure.closed).toBe(true)
  await game.run(3)
  game.tap('Canvas/View/SettleView/Content/Buttons/Claim/Body')
  await game.run(3)
  expect([kv.custom.home!.atHome, kv.ui.view.find('SettleView')!.active]).toEqual([true, false])
})

test('a treasure that a broken line has kept away comes in the next level', async () => {
  const game = await beginChapter()
  const { logic, config } = Fight.inst
  await game.fight(() => !game.take() && logic.levelStarted)
  config.treasure.keys = 2
  logic.gotKey({ x: 0, y: 0, z: -18 })
  game.service.down = true
  game.service.cut()
  await game.fight(() => !game.take() && !logic.waitingForTreasureOpen)
  game.service.down = false
  await game.fight(() => kv.ui.view.find('BoxSelectionView')?.active || void game.take())
  expect([config.chapter.level, config.treasure.keys, Fight.inst.pausing]).toEqual([1, 3, true])
})

test('a key that is found while the treasure opens comes with the next level', async () => {
  const game = await beginChapter()
  const { logic, config } = Fight.inst
  await game.fight(() => !game.take() && logic.levelStarted)
  config.treasure.keys = 2
  for (const z of [-18, -12]) {
    logic.gotKey({ x: 0, y: 0, z })
    await game.run(2)
  }
  await game.fight(() => kv.ui.view.find('BoxSelectionView')?.active, 10)
  expect([config.treasure.keys, logic.keyToCome]).toEqual([3, true])
})

test('a treasure that was put off comes also after the page was closed', async () => {
  let game = await playHome({ settings: { tester: true } })
  void game.home.beginChallenge(3)
  await game.play(() => Fight.inst.logic?.levelStarted && Fight.inst.type === FightType.barrier)
  Fight.inst.logic.putOffTreasure()
  await game.play(() => Fight.inst.config.chapter.level === 1)
  const kept = storage.get('tovr')!
  game = await playHome({ service: game.service, before: () => storage.set('tovr', kept) })
  await game.play(() => kv.ui.view.find('BoxSelectionView')?.activeInTree)
  expect([Fight.inst.config.chapter.level, Fight.inst.config.treasure.keys]).toEqual([1, 3])
})

test('the free turn of the wheel waits for the line', async () => {
  const game = await playHome({ settings: { tester: true }, random: () => 0.45 }) // the wheel stops at seven diamonds
  const { diamond } = gb.memory
  void game.home.beginChallenge(3)
  await game.play(() => gb.Fight.inst.config.chapter.level === 4 && gb.Fight.inst.logic.levelFinished)
  const { service } = game
  service.down = true
  service.cut()
  const spin = () => kv.ui.view.find('TurnplateView/Action/Spin/Free')
  await game.play(() => spin()?.activeInTree)
  await game.run(30)
  service.down = false
  await game.run(2)
  service.down = true
  service.cut()
  await game.touch(spin()!, 30)
  service.down = false
  await game.play(() => !kv.ui.view.find('TurnplateView')!.activeInTree)
  expect(gb.memory.diamond).toBe(diamond + 7)
})

test('diamonds that the wheel has just brought pay for a revival', async () => {
  const game = await playHome({ settings: { tester: true }, random: () => 0.45 }) // the wheel stops at seven diamonds
  await game.alter(({ info }) => void (info.diamond = gb.Database.fight_config.getReviveDiamond() - 5))
  void game.home.beginChallenge(3)
  const isTurning = () => kv.ui.view.find('TurnplateView')?.activeInTree
  await game.play(isTurning)
  await game.play(() => !isTurning())
  const { lord } = Fight.inst
  ;(lord as _FighterBase).onDead(null, new HitParam())
  await game.until(() => kv.ui.view.find('ReviveView')?.activeInTree, 10)
  await game.run(1.5) // the next level's curtain has gone up
  await game.touch(kv.ui.view.find('ReviveView/Layout/Diamond')!, 2)
  expect([lord!.isAlive(), gb.memory.diamond]).toEqual([true, 2])
})
