import { afterEach, describe, expect, test, vi } from 'vitest'
import { storage } from '#engine'
import { FightActionGrid } from '#fight/ui/cards/FightActionGrid'
import { kv } from '#framework/kv'
import { ItemID } from '#game/constants'
import { gb } from '#game/gb'
import { openBoxes } from '#game/ui/rewards'
import type { PlayerInfo } from '#shared/player'
import { playHome } from './home'

afterEach(() => void vi.restoreAllMocks())

const CANCEL = 0
const CONFIRM = 1

describe('an interrupted fight', () => {
  /** The page was closed in the middle of the first chapter. */
  async function comeBack(late: Record<string, number> = {}, tapped?: string) {
    const before = await playHome()
    await before.touch(before.CHALLENGE, 4)
    expect(gb.Fight.inst.fighting).toBe(true)
    const kept = storage.get('tovr')!
    const game = await playHome({
      service: before.service,
      before(page) {
        storage.set('tovr', kept)
        for (const [popup, seconds] of Object.entries(late)) page.late(`Home/Popup/${popup}`, seconds)
      },
    })
    if (tapped) game.tap(game.at(tapped))
    await game.run(1.5)
    return {
      ...game,
      answer: (index: number, seconds = 3) =>
        game.touch(kv.ui.popup.find('Dialog/Content/Buttons')!.children[index]!, seconds),
    }
  }

  test('is gone on with where it was', async () => {
    const game = await comeBack()
    expect(game.seen()).toContain('战斗还没打完')
    await game.answer(CONFIRM, 4)
    expect([game.home.node.active, gb.Fight.inst.fighting, game.popups()]).toEqual([false, true, []])
    expect(kv.ui.getShowingByNode(kv.ui.view)).toContain('FightView')
  })

  test('is gone on with by those who began it, also when the formation has changed', async () => {
    const game = await comeBack()
    await game.alter(({ info }) => void (info.hero.groups[0] = ['04', '', '', '']))
    await game.answer(CONFIRM, 4)
    const { players } = gb.Fight.inst
    expect(players.filter(({ attribute }) => attribute.maxHp > 1)).toHaveLength(4)
    const cards = kv.ui.view.all(FightActionGrid).filter(({ node }) => node.activeInTree)
    expect(cards.map(({ data }) => data.id)).toEqual(['04', '02', '03', '1'])
  })

  test('that is gone on with keeps away a list of chapters that was asked for before', async () => {
    const game = await comeBack({ Dialog: 1, SelectChapter: 3 }, 'Middle/PageChallenge/Chapter/Image')
    game.service.meddle = command => (command === 'fight_stage_back' ? (kv.util.delay(3) as never) : undefined)
    await game.answer(CONFIRM, 2)
    expect(game.popups()).toEqual(['Dialog'])
    await game.run(4)
    expect([game.home.atHome, gb.Fight.inst.fighting, game.popups()]).toEqual([false, true, []])
  })

  test('that does not load leads home, and waits there', async () => {
    const game = await comeBack()
    game.broken('Fight/UI/Views/FightView')
    await game.answer(CONFIRM, 4)
    expect([game.home.atHome, gb.Fight.inst.fighting, game.popups()]).toEqual([true, true, ['Dialog']])
    expect(game.seen()).toEqual(expect.arrayContaining(['战斗还没打完', '挑战']))
  })

  test('waits for a player who had to log in anew', async () => {
    const game = await playHome()
    await game.touch(game.CHALLENGE, 4)
    game.service.meddle = command => (command === 'reconnect' ? { code: 1, msg: '没有这个玩家' } : undefined)
    game.service.cut()
    await game.until(() => game.starts === 2, 10)
    await game.run(1)
    expect([game.popups(), game.seen().includes('战斗还没打完')]).toEqual([['Dialog'], true])
    await game.touch(kv.ui.popup.find('Dialog/Content/Buttons')!.children[CONFIRM]!, 4)
    expect([game.home.node.active, gb.Fight.inst.fighting, game.popups()]).toEqual([false, true, []])
  })

  test('that is given up as the line breaks and a new log-in follows keeps no news away', async () => {
    const game = await comeBack()
    const player = (await game.service.players.find(gb.memory.playerId))!
    player.info.xrcj.entry = true
    await game.service.players.store(player)
    game.service.meddle = command => {
      if (command === 'fight_stage_back') queueMicrotask(game.service.cut)
      return command === 'reconnect' ? { code: 1, msg: '没有这个玩家' } : undefined
    }
    await game.answer(CANCEL)
    await game.until(() => game.popups().includes('UnlockSystem'), 10)
  })

  test('of which the service knows nothing any more is given up after some tries', async () => {
    const game = await comeBack()
    game.service.meddle = command => (command === 'fight_stage_back' ? { code: 1, msg: '没有战斗' } : undefined)
    for (const popups of [['Dialog'], ['Dialog'], []]) {
      await game.answer(CONFIRM)
      expect(game.popups()).toEqual(popups)
    }
  })

  test('that is given up leaves its record at home', async () => {
    const game = await comeBack()
    const settle = { chapter: 1, wave: 7, exp: 0, add_exp: 0, new: true, rewards: [], rank: 50 }
    const data = { info: {}, settle }
    const player = (await game.service.players.find(gb.memory.playerId))!
    player.info.wave = 7
    await game.service.players.store(player)
    game.service.meddle = command => (command === 'fight_stage_back' ? { code: 0, msg: '', data } : undefined)
    await game.answer(CANCEL)
    expect(kv.ui.getShowingByNode(kv.ui.view)).toContain('SettleView')
    game.tap({ x: 375, y: 900 })
    await game.run(1)
    expect(game.seen()).toContain('最佳 7/20 波')
  })

  test('that is given up shows its result before another one begins', async () => {
    const game = await comeBack()
    game.late('Fight/UI/Views/SettleView', 1)
    await game.answer(CANCEL, 0.5)
    game.tap(game.at(game.CHALLENGE).worldPos)
    await game.run(3)
    expect([game.home.atHome, kv.ui.getShowingByNode(kv.ui.view).includes('SettleView')]).toEqual([true, true])
  })

  test('can be settled, once the service answers', async () => {
    const game = await comeBack()
    const shown: unknown[] = []
    const { show } = kv.ui
    vi.spyOn(kv.ui, 'show').mockImplementation(async (parent: any, path: any, name: any, ...args: any[]) => {
      if (name !== 'SettleView') return show.call(kv.ui, parent, path, name, ...args)
      shown.push(args[0])
      return {}
    })
    game.service.meddle = command => (command === 'fight_stage_back' ? { code: 1, msg: '等一下' } : undefined)
    await game.answer(CANCEL)
    expect([shown, game.popups()]).toEqual([[], ['Dialog']])
    game.service.meddle = undefined
    await game.answer(CANCEL)
    expect(game.popups()).toEqual([])
    expect(shown).toMatchObject([{ chapter: 1, level: 0, raw: { chapter: 1 } }])
  })
})

