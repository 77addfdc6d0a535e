// prototype that follows the written contract closely enough to play the documented example
import { make as build, type NodeData, setBase, short } from './jsx-runtime.ts'

export { at, element } from './jsx-runtime.ts'

const D = Math.PI / 180,
  names = new Map<string, any>()
export const register = (c: Record<string, any>) => {
  for (const k in c) {
    if (names.has(k)) throw new Error(`two classes named ${k}`)
    names.set(k, c[k])
  }
}
export const nameOf = (c: any): string => {
  const k = typeof c === 'function' ? c : c.constructor
  for (const [n, v] of names) if (v === k) return n
  throw new Error('a class without a name')
}
const cls = (c: any) => (typeof c === 'string' ? names.get(c) : c)
export const clock = { time: 0, dt: 0, frame: 0, ms: 0, now: () => clock.ms, wall: () => 1.7e12 + clock.ms }
export const host = {
  onErrors: [] as ((e: unknown) => void)[],
  onError(f: (e: unknown) => void) {
    host.onErrors.push(f)
  },
}
const safe = (f: () => void) => {
  try {
    f()
  } catch (e) {
    if (!host.onErrors.length) throw e
    for (const h of host.onErrors) h(e)
  }
}
interface Timer {
  c: any
  fn: () => void
  left: number
  every: number
  times: number
  frame: number
}
let timers: Timer[] = []
const on: any[] = [],
  fresh: any[] = []
