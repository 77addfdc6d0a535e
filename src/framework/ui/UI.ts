import {
  Button,
  type Class,
  type Component,
  clock,
  make,
  type Node,
  nameOf,
  type Prefab,
  scene,
  type Touch,
  tween,
} from '#engine'
import { kv } from '#framework/kv'
import { hooks } from '../hooks'
import { Showing, type ShowingRecord } from './Showing'
import type { UIBase } from './UIBase'

type ViewClass<V extends UIBase> = new () => V

const LAYERS = { view: 'Canvas/View', popup: 'Canvas/Popup', loading: 'Canvas/Loading', alert: 'Canvas/Alert' }
const ANIMATION = 0.3 // seconds
const SOON = 2 // seconds without a word while a view loads
const PATIENCE = 10 // seconds from there on
const NEAR = 60 // units between two taps of one finger: 5 mm on a phone
const REACTION = 0.25 // seconds in which nobody has seen yet that a view is gone

/** Seconds in which a second tap is still part of the first. */
export const DOUBLE_TAP = 0.4

/** Opens and closes views, knows which are showing, and binds buttons. */
export class UI {
  private readonly layers = new Map<string, Node>()
  private readonly showing = new Showing()
  /** A layer in which nothing opens for now: there `show` gives null. */
  barred: Node | null = null
  private era = 0
  private lastClick = { view: '', x: 0, y: 0, until: Number.NEGATIVE_INFINITY }

  /** No view opens that is still loading: its `show` gives null. */
  callOff(): void {
    this.era++
  }

  get view(): Node {
    return this.layer(LAYERS.view)
  }
  get popup(): Node {
    return this.layer(LAYERS.popup)
  }
  get loading(): Node {
    return this.layer(LAYERS.loading)
  }
  get alert(): Node {
    return this.layer(LAYERS.alert)
  }

  private layer(path: string): Node {
    const known = this.layers.get(path)
    if (known?.isValid) return known
    const node = scene.find(path)!
    this.layers.set(path, node)
    return node
  }

  // ── views ──

  /** Opens the view below the parent, or shows the one that stands there again; gives what its own `show` gives. */
  show<V extends UIBase>(
    parent: Node | null,
    path: string,
    view: ViewClass<V>,
    ...args: Parameters<V['show']>
  ): Promise<Awaited<ReturnType<V['show']>> | null>
  show(parent: Node | null, path: string, view: string, ...args: any[]): Promise<any>
  async show(parent: Node | null, path: string, view: ViewClass<UIBase> | string, ...args: any[]): Promise<any> {
    if (!parent || parent === this.barred) return null
    const name = typeof view === 'string' ? view : nameOf(view)
    const record = this.showing.count(name, parent.name)
    kv.event.emit(kv.event.BEFORE_UI_SHOW, record)

    let open = this.reuse(parent, view, name)
    const isComing = !open || open.toldHide
    if (!open) {
      const { era } = this
      const prefab = await loadView(path)
      if (!prefab || !parent.isValid || era !== this.era) {
        this.decShowingRef(name)
        if (!prefab) hooks.viewMissing(path)
        return null
      }
      // another show may have made it meanwhile
      open = this.reuse(parent, view, name)
      if (!open) {
        const node = make(prefab)
        open = node.need<UIBase>(view)
        node.parent = parent
      }
    }
    // a notice in the layers above leaves taps to what lies below
    if (isComing && (parent === this.view || parent === this.popup)) this.keepClick(DOUBLE_TAP)
    open.node.active = true
    open.node.index = -1
    open.toldHide = false
    return open.show(...args)
  }

  /** What a view is made of. Null when it doesn't come: the player hears that. */
  async load(path: string): Promise<Prefab | null> {
    const prefab = await loadView(path)
    if (!prefab) hooks.viewMissing(path)
    return prefab
  }

  /** The first such view below the parent, unless it is closing. One that still shows is counted already. */
  private reuse(parent: Node, view: ViewClass<UIBase> | string, name: string): UIBase | null {
    for (const child of parent.children) {
      const found = child.first<UIBase>(view)
      if (!found) continue
      if (found.dying) return null
      if (!found.toldHide) this.decShowingRef(name)
      return found
    }
    return null
  }

  async hide(parent: Node, view: ViewClass<UIBase> | string, ...args: any[]): Promise<any> {
    const open = parent.first<UIBase>(view)
    if (!open) return null
    const hiding = open.hide(...args)
    const isTold = open.toldHide // it may be shown again before the wait ends
    const result = await hiding
    if (!isTold) open.tellAfterHide()
    return result
  }

  kill(parent: Node, view: ViewClass<UIBase> | string): void {
    const open = parent.first<UIBase>(view)
    open?.kill()
    open?.tellAfterHide()
  }

