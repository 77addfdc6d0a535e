import { afterEach, expect, test, vi } from 'vitest'
import { type Node, storage } from '#engine'
import { FightType } from '#fight/runtime/enums'
import { Fight } from '#fight/runtime/Fight'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { openPopup } from '#game/ui/openPopup'
import type {} from '#modes/arena/ArenaMain'
import type { Player } from '../../service/Player'
import { loseAnswer } from './badLine'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const at = (path: string): Node => {
  const node = kv.ui.popup.find(path)
  if (!node) throw new Error(`no ${path}`)
  return node
}
const opponent = 'ArenaOpponents/Content/List/view/content/Item'
const CHALLENGE = 'ArenaFightForm/Foot/Challenge'
const arena = () => gb.memory.getArenaBrief()!

/** Inside the arena, with heroes of this level and one free fight. */
async function playArena(level = 10, change: (player: Player) => unknown = () => {}) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(player => {
    const { info, srv } = player
    srv.today['arena_revenge'] = 11
    for (const hero of info.hero.list) hero.level = level
    return change(player)
  })
  void openPopup('ArenaMain')
  await game.run(1)
  const isOn = () => Fight.inst.fighting && Fight.inst.type !== 0
  return {
    ...game,
    async choose(): Promise<void> {
      await game.touch(at('ArenaMain/Bottom/Challenge'))
      await game.touch(at(`${opponent}/Challenge`))
      expect(game.popups()).toEqual(['ArenaMain', 'ArenaFightForm'])
    },
    async fight(): Promise<void> {
      await game.touch(at(CHALLENGE), 0)
      await game.until(isOn, 10)
    },
    async leave(): Promise<void> {
      await game.run(3)
      game.tap('Canvas/View/ArenaSettleView/Content/Close/Body/Button')
      await game.until(() => kv.ui.popup.find('ArenaMain')?.activeInTree, 10)
      await game.run(2)
    },
  }
}

test.each([
  ['won', 60, '擂台得胜', true],
  ['lost', 1, '惜败一招', false],
])('from its door to a fight that is %s, and back there', async (_, level, words, won) => {
  const game = await playArena(level)
  vi.spyOn(gb.memory, 'canShare').mockReturnValue(true)
  const before = gb.arenaLogic.myRankInfo!.score
  expect(game.seen()).toEqual(expect.arrayContaining(['第001赛区', '1,000']))
  await game.choose()
  await game.fight()
  await game.until(() => game.seen().includes(words), 70)
  await game.leave()
  expect([gb.arenaLogic.myRankInfo!.score > before, arena().remain_free]).toEqual([won, 0])

  await game.touch(at('ArenaMain/Bottom/Records'))
  const row = at('ArenaRecords/Content/List/view/content/Item')
  expect(game.seen()).toContain('1分钟前')
  expect([row.find('Share')!.active, row.find('Revenge')!.active]).toEqual([won, !won])
  if (won) return
  await game.touch(row.find('Revenge')!)
  await game.fight()
  expect(arena().ticket).toBe(4)
})

test('the arena opens nothing more while it fades', async () => {
  const game = await playArena()
  await game.touch(at('ArenaMain/Bottom/Back'), 0.1)
  game.tap(at('ArenaMain/Bottom/Challenge').worldPos)
  await game.run(1)
  expect(game.popups()).toEqual([])
})

test('without heroes nothing is spent; one from the library may fight at once', async () => {
  const game = await playArena(10, ({ info }) => void (info.hero.groups[0] = ['', '', '', '']))
  await game.choose()
  await game.touch(at(CHALLENGE))
  expect([game.seen().includes('先请一位英雄上阵吧'), arena().remain_free]).toEqual([true, 1])
  const card = at('ArenaFightForm/ScrollView/view/content/Lib').children[0]!
  await game.touch(card)
  await game.touch(card.find('Use')!)
  expect(gb.memory.getFightFormation().filter(Boolean)).toHaveLength(1) // the hero tab has him, too
  await game.fight()
  expect(Fight.inst.players).toHaveLength(1)
})

test('a fight that does not load leaves the player where he was, and is tried again for nothing', async () => {
  const game = await playArena(10, ({ info }) => void (info.activity.list.find(({ id }) => id === 'arena')!.ticket = 0))
  await game.choose()
  const load = vi.spyOn(gb.FightLoading.inst, 'startArena')
  load.mockImplementationOnce(async (_id, _opponent, done) => done?.('a picture is missing'))
  for (let i = 0; i < 3; i++) game.tap(at(CHALLENGE))
  await game.run(1)
  expect([load.mock.calls.length, game.popups()]).toEqual([1, ['ArenaMain', 'ArenaFightForm']])
  await game.run(60)
  // he leaves the arena, comes back, and takes whom he likes
  await game.touch(at('ArenaFightForm/Foot/Back'))
  await game.touch(at('ArenaMain/Bottom/Back'))
  void openPopup('ArenaMain')
  await game.run(1)
  expect(gb.arenaLogic.myRankInfo!.score).toBe(1000)
  await game.choose()
  await game.fight()
  expect([arena().remain_free, arena().ticket]).toEqual([0, 0])
})

