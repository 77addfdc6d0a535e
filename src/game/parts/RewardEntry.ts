import type { RewardEntry as Granted } from '#shared/reward'
import type { PetCardArgs } from './PetCardArgs'

/** A reward as it is shown. */
export interface RewardEntry extends Granted {
  gold?: number // shown in place of the count
  exp?: number // the same
  data?: PetCardArgs // of a pet; made from its grade and level when missing
}
