import { afterEach, expect, test, vi } from 'vitest'
import { ActivityRow } from '#activities/ActivityRow'
import { type Node, scene, storage } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { BountyGrid, CardState } from '#fight/modes/bounty/BountyGrid'
import type { FightShangJinLogic } from '#fight/modes/bounty/FightShangJinLogic'
import type { FightShangJinView } from '#fight/modes/bounty/FightShangJinView'
import { difficultyOf, planBounty } from '#fight/modes/bounty/plan'
import { HitParam } from '#fight/runtime/combat/hits'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { TabIndex } from '#game/constants'
import { gb } from '#game/gb'
import { touch } from '../../src/engine/input'
import { loseAnswer } from './badLine'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const view = (path: string): Node => scene.find(`Canvas/View/${path}`)!
const SELECT = 'BountyCardSelectView'
const screen = () => view('FightBountyView').get<FightShangJinView>('FightBountyView')!
const rules = () => Fight.inst.logic as FightShangJinLogic
const brief = async () => (await gb.Protocol.getMyInfo())!.activity.list.find(({ id }) => id === 'sjsl')!
const ENTRIES = 13 // of a tester, a day

type Setting = Parameters<typeof playHome>[0]

async function playBounty(setting: Setting = { settings: { tester: true } }) {
  const game = await playHome(setting)
  await game.alter(({ info }) => void (info.checkin.pop = false))
  const cards = (state: CardState) =>
    scene
      .find('Canvas/View')!
      .all(BountyGrid)
      .filter(({ node, type }) => node.activeInTree && type === state)
  return {
    ...game,
    cards,
    async choose() {
      void game.home.sjslBegin()
      await game.until(() => cards(CardState.Offered).length, 10)
      for (let i = 0; i < 5; i++) {
        await game.run(0.5)
        await game.touch(cards(CardState.Offered)[i % 2]!.node, 0.1)
      }
    },
    async fight() {
      game.tap(view(`${SELECT}/Enter`))
      await game.until(() => Fight.inst.type === FightType.shangjin && rules().levelStarted, 10)
    },
    async settled() {
      await game.until(() => view('BountySettleView')?.activeInTree, 10)
      await game.run(3)
    },
    async leave(button = 'Buttons/Claim/Body') {
      game.tap(view(`BountySettleView/Content/${button}`))
      await game.until(() => game.home.atHome, 10)
      await game.run(2)
    },
    /** The idle fight at home and a chapter run as before. */
    async goesOn() {
      await game.touch(game.tab(TabIndex.CHALLENGE), 3)
      expect([Fight.inst.type, Fight.inst.fighting]).toEqual([FightType.home, true])
      void game.home.beginChallenge(1)
      await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.barrier, 10)
    },
  }
}
const slay = () => (Fight.inst.lord as _FighterBase).onDead(null, new HitParam())

test.each([
  ['the time is over', () => void (rules().elapseTime = 179_950), '100%', 30],
  ['the lord falls', slay, '10%', 3],
])('five cards, a fight until %s, and what it brings', async (_, end, share, jingshi) => {
  const game = await playBounty()
  await game.choose()
  await game.run(0.5)
  expect([game.cards(CardState.Offered).length, game.cards(CardState.Taken).length]).toEqual([0, 5])
  await game.fight()
  expect([view(SELECT).active, game.home.atHome]).toEqual([false, false])
  await game.until(() => rules().elapseTime >= 18_000, 30)
  const before = gb.memory.jingshi
  end()
  await game.settled()
  expect(game.seen()).toEqual(expect.arrayContaining([share, `${jingshi}`]))
  await game.leave()
  expect([gb.memory.jingshi - before, (await brief()).remain]).toEqual([jingshi, ENTRIES - 1])
  await game.goesOn()
})

