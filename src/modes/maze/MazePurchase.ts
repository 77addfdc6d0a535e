import type { AdReason } from '#app/telemetry/AdReason'
import type { Behavior } from '#app/telemetry/Behavior'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { Busy, letSee } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { Info } from '#shared/commands/Command'
import { leaveForShop } from './currentPanel'

interface Terms {
  reason: AdReason
  ad: Behavior
  diamond: Behavior
  quit: Behavior
}

/** Something that the maze sells for a video, or for diamonds where the service allows it. */
export abstract class MazePurchase extends PopupBase {
  protected override coverSounds = false
  protected abstract readonly terms: Terms
  protected abstract readonly takesDiamonds: boolean
  protected abstract readonly price: number
  /** How often it may still be bought. */
  protected abstract readonly left: number
  /** Id of the text that says why a video would be in vain. */
  protected get obstacle(): string {
    return this.left > 0 ? '' : 'lack_remain_cnt'
  }
  private offer: Offer | null = null

  /** Gives the answer, once it is shown. */
  protected abstract claim(isAd: boolean): Promise<Info | null>

  override async init(): Promise<void> {
    const busy = new Busy()
    onTap(this.part('Content/Buttons/Ad'), () => this.watch(), { busy })
    onTap(this.part('Content/Buttons/Diamond'), () => this.pay(), { busy })
  }

  protected drawButtons(): void {
    const { takesDiamonds, price, terms } = this
    const diamond = this.part('Content/Buttons/Diamond')
    diamond.active = takesDiamonds
    this.part('Content/Buttons/Ad').x = takesDiamonds ? -diamond.x : 0
    this.getChildComponent('Content/Buttons/Diamond/Cost', Price).show('diamond', price)
    this.offer = new Offer(terms.ad, terms.diamond, terms.quit)
  }

  /** Whether any is left, the service says. */
  private async pay(): Promise<void> {
    this.offer?.take(this.terms.diamond)
    const price = this.getChildComponent('Content/Buttons/Diamond/Cost', Price)
    if (price.canPay(() => leaveForShop(this)) && (await this.claim(false))) letSee()
  }
  private async watch(): Promise<void> {
    const { obstacle } = this
    if (obstacle) {
      void gb.UIHelper.showToast(kv.localization.getText(obstacle))
      return
    }
    const { reason, ad } = this.terms
    this.offer?.take(ad)
    await claimByVideo(reason, ad, () => this.claim(true))
  }

  protected override closed(): void {
    this.offer?.take(this.terms.quit)
  }
}
