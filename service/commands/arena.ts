import type { Form, Opponent } from '#shared/commands/arena'
import type { Info } from '#shared/commands/Command'
import type { Call } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { openPayload } from '../payload'
import {
  arenaOf,
  briefOf,
  entryOf,
  findRival,
  giveUp,
  joinSeason,
  ladder,
  libraryFor,
  nearest,
  newId,
  ownEntry,
  prizesFor,
  type Rival,
  settleDuel,
  teamOf,
} from '../player/arena'
import { useToday } from '../player/days'
import { dueOf, takeDue } from '../player/dues'
import { settleOnce } from '../player/ended'
import { place } from '../player/heroes'
import { count } from '../player/progressCounts'
import { asGiven, grant, merged } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, idOf, text, whole } from '../schema'

const SHOWN = 5 // opponents
const NEAR = 9 // from whom they are drawn
const WON = 30 // minutes of idle gold

const asked = { id: idOf('hero'), index: whole(-1, 3) } // −1: the next free one

export const commands: Commands = {
  arena_enter_main: asks({ unfought: flag }, (call, { unfought }) => {
    open(call)
    const state = arenaOf(call)
    if (state.fight && !unfought) giveUp(call)
    joinSeason(call)
    const list = ladder(call).map(entryOf)
    const me = list.find(({ id }) => id === call.me.player_id)!
    return { info: call.changes, list, me, defend: defence(call), attack: attack(call), is_paid: !!state.fight }
  }),
  arena_get_my_rank: ownEntry,

  // the formation that fights is that of the hero tab
  arena_set_attack_form: asks(asked, (call, { id, index }) => {
    const group = groupOf(call)
    const taken = group.flatMap((hero, i) => (hero ? i : []))
    place(call, group, id, index < 0 ? index : (taken[index] ?? -1))
    return { info: call.changes, ...attack(call) }
  }),
  arena_set_defend_form: asks(asked, (call, { id, index }) => {
    place(call, arenaOf(call).defend, id, index)
    return defence(call)
  }),

  arena_get_opponents(call) {
    const near = nearest(call, NEAR)
    while (near.length > SHOWN) near.splice(Math.floor(call.random() * near.length), 1)
    const list = near.sort((a, b) => b.score - a.score)
    return { list: list.map(({ team, ...face }) => ({ ...face, defend_info: shown(team) })) }
  },
  arena_look_other: asks({ opponent_id: text(), with_rank: flag }, (call, { opponent_id }) => {
    if (opponent_id === call.me.player_id) return { defend_info: shown(teamOf(call)), score: ownEntry(call).score }
    const { team, score } = find(call, opponent_id)
    return { defend_info: shown(team), score }
  }),

  arena_begin_fight: asks({ opponent_id: text() }, (call, { opponent_id }) => begin(call, opponent_id)),
  arena_revenge: asks({ id: text() }, (call, { id }) => {
    const record = arenaOf(call).records.find(each => each.id === id) ?? refuse(messages.badRequest)
    if (record.win) refuse(messages.badRequest)
    return begin(call, record.opp_id, id)
  }),
  arena_end_fight: asks({ fight_id: text(), win: flag, payload: text(100_000) }, (call, { fight_id, win, payload }) => {
    const state = arenaOf(call)
    return settleOnce(call, 'arena', state.fight, fight_id, () => {
      if (!openPayload(payload, call)) refuse(messages.badFight)
      const settle = settleDuel(call, find(call, state.fight!.opponent), win, true)
      delete state.fight
      count(call, 'duels')
      if (win) count(call, 'arenaWins')
      const gold = Math.max(1, Math.round(WON * call.me.gj.gold_speed))
      const { rewards } = grant(call, win ? [{ type: 'gold', id: '', cnt: gold }] : [])
      return { rewards, settle }
    })
  }),

  arena_get_records: asks({ clear_red: flag }, (call, { clear_red }) => {
    if (clear_red) briefOf(call).record_red = 0
    return { info: call.changes, list: call.srv.arena?.records ?? [] }
  }),
  arena_get_share_record_url: asks({ id: text() }, (call, { id }) => {
    if (!call.srv.arena?.records.some(each => each.id === id)) refuse(messages.badRequest)
    return { url: call.tables.common('share_url_base') + (call.tables.row('share', 'custom')?.image ?? '') }
  }),

  arena_get_reward_info(call) {
    const due = dueOf(call, 'season') ?? dueOf(call, 'day') ?? refuse(messages.nothingToTake)
    const kind = due.of === 'season' ? 'season' : 'day'
    const prizes = prizesFor(call, kind, due.rank) ?? []
    return {
      settle_info: { rank: due.rank, rewards: merged(prizes.map(reward => asGiven(call, reward))) },
      is_season: kind === 'season',
    }
  },
  arena_get_rewards: asks({ is_season: flag }, (call, { is_season }) => {
    const kind = is_season ? 'season' : 'day'
    const due = dueOf(call, kind) ?? refuse(messages.nothingToTake)
    takeDue(call, due)
    return { info: call.changes, ...grant(call, prizesFor(call, kind, due.rank) ?? []) }
  }),
}

function open(call: Call): void {
  if (briefOf(call).lock) refuse(messages.locked)
}

const find = (call: Call, id: string): Rival => findRival(call, id) ?? refuse(messages.noRival)

const shown = ({ heroes, pets }: Rival['team']) => ({ heroes, pets })

// ── formations ──

const groupOf = ({ me: { hero } }: Call): string[] => hero.groups[hero.cur_group]!

function attack(call: Call): Form {
  const forms = groupOf(call).filter(Boolean)
  return { forms, libs: libraryFor(call, forms) }
}
function defence(call: Call): Form {
  const { defend } = arenaOf(call)
  return { forms: defend, libs: libraryFor(call, defend) }
}

// ── fights ──

/**
 * Whoever has fought comes back by the main screen, which gives up what is still open. So a fight that is open here was
 * never fought: it didn't load. It is paid for, also against somebody else.
 */
function begin(call: Call, id: string, revenge?: string): Info & Opponent {
  open(call)
  const state = arenaOf(call)
  const rival = find(call, id)
  const { fight } = state
  if (fight?.opponent !== id || fight.revenge !== revenge) {
    if (!attack(call).forms.length) refuse(messages.noHeroes)
    const recordOf = (id?: string) => state.records.find(each => each.id === id)
    const record = recordOf(revenge)
    if (record?.revenge) refuse(messages.taken)
    if (!fight) {
      pay(call, revenge ? 'arena_revenge_ticket' : 'arena_challenge_ticket')
      count(call, 'entries')
    }
    const unfought = recordOf(fight?.revenge)
    if (unfought) unfought.revenge = false
    if (record) record.revenge = true
    joinSeason(call)
    state.fight = { id: newId(call), opponent: id, ...(revenge && { revenge }) }
  }
  const { team, nick, avatar, frame, score } = rival
  const heroes = team.heroes.filter(hero => hero !== null)
  call.changes.hero = call.me.hero // who fights was perhaps changed just now
  return { info: call.changes, nick, avatar, frame, score, fight_id: state.fight!.id, opp_info: { ...team, heroes } }
}

/** A free fight, else tickets. */
function pay(call: Call, price: 'arena_revenge_ticket' | 'arena_challenge_ticket'): void {
  const brief = briefOf(call)
  if (brief.remain_free) {
    useToday(call, 'arena_revenge')
    return
  }
  const tickets = call.tables.common(price)
  if ((brief.ticket ?? 0) < tickets) refuse(messages.lackTickets)
  brief.ticket! -= tickets
}
