/*
 * Drives a fighter turn by turn and checks when its attacks begin, strike and end, whom they hurt,
 * and what may set off an ultimate. The Striker writes each event with its turn into a list before
 * it passes the call on, so most timing tests compare that list. Rules counts the ultimates that
 * the fight's logic hears of. A fresh fight comes before each test; the last group then switches
 * it to the idle mode.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import { AttackType, BuffType, DamageType, EntityType, FightEvents, FightType, TargetType } from '#fight/runtime/enums'
import type { AttackTimeline, EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { put, stand } from '../../../../tests/whole/fighter'
import { _FighterBase, type AttackKind } from '../_FighterBase'

const { Enemy, Player, PlayerClone } = EntityType
const { Normal, Skill1, Skill2 } = AttackType

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  // Rules is declared further down, which works because this hook runs only after the whole module
  // has been read.
  stage = await playFight({}, Rules)
})

class Rules extends QuietRules {
  ultimates = 0
  override onUltimate(): void {
    this.ultimates++
  }
}

/** Notes in which turn it does what. */
class Striker extends _FighterBase {
  turn = 0
  did: string[] = []
  override onTurnFrame(): void {
    // Counted before the turn is played, so that what happens in the first turn is noted as 1.
    this.turn++
    super.onTurnFrame()
  }
  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    this.did.push(`${this.turn} begins`)
    super.makeAttack(timeline, kind)
  }
  override doNormalAttack(index: number): void {
    this.did.push(`${this.turn} step ${index}`)
    super.doNormalAttack(index)
  }
  override attackDone(): void {
    this.did.push(`${this.turn} ends`)
    super.attackDone()
  }
  override doUltimate(): void {
    this.did.push('ultimate')
    // A single step at 0 ms and an end at 100 ms: the strike falls into the first turn after this,
    // the end into the second.
    this.makeAttack(this.clampSkillTime([0], 100), Skill2)
  }
}

const strikes = { detectRange: 20, attackRange: 4, normalExecTime: [0, 300, 900], normalDoneTime: 1500 }
/**
 * The interval is merged with the other attributes, so a test can set hp or energy without losing
 * it.
 */
const striker = (interval: number, more: EntityArgs = {}, type = Player) =>
  put(new Striker(), type, { ...strikes, ...more, attribute: { attackSpeed: interval, ...more.attribute } })
const turns = (fighter: _FighterBase, count: number) => {
  for (let i = 0; i < count; i++) fighter.onTurnFrame()
}

describe('the timeline', () => {
  test.each([
    [1000, { execTimes: [200, 600], doneTime: 1000, ratio: 1.5 }],
    [2000, { execTimes: [300, 900], doneTime: 1500, ratio: 1 }],
  ])('of a blow of 1.5 s, every %d ms', (interval, timeline) => {
    // A blow of 1500 ms every 1000 ms has to run 1.5 times as fast: 300 becomes 200 and 900
    // becomes 600. With 2000 ms there is time enough, and the ratio stays 1.
    expect(striker(interval).clampTimeByAttackSpeed([300, 900], 1500)).toEqual(timeline)
  })

  test('runs turn by turn, and again after the interval', () => {
    stand(Enemy, { z: -1 })
    const fighter = striker(2000)
    turns(fighter, 32)
    // The attack's clock first moves in the turn after the beginning, so the step at 0 ms comes in
    // turn 2 and the one at 300 ms in turn 6, the fifth turn of the clock. The end at 1500 ms
    // leaves a pause, since the interval of 2000 ms counts from the beginning.
    expect(fighter.did).toEqual(['1 begins', '2 step 0', '6 step 1', '15 step 2', '24 ends', '32 begins'])
  })

  test('is dropped by a freeze; the next blow waits for the interval', () => {
    stand(Enemy, { z: -1 })
    const fighter = striker(2000)
    turns(fighter, 4)
    fighter.freeze(new Buff({ type: BuffType.Freeze, duration: 660 }))
    for (let i = 0; i < 30; i++) {
      fighter.onTurnFrame()
      // The buffs are moved on by hand here; otherwise the freeze would not run out.
      fighter.updateBuffs()
    }
    // Steps 1 and 2 of the first blow are lost and it has no end. The interval went on during the
    // freeze, so the next blow begins in turn 32, just as without one.
    expect(fighter.did).toEqual(['1 begins', '2 step 0', '32 begins', '33 step 0'])
  })

  test('ends where a step ends the level', () => {
    class Last extends Striker {
      override doNormalAttack(index: number): void {
        super.doNormalAttack(index)
        // Both steps, at 0 and 10 ms, are due in the same turn. The second must not run once the
        // first has ended the level, and attackDone must not be called either.
        if (index === 0) this.onLevelFinished()
      }
    }
    stand(Enemy, { z: -1 })
    const fighter = put(new Last(), Player, { ...strikes, normalExecTime: [0, 10], attribute: { attackSpeed: 900 } })
    turns(fighter, 2)
    expect([fighter.did, fighter.attacking]).toEqual([['1 begins', '2 step 0'], false])
  })
})

