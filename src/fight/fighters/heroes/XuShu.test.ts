/*
 * Checks the shots this hero hands over, recorded in a fight that is started anew for each case:
 * height, pitch, owner and skill numbers of the normal shot, then side, angle, landing place and
 * duration of the boulder.
 */
import { beforeEach, expect, test } from 'vitest'
import { EntityType, TargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { playFight } from '../../../../tests/whole/fight'
import { hire, keepShots, stand } from '../../../../tests/whole/fighter'
import { XuShu } from './XuShu'

const { Enemy, Player, PlayerBullet, EnemyBullet } = EntityType
const hand = { x: 0, y: 1.2, z: 0.5 }

beforeEach(async () => {
  await playFight()
})

test.each([
  [TargetType.Ground, 0.75, 0],
  [TargetType.Air, 1.2, 45], // up to 3.2 m in 2 m
])('his shots fly level at whoever walks, and up to flyers (%i)', (targetType, height, pitch) => {
  const shots = keepShots()
  const hero = hire(new XuShu(), '03', {}, hand)
  hero.target = stand(Enemy, { z: 2.5, targetType })
  hero.targetPos = { x: 0, y: 3.2, z: 2.5 }
  hero.doNormalAttack()
  const { dir, y, owner, skill, type } = shots[0]!.args
  expect([shots[0]!.key, type, y, owner, skill]).toEqual(['xuShuBullet', PlayerBullet, height, hero, [2, 1000, 0.15]])
  expect([dir!.x, dir!.y]).toEqual([expect.closeTo(pitch), 180])
})

test('without a picture he shoots nothing', () => {
  const shots = keepShots()
  // No hand position is passed here, unlike in the other cases, so he has no point to shoot from.
  hire(new XuShu(), '03').doNormalAttack()
  expect(shots).toEqual([])
})

test.each([
  [Player, PlayerBullet, 180, -6],
  [Enemy, EnemyBullet, 0, -14],
])('his boulder falls on most of them and rolls away from him (%i)', (type, bullet, angle, nearest) => {
  const foes = type === Player ? Enemy : Player
  for (const [x, z] of [
    [0, -6],
    [1, -7],
    [5, -10],
    [0, -13],
    [1, -14],
    [0.5, -14],
  ] as const) {
    // The comparison with -9 binds first. From z -10 a player hero gets the foes at -6 and -7, an
    // enemy hero those at -13 and -14. The one at x 5 stands in both cases, as a lone foe that
    // must not draw the boulder.
    const isNear = z > -9 === (type === Player)
    if (isNear || x === 5) stand(foes, { x, z })
  }
  const shots = keepShots()
  hire(new XuShu(), '03', { type, z: -10 }, hand).doSkillAttack2(2)
  const { args } = shots[0]!
  expect([args.type, args.angle, args.z, args.duration]).toEqual([bullet, angle, nearest, 2000])
  expect(args.radius).toBe(hGridToMeter(4))
})
