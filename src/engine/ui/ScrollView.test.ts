import { expect, test } from 'vitest'
import { type Component, Layout, Mask, Node, ScrollView, scene } from '#engine'
import { type Game, play } from '../test.ts'

function box(parent: Node, w: number, h: number, ...parts: (new () => Component)[]) {
  const node = new Node()
  node.parent = parent
  node.setSize(w, h)
  for (const part of parts) node.add(part)
  return node
}

/** A list 300 high in the middle of the screen with a content that starts at its top. */
async function list(length = 1000) {
  const game = await play()
  const view = box(scene.find('Canvas/View')!, 300, 300, ScrollView)
  const window = box(view, 300, 300, Mask)
  const content = box(window, 300, length)
  content.anchorY = 1
  content.y = 150
  const scroll = Object.assign(view.get(ScrollView)!, { content })
  const events: string[] = []
  for (const type of ['scrollstart', 'scroll', 'scrollend']) {
    view.on(type, (of: ScrollView) => {
      expect(of).toBe(scroll)
      if (type !== 'scroll' || events.at(-1) !== 'scroll') events.push(type)
    })
  }
  return { game, content, scroll, events }
}
/** A finger that stays on the list. */
async function pull(game: Game, ...heights: number[]) {
  game.press(375, 667)
  for (const y of heights) {
    await game.run(1 / 60)
    game.move(375, 667 + y)
  }
  await game.run(0.5)
}
const flick = (game: Game, way: number, seconds = 0.1) =>
  game.drag({ x: 375, y: 667 }, { x: 375, y: 667 + way }, seconds)

test('a flick goes on by itself, slower and slower, and ends once', async () => {
  const { game, scroll, events } = await list(9000)
  await flick(game, 150)
  const released = scroll.offset.y
  expect([scroll.moving, scroll.dragging]).toEqual([true, false])
  await game.run(0.2)
  const soon = scroll.offset.y
  await game.run(0.2)
  const later = scroll.offset.y
  expect(soon - released).toBeGreaterThan(later - soon)
  expect(later).toBeGreaterThan(soon)
  await game.run(4)
  expect(scroll.offset.y).toBeGreaterThan(400)
  expect([scroll.moving, events]).toEqual([false, ['scrollstart', 'scroll', 'scrollend']])
})

test('a finger that rested before it left, or a list without inertia, throws nothing', async () => {
  const { game, scroll, events } = await list()
  await pull(game, 30, 60, 100)
  game.lift()
  await game.run(1 / 60)
  expect([scroll.offset.y, scroll.moving, events.at(-1)]).toEqual([100, false, 'scrollend'])
  scroll.inertia = false
  await flick(game, 100)
  expect([scroll.offset.y, scroll.moving]).toEqual([200, false])
})

test('beyond an edge the content follows half, then comes back', async () => {
  const { game, scroll, events } = await list()
  await pull(game, -30, -70, -100)
  expect(scroll.offset.y).toBeCloseTo(-50)
  game.lift()
  await game.run(0.1)
  expect(scroll.moving).toBe(true)
  await game.run(1)
  expect([scroll.offset.y, scroll.moving, events.at(-1)]).toEqual([0, false, 'scrollend'])
})

test('scrolling by code keeps to the limits and tells of its end', async () => {
  const { game, content, scroll, events } = await list()
  expect(scroll.maxOffset).toEqual({ x: 0, y: 700 })
  scroll.scrollTo(50, 5000)
  expect([scroll.offset, content.x, events.splice(0)]).toEqual([{ x: 0, y: 700 }, 0, ['scroll', 'scrollend']])
  scroll.scrollTo(0, 100, 0.5)
  game.tap({ x: 375, y: 667 }) // doesn't hold it up
  await game.run(0.3)
  expect([scroll.moving, scroll.offset.y > 100, scroll.offset.y < 400]).toEqual([true, true, true])
  await game.run(0.3)
  expect([scroll.moving, scroll.offset.y, events.splice(0)]).toEqual([false, 100, ['scroll', 'scrollend']])
  scroll.scrollTo(0, 100, 0.1) // who waits for the end hears of it though nothing moves
  await game.run(0.2)
  expect(events.splice(0)).toEqual(['scrollend'])
  scroll.scrollTo(0, 0, 0.5)
  await game.run(0.1)
  const { y } = scroll.offset
  scroll.stop()
  await game.run(0.5)
  expect([scroll.offset.y, scroll.moving, events]).toEqual([y, false, ['scroll']])
})

test('a window that gets wider during a scroll by code keeps its content in the middle', async () => {
  const { game, content, scroll } = await list()
  scroll.scrollTo(0, 400, 0.5)
  await game.run(0.1)
  content.parent!.w = 800
  await game.run(1)
  expect([content.x, scroll.offset.y]).toEqual([0, 400])
})

test('a finger put on a gliding list stops it; the end is told when it is lifted', async () => {
  const { game, scroll, events } = await list(9000)
  await flick(game, 200)
  game.press(375, 667)
  await game.run(1 / 60)
  const { y } = scroll.offset
  await game.run(0.3)
  expect([scroll.offset.y, scroll.moving, events.at(-1)]).toEqual([y, false, 'scroll'])
  game.lift()
  await game.run(1 / 60)
  expect([scroll.offset.y, events.at(-1)]).toEqual([y, 'scrollend'])
})

test('whoever hears of the end may scroll on', async () => {
  const { game, scroll } = await list()
  scroll.inertia = false
  scroll.node.on('scrollend', () => {
    const page = Math.round(scroll.offset.y / 300) * 300
    if (page !== scroll.offset.y) scroll.scrollTo(0, page, 0.2)
  })
  await flick(game, 180)
  expect(scroll.moving).toBe(true)
  await game.run(0.3)
  expect([scroll.offset.y, scroll.moving]).toEqual([300, false])
  scroll.vertical = false // a locked list still scrolls by code
  await flick(game, 180)
  expect(scroll.offset.y).toBe(300)
  scroll.scrollTo(0, 600)
  expect(scroll.offset.y).toBe(600)
})

test('a list that gets shorter comes back into sight', async () => {
  const { game, content, scroll } = await list(0)
  Object.assign(content.add(Layout), { type: 'column', resize: 'node' })
  const rows = Array.from({ length: 10 }, () => box(content, 300, 100))
  await game.run(1 / 60)
  scroll.scrollTo(0, 700)
  for (const row of rows.slice(5)) row.active = false
  await game.run(1 / 60)
  expect([content.h, scroll.offset.y]).toEqual([500, 200])
  for (const row of rows) row.destroy()
  await game.run(1 / 60)
  expect([scroll.offset.y, scroll.maxOffset.y]).toEqual([0, 0])
})
