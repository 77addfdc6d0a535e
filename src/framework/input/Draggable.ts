import { Component, register, type Touch } from '#engine'

type OnTouch = ((touch: Touch) => void) | null
type OnDrag = ((touch: Touch, distance: number) => void) | null

const THRESHOLD = 60 // units from where the finger was put down

/** Tells a tap from a drag. A drag that ends near its start is none after all. */
export class Draggable extends Component {
  static override single = true

  private onClick: OnTouch = null
  private onDragBegin: OnTouch = null
  private onDrag: OnDrag = null
  private onDragEnd: OnTouch = null
  private onDragCancel: (() => void) | null = null
  private held: Touch | null = null // by one finger; a second one doesn't end the drag of the first
  private isMoving = false

  init(
    onClick: OnTouch,
    onDragBegin: OnTouch,
    onDrag: OnDrag,
    onDragEnd: OnTouch,
    onDragCancel: (() => void) | null,
  ): void {
    this.onClick = onClick
    this.onDragBegin = onDragBegin
    this.onDrag = onDrag
    this.onDragEnd = onDragEnd
    this.onDragCancel = onDragCancel
  }

  override onEnable(): void {
    this.held = null
    this.isMoving = false
    const { node } = this
    this.listen(node, 'touchstart', (touch: Touch) => this.isMoving || (this.held = touch), true)
    this.listen(node, 'touchmove', (touch: Touch) => this.move(touch), true)
    this.listen(node, 'touchend', (touch: Touch) => this.release(touch), true)
    this.listen(node, 'touchcancel', (touch: Touch) => this.release(touch), true)
  }

  private move(touch: Touch): void {
    if (touch !== this.held) return
    const distance = wayOf(touch)
    if (!this.isMoving) {
      if (distance < THRESHOLD) return
      this.isMoving = true
      this.onDragBegin?.(touch)
    }
    this.onDrag?.(touch, distance)
  }

  /** A cancelled touch counts like a lifted one. */
  private release(touch: Touch): void {
    if (touch !== this.held) return
    const { isMoving } = this
    this.held = null
    this.isMoving = false
    if (!isMoving) this.onClick?.(touch)
    else if (wayOf(touch) < THRESHOLD) this.onDragCancel?.()
    else this.onDragEnd?.(touch)
  }
}
register({ Draggable })

const wayOf = ({ x, y, startX, startY }: Touch) => Math.hypot(x - startX, y - startY)