describe('a blow', () => {
  test('hurts whoever is in reach, and feeds the thirsty', () => {
    const enemy = stand(Enemy, { z: -1 })
    const fighter = striker(2000, { attribute: { hp: 500 } })
    fighter.attribute.addNormalSuck(0.5)
    fighter.attribute.calculate()
    turns(fighter, 2)
    // The blow takes 100 from the enemy, and half of that comes back to the fighter: 500 + 50.
    expect([enemy.attribute.hp, fighter.attribute.hp]).toEqual([900, 550])
    enemy.z = -9
    // The target is still set but now 9 away, beyond the reach of 4, so a step that comes due does
    // nothing.
    fighter.doNormalAttack(1)
    expect(enemy.attribute.hp).toBe(900)
  })

  test('does not reach a flyer, but the fighter waits below it', () => {
    const flyer = stand(Enemy, { z: -1, targetType: TargetType.Air })
    const fighter = striker(500, { attackType: [TargetType.Ground] })
    turns(fighter, 20)
    // The target is in reach but in another layer, so no attack begins at all, even after twenty
    // turns.
    expect([flyer.attribute.hp, fighter.did]).toEqual([1000, []])
  })

  test('strikes all of a list, also when the first hit changes the list', () => {
    const fighter = striker(500)
    const enemies = [1, 2, 3].map(() => stand(Enemy))
    // A copy, so that emptying the fighter's list leaves the one that is checked below.
    fighter.targets = [...enemies]
    // Stands for a hit with consequences: it empties the list while the strike is still going
    // through it.
    enemies[0]!.showDamage = () => void (fighter.targets.length = 0)
    fighter.doRangeAttack(null, Skill1, DamageType.Ranged, fighter, 1, { multiple: 2 })
    expect(enemies.map(e => e.attribute.hp)).toEqual([800, 800, 800])
  })

  test('pushes the living away from a point', () => {
    const fighter = striker(500)
    const [left, dead, right] = [-2, 0, 2].map(x => stand(Enemy, { x }))
    dead!.killLogic()
    fighter.targets = [left!, dead!, right!]
    fighter.addRangeForce(3, [0, 0])
    // The angles are in degrees, 90 towards larger x and 270 towards smaller. The dead one keeps
    // its zeros.
    expect([left, dead, right].map(e => [e!.force, e!.forceAngle])).toEqual([
      [2, 270],
      [0, 0],
      [2, 90],
    ])
  })
})

