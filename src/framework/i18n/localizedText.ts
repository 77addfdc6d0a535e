import type { Label } from '#engine'
import { kv } from '#framework/kv'
import { latest } from '../core/Latest'
import { localized, type Maker } from './localized'
import { colorOf, setLabelStyle, type TextStyle } from './textStyle'

/** What a layout or code gave to a text. It shows wherever the text's row says nothing else. */
const LOOK = ['outline', 'outlineColor', 'shadowX', 'shadowY', 'shadowColor'] as const
type Look = Pick<Label, (typeof LOOK)[number]>

/** What labels and rich texts have in common when words and look come from the text table. */
export function localizedText<B extends Maker<Label>>(Base: B) {
  return class LocalizedText extends localized(Base) {
    _own: Partial<Look> = {}
    _shown: Partial<Look> = {} // as the last row left it

    get outlineSize(): number {
      return this.outline
    }
    set outlineSize(size: number) {
      this.outline = size
    }
    get shadowOffset(): { x: number; y: number } {
      return { x: this.shadowX, y: this.shadowY }
    }
    set shadowOffset({ x, y }: { x: number; y: number }) {
      this.shadowX = x
      this.shadowY = y
    }
    get fontSize(): number {
      return this.size
    }
    set fontSize(size: number) {
      this.size = size
    }
    get spaceX(): number {
      return this.spacing
    }
    set spaceX(spacing: number) {
      this.spacing = spacing
    }
    set textColor(color: string) {
      this.color = colorOf(color)
    }
    get string(): string {
      return this.text
    }
    set string(text: string) {
      this.setString(text)
    }

    setString(text: string): void {
      this._said = 'words'
      this.text = text
    }

    /** Puts the arguments into the row's text. */
    setFormatString(...args: unknown[]): void {
      const text = kv.localization.getI18nField(this.configId, 'text', this.getCurLanguageCode())
      if (!text) kv.error('bad format string on Label:', this.configId)
      this.setString(kv.util.format(text ?? '', ...args))
      this._said = args
    }

    /** Done inside the call when the table is there. A text that code has set for this id stays. */
    override async refresh(): Promise<void> {
      const mine = latest(this)
      const { localization } = kv
      const { configId } = this
      if (!configId) {
        this.text = ''
        return
      }
      if (!localization.hasTable()) {
        await localization.ensureTable()
        if (!mine()) return
      }
      const language = this.getCurLanguageCode()
      const row = localization.getI18nRow(configId)
      const style = row ? localization.getStyleArgs(configId, language) : {}
      const shared = style.material && (await localization.loadMaterial(style.material))
      if (style.material && !mine()) return
      this._filled = row ? this._wanted : '' // the next chance may find one
      this._applyStyle({ ...shared, ...style })
      if (row?.['type'] === 0 && this._said !== 'words') {
        this.text = kv.util.format(localization.chooseCell(row, 'text', language) ?? '', ...(this._said ?? []))
      }
      this._refreshed()
    }

    _applyStyle(style: TextStyle): void {
      const { _own, _shown } = this
      for (const key of LOOK) if (this[key] !== _shown[key]) Object.assign(_own, { [key]: this[key] })
      const { outline, outlineColor, shadowX = 0, shadowY = 0, shadowColor } = _own
      setLabelStyle(this, { outline, outlineColor, shadow: [shadowX, shadowY], shadowColor, ...style })
      for (const key of LOOK) Object.assign(_shown, { [key]: this[key] })
    }

    /** For those who measure: the node's size is right whenever it is read. */
    updateRenderData(_force?: boolean): void {}

    /** Words and look are new. */
    _refreshed(): void {}
  }
}
