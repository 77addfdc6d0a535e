/*
 * Fills, formats and takes apart short texts, and copies plain data by way of JSON. The functions
 * share no state, only the unit table below.
 */
import { clock, host } from '#engine'

/** Puts the arguments in the place of {0}, {1}, … one after the other. */
export function format(text: string, ...args: unknown[]): string {
  // A function as the replacement keeps signs such as $& in an argument literal.
  return args.reduce<string>((result, arg, i) => result.replaceAll(`{${i}}`, () => String(arg)), String(text))
}

export function prefixInteger(n: number, width: number): string {
  return String(n).padStart(width, '0')
}

export function numberWithCommas(n: number | string): string {
  // A comma goes wherever the digits that follow make whole groups of three: 1234567 becomes
  // 1,234,567.
  return String(n).replace(/\B(?=(\d{3})+(?!\d))/g, ',')
}

/**
 * Ordered by digits, since the first fit wins; Infinity makes sure there is one. 123456 has six
 * digits, so it reads 123K.
 */
const UNITS = [
  { digits: 5, divisor: 1, sign: '' },
  { digits: 7, divisor: 1e3, sign: 'K' },
  { digits: 10, divisor: 1e6, sign: 'M' },
  { digits: 13, divisor: 1e9, sign: 'B' },
  { digits: Infinity, divisor: 1e12, sign: 'T' },
]

/** A number in few characters. Up to seven digits count in thousands, so 9,999,999 is 10000K. */
export function abbreviateNumber(n: number | null | undefined): string {
  if (!n) return '0'
  const digits = String(Math.round(n)).length
  const unit = UNITS.find(u => digits <= u.digits)!
  return Math.round(n / unit.divisor) + unit.sign
}

/** Nothing is escaped. */
export function createQueryString(values: Record<string, unknown>): string {
  return Object.entries(values)
    .map(([key, value]) => `${key}=${value}`)
    .join('&')
}

export function getQueryParameter(text: string | null | undefined, name: string): string | undefined {
  if (!text) return undefined
  const at = text.toLowerCase().indexOf(`${name.toLowerCase()}=`)
  return at < 0 ? undefined : text.slice(at + name.length + 1).split('&')[0]
}

/** Unguessable digits, then the time. */
export function makeLocalUUID(digits = 9): string {
  return host.secret(digits) + Math.floor(clock.wall()).toString(16)
}

export function isURL(text: string): boolean {
  return text.indexOf('://') > 0
}

export function deepCopy<T>(value: T): T {
  // JSON has no undefined, and parsing it would throw. Dates come back as strings, and functions
  // inside objects are dropped.
  return value === undefined ? value : JSON.parse(JSON.stringify(value))
}
