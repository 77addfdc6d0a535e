import type { TableName } from '../data/columns'
import { messages } from './messages'
import { refuse } from './Refusal'
import type { Tables } from './Tables'

/** Reads one field of a request: gives a clean value of its own, or throws. */
export type Field<T> = (value: unknown, tables: Tables) => T
export type Fields<T> = { [K in keyof T]-?: Field<T[K]> }

class Unfit extends Error {}

const unfit = (): never => {
  throw new Unfit()
}
const within = (value: unknown, from: number, to: number) =>
  typeof value === 'number' && value >= from && value <= to ? value : unfit()
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

/** A missing flag is off. */
export const flag: Field<boolean> = value => (value == null ? false : typeof value === 'boolean' ? value : unfit())

export const number =
  (from = 0, to = 1e12): Field<number> =>
  value =>
    within(value, from, to)

export const whole =
  (from = 0, to = 1e9): Field<number> =>
  value =>
    Number.isInteger(value) ? within(value, from, to) : unfit()

export const text =
  (longest = 100): Field<string> =>
  value =>
    typeof value === 'string' && value.length <= longest ? value : unfit()

export const word =
  (pattern: RegExp): Field<string> =>
  value =>
    typeof value === 'string' && pattern.test(value) ? value : unfit()

export const oneOf =
  <const T>(...all: T[]): Field<T> =>
  value =>
    all.includes(value as T) ? (value as T) : unfit()

/** The key of a row. */
export const idOf =
  (table: TableName): Field<string> =>
  (value, tables) =>
    typeof value === 'string' && tables.row(table, value) ? value : unfit()

export const list =
  <T>(of: Field<T>, longest = 200): Field<T[]> =>
  (value, tables) =>
    Array.isArray(value) && value.length <= longest ? value.map(each => of(each, tables)) : unfit()

/** Fields that are not named here are left behind. */
export const record =
  <T>(fields: Fields<T>): Field<T> =>
  (value, tables) => {
    if (!isRecord(value)) return unfit()
    const read = {} as T
    for (const name in fields) {
      const field = fields[name](Object.hasOwn(value, name) ? value[name] : undefined, tables)
      if (field !== undefined) read[name] = field
    }
    return read
  }

/** Values by id; the ids are tested, so no odd name becomes a key. */
export const map =
  <T>(id: Field<string>, of: Field<T>): Field<Record<string, T>> =>
  (value, tables) =>
    isRecord(value)
      ? Object.fromEntries(Object.entries(value).map(([key, each]) => [id(key, tables), of(each, tables)]))
      : unfit()

/** Missing, null and "" all say nothing. */
export function maybe<T>(of: Field<T>): Field<T | undefined>
export function maybe<T>(of: Field<T>, otherwise: T): Field<T>
export function maybe<T>(of: Field<T>, otherwise?: T): Field<T | undefined> {
  return (value, tables) => (value == null || value === '' ? otherwise : of(value, tables))
}

/** The field of `Unfought`. */
export const unfought = maybe(flag, false)

/** Whatever it is, as long as it is short. */
export const free =
  (longest = 4000): Field<any> =>
  value => {
    if (value == null) return undefined
    const written = JSON.stringify(value)
    return written.length <= longest
      ? JSON.parse(written, (key, each) => (key === '__proto__' ? undefined : each))
      : unfit()
  }

/** A whole request, or a refusal. */
export function readAsk<T>(fields: Fields<T>, data: unknown, tables: Tables): T {
  try {
    return record(fields)(data ?? {}, tables)
  } catch (error) {
    if (error instanceof Unfit || error instanceof RangeError) refuse(messages.badRequest) // or nested without end
    throw error
  }
}
