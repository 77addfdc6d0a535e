/*
 * Checks the sums of `Attribute` with small tables and a fight made of stubs: how the layers of
 * strength combine, what clones and snapshots share, and the bounds of hit points, stars and
 * energy. Before each test the tables, pets, runes and config are set anew and a barrier fight is
 * opened. A test then changes this world and only afterwards calls `fighter`, which builds an
 * owner and calculates at once. The expected numbers follow from the tables and from `base`.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import { kv } from '#framework/kv'
import '#framework/Kavrel'
import { modeOf } from '#fight/modes/FightMode'
import { RuneAttr } from '#game/constants'
import { gb } from '#game/gb'
import * as Database from '#game/tables/Database'
import * as DBHelper from '#game/tables/DBHelper'
import { setFight } from '../current'
import { emptyBuffs } from '../entity/birth'
import type { NetSyncEntity } from '../entity/NetSyncEntity'
import { BuffType, EntityType, FightEvents, FightType, PosType } from '../enums'
import type { Fight } from '../Fight'
import type { StartAttribute } from '../types'
import { Attribute } from './Attribute'
import { Buff, type BuffOptions } from './Buff'
import type { AttrName } from './FightAttr'

/**
 * The first row of each table names its columns. Relic 35 carries a key `constructor`, which is no
 * attribute but exists on every plain object; the cases with this relic expect it to change
 * nothing but attack.
 */
const tables = {
  fight_config: [
    ['id', 'json'],
    ['min_atk_speed', 300],
    ['star_bonus', 0.1],
    ['hp_recover_star_bonus', 0.3],
    ['decision_hp_reduce', 0.1],
    ['arena_life_ratio', 4],
    ['arena_attack_ratio', 1],
    ['arena_defense_ratio', 1],
    ['arena_crit_ratio', 1],
  ],
  relic: [
    ['id', 'type', 'attr'],
    ['35', '2', { atk: 0.5, constructor: 9 }],
    ['36', '2', { maxHp: 1, pos: [PosType.Back] }],
    ['34', '3', 0.4],
    ['101', '4', { radius: 0.3, atk: 1 }],
  ],
  soul_level: [
    ['level', 'life', 'attack', 'defense', 'crit'],
    [2, 0.5, 0.25, 0, 0],
  ],
  pet: [
    ['id', 'skills', 'base_life', 'base_attack', 'base_defense', 'base_crit'],
    ['7', ['a', 'b', 'c'], 10, 5, 2, 1],
  ],
  pet_skill: [
    ['id', 'attr', 'passive_attr'],
    ['a', [3, 0.25], { atk: 2 }],
    ['b', [0, 0.5], { def: 1, atk: 2 }], // ends at the 0
    ['c', [1], { atk: 1 }],
  ],
  pet_level: [
    ['level', 'acc_grow'],
    [1, 1],
  ],
  pet_grade_ratio: [
    ['grade', 'sub_grade', 'ratio'],
    [3, 0, 2],
  ],
}

/**
 * `getPets` reads the variable at each call, so a test may assign a new list. The mocks are shared
 * by all tests and not cleared here, so they are asked for their last call.
 */
const logic = { getPets: () => pets, onHeroLevelUp: vi.fn(), setMaxEnergy: vi.fn() }
let pets: object[]
let runes: Record<string, number>
let config: Record<string, any>

beforeEach(() => {
  gb.Database = Database
  gb.DBHelper = DBHelper
  // A fresh copy each time, so nothing a test changes in a table reaches the next one.
  kv.table.setAllTables(structuredClone(tables))
  pets = []
  runes = {}
  config = { relics: [], decision: 0 }
  gb.memory = { getAllRuneAttrs: () => runes, getJunshiSouls: () => [{ id: '3', level: 2 }] } as typeof gb.memory
  gb.NewbieHelper = { withoutNewbieFightFlag: () => false } as unknown as typeof gb.NewbieHelper
  gb.petLogic = {
    isSkillEnable: (pet: { grade: number }, slot: number) => pet.grade >= slot + 2,
    getPetExtraAttrRatio: () => 0.5,
  } as unknown as typeof gb.petLogic
  // Must come after the new `config`, as the fight keeps that object. Tests therefore change its
  // fields and don't assign another one, unlike `pets` and `runes`, which are read through
  // functions.
  inFight(FightType.barrier)
})

