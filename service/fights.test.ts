import { describe, expect, test } from 'vitest'
import { Base64 } from '#shared/codec/Base64'
import { Rc4 } from '#shared/codec/Rc4'
import { Utf8 } from '#shared/codec/Utf8'
import { COIN_FACTOR, EXP_FACTOR, type FightPayload, payloadKey, type SavedFight } from '#shared/fight'
import { asked, begin, type Client, connect } from './client'

const relics = [{ id: '35', owner: '' }]

/** What the game sends when so many levels are behind the player, sealed as it does. */
function record(
  pw: string,
  level: number,
  more: Partial<SavedFight> = {},
  seal: Partial<FightPayload> = {},
): SavedFight {
  const { coin = level * 10, exp = level * 5 } = more
  const payload = { coin: coin * COIN_FACTOR, exp: exp * EXP_FACTOR, relics, heroes: [], enemies: [], ...seal }
  const sealed = Rc4.endec(Utf8.encode(payloadKey + pw), Utf8.encode(JSON.stringify(payload)))
  return {
    heroes: { front: [], back: [], lord: [{ id: '01', alive: true, attribute: { hp: -1, energy: 0, level: 0 } }] },
    coin,
    exp,
    water: 3.5,
    chapter: { chapter: 1, level },
    speedUp: { active: false, speed: 1.5 },
    treasure: { remain: 2, keys: 0, closed: false },
    items: [],
    decision: 0,
    revive: 0,
    task_data: { max_stars: { '02': 5 }, kill_monster: 7, use_hero_skill: 1, use_junshi_skill: 0 },
    six_ears: { times: 2, heroId: '' },
    player: { pets: [] },
    payload: Base64.encode(sealed),
    ...more,
  }
}

async function inFight() {
  const game = await begin()
  const { fight_id } = await game.client.ask('fight_stage_begin', { chapter: 1 })
  game.later(60)
  const save = (level: number, more?: Partial<SavedFight>, seal?: Partial<FightPayload>) =>
    game.client.call('fight_stage_save', { fight_data: record(game.first.pw, level, more, seal) })
  const end = (level: number, won: boolean, more?: Partial<SavedFight>, seal?: Partial<FightPayload>) =>
    game.client.ask('fight_stage_end', {
      fight_data: record(game.first.pw, level, { fight_id, ...more }, seal),
      is_win: won,
    })
  return { ...game, fight_id, save, end }
}

describe('how a fight ends', () => {
  test.each([
    // saved, ended in, won → waves passed, gold
    ['won', 2, 3, true, 3, 30],
    ['lost in the second level', 1, 2, false, 1, 20],
    ['lost although the last saves got lost', 0, 3, false, 2, 30],
    ['said to be won before the last level', 1, 2, true, 1, 20],
  ])('%s', async (_, saved, level, won, wave, gold) => {
    const { save, end, first } = await inFight()
    await save(saved)
    const settled = await end(level, won)
    expect(settled).toMatchObject({ chapter: 1, wave, new: true, exp: 0, add_exp: level * 5 })
    expect(settled.info).toMatchObject({ wave, gold: first.info.gold + gold, tz_cnt: 1 })
    expect(settled.rewards).toContainEqual({ type: 'gold', id: '', cnt: gold })
    expect(await end(3, true)).toEqual({ ...settled, info: {} }) // the answer was lost
  })

  test('each wave brings medals to the challenge pass', async () => {
    const { save, end, change, client } = await inFight()
    await change(({ info }) => Object.assign(info, { chapter: 12, tz_medal: 100 }))
    await client.ask('get_my_info', {}) // the pass opens
    await save(3)
    const { info } = await end(3, true)
    expect(info.tz_medal).toBeLessThan(100)
    expect(info.tzjq!.total_medal).toBe(100 - info.tz_medal!)
  })

  test.each([
    ['more gold than the seal says', { coin: 5000 }, { coin: 30 * COIN_FACTOR }],
    ['another password', { payload: record('f'.repeat(32), 3).payload }, {}],
    ['another chapter', { chapter: { chapter: 2, level: 3 } }, {}],
  ])('%s: the last save counts', async (_, more, seal) => {
    const { save, end, first } = await inFight()
    await save(1)
    const { info, wave } = await end(3, true, more, seal)
    expect({ wave, gold: info.gold }).toEqual({ wave: 1, gold: first.info.gold + 10 })
  })

  test('no fight brings more than its monsters yield, nor passes more levels than its time allows', async () => {
    const { client, first, later, end } = await inFight()
    const much = { coin: 1e12, exp: 1e12 }
    const { rewards } = await end(3, true, much) // 100 gold and 50 experience, and half as much again for runes
    expect(rewards.map(({ cnt }) => cnt)).toEqual([150, 75])

    await client.ask('fight_stage_begin', { chapter: 2 })
    later(3)
    const chapter = { chapter: 2, level: 3 }
    const fight_data = record(first.pw, 3, { ...much, chapter })
    expect(await client.ask('fight_stage_end', { fight_data, is_win: true })).toMatchObject({ wave: 1 })
  })

  test('drops count as far as the levels could yield them, in equal shares for the heroes who fight', async () => {
    const { end } = await inFight()
    const items = [
      { type: 'item', id: '1101', cnt: 999 },
      { type: 'diamond', id: '', cnt: 999 },
    ]
    // three levels with one try for two cards each, twice because of a revive
    const { info, rewards } = await end(3, true, { items, coin: 0, exp: 0 })
    expect(rewards).toEqual(['02', '03'].map(id => ({ type: 'hero_card', id, cnt: 6 })))
    expect(info.hero!.list.map(({ id, cnt }) => [id, cnt])).toEqual([
      ['02', 6],
      ['03', 6],
      ['04', 0], // of another grade
    ])
    expect(info).not.toHaveProperty('diamond')
  })

  test('a video multiplies the rewards once', async () => {
    const { client, end, first } = await inFight()
    await end(3, true)
    expect((await client.ask('fight_stage_ad_get_multi', {})).info).toMatchObject({
      gold: first.info.gold + 60,
      ad_cnt: 1,
    })
    await client.refused('fight_stage_ad_get_multi', {})
  })
})

