/*
 * Checks what a death leaves behind for heroes, enemies and their copies. Each test gets a new
 * stage whose rules are a Rules object that notes what it is told. The tests call onDead through
 * die, let time run where a corpse is to be hidden, and then look at the fight's lists, the body,
 * the events and the rewards.
 */
import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Node } from '#engine'
import { HitParam } from '#fight/runtime/combat/hits'
import { EntityType, FightEvents, FightType, PosType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { type Stander, stand } from '../../../../tests/whole/fighter'

const { Enemy, EnemyClone, Player, PlayerClone } = EntityType
const { Lord, Front } = PosType

/**
 * Notes the calls in one list in the order they come, so a test can compare amounts as well as
 * sequence.
 */
class Rules extends QuietRules {
  got: unknown[] = []
  override addWater(water?: number): void {
    this.got.push(`water ${water}`)
  }
  override gotKey(): void {
    this.got.push('key')
  }
  override onLordDead(): void {
    this.got.push('lord dead')
  }
  override onAllPlayerDead(): void {
    this.got.push('all dead')
  }
}

let stage: Awaited<ReturnType<typeof playFight>>
let rules: Rules
beforeEach(async () => {
  stage = await playFight({}, Rules)
  rules = stage.fight.logic as Rules
})

/**
 * Goes straight to onDead and takes no hp first. A test that needs hp at 0 has to set it itself.
 */
const die = (fighter: Stander, killer: Stander | null = null) => fighter.onDead(killer, new HitParam())
const heard = (id: string) => {
  const handler = vi.fn()
  kv.event.on(id, handler)
  return handler
}
/**
 * Adds a body, without which hideLater would have nothing to hide.
 */
const seen = (fighter: Stander) => {
  fighter.visual = new Node('Body')
  return fighter
}

describe('a fallen hero', () => {
  const { barrier, mowang, warpath, home, shangjin, migong, arena } = FightType
  // The same row can end differently from one fight type to the next: a lord stays lying in
  // barrier, but can be revived in arena.
  test.each<[FightType, PosType, outcome: string]>([
    [barrier, Front, 'corpse, can revive'],
    [barrier, Lord, 'corpse that stays'],
    [mowang, Front, 'corpse, can revive'],
    [warpath, Front, 'corpse, can revive'],
    [warpath, Lord, 'corpse that stays'],
    [home, Front, 'gone'],
    [shangjin, Front, 'gone'],
    [shangjin, Lord, 'corpse that stays'],
    [migong, Front, 'corpse, can revive'],
    [arena, Lord, 'corpse, can revive'],
  ])('in fight type %i, row %i: %s', async (type, posType, outcome) => {
    stage.fight.type = type
    const canRevive = heard(EventId.ON_ENTITY_DEAD_CAN_REVIVE)
    const hero = seen(stand(Player, { posType }))
    // Held on to before the death, so it can be looked at whatever becomes of the hero.
    const { visual } = hero
    die(hero)
    // Just past the 2 s after which a corpse is hidden.
    await stage.game.run(2.1)
    expect([hero.isAlive(), hero.attribute.energy]).toEqual([false, 0])
    const lies = stage.fight.players.includes(hero)
    // The event decides first. Only without it does a body that is still active mean that the
    // corpse stays.
    const revives = canRevive.mock.calls.length ? ', can revive' : visual!.active ? ' that stays' : ''
    expect(lies ? `corpse${revives}` : 'gone').toBe(outcome)
    if (revives === ', can revive') expect(visual!.active).toBe(false)
  })

  test('stays on the field while the dragon is there', async () => {
    // This id is the one isDragonThere looks for. It is asked when the 2 s are over, so the enemy
    // must still be on the field then.
    stand(Enemy, { id: '38' })
    const hero = seen(stand(Player))
    die(hero)
    await stage.game.run(2.1)
    expect(hero.visual!.active).toBe(true)
  })

  test('pays with a star, gets up after a second and makes room; his new life is safe meanwhile', () => {
    const hero = stand(Player, { attribute: { level: 2 } })
    // The first enemy stands right at the edge of the reach, the second 1 beyond it. Only the
    // first is stunned and pushed.
    const near = stand(Enemy, { x: hGridToMeter(8) })
    const far = stand(Enemy, { x: hGridToMeter(8) + 1 })
    die(hero)
    // The star is paid at once, taking level 2 to 1. The rules hear nothing, as the hero does not
    // count as lost.
    expect([hero.isAlive(), hero.attribute.level, hero.shown, rules.got]).toEqual([false, 1, ['★-1'], []])
    expect([hero.autoReviveTime, hero.autoReviveEndTime]).toEqual([1000, 1250])
    // Strikes him during the wait. He must still rise with full hp.
    hero.hit({ dmg: -9999 } as never, 0, near, new HitParam())
    hero.nextAttackTime = 800
    hero.doAutoRevive()
    // He is alive again but still counts as waiting, until doAutoReviveEnd closes that span.
    expect([hero.isAlive(), hero.attribute.hp, hero.isWaitingAutoRevive()]).toEqual([true, hero.attribute.maxHp, true])
    expect([near.isStun(), near.force > 0, near.forceAngle, far.isStun()]).toEqual([true, true, 180, false])
    hero.doAutoReviveEnd()
    expect([hero.isWaitingAutoRevive(), hero.lastAttackTime]).toEqual([false, 800])
  })

  test('can be raised by a card or a pet', () => {
    const hero = seen(stand(Player))
    die(hero)
    hero.doRevive({ x: 1, y: 0, z: 2 }, 3)
    expect([hero.isAlive(), hero.attribute.level, hero.x, hero.visual!.x]).toEqual([true, 3, 1, 1])
    expect(hero.attribute.hp).toBe(hero.attribute.maxHp)

    const other = stand(Player)
    other.attribute.updateHp(0, false)
    die(other)
    other.doAngleRevive(0.3)
    // 0.3 of his 1000 hp makes 300, while doRevive above fills him up.
    expect([other.isAlive(), other.attribute.hp]).toEqual([true, 300])
  })
})

describe('a fallen enemy', () => {
  const loot: EntityArgs = {
    water: 2,
    energy: 5,
    coin: 10,
    exp: 3,
    key: true,
    items: [{ type: 'item', id: '1', cnt: 1 }],
  }

  // Water, energy and exp come at once in both cases. A boss holds back the coins, the key and the
  // items.
  test.each([
    ['leaves all at once', {}, ['water 2', 'key'], 10, 1],
    ['keeps coins, key and items for its explosion as a boss', { boss: true }, ['water 2'], 0, 0],
  ])('%s', (_, more, got, coin, items) => {
    const hero = stand(Player)
    const monster = stand(Enemy, { ...loot, ...more })
    const dead = heard(FightEvents.ON_DEAD)
    // whoever strikes again on hearing of it gains nothing
    kv.event.on(EventId.ON_KILL_ENEMY, () => die(monster, hero))
    die(monster, hero)
    const { config } = stage.fight
    expect([rules.got, config.coin, config.exp, config.items.length]).toEqual([got, coin, 3, items])
    // The second strike finds the enemy destroyed and returns early, so energy is 5 and not 10,
    // and the death is told once.
    expect([hero.attribute.energy, stage.fight.enemies, dead.mock.calls.length]).toEqual([5, [], 1])
  })

  test('takes its copies along; what a hero’s copy kills feeds the hero', () => {
    const hero = stand(Player)
    const copy = stand(PlayerClone, { owner: hero })
    const monster = stand(Enemy, loot)
    const clone = stand(EnemyClone, { owner: monster })
    monster.onCloneCreated(clone)
    // The copy strikes the blow, yet the 5 energy goes to the hero who owns it.
    die(monster, copy)
    expect([clone.isAlive(), monster.clones, stage.fight.enemyClones, hero.attribute.energy]).toEqual([
      false,
      [],
      [],
      5,
    ])
  })

  test('in the arena stays as a corpse that a pet can raise', async () => {
    stage.fight.type = FightType.arena
    const opponent = seen(stand(Enemy, { heroType: true, id: '02' }))
    die(opponent)
    expect(stage.fight.enemies).toEqual([opponent])
    // Raised before the 2 s are over. The hiding that is already planned then finds a living
    // fighter and leaves the body visible.
    opponent.doAngleRevive(0.5)
    await stage.game.run(2.1)
    expect([opponent.isAlive(), opponent.visual!.active]).toEqual([true, true])
  })
})

test('the lord’s fall is told before that of all', () => {
  // No other hero stands, so this one death sets off both calls.
  die(stand(Player, { posType: Lord }))
  expect(rules.got).toEqual(['lord dead', 'all dead'])
})
