import { describe, expect, test } from 'vitest'
import * as data from '../data/tables'
import { begin } from './client'
import { Tables } from './Tables'

test('an order is paid once, however often the client asks', async () => {
  const { client, first } = await begin({ settings: { payments: true } })
  expect(first.info.misc.flags[1]).toBe(true)
  const buy = async (goods_id: string) => {
    const { order_id } = await client.ask('pay_create_order', { goods_id, pay_way: 'kv_test' })
    const answer = await client.ask('pay_client_notify', { order_id, data: {} })
    await client.refused('pay_client_notify', { order_id })
    return answer
  }
  const { rewards, info } = await buy('101')
  expect(rewards).toEqual([{ type: 'diamond', id: '', cnt: 100 }])
  expect(info).toMatchObject({ diamond: 200, shop: { buy_cnts: { 101: 1 } } })
  expect((await buy('101')).info.diamond).toBe(260) // the extra comes with the first one only
  expect((await buy('201')).info.tzjq).toMatchObject({ is_active: true })
})

test('without payments nothing can be ordered', async () => {
  const { client } = await begin()
  await client.refused('pay_create_order', { goods_id: '101', pay_way: 'kv_test' })
})

test('a sweep needs a passed chapter, and a video multiplies what it truly brought', async () => {
  const { client } = await begin({ settings: { tests: true } })
  await client.refused('fight_stage_sweep', { chapter: 1 })
  await client.ask('test', { api: 'set_stage', args: { chapter: 1, wave: 3 } })
  const { rewards, info } = await client.ask('fight_stage_sweep', { chapter: 1 })
  // 10 monsters of 10 gold and 5 experience; one card of each level on average
  expect(rewards).toEqual([
    { type: 'gold', id: '', cnt: 100 },
    { type: 'exp', id: '', cnt: 50 },
    { type: 'hero_card', id: '02', cnt: 2 },
    { type: 'hero_card', id: '03', cnt: 1 },
  ])
  expect(info).toMatchObject({ gold: 200, tili: 55 })
  const lie = {
    rewards: [{ type: 'diamond' as const, id: '', cnt: 1e6 }],
    times: 1e6,
    reason: 43,
    param: { chapter: 1 },
  }
  expect((await client.ask('get_ad_double_rewards', lie)).info).toMatchObject({ gold: 300 })
  await client.refused('get_ad_double_rewards', lie)
})

