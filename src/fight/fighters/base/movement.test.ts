/*
 * Puts real _FighterBase fighters into a staged fight and checks where they go. The formation
 * tests call the fighter's turns by hand and look at its own position. The script tests let the
 * game run for seconds, because those walks are tweens of the visual, and compare the visual with
 * the fighter's own place.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { HitParam } from '#fight/runtime/combat/hits'
import { EntityType, FightType, PosType } from '#fight/runtime/enums'
import { gridZ, vGridToMeter } from '#fight/runtime/field/grid'
import { playFight } from '../../../../tests/whole/fight'
import { put, stand } from '../../../../tests/whole/fighter'
import { _FighterBase } from '../_FighterBase'

const { Enemy, Player } = EntityType
const { Front, Back, Lord } = PosType

let stage: Awaited<ReturnType<typeof playFight>>
// Each test gets its own stage, since tests overwrite the fight's type and the distances in its
// presentation.
beforeEach(async () => {
  stage = await playFight()
})

const turns = (fighter: _FighterBase, count: number) => {
  // Only this fighter gets its turns; the game loop is not run.
  for (let i = 0; i < count; i++) fighter.onTurnFrame()
}

describe('in formation', () => {
  // The numbers are the starting row, the row where he comes to rest and the sign of the first
  // step along z, where minus is forward for heroes. A 0 for the resting row means that only the
  // first turn is checked. The lord starts at row 11, the back row stands at 2, and five rows
  // behind it he stops at 7.
  test.each([
    ['a front hero', Front, 0, 0, -1],
    ['a back hero three rows behind the front', Back, 3, 0, 0],
    ['a back hero eight rows behind the front', Back, 8, 5, -1],
    ['the lord nine rows behind the back row', Lord, 9 + 2, 5 + 2, -1], // the back row stands at 2
    ['the lord four rows behind the back row', Lord, 4 + 2, 0, 0],
  ] as const)('%s', (_, posType, rows, comesTo, walks) => {
    // The rows that the hero measures himself by have to stand before his first turn. The front
    // hero needs nobody ahead of him.
    if (posType !== Front) stand(Player, { posType: Front })
    if (posType === Lord) stand(Player, { posType: Back, z: vGridToMeter(2) })
    const hero = put(new _FighterBase(), Player, { posType, z: vGridToMeter(rows), speed: 8 })
    const start = hero.z
    turns(hero, 1)
    expect([Math.sign(hero.z - start), hero.angle]).toEqual([walks, 180])
    if (!comesTo) return
    turns(hero, 100)
    // He halts as soon as less than 1 m is left, so he ends slightly behind the exact spot and
    // never on or past it.
    const left = hero.z - vGridToMeter(comesTo)
    expect(left).toBeGreaterThan(0)
    expect(left).toBeLessThan(1)
    expect([hero.speed, hero.angle]).toEqual([0, 180])
  })

  test('monsters come down their lane, back to it when they were pushed off', () => {
    const monster = put(new _FighterBase(), Enemy, { x: 2, speed: 10 })
    // The lane was fixed at x = 2 when the monster was put in. Changing x afterwards acts as the
    // push.
    monster.x = 0
    turns(monster, 60)
    expect(monster.x).toBeGreaterThan(1)
    expect(monster.z).toBeGreaterThan(15)
  })

  test('at home heroes hold their places and never run after anybody', () => {
    stage.fight.type = FightType.home
    const hero = put(new _FighterBase(), Player, { uid: 'a', speed: 8, detectRange: 40, attackRange: 2 })
    stand(Enemy, { z: -6 })
    turns(hero, 20)
    // The target shows that he did see the enemy, so standing still is a choice and not blindness.
    expect([hero.target !== null, hero.x, hero.z]).toEqual([true, 0, 0])
  })
})

describe('by script', () => {
  const hero = async () => {
    const fighter = put(new _FighterBase(), Player, { prefab: 'Fight/Entity/XiaoKuLou', x: 1, z: 4, notIntro: true })
    fighter.behavior = false // it goes nowhere by itself
    // The visual comes later than the fighter, and intro and autoMove return at once without it.
    await stage.game.until(() => !!fighter.visual, 5)
    return fighter
  }

  test('heroes walk in from behind, and stand', async () => {
    const fighter = await hero()
    stage.fight.presentation.introZ = 10
    stage.fight.introTime = 2
    fighter.intro()
    const seen = [fighter.visual!.z, fighter.currentAnim]
    await stage.game.run(1)
    seen.push(Math.round(fighter.visual!.z), fighter.autoMoving ? 'walks' : 'stands')
    await stage.game.run(1.1)
    seen.push(fighter.visual!.z, fighter.autoMoving ? 'walks' : 'stands', fighter.currentAnim)
    // He starts at 4 + 10 = 14, is halfway at 9 after one of two seconds, and stands at 4 once the
    // time is over.
    expect(seen).toEqual([14, 'Walk', 9, 'walks', 4, 'stands', 'Idle'])
  })

  test('the way to an event is gone at once, the way out only for the eye', async () => {
    const fighter = await hero()
    Object.assign(stage.fight.presentation, { eventDistance: 5 * gridZ, outroDistance: 20 })
    fighter.gotoEvent()
    // No time has run yet: the fighter is already there while its visual still walks.
    expect(fighter.z).toBeCloseTo(4 - 5 * gridZ)
    await stage.game.run(stage.fight.eventTime + 0.1)
    fighter.outro()
    await stage.game.run(stage.fight.outroTime + 0.1)
    // The 20 of the outro were walked by the visual alone, so the fighter's own z is still that of
    // the event.
    expect(fighter.z).toBeCloseTo(4 - 5 * gridZ)
    fighter.backToPreferPos()
    expect([fighter.x, fighter.z, fighter.autoMoving]).toEqual([1, 4, false])
  })

  test('whoever has just fallen stays where he lies', async () => {
    const fighter = await hero()
    fighter.onDead(null, new HitParam())
    // A distance that would show in the visual's z if the dead walked along.
    stage.fight.presentation.outroDistance = 20
    fighter.outro()
    await stage.game.run(1)
    expect([fighter.currentAnim, fighter.visual!.z, fighter.visual!.active]).toEqual(['Dead', 4, true])
  })

  test('whoever turns to a place at once stays turned', async () => {
    const fighter = await hero()
    fighter.lookAtPos({ x: 5, y: 0, z: 4 })
    // Time for a turn still under way to spoil the angle; from x = 1 to x = 5 at equal z the
    // heading is 90.
    await stage.game.run(0.2)
    expect([fighter.angle, fighter.visual!.rotY]).toEqual([90, 90])
    fighter.lookAtPos({ x: 1, y: 3, z: 4 }) // its own place: nowhere to look
    expect(fighter.angle).toBe(90)
  })
})
