import type { ArenaEntry, ArenaRecord, ArenaSettled, Defence, Opponent } from '#shared/commands/arena'
import type { ActivityBrief, Sec } from '#shared/player'
import { byId, everybody, rankIn } from '../bots'
import { type Call, draw, ownStanding, pick } from '../Call'
import type { Standing } from '../Standings'
import { beginOf, endingAt, leftToday, turnTo } from './days'
import { dueOf, owe, oweNoMore, placeAtEnd } from './dues'
import { LORD, ownHero, ownHeroes } from './heroes'

/** A player's defence, with all that makes it strong. */
export type Team = Defence & Pick<Opponent['opp_info'], 'runes' | 'souls'>

/** Someone on the ladder. */
export interface Rival extends Omit<ArenaEntry, 'rank'> {
  team: Team
}

/**
 * What a player's own fights have done in a season. Nobody else writes it, and where he stands is kept nowhere: that is
 * the score with which he began, and what everybody's fights have changed since.
 */
export interface Season {
  end: Sec
  score: number // with which he began
  dealt: Record<string, number> // by how much his fights have changed each score, his own too
}

/** What a player has in the arena, from his first visit on. */
export interface ArenaState {
  season?: Season
  seasons: Season[] // others, the last ones first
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
  state.season ??= { end: briefOf(call).season_t!, score: nextScore(call, ownStanding(call)), dealt: {} }
  return state.season
}

/** Half of the way that he came in his last season remains. */
function nextScore(call: Call, { id, seasons: [last] = [] }: Standing): number {
  const score = last ? ladder(call, last.end).find(each => each.id === id)!.score : FIRST_SCORE
  return Math.round((FIRST_SCORE + score) / 2)
}

// ── the ladder ──

/** By how much all fights of a season have changed each score. */
function pointsIn(standings: readonly Standing[], end: Sec | undefined): Record<string, number> {
  const points: Record<string, number> = {}
  for (const { seasons } of standings) {
    const { dealt = {} } = endingAt(end, seasons) ?? {}
    for (const id in dealt) points[id] = (points[id] ?? 0) + dealt[id]!
  }
  return points
}

/** Everybody who has joined the season, the best first. */
export function ladder(call: Call, end = briefOf(call).season_t): Rival[] {
  const all = everybody(call)
  const points = pointsIn(all, end)
  return all
    .flatMap(standing => {
      const season = endingAt(end, standing.seasons)
      return season ? rivalOf(standing, season.score, points) : []
    })
    .sort((a, b) => b.score - a.score || byId(a, b))
}

const rivalOf = (standing: Standing, begun: number, points: Record<string, number>): Rival => ({
  ...faceOf(standing),
  score: Math.max(0, begun + (points[standing.id] ?? 0)),
  team: standing.arena!.team,
})

const faceOf = ({ id, name, avatar, frame }: Standing) => ({ id, nick: name, avatar, frame })

export const entryOf = ({ team: _, ...rival }: Rival, rank: number): ArenaEntry => ({ ...rival, rank })

export function ownEntry(call: Call): ArenaEntry {
  const all = ladder(call)
  const rank = rankIn(all, call.me.player_id)
  return rank < 0 ? { ...faceOf(ownStanding(call)), rank, score: FIRST_SCORE } : entryOf(all[rank]!, rank)
}

const rivalsOf = (call: Call): Rival[] => ladder(call).filter(({ id }) => id !== call.me.player_id)

/** Also one who hasn't come yet in a season that began during the fight. */
export function findRival(call: Call, id: string): Rival | undefined {
  const rival = rivalsOf(call).find(each => each.id === id)
  const standings = call.standings()
  const standing = standings.find(each => each.id === id)
  if (rival || !standing?.arena || id === call.me.player_id) return rival
  return rivalOf(standing, nextScore(call, standing), pointsIn(standings, briefOf(call).season_t))
}

/** The closest by their score. */
export function nearest(call: Call, count: number): Rival[] {
  const own = ownEntry(call).score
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

// ── a fight's result ──

/** Changes both scores and writes the records. `isAttack`: the player began it. */
export function settleDuel(call: Call, rival: Rival, won: boolean, isAttack: boolean): ArenaSettled {
  const { dealt } = joinSeason(call)
  const state = arenaOf(call)
  const own = ownEntry(call)
  const [winner, loser] = won ? [own, rival] : [rival, own]
  const stake = Math.round(STAKE.usual + (loser.score - winner.score) / SLOPE)
  const gain = Math.min(Math.max(stake, STAKE.least), STAKE.most)
  const loss = -Math.min(gain, loser.score)
  const [delta, theirs] = won ? [gain, loss] : [loss, gain]
  const before = ladder(call)
  dealt[own.id] = (dealt[own.id] ?? 0) + delta
  dealt[rival.id] = (dealt[rival.id] ?? 0) + theirs
  const after = ladder(call)

  const id = (isAttack && state.fight?.id) || newId(call)
  const { now } = call
  const { team: _, score: __, id: opp_id, ...face } = rival
  write(call, { id, opp_id, ...face, t: now, delta, win: won, revenge: false })
  if (isAttack && call.standings().some(each => each.id === rival.id)) {
    const { id: opp_id, ...face } = faceOf(ownStanding(call))
    const attack = { to: rival.id, id, opp_id, ...face, t: now, delta: theirs, win: !won, revenge: false }
    state.attacks = [attack, ...state.attacks].slice(0, KEPT.attacks)
  }

  return {
    winner_score_from: winner.score,
    winner_score_to: winner.score + gain,
    winner_rank_from: rankIn(before, winner.id),
    winner_rank_to: rankIn(after, winner.id),
    loser_score_from: loser.score,
    loser_score_to: loser.score + loss,
    loser_rank_from: rankIn(before, loser.id),
    loser_rank_to: rankIn(after, loser.id),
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
  brief.record_red ??= 0
  hearOfAttacks(call, brief)
  brief.reward_cnt = (call.srv.dues ?? []).filter(({ of }) => of !== 'king').length
}

/** Others never touch this player's file: he looks himself for who has attacked him. */
function hearOfAttacks(call: Call, brief: ActivityBrief): void {
  const { arena } = call.srv
  if (!arena) return
  for (const { to, ...attack } of call.standings().flatMap(each => each.arena?.attacks ?? [])) {
    const { records } = arena
    const isOld = records.length === KEPT.records && attack.t <= records.at(-1)!.t
    if (to !== call.me.player_id || isOld || records.some(record => record.id === attack.id)) continue
    write(call, attack)
    brief.record_red!++
  }
}

/** The day's place is worth something; then some of the ladder's own players try the defence. */
export function endArenaDay(call: Call, end: Sec): void {
  const { season } = call.srv.arena ?? {}
  if (!season) return
  const waiting = dueOf(call, 'day')
  if (waiting) oweNoMore(call, 'day', waiting.end) // only the last day's
  owePlace(call, 'day', end)
  if (call.now >= season.end) return // its last places stand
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
  const rank = placeAtEnd(call, of, ladder(call))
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