export class Component {
  static order = 0
  static single = false
  static needs: any[] = []
  node!: Node
  isValid = true
  _e = true
  _load = false
  _on = false
  _start = false
  _off: (() => void)[] = []
  get enabled() {
    return this._e
  }
  set enabled(v) {
    if (v !== this._e) {
      this._e = v
      if (this.node) wake(this.node)
    }
  }
  schedule(fn: () => void, every: number, times = Infinity, delay = every) {
    timers.push({ c: this, fn, left: delay, every, times, frame: clock.frame })
  }
  scheduleOnce(fn: () => void, s: number) {
    this.schedule(fn, 0, 1, s)
  }
  unschedule(fn?: () => void) {
    timers = timers.filter(t => t.c !== this || (fn && t.fn !== fn))
  }
  listen(n: Node, t: string, fn: any, cap = false) {
    n.on(t, fn, cap)
    this._off.push(() => n.off(t, fn))
  }
  destroy() {
    if (!this.isValid) return
    sleep(this)
    this.isValid = false
    const a = this.node.comps
    a.splice(a.indexOf(this), 1)
    if (this._load) safe(() => (this as any).onDestroy?.())
    this.unschedule()
  }
}
setBase(Component)
const sleep = (c: any) => {
  if (c._on) {
    c._on = false
    on.splice(on.indexOf(c), 1)
    safe(() => c.onDisable?.())
    for (const f of c._off.splice(0)) f()
  }
}
function wake(n: Node) {
  const up: any[] = [],
    down: any[] = []
  const walk = (n: Node, a: boolean) => {
    a &&= n.active
    for (const c of n.comps) {
      if (a && c._e) {
        if (!c._on) up.push(c)
      } else if (c._on) down.push(c)
    }
    for (const k of n.children) walk(k, a)
  }
  walk(n, n === scene || !!n.parent?.activeInTree)
  const by = (a: any, b: any) => a.constructor.order - b.constructor.order
  for (const c of down.sort(by)) sleep(c)
  up.sort(by)
  const ok = (c: any) => c.isValid && c._e && c.node.activeInTree
  for (const c of up)
    if (!c._load && ok(c)) {
      c._load = true
      c._init?.()
      safe(() => c.onLoad?.())
    }
  for (const c of up)
    if (!c._on && ok(c)) {
      c._on = true
      on.push(c)
      if (!c._start) fresh.push(c)
      safe(() => c.onEnable?.())
    }
}
export class Node {
  isValid = true
  children: Node[] = []
  comps: any[] = []
  _p: Node | null = null
  _a = true
  x = 0
  y = 0
  z = 0
  rotX = 0
  rotY = 0
  rotZ = 0
  scaleX = 1
  scaleY = 1
  scaleZ = 1
  _w = 0
  _h = 0
  anchorX = 0.5
  anchorY = 0.5
  opacity = 255
  fade = 1
  ls: { t: string; fn: any; cap: boolean }[] = []
  constructor(public name = '') {}
  get parent() {
    return this._p
  }
  set parent(p) {
    if (p && !this.isValid) return
    const q = this._p
    if (q) q.children = q.children.filter(n => n !== this)
    this._p = p
    if (p) p.children = [...p.children, this]
    wake(this)
  }
  get index() {
    return this._p?.children.indexOf(this) ?? 0
  }
  set index(i) {
    const a = this._p!.children.filter(n => n !== this)
    a.splice(i < 0 ? a.length : i, 0, this)
    this._p!.children = a
  }
  get active() {
    return this._a
  }
  set active(v) {
    if (v !== this._a) {
      this._a = v
      wake(this)
    }
  }
  get activeInTree(): boolean {
    return this._a && this.isValid && (this === scene || !!this._p?.activeInTree)
  }
  get path(): string {
    return this === scene ? '' : (this._p?.path ?? '') + '/' + this.name
  }
  find(p: string): Node | null {
    let n: Node | null = this
    for (const s of p.split('/'))
      if (s === '..') n = n!._p
      else if (s) n = n?.children.find(c => c.name === s) ?? null
    return n
  }
  remove() {
    this.parent = null
  }
  destroy() {
    if (!this.isValid) return
    this.remove()
    const all: Node[] = []
    const w = (n: Node) => {
      all.push(n)
      n.children.forEach(w)
    }
    w(this)
    for (const n of all) {
      n.isValid = false
      for (const c of n.comps) c.isValid = false
    }
    for (const n of all) {
      for (const c of n.comps) {
        if (c._load) safe(() => c.onDestroy?.())
        c.unschedule()
      }
      n.emit('destroyed')
      n.ls = []
    }
  }
  get angle() {
    return this.rotZ
  }
  set angle(v) {
    this.rotZ = v
  }
  get scale() {
    return this.scaleX
  }
  set scale(v) {
    this.scaleX = this.scaleY = this.scaleZ = v
  }
  get w() {
    this.get<Label>(Label)?._fit()
    return this._w
  }
  set w(v) {
    if (v !== this._w) {
      this._w = v
      this.emit('resize')
    }
  }
  get h() {
    this.get<Label>(Label)?._fit()
    return this._h
  }
  set h(v) {
    if (v !== this._h) {
      this._h = v
      this.emit('resize')
    }
  }
  toWorld(p: any) {
    let { x, y } = p
    for (let n: Node | null = this; n; n = n._p) {
      const c = Math.cos(n.rotZ * D),
        s = Math.sin(n.rotZ * D),
        a = x * n.scaleX,
        b = y * n.scaleY
      x = a * c - b * s + n.x
      y = a * s + b * c + n.y
    }
    return { x, y, z: 0 }
  }
  toLocal(p: any): any {
    const q = this._p ? this._p.toLocal(p) : p,
      x = q.x - this.x,
      y = q.y - this.y,
      c = Math.cos(this.rotZ * D),
      s = Math.sin(this.rotZ * D)
    return { x: (x * c + y * s) / this.scaleX, y: (-x * s + y * c) / this.scaleY, z: 0 }
  }
  get worldPos() {
    return this.toWorld({ x: 0, y: 0 })
  }
  add(c: any): any {
    const k = cls(c)
    if (!k) throw new Error('no component ' + c)
    if (k.single) {
      const o = this.get(k)
      if (o) return o
    }
    for (const n of k.needs) this.need(n)
    const o = new k()
    o.node = this
    this.comps.push(o)
    if (this.activeInTree) wake(this)
    return o
  }
  get<T = any>(c: any): T | null {
    const k = cls(c)
    return k ? (this.comps.find(x => x instanceof k) ?? null) : null
  }
  need(c: any) {
    return this.get(c) ?? this.add(c)
  }
  first(c: any): any {
    const o = this.get(c)
    if (o) return o
    for (const k of this.children) {
      const f = k.first(c)
      if (f) return f
    }
    return null
  }
  all(c: any): any[] {
    const k = cls(c)
    return [...this.comps.filter(x => x instanceof k), ...this.children.flatMap(n => n.all(c))]
  }
  on(t: string, fn: any, cap = false) {
    this.ls.push({ t, fn, cap })
  }
  off(t: string, fn?: any) {
    this.ls = this.ls.filter(l => l.t !== t || (fn && l.fn !== fn))
  }
  emit(t: string, ...a: unknown[]) {
    for (const l of [...this.ls]) if (l.t === t && !l.cap) safe(() => l.fn(...a))
  }
}
export const scene = new Node('scene')
export const screen = { w: 750, h: 1334 }
export class Canvas extends Component {
  order = 1
  _init() {
    this.node.x = screen.w / 2
    this.node.y = screen.h / 2
    this.node.w = screen.w
    this.node.h = screen.h
  }
}
export class Sprite extends Component {
  frame = ''
  color = '#ffffff'
  alpha = 255
  grey = false
  slice = 0
  fill = 1
}
export class Block extends Component {}
export class Button extends Component {
  interactable = true
  zoom = 0.95
}
export class Label extends Component {
  text = ''
  size = 40
  outline = 0
  overflow = 'none'
  _was = ''
  _fit() {
    const k = this.text + this.size
    if (k === this._was || this.overflow !== 'none') return
    this._was = k
    let w = 0
    for (const c of this.text) w += c > '\u2e7f' ? this.size : this.size * 0.56
    this.node.w = w
    this.node.h = this.size * 1.3
  }
}
export class RichText extends Label {}
export class ScrollView extends Component {}
export class Mesh extends Component {}
export class Layout extends Component {
  type = 'none'
  gapX = 0
  gapY = 0
  padLeft = 0
  apply() {
    const k = this.node.children.filter(n => n.active)
    if (this.type === 'row') {
      let x = -this.node.w * this.node.anchorX + this.padLeft
      for (const n of k) {
        n.x = x + n.w * n.anchorX
        x += n.w + this.gapX
      }
    }
  }
}
register({ Canvas, Sprite, Block, Button, Label, RichText, ScrollView, Mesh, Layout })
Object.assign(short, { sprite: Sprite, label: Label, rich: RichText, button: Button, scroll: ScrollView, mesh: Mesh })
export const touches: { type: string; x: number; y: number }[] = []
let held: { n: Node; sx: number; sy: number } | null = null
const takes = (n: Node) =>
  n.comps.some(c => c._on && (c instanceof Block || (c instanceof Button && c.interactable))) ||
  n.ls.some(l => l.t.startsWith('touch'))
