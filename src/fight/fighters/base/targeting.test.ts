/*
 * Checks whom a fighter picks as its target: by weighted distance, by sight, by layer, and by the
 * special hunt for the lord. Each case puts fighters on a real stage, calls findTarget by hand and
 * looks at the target it leaves.
 */
import { beforeEach, expect, test } from 'vitest'
import { EntityType, FightType, PosType, TargetType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { playFight } from '../../../../tests/whole/fight'
import { put, stand } from '../../../../tests/whole/fighter'
import { _FighterBase } from '../_FighterBase'

const { Enemy, EnemyClone, Player } = EntityType
const { Ground, Air } = TargetType

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

const seeing = { detectRange: 20, attackRange: 1 } // grid units
const place = (x: number, z: number, more: EntityArgs = {}): EntityArgs => ({ x, z, ...more })

// Across the field the squared distance counts double. From x 2, the one at -0.1 weighs 2.1² × 2 =
// 8.82 and loses to the one at 4.5 with 2.5² = 6.25; from x 1, the one at -0.5 weighs 4.5 and
// beats 9. Ahead of a hero means a smaller z, so z -10.4 can be out of sight while z 30, behind
// him, is not.
test.each<[string, me: EntityArgs, others: EntityArgs[], chosen: number | null]>([
  ['the one on the right, from the middle', place(0, 0), [place(-1, -2), place(1, -2)], 1],
  ['the near one', place(2, 0), [place(-1, 0), place(3, 0)], 1],
  ['the farther one, when the nearer is across the field', place(2, 0), [place(-0.1, 0), place(4.5, 0)], 1],
  ['the near one across, when it is much nearer', place(1, 0), [place(-0.5, 0), place(4, 0)], 0],
  ['the first of two alike', place(2, 0), [place(2, -3), place(2, -3)], 0],
  ['nobody too far ahead', place(0, 0), [place(0, -10.4)], null],
  ['whoever stands behind, at any distance', place(0, 0), [place(0, 30)], 0],
  ['a flyer', place(0, 0), [place(0, -3, { targetType: Air }), place(0, -5)], 0],
  [
    'no flyer out of reach while others stand',
    place(0, 0, { attackType: [Ground] }),
    [place(0, -3, { targetType: Air }), place(0, -5)],
    1,
  ],
  [
    'a flyer out of reach, to run after it',
    place(0, 0, { attackType: [Ground] }),
    [place(0, -3, { targetType: Air })],
    0,
  ],
])('a hero goes for %s', (_, me, others, chosen) => {
  // Enemies alternate with clones, so both types must count as opponents.
  const enemies = others.map((other, i) => stand(i % 2 ? EnemyClone : Enemy, other))
  const hero = put(new _FighterBase(), Player, { ...seeing, ...me })
  hero.findTarget()
  // Without a target the expression gives null itself, not -1.
  expect(hero.target && enemies.indexOf(hero.target as any)).toBe(chosen)
})

test('the invincible are left alone; whoever is in reach is kept', () => {
  const hero = put(new _FighterBase(), Player, { ...seeing, attackRange: 4 })
  const [ghost, first] = [stand(Enemy, place(0, -1)), stand(Enemy, place(0, -2))]
  ghost.invincible = true
  hero.findTarget()
  // This one is nearer than the target, but a living target in reach ends findTarget before any
  // search.
  stand(Enemy, place(0, -0.5))
  hero.findTarget()
  expect(hero.target).toBe(first)
})

test('without eyes a fighter keeps even a dead target', () => {
  const hero = put(new _FighterBase(), Player, { attackRange: 4 })
  hero.target = stand(Enemy)
  hero.target.killLogic()
  stand(Enemy)
  // The dead target fails the check for being kept, yet without a detectRange no search replaces
  // it.
  hero.findTarget()
  expect(hero.target.isAlive()).toBe(false)
})

test.each([
  [FightType.barrier, PosType.Lord],
  [FightType.migong, PosType.Front],
])('who hunts the lord passes by the others, but not in the maze (%i)', (type, hunted) => {
  stage.fight.type = type
  stand(Player, { posType: PosType.Front, z: 1 })
  stand(Player, { posType: PosType.Lord, z: 8 })
  const hunter = put(new _FighterBase(), Enemy, { ...seeing, targetLord: true })
  hunter.findTarget()
  // In the maze the hunt for the lord is off, so plain distance decides and the front hero at z 1
  // wins over the lord at z 8.
  expect(hunter.target?.posType).toBe(hunted)
})
