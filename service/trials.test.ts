import { expect, test } from 'vitest'
import { Base64 } from '#shared/codec/Base64'
import { Rc4 } from '#shared/codec/Rc4'
import { Utf8 } from '#shared/codec/Utf8'
import type { ActivityId } from '#shared/player'
import { begin } from './client'
import { usualSettings } from './settings'

const DAY = 86400
const coins = (list: { type: string; cnt: number }[]) => list.find(({ type }) => type === 'warpath_coin')?.cnt

/** A player with the real tables, before whom bounty and warpath are open. */
async function play() {
  const game = await begin({ tables: undefined, random: () => 0.99 })
  await game.change(({ info }) => Object.assign(info, { chapter: 12, wave: 10, tz_cnt: 5 }))
  const { client, first } = game
  const text = JSON.stringify({ coin: 0, exp: 0, relics: [], heroes: [], enemies: [] })
  const payload = Base64.encode(Rc4.endec(Utf8.encode(usualSettings.payloadKey + first.pw), Utf8.encode(text)))
  const brief = async (id: ActivityId) =>
    (await client.ask('get_my_info', {})).activity.list.find(each => each.id === id)!
  const fight = async (win = true) => {
    const { fight_id: id } = await client.ask('warpath_begin_fight', {})
    return client.ask('warpath_end_fight', { id, win, payload })
  }
  return { ...game, payload, brief, fight }
}

test('a bounty pays once for the share of its time, and a video multiplies that once', async () => {
  const { client, brief, later } = await play()
  await client.refused('sjsl_settle', { progress: 1 })
  expect(await client.call('sjsl_begin', {})).toMatchObject({ code: 0 })
  expect(await client.call('sjsl_begin', {})).toMatchObject({ code: 2, msg: '' })
  later(10)
  const { fight_id } = await client.ask('sjsl_begin', {}) // the first didn't load
  expect((await brief('sjsl')).remain).toBe(2)

  const { jingshi } = await client.ask('get_my_info', {})
  const { rewards } = await client.ask('sjsl_settle', { progress: 0.5, fight_id })
  expect(rewards).toContainEqual({ type: 'jingshi', id: '', cnt: 15 })
  expect((await client.ask('sjsl_settle', { progress: 0.5, fight_id })).rewards).toEqual(rewards)
  await client.refused('sjsl_settle', { progress: 1 })
  await client.ask('sjsl_ad_get_multi', {})
  await client.refused('sjsl_ad_get_multi', {})
  expect((await client.ask('get_my_info', {})).jingshi - jingshi).toBe(30)

  for (let i = 0; i < 2; i++) {
    later(60)
    await client.ask('sjsl_begin', {})
    await client.call('sjsl_settle', { progress: 0.5, fight_id }) // an old result doesn't end the new fight
    const all = await client.ask('sjsl_settle', { progress: 1.0004 + i }) // nobody holds out for longer than all of it
    expect(all.rewards).toContainEqual({ type: 'jingshi', id: '', cnt: 30 })
  }
  later(60)
  await client.refused('sjsl_begin', {})
})

test('only a victory takes a pass and leads on, and its result counts once', async () => {
  const { client, brief, fight, payload } = await play()
  expect(await brief('warpath')).toMatchObject({ level: 1, remain_pass: 2, coin: 0, first: false, sweep: false })
  await fight(false)
  expect(await brief('warpath')).toMatchObject({ level: 1, remain_pass: 2, coin: 0 })
  const { fight_id: id, monsters } = await client.ask('warpath_begin_fight', {})
  expect(monsters.length).toBeGreaterThan(0)
  await client.refused('warpath_end_fight', { id, win: true, payload: 'forged' })
  const won = await client.ask('warpath_end_fight', { id, win: true, payload })
  expect(coins(won.rewards)).toBe(11)
  expect((await client.ask('warpath_end_fight', { id, win: true, payload })).rewards).toEqual(won.rewards)
  expect(await brief('warpath')).toMatchObject({ level: 2, remain_pass: 1, coin: 11 })
  await fight()
  await client.refused('warpath_begin_fight', {})
})