// Nothing is taken from these modules by name; they are loaded for what they do on loading, and at
// once, before any test asks `modeOf` for a mode.
import.meta.glob('../../modes/*/mode.ts', { eager: true })
/**
 * Only these five fields exist, whatever the cast says; code that reads another one of the fight
 * gets undefined here.
 */
const inFight = (type: FightType) => setFight({ type, mode: modeOf(type), config, logic, speed: 1 } as unknown as Fight)

const base: StartAttribute = { maxHp: 1000, atk: 100, def: 50, critical: 10, attackSpeed: 1000 }

/**
 * `more` replaces whole fields of the owner: other `arguments` lose the id 02 unless they bring it
 * themselves.
 */
function fighter(start: StartAttribute = base, more: Partial<NetSyncEntity> = {}) {
  const owner = {
    type: EntityType.Player,
    posType: PosType.Front,
    soul: '',
    arguments: { id: '02' },
    buffs: emptyBuffs(),
    // `calculate` returns without doing anything for an owner that says no here.
    isEntity: () => true,
    heal: vi.fn(),
    updateHp: vi.fn(),
    autoUltimate: vi.fn(),
    showLevelUpStar: vi.fn(),
    doLevelDown: vi.fn(),
    ...more,
  }
  const attribute = new Attribute(start)
  // The owner comes before the calculation, because without one there is nothing to calculate for
  // and the hit points would stay at −1.
  attribute.setOwner(owner as unknown as NetSyncEntity)
  attribute.calculate()
  return { owner, attribute }
}

const enemy = { type: EntityType.Enemy }
/**
 * Grade 3 opens the slots 0 and 1, as the stub asks for slot + 2; slot 2 would need grade 4, so
 * skill c adds nothing.
 */
const pet = { id: '7', uid: 'u', level: 1, grade: 3, subGrade: 0, petStatus: { attr: { maxHp: 0.5 } } }

// Each case gives a name, changes to the owner, changes to the world and the attributes expected.
// Those not listed aren't checked.
test.each<[string, of: object, prepare: () => void, { [A in AttrName]?: number }]>([
  ['the table alone', {}, () => {}, { maxHp: 1000, maxEnergy: 100, atk: 100, def: 50, attackSpeed: 1000 }],
  ['a soul', { soul: '3' }, () => {}, { maxHp: 1500, atk: 125 }],
  ['another soul', { soul: '4' }, () => {}, { maxHp: 1000 }],
  ['no souls in the bounty', { soul: '3' }, () => inFight(FightType.shangjin), { maxHp: 1000 }],
  [
    'runes of the front row',
    {},
    () => {
      // The rune for the back row must leave this front hero's life at 1000. The rune of attack
      // speed shortens the interval: 1000 × (1 − 0.2) = 800.
      runes = { [RuneAttr.FrontHeroAttack]: 0.5, [RuneAttr.BackHeroLife]: 1, [RuneAttr.AttackSpeed]: 0.2 }
      // Lowers the maximum of energy: 100 × (1 − 0.1) = 90.
      runes[RuneAttr.MustKillEnergyReduce] = 0.1
    },
    { atk: 150, maxHp: 1000, attackSpeed: 800, maxEnergy: 90 },
  ],
  ['no runes for monsters', enemy, () => (runes = { [RuneAttr.FrontHeroAttack]: 0.5 }), { atk: 100 }],
  [
    'but for an arena’s opponent',
    enemy,
    () => {
      // The opponent's runes come from the config; `runes`, those of the player, stay empty, so
      // the 150 can't come from there.
      config['opponent'] = { rune: { [RuneAttr.FrontHeroAttack]: 0.5 } }
      inFight(FightType.arena)
    },
    { atk: 150 },
  ],
  // passive 0.25 attack from the first skill, 0.5 life from its state; flat 2 × 1.5 times the base values
  ['a pet with two open skills', {}, () => (pets = [pet]), { atk: 125 + 15, maxHp: 1500 + 30, def: 56 }],
  [
    'a pet in the arena',
    {},
    () => {
      pets = [pet]
      // The arena's ratios apply to the flat part of the pet: life 30 × 4 = 120, attack 15 × 1 =
      // 15. The hero's own 1500 and 125 are as outside.
      inFight(FightType.arena)
    },
    { atk: 140, maxHp: 1500 + 120 },
  ],
  ['relics for all rows', {}, () => config['relics'].push({ id: '35', owner: '' }, { id: '34' }), { atk: 150 }],
  ['a relic of the other row', {}, () => config['relics'].push({ id: '36', owner: '' }), { maxHp: 1000 }],
  ['the god’s relic', {}, () => config['relics'].push({ id: '101', owner: '02' }), { atk: 200 }],
  ['another hero’s relic', {}, () => config['relics'].push({ id: '101', owner: '03' }), { atk: 100 }],
  ['two decisions', {}, () => (config['decision'] = 2), { maxHp: 800 }],
])('%s', (_, of, prepare, values) => {
  // Has to run first: `fighter` calculates already, and the lasting layers are filled in that
  // first calculation only.
  prepare()
  const { attribute } = fighter(base, of)
  for (const [name, value] of Object.entries(values)) expect(attribute[name as AttrName], name).toBeCloseTo(value)
})