describe('the ultimate', () => {
  const tap = (id: string) => kv.event.emit(FightEvents.ON_ULTIMATE, id)
  const full = { attribute: { energy: 100 } }

  test.each<[string, outcome: boolean, change: (hero: Striker) => void]>([
    ['comes with a tap', true, () => {}],
    ['not without energy', false, hero => hero.attribute.updateEnergy(99)],
    ['not from the dead', false, hero => hero.killLogic()],
    ['not before the level', false, () => void (stage.fight.logic.levelStarted = false)],
    ['not in the arena', false, () => void (stage.fight.type = FightType.arena)],
    ['not of somebody else', false, hero => void (hero.arguments.id = '05')],
  ])('%s', (_, comes, change) => {
    kv.main.isProduction = () => true
    const hero = striker(500, full)
    // Each row starts from a hero that could do it and spoils one condition, so a failure points
    // to that condition.
    change(hero)
    tap('02')
    expect([hero.did.includes('ultimate'), (stage.fight.logic as Rules).ultimates]).toEqual([comes, comes ? 1 : 0])
    if (comes) expect([hero.attribute.energy, stage.fight.pausing]).toEqual([7, true]) // it brings energy, too
  })

  test('comes by itself in the arena, as soon as there is energy for it', () => {
    stage.fight.type = FightType.arena
    const hero = striker(500, { attribute: { energy: 95 }, heroType: true }, Enemy)
    // 95 + 5 reaches the full 100, and the ultimate begins within this very call, without a tap.
    hero.attribute.actEnergy(5)
    expect(hero.did[0]).toBe('ultimate')
  })

  test('souls hear of it in its first turn, and of its end', () => {
    const heard: string[] = []
    const listen = (fighter: _FighterBase, name: string) =>
      fighter.soulSkills.push({
        onUltimate: () => void heard.push(`${name} begins`),
        onEnemyUltimate: () => void heard.push(`${name} fears`),
        onUltimateEnd: () => void heard.push(`${name} ends`),
      })
    const hero = striker(500, full)
    listen(hero, 'hero')
    listen(stand(Enemy), 'enemy')
    listen(stand(PlayerClone), 'friend')
    hero.doUltimate()
    // Beginning the attack tells nobody yet; the news goes out when its first turn runs.
    expect(heard).toEqual([])
    turns(hero, 2)
    // The friend is of the hero's own side and hears nothing. The end reaches only the hero's own
    // souls.
    expect(heard).toEqual(['hero begins', 'enemy fears', 'hero ends'])
  })

  test('of a Six-Ears comes after so many blows, and the count begins anew', () => {
    const blows = gb.Database.fight_config.getSixEarsAttackTimes()
    const copy = striker(500, { isSixEar: true }, Enemy)
    copy.behavior = true
    // With a limit of N, the first N calls count up to N. Call N + 1 becomes the ultimate and sets
    // the count to 0, and call N + 2 is counted as 1 again.
    for (let i = 0; i < blows + 2; i++) copy.makeAttack(copy.clampSkillTime([], 0), Normal)
    expect(copy.did.filter(what => what === 'ultimate')).toHaveLength(1)
    expect(copy.sixEarAttack).toBe(1)
  })
})

describe('at home', () => {
  beforeEach(() => void (stage.fight.type = FightType.home))

  test('skills turn into blows, also for whoever knows nothing else', () => {
    class Skilled extends Striker {
      override makeAttack(_: AttackTimeline, _kind: AttackKind): void {
        // Answers any request with a skill, so the replacement for skills would go on forever
        // without its limit. In the end the plain blow has to be set up, with its own three steps.
        super.makeAttack(this.clampSkillTime([1], 2), Skill1)
      }
    }
    const fighter = put(new Skilled(), Player, { ...strikes, attribute: { attackSpeed: 1500 } })
    fighter.makeAttack(fighter.clampSkillTime([], 0), Normal)
    expect(fighter.attackCallbacks.map(({ time, type }) => [time, type])).toEqual([
      [0, Normal],
      [300, Normal],
      [900, Normal],
    ])
  })

  test('monsters come closer with every blow', () => {
    const monster = striker(500, {}, Enemy)
    monster.attackRange = 3
    const ranges = [1, 2, 3].map(() => {
      monster.attackDone()
      return monster.attackRange
    })
    // Halved from 3 to 1.5 and 0.75; below 1 it stays as it is.
    expect(ranges).toEqual([1.5, 0.75, 0.75])
  })
})
