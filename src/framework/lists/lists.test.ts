import { beforeEach, describe, expect, test, vi } from 'vitest'
import { Layout, Mask, Node, ScrollView } from '#engine'
import { kv } from '#framework/kv'
import { playFramework } from '../../../tests/whole/framework'
import { Layouter } from './Layouter'
import { ListGeometry } from './ListGeometry'
import { VirtualList } from './VirtualList'

let game: Awaited<ReturnType<typeof playFramework>>
beforeEach(async () => {
  game = await playFramework()
})

const ITEM = { w: 100, h: 50 }

/** A list 300 × 400 in the middle of the screen, with items of 100 × 50. */
function list(layout: Partial<Layout>, settings: Partial<VirtualList> = {}) {
  const [root, view, content, item] = ['List', 'view', 'content', 'Item'].map(name => new Node(name))
  const isAcross = layout.type === 'row' || layout.byColumn
  Object.assign(root!, { w: 300, h: 400 })
  Object.assign(view!, { w: 300, h: 400 })
  Object.assign(item!, ITEM)
  view!.add(Mask)
  Object.assign(content!.add(Layout), layout)
  Object.assign(root!.add(ScrollView), { content, vertical: !isAcross, horizontal: isAcross })
  item!.parent = content!
  content!.parent = view!
  view!.parent = root!
  const virtual = root!.add(VirtualList)
  Object.assign(virtual, settings)
  root!.parent = kv.ui.view
  const rendered: number[] = []
  const onRender = vi.fn((node: Node, i: number) => {
    node.name = `item${i}`
    rendered.push(i)
  })
  virtual.init({ onRender })
  return { virtual, root: root!, content: content!, scroll: virtual.scrollView!, rendered, onRender }
}

