import { expect, test } from 'vitest'
import { Base64 } from '#shared/codec/Base64'
import { Rc4 } from '#shared/codec/Rc4'
import { Utf8 } from '#shared/codec/Utf8'
import type { ArenaEntry } from '#shared/commands/arena'
import { asked, begin, type Client, connect } from './client'
import { usualSettings } from './settings'

const DAY = 86400

/** A player with the real tables, before whom arena and demon king are open. */
async function play(random = 0.5) {
  const game = await begin({ tables: undefined, random: () => random })
  await game.change(({ info }) => Object.assign(info, { chapter: 12, wave: 10, tz_cnt: 5 }))
  const seal = (pw = game.first.pw) =>
    Base64.encode(
      Rc4.endec(
        Utf8.encode(usualSettings.payloadKey + pw),
        Utf8.encode(JSON.stringify({ coin: 0, exp: 0, relics: [], heroes: [], enemies: [] })),
      ),
    )
  const { client } = game
  const brief = async (id: 'arena' | 'mwtz') =>
    (await client.ask('get_my_info', {})).activity.list.find(each => each.id === id)!
  /** Enters the arena and ends a fight with someone. */
  const duel = async (win: boolean, who?: string) => {
    const opponent_id = who ?? (await client.ask('arena_get_opponents', {})).list[0]!.id
    const { fight_id } = await client.ask('arena_begin_fight', { opponent_id })
    return client.ask('arena_end_fight', { fight_id, win, payload: seal() })
  }
  return { ...game, seal, brief, duel }
}
const best = (list: ArenaEntry[]) => list.map(({ score }) => score)

test('the ladder is full of rivals, who are stronger the higher they stand', async () => {
  const { client } = await play()
  expect((await client.ask('arena_get_my_rank', {})).rank).toBe(-1) // he was never there
  const { list, me, defend, attack } = await client.ask('arena_enter_main', {})
  expect(list).toHaveLength(51)
  expect(best(list)).toEqual(best(list).toSorted((a, b) => b - a))
  expect([list[me.rank], me.rank > 40]).toEqual([me, true])
  expect([defend.forms, attack.forms]).toEqual([
    ['02', '03', '04', ''],
    ['02', '03', '04'],
  ])
  const strengths = []
  for (const { id } of [list[0]!, list[20]!, list[49]!]) {
    const { defend_info } = await client.ask('arena_look_other', { opponent_id: id, with_rank: false })
    expect(new Set(defend_info.heroes.map(hero => hero!.id)).size).toBe(4)
    strengths.push(Math.max(...defend_info.heroes.map(hero => hero!.level)))
  }
  expect(strengths).toEqual(strengths.toSorted((a, b) => b - a))
  expect(strengths.at(-1)).toBeLessThan(8) // as strong as who has just come
})

test.each(['mwtz', 'arena'] as const)('what %s has cost today comes back with the next day', async id => {
  const { client, brief, duel, seal, later } = await play()
  await client.ask('arena_enter_main', {})
  const left = async () => {
    const { remain, remain_free } = await brief(id)
    return [remain, remain_free]
  }
  const before = await left()
  if (id === 'arena') await duel(true)
  else {
    const { fight_id } = await client.ask('mowang_challenge', {})
    await client.ask('mowang_settle', { damage: '1', payload: seal(), fight_id: fight_id! })
  }
  expect(await left()).not.toEqual(before)
  later(DAY)
  expect(await left()).toEqual(before)
})

