/*
 * Checks how the two counters of blows run, reset and work together, and whom the smash and the
 * ultimate reach. The methods are mostly called directly, without waiting for the timeline. The
 * relic is a shared variable that the rules read at each call, so a test can hand it to him in the
 * middle.
 */
import { beforeEach, expect, test } from 'vitest'
import { AttackType, EntityType, FightType } from '#fight/runtime/enums'
import { gridX } from '#fight/runtime/field/grid'
import type { RelicEntry } from '#fight/runtime/types'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { hire, stand } from '../../../../tests/whole/fighter'
import { HuangGai } from './HuangGai'

const { Enemy } = EntityType
const { Normal, Skill1 } = AttackType

let relic: RelicEntry | null
class Rules extends QuietRules {
  override getRelicByHero = () => relic as null
}

let stage: Awaited<ReturnType<typeof playFight>>
let hero: HuangGai
beforeEach(async () => {
  relic = null
  stage = await playFight({}, Rules)
  hero = hire(new HuangGai(), '02')
})

/** The harm of each blow. */
const blows = (count: number) => {
  // So much life that it outlasts all the blows, and each difference is the full harm.
  const enemy = stand(Enemy, { z: -1, attribute: { maxHp: 1e6 } })
  hero.target = enemy
  return Array.from({ length: count }, () => {
    const { hp } = enemy.attribute
    hero.doNormalAttack(1)
    return hp - enemy.attribute.hp
  })
}

test('every fourth blow is critical', () => {
  // The count is 0, 1 and 2 for the first three blows. At 3 the next is sure, does double harm and
  // sets it back to 0.
  expect(blows(9)).toEqual([100, 100, 100, 200, 100, 100, 100, 200, 100])
})

test('one that failed, as it may for an enemy, is made up for by the next', () => {
  // One more than the 3 that are enough. The comparison is "at least", so the blow is still sure,
  // and the one after it is plain again.
  hero.attackTimes = 4
  expect(blows(2)).toEqual([200, 100])
})

test('a lucky one begins the count anew, and so does a level, but not a cell of the maze', () => {
  hero = hire(new HuangGai(), '02', { attribute: { critical: 100 } }) // against no defence
  // At 2 the next blow isn't sure yet, so the double harm comes from luck alone, and it clears the
  // count just the same.
  hero.attackTimes = 2
  expect([blows(1), hero.attackTimes]).toEqual([[200], 0])
  hero.attackTimes = 2
  stage.fight.type = FightType.migong
  hero.onLevelFinished()
  expect(hero.attackTimes).toBe(2)
  stage.fight.type = FightType.barrier
  hero.onLevelFinished()
  expect(hero.attackTimes).toBe(0)
})

test('with his relic, every fourth attack smashes the ground where the target stood', () => {
  relic = { id: '01', owner: '02' }
  // Three blows bring both counters to 3: the smash is due, and it will be a sure one.
  blows(3)
  const [near, far] = [stand(Enemy, { x: 1, z: -2 }), stand(Enemy, { x: 3, z: -2 })]
  hero.target = stand(Enemy, { z: -2 })
  hero.makeAttack(hero.clampSkillTime([360, 440], 800), Normal)
  // The target leaves after the attack has begun. The smash must fall on the old place, so the
  // target goes unhurt.
  hero.target.z = -9
  hero.target.updateCollider()
  // A normal attack was asked for, but the relic's smash took its place.
  expect([hero.attackCallbacks.length, hero.attackCallbacks[0]!.type]).toEqual([1, Skill1])
  hero.doSkillAttack1()
  // the count of blows goes on: this one is critical
  expect([near, far, hero.target].map(enemy => enemy!.attribute.hp)).toEqual([800, 1000, 1000])
  expect(near!.force).toBeGreaterThan(0)
  expect([hero.relicAttackTimes, hero.attackTimes]).toEqual([0, 0])
})

test('his ultimate sweeps only what is before him', () => {
  // At this angle he faces towards negative z, so the enemy at z 2 is behind him.
  hero.angle = 180
  const reach = 12 * gridX
  const places: [x: number, z: number][] = [
    [0, -2],
    [2, -2],
    [3, -1], // too far aside
    [0, 2], // behind
    [0, -reach - 3],
  ]
  const enemies = places.map(([x, z]) => stand(Enemy, { x, z }))
  hero.doSkillAttack2()
  // The one at 2, -2 stands 45 degrees aside and is hit. The one at 3, -1 is about 72 degrees off,
  // and the last is beyond the reach.
  expect(enemies.map(enemy => enemy.attribute.hp)).toEqual([750, 750, 1000, 1000, 1000])
})
