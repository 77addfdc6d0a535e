import { Component, type Node, type Prefab, register } from '#engine'
import { notYet } from '../notYet'
import type { ListHandlers } from './ListHandlers'

/** Fills a node with one copy of its first child for each item. */
export class Layouter extends Component {
  static override single = true

  isNode = true
  prefab: Prefab | null = null
  data: any = null // free for whoever fills the list

  init(_handlers: ListHandlers): void {
    notYet()
  }
  refresh(_count: number): void {
    notYet()
  }
  getTemplateNode(): Node | null {
    return notYet()
  }
  getItemAmount(): number {
    return notYet()
  }
  getItemIndex(_node: Node): number {
    return notYet()
  }
  setItemIndex(_node: Node, _index: number): void {
    notYet()
  }
  /** The list itself. */
  getAllItemNodes(): Node[] {
    return notYet()
  }
  getItemNode(_index: number): Node | null {
    return notYet()
  }
  updateItem(_index: number): void {
    notYet()
  }
  renderByIndex(_index: number): void {
    notYet()
  }
  renderByNode(_node: Node): void {
    notYet()
  }
  renderAll(): void {
    notYet()
  }
  updateLayout(): void {
    notYet()
  }
  removeItem(_index: number): void {
    notYet()
  }
  addItem(): void {
    notYet()
  }
  insertItem(_index: number): void {
    notYet()
  }
}
register({ Layouter })
