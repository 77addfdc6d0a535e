import {
  Component,
  Layout,
  make,
  type Node,
  NodeStore,
  type Prefab,
  register,
  ScrollView,
  type Vec3,
  Widget,
} from '#engine'
import { kv } from '#framework/kv'
import { type Edges, type ItemRect, ListDirection, ListGeometry } from './ListGeometry'
import type { ListHandlers } from './ListHandlers'
import { Snapping } from './Snapping'

const SCROLL = 0.3 // seconds

/**
 * A list that has nodes only for the items in view, however many there are. The scroll view's content carries a
 * `Layout`, which only says how the items lie, and their template as its first child.
 */
export class VirtualList extends Component {
  static override single = true
  static override needs = [ScrollView]

  useChildAsTemp = true
  prefab: Prefab | null = null // the template otherwise
  hCenterify = false // short lists stand in the middle
  vCenterify = false
  snap = false // an item comes to rest on the target
  snapTarget: Node | null = null
  snapTime = 0.23 // seconds
  snapForceRatio = 0 // a drag over more than this share of the view always turns the page; 0 for never

  tempNode: Node | null = null
  scrollView: ScrollView | null = null

  private handlers: ListHandlers | null = null
  private geometry: ListGeometry | null = null
  private isSetUp = false
  private count = 0
  private begin = { x: 0, y: 0, w: 0, h: 0 } // where the content begins in the view, and the view's size for that
  private readonly store = new NodeStore()
  private readonly nodes = new Map<number, Node>() // by item
  private readonly indexes = new Map<Node, number>()
  private readonly shown = { from: 0, to: 0 }
  private readonly window: Edges = { left: 0, right: 0, top: 0, bottom: 0 }
  private readonly snapper = new Snapping(this)

  override onLoad(): void {
    this.setUp()
  }

  override onEnable(): void {
    const { node, snapper } = this
    this.listen(node, 'scrollstart', () => snapper.begin())
    this.listen(node, 'scroll', () => this.updateLayout())
    this.listen(node, 'scrollend', () => snapper.end())
    this.listen(node, 'touchstart', () => snapper.isFree && snapper.begin(), true)
    this.listen(node, 'touchend', () => snapper.isFree && snapper.end(), true)
    this.listen(node, 'resize', () => this.updateLayout())
    const view = this.scrollView?.content?.parent
    if (view) this.listen(view, 'resize', () => this.updateLayout())
  }

  override onDestroy(): void {
    this.store.clear()
    this.tempNode?.destroy()
  }

  init(handlers: ListHandlers): void {
    this.setUp()
    this.handlers = handlers
  }

  private setUp(): void {
    if (this.isSetUp) return
    this.isSetUp = true
    const scrollView = this.node.get(ScrollView)!
    const content = scrollView.content!
    const layout = content.get(Layout)
    this.scrollView = scrollView
    if (!layout) {
      kv.error('content上没有Layout组件:', this.node.name)
      return
    }
    this.tempNode = this.useChildAsTemp ? content.children[0]! : make(this.prefab!)
    for (const child of content.children) child.remove()
    layout.enabled = false

    content.parent!.get(Widget)?.align()
    const { isGrid, horizontal } = (this.geometry = new ListGeometry(layout, this.tempNode))
    // it grows away from where it begins
    if (isGrid || horizontal) content.anchorX = layout.rightToLeft ? 1 : 0
    if (isGrid || !horizontal) content.anchorY = layout.bottomToTop ? 0 : 1
    content.setPos(0, 0, 0)
    this.fitView()
  }

  /** The view has its size, or another one than before: the content begins at its edge again, scrolled as it was. */
  private fitView(): void {
    const { content, home, begin } = this
    const view = content.parent!
    if (view.w === begin.w && view.h === begin.h) return
    for (const i of this.getDisplaying().reverse()) this.recycle(this.nodes.get(i)!) // each gets its own node again
    content.w = view.w
    content.h = view.h
    content.setPos(content.x + home.x - begin.x, content.y + home.y - begin.y)
    this.begin = { ...home, w: view.w, h: view.h }
  }

  /** Fills the list anew: every visible item is rendered. */
  refresh(count: number): void {
    this.setUp()
    for (const node of this.getAllItemNodes().reverse()) this.recycle(node)
    this.count = count
    this.updateLayout()
  }

  /** Gives entering items a node and takes that of leaving ones; the others stay as they are. */
  updateLayout(): void {
    this.setUp()
    const { geometry, content, nodes, shown } = this
    if (!geometry) return
    this.fitView()
    geometry.measure(this.count, content, this.handlers, this.hCenterify, this.vCenterify)
    content.w = geometry.width
    content.h = geometry.height
    if (!geometry.isGrid) this.stayInside()
    geometry.inView(this.getViewRect(this.window), shown)
    for (const [i, node] of nodes) if (i < shown.from || i >= shown.to) this.recycle(node)
    for (let i = shown.from; i < shown.to; i++) if (!nodes.has(i)) this.enter(i)
  }

