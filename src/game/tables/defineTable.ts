// A table's wrapper, declared by its getters: each names the column that it reads. What has to be computed, its class
// adds by hand. Fights ask for cells all the time: a getter is one look into an index.
import { kv } from '#framework/kv'
import type { Row, TableName } from '../../../data/columns'

/** Reads a row that may be missing. `column` carries a type only: the column has to be the table's. */
type Read<C extends string, V, More extends unknown[] = []> = ((row: any, ...more: More) => V) & { column?: C }
/** Stands for the type of that column. */
interface TypeOf<C> {
  column: C
}

/** The cell as it is. */
export const cell =
  <const C extends string>(column: C): Read<C, TypeOf<C>> =>
  row =>
    row?.[column]

/** The cell of a row that must be there. */
export const required =
  <const C extends string>(column: C): Read<C, TypeOf<C>> =>
  row =>
    needed<any>(row, column)[column]

/** The cell, or this when it is not set. */
export const cellOr =
  <const C extends string, V>(column: C, otherwise: V): Read<C, V> =>
  row =>
    row?.[column] || otherwise

/** The cell reads as 1, or as another number. */
export const flag =
  <const C extends string>(column: C, is = 1): Read<C, boolean> =>
  row =>
    Number(row?.[column]) === is

/** The text in the player's language, or in the given one. The row must be there. */
export const local =
  <const F extends string>(field: F): Read<`${F}_cn`, string, [language?: string | null]> =>
  (row, language) =>
    kv.localization.chooseCell(needed(row, field), field, language)

export function needed<T>(row: T | null | undefined, ...where: unknown[]): T {
  if (!row) throw new Error(`no row: ${where.join(' ')}`)
  return row
}

type Getters<T extends TableName> = Record<string, Read<keyof Row<T> & string, any, any>>
type Methods<T extends TableName, Key, G> = {
  [M in keyof G]: G[M] extends (row: any, ...more: infer More) => infer V
    ? (key: Key, ...more: More) => V extends TypeOf<infer C> ? Row<T>[C & keyof Row<T>] : V
    : never
}

export function defineTable<T extends TableName, K extends keyof Row<T> & string, const G extends Getters<T>>(
  name: T,
  key: K,
  getters: G,
) {
  type Key = Row<T>[K]
  class Table {
    readonly name: string = name

    getTable(): Row<T>[] {
      return kv.table.getTable<Row<T>>(name)!
    }
    getRow(id: Key): Row<T> | null {
      return kv.table.getRow<Row<T>>(name, key, id)
    }
    /** The row, for whom can't do without it. */
    need(id: Key): Row<T> {
      return needed(this.getRow(id), name, id)
    }
  }
  for (const [method, read] of Object.entries(getters))
    Object.defineProperty(Table.prototype, method, {
      value: (id: Key, language?: string | null) => read(kv.table.getRow(name, key, id), language),
    })
  return Table as unknown as new () => Table & Methods<T, Key, G>
}