test('a fight costs a free one, then a ticket; asked again it is the same, and its result counts once', async () => {
  const { client, brief, duel, seal, later } = await play()
  const { me } = await client.ask('arena_enter_main', {})
  const [opponent] = (await client.ask('arena_get_opponents', {})).list
  const ask = { opponent_id: opponent!.id }
  const { fight_id, info, opp_info } = await client.ask('arena_begin_fight', ask)
  expect([info.hero!.cur_group, opp_info.heroes.length]).toEqual([0, 4])
  expect((await client.ask('arena_begin_fight', ask)).fight_id).toBe(fight_id)
  expect(await brief('arena')).toMatchObject({ remain_free: 1, ticket: 5 })

  await client.refused('arena_end_fight', { fight_id, win: true, payload: 'forged' })
  const won = await client.ask('arena_end_fight', { fight_id, win: true, payload: seal() })
  expect(won.settle).toMatchObject({ winner_score_from: me.score, winner_rank_from: me.rank })
  const { winner_score_to, loser_score_from, loser_score_to, winner_rank_to } = won.settle
  expect(winner_score_to - me.score).toBe(loser_score_from - loser_score_to)
  const again = await client.ask('arena_end_fight', { fight_id, win: true, payload: seal() })
  expect([again.settle, again.rewards]).toEqual([won.settle, won.rewards])
  expect(await client.ask('arena_get_my_rank', {})).toMatchObject({ score: winner_score_to, rank: winner_rank_to })

  await duel(false)
  expect(await brief('arena')).toMatchObject({ remain_free: 0, ticket: 5 })
  for (let i = 0; i < 5; i++) await duel(true)
  await client.refused('arena_begin_fight', ask)
  later(DAY)
  expect(await brief('arena')).toMatchObject({ remain_free: 2, ticket: 0 })
})

test('a fight that was left is lost, and can be revenged once', async () => {
  const { client, change } = await play()
  const { me } = await client.ask('arena_enter_main', {})
  const [opponent] = (await client.ask('arena_get_opponents', {})).list
  await client.ask('arena_begin_fight', { opponent_id: opponent!.id })
  expect((await client.ask('arena_enter_main', {})).me.score).toBeLessThan(me.score)
  const [record] = (await client.ask('arena_get_records', { clear_red: true })).list
  expect(record).toMatchObject({ opp_id: opponent!.id, win: false, revenge: false })

  await change(({ info }) => void (info.hero.groups[0] = ['', '', '', '']))
  await client.refused('arena_revenge', { id: record!.id })
  await client.ask('arena_set_attack_form', { id: '03', index: -1 })
  await client.ask('arena_revenge', { id: record!.id })
  await client.ask('arena_enter_main', {})
  await client.refused('arena_revenge', { id: record!.id })
})

test('formations: the next free place, a change of places, and nobody twice', async () => {
  const { client, change } = await play()
  await change(({ info }) => info.hero.list.push({ ...info.hero.list[0]!, id: '05' }))
  const attack = (id: string, index: number) => client.ask('arena_set_attack_form', { id, index })
  expect(await attack('05', -1)).toMatchObject({ forms: ['02', '03', '04', '05'], libs: [] })
  expect((await attack('05', 0)).forms).toEqual(['05', '03', '04', '02'])
  expect((await client.ask('get_my_info', {})).hero.groups[0]).toEqual(['05', '03', '04', '02'])
  const defend = (id: string, index: number) => client.ask('arena_set_defend_form', { id, index })
  expect((await defend('04', 0)).forms).toEqual(['04', '03', '05', '02'])
  await client.refused('arena_set_defend_form', { id: '05', index: -1 })
  await client.refused('arena_set_defend_form', { id: '01', index: 0 })
})

test('each day and season pays once by place, also when the clock was wrong for a moment', async () => {
  const { client, brief, later, change } = await play()
  await client.ask('arena_enter_main', {})
  await change(({ srv }) => {
    srv.arena!.season!.score = 9999
    srv.frames.push('5')
  })
  later(365 * DAY)
  expect(await brief('arena')).toMatchObject({ reward_cnt: 2 })
  expect((await client.ask('arena_get_my_rank', {})).rank).toBe(-1) // another season
  later(-365 * DAY)
  expect((await client.ask('arena_get_my_rank', {})).rank).toBe(0)
  expect(await brief('arena')).toMatchObject({ reward_cnt: 1 }) // the season goes on

  later(7 * DAY)
  const { is_season, settle_info } = await client.ask('arena_get_reward_info', {})
  expect([is_season, settle_info.rank]).toEqual([true, 0])
  const { rewards } = await client.ask('arena_get_rewards', { is_season: true })
  expect(rewards).toEqual(settle_info.rewards)
  expect(rewards).toEqual([{ type: 'diamond', id: '', cnt: 1300 }]) // some for the crown, which he has already
  await client.refused('arena_get_rewards', { is_season: true })
  await client.ask('arena_get_rewards', { is_season: false })
  // others have tried his defence meanwhile
  const { record_red, reward_cnt } = await brief('arena')
  const { list } = await client.ask('arena_get_records', { clear_red: true })
  expect([reward_cnt, list.length, new Set(list.map(({ id }) => id)).size]).toEqual([0, record_red, record_red])
})

