import { beforeEach, describe, expect, test } from 'vitest'
import { Node, Particles } from '#engine'
import { fight } from '#fight/runtime/current'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { EffectCycleType, EffectSimulationType } from '#game/constants'
import { playFight } from '../../../tests/whole/fight'
import { offer } from '../../../tests/whole/framework'
import { _Effect } from './_Effect'
import { _EffectParam, type EffectSettings } from './_EffectParam'
import { glow } from './fixture/glow'

const { Loop, LoopWithDuration } = EffectCycleType
const { ByFightSpeed } = EffectSimulationType
const GLOW = 'Fight/Effects/Test/Glow'

let game: Awaited<ReturnType<typeof playFight>>['game']
beforeEach(async () => {
  ;({ game } = await playFight())
  offer({ [GLOW]: glow })
  await kv.res.aLoad(GLOW, 'prefab')
})

function play(settings: Partial<EffectSettings> = {}): _Effect {
  let playing!: _Effect
  const callback = (effect: _Effect) => void (playing = effect)
  fight.presentation.showCommonEffectV2(_EffectParam.get().reset({ prefab: GLOW, callback, ...settings }))
  return playing
}
const isBack = () => kv.pool.size(GLOW) === 1

/** Tenths of a second until its node is back in its pool. */
async function tenths(settings: Partial<EffectSettings>, then: (effect: _Effect) => void = () => {}): Promise<number> {
  then(play(settings))
  let passed = 0
  for (; !isBack() && passed < 50; passed++) await game.run(0.1)
  return passed
}

test.each<[string, tenths: number, speed: number, Partial<EffectSettings>]>([
  ['once, as long as its last particle lives', 4, 1, {}],
  ['once, at its own pace in a fast fight', 4, 2, {}],
  ['once, at the pace of the fight', 2, 2, { simulation: ByFightSpeed }],
  ['once, when a part of it keeps its own pace', 4, 2, { simulation: ByFightSpeed, ignoreSimulationNodes: ['Dust'] }],
  ['once, without counting what stops at once', 3, 1, { instantStopNodes: ['Dust'] }],
  ['once, until the last of its clips', 8, 1, { detailAnimations: [{ delay: 0.6, node: 'Ball', name: 'Spin' }] }],
  ['for a time, and fades', 14, 1, { cycle: LoopWithDuration, duration: 1 }],
])('plays %s', async (_, expected, speed, settings) => {
  fight.speed = speed
  const passed = await tenths(settings)
  expect(Math.abs(passed - expected)).toBeLessThanOrEqual(1)
})

test('plays on until it is stopped, goes on a little, and fades', async () => {
  const effect = play({ cycle: Loop })
  await game.run(5)
  expect([isBack(), effect.particles[0]!.loop]).toEqual([false, true])
  void effect.recycle(0.5)
  void effect.recycle()
  await game.run(0.8)
  expect(isBack()).toBe(false)
  await game.run(0.2)
  expect([isBack(), kv.pool.size(GLOW)]).toEqual([true, 1])
})

test('stands still with the fight, and takes up its new speed', async () => {
  const effect = play({ simulation: ByFightSpeed, custom: { speedRatio: 2 } })
  const loud = play({ custom: { noPause: true } })
  const speeds = () => [effect, loud].map(({ particles }) => particles[0]!.simulationSpeed)
  expect(speeds()).toEqual([2, 1])
  fight.pause()
  await game.run(2)
  expect([speeds(), kv.pool.size(GLOW)]).toEqual([[0, 1], 0])
  fight.speed = 1.5
  fight.resume()
  expect(speeds()).toEqual([3, 1])
  await game.run(0.5)
  expect(kv.pool.size(GLOW)).toBe(2)
})

test('is as large as asked, whatever sizes its node had before', async () => {
  const sizes = ({ node }: _Effect) => {
    const dust = node.find('Dust')!
    const { constantMin, constantMax } = dust.get(Particles)!.startSizeX
    return [
      dust.x,
      constantMin,
      constantMax,
      node.find('Ball')!.scaleX,
      node.find('Sparks-High')!.get(Particles)!.startSpeed.constant,
    ]
  }
  for (const size of [2, 3, 1]) {
    const effect = play({ size })
    expect(sizes(effect)).toEqual([2 * size, 0.5 * size, size, size, 3 * size])
    if (size === 3) effect.warm(_EffectParam.get().reset({ prefab: GLOW }), null)
    await game.run(1)
  }
})

test('weak phones do without some of it', async () => {
  kv.config.performance = Performance.Low
  const effect = play()
  expect(effect.highNodes.map(node => node.active)).toEqual([false])
  await game.run(1)
  kv.config.performance = Performance.High
  expect(play().highNodes.map(node => node.active)).toEqual([true])
})

test('one that is over before it begins stays dark', async () => {
  const effect = play({ cycle: Loop, custom: { delay: true } })
  const begun = effect.particles[0]!._plays
  void effect.recycle()
  await game.run(0.3)
  expect(effect.particles[0]!._plays).toBe(begun)
})

test('follows a node, or who stood there when the node is gone', async () => {
  const target = new Node('Target')
  target.parent = fight.presentation.fightArea
  target.setPos(1, 0, 2)
  const targetEntity = { x: 5, y: 0, z: 6 } as never
  const effect = play({ cycle: Loop, follow: true, target, targetEntity, offset: { x: 0, y: 1, z: 0 } })
  await game.run(0.1)
  expect(effect.node.pos).toEqual({ x: 1, y: 1, z: 2 })
  target.destroy()
  await game.run(0.1)
  expect(effect.node.pos).toEqual({ x: 5, y: 1, z: 6 })
})

describe('when the fight ends', () => {
  test('it is gone at once, and whoever heard of it hears of its end', async () => {
    const effect = play({ cycle: Loop })
    let ends = 0
    effect.onRecycle = () => ends++
    void fight.end(false, true, false)
    expect([isBack(), ends]).toEqual([true, 1])
  })

  test('the picture of an entity goes back once, by its entity', async () => {
    const node = (await kv.pool.aGet(GLOW))!
    node.parent = fight.presentation.fightArea
    const effect = node.get(_Effect)!
    effect.execute(_EffectParam.get().reset({ prefab: GLOW, cycle: Loop }), null, true)
    void fight.end(false, true, false)
    expect([isBack(), node.find('Ball')!.active]).toEqual([false, false])
    await effect.stop() // nothing is left to fade
    kv.pool.put(node)
    expect(kv.pool.size(GLOW)).toBe(1)
  })
})
