import { Component, register } from '../component.ts'
import { easing } from '../ease.ts'
import { emit } from '../events.ts'
import type { Touchable } from '../input.ts'
import { worldMatrix } from '../matrix.ts'
import { addMover, dropMover } from '../moves.ts'
import type { Node } from '../node.ts'
import { Axis } from './axis.ts'
import { type Follower, layouts, leave } from './follow.ts'

const slowing = easing('cubicOut')

/**
 * A window onto a longer content. Its node emits 'scrollstart' when a finger begins to drag, 'scroll' when the content
 * moved, and 'scrollend' when it came to rest and no finger holds it.
 */
export class ScrollView extends Component implements Touchable, Follower {
  content: Node | null = null // its parent is the window and has a Mask
  vertical = true
  horizontal = false
  inertia = true

  private _state: 'rest' | 'drag' | 'glide' | 'timed' = 'rest'
  private _finger: number | null = null // the last that was put on it
  private _owesEnd = false // it came to rest below that finger
  private _x = new Axis()
  private _y = new Axis()
  private _time = 0 // of a timed scroll
  private _seconds = 0
  private _turn = 0 // counts how often somebody took over
  private _args = [this]
  private _mover = { since: 0, move: (dt: number) => this._move(dt) }

  get dragging(): boolean {
    return this._state === 'drag'
  }
  /** By itself. */
  get moving(): boolean {
    return this._state === 'glide' || this._state === 'timed'
  }
  /** How far it is scrolled away from the top left corner. */
  get offset(): { x: number; y: number } {
    this._measure()
    return { x: this._x.at, y: this._y.at }
  }
  /** Never negative. */
  get maxOffset(): { x: number; y: number } {
    this._measure()
    return { x: Math.max(0, this._x.room), y: Math.max(0, this._y.room) }
  }

  /** Without seconds at once, events included. */
  scrollTo(x: number, y: number, seconds = 0): void {
    this.stop()
    this._measure()
    const { _x, _y } = this
    // where nothing can scroll, the content keeps its place
    _x.aim(this.horizontal || _x.room > 0 ? _x.within(x) : _x.at)
    _y.aim(this.vertical || _y.room > 0 ? _y.within(y) : _y.at)
    this._time = 0
    this._seconds = seconds
    this._begin('timed')
    if (seconds <= 0) this._move(0)
  }
  /** Stays where it is, without an event. A finger on it has to be put down anew. */
  stop(): void {
    this._turn++
    this._state = 'rest'
    this._finger = null
    this._owesEnd = false
    dropMover(this._mover)
  }

  // ── by a finger ──

  _takes(): boolean {
    return true
  }
  /** A finger was put down: a glide ends, but not the way back from beyond an edge, nor a timed scroll. */
  _hold(finger: number): void {
    if (!this._on) return
    this._finger = finger
    this._measure()
    if (this._state !== 'glide' || this._x.isBeyond || this._y.isBeyond) return
    this._rest()
  }
  _drag(finger: number, dx: number, dy: number): void {
    if (!this._on || finger !== this._finger || !this.content?.parent) return
    if (this._state !== 'drag') {
      this._owesEnd = false
      this._begin('drag')
      this._measure()
      this._x.rest()
      this._y.rest()
      emit(this.node, 'scrollstart', false, this._args)
      if (!this.dragging) return
    }
    this._measure()
    const { _x, _y } = this
    const { at: x } = _x
    const { at: y } = _y
    const m = worldMatrix(this.content.parent)
    if (this.horizontal && m[0]) _x.pull(-dx / m[0])
    if (this.vertical && m[5]) _y.pull(dy / m[5])
    this._place(x, y)
  }
  _letGo(finger: number): void {
    if (finger !== this._finger) return
    this._finger = null
    if (this._state === 'drag') {
      this._state = 'glide'
      if (!this.inertia) {
        this._x.rest()
        this._y.rest()
      }
      this._measure()
      if (!this._x.isRestless && !this._y.isRestless) this._rest()
    } else if (this._owesEnd) this._rest()
  }

  // ── by itself ──

  private _begin(state: 'drag' | 'timed'): void {
    if (this._state === 'rest') addMover(this._mover)
    this._state = state
    this._turn++
  }
  private _rest(): void {
    this._state = 'rest'
    dropMover(this._mover)
    this._owesEnd = this._finger !== null
    if (!this._owesEnd) emit(this.node, 'scrollend', false, this._args)
  }

  private _move(dt: number): boolean {
    this._measure()
    const { _x, _y, _turn } = this
    const { at: x } = _x
    const { at: y } = _y
    if (this._state === 'drag') {
      _x.watch(dt)
      _y.watch(dt)
      return true
    }
    let isDone: boolean
    if (this._state === 'timed') {
      this._time += dt
      isDone = this._time >= this._seconds
      const k = isDone ? 1 : slowing(this._time / this._seconds)
      _x.go(k)
      _y.go(k)
    } else {
      const goesX = this.horizontal && _x.glide(dt)
      const goesY = this.vertical && _y.glide(dt)
      isDone = !goesX && !goesY
    }
    this._place(x, y)
    if (_turn !== this._turn) return false // whoever heard of it has other plans
    if (isDone) this._rest()
    return !isDone
  }

  /** Moves the content from where it was to where the axes want it. */
  private _place(x: number, y: number): void {
    const dx = this._x.at - x
    const dy = this._y.at - y
    const { content } = this
    if (!content || (!dx && !dy)) return
    content.setPos(content.x - dx, content.y + dy)
    emit(this.node, 'scroll', false, this._args)
  }

  private _measure(): void {
    const { content } = this
    const window = content?.parent
    if (!window) return
    const w = content.w * content.scaleX
    const h = content.h * content.scaleY
    const left = content.x - w * content.anchorX
    const top = content.y + h * (1 - content.anchorY)
    this._x.measure(-window.w * window.anchorX - left, w - window.w, content.anchorX === 1)
    this._y.measure(top - window.h * (1 - window.anchorY), h - window.h, content.anchorY === 0)
  }

  // ── the content or the window changed its size ──

  /** A list that got shorter comes back into sight. */
  _follow(): boolean {
    if (this._state !== 'rest') return false
    this._measure()
    const { _x, _y } = this
    const otherX = _x.hasOtherRoom()
    const otherY = _y.hasOtherRoom()
    if (!otherX && !otherY) return false
    const { at: x } = _x
    const { at: y } = _y
    if (this.horizontal) _x.at = _x.within(x)
    if (this.vertical) _y.at = _y.within(y)
    this._place(x, y)
    return true
  }
  override _wake(): void {
    layouts.push(this)
  }
  override _sleep(): void {
    leave(layouts, this)
    this.stop()
  }
}
register({ ScrollView })
