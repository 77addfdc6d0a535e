import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { claimByVideo } from '#game/ui/claimByVideo'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { Answer } from '#shared/commands'

interface SweepArgs {
  chapter: number
  onSwept(answer: Answer<'fight_stage_sweep'>): void
}
declare module '#game/ui/openPopup' {
  interface Popups {
    SweepConfirm: [args: SweepArgs]
  }
}

/** Below a certain VIP level a sweep costs a video, too. */
export class SweepConfirm extends PopupBase<SweepArgs> {
  override async init(): Promise<void> {
    onTap(this.part('Content/Buttons/Sweep'), () => this.watch())
    kv.sdk.behavior.expose(Behavior.SWEEP_AD)
  }

  // the player has left for the shop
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

  private async watch(): Promise<void> {
    if (!this.getChildComponent('Content/Tili', Price).canPay()) return
    kv.sdk.behavior.click(Behavior.SWEEP_AD)
    const { chapter, onSwept } = this.args
    const answer = await claimByVideo(AdReason.SWEEP, Behavior.SWEEP_AD, () => gb.Protocol.stageSweep(chapter))
    if (!answer) return
    await this.hide()
    onSwept(answer)
  }
}
register({ SweepConfirm })
