/*
 * Puts fighters onto the field of a test fight and checks which place the area searches choose and
 * whom a circle finds. A fresh fight is played before each test, so opponents or a changed fight
 * type do not carry over. A test places a searcher, adds a crowd on the other side and compares
 * the answer, mostly in the field's own x and z.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { EntityType, FightType, SearchType } from '#fight/runtime/enums'
import { gridX, gridZ } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { playFight } from '../../../../tests/whole/fight'
import { put, stand } from '../../../../tests/whole/fighter'
import { _FighterBase } from '../_FighterBase'

const { Enemy, Player } = EntityType
const { Center, Left, Right, Top, Bottom } = SearchType

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

const searcher = (type = Player, args: EntityArgs = {}) => put(new _FighterBase(), type, args)
const crowd = (type: EntityType, ...places: [x: number, z: number][]) => places.map(([x, z]) => stand(type, { x, z }))
const MIDDLE = -15 // of the field
const near = (...values: number[]) => values.map(value => expect.closeTo(value, 5))

describe('the densest place', () => {
  const group: [number, number][] = [
    [-2, -6],
    [-1, -5],
    [0, -7],
  ]
  test.each([
    [Player, Center, Center, [-1, -6]],
    [Player, Left, Top, [-2, -7]],
    [Player, Right, Bottom, [0, -5]],
    [Enemy, Center, Top, [-1, 7]],
    [Enemy, Center, Bottom, [-1, 5]],
    [Enemy, Top, Left, [0, 0]], // says nothing about these axes
  ] as const)('for type %i, by %i and %i', (type, xMode, zMode, place) => {
    const opponents = type === Player ? Enemy : Player
    const forward = type === Player ? 1 : -1
    // An enemy looks the other way, so the group is mirrored at the middle to lie ahead of it,
    // too: -6 becomes z -21 for a player's search and -9 for an enemy's.
    const at = (x: number, z: number): [number, number] => [x, MIDDLE + z * forward]
    // The fourth opponent stands more than 6 away from the group and must not shift its mean.
    crowd(opponents, ...group.map(([x, z]) => at(x, z)), at(5, -2))
    const [x, z] = searcher(type, { z: MIDDLE }).getXZCoorWhichIncludeMostTarget(12, 2, xMode, zMode)
    // A mode of the other axis answers a plain 0, which has to stay 0 here and not become 15.
    expect([x, z && z - MIDDLE]).toEqual(near(...place))
  })

  test('is the far end of the search when nobody is there', () => {
    const hero = searcher(Player, { x: 1, z: 3 })
    crowd(Enemy, [0, -12])
    // A player looks towards smaller z: 3 - 5 = -2 is the end, and the one at -12 lies beyond it.
    expect(hero.getXZCoorWhichIncludeMostTarget(5, 2)).toEqual([1, -2])
    expect(hero.getZCoorWhichIncludeMostTarget(5, 2)).toBe(-2)
  })

  test('across the lane is the first of two rows as good', () => {
    crowd(Enemy, [0, -3], [0, -9])
    // Each row hits one. A player's rows run from larger to smaller z, and a later row has to hit
    // more to win.
    expect(searcher().getZCoorWhichIncludeMostTarget(12, 1)).toBe(-3)
  })

  test('in the maze lies around one of them, at home anywhere', () => {
    stage.fight.type = FightType.migong
    stage.fight.mazeEnemies = ['']
    crowd(Enemy, [-9, 0], [3, 0], [4, 1])
    // A circle around the opponent at 3 or at 4 takes in both, so the answer is their mean.
    expect(searcher().getXZCoorWhichIncludeMostTarget(5, 2)).toEqual([3.5, 0.5])
    stage.fight.type = FightType.home
    expect([-9, 3, 4]).toContain(searcher().getXZCoorWhichIncludeMostTarget(5, 2)[0])
  })
})

test('any cell that touches somebody', () => {
  const hero = searcher(Player, { x: 1, z: 2 })
  expect(hero.getRandomXZCoorWhichIncludeTarget(6, 1)).toBeNull()
  const [enemy] = crowd(Enemy, [1 + 2 * gridX, 2 - 7 * gridX], [9, 9])
  for (let i = 0; i < 20; i++) {
    const [dx, dz] = hero.getRandomXZCoorWhichIncludeTarget(6, 1)!
    // The circle has only to touch the body, so its centre may lie a little more than its radius
    // of 1 away. The cell is drawn at random, hence the repeats.
    expect(Math.hypot(dx - 2, dz + 7) * gridX).toBeLessThan(1.5)
    expect(dz).toBeLessThanOrEqual(0)
  }
  expect(hero.getRandomXZCoorWhichIncludeTarget(6, 1, true)).toEqual([enemy!.x, enemy!.z])
})

test('a circle finds whom it may hurt, and by default whom the fighter can reach', () => {
  const hero = searcher(Player, { attackType: [1] })
  const [, ghost, flyer] = crowd(Enemy, [1, 0], [0, 1], [0, -1], [0, 2 * gridZ + 2])
  ghost!.invincible = true
  flyer!.targetType = 2
  const circle = { x: 0, y: 0, z: 0, radius: 1 }
  hero.sphereDetectTargets(circle)
  // Kept as a number, because the next search replaces the list.
  const onGround = hero.targets.length
  hero.sphereDetectTargets(circle, [1, 2])
  expect([onGround, hero.targets.length]).toEqual([1, 2])
})
