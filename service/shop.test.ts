import { expect, test } from 'vitest'
import { begin } from './client'

test('an order is paid once, however often the client asks', async () => {
  const { client, first } = await begin({ settings: { payments: true } })
  expect(first.info.misc.flags[1]).toBe(true)
  const order = async (goods_id: string) => {
    const { order_id } = await client.ask('pay_create_order', { goods_id, pay_way: 'kv_test' })
    return () => client.ask('pay_client_notify', { order_id, data: {} })
  }
  const pay = await order('101')
  const { rewards, info } = await pay()
  expect(rewards).toEqual([{ type: 'diamond', id: '', cnt: 100 }])
  expect(info).toMatchObject({ diamond: 200, shop: { buy_cnts: { 101: 1 } } })
  expect(await pay()).toMatchObject({ rewards, info: {} })
  expect((await (await order('101'))()).info.diamond).toBe(260) // the extra comes with the first one only

  expect((await (await order('201'))()).info.tzjq).toMatchObject({ is_active: true })
  await client.refused('pay_client_notify', { order_id: '999' })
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
    { type: 'hero_card', id: '03', cnt: 3 },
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
