import type { Class, Component, Node, Touch } from '#engine'
import { notYet } from '../notYet'
import type { UIBase } from './UIBase'

export interface ShowingRecord {
  name: string
  parentName: string
  cnt: number
}

type ViewClass<V extends UIBase> = new () => V

/** Opens and closes views, knows which are showing, and binds buttons. */
export class UI {
  get view(): Node {
    return notYet()
  }
  get popup(): Node {
    return notYet()
  }
  get loading(): Node {
    return notYet()
  }
  get alert(): Node {
    return notYet()
  }
  /** Opens the view below the parent, or shows the one that stands there again; gives what its own `show` gives. */
  show<V extends UIBase>(
    parent: Node | null,
    path: string,
    view: ViewClass<V>,
    ...args: Parameters<V['show']>
  ): Promise<Awaited<ReturnType<V['show']>> | null>
  show(parent: Node | null, path: string, view: string, ...args: any[]): Promise<any>
  show(_parent: Node | null, _path: string, _view: ViewClass<UIBase> | string, ..._args: any[]): Promise<any> {
    return notYet()
  }
  hide(_parent: Node, _view: ViewClass<UIBase> | string, ..._args: any[]): Promise<any> {
    return notYet()
  }
  kill(_parent: Node, _view: ViewClass<UIBase> | string): void {
    notYet()
  }
  tellAfterHide(_name: string): void {
    notYet()
  }
  decShowingRef(_name: string): ShowingRecord | null {
    return notYet()
  }
  getShowingByName(_parentName: string): string[] {
    return notYet()
  }
  getShowingByNode(_parent: Node): string[] {
    return notYet()
  }
  getShowingByAny(): string[] {
    return notYet()
  }
  activeNodeByPath(_path: string, _active: boolean): void {
    notYet()
  }
  /** The node's only click handler from now on. A zoom of 0 leaves its size alone. */
  setButtonHandlerByNode(
    _node: Node | null,
    _handler: (touch: Touch) => void,
    _receiver?: object | null,
    _zoom = 0.95,
  ): void {
    notYet()
  }
  removeButtonHandlerByNode(_node: Node): void {
    notYet()
  }
  simpleAnimate(_node: Node, _popIn: boolean, _seconds?: number | null): Promise<void> {
    return notYet()
  }
  getChild(_node: Node | null, _path: string): Node | null {
    return notYet()
  }
  getComponent<T extends Component>(_node: Node, _type: Class<T> | string): T | null {
    return notYet()
  }
  getChildComponent<T extends Component>(_node: Node | null, _path: string, _type: Class<T> | string): T | null {
    return notYet()
  }
  /** For that many seconds no click gets through. */
  setGlobalBlock(_seconds: number, _toast = ''): void {
    notYet()
  }
}
