import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { fight } from '#fight/runtime/current'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { Offer } from '#game/ui/Offer'
import { onCover, onTap } from '#game/ui/onTap'
import { countVideo } from '../offers/countVideo'

/** A video makes the rest of this fight run faster. The fight stands still below the offer. */
export class SpeedUpView extends UIBase {
  private readonly busy = new Busy()
  private offer!: Offer

  override async init(): Promise<void> {
    const { fight_config, vip } = gb.Database
    this.getChildComponent('Content/Desc', LocalizeLabel).setFormatString(fight_config.getSpeedUp())
    this.getChildComponent('Content/VipDesc', LocalizeLabel).setFormatString(vip.getSpeedUpVip())
    onTap(this.findChild('Content/SpeedUp'), () => this.speedUp(), { busy: this.busy })
  }

  override async show(): Promise<this> {
    await this.checkInit()
    onCover(this.part('Cover'), () => this.hide(false), { busy: this.busy })
    this.offer = new Offer(Behavior.SPEEDUP_VIEW)
    void kv.ui.simpleAnimate(this.findChild('Content')!, true)
    return this
  }

  async speedUp(): Promise<void> {
    this.offer.take(Behavior.SPEEDUP_VIEW)
    if (!(await gb.SDKHelper.playVideoAd(AdReason.SPEEDUP_VIEW, Behavior.SPEEDUP_VIEW))) return
    await countVideo('fight_speed_up')
    await this.hide(true)
  }

  override async hide(activate = false): Promise<void> {
    await kv.ui.simpleAnimate(this.findChild('Content')!, false)
    this.node.active = false
    fight.resume()
    if (activate) fight.activeSpeedUp(gb.Database.fight_config.getSpeedUp())
    this.tellAfterHide()
  }
}
register({ SpeedUpView })
