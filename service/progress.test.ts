import { expect, test, vi } from 'vitest'
import type { PlayerInfo } from '#shared/player'
import { LEVELS, range } from '../data/growth'
import { tables } from '../data/tables'
import { asked, begin, connect } from './client'

test('stamina and medals grow back from the moment they were spent', async () => {
  const { client, later } = await begin()
  const spend = async () => {
    later(5)
    await client.ask('fight_stage_begin', { chapter: 1 })
    await client.ask('fight_get_treasure_info', {}) // something was taken: it counts
  }
  await spend()
  await spend()
  const { tili, tili_bt } = await client.ask('get_my_info', {})
  expect({ tili, tili_bt }).toEqual({ tili: 55, tili_bt: Date.UTC(2026, 0, 1) / 1000 + 10 })
  later(2 * 360 + 100)
  expect(await client.ask('get_my_info', {})).toMatchObject({ tili: 57, tili_bt: tili_bt + 2 * 360 })
  later(3 * 360)
  expect(await client.ask('get_my_info', {})).toMatchObject({ tili: 60, tili_bt: 0 })
})

test('a day begins at five in the morning, UTC+8, and counts once however long the player was away', async () => {
  const { client, later } = await begin() // 8 in the morning there
  later(20 * 3600 + 3599)
  expect(await client.ask('get_my_info', {})).toMatchObject({ login_days: 1 })
  later(3601)
  expect(await client.ask('get_my_info', {})).toMatchObject({ login_days: 2 })
  later(10 * 86400)
  expect(await client.ask('get_my_info', {})).toMatchObject({ login_days: 3 })
})

test('a clock that was a year ahead holds nothing back once it is right again', async () => {
  const { client, later } = await begin({ settings: { tests: true } })
  await client.ask('test', { api: 'set_stage', args: { chapter: 2, wave: 3 } })
  const ends = async () => (await client.ask('get_my_info', {})).activity.list.map(({ t }) => t)
  const right = await ends()
  later(365 * 86400)
  await client.ask('fight_stage_begin', { chapter: 1 })
  later(-365 * 86400)
  expect(await ends()).toEqual(right)
  expect(await client.call('fight_stage_begin', { chapter: 1 })).toMatchObject({ code: 0 })
  later(86400)
  expect(await client.ask('get_my_info', {})).toMatchObject({ login_days: 3 })
})

test('a wrong clock for one command costs no challenge pass', async () => {
  const { client, later, change } = await begin({ settings: { tests: true, payments: true } })
  await change(({ info }) => void (info.chapter = 8))
  const { order_id } = await client.ask('pay_create_order', { goods_id: '201', pay_way: 'kv_test' })
  await client.ask('pay_client_notify', { order_id })
  await client.ask('test', { api: 'add_medal', args: { cnt: 3 } })
  const pass = async () => (await client.ask('get_my_info', {})).tzjq
  const own = await pass()
  expect(own).toMatchObject({ is_active: true, level: 1, medal: 1 })
  for (const years of [1, -50]) {
    later(years * 365 * 86400)
    await pass()
    later(-years * 365 * 86400)
    expect(await pass()).toEqual(own)
  }
  later(30 * 86400)
  expect(await pass()).toMatchObject({ is_active: false, level: 0, medal: 0 })
})

test('from chapter 3 to 12 each opens one system: then there is nothing left to open', async () => {
  const { client, change } = await begin({ tables })
  const count = ({ pet, achieve, tzjq, activity, junshi }: PlayerInfo) =>
    [pet.entry, achieve.entry, tzjq.entry].filter(Boolean).length +
    activity.list.filter(({ lock }) => !lock).length +
    junshi.talents.filter(({ usable }) => usable).length
  const open: number[] = []
  for (const chapter of range(12)) {
    await change(({ info }) => void Object.assign(info, { chapter, wave: LEVELS }))
    open.push(count(await client.ask('get_my_info', {})))
  }
  expect(open).toEqual([0, 0, ...range(10)])
})

