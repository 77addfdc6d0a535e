export enum PetCardType {
  PET = 0,
  MATERIAL = 1,
}

export enum PetSortType {
  Level = 1,
  Grade = 2,
  Rarity = 3,
  Category = 4,
}

/** What an evolution can do with a card of its list. */
export enum EvoStatus {
  EMPTY = 0, // no pet is chosen yet
  SELECTABLE = 1,
  UNSELECTABLE = 2,
  SELECTED = 3,
}

/** The two pet eggs in the shop. */
export const EGG_GOODS = ['15', '16'] as const
