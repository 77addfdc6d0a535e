import { afterEach, beforeEach, expect, test, vi } from 'vitest'
import { Animation, Camera, Node, type Prefab, scene, type Vec3 } from '#engine'
import { jsx } from '#engine/jsx-runtime'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { playFight } from '../../../tests/whole/fight'
import { offer, playFramework } from '../../../tests/whole/framework'
import { LogCameraPos } from './LogCameraPos'
import { DrawSlashPath, LogFirepoint, LogSlashPath } from './slashes'
import { Test } from './Test'
import { BigMap, Test2 } from './tries'
import { DumpUUIDPath, LogPathFromUUID } from './uuids'

let game: Awaited<ReturnType<typeof playFramework>>
let lines: string[]
beforeEach(async () => {
  game = await playFramework()
  listen()
})
function listen(): void {
  lines = []
  for (const way of ['log', 'error'] as const)
    vi.spyOn(kv, way).mockImplementation((...words) => void lines.push(words.join(' ')))
}
afterEach(() => void vi.restoreAllMocks())

/** A node in the scene, with a component that has these settings. */
function place<T extends object>(type: new () => T, settings: Partial<T> = {}, node = new Node()): T {
  const part = Object.assign(node.add(type as any), settings) as T
  node.parent ??= scene
  return part
}
const box = (name: string, more: object = {}, children: unknown[] = []) =>
  jsx('node', { name, ...more, children }) as unknown as Prefab
const mesh = (name: string, more: object) => jsx('mesh', { name, shape: { make: 'box' }, ...more })

test('reads the bodies of fighters from their prefabs', async () => {
  const model = (children: unknown[]) => box('Model', {}, children)
  const sphere = mesh('SphereBox', { x: 1, scaleX: 3, scaleY: 2 })
  offer({
    'Fight/Entity/@bd_whole/Whole': model([box('Collider', { y: 1 }, [sphere]), box('Radius', { scaleX: 0.8 })]),
    'Fight/Entity/@bd_wide/Wide': model([box('Collider', {}, [mesh('Cylinder', {})])]),
    'Fight/Entity/@bd_bare/Bare': model([]),
    'Fight/Entity/@bd_odd/Odd': model([box('Collider', {}, [mesh('Egg', {})])]),
    'Fight/Entity/@bd_air/Air': model([box('Collider', {}, [box('Box')])]),
  })
  place(Test, { models: ['Bare', 'Odd', 'Air', 'Whole', 'Wide'] })
  await game.run(0.5)
  const told = ['no collider', 'no type', 'no mesh'].map(
    (what, i) => `${what} Fight/Entity/${['Bare', 'Odd', 'Air'][i]}`,
  )
  expect(lines.slice(0, 4)).toEqual([...told, 'no radius Fight/Entity/Wide'])
  const [[first], [second]] = JSON.parse(lines[4]!)
  expect(first).toEqual({ name: 'SphereBox', type: 'Box', raidus: 1.5, height: 2, pos: { x: 1, y: 1, z: 0 } })
  expect([second.type, lines[5]]).toEqual(['Cylinder', '[0.4]'])

  lines = []
  place(Test, { models: ['Whole', 'Nobody'] })
  await game.run(0.5)
  expect([lines.length, lines.at(-1)]).toEqual([2, 'load asset failed Fight/Entity/Nobody']) // after the loader's own
})

test('finds that all figures are as thick and high as the table of models says', async () => {
  const { game } = await playFight()
  listen()
  const { models } = place(Test)
  await game.until(() => lines.length >= 2, 5)
  const { model } = gb.Database
  const rows = models.map(name => model.getTable().find(({ prefab }) => prefab === `Fight/Entity/${name}`)!)
  const [bodies, radii] = lines.map(line => JSON.parse(line))
  const measured = bodies.map(([{ raidus, height }]: [{ raidus: number; height: number }]) => [raidus, height])
  expect(measured).toEqual(rows.map(({ colliders }) => [colliders[0]!.raidus, colliders[0]!.height]))
  expect(radii).toEqual(rows.map(({ radius }) => radius))
})

/** Its hand moves one metre a second while it strikes. */
function fighter() {
  const player = new Node('Player')
  const firePoint = new Node('FirePoint')
  firePoint.parent = player
  player.parent = scene
  player.add(Animation).clips = {
    Attack: { length: 1, tracks: { 'FirePoint.x': [[0, 0], [1, 1]] } }, // biome-ignore format: a short one
  }
  return { player, firePoint, sphere: new Node('Sphere'), animation: 'Attack' }
}

