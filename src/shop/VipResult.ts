import { Animation, register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

interface VipResultArgs {
  fromLevel: number
  toLevel: number
}

const LANDED = 0.5 // seconds until the new level stands
const CLOSABLE = 0.1 // after that

/** The player has a new VIP level. */
export class VipResult extends PopupBase<VipResultArgs> {
  protected override popsIn = false
  protected override popsOut = false
  protected override coverCloses = false

  protected override draw(): void {
    this.write('Content/Level/Label', this.args.fromLevel)
    this.write('Content/NextLevel/Label', this.args.toLevel)
    void this.celebrate()
  }

  private async celebrate(): Promise<void> {
    gb.AudioHelper.playEffect('upgrade_card_appear')
    this.getChildComponent('Content', Animation).play()
    await kv.util.delay(LANDED)
    if (!this.isValid) return
    gb.AudioHelper.playEffect('maze_get_jingli')
    this.part('Content/Effect').active = true
    await kv.util.delay(CLOSABLE)
    if (this.isValid) onTap(this.part('Cover'), () => this.hide(), { zoom: 0 })
  }

  protected override closed(): void {
    kv.event.emit(EventId.CLOSE_VIP_LEVEL_UP)
  }
}
register({ VipResult })
