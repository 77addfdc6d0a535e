/*
 * Checks entities inside a small running fight: what their records set, how pushes and drags move
 * them, how visuals come and go, and what becomes of clones. Each test gets a new stage, and spawn
 * puts a plain NetSyncEntity into it. Tests of movement drive the beats by hand through turn,
 * while those that need a model let the game's time run until it has arrived.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Mesh } from '#engine'
import { kv } from '#framework/kv'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { Buff } from '../combat/Buff'
import { HitParam } from '../combat/hits'
import { entities } from '../Entity'
import { BuffType, DamageTextType, EntityType, FightEvents, TargetType } from '../enums'
import { gridX } from '../field/grid'
import type { EntityArgs } from '../types'
import { NetSyncEntity } from './NetSyncEntity'

// Ties the key 'dan' to the plain class, so that spawn below can ask for it by that key.
entities({ dan: NetSyncEntity })

const MODEL = 'Fight/Entity/XiaoKuLou'
const body = (y: number, height = 1) => [{ type: 'Cylinder' as const, raidus: 0.4, height, pos: { x: 0, y, z: 0 } }]

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})
/**
 * The test's own args are spread last and may replace the type and the id.
 */
const spawn = (args: EntityArgs = {}) => stage.fight.spawnEntity('dan', { type: EntityType.Enemy, id: '01', ...args })
/** The beat without the screen. */
const turn = (entity: NetSyncEntity) => {
  // This beat fades a push before the next one moves the entity, so a push given before turn has
  // already lost one share when it first acts.
  entity.onPreTurnFrame()
  entity.onTurnFrame()
  entity.onLateTurnFrame()
}

describe('what a record says', () => {
  // The last column names only the fields to compare. They must match exactly, which is why 0.6 *
  // 1.5 is written as the same product the code forms.
  test.each<[string, EntityArgs, Partial<NetSyncEntity>]>([
    ['no radius: half a metre at any scale', { scale: 2 }, { radius: 0.5, bodyScale: 2 }],
    ['a radius grows with the scale', { radius: 0.6, scale: 1.5 }, { radius: 0.6 * 1.5 }],
    ['ranges are grid units', { attackRange: 10, detectRange: 0 }, { attackRange: 10 * gridX, detectRange: 0 }],
    ['speed is grid units a second', { speed: 1000 }, { originSpeed: gridX, speed: 0 }],
    [
      'the tallest part counts',
      { colliders: [...body(0.2, 1), ...body(0.5, 2)], scale: 2 },
      { height: 4, airHeight: 0.4 },
    ],
    ['what flies rises to a metre', { colliders: body(0.3), targetType: TargetType.Air }, { y: 0.7 }],
  ])('%s', (_, args, expected) => expect(spawn(args)).toMatchObject(expected))

  test('a flier’s record keeps its height', () => {
    const { arguments: args } = spawn({ colliders: body(0.3), targetType: TargetType.Air })
    expect(args.y).toBeCloseTo(0.7)
  })
  test('a fallen hero of a saved fight is dead from the start, and his card hears so', () => {
    const told: number[] = []
    // Listens before the spawn, because the event goes out while the record is being read.
    kv.event.on(FightEvents.ON_HP_CHANGED, ({ attribute }: NetSyncEntity) => told.push(attribute.hp))
    const hero = spawn({ type: EntityType.Player, alive: false, speed: 1, attribute: { maxHp: 50 } })
    turn(hero)
    // The dead skip every beat, so turnFrame stays 0. The card hears a single value, 0, and never
    // the 50 of maxHp.
    expect([hero.isAlive(), hero.turnFrame, told]).toEqual([false, 0, [0]])
  })
})