test('records the way of a weapon', async () => {
  const setting = fighter()
  setting.sphere.parent = scene
  place(LogSlashPath, { ...setting, time: 0.2, timeEnd: 0.6, speed: 0.5 })
  await game.run(2.15)
  expect(lines).toEqual([])
  await game.run(0.1)
  const points: Vec3[] = JSON.parse(lines[0]!)
  expect(points.length / 60).toBeCloseTo(0.8, 1)
  expect([points[0]!.x, points.at(-1)!.x, setting.sphere.x]).toEqual([0.2, 0.6, 0.6].map(x => expect.closeTo(x, 1)))

  place(LogFirepoint, { ...fighter(), time: 0.5 })
  await game.run(1)
  expect(JSON.parse(lines.at(-1)!).x).toBeCloseTo(0.5, 1)
})

test('draws a recorded slash', () => {
  const template = new Node('Point')
  template.parent = scene
  const drawing = place(DrawSlashPath, { template })
  drawing.flush = true
  const drawn = scene.children.filter(({ name }) => /^\d+$/.test(name))
  expect([drawn.length, drawn[55]!.name, drawing.flush]).toEqual([56, '55', false])
  expect(new Set(drawn.map(({ pos }) => JSON.stringify(pos))).size).toBe(8)
})

test('moves the fight camera until ground and layout agree, and measures the grid', async () => {
  const canvas = scene.find('Canvas/View')!
  const at = (x: number, y: number) => {
    const node = new Node()
    node.parent = canvas
    node.setPos(x, y)
    return node
  }
  const origin3D = new Node()
  origin3D.parent = scene
  const camera = scene.find('Camera/MainCamera')!.get(Camera)!
  const uiCamera = new Node('Camera').add(Camera)
  uiCamera.node.parent = canvas
  const rig = camera.node.parent!
  const start = kv.util.objectTo2D(origin3D, camera, canvas)
  const setting = { camera, uiCamera, origin3D, anchor2D: at(0, start.y - 60), center: at(0, 0) }
  place(LogCameraPos, { ...setting, hGrid: at(24, 0), vGrid: at(0, 24) })
  await game.run(1.1)
  const measured = (name: string) =>
    Number(
      lines
        .find(line => line.startsWith(name))!
        .split(' ')
        .at(-1),
    )
  expect([measured('Grid X'), measured('Grid Z')]).toEqual([expect.closeTo(0.467766, 4), expect.closeTo(0.661521, 4)])
  await game.run(5)
  expect(JSON.parse(lines.at(-1)!)).toEqual(rig.pos)
  expect(Math.abs(kv.util.objectTo2D(origin3D, camera, canvas).y - start.y + 60)).toBeLessThan(1)
})

test('finds the assets behind downloaded files', async () => {
  const written: string[] = []
  const editor = {
    project: '/game',
    request: async () => [
      { uuid: 'a1', path: 'db://assets/Gold' },
      { uuid: 'b2', path: 'db://assets/Click' },
    ],
    write: (...file: string[]) => void written.push(...file),
  }
  await place(DumpUUIDPath).dumpUUIDs(editor)
  expect(written[0]).toBe('/game/assets/Tool/uuids.txt')
  const request = (file: string) => `  curl "https://game/files/${file}" ^`
  const log = ['b2.mp3', 'a1.png', 'a1.png', 'c3.wav', 'a1.json'].map(request).join('\n')
  vi.spyOn(kv.res, 'aLoad').mockImplementation(async path => (path === 'log' ? log : written[1]) as never)
  lines = []
  place(LogPathFromUUID, { urls: 'log', uuids: 'Tool/uuids' })
  await game.run(0.1)
  expect(lines).toEqual(['c3 not in path', 'db://assets/Click.mp3\ndb://assets/Gold.png'])
})

test('flies along a curve, and knows the tiles of a slanting map', async () => {
  const { node } = place(Test2)
  await game.run(0.6)
  expect(node.pos).toEqual({ x: 200, y: 0, z: 0 })
  expect(place(BigMap).getTile({ x: -130, y: 310 })).toMatchObject({ row: 2, column: 1, y: 160 })
})