test('sources multiply: stars on top of runes, relics and buffs on top of stars', () => {
  runes = { [RuneAttr.FrontHeroAttack]: 0.5, [RuneAttr.CritDamage]: 0.5 }
  config['relics'].push({ id: '35', owner: '' })
  const buffs = emptyBuffs()
  buffs.get(BuffType.AttackUp)!.push(new Buff({ type: BuffType.AttackUp, value: 1 }))
  const { attribute } = fighter({ ...base, level: 2, criticalDmg: 1 }, { buffs })
  // Two stars of 0.1 each make the factor 1.2, so 180 before relics and buffs.
  expect(attribute.atkLevelOnly).toBeCloseTo(100 * 1.5 * 1.2)
  // 180 × 1.5 for the relic × 2 for the buff = 540. Were the shares added up instead, it would be
  // less.
  expect(attribute.atk).toBeCloseTo(100 * 1.5 * 1.2 * 1.5 * 2)
  // Critical harm doesn't grow with stars: the rune is added, 1 + 0.5, and the two stars leave it
  // alone.
  expect(attribute.criticalDmg).toBe(1.5)
})

// Attack speed is an interval, so faster means less. A cut of 0.9 would leave 100 and is held at
// the 300 of `min_atk_speed`; armour cut by 1.4 would be −20 and is held at 0.
test.each<[string, BuffOptions, { [A in AttrName]?: number }]>([
  ['broken armour', { type: BuffType.ShieldBreak, value: 0.4 }, { def: 30 }],
  ['no armour is the least', { type: BuffType.ShieldBreak, value: 1.4 }, { def: 0 }],
  ['faster', { type: BuffType.AttackSpeedUp, value: 0.2 }, { attackSpeed: 800 }],
  ['as fast as can be', { type: BuffType.AttackSpeedUp, value: 0.9 }, { attackSpeed: 300 }],
  ['slower', { type: BuffType.AttackSpeedDown, value: 0.2 }, { attackSpeed: 1200 }],
  [
    'stronger and faster',
    { type: BuffType.AttackAndSpeedUp, value: 0.5, secValue: 0.2 },
    { atk: 150, attackSpeed: 800 },
  ],
  ['stronger and sharper', { type: BuffType.AttackAndCriticalUp, value: 0.5, secValue: 1 }, { atk: 150, critical: 20 }],
  ['under current', { type: BuffType.Lightning, value: 0.3 }, { damageExtra: 0.3 }],
  ['cursed', { type: BuffType.Curse, value: 0.3 }, { damageExtra: 0.3 }],
])('%s', (_, options, values) => {
  const { owner, attribute } = fighter()
  // Comes after the first calculation on purpose of the case: the next `calculate` must fill the
  // layer of buffs again, though the lasting layers are known by then.
  owner.buffs.get(options.type!)!.push(new Buff(options))
  attribute.calculate()
  for (const [name, value] of Object.entries(values)) expect(attribute[name as AttrName], name).toBeCloseTo(value)
})

