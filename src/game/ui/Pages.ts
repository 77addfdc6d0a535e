import { Layout, type Node } from '#engine'
import type { VirtualList } from '#framework/lists/VirtualList'
import { onTap } from './onTap'

const PLAY = 0.3 // seconds for one page

/**
 * Turns the pages of a snapping horizontal list, by a finger or two buttons. Make it when the list has been set up.
 *
 *   this.pages = new Pages(list, page => this.drawPage(page))
 *   this.pages.bind(this.part('Prev'), this.part('Next'))
 *   this.pages.open(5, 2)
 */
export class Pages {
  current = 0
  private isFilling = false

  constructor(
    private readonly list: VirtualList,
    private readonly turned: (page: number) => void,
  ) {
    list.node.on('scrollend', () => this.look())
    list.scrollView!.content!.parent!.on('resize', () => this.fill(this.count))
  }

  get count(): number {
    return this.list.getItemAmount()
  }

  bind(previous: Node, next: Node): void {
    onTap(previous, () => this.turn(-1))
    onTap(next, () => this.turn(1))
  }

  /** Fills the list anew, without a scroll. */
  open(count: number, page = this.current): void {
    this.current = Math.max(0, Math.min(page, count - 1))
    this.fill(count)
    this.turned(this.current)
  }

  turn(by: number): void {
    const page = this.current + by
    if (page < 0 || page >= this.count) return
    this.current = page
    this.list.scrollToItem(page, PLAY)
    this.turned(page)
  }

  /** The first and the last item reach the middle, too, however wide the screen is. */
  private fill(count: number): void {
    const { list } = this
    const { content } = list.scrollView!
    const beside = (content!.parent!.w - list.tempNode!.w) / 2
    Object.assign(content!.get(Layout)!, { padLeft: beside, padRight: beside })
    list.refresh(count)
    this.isFilling = true
    list.scrollToItem(this.current, 0)
    this.isFilling = false
  }

  /** Runs when a scroll has ended. That of `fill` doesn't count: its popup may not have its size yet. */
  private look(): void {
    if (this.isFilling) return
    const page = this.list.getCurPage()
    if (page === this.current) return
    this.current = page
    this.turned(page)
  }
}
