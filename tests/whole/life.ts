// The first weeks of a player, an hour a day. The service is told all that he does; only his chapters are fought by
// somebody else, and the other fights end as his strength lets expect.
import { seeded } from '#engine/random'
import { Base64 } from '#shared/codec/Base64'
import { Rc4 } from '#shared/codec/Rc4'
import { Utf8 } from '#shared/codec/Utf8'
import type { Answer, Ask, CommandName } from '#shared/commands'
import type { MazeDetail } from '#shared/commands/maze'
import { COIN_FACTOR, EXP_FACTOR, payloadKey, type SavedFight, type SavedItem } from '#shared/fight'
import type { ActivityId, PetEntry, PlayerInfo } from '#shared/player'
import { CHAPTERS, LEVELS } from '../../data/growth'
import * as data from '../../data/tables'
import { begin } from '../../service/client'
import { chapterYield, hasPassed, reachedChapter } from '../../service/player/progress'
import { Tables } from '../../service/Tables'
import type { Kind } from './players'
import { ENOUGH, strengthOf } from './strength'

const tables = new Tables(data.tables, data.hash)
const DAY = 86400
const HALF = 30 // minutes of the hour that belong to the chapters
const MINUTES = { chapter: 4.5, home: 0.7, bounty: 3, duel: 1, stone: 0.5 }

/** Plays a chapter with what he has. */
type Fight = (info: PlayerInfo, chapter: number) => Promise<{ wave: number; minutes: number }>
/** What it took to win a chapter, and what he had when he first came there. */
export interface Visit {
  chapter: number
  tries: number
  day: number // of the win; 0: not yet
  info: PlayerInfo
}