test('a fight whose begin loses its answer begins, and is paid for once', async () => {
  const game = await playArena()
  await game.choose()
  loseAnswer(game.service, 'arena_begin_fight')
  await game.fight()
  expect([arena().remain_free, arena().ticket]).toEqual([0, 5])
})

test('nobody walks away from a fight that is on its way: it would lie over what he does next', async () => {
  const game = await playArena()
  await game.choose()
  game.service.meddle = command => (command === 'arena_begin_fight' ? (kv.util.delay(2) as never) : undefined)
  await game.touch(at(CHALLENGE), 0.2)
  game.tap(at('ArenaFightForm/Foot/Back').worldPos)
  await game.run(1)
  expect(game.popups()).toEqual(['ArenaMain', 'ArenaFightForm'])
  await game.until(() => Fight.inst.fighting && Fight.inst.type === FightType.arena, 5)
})

test('a result that the line loses counts when it is back, once', async () => {
  const game = await playArena(60)
  await game.choose()
  await game.fight()
  const asked: unknown[] = []
  game.service.meddle = (command, ask) => {
    if (command !== 'arena_end_fight') return undefined
    asked.push(ask)
    if (asked.length === 1) queueMicrotask(game.service.cut) // it is done, and the answer gets lost
    return undefined
  }
  await game.until(() => game.seen().includes('擂台得胜'), 90)
  await game.leave()
  expect([asked.length, gb.arenaLogic.recordInfo]).toEqual([2, null])
  await game.touch(at('ArenaMain/Bottom/Records'))
  expect(gb.arenaLogic.recordInfo!.list).toHaveLength(1)
})

test('a win that waits for the line counts, though the player is back in the arena before it', async () => {
  const game = await playArena(60)
  const { service } = game
  await game.choose()
  await game.fight()
  await game.run(3)
  service.down = true
  service.cut()
  gb.Fight.inst.logic.onAllEnemyDead()
  await game.until(() => game.seen().includes('战果还没送到'), 10)
  service.meddle = command => (command === 'reconnect' ? (kv.util.delay(0.5) as never) : undefined)
  service.down = false
  await game.until(() => kv.network.isWsConnected(), 5)
  game.tap(at('Dialog/Content/Buttons').children[0]!) // he doesn't wait
  await game.until(() => gb.arenaLogic.rankList.length && kv.ui.popup.find('ArenaMain'), 5)
  await game.run(2)
  expect(gb.arenaLogic.myRankInfo!.score).toBeGreaterThan(1000)
})

test.each([
  ['refused', () => ({ code: 1, msg: '正在结算', data: null }), '正在结算'],
  ['not answered', () => new Promise(() => {}), '服务器没有回音，请再试一次'],
])('whose visit is %s, goes back with nothing open', async (_, answer, words) => {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(() => {})
  game.service.meddle = command =>
    (command === 'arena_enter_main' ? kv.util.delay(1).then(answer) : undefined) as undefined
  void openPopup('ArenaMain')
  await game.run(0.5)
  for (const button of ['Challenge', 'Records']) await game.touch(at(`ArenaMain/Bottom/${button}`), 0.2)
  await game.until(() => game.seen().includes(words), 10)
  await game.run(0.5)
  expect(game.popups()).toEqual([])
})

test.each<[string, stands: boolean, () => unknown]>([
  ['in the middle has lost', true, () => Fight.inst.type === FightType.arena && Fight.inst.fighting],
  ['while the curtain opens has it still to come', false, () => Fight.inst.type === FightType.arena],
  ['before the fight stands has it still to come', false, () => kv.custom.showingLoading],
])('who closes the page %s', async (_, stands, moment) => {
  const before = await playArena(60)
  await before.choose()
  await before.touch(at(CHALLENGE), 0)
  await before.until(moment, 5)
  const kept = storage.get('tovr')!
  const game = await playHome({ service: before.service, before: () => storage.set('tovr', kept) })
  void openPopup('ArenaMain')
  await game.run(1)
  expect([gb.arenaLogic.myRankInfo!.score < 1000, gb.arenaLogic.isPaid]).toEqual([stands, !stands])
})

