import { Component, type Label, type Node, register } from '#engine'
import { kv } from '#framework/kv'

/** Shows the lines that are posted as "__kv-console": all errors, and what a developer's code has to say. */
export class KvConsole extends Component {
  label: Label | null = null
  panel: Node | null = null // comes with a line; a tap puts it away until the next
  private text = ''
  private isBehind = false

  override onLoad(): void {
    if (this.panel) kv.ui.setButtonHandlerByNode(this.panel, () => this.show(false), this, 0)
    this.show(false)
  }
  override onEnable(): void {
    kv.event.on('__kv-console', this.onLog, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  onLog(text: string): void {
    this.text += `${text}\n`
    this.isBehind = true
    kv.debug('ON LOG', text, this.text.length)
  }

  override update(): void {
    if (!this.isBehind) return
    this.isBehind = false
    if (this.label) this.label.text = this.text
    this.show(true)
  }
  private show(on: boolean): void {
    if (this.panel) this.panel.active = on
  }
}
register({ KvConsole })
