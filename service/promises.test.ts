// What texts and popups promise with a number, beside what a player really gets.
import { beforeAll, expect, test } from 'vitest'
import type { Answer } from '#shared/commands'
import type { RewardEntry } from '#shared/reward'
import { tables as data } from '../data/tables'
import { begin } from './client'
import { boxHeroes, passHeroes } from './config'
import { Tables } from './Tables'

const tables = new Tables(data, '')
const DRAWS = 1000

/** A player at the end of the road, with his first heroes and plenty of everything. */
async function play() {
  let state = 7
  const random = () => (state = (state * 48271) % 2147483647) / 2147483647
  const game = await begin({ tables: undefined, random, settings: { payments: true } })
  const passed = { chapter: tables.chapters, wave: 20, tz_cnt: 5, diamond: 1e7, jingshi: 1e7 }
  await game.change(({ info }) => Object.assign(info, passed))
  return game
}

const gradeOf = (hero: string) => tables.row('hero', hero)!.grade
const cards = (grade: number) => (rewards: RewardEntry[]) =>
  rewards.reduce((sum, { type, id, cnt }) => sum + (type === 'hero_card' && gradeOf(id) === grade ? cnt : 0), 0)
const allCards = (rewards: RewardEntry[]) =>
  rewards.reduce((sum, { type, cnt }) => sum + (type === 'hero_card' ? cnt : 0), 0)

const opened: Record<string, RewardEntry[][]> = {}
beforeAll(async () => {
  for (const [shop, id] of [
    ['3', '1001'],
    ['4', '1002'],
    ['5', '1003'],
  ] as const) {
    const { client, change } = await play()
    opened[id] = []
    while (opened[id].length < DRAWS) {
      if (shop === '3') await change(({ srv }) => void (srv.today = {})) // a video's, a few a day
      opened[id].push(...(await client.ask('shop_buy', { id: shop })).boxes.map(({ rewards }) => rewards))
    }
  }
})

test.each([
  ['挑战宝箱里都有精良英雄卡', '1001', 1, cards(0), 1],
  ['英雄宝箱里都有精良英雄卡', '1002', 1, cards(0), 1],
  ['英雄宝箱：18张英雄卡', '1002', 1, allCards, 18],
  ['开5个传说宝箱，必得1张神话英雄卡', '1003', 5, cards(3), 1],
  ['开1个传说宝箱，必得6张传说英雄卡', '1003', 1, cards(2), 6],
  ['开1个传说宝箱，必得12张史诗英雄卡', '1003', 1, cards(1), 12],
])('%s', (_, box, among, count, atLeast) => {
  const counts = opened[box]!.map(count)
  const runs = counts.slice(among - 1).map((_, i) => counts.slice(i, i + among).reduce((sum, cnt) => sum + cnt))
  expect(Math.min(...runs)).toBeGreaterThanOrEqual(atLeast)
})

test.each(['15', '16'])('ten eggs of slot %s hold a rare pet, and no fewer hatch than the rates say', async id => {
  const { client } = await play()
  const isRare: boolean[] = []
  let category = 0
  while (isRare.length < DRAWS) {
    const hatched: Answer<'shop_buy_egg'> = await client.ask('shop_buy_egg', { id, type: 4 })
    category = hatched.category
    isRare.push(...hatched.rewards.map(pet => tables.row('pet', pet.id)!.rarity === 2))
  }
  const gaps = isRare
    .join('')
    .split('true')
    .map(common => common.length / 'false'.length)
  expect(Math.max(...gaps)).toBeLessThan(10)
  const told = tables.rows('pet_egg_rate').find(row => row.category === category && row.item_id === '2302')!.rate
  expect(isRare.filter(Boolean).length / DRAWS).toBeGreaterThan(told)
})

test('the next day brings a hero whom nobody can have by then', async () => {
  const { first } = await play()
  const known = [...first.info.hero.list.map(({ id }) => id), '05', ...passHeroes, ...boxHeroes]
  expect(known).not.toContain(tables.common('crlb_rewards')[0]!.id)
})

test.each([
  [
    { type: 'frame', id: '5', cnt: 1 },
    { type: 'diamond', id: '', cnt: 300 },
  ],
  [
    { type: 'hero', id: '12', cnt: 1 },
    { type: 'hero_card', id: '12', cnt: 10 },
  ],
] as const)('who has $type $id already is told what comes instead', async (prize, instead) => {
  const { client } = await begin({ tables: data, settings: { tests: true } })
  const win = () => client.ask('test', { api: 'add_reward', args: { reward: prize } })
  expect([(await win()).rewards, (await win()).rewards]).toEqual([[prize], [instead]])
})
