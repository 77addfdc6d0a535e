import { notYet } from '../notYet'

export type Row = Record<string, any>
/** As the table file holds it: first the column names, then the cells row by row. */
export type RawTable = unknown[][]

/** The game's tables. Rows and lists are shared, never copied. */
export class Table {
  setTable(_name: string, _raw: RawTable): void {
    notYet()
  }
  setAllTables(_tables: Record<string, RawTable>): void {
    notYet()
  }
  getAllTables(): ReadonlyMap<string, Row[]> {
    return notYet()
  }
  getTable<T = Row>(_name: string): T[] | null {
    return notYet()
  }
  getHeaders(_name: string): string[] | null {
    return notYet()
  }
  createUniqIndex(_name: string, _key = 'id'): void {
    notYet()
  }
  getRow<T = Row>(_name: string, _column: string, _value: unknown): T | null {
    return notYet()
  }
  getRows<T = Row>(_name: string, _column: string, _value: unknown): T[] {
    return notYet()
  }
  getCell(_name: string, _column: string, _value: unknown, _cell: string): any {
    notYet()
  }
  queryRow<T = Row>(_name: string, _conditions: Row): T | null {
    return notYet()
  }
  queryRows<T = Row>(_name: string, _conditions: Row): T[] {
    return notYet()
  }
}
