import { Behavior } from '#app/telemetry/Behavior'
import { Component, register } from '#engine'
import { gb } from '#game/gb'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { share } from '#game/ui/share'

/** Tells friends of a new record, where the host can. */
export class RecordShare extends Component {
  private offer: Offer | null = null

  static isOpen(): boolean {
    return gb.memory.canShare() && gb.memory.getChallengedCnt() > 2
  }

  override onEnable(): void {
    this.offer = new Offer(Behavior.SETTLE_NEW_SCORE)
    onTap(this.node, () => this.share())
  }
  private share(): void {
    this.offer?.take(Behavior.SETTLE_NEW_SCORE)
    void share('share_battle_new', gb.Database.share.getImageURL('new_record'), Behavior.SETTLE_NEW_SCORE)
  }
}
register({ RecordShare })
