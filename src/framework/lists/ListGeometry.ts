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

/**
 * Where the items of a list lie, counted from the content's leading edge outward. Nothing is kept for the single item
 * unless each has a size of its own, so that a list of thousands costs as much as one of ten.
 */
export class ListGeometry {
  readonly direction: ListDirection
  readonly isGrid: boolean
  readonly horizontal: boolean // the way it scrolls
  width = 0 // of the content, paddings included
  height = 0
  private count = 0
  private perLine = 1
  private near = 0 // padding at the leading edge
  private shiftX = 0 // to the middle
  private shiftY = 0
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
    const { padLeft, padRight, padTop, padBottom, gapX, gapY, rightToLeft, bottomToTop, byColumn } = layout
    const view = content.parent!
    this.count = count
    this.starts.length = this.sizes.length = 0
    this.near = horizontal ? (rightToLeft ? padRight : padLeft) : bottomToTop ? padBottom : padTop

    let columns = horizontal ? count : 0
    let rows = horizontal ? 0 : count
    if (isGrid) {
      const fit = byColumn
        ? (view.h + gapY - padTop - padBottom) / (template.h + gapY)
        : (view.w + gapX - padLeft - padRight) / (template.w + gapX)
      this.perLine = Math.max(1, Math.floor(layout.limit === 'none' ? fit : layout.count))
      const lines = Math.ceil(count / this.perLine)
      const places = Math.min(count, this.perLine)
      columns = byColumn ? lines : places
      rows = byColumn ? places : lines
    }
    let realW = isGrid || horizontal ? extent(columns, template.w, gapX) : content.w
    let realH = isGrid || !horizontal ? extent(rows, template.h, gapY) : content.h
    if (handlers?.onGetSize && !isGrid) {
      const length = this.measureEach(handlers)
      if (horizontal) realW = length
      else realH = length
    }

    // an empty list keeps the padding at its far end
    const paddings = horizontal ? padLeft + padRight : padTop + padBottom
    const padding = count ? paddings : paddings - this.near
    this.width = horizontal ? realW + padding : content.w
    this.height = horizontal ? content.h : realH + padding
    this.shiftX = this.shiftY = 0
    if (centreX && realW < view.w) {
      const free = (view.w - realW) / 2
      this.shiftX = rightToLeft ? padRight - free : free - padLeft
      this.width = view.w
    }
    if (centreY && realH < view.h) {
      const free = (view.h - realH) / 2
      this.shiftY = bottomToTop ? free - padBottom : padTop - free
      this.height = view.h
    }
  }

  private measureEach(handlers: ListHandlers): number {
    const gap = this.horizontal ? this.layout.gapX : this.layout.gapY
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
    const { direction, horizontal, near, layout, template, starts, sizes, perLine, count, isGrid } = this
    out.from = out.to = 0
    if (direction === ListDirection.None || !count) return
    const forward = direction === ListDirection.L2R || direction === ListDirection.B2T
    const shift = horizontal ? this.shiftX : this.shiftY
    const low = (horizontal ? view.left : view.bottom) - shift
    const high = (horizontal ? view.right : view.top) - shift
    const begin = (forward ? low : -high) - near
    const end = (forward ? high : -low) - near
    if (starts.length) {
      const length = (i: number) => (horizontal ? sizes[i]!.w : sizes[i]!.h)
      while (out.from < count && starts[out.from]! + length(out.from) <= begin) out.from++
      out.to = out.from
      while (out.to < count && starts[out.to]! < end) out.to++
      return
    }
    const size = horizontal ? template.w : template.h
    const pitch = size + (horizontal ? layout.gapX : layout.gapY)
    // a cell that only touches the view is in it, an item of a row or column is not
    const first = isGrid ? Math.ceil((begin - size) / pitch) : Math.floor((begin - size) / pitch) + 1
    const last = isGrid ? Math.floor(end / pitch) + 1 : Math.ceil(end / pitch)
    out.from = Math.max(0, Math.min(count, first * perLine))
    out.to = Math.max(out.from, Math.min(count, last * perLine))
  }

  rect(i: number): ItemRect {
    const { template, layout, perLine, isGrid, horizontal, shiftX, shiftY } = this
    const size = this.sizes[i] ?? { w: template.w, h: template.h }
    const line = Math.floor(i / perLine)
    const place = i % perLine
    const rect = { left: 0, right: 0, top: 0, bottom: 0, x: template.x, y: template.y, size, col: line, mod: place }
    if (isGrid || horizontal) {
      const at = this.starts[i] ?? (horizontal ? line : place) * (size.w + layout.gapX)
      rect.left = shiftX + (layout.rightToLeft ? -layout.padRight - at - size.w : layout.padLeft + at)
      rect.right = rect.left + size.w
      rect.x = layout.rightToLeft ? rect.right : rect.left
    }
    if (isGrid || !horizontal) {
      const at = this.starts[i] ?? (horizontal ? place : line) * (size.h + layout.gapY)
      rect.bottom = shiftY + (layout.bottomToTop ? layout.padBottom + at : -layout.padTop - at - size.h)
      rect.top = rect.bottom + size.h
      rect.y = layout.bottomToTop ? rect.bottom : rect.top
    }
    if (isGrid) {
      rect.x = rect.left + size.w * template.anchorX
      rect.y = rect.bottom + size.h * template.anchorY
    }
    return rect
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

const extent = (n: number, size: number, gap: number) => Math.max(0, n * (size + gap) - gap)
