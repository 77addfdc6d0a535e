import { Component, register, type Touch } from '#engine'

export type OnTouch = ((touch: Touch) => void) | null
export type OnDrag = ((touch: Touch, distance: number) => void) | null

/** Tells a tap from a drag. */
export class Draggable extends Component {
  static override single = true

  private onClick: OnTouch = null
  private onDragBegin: OnTouch = null
  private onDrag: OnDrag = null
  private onDragEnd: OnTouch = null
  private onDragCancel: (() => void) | null = null

  init(onClick: OnTouch, onDragBegin: OnTouch, onDrag: OnDrag, onDragEnd: OnTouch, onDragCancel: (() => void) | null) {
    Object.assign(this, { onClick, onDragBegin, onDrag, onDragEnd, onDragCancel })
  }
}
register({ Draggable })
