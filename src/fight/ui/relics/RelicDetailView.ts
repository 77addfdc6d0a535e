import { register, stopTweens, tween } from '#engine'
import { KeptView } from '#game/ui/KeptView'
import { onTap } from '#game/ui/onTap'
import { RelicCard } from './RelicCard'

/** One relic that the player holds, over the pause popup. */
export class RelicDetailView extends KeptView<string> {
  override async init(): Promise<void> {
    onTap(this.findChild('Mask'), () => this.hide(), { zoom: 0 })
  }
  protected override draw(): void {
    const card = this.getChildComponent('Relic', RelicCard)
    card.apply(this.args)
    stopTweens(card.node)
    card.node.scale = 0
    tween(card.node).to(0.3, { scale: 1 }, 'backOut').start()
  }
}
register({ RelicDetailView })
