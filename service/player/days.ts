import type { Sec } from '#shared/player'
import type { Row } from '../../data/columns'
import type { Call } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import type { Tables } from '../Tables'

const DAY = 86400
const ZONE = 8 * 3600 // the game's days are those of UTC+8

/** Days since 1970; a day begins when the game refreshes, not at midnight. */
export function dayOf(now: Sec, tables: Tables): number {
  return Math.floor((now - refresh(tables)) / DAY)
}

export function beginOf(day: number, tables: Tables): Sec {
  return day * DAY + refresh(tables)
}

/** End of the period of so many days that runs now; it is the same for all players. */
export function periodEnd(now: Sec, days: number, tables: Tables): Sec {
  return beginOf((periodOf(now, days, tables) + 1) * days, tables)
}

export function periodOf(now: Sec, days: number, tables: Tables): number {
  return Math.floor(dayOf(now, tables) / days)
}

const KEPT = 8 // periods: a clock may have been wrong, and others come back late

/** The period that begins, as it was if a wrong clock had ended it, and all others, the newest first. */
export function turnTo<T extends { end: Sec }>(end: Sec, last: T | undefined, others: T[] = []): [T | undefined, T[]] {
  const all = last ? [last, ...others] : others
  return [all.find(each => each.end === end), all.filter(each => each.end !== end).slice(0, KEPT)]
}

/** What the ladders' own players have never ends. */
export const endingAt = <T extends { end: Sec }>(end: Sec | undefined, all: readonly T[] = []): T | undefined =>
  all.find(each => !each.end || each.end === end)

function refresh(tables: Tables): number {
  const [hour, minute, second] = tables.common('daily_refresh_time')
  return hour * 3600 + minute * 60 + second - ZONE
}

type DailyCount = Exclude<keyof Row<'vip'>, 'level' | 'login_days' | 'ad_cnt' | 'acc_vip_exp' | 'vip_exp'>

/** How often more today; a column of the VIP table says how often in all. */
export const leftToday = ({ me, srv, tables }: Call, column: DailyCount): number =>
  Math.max(0, tables.row('vip', me.misc.vip.level)![column] - (srv.today[column] ?? 0))

export function useToday(call: Call, column: DailyCount): void {
  if (!leftToday(call, column)) refuse(messages.noneToday)
  call.srv.today[column] = (call.srv.today[column] ?? 0) + 1
}

/** What grows by steps up to `full`: how much there is now, and since when the next step grows; 0 when it is full. */
export function grown(had: number, since: Sec, full: number, now: Sec, seconds: number, step: number): [number, Sec] {
  if (had >= full) return [had, 0]
  if (!since || since > now) return [had, now]
  const steps = Math.floor((now - since) / seconds)
  const amount = Math.min(full, had + steps * step)
  return [amount, amount === full ? 0 : since + steps * seconds]
}
