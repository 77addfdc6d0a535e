import { expect, test } from 'vitest'
import { AudioSource, Node, provide, scene } from '#engine'
import { play } from './test.ts'

const sound = { kind: 'sound' as const, url: '/made/Test/hit.json', length: 0.5 }
provide({ prefabs: {}, code: {}, files: { 'Test/hit': sound } })

test('a sound plays to its end, in rounds, or until it is stopped', async () => {
  const g = await play()
  const node = new Node()
  node.parent = scene
  const source = node.add(AudioSource)
  source.clip = 'Test/hit'
  source.play()
  await g.run(0.4)
  expect([source.playing, g.heard()]).toEqual([true, ['Test/hit']])
  await g.run(0.2)
  expect([source.playing, g.heard()]).toEqual([false, []])

  source.loop = true
  source.play()
  await g.run(2)
  source.pause()
  expect(source.playing).toBe(false)
  source.resume()
  expect(source.playing).toBe(true)
  node.active = false
  expect([source.playing, g.heard()]).toEqual([false, []])
})

test('a sound that comes too late stays silent', async () => {
  const g = await play()
  g.late('Test/hit', 1)
  const node = new Node()
  node.parent = scene
  const source = node.add(AudioSource)
  source.clip = 'Test/hit'
  source.play()
  source.stop()
  source.clip = 'Test/nothing'
  source.play()
  await g.run(2)
  expect([source.playing, g.heard()]).toEqual([false, []])
})
