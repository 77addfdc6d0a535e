import { clone } from './clone.ts'
import { bury, type Class, type Component, classOf, create } from './component.ts'
import { deafen, emit, type Listener, listen } from './events.ts'
import { settle, settleOne } from './hooks.ts'
import { type Rect, spoil, worldMatrix } from './matrix.ts'
import { Place } from './place.ts'
import { Changed, changes, enlist, mark } from './seam.ts'

/**
 * One thing in the scene: it has a place, children on top of it, and components that give it looks and behaviour.
 * The names with a _ are the engine's own.
 */
export class Node extends Place {
  _parent: Node | null = null
  _children: Node[] = []
  _parts: Component[] = []
  _ears: Listener[] | null = null
  _fit: (() => void) | null = null // a label whose text changed measures it when somebody asks for the size
  _shared = false // somebody holds the list of children
  _valid = true
  _leaving = false // it is being destroyed: hooks can't hang it up elsewhere
  _active = true
  _w = 0
  _h = 0
  _anchorX = 0.5
  _anchorY = 0.5
  _opacity = 255
  _fade = 1

  constructor(public name = '') {
    super()
  }

  // ── the tree ──

  get isValid(): boolean {
    return this._valid
  }
  get parent(): Node | null {
    return this._parent
  }
  /** Setting it makes this the last child there; local values stay. */
  set parent(to: Node | null) {
    if (!this._valid || (this._leaving && to) || this === scene) return
    for (let up = to; up; up = up._parent) if (up === this) throw new Error(`${this.path} can't go below itself`)
    const from = this._parent
    if (from === to && (!from || from._children.at(-1) === this)) return
    if (from) {
      const siblings = from.ownChildren()
      siblings.splice(siblings.indexOf(this), 1)
      mark(from, Changed.Children)
    }
    if (to) {
      to.ownChildren().push(this)
      mark(to, Changed.Children)
    }
    this._parent = to
    if (from !== to) {
      spoil(this)
      if (this._live && to?._live) mark(this, Changed.Moved)
    }
    if (changes.on) markGone(this, !!from && inScene(from), !!to && inScene(to))
    settle(this, false)
  }
  /** In drawing order, later ones on top. A change makes a new list. */
  get children(): readonly Node[] {
    this._shared = true
    return this._children
  }
  /** The list to change: a new one if somebody may hold the old one. */
  private ownChildren(): Node[] {
    if (this._shared) this._children = [...this._children]
    this._shared = false
    return this._children
  }
  /** The place among the siblings; set −1 for the last. */
  get index(): number {
    return this._parent ? this._parent._children.indexOf(this) : 0
  }
  set index(to: number) {
    const parent = this._parent
    if (!parent) return
    const last = parent._children.length - 1
    const now = this.index
    const next = to < 0 || to > last ? last : to
    if (next === now) return
    const siblings = parent.ownChildren()
    siblings.splice(now, 1)
    siblings.splice(next, 0, this)
    mark(parent, Changed.Children)
  }
  /** Its own switch. */
  get active(): boolean {
    return this._active
  }
  set active(on: boolean) {
    if (on === this._active) return
    this._active = on
    this.changed |= Changed.Shown
    settle(this, this === scene)
  }
  /** It and all above are active, up to the scene. */
  get activeInTree(): boolean {
    return this._live
  }
  /** '/Canvas/View/Home' */
  get path(): string {
    return this === scene ? '' : `${this._parent?.path ?? ''}/${this.name}`
  }

  /** 'Bottom/Hero', child by child; '' is the node itself, '..' goes up. */
  find(path: string): Node | null {
    let at: Node | null = this
    for (const name of path.split('/')) {
      if (!name) continue
      at = name === '..' ? at._parent : (at._children.find(n => n.name === name) ?? null)
      if (!at) return null
    }
    return at
  }
  /** Leaves its parent and lives on. */
  remove(): void {
    this.parent = null
  }
  /** Done when the call returns: hooks have run, and this and all below are invalid. */
  destroy(): void {
    if (!this._valid || this === scene) return
    this._leaving = true
    this.remove()
    if (!this._valid) return
    const all: Node[] = []
    const gather = (n: Node) => {
      all.push(n)
      n._children.forEach(gather)
    }
    gather(this)
    for (const n of all) {
      n._valid = false
      for (const c of n._parts) c._valid = false
    }
    for (const n of all) {
      for (const c of n._parts) bury(c)
      n.emit('destroyed')
      deafen(n)
    }
  }

