import { expect, test } from 'vitest'
import { Base64 } from '#shared/codec/Base64'
import { Rc4 } from '#shared/codec/Rc4'
import { Utf8 } from '#shared/codec/Utf8'
import type { MazeDetail, MazeMonster, MazeUnitSync } from '#shared/commands/maze'
import { begin } from './client'
import { usualSettings } from './settings'

const DAY = 86400
const [MONSTER, ELITE, BOSS, ENERGY, RELIC, KEY, SHOP, RUINS, SPRING] = [1, 2, 3, 4, 5, 6, 7, 8, 9] as const

/** A player with the real tables, before whom the maze is open. */
async function play(seed = 1) {
  let state = seed
  const random = () => (state = (state * 48271) % 2147483647) / 2147483647
  const game = await begin({ tables: undefined, random })
  await game.change(({ info }) => Object.assign(info, { chapter: 12, wave: 10, tz_cnt: 5, diamond: 1000 }))
  const { client, first } = game
  const text = JSON.stringify({ coin: 0, exp: 0, relics: [], heroes: [], enemies: [] })
  const payload = Base64.encode(Rc4.endec(Utf8.encode(usualSettings.payloadKey + first.pw), Utf8.encode(text)))
  /** As a fight would end: the heroes with that much life, and what is left of the monsters. */
  const fight = async (at: { row: number; col: number }, hpp: number, left = 0, known?: MazeDetail) => {
    const { map, hero_states, form } = known ?? (await client.ask('maze_get_detail', {}))
    const unit = { ...at, mpp: 30, ratio: 1, summon: false, soulStatus: { 1: { triggered: true } } }
    const heroes = hero_states.filter(({ id }) => form.includes(id))
    const sync_datas: MazeUnitSync[] = [
      ...heroes.map(({ id, uid }) => ({ ...unit, id, uid, hpp, type: 0 })),
      ...map[at.row]![at.col]!.m!.map(({ id, uid }) => ({ ...unit, id, uid, hpp: left, type: 1 })),
    ]
    return client.ask('maze_end_fight', { ...at, win: hpp > 0, payload, sync_datas, pet_status: {} })
  }
  return { ...game, random, payload, fight }
}

test('ten floors, whatever lies on the way: the next stone is always open', async () => {
  const { client, fight, random } = await play()
  let maze: MazeDetail = await client.ask('maze_get_detail', {})
  const met = new Set<number>()
  for (let steps = 0; maze.level <= 10; steps++) {
    expect(steps).toBeLessThan(200)
    const row = maze.pos[0] + 1
    if (row === maze.map.length) {
      maze = (await client.ask('maze_next_level', {})).mgtx
      continue
    }
    const open = maze.map[row]!.flatMap((cell, col) => (cell.h ? [] : col))
    const at = { row, col: open[Math.floor(random() * open.length)]! }
    const { c } = maze.map[row]![at.col]!
    met.add(c)
    if (!maze.jingli) maze = (await client.ask('maze_buy_jingli', { is_ad: false })).mgtx
    const { action } = await client.ask('maze_click_cell', at)
    if (c === MONSTER || c === ELITE || c === BOSS) {
      expect(action).toBe(5)
      maze = (await fight(at, 0.6)).mgtx
    } else if (c === RELIC || c === SHOP || c === RUINS || c === SPRING) {
      expect(action).toBe(3)
      const { args } = await client.ask('maze_select_cell', at)
      if (c === RELIC) expect(args).not.toContain('999') // the tutorial's: one of the others once more
      expect(await client.ask('maze_click_cell', at)).toMatchObject({ action: 4 }) // he has closed the popup
      if (c === RELIC) maze = (await client.ask('maze_select_relic', { ...at, index: 1 })).mgtx
      if (c === SHOP) maze = (await client.ask('maze_drop_shop', at)).mgtx
      if (c === RUINS) maze = (await client.ask('maze_use_soul_ruins', at)).mgtx
      if (c === SPRING) maze = (await client.ask('maze_use_spring', at)).mgtx
    } else {
      expect(action).toBe(6)
      maze = await client.ask('maze_get_detail', {})
    }
    expect(maze.pos).toEqual([at.row, at.col])
  }
  expect([...met].sort()).toEqual([0, MONSTER, ELITE, BOSS, ENERGY, RELIC, KEY, SHOP, RUINS, SPRING])
  expect(maze.buy_jingli).toBeGreaterThan(0)
})

