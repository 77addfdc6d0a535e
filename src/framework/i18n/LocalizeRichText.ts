import { RichText, register } from '#engine'
import { notYet } from '../notYet'

/** A localized text with colours, sizes, pictures and links in it. */
export class LocalizeRichText extends RichText {
  configId = ''
  ignoreChange = false
  outlineSize = 0
  shadowOffset = { x: 0, y: 0 }
  shrinkWidth = 0

  get string(): string {
    return this.text
  }
  set string(text: string) {
    this.text = text
  }
  get opacity(): number {
    return this.alpha
  }
  set opacity(alpha: number) {
    this.alpha = alpha
  }
  get spacingX(): number {
    return this.spacing
  }
  set spacingX(spacing: number) {
    this.spacing = spacing
  }
  set textColor(color: string) {
    this.color = color
  }
  get colorTagValid(): boolean {
    return this.colorTags
  }
  set colorTagValid(valid: boolean) {
    this.colorTags = valid
  }
  setConfigId(_id: string): Promise<void> {
    return notYet()
  }
  setString(text: string): void {
    this.text = text
  }
  setFormatString(..._args: unknown[]): void {
    notYet()
  }
  getCurLanguageCode(): string {
    return notYet()
  }
  refresh(): Promise<void> {
    return notYet()
  }
}
register({ LocalizeRichText })
