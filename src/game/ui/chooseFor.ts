import { ItemID, ItemType } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'

/**
 * Some rewards are what the player makes of them: he picks the hero or the pet before he claims them. Null when he
 * picked nothing: then nothing is claimed.
 *
 *   const choice = await chooseFor(rewards, true)
 *   if (choice) await gb.Protocol.mailGetReward(uid, choice.heroId, choice.petId)
 */
export async function chooseFor(
  rewards: RewardEntry[],
  dismissible = false,
): Promise<{ heroId: string; petId: string } | null> {
  const card = rewards.find(({ id }) => id === ItemID.SELECTION_CARD)
  const heroId = await gb.UIHelper.selectHeroCard(card, dismissible)
  if (card && !heroId) return null
  const egg = rewards.find(({ type, id }) => type === 'item' && gb.Database.item.getType(id) === ItemType.SELECT_PET)
  const petId = await gb.UIHelper.selectPet(egg, dismissible)
  return egg && !petId ? null : { heroId, petId: petId ?? '' }
}
