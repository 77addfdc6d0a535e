import { Component, type Node, type Prefab, register, ScrollView, type Vec3 } from '#engine'
import { notYet } from '../notYet'
import type { ListHandlers } from './ListHandlers'

export interface ItemRect {
  left: number
  right: number
  top: number
  bottom: number
  x: number
  y: number
  size: { w: number; h: number }
  col: number
  mod: number
}

/** A list that has nodes only for the items in view, however many there are. */
export class VirtualList extends Component {
  static override single = true
  static override needs = [ScrollView]

  useChildAsTemp = true
  prefab: Prefab | null = null
  hCenterify = false
  vCenterify = false
  snap = false
  snapTarget: Node | null = null
  snapTime = 0.23
  snapForceRatio = 0

  tempNode: Node | null = null
  scrollView: ScrollView | null = null

  init(_handlers: ListHandlers): void {
    notYet()
  }
  refresh(_count: number): void {
    notYet()
  }
  updateLayout(): void {
    notYet()
  }
  renderItems(_indexes: number[]): void {
    notYet()
  }
  renderAll(): void {
    notYet()
  }
  getItemPos(_index: number): ItemRect {
    return notYet()
  }
  getItemNode(_index: number): Node | null {
    return notYet()
  }
  getAllItemNodes(): Node[] {
    return notYet()
  }
  getDisplaying(): number[] {
    return notYet()
  }
  getItemIndex(_node: Node): number | null {
    return notYet()
  }
  getItemAmount(): number {
    return notYet()
  }
  getViewRect(): { left: number; right: number; top: number; bottom: number } {
    return notYet()
  }
  getPosInView(_world: Vec3): Vec3 {
    return notYet()
  }
  getSnapOffset(_index: number): { x: number; y: number } {
    return notYet()
  }
  scrollToContentOffset(_offset: { x: number; y: number }, _seconds = 0.3): void {
    notYet()
  }
  getCurPage(): number {
    return notYet()
  }
  scrollToItem(_index: number, _seconds = 0.3): void {
    notYet()
  }
}
register({ VirtualList })
