import { Lz4 } from '#shared/codec/Lz4'
import { Utf8 } from '#shared/codec/Utf8'
import type { Common, FightConfig, Level, MazeConfig, Row, TableName, Wave } from '../data/columns'

const OWN_TABLES = 20 // chapters beyond share one table

/** The game's tables as the service reads them: rows are records, found by the first column or the first two. */
export class Tables {
  private packed?: Uint8Array
  private opened = new Map<string, { rows: any[]; byKey: Map<unknown, any> }>()

  constructor(
    readonly source: Record<string, unknown[][]>,
    /** Names the content; a client fetches the file again when it changes. */
    readonly hash: string,
  ) {}

  /** As clients fetch it. */
  get file(): Uint8Array {
    return (this.packed ??= Lz4.compress(Utf8.encode(JSON.stringify({ hash: this.hash, tables: this.source }))))
  }

  rows<T extends TableName>(name: T): Row<T>[] {
    return this.open(name).rows
  }

  row<T extends TableName>(name: T, key: string | number, second?: number): Row<T> | undefined {
    return this.open(name).byKey.get(second === undefined ? key : `${key} ${second}`)
  }

  common<K extends keyof Common>(key: K): Common[K] {
    return this.setting('common', key).value as Common[K]
  }

  fight<K extends keyof FightConfig>(id: K): FightConfig[K] {
    return this.setting('fight_config', id).json as FightConfig[K]
  }

  maze<K extends keyof MazeConfig>(key: K): MazeConfig[K] {
    return this.setting('maze_config', key).value as MazeConfig[K]
  }

  get chapters(): number {
    return this.rows('chapters').at(-1)?.chapter ?? OWN_TABLES
  }

  levels(chapter: number): Level[] {
    if (chapter <= OWN_TABLES) return this.open(`chapter_${chapter}`).rows
    return this.rows('chapters').filter(row => row.chapter === chapter)
  }

  waves(chapter: number, level: number): Wave[] {
    const shared = this.row('chapters', chapter, 1)?.waves_table
    return this.open(chapter <= OWN_TABLES ? `c${chapter}_${level}` : `${shared}_${level}`).rows
  }

  private setting(table: 'common' | 'fight_config' | 'maze_config', key: string) {
    const row = this.row(table, key)
    if (!row) throw new Error(`no setting ${key}`)
    return row as { value?: unknown; json?: unknown }
  }

  private open(name: string) {
    let table = this.opened.get(name)
    if (table) return table
    const [names = [], ...cells] = this.source[name] ?? []
    const rows = cells.map(row => Object.fromEntries(names.map((column, i) => [column, row[i] ?? undefined])))
    const byKey = new Map<unknown, any>()
    for (const row of [...rows].reverse()) {
      const [first, second] = names.map(column => row[column as string])
      byKey.set(first, row).set(`${first} ${second}`, row)
    }
    this.opened.set(name, (table = { rows, byKey }))
    return table
  }
}