/** Lives until he has won all chapters, or so many days. */
export async function playLife(kind: Kind, fight: Fight, days = 14, seed = 7) {
  const settings = { tutorial: true }
  const { client, first, service, later } = await begin({ tables: undefined, random: seeded(seed), settings })
  const visits: Visit[] = []
  const evenings: number[] = [] // chapters that are won by then
  let left = 0 // minutes of today

  const me = async () => (await service.players.find(first.info.player_id))!.info
  /** The answer, or null when it is refused. */
  async function take<C extends CommandName>(command: C, ask: Ask<C>): Promise<Answer<C> | null> {
    const reply = await client.call(command, ask)
    return reply && !reply.msg ? reply.data : null
  }
  /** As often as it is granted. */
  async function takeAll<C extends CommandName>(command: C, ask: Ask<C>, most = 200): Promise<number> {
    let times = 0
    while (times < most && (await take(command, ask))) times++
    return times
  }
  const seal = (record: object) =>
    Base64.encode(
      Rc4.endec(
        Utf8.encode(payloadKey + first.pw),
        Utf8.encode(JSON.stringify({ coin: 0, exp: 0, relics: [], heroes: [], enemies: [], ...record })),
      ),
    )
  const payload = seal({})
  const rest = async (id: ActivityId) => {
    const each = (await me()).activity.list.find(activity => activity.id === id)!
    return each.lock ? 0 : each.remain
  }

  // ── fights ──

  function record(chapter: number, level: number, wave: number): SavedFight {
    const { gold: coin, exp } = chapterYield(chapter, tables, wave)
    const items = tables
      .levels(chapter)
      .slice(0, wave)
      .flatMap(({ barrier_item }) => barrier_item)
      .map(([type, id, cnt, chance, tries]): SavedItem => ({ type, id, cnt: Math.round(cnt * chance * tries) }))
    return {
      heroes: { front: [], back: [], lord: [] },
      coin,
      exp,
      water: 0,
      chapter: { chapter, level },
      speedUp: { active: false, speed: 1 },
      treasure: { remain: 0, keys: 0, closed: true },
      items,
      decision: 0,
      revive: 0,
      task_data: { max_stars: { '02': 5 }, kill_monster: 10 * wave, use_hero_skill: wave, use_junshi_skill: 5 },
      six_ears: { times: 0, heroId: '' },
      player: { pets: [] },
      payload: seal({ coin: coin * COIN_FACTOR, exp: exp * EXP_FACTOR }),
    }
  }

  async function fightChapter(chapter: number, isOld: boolean): Promise<boolean> {
    if (!(await take('fight_stage_begin', { chapter }))) throw new Error(`chapter ${chapter} can't be fought`)
    const { wave, minutes } = isOld ? { wave: LEVELS, minutes: MINUTES.chapter } : await fight(await me(), chapter)
    const won = wave === LEVELS
    for (const level of [4, 9]) {
      if (level > wave) break
      later(60)
      await take('fight_stage_save', { fight_data: record(chapter, level, 0) })
      for (const is_ad of [false, true, true]) {
        await take('fight_get_spin_info', { is_ad })
        await take('fight_open_spin', { is_ad })
      }
      await take('fight_select_spin_hero', { hero_id: (await me()).hero.groups[0]![0]! })
    }
    if (await take('fight_get_treasure_info', {})) {
      for (let pos = 0; pos < 6; pos++) {
        if (pos === 3) await take('fight_ad_add_box_key', {})
        await take('fight_open_treasure', { pos })
      }
    }
    later(150)
    const level = won ? LEVELS : wave + 1
    await take('fight_stage_end', { fight_data: record(chapter, level, wave), is_win: won })
    await take('fight_stage_ad_get_multi', {})
    await take('hero_get_pass_give', {})
    left -= minutes + MINUTES.home
    return won
  }

  async function fightModes(): Promise<void> {
    while (left > HALF + 15 && (await rest('sjsl')) && (await take('sjsl_begin', {}))) {
      later(180)
      await take('sjsl_settle', { progress: 0.8 })
      await take('sjsl_ad_get_multi', {})
      left -= MINUTES.bounty
    }
    const strength = strengthOf(await me())
    await take('mwjs_get_reward', {})
    if (await take('mowang_challenge', {})) {
      const damage = String(Math.round(13000 * strength))
      later(60)
      await take('mowang_settle', { damage, payload })
      left -= MINUTES.duel
    }
    for (const is_season of [false, true]) await take('arena_get_rewards', { is_season })
    for (let i = 0; i < 3 && (await take('arena_enter_main', {})); i++) {
      const rivals = await take('arena_get_opponents', {})
      const duel = rivals && (await take('arena_begin_fight', { opponent_id: rivals.list.at(-1)!.id }))
      if (!duel) break
      later(60)
      const level = duel.opp_info.heroes.reduce((sum, hero) => sum + hero.level / duel.opp_info.heroes.length, 0)
      await take('arena_end_fight', { fight_id: duel.fight_id, win: strength > 1.1 ** (level - 1), payload })
      left -= MINUTES.duel
    }
    await take('warpath_sweep', {})
    while (left > HALF && (await rest('warpath'))) {
      const way = await take('warpath_enter_battle', {})
      const begun = way && (await take('warpath_begin_fight', {}))
      if (!begun) break
      later(40)
      const win = strength / 1.0466 ** (way.level - 1) > ENOUGH
      await take('warpath_end_fight', { id: begun.fight_id, win, payload })
      left -= MINUTES.duel
      if (!win) break
    }
    const goods = (await take('warpath_get_shop_data', {}))?.list ?? []
    for (const { id, unlock } of goods) if (unlock && id !== '1') await takeAll('warpath_shop_buy', { id }, 5)
    for (let stones = 0; left > HALF && stones < 10 && (await walkMaze()); stones++) left -= MINUTES.stone
  }

  /** One stone on; guarded ones are won. False: no energy is left. */
  async function walkMaze(): Promise<boolean> {
    const maze = await take('maze_get_detail', {})
    if (!maze) return false
    const row = maze.pos[0] + 1
    if (row === maze.map.length) return !!(await take('maze_next_level', {}))
    const at = { row, col: maze.map[row]!.findIndex(cell => !cell.h) }
    later(60)
    const told = await take('maze_click_cell', at)
    if (!told) return false
    if (told.action === 5) await endMazeFight(at, maze)
    else if (told.action === 3) {
      await take('maze_select_cell', at)
      await take('maze_buy_item', { ...at, index: 0 })
      await take('maze_select_relic', { ...at, index: 1 })
      await take('maze_drop_shop', at)
      await take('maze_use_soul_ruins', at)
      await take('maze_use_spring', at)
    }
    for (let index = 0; index < 3; index++) await take('maze_open_box', { index })
    return true
  }
  async function endMazeFight(at: { row: number; col: number }, { hero_states, form, map }: MazeDetail) {
    const unit = { ...at, mpp: 30, ratio: 1, summon: false, soulStatus: {} }
    const sync_datas = [
      ...hero_states
        .filter(({ id }) => form.includes(id))
        .map(({ id, uid }) => ({ ...unit, id, uid, hpp: 0.8, type: 0 })),
      ...map[at.row]![at.col]!.m!.map(({ id, uid }) => ({ ...unit, id, uid, hpp: 0, type: 1 })),
    ]
    await take('maze_end_fight', { ...at, win: true, payload, sync_datas, pet_status: {} })
  }

  // ── presents ──

  async function takePresents(): Promise<void> {
    const hero_id = (await me()).hero.groups[0]![0]!
    await take('checkin_get_reward', { is_double: true, hero_id })
    for (let day = 1; day < 7; day++) await take('checkin_ad_get_again', { day, hero_id })
    await take('get_crlb_rewards', {})
    for (const { level, state } of (await take('query_level_rewards', {})) ?? [])
      if (state === 1) await take('get_level_rewards', { level, hero_id })
    await take('junshi_up_level_get', { is_ad: true })
    for (let task = await take('xrcj_query_current', {}); task?.state === 1; )
      task = (await take('xrcj_get_reward', { id: task.id, is_ad: true }))?.current ?? null
    for (const { id, state } of (await take('achieve_get_data', {}))?.list ?? [])
      if (state === 2) await take('achieve_get_reward', { id })
    const { tzjq } = await me()
    for (const { uid, lock, next } of tzjq.daily_tasks)
      if (lock && !next) await take('tzjq_ad_unlock_task', { uid, is_daily: true })
    for (const { lv, h, l } of tzjq.reward_states) {
      if (l === 2) await take('tzjq_get_reward', { level: lv, is_high: false, hero_id })
      if (h === 1) await take('tzjq_ad_unlock_reward', { level: lv })
      if (h) await take('tzjq_get_reward', { level: lv, is_high: true, hero_id })
    }
    await takeAll('guaji_get_fast_rewards', { is_diamond: false })
    for (const id of ['1', '2', '3', '6']) await takeAll('shop_buy', { id })
    for (const type of [5, 2, 1] as const) await takeAll('shop_buy_egg', { id: '15', type })
  }

  // ── growth ──

  /** The four who are or could be the strongest. */
  async function deploy(): Promise<void> {
    const { hero } = await me()
    const worth = ({ id, level, cnt }: (typeof hero.list)[0]) => {
      let [top, cards] = [level, cnt]
      for (; top < 70 && cards >= tables.row('hero_level', top)!.piece; top++)
        cards -= tables.row('hero_level', top)!.piece
      return top + 1.2 * tables.row('hero', id)!.grade
    }
    const owned = hero.list.filter(({ id, level }) => level && id !== '01').sort((a, b) => worth(b) - worth(a))
    const best = owned.slice(0, 4)
    const isBest = (id: string) => best.some(hero => hero.id === id)
    for (const { id } of best) {
      const { groups, cur_group } = (await me()).hero
      const group = groups[cur_group]!
      if (group.includes(id)) continue
      const index = group.findIndex(each => !isBest(each))
      await take('hero_add_to_group', { id, group: cur_group, group_index: index })
    }
  }

  /** What a defeat teaches everybody: some levels for the best two who have the cards. */
  async function raiseTwo(): Promise<void> {
    const { hero } = await me()
    const ready = hero.list.filter(
      ({ id, level, cnt }) =>
        hero.groups[hero.cur_group]!.includes(id) && cnt >= tables.row('hero_level', level)!.piece,
    )
    for (const { id } of ready.sort((a, b) => b.level - a.level || b.cnt - a.cnt).slice(0, 2))
      await takeAll('hero_upgrade', { id, is_max: false })
  }
  /** Empty places: red points and guides see to them. */
  async function fill(): Promise<void> {
    const { list, groups, cur_group: group } = (await me()).hero
    const idle = list.filter(({ id, level }) => level && id !== '01' && !groups[group]!.includes(id))
    for (const [group_index, id] of groups[group]!.entries())
      if (!id && idle.length) await take('hero_add_to_group', { id: idle.shift()!.id, group, group_index })
  }

  async function grow(): Promise<void> {
    await deploy()
    for (let grown = true; grown; ) {
      const { hero, pet, junshi } = await me()
      const group = hero.list.filter(({ id }) => hero.groups[hero.cur_group]!.includes(id))
      const steps: { price: number; does: () => Promise<unknown> }[] = group.map(({ id, level }) => ({
        price: tables.row('hero_level', level)!.gold,
        does: () => take('hero_upgrade', { id, is_max: false }),
      }))
      if (kind === 'good') {
        for (const { uid, level, pos } of pet.pets)
          if (pos >= 0)
            steps.push({
              price: tables.row('pet_level', level)!.gold,
              does: () => take('pet_upgrade', { uid, is_max: false }),
            })
        for (const { id, level } of junshi.skills)
          if (id === junshi.cur_skill)
            steps.push({
              price: tables.row('junshi_skill', id, level)!.upgrade_gold,
              does: () => take('junshi_upgrade_skill', { id }),
            })
      }
      grown = false
      for (const { does } of steps.sort((a, b) => a.price - b.price)) if ((grown = !!(await does()))) break
    }
    await takeAll('junshi_upgrade_rune', {}, 1000)
    for (let more = true; more; ) {
      more = false
      for (const { id, level } of (await me()).junshi.runes)
        if (level && (await take('junshi_upstar_rune', { id }))) more = true
    }
    for (let more = true; more; ) {
      more = false
      for (const { id } of (await me()).junshi.soul.list.toSorted((a, b) => a.level - b.level))
        if ((more = !!(await take('junshi_upgrade_soul', { id })))) break
    }
    for (const id of ['1', '2']) await takeAll('junshi_upgrade_talent', { id }, 1) // one video a day for each
    const { pets } = (await me()).pet
    if (pets.filter(({ grade, subGrade }) => grade === 1 && !subGrade).length > 16) {
      for (const { uid, pos } of pets) if (pos >= 0) await take('pet_unuse', { uid })
      await takeAll('pet_quick_evolution', {}, 1)
    }
    await choosePets()
  }

  async function choosePets(): Promise<void> {
    const { pet } = await me()
    const worth = ({ id, level, grade }: PetEntry) => level + 12 * grade + 5 * tables.row('pet', id)!.rarity
    const categories = new Set<number>() // each eats a food of its own
    const categoryOf = (id: string) => tables.row('pet', id)!.category
    const best = pet.pets
      .toSorted((a, b) => worth(b) - worth(a))
      .filter(({ id }) => !categories.has(categoryOf(id)) && categories.add(categoryOf(id)))
      .slice(0, 3)
    if (best.every(({ pos }) => pos >= 0)) return
    for (const [i, { uid }] of best.entries()) await take('pet_set_to_battle', { uid, pos: [1, 0, 2][i]! })
  }

  /** Diamonds go into whatever there is least of. */
  async function spendDiamonds(): Promise<void> {
    for (let turn = 0; (await me()).diamond >= 600; turn++) {
      const { pet } = await me()
      if (turn % 2 && pet.entry) await take('shop_buy_egg', { id: '15', type: 4 })
      else if (!(await take('shop_buy', { id: '5' }))) break
    }
  }

  // ── the days ──

  async function playDay(day: number): Promise<void> {
    left = 60
    let lost = 0 // today
    let stuck = 0 // defeats since something has grown
    let older = 0
    await take('guaji_get_rewards', { is_double: true })
    await takePresents()
    if (kind === 'careless') await fill()
    else {
      await spendDiamonds()
      if (day > 1 || kind === 'good') await grow()
      await fightModes()
    }
    while (left > 0) {
      const info = await me()
      const chapter = reachedChapter(info, tables)
      if (hasPassed(info, [CHAPTERS, LEVELS])) return
      if (info.tili < 5 && !(await take('lack_ad_tili', {}))) return
      // who can't get on earns something in the chapter before; the careless one just tries again
      if (stuck > 1 && kind !== 'careless') {
        await fightChapter(chapter - 1, true)
        if (kind === 'good' && ++older % 3 === 0) stuck = 0
      } else if (await tryChapter(chapter, day)) stuck = 0
      else {
        stuck++
        lost++
        if (kind === 'careless') await raiseTwo()
        // until then he hasn't seen what gold is for
        if (kind === 'ordinary' && day === 1 && lost === 1) {
          await grow()
          stuck = 0
        }
      }
      if (kind === 'good') await grow()
      else await fill()
      if (kind === 'careless' && lost > 5) return
    }
  }
  async function tryChapter(chapter: number, day: number): Promise<boolean> {
    let visit = visits.at(-1)
    if (visit?.chapter !== chapter) {
      visit = { chapter, tries: 0, day: 0, info: structuredClone(await me()) }
      visits.push(visit)
    }
    visit.tries++
    const won = await fightChapter(chapter, false)
    if (won) visit.day = day
    return won
  }

  // what the guides at home have everybody do: a present brings a fourth hero, and cards for another
  await take('set_newbie_data', { step: 10, sub_step: 3, data: {} })
  await take('get_level_rewards', { level: 1, hero_id: '' })
  await take('hero_upgrade', { id: '02', is_max: false })
  await fill()
  for (let day = 1; day <= days && !visits.find(({ chapter, day: won }) => chapter === CHAPTERS && won); day++) {
    await playDay(day)
    const won = visits.filter(each => each.day).length
    if (won && kind !== 'careless') await takeAll('fight_stage_sweep', { chapter: won })
    await takePresents()
    if (kind === 'good') await grow()
    evenings.push(won)
    later(DAY - 3600)
  }
  client.close()
  return { visits, evenings }
}
