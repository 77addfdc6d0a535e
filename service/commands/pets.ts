import { PetCardType } from '#game/constants/pets'
import { helpersOf, meets, QUICK_GRADE } from '#shared/pets'
import type { PetEntry } from '#shared/player'
import type { Call } from '../Call'
import type { Commands } from '../commands'
import { messages } from '../messages'
import { evolve, levelCosts, materialTraits, petOf, petTraits, ruleOf, speciesRow, stepCosts } from '../player/pets'
import { count } from '../player/progressCounts'
import { spend } from '../player/purse'
import { grant } from '../player/rewards'
import { refuse } from '../Refusal'
import { asks, flag, list, maybe, oneOf, record, text, whole } from '../schema'

const uid = text(20)
/** VIP switches of the places beside the middle one. */
const PLACES = ['unlock_pet_2', null, 'unlock_pet_3'] as const

export const commands: Commands = {
  // a species fights once: another of it leaves, as does the pet that held the place
  pet_set_to_battle: asks({ uid, pos: whole(0, 2) }, (call, { uid, pos }) => {
    const pet = petOf(call, uid)
    const place = PLACES[pos]
    if (place && !call.tables.row('vip', call.me.misc.vip.level)![place]) refuse(messages.placeLocked)
    for (const other of call.me.pet.pets) if (other.pos === pos || other.id === pet.id) other.pos = -1
    pet.pos = pos as PetEntry['pos']
  }),
  pet_unuse: asks({ uid }, (call, { uid }) => void (petOf(call, uid).pos = -1)),

  pet_upgrade: asks({ uid, is_max: flag }, (call, { uid, is_max }) => {
    const { me, tables } = call
    const pet = petOf(call, uid)
    const { category } = speciesRow(call, pet)
    const from_level = pet.level
    const top = tables.rows('pet_level').at(-1)!.level
    if (from_level >= top) refuse(messages.fullLevel)
    const food = () => me.pet.food[category] ?? 0
    const price = () => tables.row('pet_level', pet.level)!
    do {
      const { food: needed, gold } = price()
      if (food() < needed) refuse(messages.lackFood)
      spend(call, 'gold', gold)
      me.pet.food[category] = food() - needed
      pet.level++
    } while (is_max && pet.level < top && food() >= price().food && me.gold >= price().gold)
    count(call, 'petLevels', pet.level - from_level)
    return { info: call.changes, from_level, to_level: pet.level }
  }),
  // back to level 1, or to the beginning of its grade; what that took comes back
  pet_downgrade: asks({ uid, is_level: flag }, (call, { uid, is_level }) => {
    const pet = petOf(call, uid)
    if (is_level ? pet.level === 1 : !pet.subGrade) refuse(messages.nothingToTake)
    const back = is_level ? levelCosts(call, [pet]) : stepCosts(call, pet)
    if (is_level) pet.level = 1
    else pet.subGrade = 0
    return { info: call.changes, rewards: grant(call, back).rewards }
  }),

  pet_evolution: asks({ uid, materials: list(record({ type: oneOf(0, 1), uid }), 10) }, (call, { uid, materials }) => {
    const pet = petOf(call, uid)
    const rule = ruleOf(call, pet) ?? refuse(messages.fullLevel)
    if (new Set(materials.map(({ type, uid }) => `${type} ${uid}`)).size < materials.length) refuse(messages.badRequest)
    const target = petTraits(call, pet)
    const others: PetEntry[] = []
    // one for each requirement, in its order
    rule.require.forEach((need, i) => {
      const { type, uid } = materials[i] ?? refuse(messages.lackPets)
      const isPet = type === PetCardType.PET
      const traits = isPet ? petTraits(call, spare(call, uid, pet)) : materialTraits(call, takeMaterial(call, uid))
      if (!meets(target, traits, need)) refuse(messages.lackPets)
      if (isPet) others.push(petOf(call, uid))
    })
    const back = levelCosts(call, others)
    evolve(call, pet, rule, others)
    return { info: call.changes, rewards: grant(call, back).rewards }
  }),
  // as often as pets at rest can help one another; the weakest give themselves up
  pet_quick_evolution(call) {
    const evolved = new Set<PetEntry>()
    const given: PetEntry[] = []
    for (let step = nextQuick(call); step; step = nextQuick(call)) {
      evolve(call, step.pet, step.rule, step.others)
      evolved.add(step.pet)
      given.push(...step.others)
    }
    if (!evolved.size) refuse(messages.lackPets)
    const results = call.me.pet.pets.filter(pet => evolved.has(pet)).map(pet => ({ ...pet, type: 0 as const }))
    return { info: call.changes, rewards: grant(call, levelCosts(call, given)).rewards, results }
  },

  pet_remove_red: asks({ uid: maybe(uid, '') }, ({ me }, { uid }) => {
    const pet = me.pet.pets.find(each => each.uid === uid)
    if (pet) pet.red = 0
  }),
  pet_remove_bright: ({ me }) => void (me.pet.bright = false),
}

/** Another pet. One in battle leaves its place free. */
function spare(call: Call, uid: string, target: PetEntry): PetEntry {
  const pet = petOf(call, uid)
  if (pet === target) refuse(messages.lackPets)
  return pet
}

function takeMaterial({ me: { pet } }: Call, uid: string): string {
  const material = pet.materials.find(each => each.uid === uid) ?? refuse(messages.lackPets)
  pet.materials = pet.materials.filter(each => each !== material)
  return material.id
}

function nextQuick(call: Call) {
  const strongestFirst = (a: PetEntry, b: PetEntry) =>
    b.level - a.level || b.grade - a.grade || b.subGrade - a.subGrade || Number(a.id) - Number(b.id)
  const resting = call.me.pet.pets
    .filter(({ pos, grade }) => pos < 0 && grade <= QUICK_GRADE)
    .sort(strongestFirst)
    .map(pet => petTraits(call, pet))
  for (const target of resting) {
    const rule = ruleOf(call, target.pet)
    const helpers = rule && helpersOf(target, resting.toReversed(), rule.require)
    if (helpers) return { pet: target.pet, rule, others: helpers.map(({ pet }) => pet) }
  }
  return null
}
