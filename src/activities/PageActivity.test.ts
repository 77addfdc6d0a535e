import { afterEach, expect, test, vi } from 'vitest'
import { Label, type Node } from '#engine'
import { kv } from '#framework/kv'
import { EventId, SaveKey, TabIndex, UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import type { ActivityBrief } from '#shared/player'
import { playHome } from '../../tests/whole/home'
import './ActivityDesc'
import './PageActivity'

afterEach(() => void vi.restoreAllMocks())

const order = ['mgtx', 'sjsl', 'mwtz', 'arena', 'warpath']

async function openPage(change: (list: ActivityBrief[]) => unknown = () => {}) {
  const game = await playHome({ settings: { tester: true } })
  await game.alter(({ info }) => change(info.activity.list))
  await game.touch(game.tab(TabIndex.ACTIVITY), 1)
  const row = (id: string): Node => game.at('Middle/PageActivity/Resident/view/content').children[order.indexOf(id)]!
  const page = game.at('Middle/PageActivity')
  return {
    ...game,
    page,
    row,
    /** What can be read in a row. */
    read: (id: string) =>
      row(id)
        .all(Label)
        .flatMap(({ node, text }) => (node.activeInTree && text ? text : [])),
  }
}

test('a row says what may still be done today; a locked one when it opens', async () => {
  const game = await openPage(list => {
    Object.assign(list[0]!, { red: 3 })
    Object.assign(list[1]!, { remain: 0, red: 3 })
    Object.assign(list[2]!, { red: 0 })
    Object.assign(list[3]!, { red: 0 })
    Object.assign(list[4]!, { red: 0 })
  })
  const { remain, max } = gb.memory.findActivityById('mwtz')!
  expect(game.read('mwtz')).toEqual(expect.arrayContaining(['魔王来袭', `进入 ${remain}/${max}`]))
  expect(game.read('mgtx')).toEqual(expect.arrayContaining(['进入', '3'])) // as often as one likes
  expect(game.row('sjsl').find('Enter/Open')!.active).toBe(false)
  expect(game.read('sjsl')).not.toContain('3')
  expect(game.page.find('TabBar/Resident/RedPoint/Label')!.get(Label)!.text).toBe('2') // entries, not their sum

  gb.memory.findActivityById('warpath')!.lock = true
  kv.event.emit(EventId.UPDATE_ACTIVITY)
  expect(game.read('warpath')).toEqual(['征战之路', '通过第12章第10波后开放'])
  await game.touch(game.row('warpath').find('Locked')!, 0.3)
  expect(game.seen()).toContain('通过第12章第10波后，踏上征战之路')
  await game.touch(game.page.find('TabBar/Occasion')!, 0.3)
  expect(game.seen()).toContain('敬请期待')
})

test('its rules can be read', async () => {
  const game = await openPage()
  await game.touch(game.row('sjsl').find('Right/Info')!, 1)
  expect(game.seen()).toContain(gb.Database.activity_all.getDesc('sjsl'))
  game.tap({ x: 375, y: 20 })
  await game.run(1)
  expect(game.popups()).toEqual([])
})

test('countdowns touch their labels once a second', async () => {
  const game = await openPage()
  const label = game.row('mgtx').find('Time/Label')!.get(Label)!
  const texts = vi.spyOn(label, 'text', 'set')
  await game.run(3)
  expect(texts.mock.calls.length).toBeLessThanOrEqual(4)
  expect(label.text).toMatch(/^剩余 /)
})

test.each([
  ['mwtz', 'MowangPrepare'],
  ['arena', 'ArenaMain'],
])('%s is entered once, and loses its badge', async (id, popup) => {
  const game = await openPage(list => Object.assign(list.find(each => each.id === id)!, { red: 1, remain: 1 }))
  game.tap(game.row(id).find('Enter/Open')!)
  await game.run(1.5)
  expect([game.popups(), gb.memory.findActivityById(id)!.red]).toEqual([[popup], 0])
})

test('whoever earns another try against the demon king can go in again', async () => {
  const game = await openPage(list => Object.assign(list[2]!, { remain: 0 }))
  const open = () => game.row('mwtz').find('Enter/Open')!.active
  expect(open()).toBe(false)
  await kv.ui.show(kv.ui.popup, 'Home/Popup/MowangPrepare', 'MowangPrepare') // as after a fight
  for (const name of ['GetPoint', 'Back']) await game.touch(kv.ui.popup.find(`MowangPrepare/Low/Buttons/${name}`)!, 1.5)
  expect([game.popups(), open()]).toEqual([[], true])
})

test('what has just opened is pointed at, until the player has seen it', async () => {
  const game = await openPage()
  const { MAZE, ARENA } = UnlockSystemType
  gb.memory.misc!.unlock_sys = gb.memory.misc!.unlock_sys.filter(type => type !== MAZE && type !== ARENA)
  const told = vi.fn()
  kv.event.on(EventId.UNLOCK_ACTIVITY, told)
  const look = async () => {
    await game.home.selectTab(TabIndex.HERO)
    await game.home.selectTab(TabIndex.ACTIVITY)
    await game.run(1)
  }
  await look()
  expect([game.popups(), told.mock.calls.length]).toEqual([['Newbie'], 1])
  game.service.meddle = command => (command === 'set_sys_unlocked' ? { code: 1, msg: '等一下' } : undefined)
  game.tap({ x: 100, y: 1000 })
  await game.run(1)
  expect([game.popups(), gb.memory.isSysUnlockPoped(MAZE), gb.memory.isSysUnlockPoped(ARENA)]).toEqual([
    [],
    true,
    false,
  ])
  await look()
  game.tap(game.row('arena').find('Enter/Open')!)
  await game.run(1.5)
  expect([game.popups(), gb.memory.isSysUnlockPoped(ARENA)]).toEqual([['ArenaMain'], true])
})

test.each([
  // place when the player last looked, and now → what he reads
  [null, 4, ['当前排名 5']],
  [16, 4, ['当前排名 5', '上升12']],
  [4, 16, ['当前排名 17', '下降12']],
  [-1, 16, ['当前排名 17']], // he had none
  [4, -1, ['未上榜']],
])('from place %s to %s in the arena', async (before, now, words) => {
  const game = await openPage()
  const me = gb.arenaLogic.myRankInfo!
  kv.storage.set(SaveKey.LAST_ARENA_RANK, before === null ? null : { ...me, rank: before })
  game.service.meddle = command =>
    command === 'arena_get_my_rank' ? { code: 0, msg: '', data: { ...me, rank: now } } : undefined
  kv.event.emit(EventId.EXIT_ARENA_MAIN)
  await game.run(0.5)
  const plain = game.read('arena').map(text => text.replace(/<[^>]*>/g, ''))
  expect(plain.filter(text => /排名|升|降|榜/.test(text))).toEqual(words)
})
