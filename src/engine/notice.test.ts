import { expect, test } from 'vitest'
import { play } from '#engine/test'
import { Notice } from '#home/Notice'

test('a notice closes after the choice', async () => {
  const g = await play() // empty canvases and cameras, 750 × 1334, clock at 0
  const n = await g.open('Home/Popup/Notice', 'Canvas/Popup')
  const chosen: number[] = []
  n.get(Notice)!.show('你好', i => chosen.push(i))
  expect(g.seen()).toContain('你好') // texts that a player could read now
  g.tap('Canvas/Popup/Notice/Content/Row/Yes') // a real touch; an error if something covers the button
  await g.run(1.6) // seconds, in frames of 1/60
  expect(chosen).toEqual([1])
  expect(n.isValid).toBe(false)
})
