import { host, isFont } from '#engine'
import { kv } from '#framework/kv'
import type { Row } from '../core/Table'
import { openTableFile, type TableBlob } from '../core/tableFile'
import { CODES, LanguageCode, LanguageEnum, languageOf } from './languages'
import { setLabelOutline, setLabelShadow, setLabelStyle, type TextStyle, uploadFontSize } from './textStyle'

/** Which language the player reads, and every text in it. */
export class Localization {
  readonly LanguageCode = LanguageCode
  readonly LanguageEnum = LanguageEnum
  readonly KEY_LANGUAGE = '__language'
  readonly setLabelOutline = setLabelOutline
  readonly setLabelShadow = setLabelShadow
  readonly setLabelStyle = setLabelStyle
  readonly uploadFontSize = uploadFontSize

  private _lang = ''
  private _staticTexts = new Map<string, Row>()
  private fallback: Promise<boolean> | null = null

  // ── language ──

  getSysLangCode(): string {
    return languageOf(host.language)
  }

  /** What the player chose; empty when nobody ever did. */
  getCacheLanguage(): string {
    this._lang ||= kv.storage.get(this.KEY_LANGUAGE) ?? ''
    return this._lang
  }

  setCacheLanguage(code: string): void {
    if (!code) return
    this._lang = code
    kv.storage.set(this.KEY_LANGUAGE, code)
    this.refreshAll()
  }

  ensureCacheLanguage(): string {
    if (!this.getCacheLanguage()) this.setCacheLanguage(this.getSysLangCode())
    return this._lang
  }

  /** The chosen one, or the nearest that the game is offered in. */
  getLanguageCode(): string {
    const code = this.ensureCacheLanguage()
    const { languages } = kv.config
    if (languages.includes(code)) return code
    if (code === LanguageCode.Taiwan && languages.includes(LanguageCode.Chinese)) return LanguageCode.Chinese
    return languages.includes(LanguageCode.English) ? LanguageCode.English : languages[0]!
  }

  refreshAll(): void {
    kv.event.emit(kv.event.CHANGE_LANGUAGE)
  }

  getEnumFromCode(code: string): LanguageEnum {
    return CODES.includes(code) ? CODES.indexOf(code) + 1 : LanguageEnum.English
  }

  getCodeFromEnum(value: number): string {
    return CODES[value - 1] ?? LanguageCode.English
  }

  // ── texts ──

  /** For the time before the tables are there: id → language → text. English stands in for a missing language. */
  setStaticTexts(texts: Record<string, Record<string, string>>): void {
    this._staticTexts = new Map()
    for (const [id, entry] of Object.entries(texts)) {
      const row: Row = { id, type: 0 }
      for (const code of CODES) row[`text_${code}`] = entry[code] ?? entry[LanguageCode.English] ?? ''
      this._staticTexts.set(id, row)
    }
  }

  getStaticText(id: string, language?: string | null, ...args: unknown[]): string {
    return kv.util.format(this.chooseCell(this._staticTexts.get(id), 'text', language) ?? '', ...args)
  }

  getI18nRow(id: string): Row | null {
    const row = kv.table.getRow(kv.config.i18nTableName, 'id', id) ?? this._staticTexts.get(id)
    if (!row) kv.error('bad i18n row', id)
    return row ?? null
  }

  /** The cell in the player's language: the field `name` reads `name_cn`. */
  chooseCell(row: Row | null | undefined, field: string, language?: string | null): any {
    return row?.[`${field}_${language || this.getLanguageCode()}`]
  }

  getI18nField(id: string, field: string, language?: string | null): any {
    return this.chooseCell(this.getI18nRow(id), field, language)
  }

  /** Who gives arguments gives null as the language. */
  getText(id: string, language?: string | null, ...args: unknown[]): string {
    return kv.util.format(this.getI18nField(id, 'text', language) ?? '', ...args)
  }

  getImagePath(id: string, language?: string | null): string | undefined {
    return this.getI18nField(id, 'image', language)
  }

  /** The row's own over those of the row that its `style` names. */
  getStyleArgs(id: string, language?: string | null): TextStyle {
    const base = kv.table.getCell(kv.config.i18nTableName, 'id', id, 'style')
    const inherited = base ? this.getI18nField(base, 'args', language) : null
    return { ...inherited, ...this.getI18nField(id, 'args', language) }
  }

  // ── the table ──

  hasTable(): boolean {
    return !!kv.table.getTable(kv.config.i18nTableName)
  }

  /** An app shows texts out of its packaged tables until the start has loaded the right ones. */
  async ensureTable(): Promise<boolean> {
    if (this.hasTable()) return true
    if (!kv.main.hasLocalTable()) return false
    this.fallback ??= this.loadPackaged()
    return this.fallback
  }

  private async loadPackaged(): Promise<boolean> {
    const blob = await this.loadBinTable(kv.config.tablePath)
    // newer ones may have come meanwhile
    if (!blob || this.hasTable()) return this.hasTable()
    kv.table.setAllTables(blob.tables)
    kv.table.createUniqIndex(kv.config.i18nTableName)
    return this.hasTable()
  }

  /** Null for a file that is missing or damaged. */
  async loadBinTable(path: string): Promise<TableBlob | null> {
    const bytes = await kv.res.aLoad(path, 'bytes')
    try {
      return bytes && this.decodeTable(bytes)
    } catch {
      return null
    }
  }

  decodeTable(bytes: Uint8Array): TableBlob {
    return openTableFile(bytes)
  }

  /** The look of letters with that name, or null. */
  async loadFont(path: string): Promise<string | null> {
    return isFont(path) ? path : null
  }

  /** A file with the look of a text, which rows may have in common. */
  async loadMaterial(path: string): Promise<TextStyle | null> {
    return path ? ((await kv.res.aLoad(path, 'json')) as TextStyle | null) : null
  }

  loadSpriteFrame(path: string): Promise<string | null> {
    return kv.res.aLoadSpriteFrame(path)
  }

  loadJson(path: string): Promise<unknown> {
    return kv.res.aLoad(path, 'json')
  }
}
