// How lists of pets are sorted. Whatever is alike keeps its place.
import { PetSortType } from '#game/constants'
import { gb } from '#game/gb'
import type { PetEntry } from '#shared/player'

/** The lower, the further up. */
type Key<T> = (one: T) => number
type Orders<T> = Partial<Record<PetSortType, Key<T>[]>>

/** In place. The first key that differs decides. */
export function sortBy<T extends object>(list: T[], keys: Key<T>[]): void {
  const ranks = new Map(list.map(one => [one, keys.map(key => key(one))]))
  list.sort((a, b) => {
    const [first, second] = [ranks.get(a)!, ranks.get(b)!]
    const decides = first.findIndex((rank, i) => rank !== second[i])
    return decides < 0 ? 0 : first[decides]! - second[decides]!
  })
}

const { Level, Grade, Rarity, Category } = PetSortType
/** As the button goes through them. */
export const sortTypes = [Level, Grade, Rarity, Category]

const level: Key<PetEntry> = pet => -pet.level
const grade: Key<PetEntry>[] = [pet => -pet.grade, pet => -pet.subGrade]
const rarity: Key<PetEntry> = pet => -gb.Database.pet.getRarity(pet.id)
const category: Key<PetEntry> = pet => gb.Database.pet.getCategory(pet.id)
const species: Key<PetEntry> = pet => Number(pet.id)

const petOrders: Orders<PetEntry> = {
  [Level]: [level, ...grade, rarity, category, species],
  [Grade]: [...grade, level, rarity, category, species],
  [Rarity]: [rarity, level, ...grade, category, species],
  [Category]: [category, level, ...grade, rarity, species],
}

type Material = { id: string }
const materialGrade: Key<Material> = ({ id }) => -(gb.Database.item.getPetGrade(id) ?? 0)
const materialCategory: Key<Material> = ({ id }) => gb.Database.item.getPetCategory(id) ?? 0

// they have no level, and their rarity doesn't count
const materialOrders: Orders<Material> = {
  [Grade]: [materialGrade, materialCategory],
  [Category]: [materialCategory, materialGrade],
}

export const sortPets = (pets: PetEntry[], sort: PetSortType): void => sortBy(pets, petOrders[sort] ?? [])
export const sortMaterials = (materials: Material[], sort: PetSortType): void =>
  sortBy(materials, materialOrders[sort] ?? [])
