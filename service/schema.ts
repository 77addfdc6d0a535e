import type { TableName } from '../data/columns'
import type { Call } from './Call'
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
const field =
  <T>(fits: (value: any, tables: Tables) => unknown): Field<T> =>
  (value, tables) =>
    fits(value, tables) ? (value as T) : unfit()
const isWithin = (value: unknown, from: number, to: number) => typeof value === 'number' && value >= from && value <= to
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value)

export const number = (from = 0, to = 1e12) => field<number>(value => isWithin(value, from, to))
export const whole = (from = 0, to = 1e9) =>
  field<number>(value => Number.isInteger(value) && isWithin(value, from, to))
export const text = (longest = 100) => field<string>(value => typeof value === 'string' && value.length <= longest)
export const word = (pattern: RegExp) => field<string>(value => typeof value === 'string' && pattern.test(value))
export const oneOf = <const T>(...all: T[]) => field<T>(value => all.includes(value))
/** The key of a row. */
export const idOf = (table: TableName) =>
  field<string>((value, tables) => typeof value === 'string' && tables.row(table, value))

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
      const given = fields[name](Object.hasOwn(value, name) ? value[name] : undefined, tables)
      if (given !== undefined) read[name] = given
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

/** A missing one is off. */
export const flag = maybe(
  field<boolean>(value => typeof value === 'boolean'),
  false,
)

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

/** A command that reads these fields of a request. They stay known: a test asks it for anything. */
export const asks = <T, A>(fields: Fields<NoInfer<T>>, does: (call: Call, ask: NoInfer<T>) => A) =>
  Object.assign((call: Call, data: T): A => does(call, readAsk(fields, data, call.tables)), { fields })