describe('a fight that was left', () => {
  test('is offered at the next log-in and goes on with its relics', async () => {
    const { service, save, first } = await inFight()
    await save(2)
    const client = await connect(service)
    expect((await client.ask('login', asked)).info.back_info).toEqual({ chapter: 1, level: 2 })
    const { fight_data } = await client.ask('fight_stage_back', { is_continue: true })
    expect(fight_data).toEqual({ ...record(first.pw, 2), fight_id: expect.any(String), relics, levelUpTimes: 0 })
    const { settle, info } = await client.ask('fight_stage_back', { is_continue: false })
    expect(settle).toMatchObject({ wave: 2, exp: 0, add_exp: 10 })
    expect(info).toMatchObject({ wave: 2, tz_cnt: 1 })
    // the answer may have been lost
    expect(await client.ask('fight_stage_back', { is_continue: false })).toEqual({ info: {}, settle })
    await client.refused('fight_stage_back', { is_continue: true })
  })

  test.each([
    ['lost in that level', 2, false, undefined],
    ['lost later', 3, false, { wave: 2 }],
    ['won', 3, true, { wave: 3 }],
  ])('and %s without a line, while another device went on with it', async (_, level, is_win, ended) => {
    const { service, save, first, fight_id } = await inFight()
    await save(1)
    const client = await connect(service)
    await client.ask('login', asked)
    await client.ask('fight_stage_back', { is_continue: true })
    const late = { fight_data: record(first.pw, level, { fight_id }), is_win }
    if (ended) expect(await client.ask('fight_stage_end', late)).toMatchObject(ended)
    else await client.refused('fight_stage_end', late)
    const again = await connect(service)
    expect((await again.ask('login', asked)).info.back_info).toEqual(ended ? undefined : { chapter: 1, level: 1 })
  })

  test('is settled when the next begins', async () => {
    const { client, save, later, first, fight_id } = await inFight()
    await save(2)
    later(10)
    await client.ask('fight_stage_begin', { chapter: 1 })
    const old = { fight_data: record(first.pw, 3, { fight_id }), is_win: true }
    await client.refused('fight_stage_end', old) // it can't count for the new one
    expect(await client.ask('get_my_info', {})).toMatchObject({ wave: 2, tz_cnt: 1, tili: 55 })
  })

  test('in the tutorial leaves no trace', async () => {
    const { client, first, later } = await begin({ settings: { tutorial: true } })
    for (const level of [0, 1]) {
      await client.ask('fight_stage_begin', { chapter: 1 })
      await client.ask('fight_stage_save', { fight_data: record(first.pw, level) })
      later(60)
    }
    await client.ask('fight_stage_begin', { chapter: 1 })
    expect(await client.ask('get_my_info', {})).toMatchObject({ wave: 0, tz_cnt: 0, tili: 60 })
  })
})

test('a begin that was tapped twice costs once; later ones cost stamina until there is none', async () => {
  const { client, first, later } = await begin()
  const fight = async () => {
    later(10)
    return client.call('fight_stage_begin', { chapter: 1 })
  }
  const play = () => client.call('fight_stage_save', { fight_data: record(first.pw, 1) })
  const begun = await fight() // the first is free
  expect(await client.call('fight_stage_begin', { chapter: 1 })).toEqual({ ...begun, code: 100 })
  await play()
  for (let i = 0; i < 12; i++) {
    expect((await fight())!.code).toBe(0)
    await play()
  }
  expect(await client.ask('get_my_info', {})).toMatchObject({ tili: 0, tz_cnt: 12 })
  expect(await fight()).toMatchObject({ code: 1 })
  expect(await client.ask('get_my_info', {})).toMatchObject({ tili: 0, tz_cnt: 12 }) // the open fight stays open
})

