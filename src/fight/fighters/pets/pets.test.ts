/*
 * Plays short fights with real pets and checks what they do to the fighters. begin builds the
 * stage, a Call provokes the pet, game.run lets time pass, and small readers turn the outcome into
 * plain values to compare. The long table holds a case for each skill of a pet; the tests after it
 * cover what takes longer or needs more: taking turns, saving, the model and the strength given to
 * all.
 */
import { afterEach, describe, expect, test, vi } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import { Attr } from '#fight/runtime/combat/FightAttr'
import { Damage, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { AttackType, BuffCategory, BuffType, DamageType, EntityType } from '#fight/runtime/enums'
import { NetSync } from '#fight/runtime/NetSync'
import type { PetInFight } from '#fight/runtime/types'
import type { SavedFight } from '#shared/fight'
import { level, playRules, wave } from '../../../../tests/whole/chapterRules'
import { type Stander, stand } from '../../../../tests/whole/fighter'
import { setDice } from '../../../engine/random'
import type { _PetBase } from './_PetBase'

// Loading these modules is what registers the pets, bullets and areas, since their files call
// entities as they run. The import of _PetBase above is a type and loads nothing. Tests are left
// out, or this file would load itself.
import.meta.glob(['./*.ts', '../../effects/{bullets,areas,objects}/*.ts', '!../../**/*.test.ts'], { eager: true })

const { Enemy } = EntityType
type Stage = Awaited<ReturnType<typeof playRules>> & {
  pet: _PetBase
  hero: Stander
  foes: Stander[]
  /**
   * Read at the end of begin, when the pets are there already, so whatever a restored pet gives is
   * part of it.
   */
  before: { maxHp: number; atk: number }
}

// Spies such as the one on attackUp must not reach into the next test.
afterEach(() => vi.restoreAllMocks())

/**
 * The grade decides which skills are open: in the cases below 2 has the first, 4 also the third
 * and 6 also the fifth, while 1 has none.
 */
const record = (id: string, grade: number, more: Partial<PetInFight> = {}) =>
  ({ id, uid: `p${id}`, level: 1, grade, subGrade: 0, pos: 0, red: 0, ...more }) as PetInFight

/** A lord and a hero with 1000 hit points; two foes stand before them, in a level that goes on. */
async function begin(...pets: PetInFight[]): Promise<Stage> {
  const late = wave(1e9)
  const stage = await playRules([level([late]), level([late])], { player: { pets } })
  setDice(() => 0) // whatever may happen does
  // Until the first blow of a level pets stand still: they neither cool down nor look for their
  // moment.
  stage.rules.triggerAttack()
  const { hero, lord } = stage
  // The player's side is where z is larger. The hero at 0 is thus nearest to the foes at -4 and
  // -6, with the lord behind him at 4.
  hero.x = hero.z = lord.x = 0
  lord.z = 4
  const foes = [-4, -6].map(z => stand(Enemy, { id: '01', z, attribute: { maxHp: 1000 } }))
  // The places were changed by hand, so the colliders have to follow before anything looks for who
  // is hit.
  for (const fighter of [hero, lord]) fighter.updateCollider()
  const { maxHp, atk } = hero.attribute
  // Without pets this is undefined in spite of its type; the test of the other side relies on
  // that.
  return { ...stage, foes, before: { maxHp, atk }, pet: fight.playerPets[0] as _PetBase }
}

const strikes = (attacker: Stander, target: Stander, harm = 1) => {
  // Harm is a negative change of life. It is marked as a normal attack because that is what pets
  // called by blows wait for.
  const damage = Object.assign(new Damage(-harm), { attackType: AttackType.Normal })
  target.hit(damage, DamageType.Melee, attacker, new HitParam())
}
/**
 * Skips damage and hit points and goes straight to the death, with a killer whose side can be
 * told.
 */
const kill = (target: Stander, killer: Stander) => target.onDead(killer, new HitParam())

// what calls a pet, and what one sees then
type Call = (stage: Stage) => void
/**
 * The calls share one stage and run in the order given.
 */
const all =
  (...calls: Call[]): Call =>
  stage =>
    void calls.forEach(call => call(stage))
const nothing = () => {}
const blow = ({ hero, foes }: Stage) => strikes(hero, foes[0]!)
const kills = (count: number) => (stage: Stage) => {
  // The victims are extra foes, put far back at -30, so the two of the stage remain for the pet to
  // strike.
  for (let i = 0; i < count; i++) kill(stand(Enemy, { z: -30 }), stage.hero)
}
const WOUNDED = 100
/**
 * Leaves room for healing to show: a hero with full life would gain nothing.
 */
const wound = ({ hero }: Stage) => hero.attribute.updateHp(WOUNDED, false)
/**
 * 150 of 1000 hit points is a share of 0.15, low enough for the pets that end the weak.
 */
const nearlyKill = ({ foes }: Stage) => foes[0]!.attribute.updateHp(150, false)
/**
 * The hero is still at full life, so all 10 are too much.
 */
const overHeal = ({ hero }: Stage) => hero.heal(10)
/**
 * 5000 is far more than his life, so if he stands afterwards, a pet has seen to it.
 */
const strikeDead = ({ hero, foes }: Stage) => strikes(foes[0]!, hero, 5000)
/**
 * Lasts far longer than the case runs; if he is no longer slow, he was freed.
 */
const slowDown = ({ hero }: Stage) => hero.slow(new Buff({ type: BuffType.Slow, value: 0.3, duration: 1e5 }))
const thaw = ({ foes }: Stage) => foes[0]!.unFreeze()
const bleedToDeath = (stage: Stage) => {
  // The order matters: the wound makes the healing visible, the blow calls the pet whose bite
  // makes the foe bleed, and he must die while he still bleeds.
  wound(stage)
  blow(stage)
  kill(stage.foes[0]!, stage.hero)
}
/** A foe dies of harm that ticks on him. */
const wither = (type: BuffType) => (stage: Stage) => {
  const [foe] = stage.foes as [Stander]
  // With one hit point left a single tick of 1 kills him, so the death is put down to the burn or
  // poison and not to a blow.
  foe.attribute.updateHp(1, false)
  const tick = { category: BuffCategory.ConstantDamageLayer, layer: 1, value: 1 }
  foe.addBuff(new Buff({ type, ...tick, releaserAttribute: stage.hero.attribute.snapshot() }), [])
  foe.pass(1)
}

/**
 * The 1 lets the blow that calls a pet go unnoticed: a foe at 999 of 1000 doesn't count as struck,
 * one at 998 does.
 */
const struck = ({ foes }: Stage) => foes.map(({ attribute: { hp, maxHp } }) => hp < maxHp - 1)
const stand2 = ({ foes }: Stage) => foes.map(foe => foe.isAlive())
/**
 * Rounds to hundredths, so 333 of 1000 gives 0.33 and small remainders don't fail a case.
 */
const share = (part: number, whole: number) => Math.round((100 * part) / whole) / 100
const life = ({ hero: { attribute } }: Stage) => share(attribute.hp, attribute.maxHp)
/**
 * Only what came on top of the wound: from 100 to 200 of 1000 is 0.1.
 */
const healed = ({ hero: { attribute } }: Stage) => share(attribute.hp - WOUNDED, attribute.maxHp)
const energy = ({ hero }: Stage) => hero.attribute.energy
/** What he has more than at the beginning, in shares of his own 1000 and 100. */
const gained = ({ hero, before }: Stage) => [
  share(hero.attribute.maxHp - before.maxHp, 1000),
  share(hero.attribute.atk - before.atk, 100),
]
/**
 * Counts the living entities with the key under which they were launched, such as fireArea.
 */
const sent = (key: string) => () => NetSync.inst.getEntities().filter(({ name }) => name === key).length
const onFoe = (type: BuffType) => (stage: Stage) => look(stage.foes[0]!, type)
const onHero = (type: BuffType) => (stage: Stage) => look(stage.hero, type)
/**
 * Looks at the first buff of that type. If there is none, the result is three times undefined,
 * which the test of MengMa uses to show that nothing has come yet.
 */
function look(fighter: Stander, type: BuffType) {
  const { value, duration, postMultiple } = fighter.buffs.get(type)![0] ?? {}
  return [value, duration, postMultiple]
}
/**
 * A negative maxValue stands for a shield against all harm, as YanMo adds with -1; others are
 * shown as a share of his life.
 */
const shields = ({ hero }: Stage) =>
  hero.shields.map(({ maxValue, maxDuration }) => [
    maxValue < 0 ? 'all' : share(maxValue, hero.attribute.maxHp),
    maxDuration,
  ])

const { Burn, Bleed, Poison, Slow, Freeze, Curse, AttackUp, AttackSpeedUp } = BuffType
type Case = [name: string, id: string, grade: number, call: Call, seconds: number, see: (s: Stage) => unknown, unknown]
test.each<Case>([
  ['XiaoHuoLong sets foes on fire', '1', 2, nothing, 2.5, onFoe(Burn), [0.2, 0, 1]],
  ['it burns hotter', '1', 4, nothing, 2.5, onFoe(Burn), [0.2, 0, 1.5]],
  ['and leaves burning ground', '1', 6, wither(Burn), 0.1, sent('fireArea'), 1],
  ['DiYuQuan bites', '2', 2, blow, 0.1, onFoe(Bleed), [0.3, 0, 1]],
  ['blood makes its friends strong', '2', 4, blow, 0.1, gained, [0, 0.02]],
  ['and heals them', '2', 6, bleedToDeath, 1, ({ hero }) => hero.attribute.hp, WOUNDED + 50],
  ['YanMo keeps a friend alive', '3', 2, strikeDead, 0.1, shields, [['all', 3000]]],
  [
    'longer, and one sees it',
    '3',
    4,
    strikeDead,
    1.5,
    shields,
    [
      ['all', 5000],
      ['all', 5000 - 633],
    ],
  ], // prettier-ignore
  ['and with new energy', '3', 6, strikeDead, 1.5, energy, 50],
  ['HuoFa throws fire for 1.7 s', '4', 2, blow, 3, s => [struck(s)[0], s.pet.attackDoneTime], [true, 1700]],
  ['for 2.3 s', '4', 4, blow, 3, ({ pet }) => pet.attackDoneTime, 2300],
  ['MengMa shields all', '5', 2, nothing, 1.5, shields, [[0.15, 6000]]],
  ['better', '5', 4, nothing, 1.5, shields, [[0.25, 6000]]],
  ['BingGuiHu waits for five to fall', '6', 6, kills(4), 0.1, gained, [0, 0]],
  ['then there is more life', '6', 2, kills(5), 0.1, gained, [0.02, 0]],
  ['with all the life there is, strength', '6', 4, kills(60), 0.1, gained, [0.2, 0.1]],
  ['and more of it', '6', 6, kills(60), 0.1, gained, [0.2, 0.3]],
  ['BingJingLing frees', '7', 2, slowDown, 1.5, s => [s.hero.isSlow(), energy(s)], [false, 0]],
  ['and gives energy', '7', 4, slowDown, 1.5, s => [s.hero.isSlow(), energy(s)], [false, 20]],
  ['BingMo slows', '8', 2, nothing, 2.5, onFoe(Slow), [0.3, 2000, 1]],
  ['freezes', '8', 4, nothing, 2.5, onFoe(Freeze), [0, 1500, 1]],
  ['bursts the ice', '8', 6, thaw, 0.1, struck, [true, true]],
  ['YeMo waits for ten to fall', '9', 2, kills(9), 2, struck, [false, false]],
  ['then strikes all', '9', 2, kills(10), 2, struck, [true, true]],
  ['for seven', '9', 4, kills(7), 2, struck, [true, true]],
  ['and ends the weak', '9', 6, all(nearlyKill, kills(7)), 2, stand2, [false, true]],
  ['MoXie curses', '10', 2, nothing, 1, onFoe(Curse), [0.3, 5000, 1]],
  ['longer', '10', 4, nothing, 1, onFoe(Curse), [0.3, 8000, 1]],
  ['worse', '10', 6, nothing, 1, onFoe(Curse), [0.5, 8000, 1]],
  ['ShanDianMao strikes', '11', 2, blow, 1, struck, [true, false]],
  ['stuns', '11', 4, blow, 0.1, ({ foes }) => foes.map(foe => foe.isStun()), [true, false]],
  ['leaps', '11', 6, blow, 0.1, struck, [true, true]],
  ['SiShen takes the weak', '12', 2, nearlyKill, 1.5, stand2, [false, true]],
  ['and gives their life', '12', 6, all(nearlyKill, wound), 1.5, healed, 0.1],
  ['HuaXianZi makes fast', '13', 2, blow, 1.5, onHero(AttackSpeedUp), [0.2, 4000, 1]],
  ['longer', '13', 4, blow, 1.5, onHero(AttackSpeedUp), [0.2, 6000, 1]],
  ['faster', '13', 6, blow, 1.5, onHero(AttackSpeedUp), [0.35, 6000, 1]],
  ['SenJingLing heals the weakest', '14', 2, wound, 0.1, healed, 0.27],
  ['too much of it makes strong', '14', 6, overHeal, 0.1, onHero(AttackUp), [0.15, 4000, 1]],
  ['XianRenZhang poisons', '15', 2, nothing, 2.5, onFoe(Poison), [0.2, 0, 1]],
  ['more', '15', 4, nothing, 2.5, onFoe(Poison), [0.2, 0, 1.5]],
  ['and the ground', '15', 6, wither(Poison), 0.1, sent('poisonArea'), 1],
  ['TianShi helps up', '16', 2, strikeDead, 1.5, life, 0.3],
  ['healthier', '16', 4, strikeDead, 1.5, life, 0.6],
])('%s', async (_, id, grade, call, seconds, see, expected) => {
  const stage = await begin(record(id, grade))
  call(stage)
  await stage.game.run(seconds)
  // The errors are compared along with the outcome, so a step that throws fails the case even if
  // the fighters look right.
  expect([see(stage), stage.game.errors()]).toEqual([expected, []])
})

test('whoever keeps the shield of MengMa long enough strikes harder, once', async () => {
  const stage = await begin(record('5', 6))
  await stage.game.run(1.5)
  // The spy is set once the shield is up. It counts the calls, because the buff alone wouldn't
  // show that it had been given twice.
  const up = vi.spyOn(stage.hero, 'attackUp')
  stage.hero.pass(55)
  // After the first 55 the shield hasn't been kept long enough; the 20 that follow bring the buff.
  expect(onHero(AttackUp)(stage)).toEqual([undefined, undefined, undefined])
  stage.hero.pass(20)
  expect([onHero(AttackUp)(stage)[0], up.mock.calls.length]).toEqual([0.2, 1])
})

test('YanMo saves one in a fight, TianShi with all its skills two, the second after a rest', async () => {
  const { game, hero, lord, foes, pet } = await begin(record('3', 6), record('16', 6))
  const [, angel] = fight.playerPets as _PetBase[]
  strikes(foes[0]!, hero, 5000)
  // The pet is spent in the same call that saves him, so this holds before any time has passed.
  expect([hero.isAlive(), pet.petStatus.disabled]).toEqual([true, true])
  // With YanMo's shield still on him the next strikes couldn't kill, and TianShi would never be
  // called.
  hero.removeAllShields()
  const falls: unknown[] = []
  // The strikes fall at about 0, 21.5 and 43 s. TianShi helps at the first, still rests at the
  // second and is ready again at the third, which uses it up.
  for (const rest of [20, 20, 1]) {
    strikes(foes[0]!, hero, 5000)
    await game.run(1.5)
    falls.push(hero.isAlive())
    // When no pet helps he is raised by hand, so that the next strike finds somebody alive.
    if (!hero.isAlive()) hero.doRevive(hero.getFoot())
    await game.run(rest)
  }
  expect([falls, angel!.petStatus.disabled, lord.isAlive()]).toEqual([[true, false, true], true, true])
})

test('one pet of a side helps at a time, the first comes first', async () => {
  // Both come with time alone and are ready at once, so their order in the list decides. The first
  // has one skill for the whole fight and can't push in again when the second gets its turn.
  const { game, pet } = await begin(record('5', 2), record('1', 2))
  const other = fight.playerPets[1] as _PetBase
  const busy = () => [pet.attacking, other.attacking]
  await game.run(0.2)
  expect(busy()).toEqual([true, false])
  await game.run(1.5)
  expect(busy()).toEqual([false, true])
})

test('a pet of the other side stands at its end of the field', async () => {
  const { game, hero, pet } = await begin()
  fight.logic.setPetStatus = () => {}
  fight.logic._createPets([record('1', 2)], EntityType.EnemyPet)
  await game.run(2.5)
  const [enemy] = fight.enemyPets as _PetBase[]
  // For this pet home is where z is smaller. Of hero and lord the hero at 0 is nearest to it, and
  // it stands 5 m from him on its own side: -5.
  expect([pet, enemy!.showPos.z, hero.hasBuffType(Burn)]).toEqual([undefined, -5, true])
})

test('a breath of a single moment ends by itself', async () => {
  const stage = await begin(record('1', 2))
  // Place 5 is the number of breaths. The method with gives back a copy, so the array it came from
  // stays as it was.
  stage.pet.skill1Attr = stage.pet.skill1Attr!.with(5, 1)
  // The only breath comes at 630 ms and the skill would end at 930. At 800 the fire can be out
  // only because the breath itself ended it.
  await stage.game.run(0.8)
  expect(stage.pet.effects.size).toBe(0)
  expect(onFoe(Burn)(stage)[0]).toBe(0.2)
})

test('its model flies in, grows, and goes back as it was', async () => {
  const { game, pet } = await begin(record('5', 2))
  await game.run(0.2)
  // Kept here because the pet lets go of its model as soon as the skill is over, while the fading
  // goes on.
  const visual = pet.visual!
  // The flight takes 0.3 s, so after 0.2 the model is still growing, and after 0.6 it has arrived.
  expect(visual.scaleX).toBeLessThan(pet.showScale)
  await game.run(0.4)
  expect([visual.scaleX, visual.opacity, visual.pos]).toEqual([3, 255, pet.showPos])
  expect(pet.effects.size).toBe(1)
  await game.run(1.5)
  expect([pet.visual, pet.effects.size]).toEqual([null, 0])
  // Covers the second of fading and the short wait after it. The model must go back opaque and at
  // scale 1, since others take theirs from the same pool.
  await game.run(1)
  expect([visual.active, visual.opacity, visual.scaleX]).toEqual([false, 255, 1])
})

describe('what it keeps in mind', () => {
  test.each<[name: string, id: string, grade: number, call: Call, seconds: number, kept: object]>([
    ['its rest', '1', 2, nothing, 2, { cding: true, cdMax: 12000 }],
    ['that it is spent', '5', 2, nothing, 2, { disabled: true }],
    ['how many fell', '9', 2, kills(3), 0.2, { count: 3, countMax: 10 }],
    ['what it gives', '6', 6, kills(7), 0.2, { count: 7, attr: { maxHp: 0.02, atk: 0.02 } }],
  ])('%s: over a level’s end, and in a fight that goes on', async (_, id, grade, call, seconds, kept) => {
    const stage = await begin(record(id, grade))
    call(stage)
    await stage.game.run(seconds)
    const { pet, hero } = stage
    // Ends a skill that may still be running; what the pet remembers has to survive it.
    fight.onLevelFinished()
    expect([pet.attacking, pet.petStatus]).toEqual([false, expect.objectContaining(kept)])

    // The way through text shows that the record needs nothing that JSON can't hold.
    const saved = JSON.parse(JSON.stringify(stage.rules.saveCurrentConfig())) as SavedFight
    const { maxHp, atk } = hero.attribute
    const next = await begin(...saved.player.pets)
    expect(next.pet.petStatus).toEqual({ ...pet.petStatus })
    // The new hero starts with what the old one had in the end, so strength gained from fallen
    // foes is given again when the pet is restored.
    expect([next.before.maxHp, next.before.atk]).toEqual([maxHp, atk])
  })

  test('nothing in a new fight on the warpath', async () => {
    const stage = await begin(record('9', 2), record('5', 1))
    kills(3)(stage)
    for (const pet of fight.playerPets) (pet as _PetBase).getReadyForWarpath()
    // The count is back at 0. The second pet has no open skill at grade 1, so its record was empty
    // and stays so.
    expect(fight.config.player.pets.map(({ petStatus }) => petStatus)).toEqual([{ count: 0, countMax: 10 }, {}])
  })
})

test.each([
  ['sun', '1', Attr.atk],
  ['water', '5', Attr.maxHp],
  ['leaf', '13', Attr.def],
  ['moon', '9', Attr.critical],
])('from its third grade on a pet of the %s strengthens all', async (_, id, attr) => {
  const shares = []
  // Tries both sides of the threshold, each in a fight of its own: at grade 2 hero and lord get 0,
  // at grade 3 both get 0.05.
  for (const grade of [2, 3]) {
    const { hero, lord } = await begin(record(id, grade))
    shares.push([hero, lord].map(({ attribute }) => attribute.petPassive.values[attr]))
  }
  expect(shares).toEqual([
    [0, 0],
    [0.05, 0.05],
  ]) // prettier-ignore
})
