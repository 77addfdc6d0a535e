import { beforeEach, describe, expect, test } from 'vitest'
import { Node } from '#engine'
import { play } from '#engine/test'
import { fillKv } from '#framework/Kavrel'
import { kv } from '#framework/kv'
import { PetCardType, PetSortType } from '#game/constants'
import { gb } from '#game/gb'
import * as Database from '#game/tables/Database'
import type { PetEntry } from '#shared/player'
import type { Chosen, PetCardEntry } from './evolution'
import { PetLogic } from './PetLogic'

const self = (grade: number, sub_grade = 0) => ({ type: 'self', grade, sub_grade, rarity: 1 })
const anyOf = (grade: number, sub_grade = 0) => ({ type: 'category', grade, sub_grade, rarity: 1 })

// small enough to reckon with
const tables = {
  pet: [
    ['id', 'rarity', 'category', 'skills'],
    ['1', 1, 1, ['a', 'b', 'c']],
    ['2', 1, 1, ['c', 'a', 'b']],
    ['3', 1, 2, []],
    ['10', 2, 1, []],
  ],
  pet_skill: [
    ['id', 'add_attr', 'attr'],
    ['a', 1, [0.25, 9]],
    ['b', 1, [0.5]],
    ['c', 0, [7]],
  ],
  pet_level: [
    ['level', 'food', 'gold'],
    [1, 5, 100],
    [2, 10, 200],
    [3, 1e9, 1e9],
  ],
  pet_evo_rule: [
    ['pre_grade', 'pre_sub_grade', 'rarity', 'require'],
    [1, 0, 1, [self(1)]],
    [2, 0, 1, [self(2), anyOf(1)]],
    [3, 0, 1, [anyOf(2, 1), anyOf(2, 1)]],
  ],
  item: [
    ['id', 'rarity', 'category', 'pet_grade'],
    ['m1', 1, 1, 1],
    ['m2', 1, 1, 2],
    ['n2', 1, 2, 2],
  ],
}

const pet = (uid: string, id: string, grade: number, more: Partial<PetEntry> = {}): PetEntry => ({
  uid,
  id,
  grade,
  level: 1,
  subGrade: 0,
  pos: -1,
  red: 0,
  ...more,
})

function own(pets: PetEntry[], materials: string[] = [], food = {}): PetLogic {
  const stock = materials.map((id, i) => ({ uid: `${id}_${i}`, id }))
  gb.memory = { gold: 250, pet: { entry: true, bright: false, pets, materials: stock, food, got: [] } } as never
  return new PetLogic()
}
const uids = (list: { uid: string }[]) => list.map(({ uid }) => uid).join(' ')

beforeEach(async () => {
  fillKv()
  kv.table.setAllTables(structuredClone(tables))
  gb.Database = Database
})

describe('who can evolve', () => {
  test.each([
    // pets                                                              materials            → ready   quickly
    ['nobody alone', [pet('a', '1', 1), pet('b', '2', 1)], [], '', false],
    ['two of a kind, also in battle', [pet('a', '1', 1, { pos: 0 }), pet('b', '1', 1)], [], 'a b', false],
    ['two of a kind at rest', [pet('a', '1', 1), pet('b', '1', 1)], [], 'a b', true],
    ['with one of the category', [pet('a', '1', 2), pet('b', '1', 2), pet('c', '2', 1)], [], 'a b', true],
    ['but not of another', [pet('a', '1', 2), pet('b', '1', 2), pet('c', '3', 1)], [], '', false],
    ['with a material instead', [pet('a', '1', 2), pet('b', '1', 2)], ['m1'], 'a b', false],
    ['with materials of any sub grade', [pet('a', '1', 3)], ['m2', 'm2'], 'a', false],
    ['but each only once', [pet('a', '1', 3)], ['m2', 'n2'], '', false],
    ['never from the highest grade', [pet('a', '1', 4), pet('b', '1', 4)], ['m2'], '', false],
  ])('%s', (_, pets, materials, ready, quickly) => {
    const logic = own(pets, materials)
    expect([logic.getPetsCanEvo().join(' '), logic.hasQuickEvo()]).toEqual([ready, quickly])
  })
})

