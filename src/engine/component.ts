import { type Listener, listen, unlisten } from './events.ts'
import { settleOne, switchOff } from './hooks.ts'
import { failed } from './host.ts'
import type { Node } from './node.ts'
import { Changed, mark } from './seam.ts'
import { addTimer, dropTimers } from './timers.ts'

export type Class<T = Component> = abstract new () => T

const byName = new Map<string, Class>()
const names = new Map<Function, string>()

/** Gives classes the names by which texts and data find them. A name in use is an error. */
export function register(classes: Record<string, Class>): void {
  for (const [name, cls] of Object.entries(classes)) {
    if (byName.has(name)) throw new Error(`two classes are named ${name}`)
    byName.set(name, cls)
    names.set(cls, name)
  }
}

export function nameOf(of: Class | Component): string {
  const cls = typeof of === 'function' ? of : of.constructor
  const name = names.get(cls)
  if (!name) throw new Error(`the class ${cls.name} is not registered`)
  return name
}

/** Undefined for a name that nobody has registered yet. */
export function classOf(c: Class<any> | string): Class<any> | undefined {
  return typeof c === 'string' ? byName.get(c) : c
}

let engineClasses = new Set<Function>()

/** All registered so far are the engine's: clones copy their settings as they are. */
export function engineEnds(): void {
  engineClasses = new Set(names.keys())
}

/** The class itself or the nearest one above it that is the engine's; null for one that is all the game's. */
export function engineClassOf(c: Component): (new () => Component) | null {
  let cls = c.constructor
  while (cls !== Component) {
    if (engineClasses.has(cls)) return cls as new () => Component
    cls = Object.getPrototypeOf(cls)
  }
  return null
}

/** The node for which a component is just being made. */
let home: Node | null = null

/** Makes a component without waking it. */
export function create<T extends Component>(cls: new () => T, node: Node): T {
  const before = home
  home = node
  try {
    return new cls()
  } finally {
    home = before
  }
}

/** What a node can do. The names with a _ are the engine's own. */
export abstract class Component {
  static order = 0 // smaller ones run first
  static single = false // at most one on a node: add gives the present one
  static needs: Class<any>[] = [] // added first when missing
  static ownData = false // objects among its settings are copied for each one, which changes them
  readonly node: Node = home!

  onLoad?(): void // once, when first active in the tree
  onEnable?(): void
  start?(): void // once, before the first update
  update?(dt: number): void
  lateUpdate?(dt: number): void
  onDisable?(): void
  onDestroy?(): void // only if onLoad ran

  /** Classes of the engine use these two and leave the hooks above to their subclasses. */
  _wake?(): void // before onEnable
  _sleep?(): void // after onDisable

  _valid = true
  _enabled = true
  _loaded = false
  _on = false // enabled, and active in the tree
  _started = false
  _serial = 0 // how many were switched on before
  _ears: Listener[] | null = null // until it is switched off
  _given: object | null = null // the settings that its prefab made

  get isValid(): boolean {
    return this._valid
  }
  get enabled(): boolean {
    return this._enabled
  }
  set enabled(on: boolean) {
    if (on === this._enabled) return
    this._enabled = on
    mark(this.node, Changed.Parts)
    settleOne(this)
  }

  destroy(): void {
    if (!this._valid) return
    this._enabled = false
    switchOff(this)
    if (!this._valid) return
    this._valid = false
    switchOff(this) // a hook may have switched it on again
    const parts = this.node._parts
    parts.splice(parts.indexOf(this), 1)
    mark(this.node, Changed.Parts)
    bury(this)
  }

  /** `delay`: seconds before the first call, else `every`. */
  schedule(fn: () => void, every: number, times = Number.POSITIVE_INFINITY, delay = every): void {
    addTimer(this, fn, delay, every, times)
  }
  scheduleOnce(fn: () => void, seconds: number): void {
    addTimer(this, fn, seconds, 0, 1)
  }
  /** Without `fn`: all timers of this component. */
  unschedule(fn?: () => void): void {
    dropTimers(this, fn)
  }

  /** Listens until this component is switched off: call it in `onEnable`. */
  listen(node: Node, type: string, fn: (...args: any[]) => void, capture = false): void {
    const ear = listen(node, type, fn, capture)
    if (this._ears) this._ears.push(ear)
    else this._ears = [ear]
  }
}

/** The last that happens to a component. */
export function bury(c: Component): void {
  if (c._ears) for (const ear of c._ears.splice(0)) unlisten(ear)
  if (!c._loaded || !c.onDestroy) return
  try {
    c.onDestroy()
  } catch (e) {
    failed(e)
  }
}
