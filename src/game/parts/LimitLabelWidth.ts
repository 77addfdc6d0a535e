import { Component, Label, register } from '#engine'
import { kv } from '#framework/kv'

/** Lets a label be as wide as its text, up to a limit from which on the letters get smaller. */
export class LimitLabelWidth extends Component {
  maxWidth = 100
  overflow: Label['overflow'] = 'shrink'
  enableWrap = true

  private text = ''

  override onEnable(): void {
    this.listen(this.node, kv.event.LOCALE_TEXT_CHANGE, () => this.refresh())
    this.refresh()
  }
  override lateUpdate(): void {
    if (this.node.get(Label)!.text !== this.text) this.refresh()
  }

  refresh(): void {
    const { node, maxWidth } = this
    const label = node.get(Label)!
    this.text = label.text
    label.overflow = 'none'
    label.wrap = false
    if (node.w <= maxWidth) return
    node.w = maxWidth
    label.overflow = this.overflow
    label.wrap = this.enableWrap
  }
}
register({ LimitLabelWidth })