test('a pass for another pair brings one, though the player taps a card before it is there', async () => {
  const game = await playBounty()
  await game.alter(({ info }) => void (info.mgg = 1))
  const pair = () => game.cards(CardState.Offered).map(({ data }) => data.data.id)
  void game.home.sjslBegin()
  await game.until(() => pair().length, 10)
  await game.run(0.5)
  const first = pair()
  loseAnswer(game.service, 'use_ignore_ad')
  game.tap(view(`${SELECT}/Redraw`))
  await game.run(0.1)
  await game.touch(game.cards(CardState.Offered)[0]!.node, 3)
  expect([gb.memory.mgg, game.cards(CardState.Taken).length]).toEqual([0, 0])
  expect(pair().sort()).not.toEqual(first.sort())
})

test('a tap that comes just as another pair is there pays for no third one', async () => {
  const game = await playBounty()
  await game.alter(({ info }) => void (info.mgg = 2))
  void game.home.sjslBegin()
  await game.until(() => game.cards(CardState.Offered).length, 10)
  await game.run(0.5)
  const redraw = view(`${SELECT}/Redraw`)
  const [first] = game.cards(CardState.Offered).map(({ data }) => data.data.id)
  game.tap(redraw)
  await game.until(() => game.cards(CardState.Offered)[0]!.data.data.id !== first, 3)
  await game.touch(redraw)
  expect(gb.memory.mgg).toBe(1)
})

test('a double tap takes one card, and none of the next pair', async () => {
  const game = await playBounty()
  void game.home.sjslBegin()
  await game.until(() => game.cards(CardState.Offered).length, 10)
  await game.run(0.5)
  const { worldPos } = game.cards(CardState.Offered)[0]!.node
  for (const pause of [0.2, 0.5]) {
    game.tap(worldPos)
    await game.run(pause)
  }
  expect(game.cards(CardState.Taken)).toHaveLength(1)
  game.tap(worldPos)
  await game.run(0.1)
  expect(game.cards(CardState.Taken)).toHaveLength(2)
})

test('a card that is dropped is used up and brings one more of them; a second finger touches nothing', async () => {
  const game = await playBounty()
  await game.choose()
  await game.fight()
  const option = screen().options.find(({ type }) => type === 'hero')!
  screen().options = [option]
  await game.until(() => game.cards(CardState.Ready).length === 3, 20)
  const [first, second, third] = screen().usedGrids as [BountyGrid, BountyGrid, BountyGrid]
  const sent = vi.spyOn(rules(), 'createHeroPhantasm')
  const drag = async (finger: number, { node }: BountyGrid, lifts = true) => {
    const { x, y } = node.worldPos
    touch('start', finger, x, y)
    await game.run(0.1)
    touch('move', finger, 375, 500)
    await game.run(0.1)
    if (lifts) touch('end', finger, 375, 500)
    await game.run(0.1)
  }
  await drag(0, second, false)
  await drag(1, third) // the same hero
  expect([screen().usedGrids, sent.mock.calls.length]).toEqual([[first, second, third], 0])
  touch('end', 0, 375, 500)
  await game.run(0.4)
  expect(screen().usedGrids.slice(0, 2)).toEqual([first, third])
  expect(sent.mock.calls).toEqual([[option.data.id, expect.anything()]])
  const heroes = Fight.inst.players.length
  await game.until(() => Fight.inst.players.length > heroes, 1)
  expect([third.index, third.node.x]).toEqual([1, -136])
})

test('a video multiplies what was won, but not when nobody answers', async () => {
  const game = await playBounty()
  for (const answers of [false, true]) {
    await game.choose()
    await game.fight()
    rules().elapseTime = 179_950
    await game.settled()
    game.service.meddle = command =>
      command === 'sjsl_ad_get_multi' && !answers ? { code: 1, msg: '不行', data: null } : undefined
    await game.touch(view('BountySettleView/Content/Buttons/Video/Body'), 3)
    expect([game.seen().includes('120'), game.seen().includes('30')]).toEqual([answers, !answers])
    await game.leave(answers ? 'Close/Button' : undefined)
  }
})

