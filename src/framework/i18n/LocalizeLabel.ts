import { Label, register } from '#engine'
import { notYet } from '../notYet'

/** A label whose text and look come from the row of the text table that `configId` names. */
export class LocalizeLabel extends Label {
  configId = ''
  ignoreChange = false
  outlineSize = 0
  shadowOffset = { x: 0, y: 0 }

  get string(): string {
    return this.text
  }
  set string(text: string) {
    this.text = text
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
    this.color = color
  }
  /** Settles once the new text shows. */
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
register({ LocalizeLabel })
