import { Component, clock, type Label, type Node, RichText, register, Sprite } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { gb } from '#game/gb'
import { RedPoint } from './RedPoint'

/** Which part of the node turns grey. */
export enum Type {
  LABEL = 1,
  RICHTEXT = 2,
  SPRITE = 3,
  DELEGATE = 4, // everything below it
  RED = 5, // the node itself: a badge that hides
}

const INTERVAL = 0.16 // seconds

/** The last answer of the host, which all buttons share: a screen may have a dozen of them. */
const last = { at: -1, ready: false }
function isReady(): boolean {
  if (last.at < 0 || clock.time < last.at || clock.time - last.at >= INTERVAL) {
    last.at = clock.time
    last.ready = gb.SDKHelper.isVideoAdReady()
  }
  return last.ready
}

/** Greys a button that opens a video while none is ready. */
export class AdReadyRender extends Component {
  runnable = true
  type = Type.DELEGATE
  colorNormal = '#ffffff'
  colorGray = '#8f8e8c'

  private seen: boolean | null = null

  isReady(): boolean {
    return gb.SDKHelper.isVideoAdReady()
  }

  override onEnable(): void {
    this.seen = null
  }

  override update(): void {
    if (!this.runnable) return
    const ready = isReady()
    if (ready === this.seen) return
    this.seen = ready
    this.render(ready)
  }

  /** When off, the button looks as if a video were ready. */
  setRunnable(on: boolean): void {
    const all = this.type === Type.DELEGATE ? this.node.all(AdReadyRender) : [this]
    for (const each of all) {
      each.runnable = on
      each.seen = null
      if (!on) each.render(true)
    }
  }

  render(ready: boolean): void {
    const { node } = this
    if (this.type === Type.DELEGATE) this.renderAll(node, ready)
    else if (this.type === Type.RED) node.fade = ready ? 1 : 0
    else if (this.type === Type.SPRITE) this.paint(node.get(Sprite), ready)
    else this.write(node.get(this.type === Type.LABEL ? LocalizeLabel : LocalizeRichText), ready)
  }

  /** Paints all nodes below, except those with an `AdReadyRender` of their own and what lies below them. */
  private renderAll(node: Node, ready: boolean): void {
    this.paint(node.get(Sprite), ready)
    this.write(node.get(LocalizeLabel) ?? node.get(LocalizeRichText), ready)
    if (node.get(RedPoint)) node.fade = ready ? 1 : 0
    for (const child of node.children) if (!child.get(AdReadyRender)) this.renderAll(child, ready)
  }

  private paint(sprite: Sprite | null, ready: boolean): void {
    if (sprite) sprite.grey = !ready
  }
  private write(label: Label | null, ready: boolean): void {
    if (!label) return
    label.color = ready ? this.colorNormal : this.colorGray
    if (label instanceof RichText) label.colorTags = ready
  }
}
register({ AdReadyRender })
