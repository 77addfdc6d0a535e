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

/** The two pet eggs in the shop. */
export const EGG_GOODS = ['15', '16'] as const
