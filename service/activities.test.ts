import { expect, test } from 'vitest'
import { asked, begin, connect } from './client'
import { withRows } from './smallTables'

const gold = (cnt: number) => ({ type: 'gold', id: '', cnt })
const days = [gold(10), { type: 'item', id: '1701', cnt: 3 }, ...[30, 40, 50, 60, 70].map(gold)]
const tables = withRows({
  checkin: days.map((reward, i) => ({ day: i + 1, rewards: [reward] })),
  newbie_achieve: [
    { id: '1', type: 12, require: 1, reward: gold(10) }, // idle claims
    { id: '2', type: 9, require: 20, reward: gold(10) }, // waves
  ],
  achievement: [
    { id: '1', type: '2', require: 3, unlock_chapter: 1, unlock_wave: 0, reward: gold(10) }, // heroes
    { id: '2', type: '2', require: 9, unlock_chapter: 1, unlock_wave: 0, reward: gold(10) },
    { id: '3', type: '2', require: 3, unlock_chapter: 2, unlock_wave: 0, reward: gold(10) },
    { id: '4', type: '2', require: 3, unlock_chapter: 1, unlock_wave: 0, reward: { type: 'item', id: '1001', cnt: 2 } },
  ],
  invite_reward: [{ id: '1', need_friend: 1, reward: gold(10) }],
})

test('seven days of check-in: each brings its reward, a doubled one, and once more for a video', async () => {
  const { client, later } = await begin({ tables })
  const claim = (ask = {}) => client.ask('checkin_get_reward', { is_double: false, ...ask })
  expect((await claim({ is_double: true })).info).toMatchObject({
    gold: 120,
    checkin: { day: 1, states: [2, 0, 0, 0, 0, 0, 0] },
  })
  await client.refused('checkin_get_reward', { is_double: false })
  expect((await client.ask('checkin_ad_get_again', { day: 1 })).info).toMatchObject({ gold: 130 })
  await client.refused('checkin_ad_get_again', { day: 1 })

  later(86400)
  await client.refused('checkin_get_reward', { is_double: false }) // cards for a hero of the player's choice
  expect((await claim({ hero_id: '03' })).rewards).toEqual([{ type: 'hero_card', id: '03', cnt: 3 }])
  for (let day = 3; day <= 7; day++) {
    later(86400)
    expect((await claim()).rewards).toEqual([gold(day * 10)])
  }
  later(86400)
  expect((await claim()).rewards).toEqual([gold(10)])
})

test("the next day's gift opens with the day, once", async () => {
  const { client, later, change } = await begin()
  await client.refused('get_crlb_rewards', {}) // no fight yet
  await change(({ info }) => void (info.misc.crlb.et = info.create_time + 60))
  await client.refused('get_crlb_rewards', {})
  later(60)
  const { rewards, info } = await client.ask('get_crlb_rewards', {})
  expect(rewards.map(({ type }) => type)).toEqual(['hero', 'diamond', 'gold'])
  expect(info.hero!.collect).toBe(4)
  await client.refused('get_crlb_rewards', {})
})

test('newcomers have one task after the other, and what was done before counts', async () => {
  const { client, later, change } = await begin({ tables })
  await change(({ info }) => void Object.assign(info, { tz_cnt: 2, xrcj: { entry: true, red: 0 } }))
  expect(await client.ask('xrcj_query_current', {})).toEqual({ id: '1', cur: 0, require: 1, state: 0 })
  await client.refused('xrcj_get_reward', { id: '1', is_ad: false })
  later(3600)
  await client.ask('guaji_get_rewards', { is_double: false })
  const { gold, xrcj } = await client.ask('get_my_info', {})
  expect(xrcj).toEqual({ entry: true, red: 1 })
  const { info, current } = await client.ask('xrcj_get_reward', { id: '1', is_ad: true })
  expect(info).toMatchObject({ gold: gold + 20, xrcj: { entry: true, red: 0 } }) // the usual factor is 2
  expect(current).toMatchObject({ id: '2', state: 0 })
  await client.refused('xrcj_get_reward', { id: '1', is_ad: false })

  await change(({ srv }) => void (srv.done['waves'] = 20))
  const last = await client.ask('xrcj_get_reward', { id: '2', is_ad: false })
  expect(last).not.toHaveProperty('current')
  expect(last.info.xrcj).toEqual({ entry: false, red: 0 })
})

test('achievements are paid once, and once more for a video', async () => {
  const { client } = await begin({ tables })
  const { list } = await client.ask('achieve_get_data', {})
  expect(list.map(({ id, cur, state }) => [id, cur, state])).toEqual([
    ['1', 3, 2],
    ['4', 3, 2], // what can be taken is seen at once
    ['2', 3, 1],
    ['3', 3, 0],
  ])
  for (const id of ['2', '3']) await client.refused('achieve_get_reward', { id })
  const { info, achievements } = await client.ask('achieve_get_reward', { id: '1' })
  expect([info.gold, achievements.list.at(-1)]).toEqual([110, expect.objectContaining({ id: '1', state: 3 })])
  await client.refused('achieve_get_reward', { id: '1' })
  const lie = { rewards: [{ type: 'gold' as const, id: '', cnt: 1e6 }], times: 100, reason: 42, param: { id: '1' } }
  expect((await client.ask('get_ad_double_rewards', lie)).info.gold).toBe(120)
  await client.refused('get_ad_double_rewards', lie)
})

test('the boxes of an achievement show what was in them, and a video doubles just that', async () => {
  const { client } = await begin({ tables })
  const before = (await client.ask('get_my_info', {})).gold
  const { rewards, info } = await client.ask('achieve_get_reward', { id: '4' })
  const won = rewards.find(({ type }) => type === 'gold')!.cnt
  expect([rewards.some(({ type }) => type === 'item'), info.gold]).toEqual([false, before + won])
  const twice = await client.ask('get_ad_double_rewards', { rewards, times: 2, reason: 42, param: { id: '4' } })
  expect(twice.info.gold).toBe(before + 2 * won)
})

test('a friend counts whose first start named the player', async () => {
  const { service, client, first } = await begin({ tables })
  await client.refused('friend_get_invite_reward', { id: '1' })
  const friend = await connect(service)
  const { info } = await friend.ask('login', { ...asked, uuid: 'device_of_a_friend' })
  for (const inviter of [info.player_id, first.info.player_id, '0000000000'])
    await friend.ask('up_channel_data', { channel_data: { query: { inviter } } })
  expect(await client.ask('friend_query_invites', {})).toEqual({ list: [{ id: '1', state: 1 }], cnt: 1 })
  expect((await client.ask('friend_get_invite_reward', { id: '1' })).rewards).toEqual([gold(10)])
  await client.refused('friend_get_invite_reward', { id: '1' })
})

test('what can be shared pays once, and only what the player has', async () => {
  const { client, change } = await begin()
  await client.refused('get_share_pet_rewards', { id: '1' })
  await change(({ info }) => void info.pet.got.push('1'))
  for (const share of [
    () => client.call('get_share_pet_rewards', { id: '1' }),
    () => client.call('get_share_hero_rewards', { hero_id: '02' }),
    () => client.call('get_share_chapter_rewards', { chapter: 1 }),
  ])
    expect([(await share())!.code, (await share())!.code]).toEqual([0, 1])
})
