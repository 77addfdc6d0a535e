/*
 * One small table with doubled keys, a short row and an early end is set up anew for each test and
 * asked in three ways: by plain look-up, through a unique index and by conditions. The first two
 * can give different rows for the same key, and the tests pin down which.
 */
import { beforeEach, expect, test } from 'vitest'
import { Table } from './Table'

let table: Table
beforeEach(() => {
  table = new Table()
  table.setAllTables({
    hero: [
      ['id', 'level', 'name'],
      ['7', 1, 'first'],
      ['8', 1, 'second'],
      ['7', 2, 'third'],
      ['9', 3],
      [null, 4, 'ends the table'],
      ['10', 5, 'too late'],
    ],
    empty: [['id']],
  })
})

test('a row without its first cell ends the table', () => {
  // The fifth line begins with null, so four rows are kept and '10' is never read.
  expect(table.getTable('hero')).toHaveLength(4)
  expect(table.getTable('empty')).toEqual([])
  expect(table.getTable('missing')).toBeNull()
  expect(table.getHeaders('hero')).toEqual(['id', 'level', 'name'])
})

test.each([
  ['id', '7', 'first'],
  ['id', 7, undefined],
  ['level', 1, 'first'],
  ['level', 2, 'third'],
  ['level', '2', undefined],
  ['name', undefined, undefined],
  ['name', null, undefined],
])('without an index, %s = %j finds %s, again and again', (column, value, name) => {
  // The first round builds the column's index or finds that a value stands twice, the second uses
  // what was remembered; both must agree.
  for (let i = 0; i < 2; i++) expect(table.getCell('hero', column, value, 'name')).toBe(name)
})

test('a unique index goes by the text of the key, and the later row wins', () => {
  table.createUniqIndex('hero')
  table.createUniqIndex('missing')
  // The number 7 becomes the key '7', under which the later row has replaced the first. Conditions
  // pass the index by, hence 'first' on the next line.
  expect(table.getRow('hero', 'id', 7)).toMatchObject({ name: 'third' })
  expect(table.queryRow('hero', { id: '7' })).toMatchObject({ name: 'first' })
  expect(table.getRows('hero', 'id', '7')).toHaveLength(2)
  expect(table.getRow('hero', 'id', 'constructor')).toBeNull()
})

test('several conditions must all be met', () => {
  expect(table.queryRows('hero', { id: '7', level: 2 })).toEqual([{ id: '7', level: 2, name: 'third' }])
  // No condition can fail here, so the first row meets them all.
  expect(table.queryRow('hero', {})).toMatchObject({ name: 'first' })
  expect(table.queryRow('empty', {})).toBeNull()
  expect(table.queryRows('missing', {})).toEqual([])
})

test('look-ups see what was done to the shared rows since', () => {
  expect(table.getRow('hero', 'id', '9')).not.toBeNull()
  const rows = table.getTable('hero')!
  rows[3]!['id'] = '90'
  rows.reverse()
  // '7' stands twice in this column, so it has no index and each look-up searches the rows in
  // their present order. After the reversal 'third' comes before 'first'.
  expect(table.getRow('hero', 'id', '9')).toBeNull()
  expect(table.getRow('hero', 'id', '90')).toBe(rows[0])
  expect(table.getRow('hero', 'id', '7')).toMatchObject({ name: 'third' })
})

test('new tables leave nothing of the old ones', () => {
  table.createUniqIndex('hero')
  table.setAllTables({ hero: [['id'], ['1']] })
  // The unique index must go with the tables, or this look-up would still find a row of the old
  // one.
  expect(table.getRow('hero', 'id', '7')).toBeNull()
  expect(table.getTable('empty')).toBeNull()
})
