/*
 * Plays a slash in a whole fight and samples it as time runs, to check when it hits, where it
 * points and what a pause does to it. `swing` starts one and returns the component, and the tests
 * then move time on with `game.run`.
 */
import { beforeEach, expect, test } from 'vitest'
import { Mesh, Particles } from '#engine'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import { playFight } from '../../../tests/whole/fight'
import { _EffectParam, type EffectSettings } from './_EffectParam'
import type { _Slash } from './_Slash'

const BLADE = 'Fight/Effects/Hero/YanLiang/YanLiangSlash'

let game: Awaited<ReturnType<typeof playFight>>['game']
beforeEach(async () => {
  ;({ game } = await playFight())
  await kv.res.aLoad(BLADE, 'prefab')
})

/** Swings in 0.4 s from 90°, hits after 0.2 s. */
function swing(settings: Partial<EffectSettings> = {}): _Slash {
  // Filled by the callback, which must have run by the time `showCommonEffectV2` returns.
  let slash!: _Slash
  const look = { prefab: BLADE, component: '_Slash', scaleNodes: ['Root', 'Hit'], angle: 90, slashDuration: 0.4 }
  const callback = (playing: _Slash) => void (slash = playing)
  fight.presentation.showCommonEffectV2(
    _EffectParam.get().reset({ ...look, slashHitDuration: 0.2, callback, ...settings }),
  )
  return slash
}
const turn = ({ rotateNode }: _Slash) => Math.round(rotateNode!.rotY)

// Samples fall at 0.13, 0.23, 0.33 and 0.43 s, clear of the marks at 0.2 and 0.4 s. `seen` keeps
// the last tenth without a hit and the last with some turn left. Double speed halves the swing to
// 0.2 s, but the hit stays at 0.2 s.
test.each([
  [1, [2, 4]],
  [2, [2, 2]],
])('at speed %d it hits and comes to rest after %j tenths of a second', async (speed, expected) => {
  fight.speed = speed
  const slash = swing()
  const seen = [1, 1]
  await game.run(0.03)
  for (let tenth = 2; tenth < 6; tenth++) {
    await game.run(0.1)
    if (!slash.hit) seen[0] = tenth
    if (turn(slash)) seen[1] = tenth
  }
  expect(seen).toEqual(expected)
  await game.run(0.2) // until the last spark has gone
  expect(kv.pool.size(BLADE)).toBe(1)
})

test.each<[direction: 1 | -1, angle: number, hit: number]>([
  [1, 90, 90],
  [-1, -90, -90],
])('towards %d', (direction, angle, hit) => {
  const slash = swing({ direction, size: 2 })
  const sparks = slash.node.find('Hit')!.first(Particles)!
  const { direction: sweep } = slash.node.first(Mesh)!._values
  expect([slash.slashNode!.scaleX, turn(slash), sparks.node.rotY]).toEqual([direction, angle, hit])
  expect([Math.sign(sweep as number), slash.node.find('Root')!.scaleX]).toEqual([direction, 2])
})

// Half way through, about 22 of the 90 degrees are left. A fresh 0.4 s still shows some turn after
// 0.3 s and none after 0.45 s. The pause falls on the moment of the hit, so either value of `hit`
// will do.
test('held in the middle, it takes its whole time again', async () => {
  const slash = swing()
  await game.run(0.2)
  const held = turn(slash)
  fight.pause()
  await game.run(1)
  expect([turn(slash), slash.hit]).toEqual([held, expect.any(Boolean)])
  fight.resume()
  await game.run(0.3)
  expect(turn(slash)).toBeGreaterThan(0)
  await game.run(0.15)
  expect(turn(slash)).toBe(0)
})
