/*
 * Runs the figure inside a whole fight and checks both of its modes: arriving and handing over to
 * a fighter, and fleeing with or without the guide. Each test gets a fresh stage, a bare node as
 * the figure's prefab and a list that records effects instead of showing them. Time passes just
 * through stage.game.run(), so the durations are computed from the same settings that the figure
 * reads.
 */
import { beforeEach, expect, test, vi } from 'vitest'
import type { Prefab } from '#engine'
import { jsx } from '#engine/jsx-runtime'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { kv } from '#framework/kv'
import { UnlockSystemType } from '#game/constants'
import { gb } from '#game/gb'
import { playFight } from '../../../../tests/whole/fight'
import { offer } from '../../../../tests/whole/framework'
import './SixEar'

/**
 * The pool's name for the prefab offered below, without the folder and the @ mark.
 */
const POOL = 'bd_liuer/LiuEr'
/**
 * Holds just what the figure and showSixEar() read from a fighter; bodyScale 2 is the size it
 * should grow to.
 */
const fighter = { x: 1, z: -10, bodyScale: 2, onSixEarEnd: vi.fn() }

let stage: Awaited<ReturnType<typeof playFight>>
let effects: string[] = []
beforeEach(async () => {
  stage = await playFight()
  // A node without animations or particles, so the tests depend on timing and position alone.
  offer({ 'Fight/Entity/@bd_liuer/LiuEr': jsx('node', { name: 'LiuEr' }) as Prefab })
  fighter.onSixEarEnd.mockReset()
  effects = []
  stage.fight.presentation.showCommonEffectV2 = ({ prefab }) => void effects.push(prefab.split('/').at(-1)!)
})
const show = async (mode: 0 | 1) => {
  stage.fight.presentation.showSixEar(fighter as unknown as _FighterBase, mode)
  // One frame lets the pool deliver the figure before it is looked up.
  await stage.game.run(1 / 60)
  return stage.fight.presentation.fightArea.find('LiuEr')!
}
const seconds = () => {
  const settings = gb.Database.fight_config
  const [fall, grow, light] = [
    settings.getSixEarsEnterTime(),
    settings.getSixEarsScaleTime(),
    settings.getSixEarsLightTime(),
  ]
  // Milliseconds to seconds. The light counts half because the figure hands over halfway through
  // it.
  return (fall + grow + light / 2) / 1000
}

test('it falls, grows to the fighter’s size, and hands over', async () => {
  const figure = await show(0)
  // Just short of the handover: landed and full-grown, but the fighter hasn't been called.
  await stage.game.run(seconds() - 0.1)
  expect([figure.y, figure.scale, fighter.onSixEarEnd.mock.calls.length]).toEqual([0, 2, 0])
  await stage.game.run(0.3)
  expect(effects).toEqual(['GroundSmoke', 'BecomeHeroRing', 'BecomeHero'])
  expect([fighter.onSixEarEnd.mock.calls.length, kv.pool.size(POOL)]).toEqual([1, 1])
})

test('its growth stands still in a pause and follows the speed', async () => {
  const figure = await show(0)
  // Just after landing, while it still waits to grow, so a pause must leave it at its small size
  // of 1.25.
  await stage.game.run(gb.Database.fight_config.getSixEarsEnterTime() / 1000 + 0.05)
  stage.fight.pause()
  await stage.game.run(seconds())
  expect(figure.scale).toBe(1.25)
  stage.fight.resume()
  stage.fight.changeSpeed(2)
  await stage.game.run(seconds() / 2)
  expect(fighter.onSixEarEnd).toHaveBeenCalled()
})

test('a fight that ends puts it away for good', async () => {
  await show(0)
  void stage.fight.end(false, true, false)
  expect(kv.pool.size(POOL)).toBe(1)
  await stage.game.run(seconds() + 0.5)
  // Still one node in the pool and no handover: the steps left over from the show neither put it
  // back again nor call the fighter.
  expect([kv.pool.size(POOL), fighter.onSixEarEnd.mock.calls.length]).toEqual([1, 0])
})

test.each([
  ['told what it was', (goOn: () => void) => goOn(), {}],
  ['told nothing, when the guide can’t be shown', () => {}, null],
])('beaten the first time, the player is %s, and it runs', async (_, tapped, guide) => {
  const { game, fight } = stage
  const pause = vi.spyOn(fight, 'pause')
  const showNewbieAt3DPos = (...args: unknown[]) => {
    // The sixth argument is the callback for the player's tap.
    tapped(args[5] as () => void)
    return Promise.resolve(guide)
  }
  gb.NewbieHelper = { ...gb.NewbieHelper, showNewbieAt3DPos, hideNewbie: () => {} } as typeof gb.NewbieHelper
  await show(1)
  // Paused once and already running again, through the tap in one case and the null guide in the
  // other.
  expect([pause.mock.calls.length, fight.pausing]).toEqual([1, false])
  await game.run(8)
  expect(kv.pool.size(POOL)).toBe(1)
})

test('later ones run at once', async () => {
  gb.memory.misc!.unlock_sys = [UnlockSystemType.LIUERDEAD]
  const figure = await show(1)
  const { z } = figure
  await stage.game.run(0.2)
  expect([stage.fight.pausing, figure.z < z]).toEqual([false, true])
})
