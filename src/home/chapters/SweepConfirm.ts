import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    SweepConfirm: [args: { onClose(watched: boolean): void }]
  }
}

/** Below a certain VIP level a sweep costs a video, too. */
export class SweepConfirm extends PopupBase<{ onClose(watched: boolean): void }> {
  private watched = false

  override async init(): Promise<void> {
    onTap(this.part('Content/Buttons/Sweep'), () => this.watch())
    kv.sdk.behavior.expose(Behavior.SWEEP_AD)
  }

  // nobody waits for an answer when the player has left for the shop
  override onEnable(): void {
    kv.event.on(EventId.SWEEP_TILI_TIDY, () => this.kill(), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override draw(): void {
    const { vip, common } = gb.Database
    this.write('Content/Desc', vip.getMinFreeSweepLevel())
    this.getChildComponent('Content/Tili', Price).show('tili', common.getTiliPerChallenge())
  }
  protected override closed(): void {
    this.args.onClose(this.watched)
  }

  private async watch(): Promise<void> {
    if (!this.getChildComponent('Content/Tili', Price).canPay()) return
    kv.sdk.behavior.click(Behavior.SWEEP_AD)
    if (!(await gb.SDKHelper.playVideoAd(AdReason.SWEEP, Behavior.SWEEP_AD)) || !this.isValid || this.dying) return
    this.watched = true
    await this.hide()
  }
}
register({ SweepConfirm })
