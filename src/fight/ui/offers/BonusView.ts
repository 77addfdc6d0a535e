import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { GiftOffer } from './GiftOffer'

/** The old man brings a peach that heals, and one relic more. */
export class BonusView extends GiftOffer {
  protected override readonly terms = {
    placeOf: (i: number) => 290 * i - 145,
    selectableAfter: 0.5,
    free: Behavior.BONUS_VIEW_ONE,
    video: { reason: AdReason.BONUS_VIEW, branch: Behavior.BONUS_VIEW_AD, counted: 'bonus_all_relic' },
  }
}
register({ BonusView })