test('progress opens systems, and their times never lie in the past', async () => {
  const { service, client, first, later } = await begin()
  const { players } = service
  const player = (await players.find(first.info.player_id))!
  Object.assign(player.info, { chapter: 12, wave: 10, tz_cnt: 2 })
  await players.store(player)

  const info = await client.ask('get_my_info', {})
  expect(info).toMatchObject({
    shop: { entry: true, bright: true },
    pet: { entry: true, bright: true },
    tzjq: { entry: true, level: 0, reward_red: 1 },
    checkin: { pop: true },
    junshi: { soul: { unlock: true }, skills: [{ level: 1 }, { level: 1 }, { level: 1 }, { level: 1 }] },
  })
  expect(info.activity.list.map(({ id, remain }) => [id, remain])).toContainEqual(['sjsl', 3]) // one more than in the table
  const { junshi } = (await client.ask('set_sys_unlocked', { type: 2 })).info
  expect(junshi!.talents[0]).toEqual({ id: '1', level: 1, usable: true })
  later(100 * 86400)
  const now = Date.UTC(2026, 0, 1) / 1000 + 100 * 86400
  const { activity, tzjq } = await client.ask('get_my_info', {})
  const times = activity.list.flatMap(({ t, day_t = t }) => [t, day_t])
  for (const t of [...times, tzjq.season_end]) expect(t).toBeGreaterThan(now)
  later(86400) // within the arena's season
  expect((await client.ask('get_my_info', {})).activity.list[3]!.day_t).toBeGreaterThan(now + 86400)
})

test('advisor levels bring presents: each once, doubled by a video', async () => {
  const { service, client, first } = await begin({ settings: { tutorial: true } })
  await client.refused('junshi_up_level_get', { is_ad: false })
  const player = (await service.players.find(first.info.player_id))!
  player.info.junshi.exp = 250 // level 3
  await service.players.store(player)

  expect(await client.ask('junshi_up_level_query', {})).toMatchObject({
    level: 3,
    rewards: [{ cnt: 20 }, { cnt: 200 }],
  })
  const { info } = await client.ask('junshi_up_level_get', { is_ad: true })
  expect(info).toMatchObject({ diamond: 140, gold: 500, ad_cnt: 1 })
  expect(await client.refused('junshi_up_level_get', { is_ad: false })).toBe(1)

  const take = (level: number, hero_id = '') => client.ask('get_level_rewards', { level, hero_id })
  expect(await take(1)).toMatchObject({ force_hero_id: '05', boxes: [{ rewards: [{ type: 'hero', id: '05' }, {}] }] })
  await client.refused('get_level_rewards', { level: 3, hero_id: '' }) // a card for a hero of the player's choice
  expect((await take(3, '03')).rewards).toEqual([{ type: 'hero_card', id: '03', cnt: 5 }])
  await client.refused('get_level_rewards', { level: 3, hero_id: '03' })
  expect(await client.ask('query_level_rewards', {})).toEqual([
    { level: 1, state: 2 },
    { level: 2, state: 1 },
    { level: 3, state: 2 },
  ])
})

test('heroes: a place in the group, upgrades as far as cards and gold last, skins for videos', async () => {
  const { service, client, first } = await begin()
  const player = (await service.players.find(first.info.player_id))!
  player.info.hero.list[0]!.cnt = 5
  player.info.gold = 115
  await service.players.store(player)

  const swap = await client.ask('hero_add_to_group', { id: '04', group: 0, group_index: 0 })
  expect(swap.hero_data.groups[0]).toEqual(['04', '03', '02', ''])
  expect(swap.hero_data.libs[0]).toEqual(['05', '07'])
  expect((await client.ask('hero_add_to_group', { id: '04', group: 1, group_index: -1 })).group_index).toBe(0)

  expect(await client.ask('hero_upgrade', { id: '02', is_max: true })).toMatchObject({
    from: 1,
    to: 3,
    info: { gold: 5 },
  })
  await client.refused('hero_upgrade', { id: '02', is_max: false })

  await client.refused('hero_set_skin', { id: '02', skin: 1 })
  for (let i = 0; i < 2; i++) await client.ask('hero_watch_skin_ad', { id: '02', skin: 1 })
  await client.ask('hero_set_skin', { id: '02', skin: 1 })
  await client.refused('hero_watch_skin_ad', { id: '02', skin: 1 })
})

test('a damaged player file is set aside, and the player begins anew', async () => {
  const complaint = vi.spyOn(console, 'error').mockReturnValue()
  const { service, first } = await begin()
  const { player_id } = first.info
  const player = (await service.players.find(player_id))!
  await service.players.store({ ...player, format: 9 as never })
  const client = await connect(service)
  expect(await client.refused('reconnect', { player_id, seq: 1, token: first.token })).toBe(1)
  expect((await client.ask('login', asked)).info.player_id).not.toBe(player_id)
  expect(complaint).toHaveBeenCalledOnce()
})
