import type { SpecialOffer } from '#shared/commands/shop'
import type { RewardEntry } from '#shared/reward'
import type { Row } from '../../data/columns'
import type { Call } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { periodEnd } from './days'
import { asksFor, type Choice } from './items'

const DAYS = 7 // that an offer lasts; then it may be taken again

export function openOffers(call: Call): SpecialOffer[] {
  const { srv, now, settings, tables } = call
  const end = periodEnd(now, DAYS, tables)
  if (srv.offers.end !== end) srv.offers = { end, seen: false, taken: [] }
  const { seen, taken } = srv.offers
  return tables
    .rows('fuli')
    .filter(({ id, free }) => !taken.includes(id) && (free || settings.payments))
    .map(({ id }) => ({ id, new: !seen, end_time: end }))
}

/** An open offer with everything chosen that it asks for. */
export function offerOf(call: Call, { hero_id, pet_id }: Choice, fits: (offer: Row<'fuli'>) => boolean) {
  const open = openOffers(call).map(({ id }) => call.tables.row('fuli', id)!)
  const offer = open.find(fits) ?? refuse(messages.nothingToTake)
  const rewards = [offer.reward_1, offer.reward_2, offer.reward_3].filter((reward): reward is RewardEntry => !!reward)
  const asked = rewards.map(reward => asksFor(call, reward))
  if (asked.includes('hero') && !hero_id) refuse(messages.notOwned)
  if (asked.includes('pet') && !pet_id) refuse(messages.choosePet)
  return { id: offer.id, rewards }
}
