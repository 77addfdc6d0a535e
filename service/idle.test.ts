import { expect, test } from 'vitest'
import { asked, begin, connect } from './client'

// chapter 1 yields 100 gold and 50 experience: 0.15 pieces of gold a minute, an eighth of a point

test('the idle chest fills for twelve hours, and is emptied once', async () => {
  const { client, later } = await begin()
  await client.refused('guaji_get_rewards', { is_double: false })
  later(100 * 60)
  expect(await client.ask('guaji_calc_rewards', {})).toMatchObject({ time: 6000, rewards: [{ cnt: 15 }, { cnt: 13 }] })
  later(100 * 3600)
  expect(await client.ask('guaji_calc_rewards', {})).toMatchObject({ time: 12 * 3600, rewards: [{ cnt: 108 }, {}] })
  const { info } = await client.ask('guaji_get_rewards', { is_double: true })
  expect(info).toMatchObject({ gold: 100 + 216, ad_cnt: 1 })
  await client.refused('guaji_get_rewards', { is_double: false })
})

test('two hours at once: for diamonds as often as they last, for videos a few times a day', async () => {
  const { client, change, later } = await begin()
  await client.refused('guaji_get_fast_rewards', { is_diamond: true }) // not yet offered
  await change(({ info }) => void (info.tz_cnt = 2))
  const fast = (is_diamond: boolean) => client.ask('guaji_get_fast_rewards', { is_diamond })
  expect(await fast(true)).toMatchObject({ info: { gold: 118, diamond: 80 }, ksgj: { minutes: 120, left_cnt: 2 } })
  expect((await fast(false)).ksgj.left_cnt).toBe(1)
  await fast(false)
  await client.refused('guaji_get_fast_rewards', { is_diamond: false })
  later(86400)
  expect(await client.ask('guaji_query_fast', {})).toMatchObject({ left_cnt: 2 })
})

test('a monster that was met brings diamonds once', async () => {
  const { client } = await begin()
  await client.refused('tujian_get_rewards', { id: '02' })
  await client.ask('fight_bright_tujian', { monster_id: '02' })
  const { rewards, info } = await client.ask('tujian_get_rewards', { id: '02' })
  expect([rewards, info.diamond]).toEqual([[{ type: 'diamond', id: '', cnt: 10 }], 110])
  await client.refused('tujian_get_rewards', { id: '02' })
  expect((await client.ask('tujian_get_data', {})).list.find(({ id }) => id === '02')!.state).toBe(2)
})

test('the ranking holds all who have passed a wave, the furthest first', async () => {
  const { service, client, change } = await begin()
  expect(await client.ask('get_stage_ranks', {})).toMatchObject({ my_rank: -1, my_info: { chapter: 1, wave: 0 } })
  await change(({ info }) => void Object.assign(info, { chapter: 2, wave: 3, name: '第一' }))
  service.restart()
  const back = await connect(service)
  await back.ask('login', asked)
  const { list, my_rank } = await back.ask('get_stage_ranks', {})
  expect([list[my_rank]!.name, my_rank]).toEqual(['第一', 0])
  const places = list.map(({ chapter, wave }) => chapter * 1000 + wave)
  expect(places).toEqual([...places].sort((a, b) => b - a))
})