test('the gold of a won cell grows with the player', async () => {
  const won = async (chapter: number) => {
    const { client, fight, change } = await play()
    await change(({ info }) => void (info.chapter = chapter))
    const { map } = await client.ask('maze_get_detail', {})
    const at = { row: 1, col: 0 }
    await change(({ srv }) => void (srv.maze!.runs[0]!.map[1]![0]!.c = MONSTER))
    expect(map[1]![0]!.m).toBeTruthy()
    await client.ask('maze_click_cell', at)
    const { rewards } = await fight(at, 1)
    return rewards.find(({ type }) => type === 'gold')!.cnt
  }
  expect(await won(20)).toBeGreaterThan(2 * (await won(5)))
})

test('a lost fight leaves wounds on both sides, and can be won after a revival', async () => {
  const { client, fight, change } = await play()
  const at = { row: 1, col: 0 }
  const before = await client.ask('maze_get_detail', {})
  expect(await client.ask('maze_click_cell', at)).toMatchObject({ action: 5, mgtx: { jingli: before.jingli - 1 } })
  const lost = await fight(at, 0, 0.3)
  expect(lost).toMatchObject({ rewards: [], changes: [], new_dead_heroes: before.form, mgtx: { pos: [0, 0] } })
  const [, [cell]] = lost.mgtx.map as [unknown, [{ m: MazeMonster[] }]]
  expect(cell.m.map(({ hpp }) => hpp)).toEqual(cell.m.map(() => 0.3))
  expect((await client.ask('maze_click_cell', at)).action).toBe(8)

  await change(({ srv }) => void srv.maze!.runs[0]!.form.pop()) // replaced
  const { mgtx } = await client.ask('maze_do_revive', { is_ad: false })
  expect(mgtx.hero_states.filter(({ hpp }) => hpp < 1)).toEqual([])
  await client.refused('maze_do_revive', { is_ad: false }) // nobody needs it
  expect(await client.ask('maze_click_cell', at)).toMatchObject({ action: 5, mgtx: { jingli: before.jingli - 1 } })
  const won = await fight(at, 0.5)
  expect(won).toMatchObject({ move_to: [1, 0], new_dead_heroes: [], dead_monsters: cell.m.map(({ uid }) => uid) })
  expect(won.mgtx.hero_states[0]).toMatchObject({ hpp: 0.5, mpp: 30, soulStatus: { 1: { triggered: true } } })

  const { gold } = await client.ask('get_my_info', {})
  expect(await fight(at, 0.1)).toMatchObject({ rewards: won.rewards, move_to: [1, 0] }) // the answer got lost
  expect((await client.ask('get_my_info', {})).gold).toBe(gold)
})

test('a new period brings a new maze, and a clock that was wrong brings the old one back', async () => {
  const { client, fight, later } = await play()
  const at = { row: 1, col: 0 }
  const old = await client.ask('maze_get_detail', {})
  const { session } = old
  await client.ask('maze_click_cell', at)
  later(3 * DAY)
  // the fight that was begun before still counts
  expect(await fight(at, 1, 0, old)).toMatchObject({ move_to: [1, 0], mgtx: { session } })
  await client.refused('maze_buy_jingli', { is_ad: false }) // this maze is over
  const next = await client.ask('maze_click_cell', { row: 2, col: 0 })
  expect(next).toMatchObject({ action: 0, mgtx: { pos: [0, 0], level: 1 } })
  expect(next.mgtx.session).not.toBe(session)
  later(-3 * DAY)
  expect(await client.ask('maze_click_cell', at)).toMatchObject({ action: 0, mgtx: { session, pos: [1, 0] } })
})

