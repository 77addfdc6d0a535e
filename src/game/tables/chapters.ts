/*
 * Reads chapters from two layouts behind one set of methods. Chapters below `dynamicChapter` have
 * a table each, later ones are rows of a shared table, and `first` and `getLevels` choose between
 * them. The `getDynamic` methods go straight to the shared table, so they are meant for late
 * chapters only.
 */
import { kv } from '#framework/kv'
import type { Level, Row, Wave } from '../../../data/columns'
import { needed } from './defineTable'
import { tb_monster } from './fighters'
import { find, rowsOf } from './lookups'

type LateLevel = Row<'chapters'>

/**
 * Asked only whether a monster is normal when energy is given out.
 */
const monster = new tb_monster()

/** Early chapters have tables of their own; from `dynamicChapter` on they share one, and their waves. */
export class tb_chapter {
  readonly name = 'chapters'
  /**
   * The first chapter in the shared table: 20 is still read from `chapter_20`, 21 from `chapters`.
   */
  readonly dynamicChapter = 21
  private _totalChapter = 0

  getTableName(chapter: number) {
    return `chapter_${chapter}`
  }
  getTotalChapterCnt(): number {
    // Worked out once and then kept for the life of the instance; 0 means not yet known. The last
    // row has to belong to the highest chapter.
    if (this._totalChapter <= 0) this._totalChapter = rowsOf('chapters').at(-1)!.chapter
    return this._totalChapter
  }
  getLevels(chapter: number): Level[] | null {
    if (chapter < this.dynamicChapter) return kv.table.getTable<Level>(this.getTableName(chapter))
    return kv.table.getRows<LateLevel>('chapters', 'chapter', chapter)
  }
  getWaves(table: string): Wave[] | null {
    return kv.table.getTable<Wave>(table)
  }
  getDynamicWave(chapter: number, level: number): Wave[] | null {
    // The row of level 1 names the waves for the whole chapter and the level is appended: `waves`
    // at level 3 reads `waves_3`. Without that row it throws.
    return this.getWaves(`${needed(this.late(chapter, 1), 'chapters', chapter).waves_table}_${level}`)
  }

  // what a monster of the late chapters yields
  getDynamicWater(chapter: number, level: number): number {
    return this.late(chapter, level)?.water ?? 0
  }
  getDynamicEnergy(chapter: number, level: number, monsterId: string, isBoss: boolean): number {
    const row = this.late(chapter, level)
    if (!row) return 0
    // Being a boss goes before the monster's own type. Whatever is not normal counts as elite,
    // even an id without a row.
    return isBoss ? row.energy_boss : monster.isNormal(monsterId) ? row.energy_normal : row.energy_elite
  }
  getDynamicGold(chapter: number, level: number, isBoss: boolean): number {
    // There is no column for elites here, so they yield the normal amount; a missing row yields 0.
    return this.late(chapter, level)?.[isBoss ? 'gold_boss' : 'gold_normal'] ?? 0
  }
  getDynamicExp(chapter: number, level: number, isBoss: boolean): number {
    return this.late(chapter, level)?.[isBoss ? 'exp_boss' : 'exp_normal'] ?? 0
  }

  // the first level describes the whole chapter
  getChapterBg(chapter: number) {
    const row = this.first(chapter)
    // An early chapter falls back to background 1, even without a row; a late one must have its
    // row.
    const bg = chapter < this.dynamicChapter ? row?.bg || '1' : needed(row, 'chapters', chapter).bg
    return `Textures/FightBg/${bg}/spriteFrame`
  }
  getChapterName(chapter: number, language?: string | null): string {
    const row = this.first(chapter)
    // A chapter without a row has an empty name, where `chooseCell` would otherwise be handed
    // null.
    return row ? kv.localization.chooseCell(row, 'name', language) : ''
  }
  getChapterDesc(chapter: number, language?: string | null): string {
    const row = this.first(chapter)
    return row ? kv.localization.chooseCell(row, 'desc', language) : ''
  }
  getChapterIcon(chapter: number) {
    return `Textures/Home/Chapter/${this.first(chapter)?.image || '1'}`
  }
  getChapterWaveCnt(chapter: number): number {
    // Each level row counts as one wave.
    return this.getLevels(chapter)?.length ?? 0
  }
  getOffsetLockOffset(chapter: number) {
    return needed(this.first(chapter), 'chapter', chapter).offset_to_lock
  }

  private late(chapter: number, level: number) {
    return find('chapters', { chapter, level })
  }
  private first(chapter: number): Level | null {
    // Late rows are found by chapter and level, early ones by level within their own table. Either
    // may be null, which callers handle themselves.
    if (chapter >= this.dynamicChapter) return this.late(chapter, 1)
    return kv.table.getRow<Level>(this.getTableName(chapter), 'level', 1)
  }
}
