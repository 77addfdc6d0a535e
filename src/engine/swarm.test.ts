import { expect, test } from 'vitest'
import { Node, Particles, range, scene } from '#engine'
import { At, ROOM, Swarm } from './swarm.ts'
import { play } from './test.ts'

const HERE = [1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0]

/** A system that is moved by hand, as the renderer would. */
function swarm(settings: Partial<Particles>) {
  const system = new Node().add(Particles)
  Object.assign(system, settings)
  const living = new Swarm(system)
  const run = (seconds: number, place = HERE, step = 0.05) => {
    for (let i = Math.round(seconds / step); i > 0; i--) living.step(step, place)
    return living.count
  }
  const value = (particle: number, at: number) => living.rows[particle * ROOM + at]!
  return { system, living, run, value }
}

test.each<[what: string, settings: Partial<Particles>, counts: [seconds: number, living: number][]]>([
  [
    'as many as its rate says, until its time is over',
    { rate: range(20), startLifetime: range(9) },
    [
      [0.5, 10],
      [2, 20],
    ],
  ],
  [
    'a loop bears and loses as many',
    { loop: true, rate: range(20), startLifetime: range(0.5) },
    [
      [3, 10],
      [1, 10],
    ],
  ],
  [
    'a burst',
    { duration: 0.05, rate: range(600), startLifetime: range(1) },
    [
      [0.05, 30],
      [0.9, 30],
      [0.1, 0],
    ],
  ],
  [
    'none before the delay is over',
    { startDelay: range(0.5), rate: range(20), startLifetime: range(9) },
    [
      [0.5, 0],
      [0.5, 10],
    ],
  ],
  ['twice as fast', { simulationSpeed: 2, rate: range(20), startLifetime: range(9) }, [[0.25, 10]]],
  ['frozen', { simulationSpeed: 0 }, [[1, 0]]],
  [
    'more towards the end',
    {
      rate: {
        ...range(1),
        mode: 'curve',
        multiplier: 40,
        curve: [
          [0, 0],
          [1, 1],
        ],
      },
      startLifetime: range(9),
    },
    [
      [0.5, 5],
      [0.5, 20],
    ],
  ],
])('%s', (_, settings, counts) => {
  const { system, run } = swarm(settings)
  system.play()
  for (const [seconds, living] of counts) expect(run(seconds)).toBe(living)
})

test('stopping lets the living ones end, clearing removes them, playing begins anew', () => {
  const { system, run } = swarm({ loop: true, rate: range(20), startLifetime: range(1) })
  system.play()
  run(0.5)
  system.stop()
  expect(run(0.4)).toBe(10)
  expect(run(0.7)).toBe(0)
  system.play()
  expect(run(0.5)).toBe(10)
  system.clear()
  expect(run(0.05)).toBe(1)
})

test('gravity pulls down, however the node is turned', () => {
  const turned = [0, -1, 0, 0, 1, 0, 0, 0, 0, 0, 1, 0] // a quarter round z: its x axis points up
  const { system, run, value } = swarm({
    duration: 0.01,
    rate: range(100),
    gravityModifier: range(1),
    startSpeed: range(0),
  })
  system.play()
  run(0.5, turned)
  expect(value(0, At.X)).toBeLessThan(-0.8)
  expect(value(0, At.Y)).toBeCloseTo(0)
})

test('those that stay behind are strewn along the way of the node', () => {
  const { system, living, value } = swarm({
    local: false,
    rate: range(100),
    startLifetime: range(9),
    startSpeed: range(0),
  })
  system.play()
  const at = (x: number) => HERE.map((v, i) => (i === 3 ? x : v))
  living.step(0.05, at(0))
  living.step(0.05, at(10))
  const places = Array.from({ length: living.count }, (_, i) => value(i, At.X)).sort((a, b) => a - b)
  expect(places).toEqual([0, 0, 0, 0, 0, 2, 4, 6, 8, 10].map(x => expect.closeTo(x)))
})

test('a hidden system loses its living ones and begins again when shown', async () => {
  await play()
  const node = new Node()
  const system = node.add(Particles)
  Object.assign(system, { loop: true, rate: range(20), startLifetime: range(5) })
  const living = new Swarm(system)
  const turn = () => living.step(0.5, HERE)
  node.parent = scene
  turn()
  expect(living.count).toBe(10)
  node.active = false
  node.active = true
  turn()
  expect(living.count).toBe(10)
})

test('a steady swarm keeps its rows', () => {
  const { system, living, run } = swarm({ loop: true, rate: range(200), startLifetime: range(0.5) })
  system.play()
  run(2)
  const { rows } = living
  run(20)
  expect(living.rows).toBe(rows)
})