test('who asks for his place before the arena opens has none, whoever else is new', async () => {
  const { service, client } = await begin({ tables: undefined })
  const other = await connect(service)
  await other.ask('login', { ...asked, uuid: 'device_of_the_second_player' })
  await other.ask('get_my_info', {})
  expect((await client.ask('arena_get_my_rank', {})).rank).toBe(-1)
})

test('a fight that did not load is paid for, also against somebody else and after a way out of the arena', async () => {
  const { client, brief, duel } = await play()
  await client.ask('arena_enter_main', {})
  await duel(false)
  const [lost] = (await client.ask('arena_get_records', { clear_red: true })).list
  const [first, second] = (await client.ask('arena_get_opponents', {})).list
  const { score } = await client.ask('arena_get_my_rank', {})
  await client.ask('arena_begin_fight', { opponent_id: first!.id })
  await client.ask('arena_revenge', { id: lost!.id })
  const { fight_id } = await client.ask('arena_begin_fight', { opponent_id: second!.id })
  expect((await client.ask('arena_enter_main', { unfought: true })).me.score).toBe(score)
  expect((await client.ask('arena_begin_fight', { opponent_id: second!.id })).fight_id).toBe(fight_id)
  expect(await brief('arena')).toMatchObject({ remain_free: 0, ticket: 5 })
  expect((await client.ask('arena_get_records', { clear_red: true })).list).toMatchObject([{ revenge: false }])
})

/** Both have come to the arena. */
async function playTwo() {
  const game = await play()
  const { service, client } = game
  await client.ask('arena_enter_main', {})
  const other = await connect(service)
  const login = await other.ask('login', { ...asked, uuid: 'device_of_the_second_player' })
  const player = (await service.players.find(login.info.player_id))!
  Object.assign(player.info, { chapter: 12, wave: 10 })
  await service.players.store(player)
  await other.ask('arena_enter_main', {})
  return { ...game, other, login }
}

test('two players see each other: the one who was attacked finds it among his records', async () => {
  const { client, seal, first, later, other, login } = await playTwo()

  const { fight_id } = await client.ask('arena_begin_fight', { opponent_id: login.info.player_id })
  const { settle } = await client.ask('arena_end_fight', { fight_id, win: true, payload: seal() })
  const scoreOf = (list: ArenaEntry[]) => list.find(({ id }) => id === login.info.player_id)!.score
  expect(scoreOf((await client.ask('arena_enter_main', {})).list)).toBe(settle.loser_score_to)
  for (let i = 0; i < 2; i++) expect((await other.ask('arena_enter_main', {})).me.score).toBe(settle.loser_score_to)
  expect(scoreOf((await client.ask('arena_enter_main', {})).list)).toBe(settle.loser_score_to)
  const { list } = await other.ask('arena_get_records', { clear_red: false })
  expect(list).toMatchObject([{ opp_id: first.info.player_id, win: false, delta: settle.loser_score_to - 1000 }])

  // the season ends during the fight, and the other hasn't come to the arena since
  const last = await client.ask('arena_begin_fight', { opponent_id: login.info.player_id })
  later(7 * DAY)
  await other.ask('get_my_info', {})
  const { settle: late } = await client.ask('arena_end_fight', { fight_id: last.fight_id, win: true, payload: seal() })
  expect(late.winner_score_to).toBeGreaterThan(late.winner_score_from)
  expect((await other.ask('arena_enter_main', {})).me.score).toBeLessThan(late.loser_score_from)
})

test('a fight that was left is lost also against one who hasn’t come to the arena this season', async () => {
  const { client, login, later } = await playTwo()
  later(7 * DAY)
  const { me } = await client.ask('arena_enter_main', {})
  await client.ask('arena_begin_fight', { opponent_id: login.info.player_id }) // a revenge leads to him
  expect((await client.ask('arena_enter_main', {})).me.score).toBeLessThan(me.score)
})

