import { Component, register } from '../component.ts'
import type { Node } from '../node.ts'
import { type Follower, layouts, leave } from './follow.ts'
import { settings } from './settings.ts'

/** Places the active children in a row, a column or a grid, in the frame in which something changed. */
export class Layout extends Component implements Follower {
  declare type: 'none' | 'row' | 'column' | 'grid' // a row sets only x, a column only y
  declare padLeft: number
  declare padRight: number
  declare padTop: number
  declare padBottom: number
  declare gapX: number
  declare gapY: number
  declare rightToLeft: boolean
  declare bottomToTop: boolean
  declare byColumn: boolean // a grid fills one column after the other
  declare limit: 'none' | 'rows' | 'columns' // of a grid, to `count`; else as many as fit
  declare count: number
  declare resize: 'none' | 'node' | 'children' // what takes the size that fits the other

  _stale = true
  private _children: readonly Node[] = []
  private _sizes: number[] = [] // its own and the children's, as they were when it last placed them

  /** Now, also when disabled. */
  apply(): void {
    this.arrange()
    this.hasNews()
    this._stale = false
  }

  protected arrange(): void {
    const children = this.node.children.filter(child => child.active)
    if (this.type === 'row') this.row(children)
    else if (this.type === 'column') this.column(children)
    else if (this.type === 'grid') this.grid(children)
  }

  private row(children: Node[]): void {
    const { node, gapX, padLeft, padRight } = this
    const gaps = padLeft + padRight + gapX * Math.max(0, children.length - 1)
    if (this.resize === 'children') for (const child of children) child.w = (node.w - gaps) / children.length
    if (this.resize === 'node') node.w = children.reduce((sum, child) => sum + child.w, gaps)
    let at = this.rightToLeft ? padRight : padLeft
    for (const child of children) {
      this.putX(child, at, child.w)
      at += child.w + gapX
    }
  }
  private column(children: Node[]): void {
    const { node, gapY, padTop, padBottom } = this
    const gaps = padTop + padBottom + gapY * Math.max(0, children.length - 1)
    if (this.resize === 'children') for (const child of children) child.h = (node.h - gaps) / children.length
    if (this.resize === 'node') node.h = children.reduce((sum, child) => sum + child.h, gaps)
    let at = this.bottomToTop ? padBottom : padTop
    for (const child of children) {
      this.putY(child, at, child.h)
      at += child.h + gapY
    }
  }

  /** All cells are as large as the largest child. */
  private grid(children: Node[]): void {
    const { node, padLeft, padRight, padTop, padBottom, gapX, gapY, byColumn } = this
    if (!children.length) return
    let w = Math.max(...children.map(child => child.w))
    let h = Math.max(...children.map(child => child.h))
    const line = this.lineLength(children.length, w, h)
    const lines = Math.ceil(children.length / line)
    const across = Math.min(line, children.length)
    const columns = byColumn ? lines : across
    const rows = byColumn ? across : lines
    if (this.resize === 'children') {
      w = (node.w - padLeft - padRight + gapX) / columns - gapX
      h = (node.h - padTop - padBottom + gapY) / rows - gapY
      for (const child of children) child.setSize(w, h)
    } else if (this.resize === 'node') {
      // how many fit into a line follows from the node's length in that direction
      const isLimited = this.limit !== 'none'
      if (byColumn || isLimited) node.w = padLeft + padRight + columns * (w + gapX) - gapX
      if (!byColumn || isLimited) node.h = padTop + padBottom + rows * (h + gapY) - gapY
    }
    children.forEach((child, i) => {
      const [along, next] = [i % line, Math.floor(i / line)]
      this.putX(child, (this.rightToLeft ? padRight : padLeft) + (byColumn ? next : along) * (w + gapX), w)
      this.putY(child, (this.bottomToTop ? padBottom : padTop) + (byColumn ? along : next) * (h + gapY), h)
    })
  }
  private lineLength(children: number, w: number, h: number): number {
    const { node, padLeft, padRight, padTop, padBottom, gapX, gapY, byColumn, limit, count } = this
    if (limit === 'none' || count < 1) {
      const fitting = byColumn
        ? (node.h - padTop - padBottom + gapY) / (h + gapY)
        : (node.w - padLeft - padRight + gapX) / (w + gapX)
      return Math.max(1, Math.floor(fitting + 1e-6) || 1)
    }
    return (limit === 'rows') === byColumn ? count : Math.ceil(children / count)
  }

  /** `at`: how far the room for the child begins from the edge where the layout begins. */
  private putX(child: Node, at: number, room: number): void {
    const { w, anchorX } = this.node
    const left = at + (room - child.w) / 2
    child.x = this.rightToLeft
      ? w * (1 - anchorX) - left - child.w * (1 - child.anchorX)
      : left + child.w * child.anchorX - w * anchorX
  }
  private putY(child: Node, at: number, room: number): void {
    const { h, anchorY } = this.node
    const top = at + (room - child.h) / 2
    child.y = this.bottomToTop
      ? top + child.h * child.anchorY - h * anchorY
      : h * (1 - anchorY) - top - child.h * (1 - child.anchorY)
  }

  /** Whether sizes or children are other than when it was asked last. */
  private hasNews(): boolean {
    const { node } = this
    let isNew = node.children !== this._children
    this._children = node.children
    if (this.isOther(0, node.w)) isNew = true
    if (this.isOther(1, node.h)) isNew = true
    let i = 2
    for (const child of node.children) {
      if (this.isOther(i++, child.active ? child.w : -1)) isNew = true
      if (this.isOther(i++, child.active ? child.h : -1)) isNew = true
    }
    return isNew
  }
  private isOther(i: number, size: number): boolean {
    const other = this._sizes[i] !== size
    this._sizes[i] = size
    return other
  }
  _follow(): boolean {
    if (!this.hasNews() && !this._stale) return false
    this.apply()
    return true
  }
  override _wake(): void {
    this._stale = true
    layouts.push(this)
  }
  override _sleep(): void {
    leave(layouts, this)
  }
}

settings(
  Layout,
  {
    type: 'none',
    padLeft: 0,
    padRight: 0,
    padTop: 0,
    padBottom: 0,
    gapX: 0,
    gapY: 0,
    rightToLeft: false,
    bottomToTop: false,
    byColumn: false,
    limit: 'none',
    count: 0,
    resize: 'none',
  },
  layout => {
    layout._stale = true
  },
)
register({ Layout })
