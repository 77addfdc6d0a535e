/*
 * Spawns areas among fighters and reads back their life, to pin down who is struck, how often and
 * for how much. A new fight and owner are set up before each test. lay() or drop() then spawns an
 * area, which is stepped by hand or left to the running game. The numbers rest on fighters with
 * 1000 life who lose 100 to an owner's blow of multiple 1.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { AttackType, EntityType, FightType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playFight } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'
import './lord'
import './pools'
import './ShenHaiJuRenIce'
import './slashes'
import type { _Sphere } from './_Sphere'

const { Player, Enemy, PlayerBullet, EnemyBullet } = EntityType

let stage: Awaited<ReturnType<typeof playFight>>
let owner: Stander
beforeEach(async () => {
  stage = await playFight()
  owner = stand(Player, { z: 3 })
})

/**
 * more is spread last, so it can replace the owner, side or multiple. The collider is built from
 * the radius parameter, so a radius given in more would not resize it.
 */
const lay = (key: EntityKey, radius: number, more: EntityArgs = {}) =>
  fight.spawnEntity<_Sphere>(key, {
    type: PlayerBullet,
    owner,
    radius,
    colliders: Collider.getBulletColliderConfig(radius),
    attackTypes: [1],
    multiple: 1,
    ...more,
  })
const foe = (more: EntityArgs = {}) => stand(Enemy, more)
const hp = (...fighters: Stander[]) => fighters.map(({ attribute }) => attribute.hp)

/** The end of so many turns. */
function pass(turns: number, area: _Sphere, ...fighters: Stander[]): void {
  for (let i = 0; i < turns; i++) {
    area.onPostEntityCreate() // a whole turn
    // The area goes first: a pool hands out its harm and the fighter's own turn counts it, so one
    // who has just entered already ticks in this pass.
    for (const fighter of fighters) fighter.pass(1)
  }
}

describe('bad ground', () => {
  test('hurts whoever stands in it, once a second, until he leaves', () => {
    const [inside, flyer, outside] = [foe(), foe({ targetType: 2 }), foe({ x: 9 })]
    // Twenty turns are about 1.3 s at 15 turns a second, so the harm ticks on entry and again a
    // second later: 1000 - 2 * 50 = 900. The flyer is spared because his target type is not in
    // attackTypes.
    const pool = lay('poisonArea', 2, { interval: 1000, duration: 5000, multiple: 0.5 })
    pass(20, pool, inside, flyer, outside)
    expect(hp(inside, flyer, outside)).toEqual([900, 1000, 1000])
    inside.x = 9
    inside.updateCollider()
    pass(20, pool, inside)
    expect(hp(inside)).toEqual([900])
  })

  test('of one owner hurts once, of two twice; and nobody when it has gone', () => {
    const target = foe()
    // Three pools lie here, two of one owner and one of another. One tick of 100 per owner leaves
    // 800; three independent pools would leave 700.
    const [a, b] = [owner, owner, stand(Player)].map(other =>
      lay('fireArea', 2, { interval: 1000, duration: 1000, owner: other }),
    )
    target.pass(1)
    expect(hp(target)).toEqual([800])
    expect(a!.isAlive() && b!.isAlive()).toBe(true)
    fight.onLevelFinished()
    target.pass(20)
    expect(hp(target)).toEqual([800])
  })
})

test.each<[EntityKey, string]>([
  ['fireArea', 'Area/FireArea'],
  ['poisonArea', 'Area/PoisonArea'],
  ['yanLiangSlash', 'Hero/YanLiang/YanLiangBigSlash'],
])('the picture of %s is free for the next one soon after its end', async (key, picture) => {
  const prefab = `Fight/Effects/${picture}`
  const area = lay(key, 2, { interval: 500, duration: 500, prefab })
  await stage.game.until(() => !area.isAlive(), 1)
  // When the area dies its picture is still in use. It returns after visualCleanup(), which for
  // the slash waits 0.5 s for the closing clip.
  expect(kv.pool.size(prefab)).toBe(0)
  await stage.game.run(1.2)
  expect(kv.pool.size(prefab)).toBe(1)
})

