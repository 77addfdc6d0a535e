/*
 * Notices reach each other only through two global events: one that appears shrinks the others'
 * labels to nothing, one that leaves brings them back.
 */
import { Component, type Node, register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'

/** "Tap to close": of several popups only the topmost says so. */
export class CloseNoticeText extends Component {
  labelNode: Node | null = null

  override onEnable(): void {
    kv.event.on(EventId.POPUP_SHOW, this.other, this)
    kv.event.on(EventId.POPUP_HIDE, this.otherLeft, this)
    // Sends itself along, so that its own handler can recognise it and leave its label alone.
    kv.event.emit(EventId.POPUP_SHOW, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
    kv.event.emit(EventId.POPUP_HIDE, this)
  }

  private other(notice: CloseNoticeText): void {
    if (notice !== this && this.labelNode) this.labelNode.scale = 0
  }
  private otherLeft(notice: CloseNoticeText): void {
    if (notice !== this && this.labelNode) this.labelNode.scale = 1
  }
}
register({ CloseNoticeText })
