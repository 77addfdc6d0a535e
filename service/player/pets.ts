import { ItemType } from '#game/constants/rewards'
import type { PetTraits } from '#shared/pets'
import type { PetEntry } from '#shared/player'
import type { RewardEntry } from '#shared/reward'
import type { Row } from '../../data/columns'
import type { Call } from '../Call'
import { messages } from '../messages'
import { refuse } from '../Refusal'
import { some } from './rewards'

export function petOf({ me }: Call, uid: string): PetEntry {
  return me.pet.pets.find(pet => pet.uid === uid) ?? refuse(messages.notOwned)
}

export const speciesRow = ({ tables }: Call, { id }: Pick<PetEntry, 'id'>) => tables.row('pet', id)!

/** The step that a pet would take next; none at the top. */
export function ruleOf(call: Call, pet: PetEntry, subGrade = pet.subGrade): Row<'pet_evo_rule'> | undefined {
  const { rarity } = speciesRow(call, pet)
  return call.tables
    .rows('pet_evo_rule')
    .find(rule => rule.pre_grade === pet.grade && rule.pre_sub_grade === subGrade && rule.rarity === rarity)
}

export function petTraits(call: Call, pet: PetEntry): PetTraits & { pet: PetEntry } {
  const { rarity, category } = speciesRow(call, pet)
  return { species: pet.id, grade: pet.grade, subGrade: pet.subGrade, rarity, category, pet }
}

export function materialTraits({ tables }: Call, id: string): PetTraits {
  const { pet_grade = 0, rarity = 0, category = 0 } = tables.row('item', id)!
  return { species: '', grade: pet_grade, subGrade: 0, rarity, category }
}

/** What all levels of the pets cost; it comes back when they lose them. */
export function levelCosts(call: Call, pets: readonly PetEntry[]): RewardEntry[] {
  let gold = 0
  const food = new Map<string, number>()
  for (const pet of pets) {
    const { category } = speciesRow(call, pet)
    const item = call.tables.rows('item').find(row => row.type === ItemType.PET_FOOD && row.category === category)!.id
    for (const row of call.tables.rows('pet_level')) {
      if (row.level >= pet.level) break
      gold += row.gold
      food.set(item, (food.get(item) ?? 0) + row.food)
    }
  }
  return [...some('gold', gold), ...[...food].flatMap(([id, cnt]) => some('item', cnt, id))]
}

/** What the steps within its grade took: pets of its kind, and materials in place of whatever fitted the category. */
export function stepCosts(call: Call, pet: PetEntry): RewardEntry[] {
  const { category } = speciesRow(call, pet)
  const needs = Array.from({ length: pet.subGrade }, (_, sub) => ruleOf(call, pet, sub)?.require ?? []).flat()
  return needs.flatMap(({ type, grade, sub_grade, rarity }): RewardEntry[] => {
    if (type === 'self') return [{ type: 'pet', id: pet.id, cnt: 1, grade, sub_grade, level: 1 }]
    const fits = (row: Row<'item'>) =>
      row.type === ItemType.PET_MAT && row.category === category && row.rarity === rarity && row.pet_grade === grade
    const material = call.tables.rows('item').find(fits)
    return material ? [{ type: 'item', id: material.id, cnt: 1 }] : []
  })
}

/** A step up; the others give themselves up for it. */
export function evolve(call: Call, pet: PetEntry, rule: Row<'pet_evo_rule'>, others: readonly PetEntry[]): void {
  pet.grade = rule.grade
  pet.subGrade = rule.sub_grade
  call.me.pet.pets = call.me.pet.pets.filter(each => !others.includes(each))
}