test('a fight that never was played costs nothing, and leaves nothing', async () => {
  const { client, first, later, end } = await inFight()
  await end(1, false)
  const fight = async () => {
    await client.ask('fight_stage_begin', { chapter: 1 })
    later(10)
    return client.ask('get_my_info', {})
  }
  const { gold } = await fight() // its answer got lost
  expect(await fight()).toMatchObject({ tili: 55, tz_cnt: 1 })
  const items = [{ type: 'item', id: '1101', cnt: 2 }]
  await client.ask('fight_stage_save', { fight_data: record(first.pw, 0, { items, coin: 50 }) })
  expect(await fight()).toMatchObject({ tili: 55, tz_cnt: 1, gold })
  const { settle, info } = await client.ask('fight_stage_back', { is_continue: false }) // it didn't load
  expect([settle!.rewards, info]).toEqual([[], { tili: 60, tili_bt: 0 }])

  await fight()
  await client.ask('fight_get_spin_info', { is_ad: false }) // whoever takes something has played
  expect(await fight()).toMatchObject({ tili: 50, tz_cnt: 2 })
})

test('who closes the page before his fight stands has his stamina back at the next log-in, once', async () => {
  const { service, change, client, first } = await begin()
  await change(({ info }) => Object.assign(info, { tz_cnt: 1, tili: 5 })) // for the last time
  const { fight_id } = await client.ask('fight_stage_begin', { chapter: 1 })
  expect(await client.ask('get_my_info', {})).toMatchObject({ tili: 0 })
  let back = client
  for (let i = 0; i < 2; i++) {
    back = await connect(service)
    expect((await back.ask('login', asked)).info).toMatchObject({ tili: 5 })
  }
  // he had fought it without a line: now it costs what it did
  const late = { fight_data: record(first.pw, 2, { fight_id }), is_win: false }
  expect((await back.ask('fight_stage_end', late)).info).toMatchObject({ tili: 0, tz_cnt: 2 })
})

test('a fight in which somebody was revived has cost its stamina, though none of its saves arrived', async () => {
  const { service, change, client } = await begin()
  await change(({ info }) => Object.assign(info, { tz_cnt: 1, tili: 5 }))
  await client.ask('fight_stage_begin', { chapter: 1 })
  await client.ask('fight_diamond_revive', {})
  // else he would see enough for the next one, which is refused
  expect((await (await connect(service)).ask('login', asked)).info).toMatchObject({ tili: 0 })
})

test('a fight that a video has speeded up goes on as fast after the page was closed', async () => {
  const { client, save } = await inFight()
  await save(1)
  await client.ask('inc_ad_cnt', { reason: 'fight_speed_up' })
  const { fight_data } = await client.ask('fight_stage_back', { is_continue: true })
  expect(fight_data!.speedUp).toEqual({ active: true, speed: 1.5 })
})

test('a save never goes back, nor into another chapter', async () => {
  const { save } = await inFight()
  expect((await save(1, { payload: undefined }))!.code).toBe(1)
  expect((await save(0, { payload: undefined, coin: 9999 }))!.code).toBe(1)
  expect((await save(0, { payload: undefined }))!.code).toBe(0)
  expect((await save(2))!.code).toBe(0)
  expect((await save(1))!.code).toBe(1)
  expect((await save(3, { chapter: { chapter: 2, level: 3 } }))!.code).toBe(1)
  expect((await save(3, { coin: 9999 }, { coin: 1 }))!.code).toBe(1)
})

test('passing a chapter opens the next; the second one brings a hero', async () => {
  const { client, first, end, later } = await inFight()
  await end(3, true)
  const fight = async (level: number) => {
    await client.ask('fight_stage_begin', { chapter: 2 })
    later(60)
    const fight_data = record(first.pw, level, { chapter: { chapter: 2, level } })
    return client.ask('fight_stage_end', { fight_data, is_win: level === 3 })
  }
  expect(await fight(1)).toMatchObject({ wave: 0, new: false })
  const { info } = await fight(3)
  expect(info).toMatchObject({ chapter: 2, hero: { pass_give: ['07'] } })
  const given = await client.ask('hero_get_pass_give', {})
  expect(given.hero_ids).toEqual(['07'])
  expect(given.info.hero).toMatchObject({ pass_give: [], collect: 4, red_ids: ['07'] })
  expect((await client.ask('hero_get_pass_give', {})).hero_ids).toEqual([])
})

