import { ItemType, PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import type { PetCardArgs } from './PetCardArgs'
import type { RewardEntry } from './RewardEntry'

/** The card of a reward that is a pet, may become one, or feeds one; null for all others. A pet keeps its card. */
export function rewardPet(reward: RewardEntry): PetCardArgs | null {
  const { type, id, grade = 1, sub_grade: subGrade = 0, level = 1 } = reward
  if (type === 'pet') {
    reward.data ??= { type: PetCardType.PET, id, grade, subGrade, level }
    return reward.data
  }
  return type === 'item' ? itemPet(id) : null
}

function itemPet(id: string): PetCardArgs | null {
  const { item, pet } = gb.Database
  const plain = { subGrade: 0, level: 1, hideLevel: true }
  const kind = item.getType(id)
  if (kind === ItemType.PET_MAT) {
    return { ...plain, type: PetCardType.MATERIAL, id, grade: 1, random: false, hideCategory: false }
  }
  if (kind !== ItemType.RANDOM_PET) return null
  const rarity = item.getPetRarity(id) ?? 1
  const category = item.getPetCategory(id) ?? 0
  return {
    ...plain,
    type: PetCardType.PET,
    id: pet.findFirstPetByRarity(rarity, category) ?? '',
    grade: item.getPetGrade(id) ?? 1,
    rarity,
    random: true,
    hideCategory: !category,
  }
}
