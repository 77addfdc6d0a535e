import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { AskingPopup } from '#game/ui/AskingPopup'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { receive } from '#game/ui/rewards'
import type { FastIdle } from '#shared/commands/idle'

declare module '#game/ui/openPopup' {
  interface Popups {
    FastGuaji: []
  }
}

/** The rewards of some hours at once, for diamonds or a video. */
export class FastGuaji extends AskingPopup<FastIdle> {
  private ksgj: FastIdle | null = null
  private offer: Offer | null = null

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Content/Buttons/Diamond/Button'), () => this.buy(), { busy, silent: true })
    onTap(this.part('Content/Buttons/Ad/Button'), () => this.watch(), { busy })
  }

  protected override async draw(): Promise<void> {
    this.showFacts(false)
    await super.draw()
  }
  protected override ask() {
    return gb.Protocol.queryFastGuaji()
  }
  protected override closed(): void {
    this.offer?.take(Behavior.FAST_GUAJI_QUIT)
  }

  private showFacts(on: boolean): void {
    for (const name of ['Desc', 'VipCnt', 'Buttons/Diamond/Text']) this.part(`Content/${name}`).active = on
  }

  protected override fill(ksgj: FastIdle): void {
    this.ksgj = ksgj
    this.showFacts(true)
    this.write('Content/Desc', ksgj.minutes)
    this.write('Content/VipCnt/Label', this.leftToday(ksgj.left_cnt))
    this.getChildComponent('Content/Buttons/Diamond/Text', Price).show('diamond', ksgj.diamond_price)
    this.offer = new Offer(Behavior.FAST_GUAJI_AD, Behavior.FAST_GUAJI_DIAMOND, Behavior.FAST_GUAJI_QUIT)
  }
  private leftToday(left: number): string {
    const next = gb.Database.vip.getNextFasgGuajiCnt(gb.memory.vipLevel)
    return next
      ? kv.localization.getText('fast_guaji_remain', null, left, ...next)
      : kv.localization.getText('fast_guaji_remain_full', null, left)
  }

  private async buy(): Promise<void> {
    if (!this.ksgj) return
    this.offer?.take(Behavior.FAST_GUAJI_DIAMOND)
    if (!this.getChildComponent('Content/Buttons/Diamond/Text', Price).canPay(() => this.hide(false))) return
    await this.take(await gb.Protocol.getFastGuajiRewards(true))
  }

  private async watch(): Promise<void> {
    if (!this.ksgj) return
    const renewed = this.ksgj.left_cnt ? null : await this.ask() // a new day may have begun
    if (renewed && this.isOpen) this.fill(renewed)
    if (!this.ksgj.left_cnt) {
      void gb.UIHelper.showToast(kv.localization.getText('lack_remain_cnt'))
      return
    }
    this.offer?.take(Behavior.FAST_GUAJI_AD)
    const claim = () => gb.Protocol.getFastGuajiRewards(false)
    await this.take(await claimByVideo(AdReason.FAST_GUAJI, Behavior.FAST_GUAJI_AD, claim))
  }

  /** Ends when the player has seen what he got. */
  private async take(answer: Awaited<ReturnType<typeof gb.Protocol.getFastGuajiRewards>>): Promise<void> {
    if (!answer) return
    const seen = receive(answer) // by now he may have the next VIP level
    if (this.isOpen) this.fill(answer.ksgj)
    await seen
  }
}
register({ FastGuaji })
