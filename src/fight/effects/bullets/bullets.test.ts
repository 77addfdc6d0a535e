/*
 * Tests the bullets that fly straight, and what they leave behind. Each test starts a quiet fight
 * whose rules hand out the relic set in this module, shoots from one player down the lane towards
 * negative z, and reads the foes' lost health or their buffs. The first group is about whom a
 * bullet meets and how it ends, the second about buffs, bursts and fires. The imports without
 * names register the bullets and areas.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { setDice } from '#engine/random'
import { aimOfHeading } from '#fight/runtime/angles'
import { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { AttackType, BuffType, EntityType, FightType, TargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { NetSync } from '#fight/runtime/NetSync'
import type { EntityArgs, RelicEntry } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'
import type { _StraightBullet } from './_StraightBullet'
import '../areas/pools'
import './afflicting'
import './bursting'
import './plain'

const relicOf = { XiahouYuan: '09', XuShu: '02', ZhuQue: '22' }

let relic: RelicEntry | null
/**
 * Reads the variable when it is asked, not when the fight starts, so a test may set its relic
 * after beforeEach has run.
 */
class Rules extends QuietRules {
  override getRelicByHero = () => relic as null
}

let game: Awaited<ReturnType<typeof playFight>>['game']
let owner: Stander
beforeEach(async () => {
  // Cleared first, so that one test's relic does not reach the next.
  relic = null
  ;({ game } = await playFight({}, Rules))
  owner = stand(EntityType.Player)
})

/** Shot by the owner straight down the lane: 10 grid units a second are 0.31 m a turn. */
const shoot = (more: EntityArgs = {}, key: EntityKey = 'kuangShuBullet') =>
  fight.spawnEntity<_StraightBullet>(key, {
    type: EntityType.PlayerBullet,
    owner,
    dir: aimOfHeading(180),
    y: 0.75,
    speed: 10,
    radius: 0.2,
    colliders: Collider.getBulletColliderConfig(0.2),
    ...more,
  })
const foe = (z: number, more: EntityArgs = {}) => stand(EntityType.Enemy, { z, ...more })
/**
 * Counts from the 1000 health that a fighter has here by default. It would mislead for a foe set
 * up with another amount.
 */
const lost = (...fighters: Stander[]) => fighters.map(({ attribute }) => 1000 - attribute.hp)
const isHurt = (...fighters: Stander[]) => lost(...fighters).map(hp => hp > 0)

describe('a bullet', () => {
  // Each row gives the places of the foes, what is special about the shot, and which foes must be
  // hurt, in the same order. At speed 300 the shot covers thirty times 0.31 m, over 9 m a turn, so
  // a foe 5 m away is found just when the whole way of the turn is looked at and not its end
  // alone.
  test.each<[string, z: number[], bullet: EntityArgs, struck: boolean[]]>([
    ['the first in its way', [-2, -5], {}, [true, false]],
    ['all in its way, when it passes through', [-2, -3, -5], { penetrate: true }, [true, true, true]],
    ['whoever stands before the muzzle, at once', [-0.5], { speed: 0 }, [true]],
    ['one whom it leaps over within a turn', [-5], { speed: 300 }, [true]],
    ['nobody beyond the end of its time', [-4], { duration: 500 }, [false]],
    ['nobody in another layer', [-2], { targetTypes: [TargetType.Air] }, [false]],
    ['nobody below it, when heights count', [-2], { ignoreY: false, y: 4 }, [false]],
  ])('strikes %s', async (_, places, more, struck) => {
    const foes = places.map(z => foe(z))
    shoot(more)
    await game.run(3)
    expect(isHurt(...foes)).toEqual(struck)
  })

  test('passes whom nothing can harm', async () => {
    const [first, second] = [foe(-2), foe(-4)]
    // The shot must not be used up on him either: the second foe has to be hit by the same bullet.
    first.invincible = true
    shoot()
    await game.run(2)
    expect(isHurt(first, second)).toEqual([false, true])
  })

  test('of a volley strikes each once; the next volley may again', async () => {
    const target = foe(-2)
    const volley = async () => {
      // An empty list begins a new volley. Within one, the shots marked as a group have to spare
      // whoever another of them has struck.
      owner.bulletGroupTargets = []
      // Three abreast within 0.4 m, so that they all come at the same foe.
      for (const x of [-0.2, 0, 0.2]) shoot({ x, group: true })
      await game.run(1)
      return lost(target)[0]
    }
    const once = await volley()
    // The loss is counted from the start of the test. Twice the first loss means that each volley
    // struck exactly once.
    expect(await volley()).toBe(2 * once!)
  })

  test('is as strong as its owner was, and outlives him', async () => {
    const [first, second] = [foe(-3), foe(-3, { x: 3 })]
    shoot()
    // The first shot is already in the air and has to keep the old strength; just the second may
    // be weakened. If strength were read at the moment of the strike, both would do the same harm.
    owner.attribute.reset({ maxHp: 1000, atk: 4 })
    owner.attribute.calculate()
    shoot({ x: 3 })
    owner.killLogic()
    await game.run(2)
    const [strong, weak] = lost(first, second)
    expect(strong! / weak!).toBeGreaterThan(20)
  })

  test('flies as far in a fast fight, in half the time', async () => {
    const far = foe(-6)
    fight.speed = 2
    shoot()
    await game.run(0.75)
    expect(isHurt(far)).toEqual([true])
  })

  test('has its shadow on the ground below it, however steeply it falls', async () => {
    const prefab = 'Fight/Effects/Hero/HuangZhong/HuangZhongStone'
    // Loaded beforehand, because visual and shadow are read from the shot as soon as it is
    // spawned.
    await kv.res.aLoad(prefab, 'prefab')
    const { visual, shadow } = shoot({ prefab, y: 6, dir: { x: -60, y: 30, z: 0 } }, 'huangZhongStone')
    await game.run(0.2)
    const { x, z } = visual!
    // The shadow follows the stone in x and z but stays at height 0, and it must not take over the
    // 60° tilt.
    expect(shadow!.worldPos).toEqual({ x: expect.closeTo(x), y: expect.closeTo(0), z: expect.closeTo(z) })
    expect(shadow!.worldRot.x).toBeCloseTo(0)
  })

  test('ends with its level and harms nobody', async () => {
    const target = foe(-2)
    const bullet = shoot({}, 'zhuGeliangBallBullet')
    // The level ends before the shot has flown a turn. This bullet bursts when it hits, so a burst
    // at the end would show as harm.
    bullet.onLevelFinished()
    await game.run(1)
    expect([bullet.isAlive(), ...isHurt(target)]).toEqual([false, false])
  })
})

