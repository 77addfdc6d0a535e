import { expect, test } from 'vitest'
import { Block, Button, type Component, Mask, Node, RichText, ScrollView, scene } from '#engine'
import { hit, roll, touch } from './input.ts'
import { play } from './test.ts'

const layer = () => scene.find('Canvas/View')!

function box(
  parent: Node,
  name: string,
  x: number,
  y: number,
  w: number,
  h: number,
  ...parts: (new () => Component)[]
) {
  const node = new Node(name)
  node.parent = parent
  node.setPos(x, y)
  node.setSize(w, h)
  for (const part of parts) node.add(part)
  return node
}
/** Writes down what a node hears. */
function spy(log: string[], node: Node, capture = false) {
  for (const type of ['touchstart', 'touchmove', 'touchend', 'touchcancel', 'click'])
    node.on(type, () => log.push(`${capture ? 'above ' : ''}${node.name} ${type}`), capture)
}

test('the topmost node that takes touches gets them', async () => {
  await play()
  const under = box(layer(), 'under', 0, 0, 200, 200, Button)
  const over = box(layer(), 'over', 50, 0, 200, 200, Button)
  const label = box(over, 'label', 0, 0, 100, 100)
  const at = (x: number) => hit(375 + x, 667)?.name ?? null

  expect([at(-80), at(0), at(140), at(160)]).toEqual(['under', 'over', 'over', null])
  over.get(Button)!.interactable = false // leaves it to the control below
  expect([at(0), at(140)]).toEqual(['under', null])
  over.add(Block)
  expect(at(0)).toBe('over')
  over.opacity = 1
  expect(at(0)).toBe('over')
  label.on('touchend', () => {})
  expect(at(40)).toBe('label')
  label.scale = 0
  expect(at(40)).toBe('over')
  over.active = false
  expect(at(40)).toBe('under')
  under.get(Button)!.enabled = false
  expect(at(0)).toBe(null)
})

test('what a mask hides takes no touch, also when it is turned or round', async () => {
  await play()
  const window = box(layer(), 'window', 0, 0, 100, 300, Mask)
  box(window, 'wide', 0, 0, 500, 500, Button)
  const at = (x: number, y: number) => hit(375 + x, 667 + y)?.name ?? null
  expect([at(40, 140), at(60, 0)]).toEqual(['wide', null])
  window.angle = 90
  expect([at(40, 140), at(140, 40)]).toEqual([null, 'wide'])
  window.get(Mask)!.round = true
  expect([at(140, 40), at(140, 0)]).toEqual([null, 'wide'])
})

test('a layer hears every touch first and disturbs none', async () => {
  const g = await play()
  const log: string[] = []
  const canvas = scene.find('Canvas')!
  spy(log, canvas, true)
  const button = box(layer(), 'button', 0, 0, 100, 100, Button)
  spy(log, button)
  const below = box(scene.find('CanvasBg')!, 'below', 200, 0, 100, 100, Button)
  spy(log, below)

  g.tap(button)
  await g.run(0.1)
  expect(log.splice(0)).toEqual([
    'above Canvas touchstart',
    'button touchstart',
    'above Canvas touchend',
    'button touchend',
    'button click',
  ])
  g.tap(below) // through the whole upper layer
  g.tap({ x: 10, y: 10 }) // nobody is there
  await g.run(0.1)
  expect(log.filter(line => line.startsWith('above'))).toHaveLength(4)
  expect(log).toContain('below click')
})

test('a click needs the finger to leave inside, and the button to be usable still', async () => {
  const g = await play()
  const button = box(layer(), 'button', 0, 0, 100, 100, Button)
  let clicks = 0
  button.on('click', () => clicks++)
  const press = async (then: () => void) => {
    g.press(375, 667)
    await g.run(0.1)
    then()
    await g.run(0.1)
    g.lift()
    await g.run(0.3)
  }
  await press(() => expect(button.get(Button)!.drawn).toBeCloseTo(0.95))
  expect(clicks).toBe(1)
  await press(() => g.move(430, 667))
  await press(() => (button.get(Button)!.interactable = false))
  expect([clicks, button.get(Button)!.drawn]).toEqual([1, 1])
})

