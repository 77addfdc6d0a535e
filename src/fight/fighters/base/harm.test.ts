/*
 * Strikes and heals fighters in a running fight and follows each amount through hit, handleDamage
 * and heal. Harm is negative inside the fight, so the helper turns a positive amount around before
 * it goes in. Results are read from the hit points, from the numbers collected in shown, and from
 * souls and event listeners. Relics, the pet's shield and the score are steered through the
 * replaced Rules, which start empty before each test.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import { AttackType, BuffType, DamageType, EntityType, FightType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'

const { Normal, None, Skill1 } = AttackType
const { Melee, Ranged } = DamageType
const { Enemy, Player } = EntityType

class Rules extends QuietRules {
  relics: Record<string, number> = {}
  pet: Stander | null = null
  score = 0
  override getRelicCount(id?: string): number {
    return this.relics[id ?? ''] ?? 0
  }
  /**
   * The pair is what triggerHolyShield unpacks: the pet whose id marks the shield, and the
   * shield's duration. Null lets the fighter die.
   */
  override hasHolyShield(): any {
    return this.pet && [this.pet, 3000]
  }
  /**
   * Harm arrives with its minus sign, so the score falls below zero.
   */
  override onEnemyDamage(damage: number): void {
    this.score += damage
  }
}

let stage: Awaited<ReturnType<typeof playFight>>
let rules: Rules
beforeEach(async () => {
  stage = await playFight({}, Rules)
  rules = stage.fight.logic as Rules
})

const harm = (amount: number, type = None) => Object.assign(new Damage(-amount), { attackType: type })
/**
 * Skill1 is the default because a Normal attack also brings in the dagger, the attacker's souls
 * and the second stroke. With null for by, no number is shown and nothing is reflected.
 */
const strike = (target: Stander, amount: number, by: Stander | null, how = Melee, type = Skill1) =>
  target.hit(harm(amount, type), how, by, new HitParam())
const heard = (id: string) => {
  const handler = vi.fn()
  kv.event.on(id, handler)
  return handler
}

// Of 700, the shield takes 300. The number is shown before the shields are asked and says -700;
// hit points, souls and the damage record get -400.
test('the number tells the whole harm, hit points and souls feel what the shield lets through', () => {
  const [hero, monster] = [stand(Player), stand(Enemy)]
  const felt: number[] = []
  monster.soulSkills.push({ onDamage: dealt => felt.push(dealt) })
  monster.addShield('', 300, -1, '', '')
  const damage = harm(700)
  monster.hit(damage, Ranged, hero, new HitParam())
  expect([monster.shown, monster.attribute.hp, felt, damage.dmg]).toEqual([['-700'], 600, [-400], -400])
})

// Shields are used up in the order they were added: 120 against 100 and 50 empties the first and
// leaves 30 of the second. A value of -1 takes any harm and never shrinks.
test.each([
  // shields, hits → what passes, what is left
  [[100, 50], [120], 0, [30]],
  [[100, 50], [200], 50, []],
  [[100], [100, 30], 30, []], // used up exactly, it stays until the next hit
  [[100], [100], 0, [0]],
  [[-1, 50], [9999], 0, [-1, 50]],
])('shields %j against hits %j let %i through', (values, hits, passed, left) => {
  const monster = stand(Enemy)
  for (const value of values) monster.addShield('', value, -1, '', '')
  for (const hit of hits) strike(monster, hit, null)
  expect(1000 - monster.attribute.hp).toBe(passed)
  expect(monster.shields.map(shield => shield.value)).toEqual(left)
})

// The grant and the first turn each take 66 off 198, hence 66 and 132. Removal asked for in the
// callback shows only at the next turn, and the callback is not run again.
test('a shield ages with its grant and every turn, and tells how long it stands', () => {
  const monster = stand(Enemy)
  const ages: number[] = []
  monster.addShield('', 1, 198, '', '', shield => {
    ages.push(shield.maxDuration - shield.duration)
    if (ages.length === 2) shield.removeCallBack()
  })
  monster.pass(1)
  expect([monster.shields.length, ages]).toEqual([1, [66, 132]])
  monster.pass(1)
  expect([monster.shields.length, ages.length]).toEqual([0, 2])
})

describe('melee hits come back in part', () => {
  test.each<[string, number, DamageType, back: number]>([
    ['a fifth, rounded up', 101, Melee, 21],
    ['not from afar', 101, Ranged, 0],
  ])('%s', (_, amount, how, back) => {
    const [hero, monster] = [stand(Player), stand(Enemy)]
    // Both sides reflect, to show that a reflected hit is not reflected again: it has the type
    // Reflect, not Melee. The hero gets 101 * 0.2 = 20.2, rounded up to 21, and the monster loses
    // no more than its 101.
    for (const fighter of [hero, monster]) vi.spyOn(fighter.attribute, 'reflectMelee', 'get').mockReturnValue(0.2)
    strike(monster, amount, hero, how)
    expect([1000 - monster.attribute.hp, 1000 - hero.attribute.hp]).toEqual([amount, back])
  })
})