describe('what it leaves behind', () => {
  const { Poison, Burn, Lightning, ShieldBreak, Slow } = BuffType
  // Keeps the order of this list whatever order the buffs came in, so the expected lists have to
  // be written in it too.
  const left = (fighter: Stander) =>
    [Poison, Burn, Lightning, ShieldBreak, Slow].filter(type => fighter.hasBuffType(type))

  // The last two columns are the buffs expected in a real fight and at home. At home the relic's
  // poison remains and the skill's buffs do not appear.
  test.each<[EntityKey, EntityArgs, inFight: BuffType[], atHome: BuffType[]]>([
    ['duZhiZhuBullet', {}, [Poison], []],
    ['duZhiZhuBullet', { nonPoison: true }, [], []],
    ['leiShenBullet', {}, [Lightning], []],
    ['xiahouYuanBullet', {}, [ShieldBreak], []],
    ['xiahouYuanBullet', { relic: relicOf.XiahouYuan }, [Poison, ShieldBreak], [Poison]],
    ['xiahouYuanBullet', { relic: relicOf.XiahouYuan, bulletAttackType: AttackType.Skill2 }, [Poison], [Poison]],
    ['xuShuBullet', {}, [Burn], []],
    ['zhuQueBullet', {}, [Burn], []],
  ])('%s %j', async (key, args, inFight, atHome) => {
    for (const [type, expected] of [
      [FightType.barrier, inFight],
      [FightType.home, atHome],
    ] as const) {
      fight.type = type
      // The type's number shifts foe and shot sideways together, so that each round has a lane of
      // its own and cannot meet the foe of the round before.
      const target = foe(-1.5, { x: type * 4, hitsToDie: 9 })
      shoot({ x: type * 4, skill: [2, 500, 0.1], ...args }, key)
      await game.run(0.5)
      expect(left(target)).toEqual(expected)
    }
  })

  test('a burst hurts all around the place ahead, and slows them down', async () => {
    // The burst lies twice the radius ahead of the bullet, here 2 × 0.2 = 0.4 m, and reaches 1.2
    // m. That takes in the foe at the side, but not the one at z −5.
    const [met, beside, behind] = [foe(-2), foe(-2.6, { x: 1.2 }), foe(-5)]
    shoot({ expRadius: 1.2, skill: [0.3, 1000] }, 'youLingWangBullet')
    await game.run(1.5)
    expect(isHurt(met, beside, behind)).toEqual([true, true, false])
    expect([met, beside, behind].map(left)).toEqual([[Slow], [Slow], []])
  })

  test('fire spreads by a relic, from whom it struck', async () => {
    relic = { id: relicOf.ZhuQue, owner: '' }
    // They stand 1.5 m and 4 m from the one struck, on either side of the relic's reach.
    const [met, near, far] = [foe(-2), foe(-2, { x: 1.5 }), foe(-2, { x: 4 })]
    shoot({ skill: [2, 500, 0.1] }, 'zhuQueBullet')
    await game.run(1)
    expect([met, near, far].map(left)).toEqual([[Burn], [Burn], []])
  })

  test.each([
    ['burns where it struck', false, 1],
    ['is clean when the blow has ended the level', true, 0],
  ])('the ground %s', (_, isLast, fires) => {
    relic = { id: relicOf.XuShu, owner: '' }
    // Fixes the roll so that the relic's chance comes up, and the number of fires depends on the
    // level's end alone.
    setDice(() => 0)
    // One blow kills him. He stands so near that the shot strikes as it is spawned, which is why
    // the game need not run before the fires are counted.
    const target = foe(-0.5, { attribute: { hp: 1 } })
    if (isLast) target.onDead = () => fight.onLevelFinished()
    shoot({ skill: [2, 500, 0.1] }, 'xuShuBullet')
    const burning = NetSync.inst.getEntities().filter(entity => entity.name === 'fireArea' && entity.isAlive())
    expect(burning).toHaveLength(fires)
  })

  test('a meteor harms nobody before it lands', async () => {
    const [under, there] = [foe(-3), foe(-6)]
    // From 6 m up at 45° it comes down 6 m ahead, just at this place. Above the foe at z −3 it is
    // still 3 m high.
    const targetPos = { x: 0, y: 0, z: -6 }
    const dir = { x: -45, y: 0, z: 0 } // 45° down
    const flight = { y: 6, dir, targetPos, expSize: 3, multiple: 2, attackTypes: [TargetType.Ground] }
    shoot(flight, 'naJiaSmallBall')
    await game.run(2.5)
    expect(isHurt(under, there)).toEqual([false, true])
    // Secures what the test rests on: the foe under the flight stands 3 m from the landing, which
    // has to be more than the radius of the burst.
    expect(hGridToMeter(3)).toBeLessThan(3)
  })
})
