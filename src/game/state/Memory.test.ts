import { beforeEach, expect, test, vi } from 'vitest'
import { fillKv } from '#framework/Kavrel'
import { kv } from '#framework/kv'
import { fillGb } from '#game/Globals'
import { gb } from '#game/gb'
import { tables } from '../../../data/tables'
import type { Memory } from './Memory'

let memory: Memory
beforeEach(() => {
  fillKv()
  kv.table.setAllTables(tables)
  fillGb({} as never)
  memory = gb.memory
})

test('a record replaces the old one whole; what is null or unknown changes nothing', () => {
  const heard = vi.fn()
  for (const event of ['before_data_change', 'after_data_change']) kv.event.on(event, () => heard(event, memory.gold))
  memory.refresh({ gold: 1, hero: { list: [], groups: [['02']] } as never })
  memory.refresh({ gold: 5, hero: null, tili: undefined, more: 3 } as never)
  memory.refresh({ gold: 6, hero: { list: [] } as never }, true)
  memory.refresh(null)
  expect(memory).toMatchObject({ gold: 6, heroData: { list: [] }, tili: 0 })
  expect(memory.heroData).not.toHaveProperty('groups')
  expect(heard.mock.calls).toEqual([
    ['before_data_change', 0],
    ['after_data_change', 1],
    ['before_data_change', 1],
    ['after_data_change', 5],
  ])
})

test('chapters: what is passed, and what may be fought', () => {
  const waves = gb.Database.chapter.getChapterWaveCnt(2)
  const last = gb.Database.chapter.getTotalChapterCnt()
  const reached = (chapter: number, wave: number) => {
    Object.assign(memory, { chapter, wave })
    return memory.getReachChapter()
  }
  expect([reached(2, waves - 1), reached(2, waves), reached(last, 999)]).toEqual([2, 3, last])

  Object.assign(memory, { chapter: 2, wave: waves - 1 })
  expect([memory.hasPassed(3, 0), memory.hasPassed(2, waves - 1), memory.hasPassed(2, waves)]).toEqual([
    false,
    true,
    false,
  ])
  memory.wave = waves
  expect(memory.hasPassed(3, 0)).toBe(true)
  expect(memory.getChallengeChapter()).toBe(3)
  memory.chapter = 5
  expect(memory.getChallengeChapter()).toBe(3) // as chosen, until another is
})

test('heroes fight at their own level, in the bounty at that of the advisor', () => {
  const hero = (id: string, level: number) => ({ id, level, cnt: 0, skin: 1, skins: [] })
  const list = [hero('02', 3), hero('03', 0), hero('04', 2)]
  const { junshi_level } = gb.Database
  memory.refresh({
    hero: { list, groups: [['04', '', '02', '']], cur_group: 0 } as never,
    junshi: { exp: junshi_level.getLevelExp(10) } as never,
  })
  const { getHeroAttrs } = gb.DBHelper
  expect(memory.getFightHeroes()).toEqual([
    { id: '04', level: 2, skin: 1, attrs: getHeroAttrs('04', 2) },
    { id: '02', level: 3, skin: 1, attrs: getHeroAttrs('02', 3) },
  ])
  expect(memory.getShangjinHeroes().map(({ id, level, attrs }) => [id, level, attrs])).toEqual([
    ['02', 3, getHeroAttrs('02', 10)],
    ['04', 2, getHeroAttrs('04', 10)],
  ])
  memory.heroData.cur_group = 2
  expect([memory.getFightFormation(), memory.getFightHeroes()]).toEqual([['', '', '', ''], []])
})

test('runes add up; those that are not owned give nothing', () => {
  const [one, two] = gb.Database.rune.getTable().filter(({ star }) => star === 0)
  const runes = [one, two, one].map((row, i) => ({ id: row!.id, star: 1, level: i === 1 ? 0 : 2 }))
  memory.refresh({ junshi: { runes } as never })
  const once = gb.Database.rune.getAttrs(one!.id, 1, 2)
  expect(Object.keys(once).length).toBeGreaterThan(0)
  expect(memory.getAllRuneAttrs()).toEqual(Object.fromEntries(Object.entries(once).map(([id, v]) => [id, 2 * v])))
})

test('changes that are shown later undo nothing that has come meanwhile', () => {
  memory.refresh({ gold: 10, diamond: 100, jingshi: 5 })
  const show = memory.refreshLater({ gold: 20, diamond: 90, jingshi: 8 })
  memory.refresh({ diamond: 190 }) // bought, after the 10 were spent
  memory.refresh({ jingshi: 5 }) // the 3 that were won are spent again
  show()
  expect([memory.gold, memory.diamond, memory.jingshi]).toEqual([20, 190, 5])

  const [first, second] = [30, 40].map(gold => memory.refreshLater({ gold }))
  first!()
  second!()
  expect(memory.gold).toBe(40)
})
