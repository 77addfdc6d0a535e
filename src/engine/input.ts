import { steps } from './clock.ts'
import type { Component } from './component.ts'
import { emit } from './events.ts'
import { failed } from './host.ts'
import type { Node } from './node.ts'
import { screen } from './screen.ts'
import { canvases } from './ui/Canvas.ts'
import { isInside } from './ui/inside.ts'
import { Mask } from './ui/Mask.ts'
import { ScrollView } from './ui/ScrollView.ts'

export type TouchKind = 'start' | 'move' | 'end' | 'cancel'

/** A finger, in screen space. It is the same object until the finger is lifted. */
export interface Touch {
  id: number
  x: number
  y: number
  startX: number
  startY: number
  dx: number
  dy: number
  target: Node
}

/** A component that lives from touches. */
export interface Touchable extends Component {
  /** Whether it takes a touch at that point of its node. */
  _takes(x: number, y: number): boolean
  /** After all listeners. */
  _touched?(kind: TouchKind, touch: Touch): void
}

const EVENTS = { start: 'touchstart', move: 'touchmove', end: 'touchend', cancel: 'touchcancel' } as const
const SLIP = 7 / 375 // of the page's width: how far a finger may slip in a scroll view and still tap

interface Finger {
  touch: Touch
  args: [Touch]
  path: Node[] // those that hear it, from the scene down to the target
  views: ScrollView[] // around the target, the nearest first
  dragged: ScrollView | null
  slipped: boolean
  lost: boolean // the target hears no more of it
}
const fingers = new Map<number, Finger>()

// ── what came since the last frame; its rows are used again ──

const queue: { kind: TouchKind; id: number; x: number; y: number }[] = []
let waiting = 0

/** A finger on the page. Felt in the next frame, where the moves of one finger count as one. */
export function touch(kind: TouchKind, id: number, x: number, y: number): void {
  if (kind === 'move') {
    for (let i = waiting - 1; i >= 0; i--) {
      const before = queue[i]!
      if (before.id !== id) continue
      if (before.kind !== 'move') break
      before.x = x
      before.y = y
      return
    }
  }
  const row = (queue[waiting++] ??= { kind, id, x, y })
  row.kind = kind
  row.id = id
  row.x = x
  row.y = y
}

steps.touches = () => {
  for (const finger of fingers.values()) if (!finger.touch.target.activeInTree) lose(finger)
  for (let i = 0; i < waiting; i++) {
    const { kind, id, x, y } = queue[i]!
    try {
      if (kind === 'start') begin(id, x, y)
      else go(kind, id, x, y)
    } catch (e) {
      failed(e)
    }
  }
  waiting = 0
}

function begin(id: number, x: number, y: number): void {
  if (fingers.has(id)) go('cancel', id, x, y)
  // where nobody takes it, the layers still hear it
  const target = hit(x, y) ?? canvases.at(-1)?.node
  if (!target) return
  const touch: Touch = { id, x, y, startX: x, startY: y, dx: 0, dy: 0, target }
  const path = hearers(target)
  const views = path.flatMap(node => node.get(ScrollView) ?? []).reverse()
  const finger = { touch, args: [touch] as [Touch], path, views, dragged: null, slipped: false, lost: false }
  fingers.set(id, finger)
  for (const view of views) view._hold(id)
  tell(finger, 'start')
}

function go(kind: 'move' | 'end' | 'cancel', id: number, x: number, y: number): void {
  const finger = fingers.get(id)
  if (!finger) return
  const { touch, views } = finger
  touch.dx = x - touch.x
  touch.dy = y - touch.y
  touch.x = x
  touch.y = y
  if (kind === 'move') drag(finger)
  else {
    fingers.delete(id)
    for (const view of views) view._letGo(id)
  }
  tell(finger, kind)
}

/** Beyond a slip the finger no longer taps: it scrolls. */
function drag(finger: Finger): void {
  const { touch, views } = finger
  let { dx, dy } = touch
  if (!finger.slipped) {
    dx = touch.x - touch.startX
    dy = touch.y - touch.startY
    if (Math.hypot(dx, dy) <= SLIP * screen.hostW) return
    finger.slipped = true
    // of a list in a list, the one that scrolls that way
    const isFlat = Math.abs(dx) > Math.abs(dy)
    finger.dragged = views.find(view => view._on && (isFlat ? view.horizontal : view.vertical)) ?? views[0] ?? null
  }
  const { dragged } = finger
  if (!dragged) return
  dragged._drag(touch.id, dx, dy)
  if (dragged.node !== touch.target) lose(finger)
}

/** From now on only those above the target hear the finger. */
function lose(finger: Finger): void {
  if (finger.lost) return
  const { path, touch } = finger
  finger.path = [touch.target]
  tell(finger, 'cancel')
  finger.path = path.filter(node => node !== touch.target)
  finger.lost = true
}

function tell({ path, touch, args, lost }: Finger, kind: TouchKind): void {
  const type = EVENTS[kind]
  for (const node of path) emit(node, type, true, args)
  if (lost) return
  emit(touch.target, type, false, args)
  for (const part of touch.target._parts) if (part._on) (part as Touchable)._touched?.(kind, touch)
}

/** The scene, the layers that lie over the target's own, and all from there down to the target. */
function hearers(target: Node): Node[] {
  const path: Node[] = []
  for (let node: Node | null = target; node; node = node.parent) path.unshift(node)
  const own = canvases.findIndex(canvas => path.includes(canvas.node))
  return [path[0]!, ...canvases.slice(own + 1).map(canvas => canvas.node), ...path.slice(1)]
}

/** A mouse's wheel, over the innermost list there that goes up and down. */
export function roll(x: number, y: number, by: number): void {
  for (let node = hit(x, y); node; node = node.parent) {
    const view = node.get(ScrollView)
    if (!view?._on || !view.vertical || !view.maxOffset.y) continue
    view.scrollTo(view.offset.x, view.offset.y + by)
    return
  }
}

// ── who takes a touch ──

/** The topmost node that takes a touch there. How visible it is plays no part. */
export function hit(x: number, y: number): Node | null {
  for (let i = canvases.length - 1; i >= 0; i--) {
    const found = topmost(canvases[i]!.node, x, y)
    if (found) return found
  }
  return null
}

function topmost(node: Node, x: number, y: number): Node | null {
  if (!node.active) return null
  for (const part of node._parts) if (part instanceof Mask && part._on && !isInside(node, x, y, part.round)) return null
  const { children } = node
  for (let i = children.length - 1; i >= 0; i--) {
    const found = topmost(children[i]!, x, y)
    if (found) return found
  }
  return takes(node, x, y) ? node : null
}

function takes(node: Node, x: number, y: number): boolean {
  let is = false
  if (node._ears) for (const ear of node._ears) is ||= ear.type.startsWith('touch') && !(ear.capture && isLayer(node))
  if (is) return isInside(node, x, y)
  for (const part of node._parts) {
    const control = part as Touchable
    if (part._on && control._takes && isInside(node, x, y) && control._takes(x, y)) return true
  }
  return false
}
/** A layer whose listeners only look on leaves the touch to the layers below. */
const isLayer = (node: Node) => canvases.some(canvas => canvas.node === node)
