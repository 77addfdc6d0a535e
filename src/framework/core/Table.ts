export type Row = Record<string, any>
/** As the table file holds it: first the column names, then the cells row by row. */
export type RawTable = unknown[][]

interface Stored {
  header: string[]
  rows: Row[]
  byColumn: Map<string, Map<unknown, Row> | null> // built when first asked for; null where a value stands twice
}

/**
 * The game's tables. Rows and lists are shared, never copied: whoever sorts a list or adds to a row does it for all.
 * A number never matches a text, except through a unique index, which goes by the key's text.
 */
export class Table {
  private tables = new Map<string, Stored>()
  private uniqIndexed = new Map<string, Map<string, Row>>()

  /** The first row with an empty first cell ends the table. */
  setTable(name: string, raw: RawTable): void {
    const [header = [], ...lines] = raw as [string[], ...unknown[][]]
    const end = lines.findIndex(cells => (cells[0] ?? null) === null)
    const rows = (end < 0 ? lines : lines.slice(0, end)).map(cells => {
      const row: Row = {}
      for (let i = 0; i < cells.length; i++) row[header[i]!] = cells[i]
      return row
    })
    this.tables.set(name, { header, rows, byColumn: new Map() })
  }

  /** What is not among the new tables is gone, and so are all unique indexes. */
  setAllTables(tables: Record<string, RawTable>): void {
    this.tables.clear()
    this.uniqIndexed.clear()
    for (const name in tables) this.setTable(name, tables[name]!)
  }

  getAllTables(): ReadonlyMap<string, Row[]> {
    return new Map([...this.tables].map(([name, table]) => [name, table.rows]))
  }

  getTable<T = Row>(name: string): T[] | null {
    return (this.tables.get(name)?.rows as T[]) ?? null
  }

  getHeaders(name: string): string[] | null {
    return this.tables.get(name)?.header ?? null
  }

  /** Of two rows with the same key the later one is found. */
  createUniqIndex(name: string, key = 'id'): void {
    const rows = this.getTable(name)
    if (rows) this.uniqIndexed.set(name, new Map(rows.map(row => [String(row[key]), row])))
  }

  /** Through a unique index where there is one, whatever the column; else the first row that matches exactly. */
  getRow<T = Row>(name: string, column: string, value: unknown): T | null {
    const table = this.tables.get(name)
    if (!table) return null
    const uniq = this.uniqIndexed.get(name)
    const row = uniq ? uniq.get(String(value)) : findRow(table, column, value)
    return (row as T) ?? null
  }

  getRows<T = Row>(name: string, column: string, value: unknown): T[] {
    return this.queryRows(name, { [column]: value })
  }

  getCell(name: string, column: string, value: unknown, cell: string): any {
    return this.getRow(name, column, value)?.[cell]
  }

  /** The first row that meets every condition. */
  queryRow<T = Row>(name: string, conditions: Row): T | null {
    const columns = Object.keys(conditions)
    return (this.getTable(name)?.find(row => meets(row, columns, conditions)) as T) ?? null
  }

  queryRows<T = Row>(name: string, conditions: Row): T[] {
    const columns = Object.keys(conditions)
    return (this.getTable(name)?.filter(row => meets(row, columns, conditions)) as T[]) ?? []
  }
}

const matches = (row: Row, column: string, value: unknown) => value !== undefined && row[column] === value

function meets(row: Row, columns: string[], conditions: Row): boolean {
  for (const column of columns) if (!matches(row, column, conditions[column])) return false
  return true
}

/** Fights ask for rows all the time, hence one look in a map. Rows that were changed since are searched for. */
function findRow(table: Stored, column: string, value: unknown): Row | undefined {
  let index = table.byColumn.get(column)
  if (index === undefined) {
    index = new Map()
    for (const row of table.rows) {
      const key = row[column]
      if (key === null || key === undefined) continue
      if (index?.has(key)) index = null
      index?.set(key, row)
    }
    table.byColumn.set(column, index)
  }
  const row = index?.get(value)
  return row && matches(row, column, value) ? row : table.rows.find(r => matches(r, column, value))
}
