import { steps } from './clock.ts'
import type { Component } from './component.ts'
import { unlisten } from './events.ts'
import { failed } from './host.ts'
import type { Node } from './node.ts'
import { Changed, enlist } from './seam.ts'

// Hooks run inside the call that switched something. Any of them may switch more, so each
// step asks again whether it still applies.

const orderOf = (c: Component): number => (c.constructor as typeof Component).order
const byOrder = (a: Component, b: Component) => orderOf(a) - orderOf(b) || a._serial - b._serial
const belongsOn = (c: Component) => c._valid && c._enabled && c.node._live

/** After a node was moved or switched: runs the hooks of all for whom that changes something. */
export function settle(top: Node, root: boolean): void {
  const live = top._valid && top._active && (root || !!top._parent?._live)
  if (live === top._live) return
  const found: Component[] = []
  if (live) wake(top, found)
  else sleep(top, found)
  top.changed |= Changed.Shown
  enlist(top)
  if (!found.length) return
  if (found.some(c => orderOf(c) !== 0)) found.sort((a, b) => orderOf(a) - orderOf(b))
  if (live) switchOn(found)
  else for (const c of found) if (!belongsOn(c)) switchOff(c)
}

/** After one component was added, enabled or disabled. */
export function settleOne(c: Component): void {
  if (belongsOn(c)) switchOn([c])
  else switchOff(c)
}

function wake(node: Node, found: Component[]): void {
  node._live = true
  enlist(node)
  for (const c of node._parts) if (c._enabled) found.push(c)
  for (const child of node._children) {
    if (child._active) wake(child, found)
    else if (child.view && child.changed & Changed.Shown) enlist(child) // switched off while out of sight
  }
}

function sleep(node: Node, found: Component[]): void {
  node._live = false
  for (const c of node._parts) if (c._on) found.push(c)
  for (const child of node._children) if (child._live) sleep(child, found)
}

function switchOn(found: Component[]): void {
  for (const c of found) {
    if (c._loaded || !belongsOn(c)) continue
    c._loaded = true
    if (c.onLoad) call(c, c.onLoad)
  }
  for (const c of found) {
    if (c._on || !belongsOn(c)) continue
    c._on = true
    c._serial = ++serial
    if (c.start || c.update || c.lateUpdate) fresh.push(c)
    if (c.update) updating.add(c)
    if (c.lateUpdate) updatingLate.add(c)
    if (c._wake) call(c, c._wake)
    if (c._on && c.onEnable) call(c, c.onEnable)
  }
}

export function switchOff(c: Component): void {
  if (!c._on) return
  c._on = false
  if (c.update) updating.remove(c)
  if (c.lateUpdate) updatingLate.remove(c)
  if (c.onDisable) call(c, c.onDisable)
  if (c._sleep) call(c, c._sleep)
  if (c._ears) for (const ear of c._ears.splice(0)) unlisten(ear)
}

function call(c: Component, hook: () => void): void {
  try {
    hook.call(c)
  } catch (e) {
    failed(e)
  }
}

/** Those with one of the two frame hooks, in the order in which they run. */
class Roll {
  private rows: (Component | null)[] = []
  private late: Component[] = [] // came while the others run
  private running = false
  private holes = false

  add(c: Component): void {
    if (this.running) {
      this.late.push(c)
      return
    }
    let at = this.rows.length
    while (at > 0 && byOrder(this.rows[at - 1]!, c) > 0) at--
    this.rows.splice(at, 0, c)
  }

  remove(c: Component): void {
    const at = this.rows.indexOf(c)
    if (at < 0) this.late = this.late.filter(other => other !== c)
    else if (this.running) {
      this.rows[at] = null
      this.holes = true
    } else this.rows.splice(at, 1)
  }

  run(hook: 'update' | 'lateUpdate', dt: number): void {
    this.running = true
    for (const c of this.rows) {
      if (!c?._started) continue
      try {
        c[hook]!(dt)
      } catch (e) {
        failed(e)
      }
    }
    this.running = false
    if (this.holes) this.rows = this.rows.filter(c => c)
    this.holes = false
    if (this.late.length) for (const c of this.late.splice(0)) this.add(c)
  }
}

let serial = 0
let fresh: Component[] = []
const updating = new Roll()
const updatingLate = new Roll()

/** Starting may bring new ones, which start at once too. */
function startFresh(): void {
  while (fresh.length) {
    const now = fresh.sort(byOrder)
    fresh = []
    for (const c of now) {
      if (!c._on || c._started) continue
      c._started = true
      if (c.start) call(c, c.start)
    }
  }
}

steps.start = startFresh
steps.update = dt => updating.run('update', dt)
steps.lateUpdate = dt => {
  startFresh()
  updatingLate.run('lateUpdate', dt)
}
