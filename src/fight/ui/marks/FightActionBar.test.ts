import { beforeEach, expect, test } from 'vitest'
import { Sprite } from '#engine'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { playFramework } from '../../../../tests/whole/framework'
import { FightActionBar } from './FightActionBar'

const FRAME = 1 / 60
let game: Awaited<ReturnType<typeof playFramework>>
let bar: FightActionBar
beforeEach(async () => {
  game = await playFramework()
  bar = (await game.open('Fight/UI/Parts/PlayerHp', 'Canvas/View')).add(FightActionBar)
})
const fills = () => ['Bar', 'Reduce'].map(name => bar.node.find(name)!.get(Sprite)!.fill)

test('a loss shows at once and drains from the layer below: a full bar in half a second', async () => {
  void bar.show(100, 100, null, true)
  bar.updateHp(20, 100)
  expect(fills()).toEqual([0.2, 1])
  await game.run(0.2)
  expect(fills()).toEqual([0.2, expect.closeTo(0.6)])
  await game.run(0.3)
  expect(fills()).toEqual([0.2, 0.2])
})

test('a gain rolls in: ten frames from nothing, one frame later on', async () => {
  void bar.show(80, 100)
  expect(fills()).toEqual([0, 0])
  await game.run(5 * FRAME)
  expect(fills()).toEqual([expect.closeTo(0.4), expect.closeTo(0.4)])
  await game.run(5 * FRAME)
  expect(fills()).toEqual([0.8, 0.8])
  bar.updateHp(10, 100)
  bar.updateHp(50, 100)
  expect(fills()).toEqual([0.1, 0.8])
  await game.run(FRAME)
  expect(fills()).toEqual([0.5, 0.5])
})

test('weak phones see neither roll nor drain', () => {
  void bar.show(0, 100)
  kv.config.performance = Performance.Low
  kv.event.emit(kv.event.PERFORMANCE_CHANGED)
  void bar.show(80, 100)
  expect(fills()).toEqual([0.8, 0.8])
  bar.updateHp(10, 100)
  expect(fills()).toEqual([0.1, 0.1])
})
