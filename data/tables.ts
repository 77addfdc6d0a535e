// The game's tables in memory, put together from the files of rows/ and texts/, as service and tests read them.
import { createHash } from 'node:crypto'
import { Lz4 } from '../src/shared/codec/Lz4'
import { columnsOf, keyOf, type Source, tableNames } from './columns'

type Cells = Record<string, unknown>

const found = import.meta.glob('./rows/**/*.ts', { eager: true, import: 'default' }) as Record<string, any>
const texts = import.meta.glob('./texts/*.ts', { eager: true, import: 'default' }) as Record<string, any>

/** The rows of each table as records, in the order of their keys. */
export const rows: Record<string, Cells[]> = Object.fromEntries(tableNames.map(name => [name, []]))
for (const source of Object.values(found).flat() as Source[])
  for (const [name, added] of Object.entries(source))
    rows[name] = [...(rows[name] ?? []), ...(Array.isArray(added) ? added : settings(name, added))]
for (const source of Object.values(texts) as Record<string, string>[])
  for (const [id, text_cn] of Object.entries(source)) rows['client_i18n']!.push({ id, type: 0, text_cn })

const { compare } = new Intl.Collator('en', { numeric: true })
for (const [name, list] of Object.entries(rows)) {
  const key = keyOf(name)
  list.sort((a, b) => key.reduce((order, column) => order || compare(`${a[column]}`, `${b[column]}`), 0))
}

function settings(name: string, values: Cells): Cells[] {
  const [key, value] = Object.keys(columnsOf(name)) as [string, string]
  return Object.entries(values).map(([k, v]) => ({ [key]: k, [value]: v }))
}

/** All tables as they stand in the file: the column names, then the cells of each row. */
export const tables: Record<string, unknown[][]> = Object.fromEntries(
  Object.entries(rows).map(([name, list]) => {
    const names = Object.keys(columnsOf(name))
    const cells = list.map(row => {
      const last = names.findLastIndex(column => row[column] !== undefined)
      return names.slice(0, last + 1).map(column => row[column] ?? null)
    })
    return [name, [names, ...cells]]
  }),
)
/** Names this very content: the service announces it, and the file holds it. */
export const hash = createHash('sha256').update(JSON.stringify(tables)).digest('hex').slice(0, 16)
/** The file as the client loads it. */
export const file = Lz4.compress(new TextEncoder().encode(JSON.stringify({ hash, tables })))
