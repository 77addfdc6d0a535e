import { ListDirection } from './ListGeometry'
import type { VirtualList } from './VirtualList'

/** Brings an item of a list to rest on its target whenever a scroll ends. */
export class Snapping {
  isSnapping = false
  private willSnap = false
  private startPage = 0
  private startOffset = { x: 0, y: 0 }
  private inertia: boolean | null = null // what the scroll view had before

  constructor(private readonly list: VirtualList) {}

  /** Neither the list nor its scroll view moves by itself. */
  get isFree(): boolean {
    return !this.isSnapping && !this.list.scrollView?.moving
  }

  begin(): void {
    const { list } = this
    list.updateLayout()
    this.willSnap = true
    this.startPage = this.nearest()
    this.startOffset = list.scrollView!.offset
  }

  end(): void {
    const { list } = this
    const scrollView = list.scrollView!
    list.updateLayout()
    if (list.snap && this.willSnap && list.getItemAmount()) {
      const page = this.nearest(this.leftBehind())
      this.inertia ??= scrollView.inertia
      scrollView.inertia = false
      this.isSnapping = true
      this.willSnap = false
      list.scrollToContentOffset(list.getSnapOffset(page), list.snapTime)
      return
    }
    if (this.inertia !== null) scrollView.inertia = this.inertia
    this.inertia = null
    this.isSnapping = false
    this.willSnap = false
  }

  /** After a long drag the list must not fall back to the page, or line of a grid, where it began. */
  private leftBehind(): (i: number) => boolean {
    const { list, startPage, startOffset } = this
    const { offset, vertical, content } = list.scrollView!
    const view = content!.parent!
    const way = Math.hypot(offset.x - startOffset.x, offset.y - startOffset.y)
    if (list.snapForceRatio <= 0 || way < list.snapForceRatio * (vertical ? view.h : view.w)) return () => false
    const { col } = list.getItemPos(startPage)
    return i => list.getItemPos(i).col === col
  }

  /** The displayed item nearest to the target; the one where the drag began when there is none. */
  nearest(isExcluded: (i: number) => boolean = () => false): number {
    const { list } = this
    const target = list.snap && list.snapTarget ? list.snapTarget.worldPos : { x: 0, y: 0 }
    const vertical = list.direction === ListDirection.T2B || list.direction === ListDirection.B2T
    let page = this.startPage
    let least = Number.POSITIVE_INFINITY
    for (const node of list.getAllItemNodes()) {
      const index = list.getItemIndex(node)
      if (index === null || isExcluded(index)) continue
      const { x, y } = node.worldPos
      const distance = Math.abs(vertical ? y - target.y : x - target.x)
      if (distance >= least) continue
      least = distance
      page = index
    }
    return page
  }
}
