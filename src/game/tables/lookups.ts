// How several tables are searched.
import { kv } from '#framework/kv'
import type { Row, TableName } from '../../../data/columns'

/** Equal, or a number and the text that reads so. */
export function alike(a: unknown, b: unknown): boolean {
  return a === b || (typeof a !== typeof b && [a, b].every(isWord) && Number(a) === Number(b))
}
const isWord = (v: unknown) => typeof v === 'number' || (typeof v === 'string' && v !== '')

/** The first row that meets all conditions. */
export const find = <T extends TableName>(table: T, conditions: Partial<Row<T>>) =>
  kv.table.queryRow<Row<T>>(table, conditions)

export const rowsOf = <T extends TableName>(table: T): Row<T>[] => kv.table.getTable<Row<T>>(table)!

/** Remembers what was found under several keys. A row that is missing is looked for again. */
export function remembered<K extends unknown[], V>(look: (...keys: K) => V | null): (...keys: K) => V | null {
  const found = new Map<string, V>()
  return (...keys) => {
    const name = keys.join('_')
    const before = found.get(name)
    if (before) return before
    const row = look(...keys)
    if (row) found.set(name, row)
    return row
  }
}

/** The highest level among the rows with this id, 0 without any. */
export const topLevel = (table: 'junshi_skill' | 'soul_skill', id: string) =>
  Math.max(0, ...rowsOf(table).flatMap(row => (alike(row.id, id) ? row.level : [])))
