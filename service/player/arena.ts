import type { ArenaEntry, ArenaRecord, ArenaSettled, Defence, Opponent } from '#shared/commands/arena'
import type { ActivityBrief, Sec } from '#shared/player'
import { bots, byId } from '../bots'
import { type Call, draw, pick } from '../Call'
import type { Player } from '../Player'
import type { Standing } from '../Standings'
import { beginOf, dayOf, leftToday, turnTo } from './days'
import { dueOf, owe, oweNoMore, settledPlace, settlePlaces } from './dues'
import { LORD, ownHero, ownHeroes } from './heroes'

/** A player's defence, with all that makes it strong. */
export type Team = Defence & Pick<Opponent['opp_info'], 'runes' | 'souls'>

/** Someone on the ladder. */
export interface Rival extends Omit<ArenaEntry, 'rank'> {
  team: Team
}

interface Season {
  end: Sec
  score: number
  dealt: Record<string, number> // by how much fights of ours have changed each other player's score
  heard: Record<string, number> // the same of theirs, as far as our score has it
}

/** What a player has in the arena, from his first visit on. */
export interface ArenaState {
  season?: Season
  seasons: Season[] // others, kept for a clock that was wrong
  defend: string[] // 4 heroes, "" is a free place
  records: ArenaRecord[] // the newest first
  attacks: Attack[] // the newest first
  fight?: OpenDuel
}

/** As the other player will find it among his records. */
export interface Attack extends ArenaRecord {
  to: string
}

interface OpenDuel {
  id: string
  opponent: string
  revenge?: string // the record
}

/** What others need to know of it. */
export type ArenaStanding = Pick<Season, 'score' | 'dealt' | 'heard'> &
  Pick<ArenaState, 'attacks'> & { season: Sec; team: Team; before?: Season[] }

const FIRST_SCORE = 1000
const FIRST_TICKETS = 5
const PURCHASES = 5 // of tickets a day
const KEPT = { records: 30, attacks: 20 }
const STAKE = { least: 10, usual: 20, most: 30 } // points
const SLOPE = 20 // points of difference that change the stake by one
const VISITS = [1, 2] as const // by the ladder's own players, a day

export const briefOf = ({ me }: Call): ActivityBrief => me.activity.list.find(({ id }) => id === 'arena')!

/** The player's own; a first visit makes it. */
export function arenaOf({ me: { hero }, srv }: Call): ArenaState {
  const group = hero.groups[hero.cur_group]!
  const defend = [group, ...hero.groups].find(each => each.some(Boolean)) ?? group
  srv.arena ??= { seasons: [], defend: [...defend], records: [], attacks: [] }
  return srv.arena
}

/** From now on he stands on the ladder. */
export function joinSeason(call: Call): Season {
  const state = arenaOf(call)
  if (state.season) return state.season
  const score = nextScore(state.seasons[0]?.score)
  state.season = { end: briefOf(call).season_t!, score, dealt: {}, heard: {} }
  hearOfAttacks(call, briefOf(call)) // others may have been here first
  return state.season
}

/** Half of the way remains. */
const nextScore = (last = FIRST_SCORE) => Math.round((FIRST_SCORE + last) / 2)

// ── the ladder ──

/** Everybody, the best first. The player is on it once he has joined the season. */
export function ladder(call: Call, end = briefOf(call).season_t): Rival[] {
  const { me, srv, standings, tables } = call
  const season = srv.arena && [srv.arena.season, ...srv.arena.seasons].find(each => each?.end === end)
  const others = standings.filter(({ id, arena }) => id !== me.player_id && seasonOf(arena, end))
  const fighters = new Map(others.map(({ id, arena }) => [id, seasonOf(arena, end)!.dealt]))
  if (season) fighters.set(me.player_id, season.dealt)
  const given: Record<string, number> = {} // points, by all their fights
  for (const dealt of fighters.values()) for (const id in dealt) given[id] = (given[id] ?? 0) + dealt[id]!
  const rivals = [...others, ...bots(tables)].map(standing => {
    const { team } = standing.arena!
    const { score, heard } = seasonOf(standing.arena, end) ?? standing.arena!
    const known = Object.keys(heard).reduce((sum, id) => sum + (fighters.has(id) ? heard[id]! : 0), 0)
    const current = score + (given[standing.id] ?? 0) - known
    return { ...faceOf(standing), score: Math.max(0, current), team }
  })
  const own = season ? [{ ...ownFace(call), score: season.score, team: teamOf(call) }] : []
  return [...own, ...rivals].sort((a, b) => b.score - a.score || byId(a, b))
}

/** Places of a season are told when its players come back, and some have begun the next one by then. */
const seasonOf = (arena: ArenaStanding | undefined, end: Sec | undefined) =>
  arena?.season === end ? arena : arena?.before?.find(each => each.end === end)

