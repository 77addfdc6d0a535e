import type { Label } from '#engine'
import type { Row } from '../core/Table'
import { notYet } from '../notYet'
import { LanguageCode, LanguageEnum } from './languages'

/** How a text looks; what is left out stays as the label has it. */
export interface TextStyle {
  color?: string
  outline?: number
  outlineColor?: string
  shadow?: number[]
  shadowColor?: string
  spacingX?: number
  lineHeight?: number
  fontSize?: number
  font?: string
  material?: string
}

/** Which language the player reads, and every text in it. */
export class Localization {
  readonly LanguageCode = LanguageCode
  readonly LanguageEnum = LanguageEnum
  readonly KEY_LANGUAGE = '__language'

  getSysLangCode(): string {
    return notYet()
  }
  getCacheLanguage(): string {
    return notYet()
  }
  setCacheLanguage(_code: string): void {
    notYet()
  }
  ensureCacheLanguage(): string {
    return notYet()
  }
  getLanguageCode(): string {
    return notYet()
  }
  refreshAll(): void {
    notYet()
  }
  getEnumFromCode(_code: string): LanguageEnum {
    return notYet()
  }
  getCodeFromEnum(_value: LanguageEnum): string {
    return notYet()
  }
  /** Texts for the time before the tables are there: id → language → text. */
  setStaticTexts(_texts: Record<string, Record<string, string>>): void {
    notYet()
  }
  getStaticText(_id: string, _language?: string | null, ..._args: unknown[]): string {
    return notYet()
  }
  getI18nRow(_id: string): Row | null {
    return notYet()
  }
  /** The cell of the given field in the player's language: `name` reads `name_cn`. */
  chooseCell(_row: Row | null, _field: string, _language?: string | null): any {
    notYet()
  }
  getI18nField(_id: string, _field: string, _language?: string | null): any {
    notYet()
  }
  /** Who gives arguments gives null as the language. */
  getText(_id: string, _language?: string | null, ..._args: unknown[]): string {
    return notYet()
  }
  getStyleArgs(_id: string, _language?: string | null): TextStyle {
    return notYet()
  }
  getImagePath(_id: string, _language?: string | null): string | undefined {
    return notYet()
  }
  ensureTable(): Promise<boolean> {
    return notYet()
  }
  setLabelOutline(_label: Label, _size: number, _color: string): void {
    notYet()
  }
  setLabelShadow(_label: Label, _offset: { x: number; y: number }, _color: string): void {
    notYet()
  }
  setLabelStyle(_label: Label, _style?: TextStyle | null): void {
    notYet()
  }
}
