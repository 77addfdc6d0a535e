/*
 * Runs monsters with timed or counted skills through a staged fight and checks harm, strength,
 * animations and leftover effects. Each test gets a new stage, places heroes or friends, and calls
 * `ready`, which sends the monster with chosen skill numbers and its clock already run up. Game
 * time then advances in seconds through `stage.game`, while the skill numbers and clocks count in
 * milliseconds. Harm is read as health lost from 1000, so expected values follow from an attack of
 * 100 and the multiples in the skill.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import type { MonsterKey } from '#fight/runtime/entityKeys'
import { AttackType, BuffType, DamageType, EntityType, FightType, PosType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { gb } from '#game/gb'
import '#logic'
import { playFight } from '../../../../tests/whole/fight'
import { keepShots, send, stand } from '../../../../tests/whole/fighter'
import type { _FighterBase } from '../_FighterBase'

const { Player, Enemy } = EntityType

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
  stage.fight.logic.isTriggeredAttack = true // skills count from the first blow
})

/**
 * Counts from a starting health of 1000, so it suits only fighters that begin with that much.
 * Rounding keeps fractions out of the comparisons.
 */
const lost = (...fighters: _FighterBase[]) => fighters.map(({ attribute }) => Math.round(1000 - attribute.hp))
const hero = (x: number, z: number, more: EntityArgs = {}) => stand(Player, { x, z, ...more })

/** A monster whose skill has these numbers, ready for it. */
async function ready(entity: MonsterKey, attr: number[], more: EntityArgs = {}): Promise<any> {
  const monster = send<any>(entity, more)
  const skill = gb.Database.entity_skill.getAttr(monster.arguments.skills[0])
  // Overwrites the array in place instead of replacing it, so whoever reads the same array gets
  // the test's numbers. They must be in before the wait below lets game time pass.
  skill.splice(0, skill.length, ...attr)
  await stage.game.until(() => monster.visual, 1)
  // Far beyond the longest interval used here, 8000, so the skill is due at once. A monster has
  // only some of these clocks, hence the check before setting one.
  for (const clock of ['lastFireTime', 'lastSpinTime', 'lastPoisonTime', 'lastRoarTime'])
    if (clock in monster) monster[clock] = 1e6
  // This one counts attacks instead of time: with [2, 2, 1.5] its count starts at 2, the number it
  // has to reach.
  if (entity === 'rongYanGuai') monster.attackTimes = attr[0]
  return monster
}

const SPIN = [5000, 3, 1]
const FIRE = [6000, 12, 200, 4, 0.5]

// Harm is listed in the order of the places. Three spins at 1 give 3 * 1 * 100 = 300, one at 2
// gives 200; four flames at 0.5 give 4 * 0.5 * 100 = 200, and 400 where two heads overlap.
test.each<[entity: MonsterKey, attr: number[], places: [x: number, z: number][], harm: number[], more?: EntityArgs]>([
  // the spin reaches four of its own widths, on all sides
  ['lianXiZhuang', SPIN, [[0, 1], [-2, -1], [0, 9]], [300, 300, 0]], // biome-ignore format: a table
  ['lianXiZhuang', [5000, 1, 2], [[0, 1]], [200]],
  // flames burn ahead, and who stands between two heads burns twice
  ['sanTouShe', FIRE, [[0, 2], [0.43, 3], [0, -2], [4, 2]], [200, 400, 0, 0]], // biome-ignore format: a table
  ['sanTouShe', [6000, 12, 200, 1, 0.5], [[0, 2]], [50]],
  // the eruption reaches farther when it is a boss
  ['rongYanGuai', [2, 2, 1.5], [[0, 1], [0, 3.4]], [150, 0]], // biome-ignore format: a table
  ['rongYanGuai', [2, 2, 1.5], [[0, 1], [0, 3.4]], [150, 150], { boss: true }], // biome-ignore format: a table
])('%s %j hurts those at %j: %j', async (entity, attr, places, harm, more) => {
  const heroes = places.map(([x, z]) => hero(x, z))
  const monster = await ready(entity, attr, { ...more, attribute: { attackSpeed: 5000 } })
  // Waits for the skill to begin and then to end, so the harm is complete when it is read. The
  // zero in the expectation demands that no effect outlives the attack.
  await stage.game.until(() => monster.attacking, 1)
  await stage.game.until(() => !monster.attacking, 4)
  expect([lost(...heroes), monster.effects.size]).toEqual([harm, 0])
})

test('the wolfman roars in the middle of a blow: friends around him hit harder, he too', async () => {
  const victim = hero(0, 1)
  const [near, far] = [stand(Enemy, { x: 2 }), stand(Enemy, { x: 9 })]
  const wolf = await ready('langRen', [8000, 8, 0.3, 400], { attribute: { attackSpeed: 5000 } })
  // Stops at the moment the friend's buff appears, which is before the blow lands: the victim has
  // lost nothing yet. The 0.3 turns 100 into 130 for the wolf and the friend 2 away, but not for
  // the one 9 away.
  await stage.game.until(() => near.hasBuffType(BuffType.AttackUp), 1)
  const strength = () => [wolf, near, far].map(({ attribute }) => Math.round(attribute.atk))
  expect([strength(), lost(victim)]).toEqual([[130, 130, 100], [0]])
  // Half a second outlasts the 400 ms of the roar, so the strength must be back at 100.
  await stage.game.run(0.5)
  expect(strength()[0]).toBe(100)
})

