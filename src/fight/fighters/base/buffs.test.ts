/*
 * Checks how a fighter's buffs add up, run out, tick, speak, hold him and show. Each test gets a
 * new stage with one hero and one monster, puts buffs on them, lets turns go by with pass, and
 * reads hp, lists, events and shown texts. A turn is 66 ms at normal speed, and the expected
 * numbers rest on that.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Node } from '#engine'
import { Buff, type BuffOptions } from '#fight/runtime/combat/Buff'
import { BuffHelper } from '#fight/runtime/combat/BuffHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { BuffCategory, BuffType, EntityType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { playFight } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'

const { ConstantDamage, ConstantDamageLayer } = BuffCategory
const { AttackUp, AttackAndSpeedUp, Bleed, Freeze, Heal, Poison, Slow, Stun } = BuffType
const { Enemy, Player } = EntityType

let stage: Awaited<ReturnType<typeof playFight>>
let hero: Stander
let monster: Stander
beforeEach(async () => {
  stage = await playFight()
  hero = stand(Player)
  monster = stand(Enemy)
})
/**
 * The handler hears only what is emitted after this call, so a test has to ask for it before it
 * acts.
 */
const heard = (id: string) => {
  const handler = vi.fn()
  kv.event.on(id, handler)
  return handler
}

// Of one releaser only the strongest counts. Attack-ups of different releasers are then added:
// max(0.2, 0.1) + 0.3 = 0.5. Of slowdowns the largest alone counts, so 0.2 and 0.3 give 0.3.
test.each<[string, BuffOptions[], number]>([
  ['nothing', [], 0],
  ['one fighter’s attack-ups', [of(AttackUp, 'a', 0.2), of(AttackUp, 'a', 0.3)], 0.3],
  ['two fighters’ attack-ups', [of(AttackUp, 'a', 0.2), of(AttackUp, 'b', 0.3), of(AttackUp, 'a', 0.1)], 0.5],
  ['two fighters’ slowdowns', [of(Slow, 'a', 0.2), of(Slow, 'b', 0.3)], 0.3],
])('%s count %$', (_, list, value) => {
  expect(BuffHelper.getBuffValue(list.map(options => new Buff(options)))).toBe(value)
})
function of(type: BuffType, releaserId: string, value: number): BuffOptions {
  return { type, releaserId, value }
}

describe('time', () => {
  test('takes away exactly what is over', () => {
    // Different releasers keep the four slowdowns apart. The one that ends first stands second, so
    // the test also sees that the others keep their order.
    for (const [i, duration] of [2000, 500, 1000, -1].entries())
      monster.slow(new Buff({ type: Slow, duration, releaserEntityId: `${i}` }))
    monster.pass(8) // 528 ms
    expect(monster.buffs.get(Slow)!.map(buff => buff.releaserEntityId)).toEqual(['0', '2', '3'])
    // 108 turns make 7128 ms, which is past 1000 and 2000. Only the slowdown with duration -1 is
    // left, as it has no end.
    monster.pass(100)
    expect(monster.buffs.get(Slow)).toHaveLength(1)
  })
  test('that ends a millisecond late still ends', () => {
    // The first turn comes to 66 ms, one more than the duration.
    monster.slow(new Buff({ type: Slow, duration: 65 }))
    monster.pass(1)
    expect(monster.isSlow()).toBe(false)
  })
  test('runs twice as fast in a fast fight', () => {
    stage.fight.speed = 2
    // At speed 2 a turn counts as 132 ms. Four turns make exactly 528, and reaching the duration
    // is enough to end the buff.
    monster.slow(new Buff({ type: Slow, duration: 528 }))
    monster.pass(4)
    expect(monster.isSlow()).toBe(false)
  })
})

