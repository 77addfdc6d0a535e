import { RichText, register } from '#engine'
import { localizedText } from './localizedText'
import type { TextStyle } from './textStyle'

/** A localized text with colours, sizes, pictures and links in it. */
export class LocalizeRichText extends localizedText(RichText) {
  private _shrinkWidth = 0

  /** Wider texts are drawn smaller, down to this width; 0 for never. */
  get shrinkWidth(): number {
    return this._shrinkWidth
  }
  set shrinkWidth(width: number) {
    this._shrinkWidth = width
    this.shrink()
  }
  get colorTagValid(): boolean {
    return this.colorTags
  }
  set colorTagValid(valid: boolean) {
    this.colorTags = valid
  }
  get spacingX(): number {
    return this.spacing
  }
  set spacingX(spacing: number) {
    this.spacing = spacing
  }
  get opacity(): number {
    return this.alpha
  }
  set opacity(alpha: number) {
    this.alpha = alpha
  }

  override setString(text: string): void {
    super.setString(text)
    this.shrink()
  }

  override _refreshed(): void {
    this.shrink()
  }

  /** Its words keep their own colour, whatever the row says. */
  override _applyStyle(style: TextStyle): void {
    super._applyStyle({ ...style, color: undefined })
  }

  private shrink(): void {
    const { node, shrinkWidth } = this
    if (shrinkWidth > 0 && node.isValid) node.scale = node.w > shrinkWidth ? shrinkWidth / node.w : 1
  }
}
register({ LocalizeRichText })