describe("the lord's skill", () => {
  /** Numbers as in the tables: strength, …, grid units, ms. */
  const drop = (key: EntityKey, attr: number[], more: EntityArgs = {}) =>
    fight.spawnEntity<_Sphere>(key, { type: PlayerBullet, attr, attackTypes: [1], interval: 1000, ...more })

  test('ticks at once and then by the second, and ends in time', () => {
    const target = foe()
    const area = drop('lordLava', [50, 6, 3000])
    const lives = Array.from({ length: 50 }, () => {
      area.onPostEntityCreate()
      return target.attribute.hp
    })
    // Index 0 is compared with 900, the life left by the strike at creation, so that strike is not
    // listed. Index 14 is the 15th call and so the 16th pass, hence i + 2.
    const falls = lives.flatMap((life, i) => (life < (lives[i - 1] ?? 900) ? [i + 2] : [])) // passes, its creation is one
    expect([falls, lives.at(-1), area.isAlive()]).toEqual([[16, 31, 46], 600, false])
  })

  test.each<[key: EntityKey, attr: number[], runes: number, left: [friend: number, foe: number]]>([
    ['lordHeal', [100, 6, 1000], 0, [600, 1000]],
    ['lordHeal', [100, 6, 1000], 0.5, [650, 1000]],
    ['lordIce', [100, 2000, 6, 1000], 0, [500, 800]],
    ['lordLava', [100, 6, 1000], 0.5, [500, 700]],
    ['lordLighting', [100, 6, 1000], 0, [500, 800]],
  ])('%s %j, runes %d', (key, attr, runes, left) => {
    // Runes add a share to the strength: 100 * (1 + 0.5) = 150, which heals 500 to 650.
    gb.memory.getAllRuneAttrs = () => ({ 4: runes })
    const friend = stand(Player, { attribute: { hp: 500 } })
    const target = foe()
    drop(key, attr)
    expect(hp(friend, target)).toEqual(left)
    expect(target.isFreeze()).toBe(key === 'lordIce')
  })

  test('lightning strikes one at a time, and the bounty knows no runes', () => {
    gb.memory.getAllRuneAttrs = () => ({ 4: 1 })
    fight.type = FightType.shangjin
    const targets = [foe(), foe(), foe()]
    drop('lordLighting', [100, 6, 1000])
    // The one struck is picked at random, so the results are sorted. Without a comparer sort()
    // compares as text, which puts 1000 before 800.
    expect(hp(...targets).sort()).toEqual([1000, 1000, 800])
  })
})

describe('a wave', () => {
  const run = (key: EntityKey, more: EntityArgs = {}) =>
    lay(key, 1, { angle: 180, speed: 20, duration: 1000, affectOnce: true, ...more })

  test.each<EntityKey>(['yanLiangSlash', 'zhangFeiBigSlash', 'lvBuRelicSlash', 'yeMoSlash'])(
    '%s strikes each in its way once',
    async key => {
      const targets = [foe({ z: -3 }), foe({ z: -7 }), foe({ z: -5, x: 4 }), foe({ z: -13 })]
      const wave = run(key, { multiple: 2 })
      await stage.game.run(2)
      expect(hp(...targets)).toEqual([800, 800, 1000, 1000])
      expect(wave.isAlive()).toBe(false)
    },
  )

  test('counts an egg as whoever laid it', () => {
    const mother = stand(Player)
    // With speed 0 the wave stays on the mother. It is laid before the egg exists, so the egg is
    // first met in the extra turn below, and must not cost her a second 100.
    const wave = run('yanLiangSlash', { type: EnemyBullet, speed: 0, owner: foe({ z: -20 }) })
    const egg = stand(Player, { shareEntity: mother.entityId })
    wave.onPostEntityCreate()
    expect(hp(mother, egg)).toEqual([900, 1000])
  })

  test("puts an end to the weak, when a pet's skill says so, but not to bosses", () => {
    const weak = { attribute: { hp: 300 } }
    const targets = [foe(weak), foe({ ...weak, boss: true }), foe({ attribute: { hp: 400 } })]
    // The limit is 0.3 of 1000 life and includes equality, so 300 dies at once while 400 takes the
    // common blow.
    run('yeMoSlash', { skill5Attr: [0.3] })
    expect(targets.map(target => target.isAlive())).toEqual([false, true, true])
    expect(hp(...targets.slice(1))).toEqual([200, 300])
  })

  test('of ice grows wider on its way', async () => {
    const boss = foe({ z: 1 })
    const [near, wide, far] = [
      { x: 2, z: 1.5 },
      { x: 2, z: 9 },
      { x: 5, z: 9 },
    ].map(place => stand(Player, place))
    const size = { length: hGridToMeter(24), width: hGridToMeter(12) }
    fight.spawnEntity('shenHaiJuRenIce', {
      type: EnemyBullet,
      owner: boss,
      attackTypes: [1],
      affectOnce: true,
      multiple: 1,
      ...size,
    })
    await stage.game.run(1)
    expect(hp(near!, wide!, far!)).toEqual([1000, 900, 1000])
  })
})

test('a slash strikes as the attack to which it belongs', () => {
  const seen: AttackType[] = []
  // Records the attack type instead of striking, in the order in which the slashes are laid.
  owner.doRangeAttack = (_attribute, kind) => void seen.push(kind)
  foe()
  lay('yanLiangSlash', 1, { bulletAttackType: AttackType.Skill1 })
  lay('zhangFeiBigSlash', 1)
  lay('lvBuRelicSlash', 1)
  expect(seen).toEqual([AttackType.Skill1, AttackType.Skill2, AttackType.Relic])
})