describe('ticks', () => {
  const lost = () => 1000 - monster.attribute.hp
  const bite = (more: BuffOptions) =>
    new Buff({ value: 0.1, interval: 500, releaserAttribute: hero.attribute.snapshot(), ...more })

  test('come at once, then with each interval, as many as there are layers', () => {
    monster.poison(bite({ type: Poison, category: ConstantDamageLayer, layer: 3 }))
    const harm: number[] = []
    // The turns add up to 1, 7, 8, 15, 16 and 66, that is 66, 462, 528, 990, 1056 and 4356 ms. So
    // harm grows at once and after 500 and 1000 ms are passed, by 10 each time. Three layers are
    // then used up, and the long rest adds nothing.
    for (const turns of [1, 6, 1, 7, 1, 50]) {
      monster.pass(turns)
      harm.push(lost())
    }
    expect(harm).toEqual([10, 10, 20, 20, 30, 30])
    expect(monster.hasBuffType(Poison)).toBe(false)
  })
  test('go on when their releaser is gone, with the strength that he had', () => {
    const poison = { type: Poison, category: ConstantDamage, releaserEntityId: hero.entityId }
    monster.poison(bite(poison))
    // This one has neither an attribute nor a releaser who can be found, so its ticks do no harm.
    monster.poison(bite({ ...poison, releaserEntityId: 'nobody', releaserAttribute: null }))
    // Comes after the snapshot was taken. The ticks stay at 10 instead of 20, and two of them fit
    // into nine turns, or 594 ms.
    hero.attackUp(new Buff({ type: AttackUp, value: 1, duration: -1 }))
    void hero.kill()
    stage.sync.removeEntity(hero)
    monster.pass(9)
    expect(lost()).toBe(20)
  })
  test('heal, too', () => {
    monster.attribute.updateHp(500, false)
    // One layer heals once, by 0.2 of 1000: hp goes from 500 to 700, which leaves 300 lost,
    // although two turns go by.
    monster.autoHeal(new Buff({ type: Heal, category: ConstantDamageLayer, layer: 1, value: 0.2 }))
    monster.pass(2)
    expect(lost()).toBe(300)
  })
  test('that kill are told once', () => {
    const told = heard(EventId.ON_ENTITY_POISON_TO_DEAD)
    // Each poison takes 10, so either of them is enough to kill. The second still ticks in the
    // same turn, but the death must not be told again.
    monster.attribute.updateHp(5, false)
    for (const releaserEntityId of ['a', 'b'])
      monster.poison(bite({ type: Poison, category: ConstantDamage, releaserEntityId }))
    monster.pass(1)
    expect([monster.isAlive(), told.mock.calls]).toEqual([false, [[monster]]])
  })

  test('of one releaser’s grounds come once, until the last of them is left', () => {
    // The interval is one turn long, so each pass(1) brings one round of ticks.
    const pool = (areaEntityId: string, releaserEntityId = 'a') =>
      bite({ type: Poison, category: ConstantDamage, interval: 66, areaEntityId, releaserEntityId })
    // Releaser a has grounds 1 and 2, with 1 entered twice, and b has ground 3. A round takes 10
    // for a and 10 for b. Leaving 1 changes nothing, as a still has 2; after leaving 2 only b's 10
    // remain: 20, 40, 50.
    for (const ground of [pool('1'), pool('2'), pool('1'), pool('3', 'b')]) monster.enterArea(ground)
    monster.pass(1)
    expect(lost()).toBe(20)
    monster.exitArea(pool('1'))
    monster.pass(1)
    expect(lost()).toBe(40)
    monster.exitArea(pool('2'))
    monster.pass(1)
    expect(lost()).toBe(50)
    // Grounds are kept in buffAreas, so the list of ordinary poisons stays empty throughout.
    expect(monster.buffs.get(Poison)).toEqual([])
  })

  test('of a ground end with death: whoever rises there is rid of it', () => {
    monster.enterArea(bite({ type: Poison, category: ConstantDamage, interval: 66, areaEntityId: '1' }))
    monster.onDead(null, new HitParam())
    monster.revive()
    const { hp } = monster.attribute
    monster.pass(5)
    expect(monster.attribute.hp).toBe(hp)
  })
})

describe('what a fighter says', () => {
  // The first list is read right after the act, the second after 0.35 s, just past the 0.3 s
  // between two texts. The sign of a strength is not shown: a secValue of -0.15 reads +15%.
  test.each<[string, () => Stander, (fighter: Stander) => void, atOnce: string[], later: string[]]>([
    [
      'two strengths one after the other',
      () => hero,
      f => f.attackAndSpeedUp(new Buff({ type: AttackAndSpeedUp, value: 0.2, secValue: -0.15 })),
      ['+20%'],
      ['+20%', '+15%'],
    ],
    [
      'nothing, if an enemy grows strong',
      () => monster,
      f => f.attackAndSpeedUp(new Buff({ type: AttackAndSpeedUp, value: 0.2, secValue: 0.15 })),
      [],
      [],
    ],
    [
      'only the first slowdown',
      () => monster,
      f => {
        // Neither the same releaser again nor a second one makes the fighter speak while a
        // slowdown is on him.
        for (const releaserEntityId of ['a', 'a', 'b'])
          f.slow(new Buff({ type: Slow, value: 0.125, duration: 1000, releaserEntityId }))
      },
      ['-12.5%'],
      ['-12.5%'],
    ],
  ])('%s', async (_, who, act, atOnce, later) => {
    const fighter = who()
    act(fighter)
    expect(fighter.shown).toEqual(atOnce)
    await stage.game.run(0.35)
    expect(fighter.shown).toEqual(later)
  })
})

