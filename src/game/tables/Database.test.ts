/*
 * Loads the built tables and calls the getters of Database's wrappers that declare at most one
 * parameter, with the key from the first data row. The table lookups are patched beforehand so
 * that an unknown column or table throws. Failures are gathered and compared at the end, so one
 * run shows them all.
 */
import { expect, test } from 'vitest'
import { kv } from '#framework/kv'
import '#framework/Kavrel'
import { gb } from '#game/gb'
import { tables } from '../../../data/tables'
import * as Database from './Database'

Object.assign(gb, { MiscHelper: { formatFloat: String } })
kv.localization.getLanguageCode = () => 'cn'

/** Rows that refuse to be asked for what the file does not hold. */
function strictTables() {
  // The originals are kept because the replacements call them; `call` gives them back the `this`
  // they lose here.
  const { getRow, queryRow } = kv.table
  // A missing row passes through unwrapped, so a miss still looks like one to the getter.
  const strict = (name: string, row: any) =>
    row &&
    new Proxy(row, {
      get(_, column) {
        // Entry 0 of a table lists its column names. Symbols are let through, since the runtime
        // asks for them itself.
        if (typeof column === 'string' && !tables[name]![0]!.includes(column))
          throw new Error(`${name} has no ${column}`)
        return row[column]
      },
    })
  kv.table.getRow = (name, ...key) => strict(name, getRow.call(kv.table, name, ...key))
  kv.table.queryRow = (name, conditions) => strict(name, queryRow.call(kv.table, name, conditions))
  kv.table.getTable = name => {
    if (!tables[name]) throw new Error(`no table ${name}`)
    return kv.table.getAllTables().get(name) as any
  }
}

function methodsOf(wrapper: object): string[] {
  const names = new Set<string>()
  // Climbs the prototypes because methods sit there, while arrow functions kept in fields sit on
  // the instance. The set drops overridden names.
  for (let at = wrapper; at !== Object.prototype; at = Object.getPrototypeOf(at))
    for (const name of Object.getOwnPropertyNames(at)) if (/^(get|is|has|calc|find)/.test(name)) names.add(name)
  return [...names]
}

test('every getter reads the built file, and misses neither row nor column', () => {
  // A deep copy, so the lists that the strict check reads stay apart from the loaded ones.
  kv.table.setAllTables(JSON.parse(JSON.stringify(tables)))
  strictTables()
  const faults: string[] = []
  let calls = 0
  for (const [name, wrapper] of Object.entries<any>(Database)) {
    const [, row] = tables[wrapper.name ?? wrapper.TABLE_NAME] ?? []
    for (const method of methodsOf(wrapper)) {
      // `length` stops at the first parameter with a default, so `getAvatar(id, skin = 0)` still
      // runs.
      if (wrapper[method].length > 1 || /Rotation$|ByBig$|Waves$/.test(method)) continue // rules.test.ts has those
      calls++
      try {
        wrapper[method](row?.[0])
      } catch (e) {
        faults.push(`${name}.${method}: ${(e as Error).message}`)
      }
    }
  }
  expect(faults).toEqual([])
  // Keeps the test from passing when the filters leave almost nothing to call.
  expect(calls).toBeGreaterThan(300)
})
