import { expect, test } from 'vitest'
import { provide } from '#engine'
import { play } from '#engine/test'
import { Notice } from './fixture/Notice.ts'

provide({ prefabs: { './prefabs/Test/Notice.tsx': () => import('./fixture/NoticePrefab.tsx') }, code: {}, files: {} })

test('a notice closes after the choice', async () => {
  const g = await play()
  const n = await g.open('Test/Notice', 'Canvas/Popup')
  const chosen: number[] = []
  n.get(Notice)!.show('你好', i => chosen.push(i))
  expect(g.seen()).toContain('你好')
  g.tap('Canvas/Popup/Notice/Content/Row/Yes')
  await g.run(1.6)
  expect(chosen).toEqual([1])
  expect(n.isValid).toBe(false)
})
