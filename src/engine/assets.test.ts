import { beforeEach, expect, test } from 'vitest'
import { assets, provide } from '#engine'
import { jsx } from './jsx-runtime.ts'
import { play } from './test.ts'

let codeRuns = 0
const file = (path: string) => ({ kind: 'frame' as const, url: `/${path}.svg`, w: 40, h: 20 })
const prefab = (frame: string) => async () => ({ default: jsx('sprite', { name: frame, frame }) })
provide({
  prefabs: {
    './prefabs/Test/Panel.tsx': prefab('Test/panel/spriteFrame'),
    './prefabs/Test/Deep/@bd_wolf/Wolf.tsx': prefab(''),
  },
  code: {
    bd_wolf: async () => {
      codeRuns++
    },
  },
  files: {
    'Test/panel': file('Test/panel'),
    'Test/Deep/@bd_wolf/fur': file('fur'),
    package: { kind: 'json', url: '/package.json' },
  },
})

let told: unknown[] = []
const tell = (name: string) => (asset: unknown, error?: Error) =>
  void told.push(`${name} ${error ? 'failed' : !!asset}`)
beforeEach(() => {
  told = []
})

test('an answer comes inside the call when it is there, else between frames, and once', async () => {
  const g = await play()
  const progress: number[][] = []
  assets.load('prefab', 'Test/Panel', tell('a'), (...p) => progress.push(p))
  assets.load('prefab', '/Test/Panel', tell('b'))
  expect([told, assets.get('prefab', 'Test/Panel')]).toEqual([[], null])
  await g.run(1 / 60)
  expect([told, progress]).toEqual([
    ['a true', 'b true'],
    [
      [1, 2],
      [2, 2],
    ],
  ])
  assets.load('prefab', 'Test/Panel', tell('c'))
  expect(told).toHaveLength(3)
  // its picture came along
  expect(assets.get('frame', '/Test/panel/spriteFrame')).toMatchObject({ w: 40, h: 20 })
  assets.load('json', 'package', asset => told.push((asset as { name: string }).name))
  await g.run(1 / 60)
  expect(told.at(-1)).toBe('lane-defence')
})

test('late, missing and broken ones answer too, and may be tried again', async () => {
  const g = await play()
  g.late('Test/panel', 1)
  g.broken('Test/Panel')
  assets.load('prefab', 'Test/Panel', tell('broken'))
  assets.load('prefab', 'Test/Nowhere', tell('missing'))
  assets.load('frame', 'Test/panel', tell('late'))
  await g.run(0.9)
  expect(told.sort()).toEqual(['broken failed', 'missing failed'])
  await g.run(0.2)
  expect(told.at(-1)).toBe('late true')
  g.late('Test/Panel', 0.5)
  assets.load('prefab', 'Test/Panel', tell('again'))
  await g.run(0.6)
  expect(told.at(-1)).toBe('again true')
  assets.free('prefab', 'Test/Panel')
  expect(assets.get('prefab', 'Test/Panel')).toBe(null)
})

test('a bundle opens with its first asset and takes all along when it closes', async () => {
  const g = await play()
  expect(assets.list('frame', '@bd_wolf')).toEqual(['@bd_wolf/fur'])
  assets.load('prefab', '@bd_wolf/Wolf', tell('wolf'))
  assets.load('frame', 'Test/Deep/@bd_wolf/fur', tell('fur'))
  assets.open('bd_wolf', ok => told.push(ok))
  assets.open('bd_nobody', ok => told.push(ok))
  await g.run(1 / 60)
  expect([told.sort(), codeRuns, assets.isOpen('bd_wolf')]).toEqual([[false, 'fur true', true, 'wolf true'], 1, true])
  assets.open('bd_wolf', () => told.push('at once'))
  expect(told).toHaveLength(5)
  assets.close('bd_wolf')
  expect([assets.get('frame', '@bd_wolf/fur'), assets.isOpen('bd_wolf')]).toEqual([null, false])
})