const faceOf = ({ id, name, avatar, frame }: Standing) => ({ id, nick: name, avatar, frame })
const ownFace = ({ me }: Call) => ({
  id: me.player_id,
  nick: me.name,
  avatar: me.head || me.avatar,
  frame: me.head_frame,
})

export const entryOf = ({ team: _, ...rival }: Rival, rank: number): ArenaEntry => ({ ...rival, rank })

export function ownEntry(call: Call): ArenaEntry {
  const all = ladder(call)
  const rank = all.findIndex(({ id }) => id === call.me.player_id)
  return rank < 0 ? { ...ownFace(call), rank, score: FIRST_SCORE } : entryOf(all[rank]!, rank)
}

const rivalsOf = (call: Call): Rival[] => ladder(call).filter(({ id }) => id !== call.me.player_id)

/** Also one who hasn't come yet in a season that began during the fight. */
export function findRival(call: Call, id: string): Rival | undefined {
  const rival = rivalsOf(call).find(each => each.id === id)
  const standing = call.standings.find(each => each.id === id)
  if (rival || !standing?.arena || id === call.me.player_id) return rival
  const { score, team } = standing.arena
  return { ...faceOf(standing), score: nextScore(score), team }
}

/** The closest by their score. */
export function nearest(call: Call, count: number): Rival[] {
  const own = call.srv.arena?.season?.score ?? FIRST_SCORE
  const distance = ({ score }: Rival) => Math.abs(score - own)
  return rivalsOf(call)
    .sort((a, b) => distance(a) - distance(b))
    .slice(0, count)
}

export function teamOf({ me, srv }: Pick<Call, 'me' | 'srv'>): Team {
  const { junshi, pet } = me
  return {
    heroes: (srv.arena?.defend ?? []).map(id => {
      const own = ownHero({ me }, id)
      return own ? { id, level: own.level, skin: own.skin } : null
    }),
    pets: pet.pets.filter(({ pos }) => pos >= 0),
    runes: junshi.runes.filter(({ level }) => level > 0),
    souls: junshi.soul.list.filter(({ level }) => level > 0).map(({ id, level }) => ({ id, level })),
  }
}

export function arenaStanding({ info: me, srv }: Player): ArenaStanding | undefined {
  const { season: own, seasons = [], attacks = [] } = srv.arena ?? {}
  const [season, ...before] = own ? [own, ...seasons] : seasons
  if (!season) return undefined
  const { end, score, dealt, heard } = season
  return { season: end, score, dealt, heard, attacks, team: teamOf({ me, srv }), before }
}

// ── a fight's result ──

/** Changes both scores and writes the records. `isAttack`: the player began it. */
export function settleDuel(call: Call, rival: Rival, won: boolean, isAttack: boolean): ArenaSettled {
  const season = joinSeason(call)
  const state = arenaOf(call)
  const { player_id } = call.me
  const ranks = () => {
    const all = ladder(call)
    return [player_id, rival.id].map(id => all.findIndex(each => each.id === id)) as [number, number]
  }
  const before = ranks()
  const scores = [season.score, rival.score] as const
  const [winner, loser] = won ? scores : [...scores].reverse()
  const stake = Math.round(STAKE.usual + (loser! - winner!) / SLOPE)
  const points = Math.min(Math.max(stake, STAKE.least), STAKE.most)
  const change = (score: number, wins: boolean) => (wins ? points : -Math.min(points, score))
  const own = change(season.score, won)
  const theirs = change(rival.score, !won)
  season.score += own
  season.dealt[rival.id] = (season.dealt[rival.id] ?? 0) + theirs
  const after = ranks()

  const id = (isAttack && state.fight?.id) || newId(call)
  const { now } = call
  const { team: _, score: __, id: opp_id, ...face } = rival
  write(call, { id, opp_id, ...face, t: now, delta: own, win: won, revenge: false })
  if (isAttack && call.standings.some(each => each.id === rival.id)) {
    const { id: opp_id, ...face } = ownFace(call)
    const attack = { to: rival.id, id, opp_id, ...face, t: now, delta: theirs, win: !won, revenge: false }
    state.attacks = [attack, ...state.attacks].slice(0, KEPT.attacks)
  }

  const [mine, other] = won ? [0, 1] : [1, 0]
  const to = [season.score, rival.score + theirs]
  return {
    winner_score_from: scores[mine]!,
    winner_score_to: to[mine]!,
    winner_rank_from: before[mine]!,
    winner_rank_to: after[mine]!,
    loser_score_from: scores[other]!,
    loser_score_to: to[other]!,
    loser_rank_from: before[other]!,
    loser_rank_to: after[other]!,
  }
}

export const newId = ({ me, srv }: Call): string => `${me.player_id}-${++srv.uids}`

function write(call: Call, record: ArenaRecord): void {
  const state = arenaOf(call)
  state.records = [record, ...state.records].sort((a, b) => b.t - a.t).slice(0, KEPT.records)
}

