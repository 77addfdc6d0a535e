// A pet evolves when others give themselves up for it: pets of its own kind, or whatever fits its category.
import { PetCardType } from '#game/constants'
import { gb } from '#game/gb'
import { helpersOf, meets, type PetTraits, QUICK_GRADE } from '#shared/pets'
import type { PetEntry, PetState } from '#shared/player'
import type { Row } from '../../../data/columns'

export type EvoRule = Row<'pet_evo_rule'>
export type EvoRequirement = EvoRule['require'][number]
export type PetMaterial = PetState['materials'][number]

/** A pet or a material, as lists of cards hold it. */
export type PetCardEntry = { selectable: boolean } & (
  | (PetEntry & { type: PetCardType.PET })
  | (PetMaterial & { type: PetCardType.MATERIAL })
)
/** One place for each requirement of the rule. */
export type Chosen = (Pick<PetCardEntry, 'type' | 'uid'> | null | undefined)[]

interface Traits extends PetTraits {
  uid: string
}

const ofPet = ({ uid, id, grade, subGrade }: PetEntry): Traits => {
  const { pet } = gb.Database
  return { uid, species: id, grade, subGrade, rarity: pet.getRarity(id), category: pet.getCategory(id) }
}
const ofMaterial = ({ uid, id }: PetMaterial): Traits => {
  const { item } = gb.Database
  const [grade, rarity, category] = [item.getPetGrade(id), item.getPetRarity(id), item.getPetCategory(id)]
  return { uid, species: '', grade: grade ?? 0, subGrade: 0, rarity: rarity ?? 0, category: category ?? 0 }
}
const ofEntry = (entry: PetCardEntry): Traits => (entry.type === PetCardType.PET ? ofPet(entry) : ofMaterial(entry))

const stepOf = ({ grade, subGrade, rarity }: Traits) => gb.Database.pet_evo_rule.getEvoRule(grade, subGrade, rarity)

/** Null at the highest grade. */
export const ruleOf = (pet: PetEntry): EvoRule | null => stepOf(ofPet(pet))

export const isDataMeetRequire = (target: PetEntry, entry: PetCardEntry, need: EvoRequirement): boolean =>
  meets(ofPet(target), ofEntry(entry), need)

export const isHeld = (chosen: Chosen, { type, uid }: PetCardEntry): boolean =>
  chosen.some(one => one?.type === type && one.uid === uid)

/** Whether it may fill a place that is still free. */
export function selectable(
  entry: PetCardEntry,
  rule: EvoRule | null,
  target: PetEntry | null,
  chosen: Chosen = [],
): boolean {
  if (!rule || !target || (entry.type === PetCardType.PET && entry.uid === target.uid) || isHeld(chosen, entry))
    return false
  return getMaterialSlot(target, entry, rule.require, chosen) >= 0
}

/** The first free place that it fits, else −1. */
export const getMaterialSlot = (
  target: PetEntry,
  entry: PetCardEntry,
  needs: EvoRequirement[],
  chosen: Chosen,
): number => needs.findIndex((need, slot) => !chosen[slot] && isDataMeetRequire(target, entry, need))

export function isMultipleRequirement([first, ...others]: EvoRequirement[]): boolean {
  const fields = ['type', 'grade', 'sub_grade', 'rarity'] as const
  return others.some(need => fields.some(field => need[field] !== first![field]))
}

/** Whose requirements can all be met now. Each takes what comes first, materials before pets. */
export function getPetsCanEvo(pets: PetEntry[], materials: PetMaterial[]): string[] {
  const ownPets = pets.map(ofPet)
  const ownMaterials = materials.map(ofMaterial)
  return ownPets.filter(pet => canEvolve(pet, ownPets, ownMaterials)).map(({ uid }) => uid)
}

function canEvolve(target: Traits, pets: Traits[], materials: Traits[]): boolean {
  const taken = [target]
  const take = (from: Traits[], fits: (one: Traits) => boolean) => {
    const found = from.find(one => fits(one) && !taken.includes(one))
    if (found) taken.push(found)
    return !!found
  }
  const meet = (need: EvoRequirement) => {
    const isStep = (one: Traits) => one.grade === need.grade && one.subGrade === need.sub_grade
    if (need.type === 'self') return take(pets, one => one.species === target.species && isStep(one))
    const fits = (one: Traits) => one.category === target.category && one.rarity === need.rarity
    // a material has no sub grade, so none is asked of it
    return take(materials, one => fits(one) && one.grade === need.grade) || take(pets, one => fits(one) && isStep(one))
  }
  return stepOf(target)?.require.every(meet) ?? false
}

/** Whether one of these can evolve by others of them. The last ones are taken first. */
export function hasQuickEvo(resting: PetEntry[]): boolean {
  const pets = resting.filter(({ grade }) => grade <= QUICK_GRADE).map(ofPet)
  const lastFirst = pets.toReversed()
  return pets.some(target => {
    const rule = stepOf(target)
    return !!rule && !!helpersOf(target, lastFirst, rule.require)
  })
}
