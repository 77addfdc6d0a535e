import { expect, test } from 'vitest'
import { Component, Node, scene, screen, Widget } from '#engine'
import { play } from '../test.ts'

const place = ({ x, y, w, h }: Node) => [x, y, w, h]

test.each<[string, Partial<Widget>, number[]]>([
  // edges                                             x     y    w    h   in a parent 400 × 200
  ['upper left', { left: 10, top: 20 }, [-170, 70, 40, 20]],
  ['lower right', { right: 10, bottom: 20 }, [170, -70, 40, 20]],
  ['middle', { centerX: 5, centerY: -5 }, [5, -5, 40, 20]],
  ['stretched', { left: 10, right: 30, top: 0, bottom: 0 }, [-10, 0, 360, 200]],
  ['free', {}, [3, 4, 40, 20]],
])('%s', (_, settings, expected) => {
  const parent = new Node()
  parent.setSize(400, 200)
  const node = new Node()
  node.parent = parent
  node.setSize(40, 20)
  node.setPos(3, 4)
  Object.assign(node.add(Widget), settings).align()
  expect(place(node)).toEqual(expected)
})

test('it has its place before the screen is switched on, and follows the page', async () => {
  const game = await play()
  const popup = new Node()
  const content = new Node()
  content.parent = popup
  Object.assign(popup.add(Widget), { left: 0, right: 0, top: 0, bottom: 0 })
  Object.assign(content.add(Widget), { left: 50, right: 50, top: 100 })
  let width = 0
  class Reader extends Component {
    override onEnable() {
      width = content.w
    }
  }
  popup.add(Reader)
  popup.parent = scene.find('Canvas')
  expect([width, content.y]).toEqual([650, 1334 / 2 - 100])
  game.resize(750, 1624)
  await game.run(1 / 60)
  expect([popup.h, content.y]).toEqual([1624, 1624 / 2 - 100])
})

test('another target than the parent', async () => {
  const game = await play()
  const parent = new Node()
  parent.parent = scene.find('Canvas/View')
  parent.setPos(30, 40)
  parent.scale = 0.1 // popping in
  const node = new Node()
  node.parent = parent
  const widget = Object.assign(node.add(Widget), { target: scene, left: 0, right: 0, bottom: 0, top: 0 })
  await game.run(1 / 60)
  expect(place(node)).toEqual([-30, -40, screen.w, screen.h])
  const other = new Node()
  other.parent = scene.find('Canvas/Popup')
  other.setPos(100, 0)
  other.setSize(20, 20)
  parent.scale = 1
  widget.target = other
  await game.run(1 / 60)
  expect(place(node)).toEqual([70, -40, 20, 20])
})