test('who hasn’t come this season stands for what he will begin with, though he hasn’t heard yet what he has lost', async () => {
  const { client, other, duel, login, later } = await playTwo()
  const opponent_id = login.info.player_id
  await duel(true, opponent_id)
  later(7 * DAY)
  const { score } = await client.ask('arena_look_other', { opponent_id, with_rank: false })
  expect(score).toBe(990)
  const first = await duel(true, opponent_id)
  const second = await duel(true, opponent_id)
  expect(second.settle.loser_score_from).toBe(first.settle.loser_score_to)
  expect((await other.ask('arena_enter_main', {})).me.score).toBe(second.settle.loser_score_to)
})

test('nobody falls below 0, neither who hasn’t come this season nor who has', async () => {
  const { client, other, change, login, later } = await playTwo()
  const opponent_id = login.info.player_id
  later(7 * DAY)
  await client.ask('arena_enter_main', {})
  await change(({ srv }) => void (srv.arena!.season!.dealt[opponent_id] = -2000))
  const { score } = await client.ask('arena_look_other', { opponent_id, with_rank: false })
  expect([score, (await other.ask('arena_enter_main', {})).me.score]).toEqual([0, 0])
})

test('a season’s places stay apart, also when its first has begun the next one before the second comes', async () => {
  const { client, other, change, later } = await playTwo()
  await change(({ srv }) => void (srv.arena!.season!.score = 1001))
  await client.ask('get_my_info', {}) // the ladder hears of it
  later(7 * DAY)
  const ranks = []
  for (const player of [client, other]) {
    ranks.push((await player.ask('arena_get_reward_info', {})).settle_info.rank)
    await player.ask('arena_enter_main', {})
  }
  expect(ranks).toEqual([46, 47])
})

test('a season’s places stay apart after a restart of the service, too: it knows the others before anybody is back', async () => {
  const { service, change, later } = await playTwo()
  await change(({ srv }) => void (srv.arena!.season!.score = 990))
  later(7 * DAY)
  service.restart()
  const ranks = []
  for (const uuid of [asked.uuid, 'device_of_the_second_player']) {
    const player = await connect(service)
    await player.ask('login', { ...asked, uuid })
    ranks.push((await player.ask('arena_get_reward_info', {})).settle_info.rank)
  }
  expect(ranks).toEqual([47, 46])
})

test.each([
  ['a day', 1, 1],
  ['a season that ended weeks ago', 7, 5],
])('the places of %s stay, whatever the first who is back does before the second comes', async (_, days, times) => {
  const { client, other, change, later, first } = await playTwo()
  await change(({ srv }) => void (srv.arena!.season!.score = 990))
  await client.ask('get_my_info', {}) // the ladder hears of it
  const rankOf = async (player: Client) => (await player.ask('arena_get_reward_info', {})).settle_info.rank
  const ranks = []
  for (let i = 0; i < times; i++) {
    later(days * DAY)
    ranks.push(await rankOf(other))
    await other.ask('arena_begin_fight', { opponent_id: first.info.player_id })
    await other.ask('arena_enter_main', {}) // he has lost it
  }
  expect([ranks[0], await rankOf(client)]).toEqual([46, 47])
})

test('all players see one ladder, with equals in one order and with what an absent one has lost', async () => {
  const { service, client, other, duel, login } = await playTwo()
  const see = async (player: Client) => (await player.ask('arena_enter_main', {})).list
  expect(await see(client)).toEqual(await see(other))
  await duel(true)
  await duel(true, login.info.player_id)
  const third = await connect(service)
  await third.ask('login', { ...asked, uuid: 'device_of_the_third_player' })
  const player = (await service.players.find((await third.ask('get_my_info', {})).player_id))!
  Object.assign(player.info, { chapter: 12, wave: 10 })
  await service.players.store(player)
  expect(await see(third)).toEqual(await see(client))

  const places = []
  for (const each of [client, other, third]) places.push((await each.ask('get_stage_ranks', {})).my_rank)
  expect(new Set(places).size).toBe(3)
})