describe('the shop', () => {
  const play = async (settings = {}) => {
    const game = await begin({ tables: data.tables, settings: { tests: true, ...settings } })
    await game.client.ask('test', { api: 'set_stage', args: { chapter: 3, wave: 20 } })
    await game.client.ask('test', { api: 'add_diamond', args: { cnt: 9900 } })
    return game
  }

  test('gives some things for videos, a few times a day, and others for diamonds', async () => {
    const { client, later } = await play()
    expect((await client.ask('get_my_info', {})).shop).toMatchObject({ cnts: { 1: 2 }, red_map: { 1: 1 } })
    await client.ask('shop_buy', { id: '1' })
    expect((await client.ask('shop_buy', { id: '1' })).info).toMatchObject({
      diamond: 10040,
      ad_cnt: 2,
      shop: { cnts: { 1: 0 }, red_map: { 1: 0 } },
    })
    await client.refused('shop_buy', { id: '1' })
    later(86400)
    await client.ask('shop_buy', { id: '1' })

    expect((await client.ask('shop_buy', { id: '4' })).boxes).toMatchObject([{ id: '1002' }])
    const { shop, gold } = await client.ask('get_my_info', {})
    const bought = await client.ask('shop_buy', { id: '7' })
    expect(bought).toMatchObject({
      rewards: [{ type: 'gold', cnt: shop.gold[7] }],
      info: { gold: gold + shop.gold[7]! },
    })
    for (const id of ['15', '21']) await client.refused('shop_buy', { id }) // eggs, payments
  })

  test('a tenth egg holds a rare pet at the latest', async () => {
    const { client } = await play() // the draw alone never brings one
    const rarities = new Map(new Tables(data.tables, '').rows('pet').map(({ id, rarity }) => [id, rarity]))
    const buy = (type: 1 | 2 | 3 | 4 | 5, id = '15') => client.ask('shop_buy_egg', { id, type })
    const free = await buy(5)
    expect(free).toMatchObject({
      category: 0,
      rewards: [{ data: { type: 0, grade: 2 } }], // the first comes with a skill
      new_model_data: { indices: [0] },
    })
    expect(free.info).toMatchObject({
      shop: { free_egg: 0, egg_rare_0: 9 },
      pet: { pets: [{ id: free.rewards[0]!.id }] },
    })
    for (const type of [1, 5]) await client.refused('shop_buy_egg', { id: '15', type: type as 1 })

    const { rewards, new_model_data, info } = await buy(4)
    expect(rewards.map(({ id }) => rarities.get(id))).toEqual([1, 1, 1, 1, 1, 1, 1, 1, 2, 1])
    expect(new_model_data.indices).toEqual([8]) // the others are of the first one's kind
    expect(info.diamond).toBe(10000 - 540)
    await buy(2)
    await buy(2)
    await client.refused('shop_buy_egg', { id: '15', type: 2 })
    await client.refused('shop_buy_egg', { id: '16', type: 2 }) // for diamonds alone
    const { shop, misc } = await client.ask('get_my_info', {})
    expect([shop.egg_rare_0, misc.unlock_sys]).toEqual([7, [13]])
    expect((await buy(3, '16')).category).toBe(shop.egg_category)
  })

  test('a limited offer is had once, with the hero that was chosen', async () => {
    const { client } = await play({ payments: true })
    expect((await client.ask('fuli_get_detail', {})).list).toMatchObject([
      { id: '1', new: true },
      { id: '2' },
      { id: '3' },
    ])
    await client.ask('fuli_view', {})
    expect((await client.ask('fuli_ad_buy', { id: '1' })).detail.list).toMatchObject([
      { id: '2', new: false },
      { id: '3' },
    ])
    await client.refused('fuli_ad_buy', { id: '1' })
    await client.refused('fuli_ad_buy', { id: '2' }) // is paid

    const order = { goods_id: '501', pay_way: 'kv_test' }
    await client.refused('pay_create_order', { ...order, param: { type: 'fuli' } })
    const { order_id } = await client.ask('pay_create_order', { ...order, param: { type: 'fuli', hero_id: '03' } })
    const { rewards, param } = await client.ask('pay_client_notify', { order_id })
    expect(rewards).toMatchObject([{ type: 'hero_card', id: '03', cnt: 20 }, { cnt: 60 }])
    expect(param.detail!.list).toMatchObject([{ id: '3' }])
  })
})

test('a pack of runes raises ten levels and tells which, whatever is full; without room for all it is not offered', async () => {
  const { client, change } = await begin({ tables: data.tables, settings: { payments: true } })
  const fill = (level: (i: number) => number) =>
    change(({ info }) => info.junshi.runes.forEach((rune, i) => void (rune.level = level(i))))
  await change(({ info }) => void (info.chapter = 24))
  await fill(i => (i < 12 ? 50 : 1))
  const before = (await client.ask('get_my_info', {})).junshi
  const { order_id } = await client.ask('pay_create_order', { goods_id: '301', pay_way: 'kv_test' })
  const { rewards, info } = await client.ask('pay_client_notify', { order_id })
  const grown = info.junshi!.runes.flatMap(({ id, level }, i) => Array(level - before.runes[i]!.level).fill(id))
  expect(rewards.map(({ type, id }) => (type === 'rune' ? id : '')).sort()).toEqual(grown.sort())
  expect([before.gift, grown.length]).toEqual([true, 10])
  await fill(i => (i ? 50 : 12))
  expect((await client.ask('get_my_info', {})).junshi.gift).toBe(false)
  await client.refused('pay_create_order', { goods_id: '301', pay_way: 'kv_test' }) // its popup may still be open
})

test('stamina comes for diamonds, and a few times a day for videos', async () => {
  const { client } = await begin()
  expect(await client.ask('lack_buy_tili', {})).toMatchObject({ cnt: 2, info: { tili: 90, diamond: 50 } })
  await client.ask('lack_ad_tili', {})
  expect(await client.ask('lack_ad_tili', {})).toMatchObject({ cnt: 0, info: { tili: 150 } })
  await client.refused('lack_ad_tili', {})
})
