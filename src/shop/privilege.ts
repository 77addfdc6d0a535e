import { kv } from '#framework/kv'
import { gb } from '#game/gb'

const color = (code: string, text: unknown) => `<color=${code}>${text}</color>`
const gain = (value: number, before: number | undefined, write: (value: number) => unknown) => {
  const more = before === undefined ? 0 : value - before
  return color('#56e600', write(value)) + (more > 0 ? ` ${color('#feda24', `(+${write(more)})`)}` : '')
}
const percent = (share: number) => `${gb.MiscHelper.formatFloat(100 * share)}%`

/** What a VIP level gives, and how much more than the level before; true or false for what it switches. */
export function shownValue(type: number, value: number, before?: number): string | boolean | null {
  if (type === 0) return gain(value, before, String)
  if (type === 1) return value > 0
  if (type === 2) return value > 1
  if (type === 3) return gain(value, before, percent)
  kv.error('bad vip privilege type', type)
  return null
}
