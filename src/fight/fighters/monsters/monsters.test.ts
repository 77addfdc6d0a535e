/*
 * Tests many monsters in a whole fight that is set up anew each time: plain attacks, healers,
 * bombs, the splitting mushroom, the egg and the poisonous vine. The tests place fighters with
 * stand and send, let game time run, and compare life, buffs, coins or shots with fixed numbers.
 * Deaths are mostly caused by calling onDead directly, so they don't depend on who would win.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Mesh } from '#engine'
import { HitParam } from '#fight/runtime/combat/hits'
import type { MonsterKey } from '#fight/runtime/entityKeys'
import { BuffType, EntityType, FightType, PosType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { gb } from '#game/gb'
import '#logic'
import { playFight } from '../../../../tests/whole/fight'
import { keepShots, type Stander, send, stand } from '../../../../tests/whole/fighter'
import type { _FighterBase } from '../_FighterBase'

const { Player, Enemy } = EntityType
const { Slow, Poison, Burn } = BuffType

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

const hp = (...fighters: _FighterBase[]) => fighters.map(({ attribute }) => attribute.hp)
/**
 * A type whose list is empty is left out, so a buff that has run out doesn't count as present.
 */
const buffs = (fighter: _FighterBase) => [...fighter.buffs].flatMap(([type, list]) => (list.length ? [type] : []))
const hero = (more: EntityArgs = {}) => stand(Player, more)
/**
 * With no killer, so nobody can be rewarded for the kill.
 */
const kill = (fighter: _FighterBase) => fighter.onDead(null, new HitParam())

// Each row gives the monster, its distance, the damage of one attack and, where there is one, the
// buff that stays.
test.each<[entity: MonsterKey, way: number, harm: number, leaves?: BuffType]>([
  ['bianFu', 1, 100],
  ['danMo', 1, 100],
  ['moGuDa', 1, 100],
  ['duFeng', 1, 100, Poison],
  ['duZhiZhu', 5, 100, Poison],
  ['huoFu', 5, 100],
  ['kuangShu', 5, 100],
  ['kuLouFaShi', 5, 100],
  ['shaYu', 5, 100],
  ['shiGuai', 2.5, 100],
  ['shiGuangJingLing', 5, 100],
  ['shuZhuang', 5, 100],
  ['youLingWang', 2.5, 100, Slow],
  ['duTengHua', 5, 100],
])('%s, %d m away, takes %d hit points', async (entity, way, harm, leaves) => {
  // The monster stands at z -9, so way is exactly the distance: 5 gives a target at z -4.
  const target = hero({ z: way - 9 })
  const monster = send(entity, { z: -9 })
  await stage.game.until(() => hp(target)[0] !== 1000, 2)
  // The whole list of buffs is compared, so an unexpected one fails the test as well.
  expect([hp(target), buffs(target)]).toEqual([[1000 - harm], leaves ? [leaves] : []])
  expect(monster.lastAttackTime).toBeLessThan(1400) // by its first attack
})

describe('who heals', () => {
  test('a sprite thinks of the weakest first, perhaps of itself', async () => {
    // The friend is unhurt at first, which leaves the sprite itself as the weakest.
    const [sprite, friend] = [send('huaJingLing', { attribute: { hp: 500 } }), stand(Enemy, { z: -2 })]
    hero({ z: 5 })
    await stage.game.run(1.2)
    expect(hp(sprite, friend)).toEqual([600, 1000])
    // Down from 1000 to 300, below the sprite's 600. The next 100 therefore go to the friend,
    // which makes 400.
    friend.attribute.updateHp(-700)
    await stage.game.run(1.6)
    expect(hp(sprite, friend)).toEqual([600, 400])
  })

  test('a flower pot does good to everybody around it', async () => {
    // The first two are within reach and go from 500 to 600; the one at 20 is too far away and
    // stays at 500.
    const friends = [0, 3, 20].map(x => stand(Enemy, { x, attribute: { hp: 500 } }))
    hero({ z: 1 })
    send('huaPen')
    await stage.game.run(1)
    expect(hp(...friends)).toEqual([600, 600, 500])
  })
})

