/*
 * Checks the formulas for harm, healing and stolen life against results worked out by hand.
 * Fighters are plain objects with just what the formulas read, while tables, fight and dice are
 * set anew before each test because the formulas reach them through shared state. One table of
 * cases covers attacks between two fighters; harm of a given strength and healing have tests of
 * their own.
 */
import { beforeEach, expect, test } from 'vitest'
import { setDice } from '#engine/random'
import { kv } from '#framework/kv'
import '#framework/Kavrel'
import { gb } from '#game/gb'
import * as Database from '#game/tables/Database'
import { setFight } from '../current'
import type { NetSyncEntity } from '../entity/NetSyncEntity'
import { AttackType, EntityType, PosType, TargetType } from '../enums'
import type { Fight } from '../Fight'
import type { Attribute } from './Attribute'
import { Attr } from './FightAttr'
import { FightCalc } from './FightCalc'
import type { FightCalcParam } from './hits'

type Values = { [A in keyof typeof Attr]?: number }
const fighter = (values: Values, owner: Partial<NetSyncEntity> = {}) => {
  // `arguments` needs a default because the formulas read `mowang` from it without checking that
  // it is there.
  const entity = { arguments: {}, ...owner } as NetSyncEntity
  const zeros = Object.fromEntries(Object.keys(Attr).map(name => [name, 0]))
  // Entity and attribute point at each other, since the damage formulas are handed attributes and
  // reach type, position and arguments through `owner`. The zeros keep a number that a case leaves
  // out from turning the result into NaN.
  entity.attribute = { ...zeros, ...values, owner: entity } as unknown as Attribute
  return entity
}

beforeEach(() => {
  gb.Database = Database
  kv.table.setAllTables({
    fight_config: [
      ['id', 'json'],
      ['enemy_max_critical', 0.3],
      ['junshi_min_reduction', 0.3],
    ],
  })
  // With this flag on, each hit would come out as −1, whatever the formula gave.
  setFight({ debugNoDamage: false } as Fight)
  // Fixes the roll: rates of 0.6 and 2/3 turn out critical, 0.3 does not.
  setDice(() => 0.5)
})

const { Normal, Skill1, Skill2, Soul } = AttackType
const enemy = { type: EntityType.Enemy }
const lord = { posType: PosType.Lord }

