/*
 * Plays deaths in a running fight and checks when each end is reported to the rules. Time moves by
 * stage.game.run, so the waits are chosen to fall just before and just after the moments set in
 * deathShow.ts. The replaced Rules count the reports, while coins and items are read from the
 * fight's config. A fresh stage comes before each test, because the tallies and the config carry
 * over from one death to the next.
 */
import { beforeEach, describe, expect, test } from 'vitest'
import { Buff } from '#fight/runtime/combat/Buff'
import { HitParam } from '#fight/runtime/combat/hits'
import { BuffType, EntityType, PosType } from '#fight/runtime/enums'
import { NetSync } from '#fight/runtime/NetSync'
import type { EntityArgs } from '#fight/runtime/types'
import { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { playFight, QuietRules } from '../../../../tests/whole/fight'
import { put, stand } from '../../../../tests/whole/fighter'
import { _FighterBase } from '../_FighterBase'

const { Enemy, Player } = EntityType

class Rules extends QuietRules {
  bosses = 0 // that have shown their end
  copies = 0
  keys = 0
  /**
   * leaveBossLoot calls this last, after coin, key and items, behind the boosExploded flag. A
   * count of 2 for one boss would mean that it paid twice.
   */
  override setBossEffectDone(): void {
    this.bosses++
  }
  override setSixEarEffectDone(): void {
    this.copies++
  }
  override gotKey(): void {
    this.keys++
  }
}

let stage: Awaited<ReturnType<typeof playFight>>
let rules: Rules
beforeEach(async () => {
  stage = await playFight({}, Rules)
  rules = stage.fight.logic as Rules
})

/**
 * The args are spread last, so a test can override prefab or place. The wait matters: without a
 * visual, killVisual takes the short way and there is no show to measure.
 */
const put3d = async (args: EntityArgs) => {
  const fighter = put(new _FighterBase(), args.type ?? Enemy, { prefab: 'Fight/Entity/XiaoKuLou', z: -9, ...args })
  await stage.game.until(() => !!fighter.visual, 5)
  return fighter
}
const kill = (fighter: _FighterBase) => fighter.onDead(null, new HitParam())

describe('a boss', () => {
  const boss = { boss: true, coin: 10, key: true, items: [{ type: 'item', id: '1', cnt: 1 }] } as EntityArgs
  // A function, because the tallies have to be read anew at each moment of the show.
  const loot = () => [stage.fight.config.coin, rules.keys, stage.fight.config.items.length, rules.bosses]

  // Counted from the end of the clip, the explosion comes at 0.88 s and the end of the show at 2.5
  // s. The checks fall at 0.85 s (no loot), 0.95 s (loot), 2.45 s (picture still there) and 2.65 s
  // (picture gone, loot not paid again). The slide of 3.5 m takes 0.2 s, so after 0.3 s z is -9 -
  // 3.5 = -12.5.
  test('is thrown back, pulses, and leaves its loot with the explosion', async () => {
    const fighter = await put3d(boss)
    const clip = fighter.animation!.state('Die')!.length
    kill(fighter)
    await stage.game.run(0.3)
    expect([fighter.currentAnim, fighter.visual!.z]).toEqual(['Die', -12.5])
    await stage.game.run(clip - 0.3 + 0.85)
    expect(loot()).toEqual([0, 0, 0, 0])
    await stage.game.run(0.1)
    expect(loot()).toEqual([10, 1, 1, 1])
    await stage.game.run(1.5)
    expect(fighter.visual).not.toBeNull()
    await stage.game.run(0.2)
    expect([fighter.visual, loot()]).toEqual([null, [10, 1, 1, 1]])
  })

  // Nothing is awaited between put and kill, so killVisual finds no visual and pays the loot
  // within the same call.
  test('whose picture never came leaves it at once', () => {
    kill(put(new _FighterBase(), Enemy, boss))
    expect(loot()).toEqual([10, 1, 1, 1])
  })

  test('gives its picture back and no loot when the fight ends meanwhile', async () => {
    const fighter = await put3d(boss)
    // Taken before the kill, since the fighter lets go of its visual when it is cleaned up.
    const { visual } = fighter
    kill(fighter)
    await stage.game.run(0.1)
    await stage.fight.end(false, true, false)
    await stage.game.run(5)
    expect([visual!.parent, NetSync.inst.getEntities().length, loot()]).toEqual([null, 0, [0, 0, 0, 0]])
  })
})

test.each<[who: string, clip: string, args: EntityArgs]>([
  ['a boss', 'Die', { boss: true }],
  ['the lord', 'Dead', { type: Player, posType: PosType.Lord }],
  ['a hero', 'Dead', { type: Player, posType: PosType.Front }],
])('%s is seen falling, also when ticks of fire kill', async (_, clip, args) => {
  const fighter = await put3d({ ...args, attribute: { maxHp: 10, atk: 100 } })
  fighter.burn(new Buff({ type: BuffType.Burn, category: 3, value: 9, layer: 1, releaserEntityId: fighter.entityId }))
  await stage.game.until(() => !fighter.isAlive(), 1)
  await stage.game.run(0.5)
  expect([fighter.currentAnim, fighter.visual!.active]).toEqual([clip, true])
})

describe('the Six-Ears', () => {
  // Replaces the memory's answer: the kinds listed count as already told, all others as new.
  const known = (...kinds: UnlockSystemType[]) =>
    void (gb.memory.isSysUnlockPoped = (kind: UnlockSystemType) => kinds.includes(kind))

  // The checks fall at 0.55, 0.65, 2.15 and 2.45 s, on both sides of the landing at 0.6 s and the
  // end at 2.3 s. The push on the neighbour has to fade before the copy may act.
  test('stands still and unhurt until its show is over, makes room, then fights', async () => {
    known(UnlockSystemType.LIUER)
    const neighbour = stand(Enemy, { x: 1 })
    const copy = put(new _FighterBase(), Enemy, { isSixEar: true, id: '02' })
    const state = () => [copy.isInvincible(), copy.canBehavior(), neighbour.force > 0]
    await stage.game.run(0.55)
    expect(state()).toEqual([true, false, false])
    await stage.game.run(0.1) // it lands after 0.6 s
    expect(state()).toEqual([true, false, true])
    await stage.game.run(1.5) // all in all 2.3 s
    expect(state()).toEqual([true, false, false])
    await stage.game.run(0.3)
    expect(state()).toEqual([false, true, false])
  })

  // The flight goes through the fighter's own setSixEarEffectDone, which reports to the rules
  // later: not yet at 0.9 s, but by 1.2 s. The fight must not stay paused, even with the popup
  // broken.
  test.each([[[UnlockSystemType.LIUERDEAD]], [[]]])('lets the level end when it has fled (%j)', async told => {
    known(...told)
    stage.game.broken('Home/Popup/Newbie') // it would be talked about
    const copy = put(new _FighterBase(), Enemy, { isSixEar: true, id: '02' })
    kill(copy)
    await stage.game.run(0.9)
    expect(rules.copies).toBe(0)
    await stage.game.run(0.3)
    expect([rules.copies, stage.fight.pausing]).toEqual([1, false])
  })

  // With levelFinished set, flees is false, so killVisual reports to the rules at once and no time
  // has to run.
  test('does not flee after the lord has fallen, and holds up nobody who is revived', async () => {
    const copy = put(new _FighterBase(), Enemy, { isSixEar: true, id: '02' })
    stage.fight.logic.levelFinished = true
    kill(copy)
    expect(rules.copies).toBe(1)
  })

  // The copied hero comes first, then another living one; with nobody there, the copy's own id is
  // the answer. Killing 05 leaves 03 as the only choice until 02 appears.
  test('is talked about by the hero that it copies, if he is there', () => {
    const copy = put(new _FighterBase(), Enemy, { isSixEar: true, id: '02' })
    expect(copy.getGuideHeroes()).toEqual(['02'])
    const [, other] = ['03', '05'].map(id => stand(Player, { id }))
    other!.killLogic()
    expect(copy.getGuideHeroes()).toEqual(['03'])
    stand(Player, { id: '02' })
    expect(copy.getGuideHeroes()).toEqual(['02'])
  })
})
