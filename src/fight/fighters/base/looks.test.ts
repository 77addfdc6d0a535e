/*
 * Checks what a fighter shows on the field: clip speed, rings, the frozen pose and the bar of hit
 * points. An enemy with a loaded visual is made ready before each test, and the state of its clips
 * and nodes is read directly after time has run.
 */
import { beforeEach, expect, test } from 'vitest'
import { Mesh, Node } from '#engine'
import { Buff } from '#fight/runtime/combat/Buff'
import { BuffType, EntityType, PosType } from '#fight/runtime/enums'
import type { Hud } from '#fight/ui/marks/Hud'
import { kv } from '#framework/kv'
import { playFight } from '../../../../tests/whole/fight'
import { put } from '../../../../tests/whole/fighter'
import { _FighterBase } from '../_FighterBase'

let stage: Awaited<ReturnType<typeof playFight>>
let fighter: _FighterBase
beforeEach(async () => {
  stage = await playFight()
  fighter = put(new _FighterBase(), EntityType.Enemy, { prefab: 'Fight/Entity/XiaoKuLou' })
  // Keeps the fighter from acting by itself, which could switch the clip that a test is watching.
  fighter.behavior = false
  await stage.game.until(() => !!fighter.visual, 5)
})

// The clip's own 1.5 times the fight's 2 gives 3. Asking again for the running clip changes
// neither its time nor its speed, so the 5 is ignored; back at fight speed 1, it is 1.5. Only the
// third argument of switchAnim starts the clip over.
test('clips run at the speed of the fight, and on when they are asked for again', async () => {
  const clip = () => fighter.animation!.state('Attack')!
  stage.fight.changeSpeed(2)
  fighter.attack(1.5)
  await stage.game.run(0.1)
  const { time } = clip()
  fighter.attack(5)
  expect([clip().speed, clip().time, time > 0]).toEqual([3, time, true])
  stage.fight.changeSpeed(1)
  expect(clip().speed).toBe(1.5)
  fighter.switchAnim('Attack', 1, true)
  expect(clip().time).toBe(0)
})

test('the player’s own stand on rings, until they leave the field', async () => {
  const prefab = 'Fight/Entity/XiaoKuLou'
  const lord = put(new _FighterBase(), EntityType.Player, { prefab, posType: PosType.Lord })
  const hero = put(new _FighterBase(), EntityType.Player, { prefab })
  await stage.game.until(() => !!lord.visual && !!hero.visual, 5)
  const ringOf = (node: Node) => node.find('HitRoot/Shadow/Ring')!
  // The ring nodes are kept from the start, so they can still be looked at once the lord gives up
  // his visual.
  const rings = [lord, hero, fighter].map(({ visual }) => ringOf(visual!))
  const look = () => rings.map(ring => ring.active && ring.get(Mesh)!._values.mainColor)
  expect(look()).toEqual([0xffd23f, 0x3fe0c0, false])
  void lord.kill()
  await stage.game.run(0.1)
  expect(look()).toEqual([false, 0x3fe0c0, false])
})

test('a frozen fighter holds its pose, also when the fight goes on', async () => {
  fighter.moving()
  fighter.freeze(new Buff({ type: BuffType.Freeze, duration: 500 }))
  stage.fight.pause()
  stage.fight.resume()
  const { time } = fighter.animation!.state('Walk')!
  await stage.game.run(0.2)
  expect(fighter.animation!.state('Walk')!.time).toBe(time)
  await stage.game.run(0.6)
  expect(fighter.animation!.state('Walk')!.time).toBeGreaterThan(time)
})

test('the bar comes once, however often it is asked for, and not to the dead', () => {
  const arrivals: (() => void)[] = []
  const hud = () => ({ updateHp() {}, show() {}, recycleHpBar() {} }) as unknown as Hud
  // Holds each delivery back until the test asks for it, so both calls of updateHp are made while
  // no bar has arrived.
  kv.pool.get = (_path, done) => {
    const node = new Node('Hud')
    node.need = hud as never
    arrivals.push(() => done(node))
  }
  fighter.updateHp()
  fighter.updateHp()
  for (const arrive of arrivals) arrive()
  const { children } = stage.fight.view!.hud
  expect(children.length).toBe(1)
  // With hud cleared, the bar would seem to be missing again, so only the death can turn the late
  // delivery away.
  fighter.hud = null
  fighter.killLogic()
  arrivals[0]!()
  expect([children.length, fighter.hud]).toEqual([1, null])
})
