import type { EvoStatus, PetCardType } from '#game/constants'
import type { PetCard } from './PetCard'

/** What a pet card shows: a pet, one of a kind that chance will choose, or a material. */
export interface PetCardArgs {
  type: PetCardType
  id: string // species, or item of a material
  uid?: string
  grade?: number
  subGrade?: number
  level?: number
  rarity?: number // in place of the table's
  random?: boolean // a question mark in place of the head
  hideCategory?: boolean
  hideLevel?: boolean
  evo?: EvoStatus // on the cards of an evolution
  selectable?: boolean
  red?: number
  onClick?(card: PetCard): void
}
