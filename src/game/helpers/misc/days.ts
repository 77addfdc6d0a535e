// The day of the game begins at the same moment everywhere, in the middle of the day for some players.
import { clock } from '#engine'
import { gb } from '#game/gb'

const DAY = 86400
const HOME_OFFSET = 28800 // seconds east of UTC in which the refresh time is given

function getDailyOffsetSeconds(): number {
  const [hour, minute, second] = gb.Database.common.getDailyRefreshTime()
  return 3600 * hour! + 60 * minute! + second!
}

/** Which hour the player's own clock shows then. */
export function getRefreshHour(): number {
  const offset = -60 * new Date(clock.wall()).getTimezoneOffset()
  const second = offset - (HOME_OFFSET - getDailyOffsetSeconds())
  return Math.round((second < 0 ? second + DAY : second) / 3600)
}

/** By the player's own calendar. */
export function isSameDay(one: number, other: number): boolean {
  return new Date(1000 * one).toDateString() === new Date(1000 * other).toDateString()
}