describe('lists of cards', () => {
  const { Level, Grade, Rarity, Category } = PetSortType
  const some = () => [
    pet('low', '2', 1),
    pet('rare', '10', 1, { level: 2 }),
    pet('other', '3', 2, { level: 2, subGrade: 1 }),
    pet('same', '2', 1),
    pet('first', '1', 1),
    pet('fights', '1', 3, { pos: 2 }),
  ]
  test.each([
    [Level, 'other rare first low same m1_0 m2_1 n2_2'],
    [Grade, 'other rare first low same m2_1 n2_2 m1_0'],
    [Rarity, 'rare other first low same m1_0 m2_1 n2_2'],
    [Category, 'rare first low same other m2_1 m1_0 n2_2'],
  ])('by order %d, pets in battle left out', (order, sorted) => {
    const logic = own(some(), ['m1', 'm2', 'n2'])
    expect(uids(logic.getPetDataSrc(order))).toBe(sorted)
    // the player's own list keeps that order
    expect(uids(logic.getPets().filter(({ pos }) => pos < 0))).toBe(sorted.replace(/ m.*/, ''))
  })

  test('for an evolution, those that can are first and those that never will are last', () => {
    const logic = own([...some(), pet('top', '1', 4, { level: 9 })], ['m1'])
    expect(uids(logic.getPetEvoDataSrc())).toBe('low same fights first m1_0 top other rare')
  })

  test.each<[string, Chosen, string, string]>([
    ['nothing', [], 'a m1_0 b c', 'm1_0 b c'],
    ['its like', [{ type: PetCardType.PET, uid: 'b' }, null], 'a b m1_0 c', 'm1_0 c'],
    ['the other place', [null, { type: PetCardType.MATERIAL, uid: 'm1_0' }], 'a m1_0 b c', 'b'],
  ])('for a chosen pet with %s chosen for it', (_, chosen, sorted, free) => {
    const logic = own([pet('c', '2', 1), pet('a', '1', 2), pet('b', '1', 2)], ['m1'])
    const entries = logic.getPetEvoDataSrc(Grade, 'a', chosen)
    expect([uids(entries), uids(entries.filter(({ selectable }) => selectable))]).toEqual([sorted, free])
  })

  test('a card goes to the first free place that it fits', () => {
    const logic = own([pet('a', '1', 2), pet('b', '1', 2)], ['m1'])
    const [, material, like] = logic.getPetEvoDataSrc(Level, 'a')
    const target = logic.getPetByUid('a')!
    const { require } = Database.pet_evo_rule.getEvoRule(2, 0, 1)!
    const taken: Chosen = [{ type: PetCardType.PET, uid: 'c' }]
    const place = (entry: PetCardEntry | undefined, chosen: Chosen) =>
      logic.getMaterialSlot(target, entry!, require, chosen)
    expect([place(like, []), place(material, []), place(like, taken), place(material, taken)]).toEqual([0, 1, -1, 1])
  })
})

test.each([
  [[], false],
  [[self(1)], false],
  [[self(1), self(1)], false],
  [[self(1), anyOf(1)], true],
  [[self(1), self(1), self(1, 1)], true],
])('whether requirements differ: %o', (needs, differ) =>
  expect(own([]).isMultipleRequirement(needs as never)).toBe(differ),
)

test('the tab counts new pets and a quick evolution, and who can gain a level in battle', () => {
  const pets = [
    pet('a', '1', 1, { red: 1 }),
    pet('b', '1', 1, { red: 1 }),
    pet('c', '2', 1, { pos: 0 }),
    pet('d', '10', 1, { pos: 1, level: 2 }), // 10 food for the next
    pet('e', '3', 1, { pos: 2 }), // nothing of its food
  ]
  const logic = own(pets, [], { 1: 9 })
  expect([logic.getTabRedCnt(), logic.getTabGreenCnt()]).toEqual([3, 1])
})

test('pets fight in the order of their slots', () => {
  const logic = own([pet('a', '1', 1, { pos: 2 }), pet('b', '1', 1), pet('c', '2', 1, { pos: 0 })])
  expect(logic.getPetsInBattle()).toEqual(['c', '', 'a'])
  const fighting = logic.getFightPets()
  fighting[0]!.level = 50
  expect([uids(fighting), logic.getPetByUid('c')!.level, logic.getPetByUid('x')]).toEqual(['c a', 1, null])
})

test.each([
  [[], 0],
  [[pet('a', '1', 1)], 0],
  [[pet('a', '1', 3)], 0.75],
  [[pet('a', '1', 2), pet('b', '2', 4)], 1],
])('the skills open to %o raise what pets give by %d', (pets, ratio) =>
  expect(own([]).getPetExtraAttrRatio(pets)).toBe(ratio),
)

test('a flash grows, blinds and fades', async () => {
  const game = await play()
  const [light, mask] = [new Node(), new Node()]
  mask.opacity = 0
  void new PetLogic().commonFlashEffect(light, mask)
  await game.run(0.2)
  expect([light.active, light.scale, mask.opacity]).toEqual([false, 8, 255])
  await game.run(0.35)
  expect([mask.active, mask.opacity]).toEqual([false, 0])
})