test('a clone follows later buffs, a snapshot does not, and one serves all shots', () => {
  const { owner, attribute } = fighter()
  // The clone holds the same layer objects as the original, and those are written in place, so it
  // sees the doubled attack. Its hit points are a number of its own and stay at 1000.
  const clone = attribute.clone()
  const shot = attribute.snapshot()
  // The same object, not merely an equal one: it is kept until the next calculation drops it.
  expect(attribute.snapshot()).toBe(shot)
  owner.buffs.get(BuffType.AttackUp)!.push(new Buff({ type: BuffType.AttackUp, value: 1 }))
  attribute.calculate()
  attribute.updateHp(-400)
  expect([attribute.atk, clone.atk, shot.atk]).toEqual([200, 200, 100])
  expect([attribute.hp, clone.hp]).toEqual([600, 1000])
  // The clone shares the holder of the snapshot, too, so it gets the new one. A snapshot answers
  // with itself and stays at 100.
  expect([attribute.snapshot().atk, clone.snapshot().atk, shot.snapshot().atk]).toEqual([200, 200, 100])
  // The snapshot is frozen, and modules run in strict mode, so setting its hit points throws.
  expect(() => shot.updateHp(-1)).toThrow()
})

test('hit points start full or as saved, and never pass the maximum', () => {
  // A saved 0 counts as not set, just as −1 does, and comes as full; 5000 is cut to the maximum.
  expect([0, -1, 300, 5000].map(hp => fighter({ ...base, hp }).attribute.hp)).toEqual([1000, 1000, 300, 1000])
  inFight(FightType.migong)
  // With no saved hit points, this mode takes the share `hpp` from the hero's info: 1000 × 0.25 =
  // 250.
  const { attribute } = fighter({ ...base, hp: -1 }, { arguments: { uid: 'u7', info: { hpp: 0.25 } } })
  expect(attribute.hp).toBe(250)
  expect(logic.setMaxEnergy).toHaveBeenLastCalledWith('u7', 100)
  attribute.updateHp(-9999)
  expect(attribute.hp).toBe(0)
})

test('stars raise, heal and stop at five; each buys a life', () => {
  const heard = vi.fn()
  kv.event.on(FightEvents.ON_LEVEL_UP, heard)
  const { owner, attribute } = fighter({ ...base, level: 3 })
  // Three stars are asked for on top of 3, but only two fit below five; the event tells the 2
  // gained, the logic the level reached.
  attribute.levelUp(false, 3)
  expect(attribute.level).toBe(5)
  expect(heard).toHaveBeenLastCalledWith({ owner, level: 2 })
  expect(logic.onHeroLevelUp).toHaveBeenLastCalledWith('02', 5)
  // Healed by the share of the new maximum: 1000 × (1 + 5 × 0.1) = 1500. `heal` is a mock, so the
  // hit points don't move here.
  expect(owner.heal).toHaveBeenCalledWith(1500 * 0.3)
  attribute.levelUp(false, 1)
  // This must be asked before `revive`, which emits the same event.
  expect(heard).toHaveBeenCalledOnce()

  attribute.updateHp(-9999)
  expect(attribute.levelDown()).toBe(true)
  // The lost star lowers the maximum to 1400, and the fighter stands up with all of it. The
  // highest level ever reached stays at 5.
  expect([attribute.level, attribute.maxLevelHistory, attribute.hp]).toEqual([4, 5, 1400])
  attribute.revive(0)
  expect(attribute.levelDown()).toBe(false)
})

test.each([
  [FightType.barrier, {}, 0],
  [FightType.arena, {}, 1],
  [FightType.warpath, {}, 0],
  [FightType.warpath, { type: EntityType.Enemy, arguments: { heroType: true } }, 1],
  [FightType.warpath, { type: EntityType.Enemy }, 0],
])('in fight type %i a full bar of %j fires %i ultimates', (type, of, times) => {
  inFight(type)
  const { owner, attribute } = fighter({ ...base, energy: 60 }, of)
  // The bonus goes into the basic values and works only after the next calculation. From then on
  // 15 gives 15 × (1 + 1) = 30.
  attribute.addEnergyBonus(1)
  attribute.calculate()
  attribute.actEnergy(15)
  expect(attribute.energy).toBe(90)
  attribute.actEnergy(15)
  // 90 + 30 is cut to 100. The bar is full for the first time here, so this is the one step that
  // can fire the ultimate.
  expect(attribute.energy).toBe(100)
  expect(owner.autoUltimate).toHaveBeenCalledTimes(times)
})
