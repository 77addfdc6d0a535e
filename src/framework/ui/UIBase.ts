import { type Class, Component, type Node, type Touch } from '#engine'
import { notYet } from '../notYet'

/** What every screen and popup is. `kv.ui.show` calls `show`; a view that closes tells it once. */
export class UIBase extends Component {
  protected _inited = false
  dying = false
  toldHide = false

  hasInited(): boolean {
    return this._inited
  }
  setInited(inited: boolean): void {
    this._inited = inited
  }
  /** Runs `init` the first time; a view calls it first in its `show`. */
  checkInit(): Promise<void> {
    return notYet()
  }
  async init(): Promise<void> {}
  async show(..._args: any[]): Promise<any> {}
  async hide(..._args: any[]): Promise<any> {
    notYet()
  }
  tellAfterHide(): void {
    notYet()
  }
  findChild(_path: string, _root?: Node): Node | null {
    return notYet()
  }
  /** The child and its component must be there. */
  getChildComponent<T extends Component>(_path: string, _type: Class<T> | string): T {
    return notYet()
  }
  setButtonHandlerByPath(_path: string, _handler: (touch: Touch) => void, _receiver?: object, _zoom?: number): void {
    notYet()
  }
  kill(): void {
    notYet()
  }
  markDying(dying = true): void {
    this.dying = dying
  }
}
