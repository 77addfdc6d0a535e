import { afterEach, expect, test, vi } from 'vitest'
import { storage } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type {} from '#modes/demonKing/MowangPrepare'
import type {} from '#modes/demonKing/MowangRank'
import type { Player } from '../../service/Player'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const at = (path: string) => kv.ui.popup.find(path)!
const brief = () => gb.memory.findActivityById('mwtz')!
const CHALLENGE = 'MowangPrepare/Low/Buttons/Challenge'

/** Before the demon king. */
async function playKing(change: (player: Player) => unknown = () => {}) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(change)
  void openPopup('MowangPrepare')
  await game.run(1)
  return game
}
type Game = Awaited<ReturnType<typeof playKing>>

async function meet(game: Game): Promise<void> {
  await game.touch(at(CHALLENGE), 0)
  await game.until(() => Fight.inst.fighting && Fight.inst.type !== 0, 10)
}

test.each([
  ['time is up', false],
  ['the lord falls', true],
])('from his door until %s, and back there', async (_, falls) => {
  const game = await playKing()
  expect(game.seen()).toEqual(expect.arrayContaining(['熔岩魔王', '还没有挑战过', '剩余次数 12/12']))
  await meet(game)
  await game.run(5)
  if (falls) (Fight.inst.lord as _FighterBase).onDead(null, new HitParam())
  await game.until(() => kv.ui.view.find('MoWangSettleView')?.activeInTree, 70)
  await game.run(5)
  game.tap('Canvas/View/MoWangSettleView/Content/Close')
  await game.until(() => at(CHALLENGE).activeInTree, 10)
  await game.run(2)
  const dmg = kv.util.numberWithCommas(brief().dmg!)
  expect(game.seen()).toEqual(expect.arrayContaining([dmg, '剩余次数 11/12']))
  await game.touch(at('MowangPrepare/Low/Buttons/Rank'))
  expect(game.seen().filter(text => text === dmg)).toHaveLength(brief().rank! < 6 ? 3 : 2) // among the others, too
})

test.each([
  [-1, ['NotChallenged'], []],
  [0, ['Best', 'First'], ['300']],
  [1, ['Current', 'Best', 'Reach', 'Promotion'], ['300', '300']],
  [3, ['Current', 'Best', 'Reach', 'Promotion'], ['180', '300', '4']],
  [4, ['Current', 'Best', 'Reach', 'Promotion'], ['180', '180', '5', '4']],
])('at place %d the board shows %j', async (rank, parts, words) => {
  const game = await playKing()
  Object.assign(brief(), { rank, dmg: '9007199254740993', ndmg: '9007199254740995' })
  void openPopup('MowangPrepare')
  await game.run(0.1)
  const board = at('MowangPrepare/Low/Damage')
  const shown = board.children.filter(({ name, active }) => active && name && name !== 'Lines')
  expect(shown.map(({ name }) => name)).toEqual(parts)
  expect(game.seen()).toEqual(expect.arrayContaining(rank < 0 ? [] : ['9,007,199,254,740,993', ...words]))
})

test('without heroes nothing is spent; a fight that does not load brings him back, and is tried again for nothing', async () => {
  const game = await playKing(({ info }) => void (info.hero.groups[0] = ['', '', '', '']))
  await game.touch(at(CHALLENGE))
  expect([brief().remain, game.seen().includes('先请一位英雄上阵吧')]).toEqual([12, true])

  await game.alter(({ info }) => {
    info.hero.groups[0] = ['02', '', '', '']
    info.activity.list.find(({ id }) => id === 'mwtz')!.remain = 1
  })
  const load = vi.spyOn(gb.FightLoading.inst, 'startMoWangFight')
  load.mockImplementationOnce(async done => done?.('a picture is missing'))
  for (let i = 0; i < 3; i++) game.tap(at(CHALLENGE))
  await game.run(1)
  expect([load.mock.calls.length, at(CHALLENGE).activeInTree]).toEqual([1, true])
  await game.run(60)
  gb.memory.refresh(await gb.Protocol.getMyInfo())
  kv.ui.kill(kv.ui.popup, 'MowangPrepare')
  void openPopup('MowangPrepare')
  await game.run(1)
  await meet(game)
  expect(brief().remain).toBe(0)
})

test('a result that the line loses counts when it is back, once', async () => {
  const game = await playKing()
  await meet(game)
  const asked: string[] = []
  game.service.meddle = (command, ask) => {
    if (command !== 'mowang_settle') return undefined
    asked.push((ask as { damage: string }).damage)
    if (asked.length === 1) queueMicrotask(game.service.cut) // it is done, and the answer gets lost
    return undefined
  }
  await game.until(() => kv.ui.view.find('MoWangSettleView')?.activeInTree, 90)
  expect(asked).toEqual([brief().dmg, brief().dmg])
})

