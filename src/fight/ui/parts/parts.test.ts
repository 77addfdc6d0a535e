import { beforeEach, expect, test, vi } from 'vitest'
import { Label, type Node } from '#engine'
import { kv } from '#framework/kv'
import { playFight } from '../../../../tests/whole/fight'
import { AlarmView } from './AlarmView'
import { FightEvent } from './FightEvent'
import { FightLoadingView } from './FightLoadingView'

let stage: Awaited<ReturnType<typeof playFight>>
beforeEach(async () => {
  stage = await playFight()
})

test('the cover that fades comes back whole when the next load begins', async () => {
  const { game } = stage
  const view = (await game.open('Fight/UI/Views/FightLoadingView', 'Canvas/Loading')).need(FightLoadingView)
  await view.show()
  view.setProgress(0.996)
  expect(view.node.find('Progress')!.get(Label)!.text).toBe('100%')
  void view.hideInTime()
  await game.run(0.3)
  expect(view.node.opacity).toBeLessThan(150)
  await view.show()
  await game.run(1)
  const { active, opacity } = view.node
  expect([active, opacity, view.node.find('Progress')!.get(Label)!.text]).toEqual([true, 255, '0%'])
  await Promise.all([view.hideInTime(), game.run(0.6)])
  expect(view.node.active).toBe(false)
})

test.each([
  [false, 1.9, true],
  [false, 2.1, false],
  [true, 0.02, false], // nobody can be warned who only walks on
])('an alarm, the fight held: %s, after %d s shows: %s', async (held, seconds, shows) => {
  const view = (await stage.game.open('Fight/UI/Views/AlarmView', 'Canvas/View')).need(AlarmView)
  vi.spyOn(stage.fight.logic, 'isLogicPause').mockReturnValue(held)
  await view.show()
  await stage.game.run(seconds)
  expect(view.node.active).toBe(shows)
})

test('a guest drops onto the field, and goes back to the pool', async () => {
  const path = 'Fight/UI/Parts/BonusCharacter'
  const { game } = stage
  const node = (await kv.pool.aGet(path))!
  node.parent = stage.fight.view!.hud
  const guest = node.need(FightEvent)
  const place = (name: string): Node => node.find(name)!
  await guest.show()
  expect([place('Character').y, place('Shadow').scale]).toEqual([500, 0])
  await game.run(0.35)
  expect([place('Character').y, place('Shadow').scale]).toEqual([0, 1])
  await Promise.all([guest.hide(), game.run(0.4)])
  expect([node.parent, kv.pool.size(path)]).toEqual([null, 1])
})