  /** A copy without parent: see clone.ts for what comes along. */
  clone(): Node {
    return clone(this, Node)
  }

  // ── its size and how it shows ──

  get w(): number {
    this._fit?.()
    return this._w
  }
  set w(v: number) {
    this.setSize(v, this._h)
  }
  get h(): number {
    this._fit?.()
    return this._h
  }
  set h(v: number) {
    this.setSize(this._w, v)
  }
  setSize(w: number, h: number): void {
    if (w === this._w && h === this._h) return
    this._w = w
    this._h = h
    mark(this, Changed.Size)
    if (this._ears) this.emit('resize')
  }
  get anchorX(): number {
    return this._anchorX
  }
  set anchorX(v: number) {
    if (v === this._anchorX) return
    this._anchorX = v
    mark(this, Changed.Size)
  }
  get anchorY(): number {
    return this._anchorY
  }
  set anchorY(v: number) {
    if (v === this._anchorY) return
    this._anchorY = v
    mark(this, Changed.Size)
  }
  /** 0 to 255, times that of the nodes above. */
  get opacity(): number {
    return this._opacity
  }
  set opacity(v: number) {
    if (v === this._opacity) return
    this._opacity = v
    mark(this, Changed.Shown)
  }
  /** 0 to 1, a second such factor, for greying while opacity is tweened. */
  get fade(): number {
    return this._fade
  }
  set fade(v: number) {
    if (v === this._fade) return
    this._fade = v
    mark(this, Changed.Shown)
  }
  /** The box around its own w × h. */
  worldRect(): Rect {
    const { w, h, anchorX, anchorY } = this
    const m = worldMatrix(this)
    const middleX = w * (0.5 - anchorX)
    const middleY = h * (0.5 - anchorY)
    const halfW = (Math.abs(m[0]! * w) + Math.abs(m[4]! * h)) / 2
    const halfH = (Math.abs(m[1]! * w) + Math.abs(m[5]! * h)) / 2
    return {
      x: m[0]! * middleX + m[4]! * middleY + m[12]! - halfW,
      y: m[1]! * middleX + m[5]! * middleY + m[13]! - halfH,
      w: halfW * 2,
      h: halfH * 2,
    }
  }

  // ── its components; a class also finds its subclasses, a text is a registered name ──

  add<T extends Component>(c: (new () => T) | string): T {
    const cls = classOf(c) as (new () => T) & typeof Component
    if (!cls) throw new Error(`no component is named ${c}`)
    const present = cls.single && this.get<T>(cls)
    if (present) return present
    for (const needed of cls.needs) this.need(needed as new () => Component)
    const part = create<T>(cls, this)
    part._valid = this._valid
    this._parts.push(part)
    mark(this, Changed.Parts)
    settleOne(part)
    return part
  }
  get<T extends Component>(c: Class<T> | string): T | null {
    const cls = classOf(c)
    if (cls) for (const part of this._parts) if (part instanceof cls) return part as unknown as T
    return null
  }
  need<T extends Component>(c: (new () => T) | string): T {
    return this.get<T>(c) ?? this.add(c)
  }
  /** On this node, then below, depth first. */
  first<T extends Component>(c: Class<T> | string): T | null {
    const cls = classOf(c)
    if (!cls) return null
    const own = this.get<T>(cls)
    if (own) return own
    for (const child of this._children) {
      const found = child.first<T>(cls)
      if (found) return found
    }
    return null
  }
  all<T extends Component>(c: Class<T> | string, into: T[] = []): T[] {
    const cls = classOf(c)
    if (!cls) return into
    for (const part of this._parts) if (part instanceof cls) into.push(part as unknown as T)
    for (const child of this._children) child.all<T>(cls, into)
    return into
  }

  // ── its events ──

  on(type: string, fn: (...args: any[]) => void, capture = false): void {
    listen(this, type, fn, capture)
  }
  /** Without `fn`: all of that type. */
  off(type: string, fn?: (...args: any[]) => void): void {
    deafen(this, type, fn)
  }
  emit(type: string, ...args: unknown[]): void {
    emit(this, type, false, args)
  }
}

function inScene(node: Node): boolean {
  let top = node
  while (top._parent) top = top._parent
  return top === scene
}

function markGone(node: Node, was: boolean, is: boolean): void {
  if (is) node.changed &= ~Changed.Gone
  else if (was) {
    node.changed |= Changed.Gone
    enlist(node)
  }
}

/** The root of all that is shown. */
export const scene: Node = new Node('scene')
scene._live = true
