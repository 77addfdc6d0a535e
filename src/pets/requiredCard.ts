import { PetCardType } from '#game/constants'
import type { PetCardArgs } from '#game/parts/PetCardArgs'
import type { EvoRequirement } from '#game/pets/evolution'

/** What a pet of the species needs to evolve: another of its kind, or any of its category. */
export const requiredCard = (id: string, { type, grade, sub_grade, rarity }: EvoRequirement): PetCardArgs => ({
  type: PetCardType.PET,
  id,
  grade,
  subGrade: sub_grade,
  rarity,
  random: type !== 'self',
})
