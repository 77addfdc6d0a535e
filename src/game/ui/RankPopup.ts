import type { Node } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { type Ranked, RankRow } from '#game/parts/RankRow'
import { onTap } from './onTap'
import { PopupBase } from './PopupBase'

/**
 * A ranking with the player's own row. `RankPopup` of the kit lays it out.
 *
 *   export class WarpathRank extends RankPopup {
 *     protected override async load() { … return { list: data.list.map(ranked), me: ranked(data.me) } }
 *     protected override share() { … }
 *   }
 */
export abstract class RankPopup extends PopupBase {
  private list!: VirtualList
  private rows: Ranked[] = []

  /** Asks for the ranking. With null the popup stays empty. */
  protected abstract load(): Promise<{ list: Ranked[]; me: Ranked } | null>
  protected abstract share(): unknown

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/List', VirtualList)
    this.list.init({ onRender: (node: Node, i: number) => node.get(RankRow)!.show(this.rows[i]!) })
    const canShare = gb.memory.canShare()
    this.part('Content/Share').active = canShare
    this.part('Content/Confirm').active = !canShare
    onTap(this.part('Content/Share'), () => void this.share())
    onTap(this.part('Content/Confirm'), () => this.hide(), { silent: true })
  }

  protected override async draw(): Promise<void> {
    const me = this.part('Content/MyRank')
    me.active = false
    const ranks = await this.load()
    if (!ranks || !this.isValid || this.dying) return
    this.rows = ranks.list
    this.list.refresh(this.rows.length)
    this.part('Content/Empty').active = !this.rows.length
    me.active = true
    me.get(RankRow)!.show(ranks.me)
  }
}
