import { type Class, Component, Label, type Node, nameOf, type Touch } from '#engine'
import { kv } from '#framework/kv'

/**
 * What every screen and popup is. `kv.ui.show` opens it and calls its `show`; closing, it either keeps its node for the
 * next time or destroys it, and tells the manager once.
 */
export class UIBase extends Component {
  dying = false // on its way out: the next show makes another one
  toldHide = false

  private _inited = false
  private initing: Promise<void> | null = null

  hasInited(): boolean {
    return this._inited
  }

  /** With false, the next show sets the view up anew. */
  setInited(inited: boolean): void {
    this._inited = inited
    this.initing = null
  }

  /** A view calls it first in its `show`. Two shows at the same time still set it up once. */
  async checkInit(): Promise<void> {
    if (this._inited) return
    const initing = this.initing ?? this.init()
    this.initing = initing
    try {
      await initing
      if (this.initing === initing) this._inited = true
    } finally {
      if (this.initing === initing) this.initing = null
    }
  }

  async init(): Promise<void> {}

  async show(..._args: any[]): Promise<any> {}

  async hide(..._args: any[]): Promise<any> {
    this.tellAfterHide()
  }

  tellAfterHide(): void {
    if (this.toldHide) return
    this.toldHide = true
    kv.ui.tellAfterHide(nameOf(this))
  }

  findChild(path: string, root: Node = this.node): Node | null {
    return root.find(path)
  }

  /** The child must be there: a wrong path is an error. */
  part(path: string): Node {
    const node = this.findChild(path)
    if (!node) throw new Error(`${this.node.path} has no ${path}`)
    return node
  }

  /**
   * Sets the text of a label. Where the layout gave it a text id, the values fill that text's places; else the first one
   * is the text.
   *
   *   this.write('Content/Level', hero.level)
   */
  write(path: string, ...values: unknown[]): void {
    const label = this.getChildComponent<Label & { configId?: string; setFormatString?(...values: unknown[]): void }>(
      path,
      Label,
    )
    if (label.configId) label.setFormatString!(...values)
    else label.text = `${values[0]}`
  }

  /** The child and its component must be there. */
  getChildComponent<T extends Component>(path: string, type: Class<T> | string): T {
    const component = this.findChild(path)?.get(type)
    if (!component)
      throw new Error(`${this.node.path} has no ${typeof type === 'string' ? type : type.name} at ${path}`)
    return component
  }

  /** An empty path is the view's own node. */
  setButtonHandlerByPath(path: string, handler: (touch: Touch) => void, receiver?: object, zoom?: number): void {
    const node = this.findChild(path)
    if (node) kv.ui.setButtonHandlerByNode(node, handler, receiver, zoom)
    else kv.error('bad node when setButtonHandlerByPath:', kv.util.getFullPath(this.node), path)
  }

  kill(): void {
    kv.util.safeDestroy(this.node)
    this.tellAfterHide()
  }

  markDying(dying = true): void {
    this.dying = dying
  }
}
