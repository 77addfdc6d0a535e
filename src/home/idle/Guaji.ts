import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { fillRewards } from '#game/ui/rewardGrid'
import { receive } from '#game/ui/rewards'
import type { Granted } from '#shared/commands/Command'
import { formatRate } from './rate'

declare module '#game/ui/openPopup' {
  interface Popups {
    Guaji: []
  }
}

/** What has gathered in the chest while the player was away: he takes it as it is, or doubled for a video. */
export class Guaji extends PopupBase {
  private offer: Offer | null = null
  private isEmpty = true

  override async init(): Promise<void> {
    const busy = new Busy()
    void busy.run(() => kv.util.delay(0.7)) // whoever taps the chest a few times hasn't seen this choice yet
    onTap(this.part('Content/Buttons/Get'), () => this.take(), { busy })
    onTap(this.part('Content/Buttons/DoubleGet'), () => this.takeDouble(), { busy })
  }

  protected override async draw(): Promise<void> {
    this.showFacts(false)
    const idle = await gb.Protocol.guajiCalcRewards()
    if (!this.isValid || this.dying) return
    if (!idle) {
      void this.hide()
      return
    }
    this.showFacts(true)
    this.write('Content/Time/Label', gb.TimeHelper.formatHMS(idle.time))
    this.write('Content/GoldSpeed/Label', formatRate(idle.gold_speed))
    this.write('Content/ExpSpeed/Label', formatRate(idle.exp_speed))
    this.isEmpty = !idle.rewards.length
    fillRewards(this.getChildComponent('Content/RewardList', VirtualList), idle.rewards)
    gb.AudioHelper.playEffect('get_guaji_reward')
    this.offer = new Offer(Behavior.GUAJI_AD, Behavior.GUAJI_NORMAL)
  }

  private showFacts(on: boolean): void {
    for (const name of ['Time', 'GoldSpeed', 'ExpSpeed']) this.part(`Content/${name}`).active = on
  }

  private async take(): Promise<void> {
    this.offer?.take(Behavior.GUAJI_NORMAL)
    this.showGain(await gb.Protocol.guajiGetRewards(false))
  }

  private async takeDouble(): Promise<void> {
    if (this.isEmpty) await this.draw() // it may have filled since
    if (this.dying) return
    if (this.isEmpty) {
      void gb.UIHelper.showToast(kv.localization.getText('common_no_reward'))
      return
    }
    this.offer?.take(Behavior.GUAJI_AD)
    this.showGain(await claimByVideo(AdReason.GUAJI, Behavior.GUAJI_AD, () => gb.Protocol.guajiGetRewards(true)))
  }

  private showGain(answer: Granted | null): void {
    if (!answer) return
    void receive(answer)
    void this.hide(false)
  }
}
register({ Guaji })