test('neither do two share a place in what they did to a demon king', async () => {
  const { client, other, seal, login, later } = await playTwo()
  const hit = async (player: Client, damage: string, payload: string) => {
    const { fight_id } = await player.ask('mowang_challenge', {})
    await player.ask('mowang_settle', { damage, payload, fight_id: fight_id! })
  }
  await hit(client, '9999999999', seal())
  await hit(other, '9999999998', seal(login.pw))
  later(3 * DAY)
  const places = []
  for (const player of [client, other]) places.push((await player.ask('get_my_info', {})).activity.mwjs?.rank)
  expect(places).toEqual([0, 1])
})

test('what another’s fights have taken and given back leaves the score as it was', async () => {
  const { client, change, other, login } = await playTwo()
  const scores = []
  for (const dealt of [-20, 0, 0]) {
    await change(({ srv }) => void (srv.arena!.season!.dealt[login.info.player_id] = dealt))
    await client.ask('get_my_info', {})
    scores.push((await other.ask('arena_get_my_rank', {})).score)
  }
  expect(scores).toEqual([980, 1000, 1000])
})

test('a score of an older game, which held already what others’ fights had done, stays as it was', async () => {
  const { service, other, duel, first, login } = await playTwo()
  await duel(true, login.info.player_id)
  const player = (await service.players.find(login.info.player_id))!
  Object.assign(player.srv.arena!.season!, { score: 980, heard: { [first.info.player_id]: -20 } })
  await service.players.store(player)
  expect((await other.ask('arena_get_my_rank', {})).score).toBe(980)
})

test('the most harm to a demon king counts, to the last digit, once', async () => {
  const { client, brief, seal, later } = await play()
  expect(await brief('mwtz')).toMatchObject({ rank: -1, remain: 2 })
  const fight = async (damage: string) => {
    const { fight_id } = await client.ask('mowang_challenge', {})
    expect(await client.ask('mowang_challenge', {})).toEqual({ fight_id }) // its answer got lost
    const result = { damage, payload: seal(), fight_id }
    const settled = await client.ask('mowang_settle', result)
    expect(await client.ask('mowang_settle', result)).toMatchObject({ ...settled, info: {} })
    later(60)
    return settled
  }
  expect(await fight('9007199254740993000001')).toMatchObject({ last_top: '0', rank: 0, next_rank: -1 })
  expect(await fight('5')).toMatchObject({ damage: '5', last_top: '9007199254740993000001', rank: 0 })
  expect(await brief('mwtz')).toMatchObject({ dmg: '9007199254740993000001', rank: 0, remain: 0 })
  const { list, my_rank } = await client.ask('mowang_get_rank', {})
  expect([list[0]!.score, my_rank, list.length]).toEqual(['9007199254740993000001', 0, 50])
  await client.refused('mowang_challenge', {})
  await client.ask('mowang_ad_get_point', { uid: 'a' })
  await client.ask('mowang_challenge', {})
  await client.refused('mowang_settle', { damage: '1e9', payload: seal() })
})

test("a demon king's end pays by place, once, also when the clock was wrong for a moment", async () => {
  const { client, brief, seal, later } = await play()
  await client.ask('mowang_challenge', {})
  await client.ask('mowang_settle', { damage: '9000000000000', payload: seal() })
  const now = await brief('mwtz')
  for (const days of [365, -20000]) {
    later(days * DAY)
    expect((await brief('mwtz')).rank).toBe(-1)
    later(-days * DAY)
    expect(await brief('mwtz')).toMatchObject({ mw: now.mw, rank: 0, dmg: '9000000000000' })
  }
  expect((await client.ask('get_my_info', {})).activity.mwjs).toBeUndefined()
  later(3 * DAY)
  const { activity } = await client.ask('get_my_info', {})
  expect(activity.mwjs).toMatchObject({ id: now.mw, score: 300, rank: 0 })
  const { info, rewards } = await client.ask('mwjs_get_reward', {})
  expect([info.mw_blood, rewards.at(-1)]).toEqual([300, { type: 'frame', id: '4', cnt: 1 }])
  await client.refused('mwjs_get_reward', {})
})