describe('virtual list', () => {
  // the first item's left upper corner in the view, the content's length, and which items show
  test.each([
    ['column', { padTop: 10, padBottom: 20, gapY: 5 }, [100, 10], 5525, 8],
    ['column', { padTop: 10, padBottom: 20, gapY: 5, bottomToTop: true }, [100, 400 - 20 - 50], 5525, 7],
    ['row', { padLeft: 10, padRight: 20, gapX: 5 }, [10, 175], 10525, 3],
    ['row', { padLeft: 10, padRight: 20, gapX: 5, rightToLeft: true }, [180, 175], 10525, 3],
    ['grid', { padLeft: 10, padTop: 10, gapX: 50 }, [10, 10], 2510, 16],
    ['grid', { padLeft: 10, padTop: 10, byColumn: true }, [10, 10], 1510, 21],
    ['grid', { limit: 'columns', count: 3 }, [0, 0], 1700, 27],
  ] as const)('a %s with %j', async (type, layout, corner, length, shown) => {
    const { virtual, root, content, scroll, rendered } = list({ type, ...layout })
    virtual.refresh(100)
    expect(rendered).toEqual(Array.from({ length: shown }, (_, i) => i))
    expect(virtual.getDisplaying()).toEqual(rendered)
    const first = virtual.getItemNode(0)!.worldRect()
    const window = root.worldRect()
    expect([first.x - window.x, window.y + 400 - first.y - first.h]).toEqual(corner)
    expect(scroll.horizontal ? content.w : content.h).toBe(length)
    await game.run(0.1)
    expect(virtual.getDisplaying()).toEqual(rendered)
  })

  test.each([
    [{ type: 'column', padTop: 3, padBottom: 7 }, 7],
    [{ type: 'column', padTop: 3, padBottom: 7, bottomToTop: true }, 3],
    [{ type: 'row', padLeft: 3, padRight: 7 }, 7],
    [{ type: 'row', padLeft: 3, padRight: 7, rightToLeft: true }, 3],
  ] as const)('an empty one with %j is as long as the padding at its end', (layout, length) => {
    const { virtual, content, scroll } = list(layout)
    virtual.refresh(0)
    expect(scroll.horizontal ? content.w : content.h).toBe(length)
  })

  test('only entering items are rendered, and leaving nodes serve again', async () => {
    const { virtual, scroll, rendered, content } = list({ type: 'column' })
    const recycled: number[] = []
    virtual.init({ onRender: (_, i) => void rendered.push(i), onRecycle: (_, i) => void recycled.push(i) })
    virtual.refresh(100)
    const kept = virtual.getItemNode(5)!
    const nodes = new Set(virtual.getAllItemNodes())
    scroll.scrollTo(0, 100)
    expect(virtual.getDisplaying()).toEqual([2, 3, 4, 5, 6, 7, 8, 9])
    expect([rendered.slice(8), recycled, virtual.getItemNode(5)]).toEqual([[8, 9], [0, 1], kept])
    expect(content.children.every(node => nodes.has(node))).toBe(true)
    rendered.length = 0
    virtual.renderAll()
    virtual.renderItems([0, 3, 500])
    expect(rendered).toEqual([2, 3, 4, 5, 6, 7, 8, 9, 3])
  })

  test('ten thousand items take as many nodes as three hundred, and no more work', () => {
    const { virtual, scroll } = list({ type: 'grid' })
    const places = vi.spyOn(ListGeometry.prototype, 'rect')
    const scrollThrough = (count: number) => {
      virtual.refresh(count)
      scroll.scrollTo(0, 0)
      places.mockClear()
      let nodes = 0
      for (let y = 0; y < 2000; y += 10) {
        scroll.scrollTo(0, y)
        nodes = Math.max(nodes, virtual.getAllItemNodes().length)
      }
      return { nodes, worked: places.mock.calls.length }
    }
    const few = scrollThrough(300)
    expect(few).toEqual({ nodes: 30, worked: 117 }) // each item that comes into view is placed once
    expect(scrollThrough(10_000)).toEqual(few)
  })

  test('items may have sizes of their own, asked for at every pass', () => {
    const { virtual, scroll, onRender } = list({ type: 'column', gapY: 10 })
    const heights = [100, 300, 50, 500, 20]
    const onGetSize = vi.fn((i: number) => ({ w: 100, h: heights[i]! }))
    virtual.init({ onRender, onGetSize })
    virtual.refresh(5)
    expect(virtual.getDisplaying()).toEqual([0, 1])
    expect(virtual.getItemPos(3)).toMatchObject({ top: -480, bottom: -980 })
    heights[1] = 60
    scroll.scrollTo(0, 10)
    expect(virtual.getDisplaying()).toEqual([0, 1, 2, 3])
    expect(scroll.maxOffset.y).toBe(100 + 60 + 50 + 500 + 20 + 40 - 400)
  })

  test('short lists stand in the middle when asked to', () => {
    const { virtual, content } = list({ type: 'row', padLeft: 40 }, { hCenterify: true })
    virtual.refresh(2)
    expect(virtual.getItemNode(0)!.worldPos.x).toBe(375 - 50)
    expect(virtual.getItemNode(1)!.worldPos.x).toBe(375 + 50)
    expect(content.w).toBe(300)
  })

  // a line of a grid shows as long as it touches the view
  test.each([
    ['grid', { x: 0, y: 50 }, [0, -50], 70],
    ['column', { x: 0, y: 50 }, [200, 0], 12],
    ['row', { x: 100, y: 0 }, [0, 275], 5],
  ] as const)('a %s stays scrolled in a view that grows', (type, offset, corner, shown) => {
    const { virtual, content, scroll } = list({ type })
    virtual.refresh(100)
    scroll.scrollTo(offset.x, offset.y)
    const view = content.parent!
    Object.assign(view, { w: 500, h: 600 })
    const first = virtual.getItemNode(virtual.getDisplaying()[0]!)!.worldRect()
    const window = view.worldRect()
    expect([first.x - window.x, window.y + 600 - first.y - first.h]).toEqual(corner)
    expect([scroll.offset, virtual.getDisplaying().length]).toEqual([offset, shown])
  })

  test('a list can be filled in a popup that has yet to grow from nothing', () => {
    const { virtual, root } = list({ type: 'column' })
    root.scale = 0
    virtual.refresh(100)
    expect(virtual.getDisplaying()).toHaveLength(8)
  })

  test('a list that got shorter comes back into view', async () => {
    const { virtual, scroll } = list({ type: 'column' })
    virtual.refresh(100)
    scroll.scrollTo(0, 3000)
    await game.run(0.1)
    virtual.refresh(10)
    expect(scroll.offset.y).toBe(100)
    expect(virtual.getDisplaying()).toEqual([2, 3, 4, 5, 6, 7, 8, 9])
  })

  test.each([
    ['column', 'y', -1, {}],
    ['column', 'y', 1, { bottomToTop: true }],
    ['row', 'x', 1, {}],
    ['row', 'x', -1, { rightToLeft: true }],
  ] as const)('a %s comes to rest with an item on the target', async (type, axis, way, layout) => {
    const target = new Node('target')
    target.parent = kv.ui.view
    const { virtual, root } = list({ type, ...layout }, { snap: true, snapTarget: target })
    const place = (i: number) => virtual.getItemNode(i)!.worldPos[axis] - target.worldPos[axis]
    virtual.refresh(50)
    virtual.scrollToItem(20, 0)
    expect(place(20)).toBeCloseTo(0)
    const inertia = virtual.scrollView!.inertia
    const size = type === 'row' ? 100 : 50
    const middle = { x: 375, y: 667 }
    await game.drag(middle, { ...middle, [axis]: middle[axis] - way * (size * 1.2) }, 0.5)
    await game.run(3)
    expect(virtual.getCurPage()).toBeGreaterThan(20)
    expect(place(virtual.getCurPage())).toBeCloseTo(0)
    expect(virtual.scrollView!.inertia).toBe(inertia)
    root.destroy()
  })

  test('a long drag always turns the page, a short one falls back', async () => {
    const target = new Node('target')
    target.parent = kv.ui.view
    const { virtual } = list({ type: 'row', gapX: 100 }, { snap: true, snapTarget: target, snapForceRatio: 0.2 })
    virtual.refresh(10)
    virtual.scrollToItem(3, 0)
    virtual.scrollView!.inertia = false
    await game.drag({ x: 400, y: 667 }, { x: 360, y: 667 }, 0.2)
    await game.run(1)
    expect(virtual.getCurPage()).toBe(3)
    await game.drag({ x: 400, y: 667 }, { x: 310, y: 667 }, 0.2)
    await game.run(1)
    expect(virtual.getCurPage()).toBe(4)
  })

  test('a content without layout is a mistake that is said', () => {
    const error = vi.spyOn(kv, 'error').mockReturnValue()
    const root = new Node('Bare')
    root.add(ScrollView).content = new Node()
    root.add(VirtualList).refresh(3)
    expect(error).toHaveBeenCalledWith('content上没有Layout组件:', 'Bare')
  })
})

