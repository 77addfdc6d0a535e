/*
 * Checks the aim of the lobbed shots, the landing place of the moon and the life of the charging
 * sound. Each test gets a fresh stage and a hero with two fire points, and keepShots records what
 * she launches instead of judging it by harm done.
 */
import { beforeEach, expect, test } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import { BuffType, EntityType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { KvAudioSource } from '#framework/audio/KvAudioSource'
import { kv } from '#framework/kv'
import { playFight } from '../../../../tests/whole/fight'
import { hire, keepShots, stand } from '../../../../tests/whole/fighter'
import { GuanYinping } from './GuanYinping'

const { Enemy } = EntityType
/**
 * The normal shot leaves from the first point, the moon from the second; without the second no
 * moon is thrown.
 */
const hands = [
  { x: 0, y: 0.75, z: 0 },
  { x: 0, y: 2, z: 0 },
]

let stage: Awaited<ReturnType<typeof playFight>>
let hero: GuanYinping
let shots: ReturnType<typeof keepShots>
beforeEach(async () => {
  stage = await playFight()
  shots = keepShots()
  hero = hire(new GuanYinping(), '04', {}, ...hands)
})

test('she aims where the target will be', () => {
  const enemy = stand(Enemy, { x: 2, z: -8, speed: 8 })
  hero.target = enemy
  hero.doNormalAttack()
  // Until now the enemy stood still, which is why the first shot goes to its very place. Now it
  // walks along x.
  enemy.speed = enemy.originSpeed
  enemy.angle = 90
  stage.fight.speed = 2
  hero.doNormalAttack()
  const [still, walking] = shots.map(({ args }) => args.targetPos)
  expect(still).toEqual({ x: 2, y: 0, z: -8 })
  // The lead is 250 ms of walking, and the fight runs at double speed, so the enemy covers half a
  // second's way: half of 8 grid units.
  expect(walking).toEqual({ x: expect.closeTo(2 + hGridToMeter(8) / 2), y: 0, z: expect.closeTo(-8) })
})

test('her moon lands in the middle of the lane, in the fullest row', () => {
  // Two stand at z -9 and one at -20, so the row at -9 wins. Nobody in it stands at x 0, yet that
  // is where the moon must land.
  for (const [x, z] of [
    [-3, -9],
    [3, -9],
    [0, -20],
  ] as const)
    stand(Enemy, { x, z })
  hero.doSkillAttack2(1)
  const { args, key } = shots[0]!
  // The moon starts at height 2 and comes down to two grid units, 9 further on, so the way is the
  // slanted distance.
  const way = Math.hypot(hGridToMeter(2) - 2, 9)
  expect([key, args.targetPos]).toEqual(['guanYinpingBulletBlack', { x: 0, y: hGridToMeter(2), z: -9 }])
  expect(args['flyTime']).toBeCloseTo(way / hGridToMeter(hero.skillAttr(1)[2]!))
})

test('the sound of her gathering ends with a stun, also one that comes later', async () => {
  const playing = new Set<object>()
  let arrive = () => {}
  hero.audioPath = () => 'sound'
  kv.audio.playEffect = () =>
    new Promise(resolve => {
      // The sound arrives only when the test says so, which lets a stun come before it or after
      // it.
      arrive = () => {
        const sound = {} as KvAudioSource
        playing.add(sound)
        resolve(sound)
      }
    })
  kv.audio.stopEffect = (_path, sound) => void playing.delete(sound!)
  const stun = () => hero.stun(new Buff({ type: BuffType.Stun, duration: 100 }))
  hero.doSkillAttack2(0)
  arrive()
  await Promise.resolve()
  expect(playing.size).toBe(1)
  stun()
  expect(playing.size).toBe(0)
  // The second round: the stun falls while the sound is still on its way. Once it arrives it must
  // be stopped too, or it would play on with nothing left to end it.
  hero.doSkillAttack2(0)
  stun()
  arrive()
  // A timer runs after all waiting promise callbacks, so the late sound has been dealt with by
  // then.
  await new Promise(done => setTimeout(done))
  expect(playing.size).toBe(0)
})
