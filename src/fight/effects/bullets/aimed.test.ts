/*
 * Tests bullets that are sent at somebody or at a place: locked, homing and lobbed ones. Each test
 * gets a fresh fight with one player as owner, sends its shots, lets the game run for some
 * seconds, and then compares health, buffs or what was spawned. The imports without names are
 * there to register the bullets; without them their keys could not be spawned.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { BuffType, EntityType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { playFight } from '../../../../tests/whole/fight'
import { keepShots, type Stander, stand } from '../../../../tests/whole/fighter'
import type { _Projectile } from './_Projectile'
import './GuanYinpingBulletBlack'
import './healing'
import './HuoFaBullet'
import './poisonous'

const { Player, Enemy, PlayerBullet } = EntityType

/**
 * Both are made anew before each test, so no fighter, shot or changed rule is carried over.
 */
let stage: Awaited<ReturnType<typeof playFight>>
let owner: Stander
beforeEach(async () => {
  stage = await playFight()
  owner = stand(Player)
})

/** 10 grid units a second are 0.31 m a turn. */
const send = (key: EntityKey, more: EntityArgs) =>
  fight.spawnEntity<_Projectile>(key, {
    type: PlayerBullet,
    owner,
    y: 0.5,
    speed: 10,
    radius: 0.2,
    colliders: Collider.getBulletColliderConfig(0.2),
    ...more,
  })
const hp = (...fighters: Stander[]) => fighters.map(({ attribute }) => attribute.hp)
/**
 * Starts at 500 so that healing has room to show.
 */
const wounded = (z: number) => stand(Player, { z, attribute: { hp: 500 } })

describe('a locked one', () => {
  test('reaches a friend who walks away, but heals no dead', async () => {
    const friend = wounded(-3)
    const dying = wounded(-3)
    // Both shots leave while both friends are alive. What happens to the friends afterwards has to
    // be noticed in flight.
    const shots = [friend, dying].map(target => send('huaJingLingBullet', { target, targetPos: target.getCenter() }))
    friend.x = 2
    dying.killLogic()
    await stage.game.run(2)
    expect(hp(friend, dying)).toEqual([600, 500])
    // The shot whose target died ends as well, though it healed nobody.
    expect(shots.map(shot => shot.isAlive())).toEqual([false, false])
  })

  // With 0 m, start and goal are the same point and there is no heading to fly by; it still has to
  // arrive, and once.
  test.each([0, 4])('opens one black hole when it arrives, %d m from where it was thrown', async way => {
    // Bound before keepShots(), so that the bullet is really spawned while what it leaves behind
    // is collected in holes.
    const spawn = fight.spawnEntity.bind(fight)
    const holes = keepShots()
    spawn('guanYinpingBulletBlack', {
      type: PlayerBullet,
      owner,
      y: 1,
      speed: 16,
      skill: [20, 8, 16, 400, 2, 2000, 3, 3],
      colliders: Collider.getBulletColliderConfig(1),
      targetPos: { x: 0, y: 1, z: -way },
    })
    await stage.game.run(2)
    // The list has to match in length too, so a second hole would fail. The hole lies on the
    // ground although the bullet flew at 1 m; its 8 grid units and 2000 ms come from the skill.
    expect(holes).toMatchObject([{ args: { y: 0, duration: 2000, outter: hGridToMeter(8), damage: 3 } }])
    // With 0 digits it may be up to half a metre off.
    expect(holes[0]!.args.z).toBeCloseTo(-way, 0)
  })
})

describe('a homing one', () => {
  // Starts 4 m up and keeps in mind where the target stood, so after his death it comes down to
  // the ground. What a test passes in more wins over these values.
  const meteor = (tracingTarget: Stander, more: EntityArgs = {}) =>
    send('huoFaBullet', { tracingTarget, continueMoving: true, targetPosType: 1, ignoreY: false, y: 4, ...more })

  test('strikes nobody but its target', async () => {
    // Stands beside the line of flight: halfway to the target the shot is at x 0.25, near enough
    // for an ordinary bullet to strike him.
    const between = stand(Enemy, { z: -2 })
    const target = stand(Enemy, { z: -4, x: 0.5 })
    meteor(target, { y: 0.5, certain: true, certainAttr: [0.05, 9] })
    await stage.game.run(2)
    expect(hp(between, target)).toEqual([1000, 850])
  })

  // Each row says whether another enemy stands 0.3 m from the target or 3 m away, and what health
  // he has left. In the last row he is near but unhurt, because the shot ends before it can fall.
  test.each([
    ['falls to where its target died, and strikes another there', true, 900],
    ['breaks on the ground when nobody is there', false, 1000],
    ['is gone with it, when it may not fly on', true, 1000, { continueMoving: false }],
  ])('%s', async (_, isThere, left, more: EntityArgs = {}) => {
    const target = stand(Enemy, { z: -3 })
    const other = stand(Enemy, { z: -3, x: isThere ? 0.3 : 3 })
    const shot = meteor(target, more)
    // Killed after the shot was spawned, so the shot has already noted where he stood.
    target.killLogic()
    await stage.game.run(2)
    expect([hp(other), shot.isAlive()]).toEqual([[left], false])
  })
})

