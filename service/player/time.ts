import type { ActivityBrief, ActivityId, Sec } from '#shared/player'
import { rankIn } from '../bots'
import type { Call } from '../Call'
import { changeSeason, endArenaDay, ladder, renewArena } from './arena'
import { beginOf, dayOf, grown, periodEnd, periodOf } from './days'
import { changeReign, kingRanking, renewPlace } from './demonKing'
import { derive } from './derived'
import { renewShop } from './goods'
import { mark } from './marks'
import { renewSeason, renewTasks } from './passSeason'
import { changeWay, renewWarpath } from './warpath'

/** Days that a period of each activity lasts. */
const PERIODS: Record<ActivityId, number> = { mgtx: 3, sjsl: 1, mwtz: 3, arena: 7, warpath: 7 }

/** Makes the record true for the present moment. It runs before each command and after it. */
export function renew(call: Call): void {
  const { me, srv, now, tables } = call
  const day = dayOf(now, tables)
  if (day > srv.day) newDay(call, day)
  else if (day < srv.day - 1) srv.day = day // the clock had been ahead; a second's correction is no reason
  if (me.gj.bt > now) me.gj.bt = now // so far the clock had been ahead
  derive(call)
  renewShop(call)
  growBack(call)
  for (const activity of me.activity.list) {
    if (activity.lock) continue
    if (activity.t !== periodEnd(now, PERIODS[activity.id], tables)) newPeriod(call, activity)
    if (activity.id === 'arena') renewArena(call, day)
    if (activity.id === 'mwtz') renewPlace(call)
    if (activity.id === 'warpath') renewWarpath(call)
  }
  renewSeason(call)
  renewTasks(call)
  mark(call) // last: it counts what the others have brought
}

/** Stamina and medals. */
function growBack({ me, now, tables }: Call): void {
  const { tili, tili_bt, tili_max, tz_medal, tz_medal_bt } = me
  const [seconds, step] = tables.common('tz_medal_recover')
  const limit = tables.common('tz_medal_limit')
  ;[me.tili, me.tili_bt] = grown(tili, tili_bt, tili_max, now, tables.common('tili_recover_time'), 1)
  ;[me.tz_medal, me.tz_medal_bt] = grown(tz_medal, tz_medal_bt, limit, now, seconds, step)
}

/**
 * Whoever fights changes others' places, and everything ends with a day. So the first who is back after an end writes
 * down, before he does anything, where all stood who aren't back yet.
 */
function settlePlaces(call: Call, today: number): void {
  const once = <T>(ranking: (call: Call, end: Sec) => T) => {
    const known: Record<Sec, T> = {}
    return (end: Sec) => (known[end] ??= ranking(call, end))
  }
  const ladderAt = once(ladder)
  const kingAt = once(kingRanking)
  for (const each of call.standings().filter(({ day = today }) => day < today)) {
    const { id, seasons: [season] = [], kings: [reign] = [] } = each
    const places = (each.places ??= {})
    if (season) places.day ??= rankIn(ladderAt(season.end), id)
    if (season && season.end <= call.now) places.season ??= rankIn(ladderAt(season.end), id)
    if (reign && reign.end <= call.now) places.king ??= rankIn(kingAt(reign.end), id)
  }
}

function newDay(call: Call, day: number): void {
  const { me, srv, tables } = call
  settlePlaces(call, day)
  endArenaDay(call, beginOf(srv.day + 1, tables))
  srv.day = day
  srv.today = {}
  me.login_days++
  for (const activity of me.activity.list) {
    activity.remain = activity.max
    activity.red = activity.lock ? 0 : 1
    if (activity.id === 'arena') delete activity.left_buy // as many as ever
  }

  const { checkin } = me
  if (checkin.states.every(state => state > 1)) checkin.states = [1, 0, 0, 0, 0, 0, 0]
  else if (!checkin.states.includes(1)) checkin.states[checkin.states.indexOf(0)] = 1
  checkin.day = checkin.states.indexOf(1) + 1
  checkin.pop = me.misc.vip.entry
}

function newPeriod(call: Call, activity: ActivityBrief): void {
  const { now, tables } = call
  const days = PERIODS[activity.id]
  const period = periodOf(now, days, tables)
  const end = periodEnd(now, days, tables)
  if (activity.id === 'arena') changeSeason(call, end)
  if (activity.id === 'mwtz') changeReign(call, end)
  if (activity.id === 'warpath') changeWay(call, end)
  activity.t = end
  if (activity.id === 'mgtx') activity.seq = period
  if (activity.id === 'arena') activity.season_t = activity.t
  if (activity.id === 'mwtz') {
    const kings = tables.rows('mowang')
    const king = kings[period % kings.length]!.id
    const next_id = kings[(period + 1) % kings.length]!.id
    Object.assign(activity, { mw: king, next_id, rid: king, rank: -1, dmg: '0', ndmg: '0' })
  }
}
