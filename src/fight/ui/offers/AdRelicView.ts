import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { Offer } from '#game/ui/Offer'
import { type Choice, SingleOffer } from './SingleOffer'

const video = { reason: AdReason.AD_RELIC_VIEW, branch: Behavior.AD_RELIC_VIEW_AD, counted: 'ad_relic' }

/** The panda gives a relic to whoever watches his show. */
export class AdRelicView extends SingleOffer {
  private offer!: Offer

  override async init(): Promise<void> {
    await super.init()
    this.onChoice(this.findChild('Right/Container/Claim'), () => this.claim())
    this.onChoice(this.findChild('Bottom/Back'), () => this.goBack())
  }

  override async show(relicId: string, callback: (...choice: Choice) => void): Promise<this> {
    await super.show(relicId, callback)
    if (relicId) this.offer = new Offer(Behavior.AD_RELIC_VIEW_AD, Behavior.AD_RELIC_VIEW_QUIT)
    return this
  }

  private async claim(): Promise<Choice | null> {
    this.offer.take(Behavior.AD_RELIC_VIEW_AD)
    return (await this.watch(video)) ? this.accept() : null
  }
  private goBack(): Choice | null {
    this.offer.take(Behavior.AD_RELIC_VIEW_QUIT)
    return this.decline()
  }
}
register({ AdRelicView })
