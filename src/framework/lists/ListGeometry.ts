import type { Layout, Node } from '#engine'
import type { ListHandlers } from './ListHandlers'

export enum ListDirection {
  None = 0,
  L2R = 1,
  R2L = 2,
  T2B = 3,
  B2T = 4,
}

export interface Edges {
  left: number
  right: number
  top: number
  bottom: number
}

/** Where one item lies, seen from the content's anchor point. A row has no top and bottom, a column no sides. */
export interface ItemRect extends Edges {
  x: number // leading edge along the list, the template's place across it; in a grid the cell's anchor point
  y: number
  size: { w: number; h: number }
  col: number // its line in a grid, and its place in that line
  mod: number
}

/** One direction of a list. All is counted outward, from the content's leading edge. */
interface Axis {
  sign: 1 | -1 // of the coordinates on the way outward
  near: number // before the first item
  size: number // of an item, unless each has its own
  gap: number
}

/**
 * Where the items of a list lie. Nothing is kept for the single item unless each has a size of its own, so that a list
 * of thousands costs as much as one of ten.
 */
export class ListGeometry {
  readonly direction: ListDirection
  readonly isGrid: boolean
  readonly horizontal: boolean // the way it scrolls
  width = 0 // of the content, paddings included
  height = 0
  private count = 0
  private perLine = 1
  private x: Axis = { sign: 1, near: 0, size: 0, gap: 0 }
  private y: Axis = { ...this.x, sign: -1 }
  private readonly starts: number[] = [] // of items with sizes of their own
  private readonly sizes: { w: number; h: number }[] = []

  constructor(
    private readonly layout: Layout,
    private readonly template: Node,
  ) {
    const { type, byColumn, rightToLeft, bottomToTop } = layout
    this.isGrid = type === 'grid'
    this.horizontal = type === 'row' || (this.isGrid && byColumn)
    if (type === 'none') this.direction = ListDirection.None
    else if (this.horizontal) this.direction = rightToLeft ? ListDirection.R2L : ListDirection.L2R
    else this.direction = bottomToTop ? ListDirection.B2T : ListDirection.T2B
  }

  /** Takes count and sizes anew. What is shorter than the view stands in its middle, if wanted. */
  measure(count: number, content: Node, handlers: ListHandlers | null, centreX: boolean, centreY: boolean): void {
    const { layout, template, isGrid, horizontal } = this
    const { padLeft, padRight, padTop, padBottom, gapX, gapY, rightToLeft, bottomToTop } = layout
    const view = content.parent!
    const x: Axis = (this.x = { sign: 1, near: padLeft, size: template.w, gap: gapX })
    const y: Axis = (this.y = { sign: -1, near: padTop, size: template.h, gap: gapY })
    if (rightToLeft) Object.assign(x, { sign: -1, near: padRight })
    if (bottomToTop) Object.assign(y, { sign: 1, near: padBottom })
    const [along, across] = horizontal ? [x, y] : [y, x]
    const padX = padLeft + padRight
    const padY = padTop + padBottom
    this.count = count
    this.starts.length = this.sizes.length = 0

    if (isGrid) {
      const fit = ((horizontal ? view.h - padY : view.w - padX) + across.gap) / (across.size + across.gap)
      this.perLine = Math.max(1, Math.floor(layout.limit === 'none' ? fit : layout.count))
    }
    const { perLine } = this
    const length =
      handlers?.onGetSize && !isGrid ? this.measureEach(handlers, along) : extent(Math.ceil(count / perLine), along)
    const breadth = isGrid ? extent(Math.min(count, perLine), across) : horizontal ? content.h : content.w
    const [w, h] = horizontal ? [length, breadth] : [breadth, length]

    // an empty list keeps the padding at its far end
    const paddings = (horizontal ? padX : padY) - (count ? 0 : along.near)
    this.width = horizontal ? w + paddings : content.w
    this.height = horizontal ? content.h : h + paddings
    if (centreX && w < view.w) {
      x.near = (view.w - w) / 2
      this.width = view.w
    }
    if (centreY && h < view.h) {
      y.near = (view.h - h) / 2
      this.height = view.h
    }
  }

  private measureEach(handlers: ListHandlers, { gap }: Axis): number {
    let at = 0
    for (let i = 0; i < this.count; i++) {
      const size = handlers.onGetSize!(i)
      this.sizes.push(size)
      this.starts.push(at)
      at += (this.horizontal ? size.w : size.h) + gap
    }
    return Math.max(0, at - gap)
  }

  /** Which items are in view: from the first up to, but without, the second. */
  inView(view: Edges, out: { from: number; to: number }): void {
    const { direction, horizontal, starts, sizes, perLine, count, isGrid } = this
    out.from = out.to = 0
    if (direction === ListDirection.None || !count) return
    const { sign, near, size, gap } = horizontal ? this.x : this.y
    const low = horizontal ? view.left : view.bottom
    const high = horizontal ? view.right : view.top
    const begin = (sign > 0 ? low : -high) - near
    const end = (sign > 0 ? high : -low) - near
    if (starts.length) {
      const length = (i: number) => (horizontal ? sizes[i]!.w : sizes[i]!.h)
      while (out.from < count && starts[out.from]! + length(out.from) <= begin) out.from++
      out.to = out.from
      while (out.to < count && starts[out.to]! < end) out.to++
      return
    }
    // a cell that only touches the view is in it, an item of a row or column is not
    const first = isGrid ? Math.ceil((begin - size) / (size + gap)) : Math.floor((begin - size) / (size + gap)) + 1
    const last = isGrid ? Math.floor(end / (size + gap)) + 1 : Math.ceil(end / (size + gap))
    out.from = Math.max(0, Math.min(count, first * perLine))
    out.to = Math.max(out.from, Math.min(count, last * perLine))
  }

  rect(i: number): ItemRect {
    const { template, perLine, isGrid, horizontal, x, y } = this
    const size = this.sizes[i] ?? { w: template.w, h: template.h }
    const line = Math.floor(i / perLine)
    const place = i % perLine
    const rect = { left: 0, right: 0, top: 0, bottom: 0, x: template.x, y: template.y, size, col: line, mod: place }
    if (isGrid || horizontal) {
      rect.left = this.lowEdge(i, x, horizontal ? line : place, size.w)
      rect.right = rect.left + size.w
      rect.x = x.sign > 0 ? rect.left : rect.right
    }
    if (isGrid || !horizontal) {
      rect.bottom = this.lowEdge(i, y, horizontal ? place : line, size.h)
      rect.top = rect.bottom + size.h
      rect.y = y.sign > 0 ? rect.bottom : rect.top
    }
    if (isGrid) {
      rect.x = rect.left + size.w * template.anchorX
      rect.y = rect.bottom + size.h * template.anchorY
    }
    return rect
  }

  private lowEdge(i: number, { sign, near, gap }: Axis, n: number, size: number): number {
    const begin = near + (this.starts[i] ?? n * (size + gap))
    return sign > 0 ? begin : -begin - size
  }

  /** Puts a node where its item lies. */
  place(node: Node, { left, bottom, x, y, size }: ItemRect): void {
    const { isGrid, horizontal } = this
    node.setPos(
      isGrid || horizontal ? left + node.anchorX * size.w : x,
      isGrid || !horizontal ? bottom + node.anchorY * size.h : y,
    )
  }
}

const extent = (n: number, { size, gap }: Axis) => Math.max(0, n * (size + gap) - gap)
