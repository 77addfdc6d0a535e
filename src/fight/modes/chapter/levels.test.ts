import { beforeEach, describe, expect, test } from 'vitest'
import { joinModels } from '#fight/setup/plan/preloads'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { HeroState } from '#shared/player'
import { playFight } from '../../../../tests/whole/fight'
import { calculateMonsterToLoad, planLevels } from './levels'

type Cells = Record<string, unknown>
const setTable = (name: string, rows: Cells[]) => {
  const header = Object.keys(rows[0]!)
  kv.table.setTable(name, [header, ...rows.map(row => header.map(column => row[column]))])
}
const waves = (count: number, more: Cells = {}) =>
  Array.from({ length: count }, (_, i) => ({
    time: 1000 * i,
    monster: '01',
    amount: 2,
    is_boss: 0,
    burst: 0,
    key: 1,
    x_coordinate: [0, 0],
    y_coordinate: [0, 0],
    gold: 0,
    ...more,
  }))
const drop = (cnt: number) => ['gold', '', cnt, 1, 1]

let dice: (...next: number[]) => void
/** Chapter 1 with these levels of waves. */
function chapter(...levels: Cells[][]) {
  const rows = levels.map((_, i) => ({
    level: i + 1,
    type: 1,
    coefficient: 2,
    barrier_item: [1, 2, 3, 4, 5, 6, 7].map(drop),
  }))
  setTable('chapter_1', rows)
  for (const [i, rows] of levels.entries()) if (rows.length) setTable(`c1_${i + 1}`, rows)
  return (treasures = 1) => planLevels(1, treasures)
}
beforeEach(async () => {
  dice = (await playFight()).game.dice
  gb.memory.refresh({ hero: { list: [], groups: [], cur_group: 0 } as unknown as HeroState })
  for (const level of [1, 2, 3, 4, 5]) kv.table.setTable(`c1_${level}`, [['time']])
})

test('drops are shared out, each once', () => {
  const [{ waves: planned }] = chapter(waves(3))() as [ReturnType<typeof planLevels>[number]]
  expect(planned.map(({ items }) => items.length).sort()).toEqual([2, 2, 3])
  expect(planned.flatMap(({ items }) => items.map(({ cnt }) => cnt)).sort()).toEqual([1, 2, 3, 4, 5, 6, 7])
})

describe('a treasure key', () => {
  const carrier = (count: number, treasures: number, ...luck: number[]) => {
    const plan = chapter(waves(count))
    dice(...luck)
    return plan(treasures)[0]!.waves.findIndex(({ key }) => key)
  }
  test.each([
    // waves, draws → the wave that has it
    [5, [0.19], 0],
    [5, [0.2, 0.49], 1],
    [5, [0.9, 0.9, 0.81, 0.99], 3], // the last but one for sure
    [2, [0.99], 0],
    [1, [0.2], -1],
  ])('of %d waves, by %j: %d', (count, luck, wave) => {
    expect(carrier(count, 1, ...luck)).toBe(wave)
  })
  test('comes neither without a treasure nor in the first fights', () => {
    expect(carrier(5, 0, 0)).toBe(-1)
    gb.memory.tzCnt = 0
    expect(carrier(5, 1, 0)).toBe(-1)
  })
})

test('the dragon drives all others away who would come later', () => {
  Object.assign(gb.memory, { tzCnt: 0, dragon: true })
  const levels = chapter([], [], [], [], waves(10))()
  expect(levels.map(({ hasDragon, waves }) => [hasDragon, waves.length]).slice(3)).toEqual([
    [false, 0],
    [true, 6],
  ])
  expect(levels[4]).toMatchObject({ totalMonsters: 12 })
})

test('a monster is as strong as its level, and a boss more so', () => {
  const [, { waves: planned }] = chapter(
    [],
    [...waves(1), ...waves(1, { is_boss: 1, gold: 7, monster: '05' })],
  )() as any
  const { monster } = gb.Database
  const [common, boss] = planned.map((wave: any) => wave.monster)
  expect(common.attribute).toMatchObject({
    hp: 2 * monster.getHp('01')!,
    atk: 2 * monster.getAtk('01')!,
    criticalDmg: 2,
  })
  expect(boss.attribute.maxHp).toBe(2 * monster.getHp('05')! * monster.getBossHpCoefficient('05'))
  expect([common.coin, boss.coin, boss.immuneForce]).toEqual([0, 7, monster.getImmuneForce('05')])
})

test('what no later level needs goes with the one after its last', () => {
  const levels = chapter(waves(1), waves(1, { monster: '02' }), waves(1), [])()
  const own = (id: string) => gb.Database.model.getPrefab(gb.Database.monster.getModel(id)!)
  expect(levels.map(level => level.monsterToClear.filter(path => [own('01'), own('02')].includes(path!)))).toEqual([
    [],
    [],
    [own('02')],
    [own('01')],
  ])
})

test.each([
  [
    [
      [0, 2],
      [6000, 3],
    ],
    5,
  ],
  [
    [
      [0, 2],
      [6001, 3],
    ],
    3,
  ],
  [
    [
      [0, 4],
      [3000, 1],
      [9000, 2],
    ],
    5,
  ],
  [[], 0],
])('of those who come at %j, %d are there at a time', (times, count) => {
  expect(calculateMonsterToLoad(times.map(([time, amount]) => ({ time: time!, amount: amount! })))).toBe(count)
})

test('lists of what is needed grow together, but for absolute counts', () => {
  const list = joinModels(
    [],
    [
      { name: 'a', count: 1 },
      { name: 'b', count: 3, nonExpand: true },
    ],
    2,
  )
  joinModels(
    list,
    [
      { name: 'a', count: 2 },
      { name: 'b', count: 9 },
    ],
    3,
  )
  joinModels(
    list,
    [
      { name: 'a', count: 7 },
      { name: 'c', count: 1 },
    ],
    1,
    true,
  )
  expect(list.map(({ name, count }) => [name, count])).toEqual([
    ['a', 8],
    ['b', 3],
    ['c', 1],
  ])
})