describe('offers between the levels', () => {
  test('the wheel turns once for free and twice for videos', async () => {
    const { client, save } = await inFight()
    await save(1) // the wheel stands after level 2
    const turn = async (is_ad: boolean) => {
      const { rewards, remain } = await client.ask('fight_get_spin_info', { is_ad })
      expect(await client.ask('fight_get_spin_info', { is_ad })).toEqual({ rewards, remain }) // kept until used
      const spin = await client.ask('fight_open_spin', { is_ad })
      expect(rewards).toHaveLength(8)
      expect(spin).toMatchObject({ remain: remain - 1, target_rewards: [rewards[spin.index]] })
      return spin.remain
    }
    await client.refused('fight_get_spin_info', { is_ad: true })
    expect(await turn(false)).toBe(2)
    // the page was closed, and the level fought again
    expect(await client.ask('fight_get_spin_info', { is_ad: false })).toEqual({ rewards: [], remain: 2 })
    expect([await turn(true), await turn(true)]).toEqual([1, 0])
    await client.refused('fight_get_spin_info', { is_ad: true })
    await client.refused('fight_open_spin', { is_ad: false })
  })

  test('cards of a chosen hero are paid with the choice', async () => {
    const { client } = await begin({ random: () => 0.999 }) // the wheel's last place
    await client.ask('fight_stage_begin', { chapter: 1 })
    await client.ask('fight_get_spin_info', { is_ad: false })
    expect((await client.ask('fight_open_spin', { is_ad: false })).target_rewards).toMatchObject([{ id: '1701' }])
    await client.refused('fight_select_spin_hero', { hero_id: '07' }) // not owned; the cards wait
    expect(await client.ask('fight_select_spin_hero', { hero_id: '04' })).toEqual({
      reward: { type: 'hero_card', id: '04', cnt: 3 },
    })
    await client.refused('fight_select_spin_hero', { hero_id: '04' })
  })

  test('cards that nobody chose a hero for go to an owned one when the fight ends', async () => {
    const { client } = await begin({ random: () => 0.999 })
    await client.ask('fight_stage_begin', { chapter: 1 })
    await client.ask('fight_get_spin_info', { is_ad: false })
    await client.ask('fight_open_spin', { is_ad: false })
    const { settle, info } = await client.ask('fight_stage_back', { is_continue: false })
    expect(settle!.rewards).toEqual([{ type: 'hero_card', id: '04', cnt: 3 }])
    expect(info!.hero!.list[2]).toMatchObject({ id: '04', cnt: 3 })
  })

  test('a treasure has three keys, and more for a video', async () => {
    const { client } = await inFight()
    expect(await client.ask('fight_get_treasure_info', {})).toMatchObject({
      keys: 3,
      remain: 1,
      open: Array(9).fill(null),
    })
    const open = (pos: number) => client.ask('fight_open_treasure', { pos })
    const { treasure } = await open(4)
    expect(treasure).toMatchObject({ keys: 2, remain: 1 })
    expect(treasure.open[4]!.rewards).toHaveLength(1)
    await client.refused('fight_open_treasure', { pos: 4 })
    await open(0)
    await open(1)
    await client.refused('fight_open_treasure', { pos: 2 })
    await client.ask('fight_ad_add_box_key', {})
    expect((await open(2)).treasure).toMatchObject({ keys: 2 })
    expect(await client.ask('fight_get_treasure_info', {})).toMatchObject({ keys: 2, remain: 1 })
  })

  test('a day has only so many treasures', async () => {
    const { client, later } = await begin()
    const treasure = async () => {
      later(5)
      const { treasure_remain } = await client.ask('fight_stage_begin', { chapter: 1 })
      return [treasure_remain, (await client.call('fight_get_treasure_info', {}))!.code]
    }
    expect([await treasure(), await treasure(), await treasure()]).toEqual([
      [2, 0],
      [1, 0],
      [0, 1],
    ])
    later(86400)
    expect(await treasure()).toEqual([2, 0])
  })
})

test('a revive costs diamonds, and is for fights only', async () => {
  const { client, end, first }: { client: Client; end: any; first: any } = await inFight()
  const { info } = await client.ask('fight_diamond_revive', {})
  expect(info.diamond).toBe(first.info.diamond - 30)
  await end(1, false, { revive: 1 })
  await client.refused('fight_diamond_revive', {})
  expect(await client.ask('get_my_info', {})).toMatchObject({ diamond: first.info.diamond - 30 })
})

test.each([
  ['never happened', 0, false],
  ['was done by a video after all', 1, true],
])('a revive that was paid but %s comes back', async (_, revive, byVideo) => {
  const { client, end, first } = await inFight()
  await client.ask('fight_diamond_revive', {})
  if (byVideo) await client.ask('inc_ad_cnt', { reason: 'ad_revive' })
  expect((await end(1, false, { revive })).info).toMatchObject({ diamond: first.info.diamond })
})
