import type { RankedPlayer } from '#shared/commands/demonKing'
import { big, type Digits } from '#shared/digits'
import type { ActivityBrief, Sec } from '#shared/player'
import { bots } from '../bots'
import type { Call } from '../Call'
import { standingOf } from '../Standings'
import { dueOf, owe, oweNoMore } from './dues'

/** A demon king's time, and the most harm that a player did to him in one fight. */
export interface Reign {
  end: Sec
  king: string
  dmg: Digits
}

interface Ranked extends RankedPlayer {
  isOwn?: true
}

const KEPT = 2 // reigns, for a clock that was wrong

export const briefOf = ({ me }: Call): ActivityBrief => me.activity.list.find(({ id }) => id === 'mwtz')!

/** Everybody who has challenged this king, the most harm first. */
export function kingRanking(call: Call): Ranked[] {
  const { me, standings, tables } = call
  const { t } = briefOf(call)
  const others = standings.filter(({ id, king }) => id !== me.player_id && king?.end === t)
  const row = ({ name, avatar, frame }: (typeof others)[0], score: Digits): Ranked => ({
    nick: name,
    head: avatar,
    frame,
    score,
  })
  const own = hasFought(call) ? [{ ...row(standingOf(me), call.srv.reign!.dmg), isOwn: true as const }] : []
  const all = [...own, ...[...others, ...bots(tables)].map(each => row(each, each.king!.dmg))]
  return all.sort((a, b) => Number(big(b.score) - big(a.score)))
}

const hasFought = (call: Call) => call.srv.reign?.end === briefOf(call).t

/** The player's place and what the next better one takes; others go on fighting. */
export function renewPlace(call: Call): void {
  const brief = briefOf(call)
  if (hasFought(call)) {
    const all = kingRanking(call)
    brief.rank = all.findIndex(({ isOwn }) => isOwn)
    brief.dmg = call.srv.reign!.dmg
    brief.ndmg = all[brief.rank - 1]?.score ?? '0'
  }
  const due = dueOf(call, 'king')
  const { activity } = call.me
  if (!due) delete activity.mwjs
  else if (activity.mwjs?.id !== due.king || activity.mwjs?.rank !== due.rank) {
    const id = due.king!
    activity.mwjs = { id, score: pointsFor(call, id, due.rank), rank: due.rank, rank_id: id }
  }
}

/** Keeps the best fight of a reign. */
export function strike(call: Call, damage: Digits): void {
  const { t, mw } = briefOf(call)
  const { srv } = call
  if (!hasFought(call)) srv.reign = { end: t, king: mw!, dmg: '0' }
  if (big(damage) > big(srv.reign!.dmg)) srv.reign!.dmg = String(big(damage))
}

const pointsFor = ({ tables }: Call, king: string, rank: number) =>
  tables
    .rows('mowang_reward')
    .find(({ id, begin_rank, end_rank }) => id === king && begin_rank <= rank + 1 && rank + 1 <= end_rank)?.score ?? 0

/** Runs before `t` changes to `end`. A reign that a wrong clock had ended comes back as it was. */
export function changeReign(call: Call, end: Sec): void {
  const { srv, now } = call
  const { reign, reigns = [] } = srv
  if (reign && now >= reign.end) {
    const rank = kingRanking(call).findIndex(({ isOwn }) => isOwn)
    if (pointsFor(call, reign.king, rank)) owe(call, { of: 'king', end: reign.end, rank, king: reign.king })
  }
  const known = reigns.find(each => each.end === end)
  if (known) oweNoMore(call, 'king', end)
  srv.reigns = [...(reign ? [reign] : []), ...reigns.filter(each => each !== known)].slice(0, KEPT)
  if (known) srv.reign = known
  else delete srv.reign
}