// Defence without end stops at 0.99, so 1 of 100 is left. Critical by luck: 10 ÷ (10 + 6) keeps
// off 0.625 of 30, and 11.25 doubled is 22.5, rounded up to 23. The monster's forced rate of 1 is
// cut to 0.3, below the roll. The lord has no defence, yet 0.3 is kept off. Factors of 0 count as
// 1.
test.each<[string, Values, Values, harm: number, AttackType?, FightCalcParam?, of?: object, against?: object]>([
  ['bare', { atk: 100 }, {}, -100],
  // 20 ÷ (20 + 100 ÷ 5) = half
  ['defence', { atk: 100 }, { def: 20 }, -50],
  // 20 ÷ (20 + 300 ÷ 5) = a quarter of 300
  ['defence against a strong skill', { atk: 100 }, { def: 20 }, -225, Skill1, { multiple: 3 }],
  ['defence without end', { atk: 100 }, { def: 1e9 }, -1],
  ['rounded up', { atk: 10.2 }, {}, -11],
  ['nothing', {}, {}, 0],
  ['factors of 0', { atk: 100 }, {}, -100, Normal, { multiple: 0, postMultiple: 0 }],
  ['afterwards by half', { atk: 100 }, {}, -50, Normal, { postMultiple: 0.5 }],
  ['skill bonus', { atk: 100, skill2Multiple: 0.5, normalMultiple: 9 }, {}, -150, Skill2],
  ['a soul has none', { atk: 100, skill2Multiple: 0.5, normalMultiple: 9 }, {}, -100, Soul],
  ['less taken', { atk: 100 }, { damageReduction: 0.25 }, -75],
  ['more taken', { atk: 100 }, { damageExtra: 0.5 }, -150],
  // 60 ÷ (60 + 3 × 10) = 2 of 3; 10 ÷ (10 + 20) = a third of 100 is kept off, twice 66.67
  ['critical', { atk: 100, critical: 60 }, { def: 10 }, -134],
  ['critical by far', { atk: 100, critical: 60, criticalDmg: 1 }, { def: 10 }, -200],
  // 20 ÷ (20 + 30) = 0.4, and 0.2
  ['critical by luck', { atk: 30, critical: 20, criticalRateExtra: 0.2 }, { def: 10 }, -23],
  ['never critical', { atk: 100, critical: 60 }, {}, -100, Normal, { criticalOverrider: 0 }],
  ['always critical', { atk: 100 }, {}, -200, Normal, { criticalOverrider: 1 }],
  ['monsters are seldom critical', { atk: 100 }, {}, -100, Normal, { criticalOverrider: 1 }, enemy],
  ['the lord’s least protection', { atk: 100 }, {}, -70, Normal, {}, {}, lord],
  ['flyers', { atk: 100, airDamageExtra: 0.5 }, {}, -150, Normal, {}, {}, { targetType: TargetType.Air }],
  ['not a flyer', { atk: 100, airDamageExtra: 0.5 }, {}, -100, Normal, {}, {}, { targetType: TargetType.Ground }],
  ['demon king', { atk: 100, bossDamageExtra: 0.5 }, {}, -150, Normal, {}, {}, { arguments: { mowang: true } }],
])('%s', (_, attack, defence, harm, type = Normal, param = undefined, of = {}, against = {}) => {
  const damage = FightCalc.attack(fighter(attack, of), fighter(defence, against), type, param)
  // `toBe` tells 0 from −0, so the case without attack also holds the code to subtracting from 0
  // instead of negating.
  expect(damage.dmg).toBe(harm)
  expect(damage.attackType).toBe(type)
})

test('harm of a fixed strength hits twice as hard, exact harm does not care for anything', () => {
  const hunter = fighter({ airDamageExtra: 0.5 }).attribute
  const target = fighter({ def: 20, damageReduction: 0.5, damageExtra: 1 }, { targetType: TargetType.Air }).attribute
  // Without an attacker the extras against flyers and demon kings are skipped. The doubling comes
  // from a fixed bonus of 1, not from a critical hit.
  expect(FightCalc.attackByValue(100, fighter({}).attribute, null).dmg).toBe(-200)
  // half by defence, doubled, half by reduction, × 1.5 for a flyer, × 2 for what it takes more
  expect(FightCalc.attackByValue(100, target, hunter).dmg).toBe(-150)
  // Only rounding touches this value: 99.1 becomes 100, while defence, reduction and extras are
  // left out.
  expect(FightCalc.attackByCertainValue(99.1, target, hunter).dmg).toBe(-100)
})

test('healing and stealing life', () => {
  const healer = fighter({ atk: 100, skill1Multiple: 0.5, normalSuck: 0.1, skill2Suck: 0.2 })
  const hurt = fighter({ healBonus: 0.2 })
  // Healing stays positive and unrounded, hence the comparison with a tolerance: 100 × 2 × 1.2 ×
  // 1.5 = 360.
  expect(FightCalc.heal(healer, hurt, Skill1, { multiple: 2 })).toBeCloseTo(100 * 2 * 1.2 * 1.5)
  expect(FightCalc.healByValue(50, hurt)).toBe(60)
  // Each type has its own share: 50 × 0.1 = 5 and 50 × 0.2 = 10. The first skill's share is 0
  // here, and a soul has none.
  expect([Normal, Skill1, Skill2, Soul].map(type => FightCalc.suck(healer, 50, type))).toEqual([5, 0, 10, 0])
})
