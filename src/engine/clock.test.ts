import { expect, test } from 'vitest'
import { Component, clock, host, Node, scene, stopTweens, tween } from '#engine'
import { easing } from './ease.ts'
import { play } from './test.ts'

class Watch extends Component {}
const watch = () => {
  const node = new Node('watch')
  node.parent = scene
  return node.add(Watch)
}

test.each<[string, (w: Watch, fn: () => void) => void, number[]]>([
  //                                                                 the frames in which it fires
  ['in no time: the next frame', (w, fn) => w.scheduleOnce(fn, 0), [1]],
  ['after a blink', (w, fn) => w.scheduleOnce(fn, 0.001), [1]],
  ['after a tenth of a second', (w, fn) => w.scheduleOnce(fn, 0.1), [6]],
  ['every 2 frames, 3 times', (w, fn) => w.schedule(fn, 1 / 30, 3), [2, 4, 6]],
  ['at once, then by its own beat', (w, fn) => w.schedule(fn, 0.05, 3, 0), [1, 3, 6]],
  ['more often than there are frames', (w, fn) => w.schedule(fn, 0.001, 4), [1, 2, 3, 4]],
])('a timer %s', async (_, set, expected) => {
  const g = await play()
  const fired: number[] = []
  const before = clock.frame
  set(watch(), () => fired.push(clock.frame - before))
  expect(fired).toEqual([])
  await g.run(0.2)
  expect(fired).toEqual(expected)
})

test('timers fire earliest first, rest with their owner and end with it', async () => {
  const g = await play()
  const w = watch()
  const other = watch()
  const told: string[] = []
  w.scheduleOnce(() => told.push('late'), 0.2)
  w.scheduleOnce(() => {
    told.push('early')
    other.unschedule()
  }, 0.1)
  other.scheduleOnce(() => told.push('never'), 0.15)
  await g.run(0.25, 0.25)
  expect(told).toEqual(['early', 'late'])
  w.scheduleOnce(() => told.push('rested'), 0.1)
  w.node.active = false
  await g.run(1)
  w.node.active = true
  await g.run(0.05)
  expect(told).toHaveLength(2)
  await g.run(0.05)
  expect(told.at(-1)).toBe('rested')
  w.schedule(() => told.push('after its end'), 0)
  w.node.destroy()
  await g.run(1)
  expect(told.at(-1)).toBe('rested')
})

test('a hidden page stands still, only the clocks go on', async () => {
  const g = await play()
  const w = watch()
  const events: string[] = []
  host.onHide(() => events.push('hide'))
  host.onShow(() => events.push('show'))
  w.scheduleOnce(() => events.push('timer'), 1)
  void tween(w.node).to(1, { x: 60 }).start()
  await g.run(0.5)
  const wall = clock.wall()
  await g.hide(3600)
  expect(clock.wall() - wall).toBe(3600_000)
  await g.run(3600, 3600) // a browser may tell the whole hour as one frame
  expect([clock.dt, events.join()]).toEqual([1 / 60, 'hide,show'])
  expect(w.node.x).toBeCloseTo(31)
  await g.run(0.5)
  expect([w.node.x, events.at(-1)]).toEqual([60, 'timer'])
})

test('a chain of tweens keeps its length and hits its ends', async () => {
  const g = await play()
  const node = new Node()
  const steps: number[] = []
  const told: string[] = []
  const chain = tween(node)
    .set({ x: 10 })
    .call(() => told.push('first'))
    .to(0.1, { x: 20, scale: 2 }, 'backOut', k => steps.push(k))
    .wait(0.1)
    .to(0.1, { y: 1 })
    .call(() => told.push(`end ${clock.time.toFixed(3)}`))
    .start()
  expect([node.x, told]).toEqual([10, ['first']])
  await g.run(0.1, 0.07) // frames that fit nowhere
  expect([node.x, node.scale, steps.at(-1)]).toEqual([20, 2, 1])
  expect(Math.max(...steps)).toBeGreaterThan(1)
  await g.run(0.14, 0.07)
  expect(node.y).toBeCloseTo(0.8)
  await g.run(0.07, 0.07)
  expect([node.y, told.at(-1), await chain.done]).toEqual([1, 'end 0.350', true])
})

test('tweens side by side, in rounds, and stopped', async () => {
  const g = await play()
  const box = { a: 0, b: 0, rounds: 0 }
  const friend = { c: 0 }
  const whole = tween(box, 7)
    .join(tween(box).to(0.1, { a: 1 }), tween(friend).to(0.2, { c: 1 }))
    .set({ a: 0 })
    .call(() => box.rounds++)
    .loop()
    .start()
  await g.run(0.4)
  expect(box.rounds).toBe(2)
  stopTweens(friend) // the others go on without it
  friend.c = 0
  await g.run(0.11)
  expect([friend.c, box.rounds]).toEqual([0, 3])
  stopTweens(7)
  const { a } = box
  await g.run(0.5)
  expect([box.a, await whole.done]).toEqual([a, false])

  const node = new Node()
  const orphan = tween(node).to(1, { x: 1 }).start()
  const joined = tween(box)
    .join(tween(node).to(1, { x: 1 }))
    .start()
  node.destroy()
  await g.run(1 / 60)
  expect([await orphan.done, await joined.done]).toEqual([false, true])

  tween(box)
    .call(() => box.rounds++)
    .loop()
    .start() // a round without length: one each frame
  box.rounds = 0
  await g.run(0.1)
  expect(box.rounds).toBe(6)
})

test('every curve begins at 0, ends at 1 and passes the middle halfway', () => {
  const curves = ['quad', 'cubic', 'quart', 'sine', 'circ', 'back', 'bounce'] as const
  for (const curve of curves) {
    const [slow, fast, both] = [easing(`${curve}In`), easing(`${curve}Out`), easing(`${curve}InOut`)]
    expect([slow(0), slow(1), fast(0), fast(1), both(0), both(0.5), both(1)].map(k => k.toFixed(6))).toEqual(
      [0, 1, 0, 1, 0, 0.5, 1].map(k => k.toFixed(6)),
    )
    expect(Math.abs(slow(0.2))).toBeLessThan(0.2)
  }
  expect(Math.max(...[0.5, 0.6, 0.7].map(easing('backOut')))).toBeCloseTo(1.1, 2) // swings a tenth too far
})