test('the defence: a full board waits for a place, and others see the change', async () => {
  const game = await playArena()
  await game.touch(at('ArenaMain/Top/Defend'))
  const form = 'ArenaDefendForm/ScrollView/view/content'
  const useFirst = async () => {
    const card = at(`${form}/Lib`).children[0]!
    await game.touch(card)
    await game.touch(card.find('Use')!)
  }
  await useFirst()
  expect(gb.arenaLogic.defendInfo!.forms).not.toContain('')
  await useFirst()
  const third = gb.arenaLogic.defendInfo!.forms[2]!
  await game.touch(at(`${form}/Top/Cards`).children[2]!)
  expect(gb.arenaLogic.defendInfo!.forms).not.toContain(third)
  await game.touch(at('ArenaDefendForm/Foot/Back'))

  await game.touch(at('ArenaMain/Bottom/Me/Avatar').first('AvatarCell')!.node.find('Event')!)
  const tips = at('ArenaMain/Tips')
  expect([tips.active, tips.find('Panel/Heroes')!.children.length]).toEqual([true, 4])
  await game.touch(tips.find('Panel')!, 0.1)
  expect(tips.active).toBe(true)
  game.tap({ x: 375, y: 1200 })
  await game.run(0.1)
  expect(tips.active).toBe(false)
})

test('without a free fight and tickets the player may buy some, and sees them at once', async () => {
  const game = await playArena(10, ({ info, srv }) => {
    srv.today['arena_revenge'] = 12
    info.activity.list.find(({ id }) => id === 'arena')!.ticket = 0
  })
  await game.touch(at('ArenaMain/Bottom/Challenge'))
  await game.touch(at(`${opponent}/Challenge`))
  expect(game.popups()).toEqual(['ArenaMain', 'ArenaOpponents', 'TicketDialog'])
  await game.touch(at('TicketDialog/Content/Diamond'), 3)
  await game.touch(at('TicketDialog/Cover'))
  const tickets = at('ArenaOpponents/Content/Ticket')
  expect(tickets.first('Label')).toMatchObject({ text: '5' })
  // he may not wait for them
  game.service.meddle = command => (command === 'lack_get_arena_ticket' ? (kv.util.delay(1.5) as any) : undefined)
  await game.touch(tickets)
  await game.touch(at('TicketDialog/Content/Diamond'), 0.2)
  await game.touch(at('TicketDialog/Cover'), 3)
  expect(tickets.first('Label')).toMatchObject({ text: '10' })
  kv.event.emit(EventId.TICKET_DLG_GOTO_SHOP)
  await game.run(1)
  expect(game.popups()).toEqual([])
})

test('after a begin that was refused, nobody is let in without a ticket', async () => {
  const game = await playArena()
  await game.choose()
  game.service.meddle = command =>
    command === 'arena_begin_fight' ? { code: 1, msg: '等一下', data: null } : undefined
  await game.touch(at(CHALLENGE))
  await game.touch(at('ArenaFightForm/Foot/Back'))
  await game.touch(at('ArenaMain/Bottom/Back'))
  // meanwhile the last one was used on another device
  await game.alter(({ info, srv }) => {
    srv.today['arena_revenge'] = 12
    info.activity.list.find(({ id }) => id === 'arena')!.ticket = 0
  })
  void openPopup('ArenaMain')
  await game.run(1)
  await game.touch(at('ArenaMain/Bottom/Challenge'))
  await game.touch(at(`${opponent}/Challenge`))
  expect(game.popups()).toEqual(['ArenaMain', 'ArenaOpponents', 'TicketDialog'])
})

test('each place and what it brings, by day and season, and the prize for the last one', async () => {
  const game = await playArena(10, ({ srv }) => void (srv.dues = [{ of: 'season', end: 5, rank: 0 }]))
  await game.touch(at('ArenaMain/Top/Reward'))
  expect(game.seen()).toEqual(expect.arrayContaining(['4-10', '200', '~']))
  await game.touch(at('ArenaRewards/Content/Season'))
  expect(game.seen()).toEqual(expect.arrayContaining(['4-10', '1000']))
  await game.touch(at('ArenaRewards/Cover'))

  void openPopup('ArenaJiesuan')
  await game.run(1)
  expect(game.seen()).toEqual(expect.arrayContaining(['冠军头像框', '灵玉', '1000']))
  const { diamond } = gb.memory
  for (let i = 0; i < 3; i++) game.tap(at('ArenaJiesuan/Content/Get'))
  await game.run(2)
  expect([gb.memory.diamond - diamond, arena().reward_cnt]).toEqual([1000, 0])
})
