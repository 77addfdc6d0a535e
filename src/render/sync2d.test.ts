import { Container } from 'pixi.js'
import { beforeEach, expect, test, vi } from 'vitest'
import { Canvas, Label, Node, NodeStore, scene } from '#engine'
import { Changed, changes } from '../engine/seam'
import { Letters } from './glyphs'
import type { Half3d, Surface } from './stage'
import { Interface } from './sync2d'
import type { NodeView } from './views'

// PixiJS looks at the browser's name when it is loaded
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }))

let flat: Interface
let layer: Node
let heard: string[] // what the 3D half is told

const surface = { width: 750, height: 1334, scale: 1 } as Surface

/** As the stage does it once a frame. */
function draw(): void {
  for (const node of changes.list as Node[]) {
    const what = node.changed
    node.changed = 0
    if (flat.apply(node, what)) heard.push(node.name)
  }
  changes.list.length = 0
  flat.finish()
}

/** The nodes that PixiJS draws, in its order: `a(b c)`. */
const shown = (view = layer.view as NodeView): string =>
  view.node.name +
  (view.children.length ? `(${(view.children as unknown as NodeView[]).map(v => shown(v)).join(' ')})` : '')

function add(name: string, parent: Node, ...below: string[]): Node {
  const node = new Node(name)
  for (const child of below) new Node(child).parent = node
  node.parent = parent
  return node
}

beforeEach(() => {
  for (const node of [...scene.children]) node.destroy()
  changes.on = true
  changes.list.length = 0
  heard = []
  flat = new Interface(surface)
  const canvas = new Node('Canvas')
  canvas.add(Canvas)
  layer = add('View', canvas)
  canvas.parent = scene
  draw()
})

test('views stand in the order of the nodes, whatever happens to them between two frames', () => {
  const a = add('a', layer, 'a1', 'a2')
  const b = add('b', layer)
  draw()
  expect(shown()).toBe('View(a(a1 a2) b)')

  a.index = -1
  add('c', b).parent = a
  new Node('early').parent = layer
  layer.find('early')!.index = 0
  draw()
  expect(shown()).toBe('View(early b a(a1 a2 c))')

  b.destroy()
  a.find('a1')!.remove()
  draw()
  expect(shown()).toBe('View(early a(a2 c))')
})

test('a hidden node is drawn when it is switched on, in its place', () => {
  const hidden = new Node('hidden')
  hidden.active = false
  hidden.parent = layer
  add('last', layer)
  draw()
  expect(shown()).toBe('View(last)')
  hidden.active = true
  draw()
  expect(shown()).toBe('View(hidden last)')
})

test('a pooled tree keeps its views and shows what changed while it was away', () => {
  const store = new NodeStore()
  const cell = add('cell', layer, 'icon', 'text')
  draw()
  const { view } = cell
  store.put(cell)
  draw()
  expect(shown()).toBe('View')
  cell.find('icon')!.x = 7
  cell.find('text')!.destroy()
  store.take()!.parent = layer
  cell.active = true
  draw()
  expect(shown()).toBe('View(cell(icon))')
  expect(cell.view).toBe(view)
  expect((cell.find('icon')!.view as NodeView).x).toBe(7)
})

test('a model borrowed from the fight is one picture in the interface, and is given back', () => {
  const fight = add('Fight', scene)
  const hero = add('Model', fight, 'body')
  const regrouped: string[] = []
  const half3d = {
    guest: (node: Node) => (node.name === 'Model' ? { view: new Container(), whole: true } : null),
    changed: (node: Node, what: number) => what & Changed.Moved && regrouped.push(node.name),
  }
  flat.meet(half3d as unknown as Half3d)
  draw()
  expect(heard).toEqual(['Fight', 'Model', 'body'])

  hero.parent = layer
  hero.angle = 30 // is in the picture already
  draw()
  const view = hero.view as NodeView
  expect(layer.view).toBe(view.parent)
  expect(view.children).toEqual([view.guest!.view])
  expect(view.rotation).toBe(0)
  expect(regrouped).toContain('Model')

  regrouped.length = 0
  hero.parent = fight
  draw()
  expect((layer.view as NodeView).children).toEqual([])
  expect(regrouped).toContain('Model')
  expect(hero.view).toBeNull()
})

test('what nobody can see is left out, though it still takes taps', () => {
  const page = add('page', layer, 'text')
  draw()
  const view = page.view as NodeView
  page.opacity = 1
  draw()
  expect(view.visible).toBe(false)
  page.opacity = 128
  page.fade = 0.5
  draw()
  expect(view.visible).toBe(true)
  expect(view.alpha).toBeCloseTo(0.25, 2)
})

test('when the letters fill their texture, what was written before is written again in the same frame', () => {
  const written: Record<string, number> = {} // the edition of each text's letters
  let isFull = false
  const write = vi.spyOn(Letters.prototype, 'write').mockImplementation(function (this: Letters, { runs }) {
    const { text } = runs[0]!
    if (text === 'last' && isFull) {
      isFull = false
      this.edition++
    }
    written[text] = this.edition
    return true
  })
  for (const text of ['first', 'last']) add(text, layer).add(Label).text = text
  draw()
  isFull = true
  surface.scale = 2
  flat.resized()
  draw()
  expect(written).toEqual({ first: 1, last: 1 })
  write.mockRestore()
})
