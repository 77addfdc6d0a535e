import { Component, register } from '../component.ts'
import type { Touch, Touchable, TouchKind } from '../input.ts'
import { isInside } from './inside.ts'

/** A tap turns it over. Its node's child 'On' shows while it is on, the child 'Off' while it is not. */
export class Toggle extends Component implements Touchable {
  private _isOn = false

  get on(): boolean {
    return this._isOn
  }
  set on(on: boolean) {
    if (on === this._isOn) return
    this.setQuietly(on)
    this.node.emit('change', on)
  }
  /** Without 'change'. */
  setQuietly(on: boolean): void {
    this._isOn = on
    this.show()
  }

  private show(): void {
    for (const child of this.node.children) {
      if (child.name === 'On') child.active = this._isOn
      else if (child.name === 'Off') child.active = !this._isOn
    }
  }
  override _wake(): void {
    this.show()
  }

  _takes(): boolean {
    return true
  }
  _touched(kind: TouchKind, touch: Touch): void {
    if (kind === 'end' && isInside(this.node, touch.x, touch.y)) this.on = !this._isOn
  }
}
register({ Toggle })
