import { Component, register } from '../component.ts'
import type { Ease } from '../ease.ts'
import type { Touch, Touchable, TouchKind } from '../input.ts'
import { Changed, mark } from '../seam.ts'
import { type Tween, tween } from '../tween.ts'
import { isInside } from './inside.ts'
import { settings } from './settings.ts'

/** Emits 'click' on its node. Switched off or not interactable, it leaves the touch to what lies below. */
export class Button extends Component implements Touchable {
  declare interactable: boolean
  declare zoom: number // drawn size while pressed, scale stays; 0 for none

  _drawn = 1
  private _pressed = false
  private _motion: Tween | null = null

  /** How big the node is drawn now. */
  get drawn(): number {
    return this._drawn
  }

  _takes(): boolean {
    return this.interactable
  }
  _touched(kind: TouchKind, touch: Touch): void {
    const isOver = kind !== 'cancel' && isInside(this.node, touch.x, touch.y)
    this._press(isOver && kind !== 'end')
    if (kind === 'end' && isOver && this.interactable) this.node.emit('click', touch)
  }

  _press(on: boolean): void {
    if (on === this._pressed) return
    this._pressed = on
    this.pressed(on)
    if (on) this.move(this.zoom || 1, 0.08, 'quadOut')
    else this.move(1, 0.16, 'backOut')
  }
  /** For subclasses that look otherwise while a finger holds them. */
  protected pressed(_down: boolean): void {}

  private move(to: number, seconds: number, ease: Ease): void {
    this._motion?.stop()
    const from = this._drawn
    this._motion = tween(this).to(seconds, {}, ease, k => this.draw(from + (to - from) * k))
    this._motion.start()
  }
  private draw(size: number): void {
    if (size === this._drawn) return
    this._drawn = size
    mark(this.node, Changed.Place)
  }

  override _sleep(): void {
    this._motion?.stop()
    if (this._pressed) this.pressed(false)
    this._pressed = false
    this.draw(1)
  }
}
settings(Button, { interactable: true, zoom: 0.95 }, button => button._press(false))
register({ Button })
