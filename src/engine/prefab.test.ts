import { expect, test } from 'vitest'
import { at, Component, Label, make, type Node, NodeStore, Particles, register, Sprite, scene } from '#engine'
import { jsx } from './jsx-runtime.ts'
import type { Prefab } from './prefab.ts'
import { play } from './test.ts'

class Slot extends Component {
  static override needs = [Sprite]
  title: Label | null = null
  up: Node | null = null
  tabs: Record<string, Node[]> = {}
  items: number[] = []
  seen = ''
  override onLoad() {
    this.seen = `${this.title?.text} ${this.items}`
  }
}
register({ Slot })

const node = (props: object, ...children: unknown[]): Prefab => jsx('node', { ...props, children })
const label = (props: object): Prefab => jsx('label', props)
const items = [1, 2]

const cell = node(
  { name: 'Cell', w: 100 },
  jsx(Slot, { title: at('Body/Title', Label), up: at('Body/..'), tabs: { on: [at('Body')] }, items }),
  jsx(Sprite, { alpha: 9 }),
  node({ name: 'Body' }, label({ name: 'Title', text: 'Lv.1', x: 5 })),
)

test('settings are complete before the first hook, and each tree has its own', async () => {
  await play()
  const list = make(node({ name: 'List' }, cell, cell))
  const [a, b] = list.all(Slot) as [Slot, Slot]
  expect([a.seen, a.up, a.node.all(Sprite).length, a.node.get(Sprite)!.alpha]).toEqual(['', a.node, 1, 9])
  expect(a.tabs.on![0]).toBe(a.node.find('Body'))
  a.items.push(3)
  expect([b.items, items]).toEqual([
    [1, 2],
    [1, 2],
  ])
  list.parent = scene
  expect(a.seen).toBe('Lv.1 1,2,3')
})

test('what is given on top of another prefab wins', () => {
  const made = make(
    node(
      { from: cell, name: 'Big', x: 3 },
      jsx(Slot, { items: [5] }),
      node({ name: 'Body', y: 4 }, label({ name: 'Title', text: 'Max' }), node({ name: 'New' })),
    ),
  )
  const slot = made.get(Slot)!
  expect([made.name, made.x, made.w, made.children.length]).toEqual(['Big', 3, 100, 1])
  expect([slot.items, slot.title!.text, slot.title!.node.x]).toEqual([[5], 'Max', 5])
  expect(made.find('Body/New')).toBeTruthy()
  expect(make(cell).get(Slot)!.title!.text).toBe('Lv.1')
})

test('a setting that leads nowhere names its prefab', () => {
  const bad = node({ name: 'Popup' }, jsx(Slot, { title: at('Body', Label) }), node({ name: 'Body' }))
  expect(() => make(bad)).toThrow(/Popup.*Label.*Body/)
})

test('numbers of particles may be changed for one of them', () => {
  const size = { mode: 'one', constant: 1 }
  const smoke = node({}, jsx(Particles, { startSizeX: size }))
  make(smoke).get(Particles)!.startSizeX.constant = 5
  expect(make(smoke).get(Particles)!.startSizeX.constant).toBe(1)
})

test('a store of nodes holds each one once and gives back the last', async () => {
  await play()
  const store = new NodeStore()
  const [a, b, c] = [make(cell), make(cell), make(cell)] as [Node, Node, Node]
  a.parent = scene
  expect([store.put(a), store.put(a), store.put(b), store.put(c), store.size]).toEqual([true, false, true, true, 3])
  expect([a.parent, a.active]).toEqual([null, false])
  c.destroy()
  expect([store.size, store.put(c), store.take(), store.take(), store.take()]).toEqual([2, false, b, a, null])
  store.put(a)
  store.clear()
  expect([a.isValid, store.size]).toEqual([false, 0])
})
