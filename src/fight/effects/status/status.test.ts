import { beforeEach, expect, test } from 'vitest'
import { Node, Particles } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { playFight } from '../../../../tests/whole/fight'
import type { _EffectBase, Settings } from './_EffectBase'
import './kept'
import './moments'

let game: Awaited<ReturnType<typeof playFight>>['game']
beforeEach(async () => {
  ;({ game } = await playFight())
})

async function show(path: string, component: string, settings: Settings = {}): Promise<_EffectBase> {
  await kv.res.aLoad(`Fight/Effects/${path}`, 'prefab')
  return new Promise(done => fight.presentation.showCommonEffect(`Fight/Effects/${path}`, component, settings, done))
}
const isBack = (path: string) => kv.pool.size(`Fight/Effects/${path}`) > 0

test('fire goes out slowly; who burns again burns with another one', async () => {
  const fire = await show('Buff/Burn', 'BurnEffect', {
    size: 2,
    follow: true,
    targetEntity: { x: 1, y: 0, z: 2 } as never,
  })
  await game.run(5)
  fight.pause() // it burns on
  expect([fire.recycled, fire.node.pos]).toEqual([false, { x: 1, y: 0, z: 2 }])
  fire.stopAndRecycle()
  await game.run(2.4)
  const other = await show('Buff/Burn', 'BurnEffect', { size: 1 })
  expect([isBack('Buff/Burn'), other === fire]).toEqual([false, false])
  const [large, small] = [fire, other].map(({ node }) => node.find('Fire')!.get(Particles)!.startSizeX.constantMax)
  expect(large).toBeCloseTo(2 * small!)
  await game.run(0.2)
  expect(isBack('Buff/Burn')).toBe(true)
})

test('the ice breaks at once', async () => {
  const ice = await show('Buff/Freeze', 'FreezeEffect', { size: 1.5 })
  const spikes = ice.node.find('Ice')!
  expect([spikes.active, spikes.scaleX]).toEqual([true, 1.5])
  ice.stopAndRecycle()
  expect(spikes.active).toBe(false)
})

test.each<[string, string, Settings, seconds: number]>([
  ['Common/UltimateSummon', 'UltimateSummon', { grade: 'purple' }, 1],
  ['Common/CommonPath', 'CommonPath', { color: '#AEDEFF', to: { x: 0, y: 0, z: -3 }, duration: 0.3 }, 1.8],
  ['Hero/HuangGai/HuangGaiSlash', 'HuangGaiSlash', { ratio: 2 }, 0.1],
])('%s ends by itself', async (path, component, settings, seconds) => {
  fight.speed = 2
  await show(path, component, settings)
  await game.run(seconds - 0.05)
  expect(isBack(path)).toBe(false)
  await game.run(0.15)
  expect(isBack(path)).toBe(true)
})

test('the road grows dark once for two ultimates, and again for the next', async () => {
  const isDark = async () => {
    const { node } = await show('Common/UltimateSummon', 'UltimateSummon', { grade: 'blue' })
    return node.find('Ground/Night')!.active
  }
  expect([await isDark(), await isDark()]).toEqual([true, false])
  await game.run(1.1)
  expect([await isDark(), await isDark()]).toEqual([true, false])
})

test('all are gone with the fight, but what the interface shows', async () => {
  const parent = new Node('Key')
  parent.parent = fight.presentation.uiEffect
  const stars = new Promise<_EffectBase>(done =>
    fight.presentation.showCommonUIEffect('Fight/UI/Effect/StarBurst', 'StarBurst', { parent, scale: 2 }, done),
  )
  const kept = [await show('Buff/Poison', 'PoisonEffect', { size: 1 }), await show('Buff/Stun', 'StunEffect')]
  await game.run(0.1)
  void fight.end(false, true, false)
  expect(kept.map(({ recycled }) => recycled)).toEqual([true, true])
  expect([parent.children.length, (await stars).node.scaleX]).toEqual([1, 2])
  await game.run(1.6)
  expect(parent.children).toHaveLength(0)
})