test('a new chapter is shown once, and the next challenge goes there', async () => {
  const game = await playHome()
  const waves = gb.Database.chapter.getChapterWaveCnt(1)
  gb.memory.refresh({ wave: waves })
  await game.run(1)
  expect(game.popups()).toEqual(['UnlockNewChapter'])
  expect(game.seen()).toEqual(expect.arrayContaining(['新章节开启', '2.竹海迷雾']))
  game.tap('Canvas/Popup/UnlockNewChapter/Close')
  await game.run(0.5)
  expect([game.popups(), game.seen().includes('2.竹海迷雾')]).toEqual([[], true])
  expect(gb.memory.getChallengeChapter()).toBe(2)
  gb.memory.refresh({ wave: waves })
  await game.run(0.5)
  expect(game.popups()).toEqual([])
})

test.each<[string, string, (info: PlayerInfo) => unknown]>([
  ['Checkin', 'checkin_mark_poped', info => (info.checkin.pop = true)],
  [
    'Cirilibao',
    'set_crlb_pop',
    info => (info.misc.crlb = { et: info.create_time + 1e5, got: false, pop: false, tz: 9 }),
  ],
])('%s opens also when the line breaks as the service notes it', async (name, noting, happens) => {
  const game = await playHome()
  game.service.meddle = command => {
    if (command === noting) queueMicrotask(game.service.cut)
    return undefined
  }
  await game.alter(({ info }) => {
    info.checkin.pop = false
    happens(info)
  })
  await game.run(0.3)
  expect(game.popups()).toEqual([])
  game.service.meddle = undefined
  await game.run(7)
  expect(game.popups()).toEqual([name])
  game.tap(`Canvas/Popup/${name}/Cover`)
  await game.run(7)
  expect(game.popups()).toEqual([])
})

test('the calendar waits for a box that was opened before the service had answered', async () => {
  const game = await playHome()
  game.service.meddle = command => (command === 'checkin_mark_poped' ? (kv.util.delay(1) as any) : undefined)
  await game.alter(({ info }) => (info.checkin.pop = true))
  void openBoxes([{ id: ItemID.BOX_1, rewards: [{ type: 'gold', id: '', cnt: 1 }] }])
  await game.run(2)
  expect(game.popups()).toEqual(['OpenRewardBox'])
  await game.play(() => game.popups().includes('Checkin'))
  await game.touch(kv.ui.popup.find('Checkin/Content/Get')!)
  expect(game.popups()).toEqual(['Checkin', 'RewardResult'])
})
