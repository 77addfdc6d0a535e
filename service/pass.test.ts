import { expect, test } from 'vitest'
import { tables } from '../data/tables'
import { begin } from './client'

const DAY = 86400

/** Somebody whom the pass is open to, with all tables. */
async function openPass() {
  const game = await begin({ tables, settings: { tests: true, payments: true } })
  const { client } = game
  const grant = (api: string, cnt: number) => client.ask('test', { api, args: { cnt } })
  await client.ask('test', { api: 'set_stage', args: { chapter: 7, wave: 10 } })
  await grant('add_gold', 1e6)
  await grant('add_diamond', 1000)
  return { ...game, grant, pass: async () => (await client.ask('get_my_info', {})).tzjq }
}

test('a task counts what happens while it runs, and its medals raise the pass by themselves', async () => {
  const { client, later, pass } = await openPass()
  await client.ask('test', { api: 'add_hero_card', args: { config_id: '02', cnt: 1000 } })
  const upgrade = async () => void (await client.ask('hero_upgrade', { id: '02', is_max: false }))
  const find = async () => (await pass()).daily_tasks.find(({ id, next }) => id === '10' && !next)
  for (let days = 0; !(await find()); days++) {
    expect(days).toBeLessThan(12) // each task has its turn
    await upgrade() // of a day on which nobody asked for it
    later(DAY)
  }
  const medals = (await pass()).total_medal
  const task = (await find())!
  expect(task).toMatchObject({ cnt: 0, state: 0 })
  if (task.lock) await client.ask('tzjq_ad_unlock_task', { uid: task.uid, is_daily: true })
  await upgrade()
  await upgrade()
  expect(await find()).toMatchObject({ cnt: 1, state: 1 })
  expect((await pass()).total_medal).toBe(medals + 10)
})

test('tasks change daily and weekly, and stay the same meanwhile', async () => {
  const { client, later, pass } = await openPass()
  const uids = async () => {
    const { daily_tasks, season_tasks } = await pass()
    return [daily_tasks, season_tasks].map(list => list.filter(({ next }) => !next).map(({ uid }) => uid))
  }
  const [today, week] = await uids()
  await client.ask('tzjq_view_tab_task', {})
  expect([(await pass()).task_new, await uids()]).toEqual([0, [today, week]])
  later(DAY)
  const [tomorrow] = await uids()
  expect([tomorrow!.some(uid => today!.includes(uid)), (await pass()).task_new]).toEqual([false, 3])
  later(7 * DAY)
  expect((await uids())[1]!.some(uid => week!.includes(uid))).toBe(false)
})

test('both tracks are claimed once; a level can be bought, a paid reward had for a video', async () => {
  const { client, pass } = await openPass()
  const claim = (level: number, is_high: boolean) => client.call('tzjq_get_reward', { level, is_high })
  const codes = async (...claims: [number, boolean][]) => {
    const replies = []
    for (const [level, isHigh] of claims) replies.push((await claim(level, isHigh))!.code)
    return replies
  }
  expect(await codes([0, false], [0, false], [0, true], [1, false], [1, true])).toEqual([0, 1, 1, 1, 1])
  await client.ask('tzjq_ad_unlock_reward', { level: 0 })
  const { diamond } = await client.ask('get_my_info', {})
  await client.ask('tzjq_ad_up_level', {})
  expect(await client.ask('get_my_info', {})).toMatchObject({
    diamond: diamond - 100,
    tzjq: { level: 1, reward_red: 2 },
  })
  expect(await codes([0, true], [1, false], [1, true])).toEqual([0, 0, 1])
  const { order_id } = await client.ask('pay_create_order', { goods_id: '201', pay_way: 'kv_test' })
  await client.ask('pay_client_notify', { order_id })
  expect(await codes([1, true], [1, true])).toEqual([0, 1])
  expect((await pass()).reward_red).toBe(0)
})

test('what was left at the season’s end comes by letter, once', async () => {
  const { client, later, grant, pass } = await openPass()
  await grant('add_medal', 2645) // the last level takes five less
  const { level, medal, final_cnt, reward_red } = await pass()
  expect({ level, medal, final_cnt, reward_red }).toEqual({ level: 30, medal: 150, final_cnt: 1, reward_red: 30 })
  later(30 * DAY)
  expect(await pass()).toMatchObject({ level: 0, medal: 0, reward_red: 1 })
  const letters = async () => {
    const rewards = []
    for (;;) {
      const { mail } = await client.ask('mail_open_one', {})
      if (!mail.rewards.length) return rewards
      rewards.push(...mail.rewards)
      await client.ask('mail_get_reward', { uid: mail.uid })
    }
  }
  later(600)
  const left = await letters()
  expect(left).toContainEqual({ type: 'diamond', id: '', cnt: 120 })
  expect(left).toContainEqual({ type: 'frame', id: '6', cnt: 1 })
  later(30 * DAY)
  await pass()
  later(600)
  expect(await letters()).toEqual([{ type: 'diamond', id: '', cnt: 20 }])
})