test('a result told twice leaves the fight alone that was broken off at the same place in the period before', async () => {
  const { client, fight, later } = await play()
  const at = { row: 1, col: 0 }
  await client.ask('maze_get_detail', {})
  await client.ask('maze_click_cell', at)
  later(3 * DAY)
  const known = await client.ask('maze_get_detail', {})
  await client.ask('maze_click_cell', at)
  const won = await fight(at, 1, 0, known)
  const { gold } = await client.ask('get_my_info', {})
  expect(await fight(at, 1, 0, known)).toMatchObject({ rewards: won.rewards, mgtx: { session: known.session } })
  expect((await client.ask('get_my_info', {})).gold).toBe(gold)
})

test('a shop sells each thing once, and ruins heal whoever has the least life left', async () => {
  const { client, change } = await play()
  const at = { row: 1, col: 0 }
  const { form } = await client.ask('maze_get_detail', {})
  const use = (c: number) =>
    change(({ srv }) => void Object.assign(srv.maze!.runs[0]!.map[1]![0]!, { c, s: 1, m: undefined }))
  await use(SHOP)
  await client.ask('maze_click_cell', at)
  await client.ask('maze_buy_item', { ...at, index: 1 })
  await client.refused('maze_buy_item', { ...at, index: 1 })

  await use(RUINS)
  const wounded = Object.fromEntries(form.map((id, i) => [id, { hpp: 0.9 - 0.2 * i, mpp: 0, soulStatus: {} }]))
  await change(({ srv }) => void (srv.maze!.runs[0]!.states = wounded))
  const { use_res } = await client.ask('maze_use_soul_ruins', at)
  expect(use_res).toMatchObject({ id: form.at(-1), is_revive: false, add_hpp: 0.5 })
})

test('energy is spent, found, bought, and grows back', async () => {
  const { client, change, later } = await play()
  const { jingli } = await client.ask('maze_get_detail', {})
  await change(({ srv }) => void (srv.maze!.runs[0]!.energy = 0))
  expect(await client.refused('maze_click_cell', { row: 1, col: 0 })).toBe(102)
  await client.ask('maze_get_detail', {})
  later(3600)
  expect(await client.ask('maze_get_detail', {})).toMatchObject({ jingli: 5, jl_full: false })
  later(5 * 3600)
  expect(await client.ask('maze_get_detail', {})).toMatchObject({ jingli, jl_full: true, jl_up_t: 0 })
  await client.ask('maze_click_cell', { row: 1, col: 0 }) // from now on it grows again
  const { mgtx } = await client.ask('maze_buy_jingli', { is_ad: true })
  expect(mgtx).toMatchObject({ jingli: jingli + 29, buy_jingli: 1, jl_full: true, jl_up_t: 0 })
})

test('three keys open three boxes; a video brings three more', async () => {
  const { client, change } = await play()
  await client.ask('maze_get_detail', {})
  await client.refused('maze_open_box', { index: 0 })
  await client.refused('maze_ad_get_box_key', {})
  await change(({ srv }) => void (srv.maze!.runs[0]!.key = 3))
  const open = (index: number) => client.ask('maze_open_box', { index })
  for (const index of [0, 4, 8]) await open(index)
  await client.refused('maze_open_box', { index: 1 })
  expect((await client.ask('maze_ad_get_box_key', {})).mgtx).toMatchObject({ key: 6 })
  for (const index of [1, 2, 3]) await open(index)
  expect((await client.ask('maze_ad_get_box_key', {})).mgtx.box.open).toEqual([0, 4, 8, 1, 2, 3])
  // other boxes open when the maze has brought another key
  expect((await client.ask('maze_reset_box', {})).mgtx).toMatchObject({ key: 2, box: { open: [] } })
})