  private enter(i: number): void {
    const node = this.store.take() ?? this.tempNode!.clone()
    node.active = true
    this.nodes.set(i, node)
    this.indexes.set(node, i)
    node.parent = this.content
    this.geometry!.place(node, this.geometry!.rect(i))
    this.handlers?.onRender(node, i)
  }

  private recycle(node: Node): void {
    const index = this.indexes.get(node)
    if (index === undefined) return
    this.indexes.delete(node)
    this.nodes.delete(index)
    if (!node.isValid) return
    this.handlers?.onRecycle?.(node, index)
    this.store.put(node)
  }

  /** A list that got shorter comes back into view, unless it is on its way anyway. */
  private stayInside(): void {
    const { content, geometry, home } = this
    const { dragging, moving, maxOffset } = this.scrollView!
    if (dragging || moving) return
    const { x, y } = content
    if (geometry!.direction === ListDirection.L2R) content.x = Math.max(x, home.x - maxOffset.x)
    if (geometry!.direction === ListDirection.R2L) content.x = Math.min(x, home.x + maxOffset.x)
    if (geometry!.direction === ListDirection.T2B) content.y = Math.min(y, home.y + maxOffset.y)
    if (geometry!.direction === ListDirection.B2T) content.y = Math.max(y, home.y - maxOffset.y)
  }

  // ── items ──

  /** Those of them that are in view. */
  renderItems(indexes: number[]): void {
    for (const i of indexes) {
      const node = this.nodes.get(i)
      if (node) this.handlers?.onRender(node, i)
    }
  }

  renderAll(): void {
    this.renderItems(this.getDisplaying())
  }

  getItemPos(index: number): ItemRect {
    return this.geometry!.rect(index)
  }

  getItemNode(index: number): Node | null {
    return this.nodes.get(index) ?? null
  }

  getAllItemNodes(): Node[] {
    return [...this.content.children]
  }

  getDisplaying(): number[] {
    return [...this.nodes.keys()].sort((a, b) => a - b)
  }

  getItemIndex(node: Node): number | null {
    return this.indexes.get(node) ?? null
  }

  getItemAmount(): number {
    return this.count
  }

  // ── scrolling ──

  private get content(): Node {
    return this.scrollView!.content!
  }

  get direction(): ListDirection {
    return this.geometry?.direction ?? ListDirection.None
  }

  /** Where the content's anchor point stands while nothing is scrolled, in the view. */
  private get home(): { x: number; y: number } {
    const { content } = this
    const view = content.parent!
    return { x: view.w * (content.anchorX - view.anchorX), y: view.h * (content.anchorY - view.anchorY) }
  }

  /** The view as the content sees it. Both may stand in a popup that has yet to grow from nothing. */
  getViewRect(out: Edges = { left: 0, right: 0, top: 0, bottom: 0 }): Edges {
    const { content } = this
    const view = content.parent!
    out.left = (-view.w * view.anchorX - content.x) / content.scaleX
    out.bottom = (-view.h * view.anchorY - content.y) / content.scaleY
    out.right = out.left + view.w / content.scaleX
    out.top = out.bottom + view.h / content.scaleY
    return out
  }

  getPosInView(world: Vec3): Vec3 {
    return this.content.parent!.toLocal(world)
  }

  /** How far to scroll so that the item's middle is on the target, else on the view's leading edge. */
  getSnapOffset(index: number): { x: number; y: number } {
    const { left, right, top, bottom } = this.getItemPos(index)
    const { home } = this
    const target = this.snapTarget ? this.getPosInView(this.snapTarget.worldPos) : home
    return this.geometry!.horizontal
      ? { x: (left + right) / 2 - (target.x - home.x), y: 0 }
      : { x: 0, y: (top + bottom) / 2 - (target.y - home.y) }
  }

  scrollToContentOffset(offset: { x: number; y: number }, seconds = SCROLL): void {
    const scrollView = this.scrollView!
    scrollView.stop()
    const { x: maxX, y: maxY } = scrollView.maxOffset
    const { direction } = this
    const x = direction === ListDirection.R2L ? maxX + offset.x : offset.x
    const y = direction === ListDirection.T2B ? -offset.y : direction === ListDirection.B2T ? maxY - offset.y : offset.y
    scrollView.scrollTo(x, y, seconds)
    if (seconds <= 0) this.updateLayout()
  }

  scrollToItem(index: number, seconds = SCROLL): void {
    this.setUp()
    this.scrollToContentOffset(this.getSnapOffset(index), seconds)
  }

  /** On its way to the target. */
  get snapping(): boolean {
    return this.snapper.isSnapping
  }

  /** The displayed item nearest to the target. */
  getCurPage(): number {
    return this.snapper.nearest()
  }
}
register({ VirtualList })
