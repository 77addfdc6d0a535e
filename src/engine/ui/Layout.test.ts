import { expect, test } from 'vitest'
import { Label, Layout, Node, scene } from '#engine'
import { play } from '../test.ts'

/** Children 40 × 20 with a hidden one among them, in a node 200 × 100. */
function lay(settings: Partial<Layout>, count = 3) {
  const node = new Node()
  node.setSize(200, 100)
  for (let i = 0; i <= count; i++) {
    const child = new Node()
    child.parent = node
    child.setSize(40, 20)
    child.setPos(7, 7)
    child.active = i !== 1
  }
  const layout = Object.assign(node.add(Layout), settings)
  layout.apply()
  const shown = node.children.filter(child => child.active)
  return { node, layout, shown, places: shown.map(child => [child.x, child.y]) }
}

test.each<[string, Partial<Layout>, number[][]]>([
  [
    'a row from the left',
    { type: 'row', padLeft: 10, gapX: 5 },
    [
      [-70, 7],
      [-25, 7],
      [20, 7],
    ],
  ],
  [
    'a row from the right',
    { type: 'row', rightToLeft: true, padRight: 10, gapX: 5 },
    [
      [70, 7],
      [25, 7],
      [-20, 7],
    ],
  ],
  [
    'a column from the top',
    { type: 'column', padTop: 5, gapY: 2 },
    [
      [7, 35],
      [7, 13],
      [7, -9],
    ],
  ],
  [
    'a column from the bottom',
    { type: 'column', bottomToTop: true, padBottom: 5 },
    [
      [7, -35],
      [7, -15],
      [7, 5],
    ],
  ],
  [
    'nothing',
    { type: 'none' },
    [
      [7, 7],
      [7, 7],
      [7, 7],
    ],
  ],
])('%s', (_, settings, places) => {
  expect(lay(settings).places).toEqual(places)
})

const columns = { type: 'grid', limit: 'columns', count: 2, gapX: 10, gapY: 10 } as const

test.each<[string, Partial<Layout>, number, number[][]]>([
  // as many as fit into 200: four of 40 with gaps of 10
  [
    'a grid',
    { type: 'grid', gapX: 10, gapY: 10 },
    5,
    [
      [-80, 40],
      [-30, 40],
      [20, 40],
      [70, 40],
      [-80, 10],
    ],
  ],
  [
    'two columns',
    columns,
    3,
    [
      [-80, 40],
      [-30, 40],
      [-80, 10],
    ],
  ],
  [
    'two columns, filled downwards',
    { ...columns, byColumn: true },
    3,
    [
      [-80, 40],
      [-80, 10],
      [-30, 40],
    ],
  ],
  [
    'two rows',
    { ...columns, limit: 'rows' },
    3,
    [
      [-80, 40],
      [-30, 40],
      [-80, 10],
    ],
  ],
  [
    'from the lower right',
    { ...columns, rightToLeft: true, bottomToTop: true },
    3,
    [
      [80, -40],
      [30, -40],
      [80, -10],
    ],
  ],
])('%s', (_, settings, count, places) => {
  expect(lay(settings, count).places).toEqual(places)
})

test.each<[string, Partial<Layout>, [w: number, h: number], [w: number, h: number]]>([
  // what              settings                                          node        first child
  ['row and node', { type: 'row', resize: 'node', padLeft: 5, gapX: 10 }, [145, 100], [40, 20]],
  ['row and children', { type: 'row', resize: 'children', gapX: 10 }, [200, 100], [60, 20]],
  ['column and node', { type: 'column', resize: 'node', padTop: 5 }, [200, 65], [40, 20]],
  ['column and children', { type: 'column', resize: 'children', gapY: 5 }, [200, 100], [40, 30]],
  ['grid and node', { ...columns, resize: 'node', padLeft: 5 }, [95, 50], [40, 20]],
  ['open grid and node', { type: 'grid', resize: 'node', padTop: 5 }, [200, 25], [40, 20]],
  ['grid and children', { ...columns, resize: 'children' }, [200, 100], [95, 45]],
])('%s take the size that fits', (_, settings, own, first) => {
  const { node, shown } = lay(settings)
  expect([node.w, node.h, shown[0]!.w, shown[0]!.h]).toEqual([...own, ...first])
})

/** Leaves the same room before, between and behind the children. */
class Spread extends Layout {
  runs = 0
  protected override arrange(): void {
    this.runs++
    const shown = this.node.children.filter(child => child.active)
    const free = this.node.w - shown.reduce((sum, child) => sum + child.w, 0)
    this.padLeft = this.gapX = free / (shown.length + 1)
    super.arrange()
  }
}

test('it follows each change within the frame, and rests when there is none', async () => {
  const game = await play()
  const { node, layout, shown } = lay({}, 2)
  layout.destroy()
  const spread = Object.assign(node.add(Spread), { type: 'row' })
  node.parent = scene.find('Canvas/View')
  await game.run(0.1)
  expect([shown.map(child => child.x), spread.runs]).toEqual([[-40, 40], 1])
  node.children[1]!.active = true
  await game.run(1 / 60)
  expect(node.children.map(child => child.x)).toEqual([-60, 0, 60])
  node.children[0]!.index = -1
  await game.run(1 / 60)
  expect(node.children.map(child => child.x)).toEqual([-60, 0, 60])
  node.children[0]!.add(Label).text = '很长'
  await game.run(1 / 60)
  expect(node.children.map(child => child.x)).toEqual([-50, 20, 70])
  spread.enabled = false
  node.w = 400
  await game.run(1 / 60)
  expect(node.children[0]!.x).toBe(-50)
  spread.apply()
  expect(node.children[0]!.x).toBe(-100)
})

test('a layout within a layout is settled in one frame', async () => {
  const game = await play()
  const outer = lay({ type: 'row', resize: 'node' }, 2)
  const inner = lay({ type: 'row', resize: 'node' }, 2)
  inner.node.parent = outer.node
  outer.node.parent = scene.find('Canvas/View')
  await game.run(1 / 60)
  expect([outer.node.w, inner.node.w, inner.node.x]).toEqual([160, 80, 40])
})