describe('normal attacks', () => {
  // The soul writes into the same list as the numbers, which proves the order. The second stroke
  // counts as a Relic attack, so it sets off no third. The Skill1 strike adds just its own number,
  // making four.
  test('set off souls, then a second stroke on whoever is under current', () => {
    const [hero, monster] = [stand(Player), stand(Enemy)]
    rules.relics['51'] = 1 // half of the attack
    hero.soulSkills.push({ onAttack: target => (target as Stander).shown.push('soul') })
    monster.lightning(new Buff({ type: BuffType.Lightning, duration: 1000 }))
    strike(monster, 10, hero, Melee, Normal)
    expect(monster.shown).toEqual(['-10', 'soul', '-50'])
    strike(monster, 10, hero, Melee, Skill1)
    expect(monster.shown).toHaveLength(4)
  })

  // Luck of 0.02 is below the chance of 0.03, 0.04 is not. Bosses and copies are ruled out before
  // the dice are asked. The blow itself takes 1 point, so only the dagger can kill.
  test.each([
    // who, luck → dies at once
    [{}, 0.02, true],
    [{}, 0.04, false],
    [{ boss: true }, 0.02, false],
    [{ isSixEar: true, id: '02' }, 0.02, false],
  ])('with the dagger against %j, luck %d', (args, luck, dies) => {
    const monster = stand(Enemy, args)
    rules.relics['105'] = 1 // 3 of 100
    stage.game.dice(luck)
    strike(monster, 1, stand(Player), Melee, Normal)
    expect(monster.isAlive()).toBe(!dies)
  })
})

// The first blow would kill, so the hit points are set to 1 and a shield of -1 is added. That
// shield swallows the second blow, hence a single event.
test('a pet’s shield leaves one hit point, and then nothing hurts', () => {
  const saved = heard(EventId.ON_DEADLY_DAMAGE)
  const hero = stand(Player)
  rules.pet = stand(Player)
  strike(hero, 5000, null)
  strike(hero, 5000, null)
  expect([hero.isAlive(), hero.attribute.hp]).toEqual([true, 1])
  expect(saved).toHaveBeenCalledExactlyOnceWith({ target: hero })
})

// updateHp is given 0 instead of the harm, while the score and the number still get the full 500.
test('a demon king only counts his wounds', () => {
  stage.fight.type = FightType.mowang
  const king = stand(Enemy, { mowang: true })
  strike(king, 500, stand(Player))
  expect([king.attribute.hp, rules.score, king.shown]).toEqual([1000, -500, ['-500']])
})

// The amount doesn't matter here: two blows of 9999 bring hitsToDie from 3 to 1, and a blow of 1
// ends it. Only the type Enemy is counted down.
test('at home monsters die by the number of hits, heroes never', () => {
  stage.fight.type = FightType.home
  const [hero, monster] = [stand(Player), stand(Enemy, { hitsToDie: 3 })]
  for (let i = 0; i < 2; i++) strike(monster, 9999, hero)
  strike(hero, 9999, monster)
  expect([monster.isAlive(), hero.isAlive()]).toEqual([true, true])
  strike(monster, 1, hero)
  expect(monster.isAlive()).toBe(false)
})

// At 700 of 1000, healing 100 fits. At 800, 201 is one more than the 200 missing, so the event is
// sent and the rest is lost. With show off no number appears, but the souls are still told, with
// null as the source. Once dead, heal and healEnergy return at once.
test('healing stops at the maximum, tells when it was too much, and forgets the dead', () => {
  const over = heard(EventId.ON_ENTITY_OVER_HEAL)
  const hero = stand(Player)
  const healers: unknown[] = []
  hero.soulSkills.push({ onHeal: by => healers.push(by) })
  strike(hero, 300, null)
  hero.heal(100, true, hero)
  expect([hero.attribute.hp, over.mock.calls.length]).toEqual([800, 0])
  hero.heal(201, false)
  expect([hero.attribute.hp, over.mock.calls.length, hero.shown, healers]).toEqual([1000, 1, ['+100'], [hero, null]])
  strike(hero, 5000, null)
  hero.heal(100)
  hero.healEnergy(10)
  expect([hero.attribute.hp, hero.attribute.energy]).toEqual([0, 0])
})
