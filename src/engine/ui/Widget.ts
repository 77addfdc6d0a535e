import { Component, register } from '../component.ts'
import type { Rect } from '../matrix.ts'
import { type Node, scene } from '../node.ts'
import { screen } from '../screen.ts'
import { type Follower, leave, widgets } from './follow.ts'
import { settings } from './settings.ts'

/** Keeps its node at the edges or the middle of another. Two opposite edges also give the size. */
export class Widget extends Component implements Follower {
  static override order = -1e5 // has its place before the game's components are switched on
  // distances in units; null: that edge is free
  declare left: number | null
  declare right: number | null
  declare top: number | null
  declare bottom: number | null
  declare centerX: number | null
  declare centerY: number | null
  declare target: Node | null // null: the parent

  _stale = true
  private _forW = 0 // the target's size when it was aligned
  private _forH = 0

  align(): void {
    const { node, left, right, top, bottom, centerX, centerY } = this
    const { anchorX, anchorY } = node
    const area = this.area()
    this._stale = false
    this._forW = area.w
    this._forH = area.h
    if (left !== null && right !== null) node.w = area.w - left - right
    if (top !== null && bottom !== null) node.h = area.h - top - bottom
    const { w, h } = node
    let { x, y } = node
    if (left !== null) x = area.x + left + w * anchorX
    else if (right !== null) x = area.x + area.w - right - w * (1 - anchorX)
    else if (centerX !== null) x = area.x + area.w / 2 + centerX + w * (anchorX - 0.5)
    if (bottom !== null) y = area.y + bottom + h * anchorY
    else if (top !== null) y = area.y + area.h - top - h * (1 - anchorY)
    else if (centerY !== null) y = area.y + area.h / 2 + centerY + h * (anchorY - 0.5)
    if (x !== node.x || y !== node.y) node.setPos(x, y)
  }
  /** The target's rectangle, seen from the parent. */
  private area(): Rect {
    const { target } = this
    const { parent } = this.node
    const { w, h, anchorX, anchorY } = sizeOf(target ?? parent)
    const origin = { x: 0, y: 0, z: 0 }
    // what stands in between may just be popping in, so its scale doesn't count
    let up = parent
    for (; up && target && up !== target; up = up.parent) {
      origin.x -= up.x
      origin.y -= up.y
    }
    if (target && !up) parent?.toLocal(target.worldPos, origin)
    return { x: origin.x - w * anchorX, y: origin.y - h * anchorY, w, h }
  }

  _follow(): boolean {
    const { w, h } = sizeOf(this.target ?? this.node.parent)
    if (!this._stale && w === this._forW && h === this._forH) return false
    this.align()
    return true
  }
  override _wake(): void {
    widgets.push(this)
    this.align()
  }
  override _sleep(): void {
    leave(widgets, this)
  }
}

const whole = { w: 0, h: 0, anchorX: 0, anchorY: 0 }
/** The scene is as large as the screen. */
function sizeOf(node: Node | null): { w: number; h: number; anchorX: number; anchorY: number } {
  if (node && node !== scene) return node
  whole.w = screen.w
  whole.h = screen.h
  return whole
}

settings(
  Widget,
  { left: null, right: null, top: null, bottom: null, centerX: null, centerY: null, target: null },
  widget => {
    widget._stale = true
  },
)
register({ Widget })