describe('a push', () => {
  // Measures each turn's way along z, which is straight ahead at angle 0, rounded to millimetres.
  const way = (entity: NetSyncEntity, turns: number) =>
    Array.from({ length: turns }, () => {
      const { z } = entity
      turn(entity)
      return Math.round((entity.z - z) * 1000) / 1000
    })
  const walker = (args?: EntityArgs) => {
    const entity = spawn({ speed: 1000, ...args })
    // A record fills only originSpeed; without this line the entity would stand still.
    entity.speed = entity.originSpeed
    return entity
  }
  // One turn's walk: speed 1000 becomes gridX per millisecond, and a turn lasts 66 ms.
  const STEP = Math.round(gridX * 66 * 1000) / 1000

  test('of 3 m gives 2 m and 1 m, then it walks again', () => {
    const entity = walker()
    // The first beat is over before the push comes, so the push moves the entity at its full 2 m.
    // The next turn fades it to 1 m, and the one after to 0, which frees the walk.
    entity.onPreTurnFrame()
    entity.addForce(3, 0)
    entity.onTurnFrame()
    expect([entity.z, ...way(entity, 2)]).toEqual([2, 1, STEP])
  })
  test('keeps a second one out, unless that overrides; 4 turns are not kept for the next', () => {
    const entity = walker()
    entity.addForce(3, 0, 4)
    entity.addForce(9, 0)
    // Over 4 turns, 3 m make 1 + 2 + 3 + 4 = 10 shares of 0.3, so the push starts at 4 × 0.3 =
    // 1.2. The second push of 9 m changed nothing.
    expect(entity.force).toBeCloseTo(1.2)
    entity.addForce(3, 0, 2, true)
    // The overriding push is split over its own 2 turns: shares of 1, starting at 2.
    expect(entity.force).toBe(2)
  })
  test('fades while its target is frozen', () => {
    const entity = walker()
    entity.addForce(3, 0)
    entity.buffs.get(BuffType.Freeze)!.push(new Buff({ type: BuffType.Freeze }))
    // The push drops from 2 to 1 although nothing moved: the way lost to the frost is not made up
    // later.
    expect(way(entity, 1)).toEqual([0])
    expect(entity.force).toBe(1)
  })
  test.each(['immuneForce', 'immuneControl'] as const)('does nothing with %s', immunity => {
    const entity = walker()
    entity[immunity] = true
    entity.addForce(3, 0)
    expect(entity.force).toBe(0)
  })
  test('the strongest slowdown counts', () => {
    const entity = walker()
    for (const value of [0.1, 0.3]) entity.buffs.get(BuffType.Slow)!.push(new Buff({ type: BuffType.Slow, value }))
    turn(entity)
    // Slowdowns of 0.1 and 0.3 leave 0.7 of the speed, not 0.6.
    expect(entity.z).toBeCloseTo(gridX * 66 * 0.7)
  })
})

test('each source pulls for itself, and stops for itself', () => {
  const entity = spawn()
  // Without a source a drag is refused, so this one adds nothing.
  entity.addDrag({ value: 0.01, angle: 0, target: '' })
  entity.addDrag({ value: 0.01, angle: 0, target: 'a' })
  entity.addDrag({ value: 0.01, angle: 90, target: 'b' })
  // The same source again replaces its first value instead of adding to it. Over 66 ms 'a' pulls
  // 0.02 × 66 = 1.32 along z, and 'b', at 90 degrees, 0.66 along x.
  entity.addDrag({ value: 0.02, angle: 0, target: 'a' })
  turn(entity)
  expect([entity.x, entity.z]).toEqual([expect.closeTo(0.66), expect.closeTo(1.32)])
  // Only the target decides which drag goes; the value and angle given here play no part.
  entity.removeDrag({ value: 0, angle: 0, target: 'a' })
  expect(entity.drags).toMatchObject([{ target: 'b' }])
})

