import { fight } from '#fight/runtime/current'
import { gb } from '#game/gb'
import type { RelicCard } from './RelicCard'

/** The player has taken what is on these cards. Gives their relics. */
export function takeCards(cards: readonly RelicCard[]): string[] {
  gb.AudioHelper.playEffect('fight_select_relic')
  for (const card of cards) fight.view?.showFlyingRelic?.(card.relicId, card.getIconWorld())
  return cards.map(({ relicId }) => relicId)
}
