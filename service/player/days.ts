import type { Sec } from '#shared/player'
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

function refresh(tables: Tables): number {
  const [hour, minute, second] = tables.common('daily_refresh_time')
  return hour * 3600 + minute * 60 + second - ZONE
}
