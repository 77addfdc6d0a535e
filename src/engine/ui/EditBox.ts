import { Component, register } from '../component.ts'
import { outside } from '../host.ts'
import type { Touch, Touchable, TouchKind } from '../input.ts'
import { isInside } from './inside.ts'
import { Label } from './Label.ts'
import { settings } from './settings.ts'

/** A tap opens the page's text field over it. The label on its node or below shows the text, or else the hint. */
export class EditBox extends Component implements Touchable {
  declare text: string
  declare hint: string
  declare max: number // letters, 0 for any number
  declare secret: boolean // shows dots

  get label(): Label | null {
    return this.node.first(Label)
  }

  _show(): void {
    const { text, hint, secret, label } = this
    if (!label) return
    label.text = secret ? '•'.repeat([...text].length) || hint : text || hint
    label.alpha = text ? 255 : 128
  }
  override _wake(): void {
    this._show()
  }

  _takes(): boolean {
    return true
  }
  _touched(kind: TouchKind, touch: Touch): void {
    if (kind !== 'end' || !isInside(this.node, touch.x, touch.y)) return
    outside.edit(
      this.node,
      this.text,
      this.max,
      this.secret,
      text => this.typed(text),
      () => {},
    )
  }
  private typed(typed: string): void {
    const text = this.max ? [...typed].slice(0, this.max).join('') : typed
    if (!this.isValid || text === this.text) return
    this.text = text
    this.node.emit('change', text)
  }
}
settings(EditBox, { text: '', hint: '', max: 0, secret: false }, box => box._show())
register({ EditBox })