test('the ranking tells the harm to the last point, also beyond what numbers hold', async () => {
  const game = await playKing()
  await meet(game)
  await game.until(() => Fight.inst.enemies.length, 5)
  const [king] = Fight.inst.enemies as _FighterBase[]
  const [hero] = Fight.inst.players as _FighterBase[]
  const fix = ({ attribute }: _FighterBase, name: string, value: number) =>
    Object.defineProperty(attribute, name, { value })
  fix(hero!, 'atk', 1000)
  fix(hero!, 'critical', 0)
  fix(king!, 'def', 50)
  const strike = (damage: Damage) => king!.hit(damage, DamageType.Melee, hero!, new HitParam())
  // 50 ÷ (50 + 1000 ÷ 5) of the harm is held off: 800 are left
  for (let i = 0; i < 3; i++) strike(FightCalc.attack(hero!, king!, AttackType.None))
  for (let i = 0; i < 2; i++) strike(new Damage(-Number.MAX_SAFE_INTEGER))
  ;(Fight.inst.lord as _FighterBase).onDead(null, new HitParam())
  await game.until(() => kv.ui.view.find('MoWangSettleView')?.activeInTree, 5)
  expect(brief().dmg).toBe('18014398509484382')
  void openPopup('MowangRank')
  await game.run(1)
  expect(game.seen().filter(text => text === '18,014,398,509,484,382')).toHaveLength(2) // among the others, and below
})

test('who closes the page in the middle has used an attempt, and can try again', async () => {
  const before = await playKing()
  await meet(before)
  await before.run(40)
  const kept = storage.get('tovr')!
  const game = await playHome({ service: before.service, before: () => storage.set('tovr', kept) })
  void openPopup('MowangPrepare')
  await game.run(1)
  expect(game.seen()).toEqual(expect.arrayContaining(['还没有挑战过', '剩余次数 11/12']))
  await meet(game)
})

test('who closes the page before his last fight stands can still begin it, also when the line is slow', async () => {
  const before = await playKing(({ info }) => void (info.activity.list.find(({ id }) => id === 'mwtz')!.remain = 1))
  await before.touch(at(CHALLENGE), 0.1)
  const kept = storage.get('tovr')!
  const game = await playHome({ service: before.service, before: () => storage.set('tovr', kept) })
  void openPopup('MowangPrepare')
  await game.run(1)
  expect(brief().remain).toBe(0)
  game.service.meddle = command => (command === 'sjsl_ad_rand' ? new Promise(() => {}) : undefined)
  void gb.Protocol.sjslAdRand() // what comes later waits for its answer
  await game.run(0.5)
  await game.touch(at(CHALLENGE), 12)
  game.service.meddle = undefined
  await game.run(5)
  await meet(game)
})

test('when all attempts are used, a video brings another', async () => {
  const game = await playKing(({ info }) => void (info.activity.list.find(({ id }) => id === 'mwtz')!.remain = 0))
  expect(at(CHALLENGE).active).toBe(false)
  await game.touch(at('MowangPrepare/Low/Buttons/GetPoint'), 3)
  expect([at(CHALLENGE).active, game.seen().includes('剩余次数 1/12')]).toEqual([true, true])
})

test('an impatient tap, as a pass brings another attempt, does not begin it', async () => {
  const game = await playKing(({ info }) => {
    info.mgg = 1
    info.activity.list.find(({ id }) => id === 'mwtz')!.remain = 0
  })
  const { worldPos } = at('MowangPrepare/Low/Buttons/GetPoint')
  game.tap(worldPos)
  await game.until(() => at(CHALLENGE).activeInTree, 2)
  game.tap(worldPos)
  await game.run(1)
  expect([brief().remain, game.popups()]).toEqual([1, ['MowangPrepare']])
})

test('an impatient tap, as the curtain rises after the last attempt, spends no pass for another', async () => {
  const game = await playKing(({ info }) => {
    info.mgg = 1
    info.activity.list.find(({ id }) => id === 'mwtz')!.remain = 1
  })
  await meet(game)
  ;(Fight.inst.lord as _FighterBase).onDead(null, new HitParam())
  await game.until(() => kv.ui.view.find('MoWangSettleView')?.activeInTree, 5)
  await game.run(5)
  const { worldPos } = kv.ui.view.find('MoWangSettleView/Content/Close')!
  game.tap(worldPos)
  await game.run(0.3)
  await game.until(() => !kv.ui.loading.find('FightLoadingView')!.active, 5)
  game.tap(worldPos)
  await game.run(1)
  expect([gb.memory.mgg, brief().remain, game.popups()]).toEqual([1, 0, ['MowangPrepare']])
})

test('a sign tells its skill until something else is touched', async () => {
  const game = await playKing()
  const signs = at('MowangPrepare/Top/Skills').children
  const open = () => signs.map(sign => sign.find('Tip')!.active)
  for (const [touched, opened] of [
    [0, 0],
    [0, 0],
    [2, 2],
    [null, null],
  ] as const) {
    game.tap(touched === null ? { x: 375, y: 700 } : signs[touched]!)
    await game.run(0.1)
    expect(open()).toEqual([0, 1, 2].map(i => i === opened))
  }
  await game.touch(at('MowangPrepare/Top/Next'))
  expect(game.seen()).toContain('铁甲魔王')
})

test('when he has left, the place is worth points, once', async () => {
  const game = await playKing(({ srv }) => void (srv.dues = [{ of: 'king', end: 5, rank: 4, king: '2' }]))
  void openPopup('MowangJiesuan')
  await game.run(1)
  expect(game.seen()).toEqual(expect.arrayContaining(['180', '领取']))
  const before = gb.memory.mowangBlood
  for (let i = 0; i < 3; i++) game.tap(at('MowangJiesuan/Content/Get'))
  await game.run(2)
  expect([gb.memory.mowangBlood - before, gb.memory.activityData.mwjs]).toEqual([180, undefined])
  expect(game.popups()).toContain('RewardResult')
})
