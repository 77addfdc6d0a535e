import { beforeEach, expect, test } from 'vitest'
import type { PetEntry } from '#shared/player'
import { begin } from './client'
import { withRows } from './smallTables'

const food = { id: 'food', type: 12, category: 1 }
const stone = { id: 'stone', type: 13, category: 1, rarity: 1, pet_grade: 1 }
const rule = (pre_grade: number, pre_sub_grade: number, type: string) => ({
  pre_grade,
  pre_sub_grade,
  rarity: 1,
  grade: pre_sub_grade ? pre_grade + 1 : pre_grade,
  sub_grade: pre_sub_grade ? 0 : 1,
  require: [{ type, grade: 1, sub_grade: 0, rarity: 1 }],
})
const tables = withRows({
  pet: ['1', '2', '3'].map(id => ({ id, rarity: 1, category: 1 })),
  pet_level: [
    { level: 1, food: 5, gold: 10 },
    { level: 2, food: 10, gold: 20 },
    { level: 3, food: 1e9, gold: 1e9 },
  ],
  pet_evo_rule: [rule(1, 0, 'self'), rule(1, 1, 'category')],
  item: [food, stone],
})

let game: Awaited<ReturnType<typeof begin>>
let pets: PetEntry[]
const ask: (typeof game)['client']['ask'] = async (command, asked) => {
  const answer = await game.client.ask(command, asked)
  pets = (await game.client.ask('get_my_info', {})).pet.pets
  return answer
}
const pet = (uid: string) => pets.find(each => each.uid === uid)

/** a, b and c are of one species, d of another. */
beforeEach(async () => {
  game = await begin({ tables })
  await game.change(({ info }) => {
    const make = (uid: string, id: string, level: number): PetEntry => ({
      uid,
      id,
      level,
      grade: 1,
      subGrade: 0,
      pos: -1,
      red: 1,
    })
    info.pet.pets = [make('a', '1', 3), make('b', '1', 2), make('c', '1', 1), make('d', '2', 1)]
    info.pet.materials = [{ uid: 'm', id: 'stone' }]
    info.pet.food = { 1: 12 }
  })
})

test('a species fights once, and a place holds one pet', async () => {
  await ask('pet_set_to_battle', { uid: 'a', pos: 1 })
  await game.client.refused('pet_set_to_battle', { uid: 'd', pos: 0 }) // for a higher VIP level
  await game.change(({ info }) => void (info.misc.vip.level = 1))
  await ask('pet_set_to_battle', { uid: 'd', pos: 0 })
  await ask('pet_set_to_battle', { uid: 'b', pos: 1 })
  expect(pets.map(({ pos }) => pos)).toEqual([-1, 1, -1, 0])
  await ask('pet_set_to_battle', { uid: 'b', pos: 0 })
  expect(pets.map(({ pos }) => pos)).toEqual([-1, 0, -1, -1])
  await ask('pet_unuse', { uid: 'b' })
  expect(pet('b')!.pos).toBe(-1)
})

test('levels cost food and gold, which come back', async () => {
  expect(await ask('pet_upgrade', { uid: 'c', is_max: true })).toMatchObject({ from_level: 1, to_level: 2 })
  await game.client.refused('pet_upgrade', { uid: 'c', is_max: false }) // 7 of 10
  await game.client.refused('pet_upgrade', { uid: 'a', is_max: false }) // the top
  const { rewards, info } = await ask('pet_downgrade', { uid: 'a', is_level: true })
  expect(rewards).toEqual([
    { type: 'gold', id: '', cnt: 30 },
    { type: 'item', id: 'food', cnt: 15 },
  ])
  expect(info).toMatchObject({ gold: 120, pet: { food: { 1: 22 } } })
  await game.client.refused('pet_downgrade', { uid: 'a', is_level: true })
})

test('others give themselves up for an evolution, and what their levels cost comes back', async () => {
  for (const uids of [['d'], ['a'], ['nobody'], []]) {
    const materials = uids.map(uid => ({ type: 0 as const, uid }))
    await game.client.refused('pet_evolution', { uid: 'a', materials })
  }
  await ask('pet_set_to_battle', { uid: 'b', pos: 1 })
  const byB = { uid: 'a', materials: [{ type: 0 as const, uid: 'b' }] } // also from its place in battle
  expect((await ask('pet_evolution', byB)).rewards).toMatchObject([{ cnt: 10 }, { id: 'food', cnt: 5 }])
  expect([pet('a'), pet('b')]).toMatchObject([{ grade: 1, subGrade: 1, level: 3 }, undefined])

  // whatever fits the category: a stone as well
  await ask('pet_evolution', { uid: 'a', materials: [{ type: 1, uid: 'm' }] })
  expect(pet('a')).toMatchObject({ grade: 2, subGrade: 0 })
  expect((await game.client.ask('get_my_info', {})).pet.materials).toEqual([])
  await game.client.refused('pet_evolution', { uid: 'a', materials: [] }) // the highest grade
})

test('what the steps within a grade took comes back as new pets and stones', async () => {
  await game.change(({ info }) => void (info.pet.pets[0]!.subGrade = 1))
  const { rewards } = await ask('pet_downgrade', { uid: 'a', is_level: false })
  expect(rewards).toMatchObject([{ type: 'pet', id: '1', grade: 1, level: 1 }])
  expect(pets).toHaveLength(5)
  expect(pet('a')).toMatchObject({ subGrade: 0, level: 3 })
})

test('a quick evolution goes on as long as resting pets can help one another', async () => {
  const { results, rewards } = await ask('pet_quick_evolution', {})
  // c helps a to its sub grade, then the weakest of the category to the next grade
  expect(results).toMatchObject([{ uid: 'a', grade: 2, subGrade: 0, type: 0 }])
  expect(pets.map(({ uid }) => uid)).toEqual(['a', 'b'])
  expect(rewards).toEqual([])
  await game.client.refused('pet_quick_evolution', {})
})
