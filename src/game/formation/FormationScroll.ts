import { type Node, ScrollView } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import type { UIBase } from '#framework/ui/UIBase'

const SCROLL = 0.23 // seconds
const LOWEST = 300 // units that a selected card and its buttons need above the lower edge
const BELOW = 210 // free room below the last card: its buttons come there when it is selected

/**
 * What scrolls on a page with a formation: its places, below them the library, and the room where a hero is held up
 * while the player chooses a place. `Formation` of the kit lays these parts out.
 */
export class FormationScroll {
  readonly view: ScrollView
  readonly places: Layouter
  readonly library: Layouter
  readonly choose: Node // in place of the library

  constructor(readonly page: UIBase) {
    this.view = page.getChildComponent('ScrollView', ScrollView)
    this.places = this.inside('Top/Cards').get(Layouter)!
    this.library = this.inside('Lib').get(Layouter)!
    this.choose = page.part('ScrollView/Choose')
  }

  /** A part that scrolls. */
  inside(path: string): Node {
    return this.page.part(`ScrollView/view/content/${path}`)
  }

  /** The page ends a little below its last part. */
  fit(): void {
    const { node } = this.library
    const last = node.active ? node : this.choose
    this.view.content!.h = this.inside('Top').h + last.h + BELOW
  }

  /** Until there is room for the card's buttons. */
  scrollTo(card: Node): void {
    const view = this.page.part('ScrollView/view')
    const { y } = view.toLocal(card.worldPos)
    const lack = LOWEST - view.h - y
    if (lack > 0) this.view.scrollTo(0, this.view.offset.y + lack, SCROLL)
  }
  async scrollToTop(): Promise<void> {
    this.view.scrollTo(0, 0, SCROLL)
    await kv.util.delay(SCROLL)
  }
  /** At the top. */
  lock(on: boolean): void {
    if (on) this.view.scrollTo(0, 0) // a finger may have held it up on its way there
    this.view.vertical = !on
  }
}
