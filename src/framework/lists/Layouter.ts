import { Component, Layout, make, type Node, NodeStore, type Prefab, register } from '#engine'
import { kv } from '#framework/kv'
import type { ListHandlers } from './ListHandlers'

/**
 * Fills a node with one copy of its first child for each item. Its `Layout` places them whenever the items change, and
 * rests in between, so items that change their size later need an `updateLayout`.
 */
export class Layouter extends Component {
  static override single = true

  isNode = true // the first child is the template, else `prefab`
  prefab: Prefab | null = null
  data: any = null // free for whoever fills the list

  private _nodes: Node[] = []
  private template: Node | null = null
  private layout: Layout | null = null
  private handlers: ListHandlers | null = null
  private isSetUp = false
  private readonly store = new NodeStore()
  private readonly indexes = new WeakMap<Node, number>()

  override onLoad(): void {
    this.setUp()
  }

  override onEnable(): void {
    this.updateLayout()
  }

  override onDestroy(): void {
    this.store.clear()
    this.template?.destroy()
  }

  init(handlers: ListHandlers): void {
    if (!handlers?.onRender) {
      kv.error('bad handler when init layouter:', this.node.name)
      return
    }
    this.setUp()
    this.handlers = handlers
  }

  private setUp(): void {
    if (this.isSetUp) return
    this.isSetUp = true
    this.layout = this.node.get(Layout)
    if (this.layout) this.layout.enabled = false
    this.template = this.isNode ? (this.node.children[0] ?? null) : make(this.prefab!)
    for (const child of this.node.children) child.remove()
  }

  /** Makes all items anew and renders them. */
  refresh(count: number): void {
    this.setUp()
    for (const node of this._nodes.reverse()) {
      this.handlers?.onRecycle?.(node, this.getItemIndex(node))
      this.store.put(node)
    }
    this._nodes = []
    for (let i = 0; i < count; i++) this._nodes.push(this.create(i))
    this.updateLayout()
    this.renderAll()
  }

  private create(index: number): Node {
    const node = this.store.take() ?? this.template!.clone()
    node.active = true
    this.setItemIndex(node, index)
    node.parent = this.node
    return node
  }

  /** Places the items by their index, and leaves them drawn in the order in which they were. */
  updateLayout(): void {
    const drawn = this._nodes.toSorted((a, b) => a.index - b.index)
    const isMixed = drawn.some((node, i) => node !== this._nodes[i])
    if (isMixed) for (const node of this._nodes) node.index = -1
    if (!this.node.activeInTree) return
    this.layout?.apply()
    if (isMixed) for (const node of drawn) node.index = -1
  }

  addItem(): void {
    this.insertItem(this._nodes.length)
  }

  insertItem(index: number): void {
    const node = this.create(index)
    this._nodes.splice(index, 0, node)
    this.countAgain()
    this.handlers?.onRender(node, index)
  }

  /** `onRecycle` hears nothing of it. */
  removeItem(index: number): void {
    const node = this.getItemNode(index)
    if (!node) return
    this.store.put(node)
    this._nodes.splice(index, 1)
    this.countAgain()
  }

  private countAgain(): void {
    this._nodes.forEach((node, i) => this.setItemIndex(node, i))
    this.updateLayout()
  }

  // ── items ──

  getTemplateNode(): Node | null {
    return this.template
  }

  getItemAmount(): number {
    return this._nodes.length
  }

  getItemIndex(node: Node): number {
    return this.indexes.get(node) ?? -1
  }

  setItemIndex(node: Node, index: number): void {
    this.indexes.set(node, index)
  }

  /** The list itself: who changes it changes the items. */
  getAllItemNodes(): Node[] {
    return this._nodes
  }

  getItemNode(index: number): Node | null {
    return this._nodes[index] ?? null
  }

  updateItem(index: number): void {
    const node = this.getItemNode(index)
    if (node) this.handlers?.onRender(node, index)
  }

  renderByIndex(index: number): void {
    this.updateItem(index)
  }

  renderByNode(node: Node): void {
    this.handlers?.onRender(node, this.getItemIndex(node))
  }

  renderAll(): void {
    for (const node of this._nodes) this.renderByNode(node)
  }
}
register({ Layouter })
