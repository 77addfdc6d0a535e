import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { GiftOffer } from './GiftOffer'

/** Before the first level the pets bring relics, each of them one. */
export class StartGiftView extends GiftOffer {
  protected override readonly terms = {
    placeOf: (i: number) => 244 * i - 244,
    selectableAfter: 0.5,
    free: Behavior.START_GIFT_VIEW_ONE,
    video: { reason: AdReason.START_GIFT_VIEW, branch: Behavior.START_GIFT_VIEW_AD, counted: 'start_all_relic' },
  }

  protected override draw(relicIds: readonly string[]): void {
    super.draw(relicIds)
    for (const group of ['Pets', 'Paws'])
      for (const [i, pet] of this.findChild(group)!.children.entries()) pet.active = i < relicIds.length
  }
}
register({ StartGiftView })