test('what does not begin leads home, and is tried again for nothing', async () => {
  const game = await playBounty()
  await game.alter(({ info }) => void (info.activity.list.find(({ id }) => id === 'sjsl')!.remain = 1))
  const load = vi.spyOn(gb.FightLoading.inst, 'startShangJinFight')
  load.mockImplementationOnce(async (_cards, done) => done?.('a picture is missing'))
  await game.choose()
  for (let i = 0; i < 3; i++) game.tap(view(`${SELECT}/Enter`))
  await game.run(3)
  expect([load.mock.calls.length, game.home.atHome, view(SELECT).active]).toEqual([1, true, false])
  await game.run(60)
  gb.memory.refresh(await gb.Protocol.getMyInfo())
  await game.touch(game.tab(TabIndex.ACTIVITY), 2)
  const row = gb.memory.activityData.list!.findIndex(({ id }) => id === 'sjsl')
  expect(scene.all(ActivityRow)[row]!.part('Enter/Open').activeInTree).toBe(true)
  await game.choose()
  await game.fight()
  expect((await brief()).remain).toBe(0)
})

test('cards that were chosen before the line broke still lie there when the player comes again', async () => {
  const game = await playBounty()
  const { service } = game
  await game.choose()
  await game.run(0.5)
  service.down = true
  service.cut()
  game.tap(view(`${SELECT}/Enter`))
  await game.until(() => game.home.atHome, 15)
  service.down = false
  await game.run(2)
  void game.home.sjslBegin()
  await game.run(1)
  expect([game.cards(CardState.Offered).length, game.cards(CardState.Taken).length]).toEqual([0, 5])
  await game.fight()
  await game.run(1)
  expect((await brief()).remain).toBe(ENTRIES - 1)
})

test('a result that the line loses counts when it is back, once', async () => {
  const game = await playBounty()
  await game.choose()
  await game.fight()
  let asked = 0
  game.service.meddle = command => {
    if (command === 'sjsl_settle' && !asked++) queueMicrotask(game.service.cut) // it is done, and the answer gets lost
    return undefined
  }
  const { jingshi } = gb.memory
  rules().elapseTime = 179_950
  await game.until(() => game.seen().includes('赏金到手'), 60)
  await game.run(3)
  await game.leave()
  expect([asked, gb.memory.jingshi - jingshi]).toEqual([2, 30])
})

test('whoever closes the page in the middle finds home as it was', async () => {
  const before = await playBounty()
  await before.choose()
  await before.fight()
  await before.run(5)
  const kept = storage.get('tovr')!
  const game = await playHome({ service: before.service, before: () => storage.set('tovr', kept) })
  expect([game.home.atHome, (await brief()).remain]).toEqual([true, ENTRIES - 1])
})

test('waves of a team are of one kind, all from the monster book, and stronger before better heroes', async () => {
  await playBounty()
  const hero = (id: string) => ({ type: 'hero' as const, data: { id, skin: 0 } })
  const blue = gb.Database.hero
    .getTable()
    .filter(({ grade }) => grade === 0)
    .map(({ id }) => id)
  const orange = gb.Database.hero.getTable().find(({ grade }) => grade === 2)!.id
  expect(difficultyOf([blue[1]!, blue[2]!, orange])).toBeCloseTo(1.5)
  const { waves } = planBounty([hero('02')]).chapter.calculatedLevel!
  const table = gb.Database.shangjin.getWaves('shangjin_1')!
  for (const [i, { team }] of table.entries())
    expect(waves[i]!.monster.id).toBe(waves[table.findIndex(row => row.team === team)]!.monster.id)

  gb.memory.tujianData.list.forEach(monster => void (monster.state = 0))
  expect(planBounty([hero('02')]).chapter.calculatedLevel!.waves).toEqual([])
})