describe('the visual', () => {
  const shown = async (args?: EntityArgs) => {
    const entity = spawn({ prefab: MODEL, ...args })
    // Gives the model time to arrive, since it may come later than the entity.
    await stage.game.run(0.1)
    return entity
  }

  test('turns the shorter way in three steps', async () => {
    const entity = await shown({ angle: 350 })
    entity.angle = 10
    turn(entity)
    const seen = [1, 2, 3].map(() => {
      entity.onLogicFrame()
      return entity.visual!.rotY
    })
    // From 350 to 10 the short way is +20, a third of it per step: 356.67, 363.33 and 370, rounded
    // and brought below 360.
    expect(seen).toEqual([357, 3, 10])
  })

  test('follows as fast as the turn went, and never too far', async () => {
    const entity = await shown()
    entity.z = 0.33
    entity.delta = { x: 0, y: 0, z: 0.33 }
    entity.doRenderFrame(0.016)
    // 0.33 m in a turn of 66 ms is 5 m a second, so a frame of 0.016 s covers 0.08 m.
    expect(entity.visual!.z).toBeCloseTo(0.08)
    entity.doRenderFrame(1)
    // A whole second would carry it 5 m, but the share of the way is capped at 1, so it lands on
    // the entity.
    expect(entity.visual!.z).toBe(0.33)
  })

  test('of whoever died meanwhile goes straight back; a fallen hero gets it', async () => {
    // Holds the model back for 0.5 s, so both are dead before it arrives.
    stage.game.late('@bd_xiaokulou', 0.5)
    const monster = spawn({ prefab: MODEL })
    const hero = spawn({ prefab: MODEL, type: EntityType.Player })
    monster.killLogic()
    hero.killLogic()
    await stage.game.run(0.7)
    expect([monster.visual, hero.visual?.isValid]).toEqual([null, true])
    // Just the monster's figure is in the pool; the hero keeps his.
    expect(kv.pool.size('bd_xiaokulou/XiaoKuLou')).toBe(1)
  })

  test('goes back to its pool with a kill, of which there is only one', async () => {
    const entity = await shown()
    const gone = vi.spyOn(entity, 'onEntityRemove')
    void entity.kill()
    void entity.kill()
    // Read before any time has passed: the entity is dead already, yet still listed until its
    // visual has gone back.
    expect([entity.isAlive(), stage.sync.isValid(entity.entityId)]).toEqual([false, true])
    await stage.game.run(0.1)
    expect([gone.mock.calls.length, entity.visual, kv.pool.size('bd_xiaokulou/XiaoKuLou')]).toEqual([1, null, 1])
  })

  test('goes back with its own colours: the interface takes it from the same pool', async () => {
    const hero = await shown({ type: EntityType.Player, prefab: 'Fight/Entity/HuangGai', attribute: { level: 3 } })
    // Taken out beforehand, because the kill sets entity.visual to null.
    const { renderers, weapons, visual } = hero
    hero.setUniform('god', 1)
    hero.hitEffect()
    void hero.kill()
    await stage.game.run(0.1)
    expect([renderers.length > 0, weapons.length]).toEqual([true, 1])
    const paints = visual!.all(Mesh).filter(mesh => mesh.has('god'))
    for (const { _values } of paints) expect(_values).toMatchObject({ god: 0, tintPower: 0, glow: 0 })
    expect(visual!.all(Mesh).find(({ node }) => node.name === 'Glow')!.node.active).toBe(false)
  })

  test('wears the god relic, else the cold, else nothing', async () => {
    class Godly extends QuietRules {
      override getGodRelicByHero = (id: string) => id === '02'
    }
    // Replaces the stage from beforeEach, whose rules don't grant hero '02' the relic.
    stage = await playFight({}, Godly)
    const mortal = await shown({ type: EntityType.Player, id: '03' })
    const set = vi.spyOn(mortal, 'setUniform')
    mortal.buffs.get(BuffType.Slow)!.push(new Buff({ type: BuffType.Slow }))
    mortal.refreshMaterial()
    // The spy starts after the model has arrived, so it sees this refresh alone: one call, and no
    // reset to the normal colours.
    expect(set.mock.calls).toEqual([['slow', 1]])
    const god = await shown({ type: EntityType.Player, id: '02', radius: 1 })
    // The relic enlarges bodyScale and radius by the same factor, and the original radius must
    // still read 1.
    expect([god.bodyScale > 1, god.getOriginRadius()]).toEqual([true, 1])
  })
})

test('clones fall with their owner only', () => {
  const owner = spawn()
  const own = spawn({ owner })
  const other = spawn({ owner: own })
  // Of these three calls only the first adds a clone: the second has another owner, and the third
  // is already listed.
  for (const clone of [own, other, own]) owner.onCloneCreated(clone)
  owner.onCloneDead(other)
  expect(owner.clones).toEqual([own])
  owner.killClones(null, new HitParam())
  expect([own.isAlive(), other.isAlive()]).toEqual([false, true])
})

test('a text that comes later starts where the head was', async () => {
  const { game, fight } = stage
  const entity = spawn({ prefab: MODEL })
  await game.run(0.1)
  entity.hpAnchor = entity.visual!.find('Hp')
  // Stands in for the pool, so that fetching a text would be noticed.
  const take = vi.spyOn(kv.pool, 'get').mockImplementation(() => {})
  entity.showDamageText('12', DamageTextType.Normal, 0.5)
  await game.run(0.4)
  expect(take).not.toHaveBeenCalled()
  // Ends the fight at 0.4 s, before the text's 0.5 s are up; the second check at 0.8 s lies beyond
  // them.
  void fight.end(false, true, false)
  await game.run(0.4)
  expect(take).not.toHaveBeenCalled() // its fight is over
})