/** The fight that was begun and never settled is lost, unless its season is over. */
export function giveUp(call: Call): void {
  const state = arenaOf(call)
  const rival = state.season && state.fight && findRival(call, state.fight.opponent)
  if (rival) settleDuel(call, rival, false, true)
  delete state.fight
}

// ── time ──

/** Runs before each command, and after it. */
export function renewArena(call: Call, day: number): void {
  const brief = briefOf(call)
  brief.area_id = '1'
  brief.day_t = beginOf(day + 1, call.tables)
  brief.left_buy ??= PURCHASES
  brief.ticket ??= FIRST_TICKETS
  brief.remain_free = leftToday(call, 'arena_revenge')
  hearOfAttacks(call, brief)
  brief.record_red ??= 0
  brief.reward_cnt = (call.srv.dues ?? []).filter(({ of }) => of !== 'king').length
}

/** Others never touch this player's file: he looks himself for what they did. */
function hearOfAttacks(call: Call, brief: ActivityBrief): void {
  const { arena } = call.srv
  if (!arena?.season) return
  const { season } = arena
  const { player_id } = call.me
  for (const { id, arena: theirs } of call.standings) {
    const known = seasonOf(theirs, season.end)
    if (id === player_id || !theirs || !known) continue
    const dealt = known.dealt[player_id] ?? 0
    const heard = season.heard[id] ?? 0
    if (dealt !== heard) {
      season.score = Math.max(0, season.score + dealt - heard)
      season.heard[id] = dealt
    }
    for (const { to, ...attack } of theirs.attacks) {
      const { records } = arena
      const isOld = records.length === KEPT.records && attack.t <= records.at(-1)!.t
      if (to !== player_id || isOld || records.some(record => record.id === attack.id)) continue
      write(call, attack)
      brief.record_red = (brief.record_red ?? 0) + 1
    }
  }
}

/** The day's place is worth something; then some of the ladder's own players try the defence. */
export function endArenaDay(call: Call, end: Sec): void {
  const { now, tables } = call
  const today = dayOf(now, tables)
  hearOfAttacks(call, briefOf(call))
  const ladderOf = (season: Sec) => ladder(call, season)
  settlePlaces(call, 'day', ({ arena, day = 0 }) => (day < today ? arena?.season : undefined), ladderOf)
  settlePlaces(call, 'season', ({ arena }) => (arena && arena.season <= now ? arena.season : undefined), ladderOf)
  if (!call.srv.arena?.season) return
  const waiting = dueOf(call, 'day')
  if (waiting) oweNoMore(call, 'day', waiting.end) // only the last day's
  owePlace(call, 'day', end)
  if (now >= call.srv.arena.season.end) return // its last places stand
  const own = strength(teamOf(call))
  const near = nearest(call, 8).filter(({ id }) => id.startsWith('bot'))
  for (let visits = draw(call, ...VISITS); visits && near.length; visits--) {
    const rival = pick(call, near)
    const share = own / (own + strength(rival.team))
    settleDuel(call, rivalsOf(call).find(({ id }) => id === rival.id)!, call.random() < share, false)
    const brief = briefOf(call)
    brief.record_red = (brief.record_red ?? 0) + 1
  }
}

const strength = ({ heroes }: Team) => heroes.reduce((sum, hero) => sum + (hero ? 1.1 ** hero.level : 0), 0)

function owePlace(call: Call, of: 'day' | 'season', end: Sec): void {
  const rank = settledPlace(call, of) ?? ownEntry(call).rank
  if (prizesFor(call, of, rank)) owe(call, { of, end, rank })
}

export function prizesFor({ tables }: Call, of: 'day' | 'season', rank: number) {
  const rows = tables.rows(of === 'day' ? 'arena_rewards_daily' : 'arena_rewards_season')
  return rows.find(({ begin_rank, end_rank }) => begin_rank <= rank + 1 && rank + 1 <= end_rank)?.rewards
}

/** Runs before `season_t` changes to `end`. A season that a wrong clock had ended comes back as it was. */
export function changeSeason(call: Call, end: Sec): void {
  const { arena } = call.srv
  if (!arena) return
  const { season, seasons } = arena
  if (season && call.now >= season.end) owePlace(call, 'season', season.end)
  oweNoMore(call, 'season', end)
  ;[arena.season, arena.seasons] = turnTo(end, season, seasons)
}

// ── formations ──

/** Owned heroes beside a formation: rare ones first, then strong ones. */
export function libraryFor(call: Call, forms: readonly string[]): string[] {
  const gradeOf = (id: string) => call.tables.row('hero', id)?.grade ?? 0
  return ownHeroes(call)
    .filter(({ id }) => id !== LORD && !forms.includes(id))
    .sort((a, b) => gradeOf(b.id) - gradeOf(a.id) || b.level - a.level)
    .map(({ id }) => id)
}