describe('a bomb', () => {
  const yields = { water: 1, coin: 5, energy: 10 }

  test('walks up, swells, and bursts however fast others strike', async () => {
    const near = hero({ z: 1.5 })
    // A very short attack time, which must not shorten the fuse.
    const bomb = send('ziBaoZhaDan', { ...yields, attribute: { attackSpeed: 300 } })
    await stage.game.until(() => bomb.attacking, 1)
    // It is swelling by now: nobody is hurt yet, but it can't be held any more. The blast falls in
    // the next 0.2 s.
    await stage.game.run(0.6)
    expect([hp(near), bomb.isAlive(), bomb.isImmuneControl()]).toEqual([[1000], true, true])
    await stage.game.run(0.2)
    expect([hp(near), bomb.isAlive(), stage.fight.config.coin]).toEqual([[900], false, 5])
  })

  test.each<[entity: MonsterKey, leaves: BuffType[]]>([
    ['ziBaoZhaDan', []],
    ['ziBaoDuDan', [Poison]],
    ['ziBaoWen', [Burn]],
  ])('%s bursts once when it is killed', (entity, leaves) => {
    // The killer stands within the blast and loses 100; the other, at z 9, is out of reach.
    const [killer, far] = [hero(), hero({ z: 9 })]
    const bomb = send(entity, yields)
    bomb.onDead(killer, new HitParam())
    // A second death must change nothing: the damage, the 10 energy and the 5 coins come once.
    kill(bomb)
    expect([hp(killer, far), buffs(killer), killer.attribute.energy]).toEqual([[900, 1000], leaves, 10])
    expect(stage.fight.config.coin).toBe(5)
  })

  test('as a boss it leaves everything, and the level can end', () => {
    // Watches the call that tells the fight that the boss has finished its show; it must come
    // exactly once.
    const done = vi.spyOn(stage.fight.logic, 'setBossEffectDone')
    kill(send('ziBaoZhaDan', { ...yields, boss: true }))
    expect([stage.fight.config.coin, done.mock.calls.length]).toEqual([5, 1])
  })
})

describe('a large mushroom', () => {
  const items = ['a', 'b', 'c'].map(id => ({ type: 'item' as const, id, cnt: 1 }))
  const small = () => stage.fight.enemies.filter(({ name }) => name === 'moGuXiao')

  test('leaves all that it had to two small ones', () => {
    const joined = vi.spyOn(stage.fight.logic, 'addSummonEnemy')
    // With 1 hit point left the small ones still get 400 each, because their life is a share of
    // the full life and not of what remains.
    const large = send('moGuDa', { coin: 10, exp: 6, water: 2, items, key: true, attribute: { hp: 1 } })
    kill(large)
    // The second call finds it dead already, so there are two small ones and not four.
    kill(large)
    const heirs = small().map(({ arguments: args }) => args)
    expect(heirs).toMatchObject([0, 1].map(() => ({ coin: 5, exp: 3, water: 2, attribute: { hp: 400, maxHp: 400 } })))
    // Three items between two heirs are dealt in turn: the first gets a and c, the second b.
    expect(heirs.map(args => args.items!.map(({ id }) => id))).toEqual([['a', 'c'], ['b']])
    expect(heirs.filter(({ key }) => key)).toHaveLength(1)
    // No coins yet: they have passed to the small ones and are not paid out for the large one.
    expect([joined.mock.calls.length, stage.fight.enemies.length, stage.fight.config.coin]).toEqual([2, 2, 0])
  })

  test('they hide, fly and land before anybody can touch them', async () => {
    kill(send('moGuDa', { z: -9 }))
    const [one] = small()
    // Within the 500 ms of waiting, so it is unseen and can't be hurt.
    await stage.game.run(0.3)
    expect([one!.visual!.active, one!.isInvincible()]).toEqual([false, true])
    // At 0.8 s it is in the air: seen, above the ground and still invincible.
    await stage.game.run(0.5)
    expect([one!.visual!.active, one!.isInvincible(), one!.y > 0.2]).toEqual([true, true, true])
    // At 1.2 s it is down. The distance is measured from z -9, where the large one died.
    await stage.game.run(0.4)
    const way = Math.hypot(one!.x, one!.z + 9)
    expect([one!.y, way > 2, way < 5]).toEqual([0, true, true])
    // At 1.5 s the landing is over too, and with it the invincibility.
    await stage.game.run(0.3)
    expect(one!.isInvincible()).toBe(false)
  })

  test('a level that ends puts them down where they are', async () => {
    kill(send('moGuDa'))
    // Both are in mid-flight, so the end of the level has to bring them to the ground.
    await stage.game.run(0.8)
    stage.fight.onLevelFinished()
    expect(small().map(one => [one.y, one.isInvincible(), one.visual!.active])).toEqual([
      [0, false, true],
      [0, false, true],
    ])
  })

  test('a fight that ends while it falls apart leaves neither its cloud nor its glow behind', async () => {
    const large = send('moGuDa')
    await stage.game.run(0.1)
    // Kept here, since the monster may have given up its body by the time the test looks at it.
    const body = large.visual!
    kill(large)
    // Less than the 0.5 s of dying, so the fight ends while the tint is still growing.
    await stage.game.run(0.2)
    await stage.fight.end(false, true, false)
    // Watched from the end of the fight on, so that effects shown earlier don't count. The second
    // that follows gives a late cloud time to appear.
    const shown = vi.spyOn(stage.fight.presentation, 'showCommonEffectV2')
    await stage.game.run(1)
    expect(body.all(Mesh).filter(({ _values }) => _values['tintPower'])).toEqual([])
    expect(shown).not.toHaveBeenCalled()
  })

  test('as a boss it holds the end of the level until the small ones have had their show', () => {
    const { logic } = stage.fight
    kill(send('moGuDa', { boss: true }))
    // One open show for each of the two small ones.
    expect(logic.openShows).toBe(2)
  })
})

