import { beforeEach, expect, test } from 'vitest'
import { begin } from './client'
import { withRows } from './smallTables'

const skill = (level: number) => ({ id: '1', level, upgrade_piece: 2, upgrade_gold: 30 })
const tables = withRows({
  junshi_skill: [skill(1), skill(2), skill(3), { id: '2', level: 1 }],
  talent: [
    { id: '1', level: 1, unlock_chapter: 1 },
    { id: '1', level: 2 },
  ],
  rune: [
    { id: '1', star: 0, grade: 0, up_star_xinghun: 10 },
    { id: '1', star: 1, up_star_xinghun: 0 },
    { id: '2', star: 0, grade: 0, up_star_xinghun: 10 },
  ],
  soul: [{ id: '1' }],
  soul_level: [
    { level: 0, exp: 10 },
    { level: 1, exp: 20 },
  ],
})

let game: Awaited<ReturnType<typeof begin>>
beforeEach(async () => {
  game = await begin({ tables })
  await game.change(({ info }) => {
    Object.assign(info, { chapter: 9, wave: 10, jingshi: 25, xinghun: 10, mw_blood: 15 })
    info.junshi.skills[0]!.cnt = 5
  })
})

test('a skill rises with its books and gold, but never above the lord', async () => {
  const { client } = game
  await client.refused('junshi_upgrade_skill', { id: '1' })
  await game.change(({ info }) => void (info.junshi.exp = 100)) // level 2
  const { info } = await client.ask('junshi_upgrade_skill', { id: '1' })
  expect([info.gold, info.junshi!.skills[0]]).toEqual([70, { id: '1', level: 2, cnt: 3 }])
  await client.refused('junshi_upgrade_skill', { id: '1' })
  // the answer is the changed record itself
  expect(await client.ask('junshi_set_skill', { id: '2' })).toMatchObject({ junshi: { cur_skill: '2' } })
})

test('a talent is announced, then rises for videos', async () => {
  const { client } = game
  await client.refused('junshi_upgrade_talent', { id: '1' })
  await client.ask('set_sys_unlocked', { type: 2 })
  expect(await client.ask('junshi_upgrade_talent', { id: '1' })).toMatchObject({ to_level: 2, info: { ad_cnt: 1 } })
  await client.refused('junshi_upgrade_talent', { id: '1' })
})

test('a drawn rune grows for jingshi, and a star costs xinghun', async () => {
  const { client } = game
  await client.refused('junshi_upstar_rune', { id: '2' }) // not owned
  const { info, ...raised } = await client.ask('junshi_upgrade_rune', {})
  expect(raised).toEqual({ rune_id: '2', to_level: 1 })
  expect(info).toMatchObject({ jingshi: 15, junshi: { rune_up_cnt: 1, fwhd: ['2'] } })
  await client.ask('junshi_upgrade_rune', {})
  await client.refused('junshi_upgrade_rune', {}) // 5 of 10
  await client.refused('junshi_upstar_rune', { id: '2' }) // it has no star in these tables

  await game.change(({ info }) => {
    for (const rune of info.junshi.runes) rune.level = 20
    info.jingshi = 1000
  })
  expect((await client.ask('get_my_info', {})).junshi.rune_full).toBe(true)
  await client.refused('junshi_upgrade_rune', {})
  expect(await client.ask('junshi_upstar_rune', { id: '1' })).toMatchObject({ to_star: 1, info: { xinghun: 0 } })
})

test('a soul rises for blood, and shows when there is enough', async () => {
  const { client } = game
  expect((await client.ask('get_my_info', {})).junshi.soul).toMatchObject({ unlock: true, red: 4 })
  const { info } = await client.ask('junshi_upgrade_soul', { id: '1' })
  expect(info).toMatchObject({ mw_blood: 5, junshi: { soul: { red: 0, list: [{ level: 1 }, {}, {}, {}] } } })
  await client.refused('junshi_upgrade_soul', { id: '1' })
})

test('a tab is new once', async () => {
  const { client } = game
  const reds = async () => (await client.ask('get_my_info', {})).junshi.tab_reds
  expect(await reds()).toEqual([0, 1, 1])
  await client.ask('remove_junshi_tab_red', { tab: 1 })
  expect(await reds()).toEqual([0, 2, 1])
})
