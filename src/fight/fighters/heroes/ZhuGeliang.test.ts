/*
 * Checks how the lord picks his attacks and lays out his shots, with relic counts and talent
 * numbers supplied by the tests. Before each test a fresh fight is started, shots are recorded and
 * he is hired with a target straight ahead at z 9. Attacks are begun by hand and their steps
 * called directly, so no time has to pass except where the ice is tested.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { AttackType, EntityType, PosType } from '#fight/runtime/enums'
import { gb } from '#game/gb'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { hire, keepShots, stand } from '../../../../tests/whole/fighter'
import { ZhuGeliang } from './ZhuGeliang'

const { Normal, Skill1, Skill2 } = AttackType
const hand = { x: 0, y: 0.75, z: 1 }

let relics: Record<string, number>
class Rules extends QuietRules {
  /**
   * Reads the variable at each call, so a test can set counts after the fight has started. Ids
   * that are not set count as 0.
   */
  override getRelicCount = (id: string) => relics[id] ?? 0
}

let stage: Awaited<ReturnType<typeof playFight>>
let lord: ZhuGeliang
let shots: ReturnType<typeof keepShots>
beforeEach(async () => {
  relics = {}
  stage = await playFight({}, Rules)
  shots = keepShots()
  lord = hire(new ZhuGeliang(), '01', { posType: PosType.Lord, attribute: { attackSpeed: 2000 } }, hand)
  lord.target = stand(EntityType.Enemy, { z: 9 })
  lord.targetPos = lord.target.getCenter()
})

/** Learns an advisor's talent with these numbers. */
const learn = (index: 0 | 1, ...args: number[]) => {
  // Level 0 counts as not learned, so just the talent at this index is in force, though getAttr
  // would answer with the same numbers for both.
  const talents = [0, 1].map(i => ({ id: String(i), level: i === index ? 1 : 0, usable: true }))
  gb.memory.getJunshiTalents = () => talents
  gb.Database.talent.getAttr = () => args as never
}
const attack = () => {
  lord.makeAttack(lord.clampTimeByAttackSpeed([440], 800), Normal)
  return lord.attackCallbacks[0]!.type
}
const kinds = (count: number) => Array.from({ length: count }, attack)

test('stands for the fight’s lord', () => {
  expect(stage.fight.lord).toBe(lord)
})

// In the third row two relics make a row 1 wide, at -0.5, 0 and 0.5, and the pair stands half a
// metre beyond its ends, at -1 and 1, turned 10 degrees outward.
test.each<[forward: number, pairs: number, again: number, x: number[], turn: number[]]>([
  [0, 0, 0, [0], [0]],
  [2, 0, 0, [-0.5, 0, 0.5], [0, 0, 0]],
  [2, 1, 0, [-0.5, 0, 0.5, -1, 1], [0, 0, 0, -10, 10]],
  [0, 2, 1, [0, -0.5, 0.5, -1, 1], [0, -10, 10, -10, 10]],
])('with %d shots more ahead, %d pairs aside and %d volleys more', (forward, pairs, again, x, turn) => {
  Object.assign(relics, { 102: forward, 103: pairs, 104: again })
  attack()
  // The second volley comes 198 ms after the first: 440 + 198 = 638.
  expect(lord.attackCallbacks.map(step => step.time)).toEqual([440, 638].slice(0, again + 1))
  lord.doNormalAttack(0)
  lord.target!.x = 5 // the later volleys go where the first went
  for (let i = 1; i <= again; i++) lord.doNormalAttack(i)
  const straight = 180
  expect(shots).toHaveLength(x.length * (again + 1))
  const last = shots.slice(-x.length).map(({ args }) => [args.x, args.y, Math.round(args.dir!.y) - straight])
  expect(last).toEqual(x.map((at, i) => [expect.closeTo(at), 0.75, turn[i]]))
})

describe('talents', () => {
  // With 3 the counter has to reach three before the balls come, so they are each fourth attack.
  // With 0 it matches at once, and each attack is balls.
  test.each([
    [3, [Normal, Normal, Normal, Skill1, Normal, Normal, Normal, Skill1]],
    [0, [Skill1, Skill1]],
  ])('balls after %d other attacks', (others, expected) => {
    learn(0, others, 3, 12)
    expect(kinds(expected.length)).toEqual(expected)
    lord.doSkillAttack1()
    const yaws = shots.map(({ args }) => Math.round(args.dir!.y))
    expect(yaws).toEqual([168, 180, 192])
  })

  test('meteors, if anybody is where they could fall', () => {
    // A share of 1 makes the chance certain, so the range alone decides: at z 9 no place is found
    // and he shoots as usual, at z -3 the meteors come.
    learn(1, 1, 2)
    expect(kinds(1)).toEqual([Normal])
    lord.target!.z = -3
    // The position was written directly, so the collider has to be brought up to date by hand.
    lord.target!.updateCollider()
    expect(kinds(1)).toEqual([Skill2])
    // Two stones fall at 440.436 and 790.436, and 426.564 more makes 1217.
    expect([lord.attackCallbacks.length, Math.round(lord.attackDoneTime)]).toEqual([2, 1217])
    lord.doSkillAttack2(0)
    const { key, args } = shots[0]!
    expect(key).toBe('zhuGeLiangStone')
    expect(Math.hypot(args.x!, args.z! + 3)).toBeLessThan(args.radius! + 0.5)
  })
})

test('the ice waits until he is free, and does not count as an attack', () => {
  relics[112] = 1
  const [interval] = gb.Database.relic.getAttr('112') as [number]
  lord.attacking = true
  // Enough turns of 66 ms to pass the interval while he is busy: the ice becomes due but is held
  // back.
  for (let time = 0; time <= interval; time += 66) lord.onPreTurnFrame()
  expect(lord.isIceBreaking).toBe(false)
  lord.attacking = false
  lord.onPreTurnFrame()
  expect([lord.isIceBreaking, lord.attacking, lord.attackTimes]).toEqual([true, true, 0])
  lord.doSkillAttack1()
  expect(shots.map(({ key }) => key)).toEqual(['zhuGeliangIceBullet'])
  lord.onLevelFinished()
  expect([lord.lastIceTime, lord.isIceBreaking]).toEqual([0, false])
})