describe('a devil in its egg', () => {
  const devil = (more?: EntityArgs) => send('danMo', { coin: 5, ...more })

  test('an egg takes its place, and hatches another as strong', async () => {
    const first = devil({ x: 1 })
    kill(first)
    const [egg] = stage.fight.enemies
    expect(egg).toMatchObject({ name: 'dan', x: 1, attribute: { hp: 150, maxHp: 150 } })
    // The egg points back to the devil it came from, and the 5 coins wait inside it instead of
    // being paid.
    expect([egg!.arguments['shareEntity'], stage.fight.config.coin]).toEqual([first.entityId, 0])
    await stage.game.run(3)
    expect([egg!.currentAnim, egg!.x]).toEqual(['Shake', 1])
    // After 8.5 s in all the egg is gone and a devil with full life stands in its place, not one
    // with the egg's 150.
    await stage.game.run(5.5)
    expect(stage.fight.enemies).toMatchObject([{ name: 'danMo', attribute: { hp: 1000, maxHp: 1000 } }])
  })

  test('whoever breaks the egg gets what the devil had', async () => {
    kill(devil())
    kill(stage.fight.enemies[0]!)
    // Long enough for an egg to hatch, which shows that a broken one doesn't.
    await stage.game.run(9)
    expect([stage.fight.enemies.length, stage.fight.config.coin]).toEqual([0, 5])
  })

  test('in the maze each is a unit of its own', async () => {
    stage.fight.type = FightType.migong
    // Each call adds a plus sign to the uid of the parent, so the uid tells the line of descent:
    // c1, then c1+ for the egg and c1++ for the second devil.
    const made = vi.fn((parent: string, isSummoned: boolean) => ({ uid: `${parent}+`, isSummoned }))
    gb.mazeApi = { createClientModelInfo: made } as never
    stage.fight.mazeEnemies = ['c1']
    kill(devil({ uid: 'c1' }))
    // The egg has taken the devil's place in the list, not a place beside it.
    expect(stage.fight.mazeEnemies).toEqual(['c1+'])
    await stage.game.run(9)
    expect(made.mock.calls).toEqual([
      ['c1', true],
      ['c1+', false],
    ])
    expect(stage.fight.enemies[0]!.arguments.info).toEqual({ uid: 'c1++', isSummoned: false })
  })
})

describe('a poisonous vine', () => {
  const row = (posType: PosType, x: number): Stander => hero({ posType, x, z: 3 })

  test.each<[string, rows: [PosType, x: number][], marks: number[]]>([
    [
      'the rear row first, the lord last',
      [
        [PosType.Lord, 0],
        [PosType.Front, 1],
        [PosType.Back, 2],
        [PosType.Back, -2],
      ],
      [2, 1, -2],
    ],
    [
      'one of two twice',
      [
        [PosType.Front, 1],
        [PosType.Back, 2],
      ],
      [2, 1, 1],
    ],
    ['the only one three times', [[PosType.Lord, 1]], [1, 1, 1]],
  ])('throws poison on %s', async (_, rows, marks) => {
    for (const [posType, x] of rows) row(posType, x)
    const vine = send<any>('duTengHua', { z: -9 })
    await stage.game.run(0.1)
    const shots = keepShots()
    // Set by hand so that the vine may attack without waiting for the fight to trigger it.
    stage.fight.logic.isTriggeredAttack = true
    // Far beyond any cooldown, so the first attack is the poisonous one.
    vine.lastPoisonTime = 1e6
    await stage.game.until(() => shots.length, 3)
    // Every target has its own x, so x alone tells whom a shot is meant for, and the order counts.
    expect(shots.map(({ key, args }) => [key, args.targetPos!.x])).toEqual(marks.map(x => ['duTengHuaPoisonBullet', x]))
    // Emptied in place, because the recorder goes on filling this same array.
    shots.length = 0
    await stage.game.until(() => shots.length, 3)
    // The throw has started the cooldown again, so the next attack is the normal one with three
    // bullets.
    expect(shots.map(({ key }) => key)).toEqual(['duTengHuaBullet', 'duTengHuaBullet', 'duTengHuaBullet'])
  })
})