export const inside = (n: Node, x: number, y: number) => {
  const p = n.toLocal({ x, y })
  return (
    p.x >= -n.w * n.anchorX && p.x <= n.w * (1 - n.anchorX) && p.y >= -n.h * n.anchorY && p.y <= n.h * (1 - n.anchorY)
  )
}
export const hit = (x: number, y: number, n = scene): Node | null => {
  if (!n.active) return null
  for (let i = n.children.length - 1; i >= 0; i--) {
    const f = hit(x, y, n.children[i]!)
    if (f) return f
  }
  return takes(n) && inside(n, x, y) ? n : null
}
function touch(t: { type: string; x: number; y: number }) {
  if (t.type === 'touchstart') {
    const n = hit(t.x, t.y)
    held = n && { n, sx: t.x, sy: t.y }
  }
  if (!held) return
  const { n, sx, sy } = held,
    e = { id: 0, x: t.x, y: t.y, startX: sx, startY: sy, dx: 0, dy: 0, target: n }
  const up: Node[] = []
  for (let m: Node | null = n; m; m = m.parent) up.unshift(m)
  for (const m of up) for (const l of [...m.ls]) if (l.cap && l.t === t.type) l.fn(e)
  n.emit(t.type, e)
  if (t.type === 'touchend') {
    held = null
    if (n.isValid && n.get<Button>(Button)?.interactable && inside(n, t.x, t.y)) n.emit('click', e)
  }
}
export function frame(dt: number) {
  clock.frame++
  clock.dt = dt
  clock.time += dt
  clock.ms += dt * 1000
  for (const t of touches.splice(0)) safe(() => touch(t))
  const due: Timer[] = []
  for (const t of timers) if (t.frame < clock.frame && t.c._on && (t.left -= dt) <= 1e-9) due.push(t)
  for (const t of due.sort((a, b) => a.left - b.left))
    if (timers.includes(t)) {
      if (--t.times <= 0) timers.splice(timers.indexOf(t), 1)
      else t.left = Math.max(0, t.left + t.every)
      safe(t.fn)
    }
  for (const c of fresh.splice(0))
    if (c._on && !c._start) {
      c._start = true
      safe(() => c.start?.())
    }
  const run = [...on].sort((a, b) => a.constructor.order - b.constructor.order)
  for (const c of run) if (c._on && c._start) safe(() => c.update?.(dt))
  for (const c of run) if (c._on && c._start) safe(() => c.lateUpdate?.(dt))
  for (const l of scene.all(Layout)) if (l._on) l.apply()
}
let files: Record<string, () => Promise<any>> = {}
const done = new Map<string, any>()
export const pending = new Set<Promise<unknown>>()
export const make = (d: NodeData): Node => build(d, Node)
const plain = (p: string) => p.replace(/^.*\/(?=@)|^\//, '')
export const provide = (f: { prefabs: Record<string, () => Promise<unknown>> }) => {
  files = {}
  for (const k in f.prefabs) files[plain(k.slice('./prefabs/'.length, -4))] = f.prefabs[k]!
}
export const assets = {
  get(_k: 'prefab', p: string) {
    return done.get(plain(p)) ?? null
  },
  load(_k: 'prefab', path: string, f: (a: any, e?: Error) => void) {
    const p = plain(path)
    if (done.has(p)) return f(done.get(p))
    const go = files[p]
    const w: Promise<void> = (
      go
        ? go().then(m => {
            done.set(p, m.default)
            f(m.default)
          })
        : Promise.resolve().then(() => f(null, new Error(`no prefab ${p}`)))
    ).finally(() => pending.delete(w))
    pending.add(w)
  },
}
