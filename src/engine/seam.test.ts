import { afterEach, expect, test } from 'vitest'
import { Node, scene } from '#engine'
import { seeded } from './random.ts'
import { ALL, Changed, type Changing, changes } from './seam.ts'
import { play } from './test.ts'

afterEach(() => {
  changes.on = false
  changes.list.length = 0
})

interface View {
  x: number
  shown: boolean
  children: readonly Node[]
}

/** The least that a renderer does: it looks only at what the list names. */
function draw(): void {
  for (const node of changes.list as (Node & Changing)[]) {
    const what = node.changed
    node.changed = 0
    if (what & Changed.Gone) {
      letGo(node)
      continue
    }
    node.view ??= { x: 0, shown: false, children: [] }
    const view = node.view as View
    if (what & Changed.Place) view.x = node.x
    if (what & Changed.Shown) view.shown = node.active
    if (what & Changed.Children) view.children = node.children
  }
  changes.list.length = 0
}

function letGo(node: Node): void {
  node.view = null
  node.changed = ALL
  node.children.forEach(letGo)
}

/** What the pictures show, and what they should. */
const picture = (node: Node): unknown => {
  const view = node.view as View | null
  return view?.shown ? [view.x, view.children.map(picture).filter(Boolean)] : null
}
const truth = (node: Node): unknown => (node.active ? [node.x, node.children.map(truth).filter(Boolean)] : null)

test('whoever looks only at the changes sees the whole scene', async () => {
  await play()
  changes.on = true
  const top = new Node()
  top.parent = scene
  const dice = seeded(3)
  const pick = <T>(list: readonly T[]) => list[Math.floor(dice() * list.length)]!
  let nodes: Node[] = [top]
  for (let round = 0; round < 2000; round++) {
    for (let i = 0; i < 4; i++) {
      const node = pick(nodes)
      const act = pick([
        () => {
          const child = new Node()
          child.active = dice() < 0.7
          child.parent = node
          nodes.push(child)
        },
        () => {
          node.x = Math.floor(dice() * 100)
        },
        () => {
          if (node !== top) node.active = !node.active
        },
        () => {
          node.index = Math.floor(dice() * 4) - 1
        },
        () => {
          const to = pick(nodes)
          for (let up: Node | null = to; up; up = up.parent) if (up === node) return
          if (node !== top) node.parent = to
        },
        () => {
          if (node !== top && dice() < 0.5) node.remove()
        },
        () => {
          if (node !== top && nodes.length > 30) node.destroy()
        },
      ])
      act()
    }
    nodes = nodes.filter(n => n.isValid)
    draw()
    expect(picture(top)).toEqual(truth(top))
  }
})