describe('a fighter who is held', () => {
  const ice = (duration: number, releaserEntityId = '') => new Buff({ type: Freeze, duration, releaserEntityId })

  test('stays in one ice, as long as the last says, and drops his attack each time', () => {
    const free = heard(EventId.ON_ENTITY_UNFREEZE)
    monster.freeze(ice(5000, 'a'))
    monster.attacking = true
    // The later ice sets the end even though it is shorter: 100 ms are over after two turns, where
    // the first would have held for 5000. The fighter is held anew both times, but freed once.
    monster.freeze(ice(100, 'b'))
    expect([monster.attacking, monster.buffs.get(Freeze)!.length]).toEqual([false, 1])
    monster.pass(2)
    expect([monster.canBehavior(), monster.shown]).toEqual([true, ['held', 'held', 'free']])
    expect(free).toHaveBeenCalledExactlyOnceWith(monster)
  })

  test.each<[string, (f: Stander) => void]>([
    ['immune to all', f => (f.immuneControl = true)],
    ['immune to each', f => Object.assign(f, { immuneFreeze: true, immuneStun: true, immuneSlow: true })],
    ['dead', f => f.killLogic()],
  ])('is not one who is %s', (_, make) => {
    make(monster)
    // doFreeze would empty this name, so finding it unchanged shows that the freeze was turned
    // away before that.
    monster.currentAnim = 'Dead'
    monster.freeze(ice(100))
    monster.stun(new Buff({ type: Stun, duration: 100 }))
    monster.slow(new Buff({ type: Slow, duration: 100 }))
    expect([monster.hasDebuffs(), monster.shown, monster.currentAnim]).toEqual([false, [], 'Dead'])
  })

  test('is freed by a cleanse, which leaves what is good', () => {
    const bleeds = heard(EventId.ON_BLEED_BUFF_CHANGED)
    hero.freeze(ice(5000))
    hero.bleed(new Buff({ type: Bleed, category: ConstantDamage }))
    hero.attackUp(new Buff({ type: AttackUp, value: 1, duration: -1 }))
    hero.removeDebuffs()
    // An atk of 200 is the hero's 100 doubled by the attack-up, which the cleanse has left in
    // place.
    expect([hero.hasDebuffs(), hero.canBehavior(), hero.attribute.atk]).toEqual([false, true, 200])
    // Once when the bleeding began and once when the cleanse took it.
    expect(bleeds).toHaveBeenCalledTimes(2)
  })
})

test('icons and wraps come with their buffs and go with them, also when they are late', () => {
  const waiting: (() => void)[] = []
  const gone: string[] = []
  // Holds back every finished effect, so that the test decides when each one arrives.
  stage.fight.presentation.showCommonEffect = (prefab, _component, _options, done) => {
    const name = prefab.split('/').at(-1)!
    waiting.push(() => done?.({ node: new Node(name), stopAndRecycle: () => gone.push(name) }))
  }
  monster.visual = new Node('Monster')
  const add = (type: BuffType, duration: number) => monster.addBuff(new Buff({ type, duration }), [])
  add(Poison, 60)
  add(Slow, 60)
  add(BuffType.Burn, 200)
  // Only the first Poison effect arrives while its buff still runs. After 66 ms both 60 ms buffs
  // are over: that effect goes back, and the later ones for Poison and Slow must be refused on
  // arrival.
  waiting[0]!()
  monster.pass(1)
  expect([[...monster.buffEffects.keys()], gone]).toEqual([[], ['Poison']])
  for (const arrive of waiting.slice(1)) arrive()
  expect([...monster.buffEffects.keys()]).toEqual([BuffType.Burn])
  monster.pass(3)
  expect([monster.buffEffects.size, monster.buffList]).toEqual([0, []])
  // Every effect that was asked for has gone back once, whether it was worn, late or one too many.
  expect(gone).toHaveLength(waiting.length)
})