describe('list filler', () => {
  function filler() {
    const row = new Node('Row')
    row.w = 300
    Object.assign(row.add(Layout), { type: 'row' })
    const item = new Node('Item')
    Object.assign(item, ITEM)
    item.parent = row
    const layouter = row.add(Layouter)
    const log: string[] = []
    layouter.init({
      onRender: (node, i) => {
        node.name = `item${i}`
        log.push(`+${i}`)
      },
      onRecycle: (_, i) => void log.push(`-${i}`),
    })
    row.parent = kv.ui.view
    const places = () => layouter.getAllItemNodes().map(node => node.x)
    return { row, layouter, log, places }
  }

  test('makes and renders one node for each item', () => {
    const { layouter, log, places } = filler()
    layouter.refresh(3)
    expect(places()).toEqual([-100, 0, 100])
    layouter.refresh(0)
    expect(log).toEqual(['+0', '+1', '+2', '-2', '-1', '-0'])
    expect([layouter.getItemAmount(), layouter.getItemNode(0)]).toEqual([0, null])
  })

  test('items come and go in between', () => {
    const { layouter, log, places } = filler()
    layouter.refresh(3)
    const [, , last] = layouter.getAllItemNodes()
    log.length = 0
    layouter.removeItem(1)
    layouter.removeItem(7)
    expect([layouter.getItemIndex(last!), last!.x, log]).toEqual([1, 0, []])
    layouter.insertItem(0)
    layouter.addItem()
    expect(log).toEqual(['+0', '+3'])
    expect([layouter.getItemIndex(last!), places()]).toEqual([2, [-100, 0, 100, 200]])
  })

  test('an item drawn in front stays there, and in its place', () => {
    const { row, layouter, places } = filler()
    layouter.refresh(3)
    const [first] = layouter.getAllItemNodes()
    first!.index = -1
    layouter.updateLayout()
    expect([row.children.at(-1), places()]).toEqual([first, [-100, 0, 100]])
  })

  test('a hidden list is placed when it is shown', () => {
    const { row, layouter, places } = filler()
    row.active = false
    layouter.refresh(2)
    expect(places()).toEqual([0, 0])
    row.active = true
    expect(places()).toEqual([-100, 0])
  })

  test('without a way to render it takes nothing', () => {
    const error = vi.spyOn(kv, 'error').mockReturnValue()
    const { layouter } = filler()
    layouter.init({} as never)
    expect(error).toHaveBeenCalledWith('bad handler when init layouter:', 'Row')
  })
})
