import { expect, test } from 'vitest'
import * as data from '../data/tables'
import { begin } from './client'
import { boxHeroes } from './config'
import { Tables } from './Tables'

test("the game's own tables carry a new player and one who has everything", async () => {
  const { first } = await begin({ tables: data.tables })
  expect(first.info).toMatchObject({ chapter: 1, wave: 0, hero: { collect: 3 }, misc: { vip: { level: 0 } } })
  expect(first.info.gj.gold_speed).toBeGreaterThan(0)

  const { client } = await begin({ tables: data.tables, settings: { tester: true } })
  const info = await client.ask('get_my_info', {})
  expect(info.activity.list.map(({ lock }) => lock)).toEqual([false, false, false, false, false])
  expect(info.hero.list.every(({ level }) => level > 0)).toBe(true)
})

test('everything in the tables can be granted', async () => {
  const { client } = await begin({ tables: data.tables, settings: { tests: true, tester: true } })
  const [[id], ...items] = data.tables['item'] as string[][]
  expect(id).toBe('id')
  for (const [item] of items) {
    const reward = { type: 'item', id: item, cnt: 2 }
    expect((await client.ask('test', { api: 'add_reward', args: { reward } })).rewards, item).not.toEqual([])
  }
})

test('each VIP level opens more treasures a day than the one below: players are told so', () => {
  const counts = new Tables(data.tables, '').rows('vip').map(row => row.box_cnt)
  expect(counts).toEqual([...new Set(counts)].sort((a, b) => a - b))
})

test('boxes bring each of their heroes once, and what stays an item is kept', async () => {
  const { client } = await begin({ tables: data.tables, settings: { tests: true }, random: () => 0.1 })
  const add = (id: string, cnt: number) =>
    client.ask('test', { api: 'add_reward', args: { reward: { type: 'item', id, cnt } } })
  const { boxes, info } = await add('1003', 15)
  const won = boxes!.flatMap(({ rewards }) => rewards).filter(({ type }) => type === 'hero')
  expect(won.map(({ id }) => id).sort()).toEqual(boxHeroes)
  expect(info!.hero!.collect).toBe(3 + won.length)

  await add('2102', 7)
  await add('22112', 2)
  expect((await client.ask('get_my_info', {})).pet).toMatchObject({
    food: { 2: 7 },
    materials: [{ id: '22112' }, { id: '22112' }],
  })
})

test('test commands work where the service allows them', async () => {
  const { client } = await begin()
  const ask = { api: 'add_gold', args: { cnt: 5 } }
  await client.refused('test', ask)

  const { client: tester, first } = await begin({ settings: { tests: true } })
  expect((await tester.ask('test', ask)).info).toEqual({ gold: 105 })
  expect((await tester.ask('test', { api: 'add_gold', args: { cnt: -500 } })).info).toEqual({ gold: 0 })
  expect((await tester.ask('test', { api: 'set_stage', args: { chapter: 2, wave: 9 } })).info).toMatchObject({
    wave: 3,
  })
  const reward = { type: 'pet', id: '1', cnt: 1, grade: 2 }
  expect((await tester.ask('test', { api: 'add_reward', args: { reward } })).rewards).toEqual([reward])
  const { time, info } = await tester.ask('test', { api: 'set_time_delta', args: { delta: 86400 } })
  expect(time).toBe(first.time + 86400_000)
  expect(info).toEqual({}) // the day turns with the next command
  expect((await tester.ask('get_my_info', {})).login_days).toBe(2)
  await tester.refused('test', { api: 'add_gold', args: { cnt: 'many' } })
  for (const reward of [
    { type: 'gold', id: '' },
    { type: 'hero', id: '99', cnt: 1 },
    { type: 'item', id: '1001', cnt: 1e9 },
  ])
    await tester.refused('test', { api: 'add_reward', args: { reward } })
  const cards = { api: 'add_hero_card', args: { config_id: '02', cnt: -5 } }
  expect((await tester.ask('test', cards)).info).toEqual({})
  const runes = (cnt: number) => tester.ask('test', { api: 'add_rune', args: { config_id: '1', cnt } })
  expect((await runes(-1)).info).toEqual({})
  await runes(3)
  expect((await runes(-2)).info?.junshi?.runes.find(({ id }) => id === '1')?.level).toBe(1)
  await tester.refused('test', { api: 'toString', args: {} })
})
