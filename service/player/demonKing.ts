import type { RankedPlayer } from '#shared/commands/demonKing'
import { big, type Digits } from '#shared/digits'
import type { ActivityBrief, Sec } from '#shared/player'
import { byId, everybody, rankIn } from '../bots'
import type { Call } from '../Call'
import { endingAt, turnTo } from './days'
import { dueOf, owe, oweNoMore, placeAtEnd } from './dues'

/** A demon king's time, and the most harm that a player did to him in one fight. */
export interface Reign {
  end: Sec
  king: string
  dmg: Digits
}

interface Ranked extends RankedPlayer {
  id: string
}

/** A fight with him that was begun. It counts in his reign, also when that ends before the fight does. */
export interface Attempt extends Pick<Reign, 'end' | 'king'> {
  id: string
  begun: Sec
}

export const briefOf = ({ me }: Call): ActivityBrief => me.activity.list.find(({ id }) => id === 'mwtz')!

/** Everybody who has challenged this king, the most harm first. */
export function kingRanking(call: Call, end = briefOf(call).t): Ranked[] {
  return everybody(call)
    .flatMap(({ id, name: nick, avatar: head, frame, kings }) => {
      const reign = endingAt(end, kings)
      return reign ? { id, nick, head, frame, score: reign.dmg } : []
    })
    .sort((a, b) => Number(big(b.score) - big(a.score)) || byId(a, b))
}

/** None before the player's first fight in it. */
const ownReign = ({ srv: { reign, reigns = [] } }: Call, end: Sec): Reign | undefined =>
  [reign, ...reigns].find(each => each?.end === end)

/** The player's place and what the next better one takes; others go on fighting. */
export function renewPlace(call: Call): void {
  const brief = briefOf(call)
  const reign = ownReign(call, brief.t)
  if (reign) {
    const { rank, next } = placeIn(call, reign)
    Object.assign(brief, { rank, dmg: reign.dmg, ndmg: next })
  }
  const due = dueOf(call, 'king')
  const { activity } = call.me
  if (!due) delete activity.mwjs
  else if (activity.mwjs?.id !== due.king || activity.mwjs?.rank !== due.rank) {
    const id = due.king!
    activity.mwjs = { id, score: pointsFor(call, id, due.rank), rank: due.rank, rank_id: id }
  }
}

/** The player's, and the harm that the next better one takes. */
function placeIn(call: Call, reign: Reign): { rank: number; next: Digits } {
  const all = kingRanking(call, reign.end)
  const rank = rankIn(all, call.me.player_id)
  return { rank, next: all[rank - 1]?.score ?? '0' }
}

/** Keeps the best fight of a reign. */
export function strike(call: Call, { end, king }: Attempt, damage: Digits) {
  const { srv } = call
  const isOver = end !== briefOf(call).t
  const reign = ownReign(call, end) ?? { end, king, dmg: '0' }
  if (!isOver) srv.reign = reign
  else if (!srv.reigns?.includes(reign)) srv.reigns = [reign, ...(srv.reigns ?? [])]
  const last_top = reign.dmg
  if (big(damage) > big(last_top)) reign.dmg = String(big(damage))
  if (isOver) {
    oweNoMore(call, 'king', end) // he has a better place now
    owePoints(call, reign)
  }
  const { rank, next } = placeIn(call, reign)
  return { last_top, rank, next_damage: next, next_rank: rank - 1 }
}

const pointsFor = ({ tables }: Call, king: string, rank: number) =>
  tables
    .rows('mowang_reward')
    .find(({ id, begin_rank, end_rank }) => id === king && begin_rank <= rank + 1 && rank + 1 <= end_rank)?.score ?? 0

function owePoints(call: Call, reign: Reign, rank = placeIn(call, reign).rank): void {
  if (call.now < reign.end) return
  if (pointsFor(call, reign.king, rank)) owe(call, { of: 'king', end: reign.end, rank, king: reign.king })
}

/** Runs before `t` changes to `end`. A reign that a wrong clock had ended comes back as it was. */
export function changeReign(call: Call, end: Sec): void {
  const { srv } = call
  const { reign } = srv
  if (reign) owePoints(call, reign, placeAtEnd(call, 'king', kingRanking(call, reign.end)))
  oweNoMore(call, 'king', end)
  ;[srv.reign, srv.reigns] = turnTo(end, reign, srv.reigns)
}