describe('a lobbed one', () => {
  const throwAt = (key: EntityKey, target: Stander, skill: number[], more: EntityArgs = {}) =>
    send(key, { target, targetPos: target.getFoot(), skill, ...more })

  test('brings life, and speed', async () => {
    const friends = [wounded(-3), wounded(-3)] as const
    throwAt('daqiaoHeart', friends[0], [6000, 1.5, 30])
    throwAt('diaoChanGreenBullet', friends[1], [7000, 1.2, 0.2, 4000, 30])
    await stage.game.run(2)
    // From 500 they gain 150 and 120, in proportion to the 1.5 and 1.2 in their skills.
    expect(hp(...friends)).toEqual([650, 620])
    expect(friends.map(friend => friend.hasBuffType(BuffType.AttackSpeedUp))).toEqual([false, true])
  })

  test('hangs in the air while the rules hold everybody', async () => {
    const friend = wounded(-3)
    throwAt('daqiaoHeart', friend, [6000, 1.5, 30])
    // Two seconds are enough to arrive, as the test above shows, so unchanged health means that
    // the flight was held. When the pause is lifted the same shot goes on and heals.
    fight.logic.isLogicPause = () => true
    await stage.game.run(2)
    expect(hp(friend)).toEqual([500])
    fight.logic.isLogicPause = () => false
    await stage.game.run(2)
    expect(hp(friend)).toEqual([650])
  })

  test('leaves a pool of poison, and harms nobody by itself', async () => {
    const target = stand(Enemy, { z: -3 })
    // Kept from before keepShots() again: the bullet is real, the pool is just recorded. With the
    // pool never at work, any harm would have to come from the bullet.
    const spawn = fight.spawnEntity.bind(fight)
    const pools = keepShots()
    const attackTypes = [1]
    const args = { attackTypes, skill: [0, 0, 0, 4, 500, 3000, 0.3], expRadius: 1, damageAtY: true }
    spawn('zhiZhuWangBullet', { type: PlayerBullet, owner, speed: 10, targetPos: target.getFoot(), ...args })
    await stage.game.run(2)
    expect(pools).toMatchObject([{ key: 'poisonArea', args: { x: 0, z: -3, radius: hGridToMeter(4), attackTypes } }])
    expect(hp(target)).toEqual([1000])
  })

  test('pricks all around, and poisons them', async () => {
    const targets = [stand(Enemy, { z: -3 }), stand(Enemy, { z: -3.5 }), stand(Enemy, { z: -7 })]
    const strike = owner.doRangeAttack.bind(owner)
    // a pet names its targets first
    Object.assign(owner, {
      // Moves the list of targets from the front to the end, where the fighter's own method takes
      // it.
      doRangeAttack: (struck: Stander[], ...[attribute, kind, type, origin, force, param]: Parameters<typeof strike>) =>
        strike(attribute, kind, type, origin, force, param, true, struck),
    })
    const skill = [0, 0, 0, 2, 1.5, 3, 1000, 0.2]
    throwAt('xianRenZhangBullet', targets[0]!, skill, { attackTypes: [1], skill2: [2], damageAtY: true })
    await stage.game.run(1.5)
    // Two stand within half a metre of each other and are both hit; the third is 4 m behind the
    // place aimed at and stays whole.
    expect(hp(...targets)).toEqual([850, 850, 1000])
    // The 2 of skill2 has to arrive in the poison as postMultiple. The one out of reach has no
    // poison, hence undefined.
    expect(targets.map(target => target.buffs.get(BuffType.Poison)![0]?.postMultiple)).toEqual([2, 2, undefined])
  })
})
