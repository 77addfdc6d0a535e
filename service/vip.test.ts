// Players read on the VIP page what each level gives: here is whether they get it.
import { expect, test } from 'vitest'
import type { CommandName } from '#shared/commands'
import type { Row } from '../data/columns'
import * as data from '../data/tables'
import { begin, type Client } from './client'
import { Tables } from './Tables'

const tables = new Tables(data.tables, '')
const levels = [0, 1, 2, 3, 10]

const play = async (level: number) => {
  const game = await begin({ tables: data.tables, settings: { tester: true } })
  await game.change(({ info }) => {
    Object.assign(info, { gold: 0, jingshi: 0 })
    info.misc.vip.level = level
  })
  return game.client
}
const isDone = async (client: Client, command: CommandName, ask: object) => !(await client.call(command, ask))!.msg
const allowed = (command: CommandName, ask: object) => async (client: Client) =>
  Number(await isDone(client, command, ask))
const timesToday =
  (command: CommandName, ask: object = {}) =>
  async (client: Client) => {
    let times = 0
    while (times < 99 && (await isDone(client, command, ask))) times++ // without a limit it would go on for ever
    return times
  }
const toBattle = (pos: number) => async (client: Client) => {
  const { pet } = await client.ask('get_my_info', {})
  return allowed('pet_set_to_battle', { uid: pet.pets[0]!.uid, pos })(client)
}
/** How many times as much a video makes of what there is by then. */
const factor = async (client: Client, purse: 'gold' | 'jingshi', multiply: () => Promise<unknown>) => {
  const { [purse]: once } = await client.ask('get_my_info', {})
  await multiply()
  return (await client.ask('get_my_info', {}))[purse] / once
}

/** How much of it a player gets, by column of the table. */
const given: Partial<Record<keyof Row<'vip'>, (client: Client) => Promise<number>>> = {
  async unlock_accelerate(client) {
    await client.ask('set_speed_up', { type: 1, speed_up: true })
    return Number((await client.ask('get_my_info', {})).misc.mwjs)
  },
  async free_sweep(client) {
    await client.ask('fight_stage_sweep', { chapter: 1 })
    return 1 - (await client.ask('get_my_info', {})).ad_cnt // videos seen
  },
  unlock_pet_2: toBattle(0),
  unlock_pet_3: toBattle(2),
  async stage_ad_reward_times(client) {
    const { rewards } = await client.ask('fight_stage_sweep', { chapter: 1 })
    const ask = { rewards, times: 1, reason: 43, param: { chapter: 1 } }
    return factor(client, 'gold', () => client.ask('get_ad_double_rewards', ask))
  },
  async sjsl_ad_reward_times(client) {
    await client.ask('sjsl_begin', {})
    await client.ask('sjsl_settle', { progress: 1 })
    return factor(client, 'jingshi', () => client.ask('sjsl_ad_get_multi', {}))
  },
  async box_cnt(client) {
    await client.ask('fight_stage_begin', { chapter: 1 })
    return 1 + (await client.ask('fight_get_treasure_info', {})).remain
  },
  mg_buy_jingli: timesToday('maze_buy_jingli', { is_ad: true }),
  tili_buy_cnt: timesToday('lack_ad_tili'),
  fast_guaji_cnt: timesToday('guaji_get_fast_rewards', { is_diamond: false }),
  free_diamond: timesToday('shop_buy', { id: '1' }),
  free_skill_piece: timesToday('shop_buy', { id: '2' }),
  tzbx: timesToday('shop_buy', { id: '3' }),
  free_gold: timesToday('shop_buy', { id: '6' }),
  async arena_revenge(client) {
    const { activity } = await client.ask('get_my_info', {})
    return activity.list.find(({ id }) => id === 'arena')!.remain_free!
  },
}

test.each(tables.rows('vip_privilege'))('$desc_cn', async ({ key }) => {
  const got = []
  for (const level of levels) got.push(await given[key]!(await play(level)))
  expect(got).toEqual(levels.map(level => tables.row('vip', level)![key]))
})

test('a video that brings the next level multiplies by what its button told before', async () => {
  const { client, change } = await begin({ tables: data.tables, settings: { tester: true } })
  await change(({ info }) => {
    const { login_days, ad_cnt } = tables.row('vip', 5)!
    Object.assign(info, { login_days, ad_cnt: ad_cnt - 1, jingshi: 0 })
    info.misc.vip.level = 4
  })
  expect(await given.sjsl_ad_reward_times!(client)).toBe(tables.row('vip', 4)!.sjsl_ad_reward_times)
  expect((await client.ask('get_my_info', {})).misc.vip.level).toBe(5)
})