test('a target that is switched off is told once, those above it hear on', async () => {
  const g = await play()
  const log: string[] = []
  spy(log, layer(), true)
  const button = box(layer(), 'button', 0, 0, 100, 100, Button)
  spy(log, button)
  g.press(375, 667)
  await g.run(0.1)
  button.active = false
  log.length = 0
  await g.run(0.1)
  button.active = true
  g.lift()
  await g.run(0.1)
  expect(log).toEqual(['button touchcancel', 'above View touchend'])
})

function list(horizontal = false) {
  const view = box(layer(), 'list', 0, 0, 300, 300, ScrollView)
  const window = box(view, 'window', 0, 0, 300, 300, Mask)
  const content = box(window, 'content', -150, 150, 900, 900)
  content.anchorX = 0
  content.anchorY = 1
  Object.assign(view.get(ScrollView)!, { content, horizontal, vertical: !horizontal })
  return { view, content, scroll: view.get(ScrollView)! }
}

test('a drag in a list scrolls it and takes the press from the button, once', async () => {
  const g = await play()
  const log: string[] = []
  const { view, content, scroll } = list()
  const button = box(content, 'button', 150, -150, 200, 200, Button)
  spy(log, button)
  spy(log, view, true)
  for (const type of ['scrollstart', 'scroll', 'scrollend']) view.on(type, () => log.push(type))

  g.press(375, 667)
  await g.run(1 / 60)
  g.move(375, 680) // within 7 pixels of a phone 375 wide
  await g.run(1 / 60)
  expect([log.splice(0), scroll.offset.y]).toEqual([
    ['above list touchstart', 'button touchstart', 'above list touchmove', 'button touchmove'],
    0,
  ])
  g.move(375, 700)
  await g.run(1 / 60)
  g.move(375, 720)
  await g.run(1 / 60)
  g.lift()
  await g.run(3)
  expect(log.filter(line => line !== 'scroll')).toEqual([
    'scrollstart',
    'button touchcancel',
    'above list touchmove',
    'above list touchmove',
    'above list touchend',
    'scrollend',
  ])
  expect(log.indexOf('scroll')).toBe(1)
  expect(scroll.offset.y).toBeGreaterThan(53)
})

test('in a list within a list the direction decides', async () => {
  const g = await play()
  const outer = list()
  const inner = box(outer.content, 'row', 150, -150, 200, 100, ScrollView)
  const row = box(inner, 'cards', 0, 0, 600, 100, Button)
  Object.assign(inner.get(ScrollView)!, { content: row, horizontal: true, vertical: false })
  const before = inner.get(ScrollView)!.offset.x
  await g.drag({ x: 375, y: 667 }, { x: 375, y: 767 }, 0.2)
  expect([inner.get(ScrollView)!.offset.x, outer.scroll.offset.y > 90]).toEqual([before, true])
  outer.scroll.scrollTo(0, 0)
  await g.drag({ x: 375, y: 667 }, { x: 275, y: 667 }, 0.2)
  expect([inner.get(ScrollView)!.offset.x > before + 90, outer.scroll.offset.y]).toEqual([true, 0])
})

test('a wheel scrolls the list below it as far as it goes', () => {
  const { scroll } = list()
  const offsets = [40, 10_000, -20].map(by => {
    roll(375, 667, by)
    return scroll.offset.y
  })
  expect(offsets).toEqual([40, 600, 580])
})

test('two fingers press two buttons', async () => {
  const g = await play()
  const log: string[] = []
  for (const [i, name] of ['left', 'right'].entries()) {
    const button = box(layer(), name, i * 200, 0, 100, 100, Button)
    button.on('click', t => log.push(`${name} by ${t.id}`))
  }
  touch('start', 1, 375, 667)
  touch('start', 2, 575, 667)
  await g.run(0.1)
  touch('move', 1, 380, 667)
  touch('end', 2, 575, 667)
  touch('end', 1, 380, 667)
  await g.run(0.1)
  expect(log).toEqual(['right by 2', 'left by 1'])
})

test('only the marked words of a text take a tap', async () => {
  const g = await play()
  const node = box(layer(), 'rich', 0, 0, 0, 0, RichText)
  const told: string[][] = []
  const rich = Object.assign(node.get(RichText)!, { size: 40, text: '同意我们大家的<click=open,1>协议</click>' })
  expect(hit(375 + 170, 667)).toBe(null)
  rich.onTag = (...tag) => told.push(tag)
  expect(hit(375 - 100, 667)).toBe(null)
  g.tap({ x: 375 + 170, y: 667 })
  await g.run(0.1)
  expect(told).toEqual([['open', '1']])
})
