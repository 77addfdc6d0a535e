import { Animation, register } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { openBoxes, showRewards } from '#game/ui/rewards'
import type { SpecialOffer } from '#shared/commands/shop'
import { type Claimed, LimitedOffer } from './LimitedOffer'

declare module '#game/ui/openPopup' {
  interface Popups {
    Tehui: []
  }
}

/** Offers for a few days, some for a video and some for money. */
export class Tehui extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false

  private offers: SpecialOffer[] = []
  private readonly claiming = new Busy()

  override async init(): Promise<void> {
    this.getChildComponent('List', VirtualList).init({
      onRender: (node, i) => {
        const offer = node.get(LimitedOffer)!
        offer.draw(this.offers[i]!)
        onTap(node, () => this.claim(offer), { zoom: 0.97, busy: this.claiming })
      },
    })
    onTap(this.part('Foot/Back'), () => this.hide())
  }

  protected override async draw(): Promise<void> {
    for (const lantern of this.part('Top/Title/Cute').all(Animation)) lantern.play('swing')
    const detail = await gb.Protocol.fuliGetDetail()
    if (!this.isValid || this.dying) return
    if (!detail) {
      await this.hide()
      return
    }
    void gb.Protocol.fuliView().then(answer => answer && gb.memory.refresh(answer.info))
    this.drawOffers(detail.list)
  }
  private drawOffers(offers: SpecialOffer[]): void {
    this.offers = offers
    this.getChildComponent('List', VirtualList).refresh(offers.length)
  }

  private async claim(offer: LimitedOffer): Promise<void> {
    const claimed: Claimed | null = await offer.claim()
    if (!claimed) return
    gb.memory.refresh(claimed.info)
    await showRewards({ rewards: claimed.rewards, multi: false })
    void openBoxes(claimed.boxes)
    if (this.isValid && claimed.offers) this.drawOffers(claimed.offers)
  }
}
register({ Tehui })
