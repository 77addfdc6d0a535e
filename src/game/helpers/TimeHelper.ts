// Seconds as the player reads them. A unit list names the texts of day, hour, minute and second; without one there are colons.
import { kv } from '#framework/kv'

export enum TimeUnit {
  Second = 0,
  Minute = 1,
  Hour = 2,
  Day = 3,
}
type Units = readonly string[]

const MINUTE = 60
const HOUR = 3600
const DAY = 86400

/** Days, hours, minutes and seconds. What is too large for the largest unit stays in it. */
export function getTimeTuple(seconds: number, largest: TimeUnit): [number, number, number, number] {
  let left = Math.floor(seconds)
  const take = (unit: TimeUnit, length: number) => {
    if (unit > largest) return 0
    const count = Math.floor(left / length)
    left -= count * length
    return count
  }
  return [take(TimeUnit.Day, DAY), take(TimeUnit.Hour, HOUR), take(TimeUnit.Minute, MINUTE), left]
}

export const getTimeUnits = (language: string | null | undefined, units: Units): string[] =>
  units.map(id => (id ? kv.localization.getText(id, language ?? undefined) : ''))

const two = (count: number) => kv.util.prefixInteger(count, 2)

/** How long ago, in one unit; at least a minute. */
export function formatBefore(seconds: number, units: Units): string {
  const [day, hour, minute] = getTimeUnits(null, units)
  if (seconds >= DAY) return `${Math.floor(seconds / DAY)}${day}`
  if (seconds >= HOUR) return `${Math.floor(seconds / HOUR)}${hour}`
  return `${Math.max(1, Math.floor(seconds / MINUTE))}${minute}`
}

/** In its two largest units. */
export function formatCountDown(seconds: number, units?: Units): string {
  const [days, hours, minutes, rest] = getTimeTuple(Math.max(0, seconds), TimeUnit.Day)
  const [day, hour, minute, second] = units ? getTimeUnits(null, units) : COLONS
  if (days) return `${days}${day}${hours}${units ? hour : ''}`
  if (hours) return `${hours}${hour}${two(minutes)}${units ? minute : ''}`
  return `${two(minutes)}${minute}${two(rest)}${second}`
}
const COLONS = [':', ':', ':', '']

/** Days stay hours. Nothing follows the seconds. */
export function formatHMS(seconds: number, units?: Units): string {
  const [, hours, minutes, rest] = getTimeTuple(seconds, TimeUnit.Hour)
  const [, hour, minute] = units ? getTimeUnits(null, units) : COLONS
  return `${two(hours)}${hour}${two(minutes)}${minute}${two(rest)}`
}