describe('a snail', () => {
  // Measures the difference across one blow, so earlier blows on the same snail do not distort the
  // result.
  const blow = (snail: _FighterBase) => {
    const before = snail.attribute.hp
    hero(9, 9).doAttackByTarget(null, snail, DamageType.Melee, AttackType.Normal)
    return Math.round(before - snail.attribute.hp)
  }

  test('withdraws, and hardly anything hurts it until it is out again', async () => {
    const snail = await ready('luoGuai', [500, 600, 0.8], { z: -9 })
    const seen: [string, harm: number][] = []
    // The waits add up: the looks come at 0.3, 0.8, 1.4, 2.1 and 2.9 s. The 0.8 in the skill
    // leaves 20 of 100 harm, from the hidden state until it is fully out; while it is still
    // withdrawing it takes all 100.
    for (const wait of [0.3, 0.5, 0.6, 0.7, 0.8]) {
      await stage.game.run(wait)
      seen.push([snail.currentAnim, blow(snail)])
    }
    expect(seen).toEqual([
      ['Walk', 100],
      ['IdleToHide', 100],
      ['Hide', 20],
      ['HideToIdle', 20],
      ['Walk', 100],
    ])
  })

  // These moments fall into withdrawing, hiding and coming out, as the test above finds them. Each
  // must end in `Idle` with full harm and no effect left.
  test.each([0.8, 1.4, 2.1])('is out and soft when a level ends, %d s after its beginning', async moment => {
    const snail = await ready('luoGuai', [500, 600, 0.8], { z: -9 })
    await stage.game.run(moment)
    stage.fight.onLevelFinished()
    expect([snail.currentAnim, blow(snail), snail.effects.size]).toEqual(['Idle', 100, 0])
  })
})

test('the king of the spiders throws poison on everybody in turn, the rear row first; then he only spits', async () => {
  hero(1, 3, { posType: PosType.Lord })
  hero(2, 3, { posType: PosType.Back })
  const king = await ready('zhiZhuWang', [6000, 5, 16, 2.5, 500, 3000, 0.3])
  const shots = keepShots()
  // All five throws are there as soon as the first is. With two targets the order wraps round:
  // rear, lord, rear, lord, rear.
  await stage.game.until(() => shots.length, 2)
  expect(shots.map(({ key, args }) => [key, args.targetPos!.x])).toEqual(
    [2, 1, 2, 1, 2].map(x => ['zhiZhuWangBullet', x]),
  )
  // Emptied in place, because later shots are collected in this same array.
  shots.length = 0
  await stage.game.until(() => shots.length, 3)
  expect(shots).toMatchObject([{ key: 'duZhiZhuBullet', args: { nonPoison: true, owner: king } }])
})

test.each<[entity: MonsterKey, attr: number[], clock: string]>([
  ['sanTouShe', FIRE, 'lastFireTime'],
  ['lianXiZhuang', SPIN, 'lastSpinTime'],
])('stars before its eyes cut short what %s does', async (entity, attr, clock) => {
  const victim = hero(0, 1.2)
  const monster = await ready(entity, attr)
  await stage.game.until(() => lost(victim)[0], 2)
  const [harm] = lost(victim)
  monster.stun(new Buff({ type: BuffType.Stun, duration: 1000 }))
  // Checked before any game time passes, so the stun itself has to remove the effects.
  expect(monster.effects.size).toBe(0)
  // Still within the 1000 ms of the stun. The harm must not grow, and a clock near 900 shows that
  // it began anew and runs on during the stun.
  await stage.game.run(0.9)
  expect([lost(victim), monster[clock] > 800, monster[clock] < 1500]).toEqual([[harm], true, true])
})

test.each<[entity: MonsterKey, attr: number[], clock: string]>([
  ['sanTouShe', FIRE, 'lastFireTime'],
  ['lianXiZhuang', SPIN, 'lastSpinTime'],
  ['langRen', [8000, 8, 0.3, 400], 'lastRoarTime'],
  ['zhiZhuWang', [6000, 3, 16, 2.5, 500, 3000, 0.3], 'lastPoisonTime'],
  ['rongYanGuai', [2, 2, 1.5], 'attackTimes'],
])('%s counts anew in each level, but not in the maze; the idle fight knows no skills', async (entity, attr, clock) => {
  const monster = await ready(entity, attr)
  const count = monster[clock]
  // The same call is made under two fight types: the first must keep the count, the second must
  // set it to 0.
  stage.fight.type = FightType.migong
  stage.fight.onLevelFinished()
  expect(monster[clock]).toBe(count)
  stage.fight.type = FightType.barrier
  stage.fight.onLevelFinished()
  expect(monster[clock]).toBe(0)

  // The full count is put back, so that a missing skill is due to the fight type and not to a
  // clock that has just been emptied.
  monster[clock] = count
  stage.fight.type = FightType.home
  monster.target = hero(0, 1)
  monster.tryAttack()
  monster.onPreTurnFrame()
  expect(monster.attackCallbacks.map(({ type }: { type: number }) => type)).toEqual([AttackType.Normal])
})