  tellAfterHide(name: string): void {
    if (this.lastClick.view.endsWith(`/${name}`)) {
      this.lastClick.view = ''
      this.keepClick(REACTION)
    }
    const record = this.decShowingRef(name)
    if (record?.parentName === this.loading.name) this.keepClick(DOUBLE_TAP) // what it covered comes only now
    if (record) kv.event.emit(kv.event.AFTER_UI_HIDE, record)
  }

  decShowingRef(name: string): ShowingRecord | null {
    return this.showing.release(name)
  }

  /** Which views show whose first parent had that name. */
  getShowingByName(parentName: string): string[] {
    return this.showing.names(parentName)
  }

  getShowingByNode(parent: Node): string[] {
    return this.showing.names(parent.name)
  }

  getShowingByAny(): string[] {
    return this.showing.names()
  }

  // ── nodes ──

  activeNodeByPath(path: string, active: boolean): void {
    const node = scene.find(path)
    if (node) node.active = active
  }

  getChild(node: Node | null, path: string): Node | null {
    if (node?.isValid) return node.find(path)
    kv.error('invalid node in UI.getChild', path)
    return null
  }

  getComponent<T extends Component>(node: Node, type: Class<T> | string): T | null {
    return node.get(type)
  }

  getChildComponent<T extends Component>(node: Node | null, path: string, type: Class<T> | string): T | null {
    if (node?.isValid) return node.find(path)?.get(type) ?? null
    kv.error('invalid node in UI.getChildComponent', path, String(type))
    return null
  }

  /** Pops the node in, or out to nothing. Settles at the end, also when the node is destroyed on the way. */
  async simpleAnimate(node: Node, popIn: boolean, seconds?: number | null): Promise<void> {
    node.scale = popIn ? 0.1 : 1
    const target = popIn ? 1 : 0
    await tween(node)
      .to(seconds ?? ANIMATION, { scale: target }, popIn ? springOut : springBack)
      .start().done
  }

  // ── buttons ──

  /** The node's only click handler from now on. A zoom of 0 leaves its size alone. */
  setButtonHandlerByNode(
    node: Node | null,
    handler: (touch: Touch) => void,
    receiver?: object | null,
    zoom = 0.95,
  ): void {
    if (!node) throw new Error('empty node when setButtonHandler')
    if (!handler) throw new Error('empty handler when setButtonHandler')
    const button = node.need(Button)
    button.enabled = true
    button.interactable = true
    button.zoom = Math.max(0, zoom)
    node.off('click')
    node.on('click', touch => this.isMeant(node, touch) && handler.call(receiver ?? this, touch))
  }
  /** A tap at the same place again is not for another view that has just come under the finger. */
  private isMeant({ path }: Node, { x, y }: Touch): boolean {
    const { lastClick: last } = this
    const view = path.split('/', 4).join('/') // /Canvas/Popup/Dialog
    const isSecond = clock.time < last.until && Math.hypot(x - last.x, y - last.y) < NEAR
    if (isSecond && view !== last.view) return false
    this.lastClick = { view, x, y, until: clock.time + DOUBLE_TAP }
    return true
  }
  /** What lies at the place of the last click has changed, and the player can't have seen it yet. */
  private keepClick(seconds: number): void {
    this.lastClick.until = Math.max(this.lastClick.until, clock.time + seconds)
  }

  removeButtonHandlerByNode(node: Node): void {
    const button = node.get(Button)
    if (!button) return
    node.off('click')
    button.interactable = false
    button.enabled = false
  }

  /** For that many seconds no click gets through; 0 ends a block. A short block ends a longer one with it. */
  setGlobalBlock(seconds: number, toast = ''): void {
    const { alert } = this
    if (seconds <= 0) {
      this.removeButtonHandlerByNode(alert)
      return
    }
    this.setButtonHandlerByNode(alert, () => toast && hooks.showToast(toast), null, 0)
    kv.main.scheduleOnce(() => this.removeButtonHandlerByNode(alert), seconds)
  }
}

/** Null when it fails, or takes longer than a player waits who sees nothing happen. His next tap may find it loaded. */
async function loadView(path: string): Promise<Prefab | null> {
  const load = kv.res.aLoad(path, 'prefab')
  if (kv.res.get(path, 'prefab')) return load
  const within = (seconds: number) => Promise.race([load.then(prefab => ({ prefab })), kv.util.delay(seconds)])
  const soon = await within(SOON)
  if (soon) return soon.prefab
  if (hooks.isCovered()) return load
  hooks.viewLate(path)
  return (await within(PATIENCE))?.prefab ?? null
}

/** A little too far, and back. */
const springOut = (k: number) => (k - 1) ** 2 * (SPRING * (k - 1) + SPRING - 1) + 1
const springBack = (k: number) => k * k * (1.9527 * k - 0.9527)
const SPRING = 2.414
