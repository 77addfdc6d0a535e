import type { PetCardType } from '#game/constants'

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
  evo?: number
  selectable?: boolean
  red?: number
  onClick?(card: unknown): void
}