test('a level that is won after its day has ended takes none of the new day’s passes', async () => {
  const { client, brief, payload, later } = await play()
  const { fight_id: id } = await client.ask('warpath_begin_fight', {})
  later(DAY)
  await client.ask('warpath_end_fight', { id, win: true, payload })
  expect(await brief('warpath')).toMatchObject({ remain_pass: 2, coin: 11 })
})

test('each week begins at the first level, and a sweep leads near the best one', async () => {
  const { client, brief, fight, change, later } = await play()
  await brief('warpath')
  await change(({ srv, info }) => {
    srv.warpath!.best = 9
    info.activity.list.find(({ id }) => id === 'warpath')!.level = 10
  })
  expect(await brief('warpath')).toMatchObject({ level: 10, first: true, sweep: false })
  await client.refused('warpath_sweep', {})
  expect((await fight()).rewards).toContainEqual({ type: 'diamond', id: '', cnt: 20 })
  later(365 * DAY)
  expect(await brief('warpath')).toMatchObject({ level: 1, first: false, sweep: true })
  later(-365 * DAY)
  expect(await brief('warpath')).toMatchObject({ level: 11 }) // the clock had been wrong

  later(7 * DAY)
  const swept = await client.ask('warpath_sweep', {})
  expect([swept.to_level, coins(swept.rewards)]).toEqual([8, 8 * 10 + 36])
  expect(await brief('warpath')).toMatchObject({ level: 9, sweep: false, coin: 20 + 116 })
  later(60)
  await client.refused('warpath_sweep', {})
})

test('the shop: limits, locks, a pet of choice, and other goods for diamonds', async () => {
  const { client, change, brief } = await play()
  const shelf = async () => (await client.ask('warpath_get_shop_data', {})).list
  const before = await shelf()
  expect([before.length, before[0]!.unlock, before.some(({ unlock }) => unlock)]).toEqual([9, false, true])
  await client.refused('warpath_shop_buy', { id: '1', pet_id: '3' })
  await change(({ srv, info }) => {
    srv.warpath!.best = 40
    info.diamond = 100
    info.activity.list.find(({ id }) => id === 'warpath')!.coin = 2100
  })
  await client.refused('warpath_shop_buy', { id: '1' }) // he has to choose
  const bought = await client.ask('warpath_shop_buy', { id: '1', pet_id: '3' })
  expect(bought.new_model_data.datas).toMatchObject([{ id: '3', level: 1 }])
  expect(bought.shop_info.list[0]).toMatchObject({ id: '1', remain_cnt: 0 })
  expect((await brief('warpath')).coin).toBe(100)

  await client.ask('warpath_refresh_shop', {})
  expect((await client.ask('get_my_info', {})).diamond).toBe(80)
  const after = await shelf()
  expect(after[0]).toMatchObject({ id: '1', remain_cnt: 0 }) // its limit never ends
  const old = new Set(before.map(({ id }) => id))
  expect([after.length, after.filter(({ id }) => old.has(id)).length]).toEqual([9, 1])
  await client.refused('warpath_shop_buy', { id: '1', pet_id: '3' })
  const gold = [...before, ...after].find(({ calc }) => calc)!
  expect(gold.calc).toBeGreaterThan(100)
})

test('who has come farthest', async () => {
  const { client, fight } = await play()
  expect((await client.ask('warpath_get_rank_list', {})).me).toMatchObject({ rank: -1, score: 0 })
  await fight()
  const { list, me } = await client.ask('warpath_get_rank_list', {})
  const scores = list.map(({ score }) => score)
  expect(scores).toEqual(scores.toSorted((a, b) => b - a))
  expect([me.rank > 20, me.score]).toEqual([true, 1])
})
