import { beforeEach, expect, test } from 'vitest'
import { Component, Node, scene } from '#engine'
import { play } from './test.ts'

let told: string[] = []
const heard = () => told.splice(0).join(', ')

/** Writes down every hook; `also` lets a test interfere. */
class Teller extends Component {
  also: Partial<Record<string, () => void>> = {}
  private tell(hook: string) {
    told.push(`${hook} ${this.node.name}`)
    this.also[hook]?.()
  }
  override onLoad() {
    this.tell('load')
  }
  override onEnable() {
    this.tell('enable')
  }
  override start() {
    this.tell('start')
  }
  override update() {
    this.tell('update')
  }
  override lateUpdate() {
    this.tell('late')
  }
  override onDisable() {
    this.tell('disable')
  }
  override onDestroy() {
    this.tell('destroy')
  }
}
class Early extends Teller {
  static override order = -10
}

function teller(name: string, parent: Node, also: Teller['also'] = {}, cls = Teller): Teller {
  const node = new Node(name)
  const teller = node.add(cls)
  teller.also = also
  node.parent = parent
  return teller
}

/** a (b (c), d), not yet in the scene; d goes before all others. */
function family() {
  const a = teller('a', new Node())
  a.node.remove()
  const b = teller('b', a.node)
  const c = teller('c', b.node)
  const d = teller('d', a.node, {}, Early)
  return { a, b, c, d }
}

beforeEach(() => {
  told = []
})

test('hooks run inside the call, by order, then parents first', async () => {
  const g = await play()
  const { a, b } = family()
  b.node.active = false
  a.node.parent = scene
  expect(heard()).toBe('load d, load a, enable d, enable a')
  b.node.active = true
  expect(heard()).toBe('load b, load c, enable b, enable c')
  await g.run(1 / 60)
  expect(heard()).toBe(
    'start d, start a, start b, start c, update d, update a, update b, update c, late d, late a, late b, late c',
  )
  a.node.active = false
  expect(heard()).toBe('disable d, disable a, disable b, disable c')
  a.node.active = true
  expect(heard()).toBe('enable d, enable a, enable b, enable c')
  a.node.destroy()
  expect(heard()).toBe('disable d, disable a, disable b, disable c, destroy a, destroy b, destroy c, destroy d')
  await g.run(1 / 60)
  expect(heard()).toBe('')
})

test('whoever is switched off by an earlier hook is skipped', async () => {
  await play()
  const { a, b, c, d } = family()
  a.also.load = () => {
    b.node.active = false
  }
  a.also.enable = () => d.node.destroy()
  a.node.parent = scene
  expect(heard()).toBe('load d, load a, enable d, enable a, disable d, destroy d')
  // back on before its turn to go off: it stays on
  a.also = {}
  b.node.active = true
  heard()
  b.also.disable = () => {
    b.node.active = true
  }
  b.node.active = false
  expect(heard()).toBe('disable b, enable b')
  expect(c.node.activeInTree).toBe(true)
})

test('a destroyed node is gone, whatever its hooks try', async () => {
  const g = await play()
  const { a, b, c } = family()
  a.node.parent = scene
  const saved = c.node
  b.also.disable = () => {
    b.node.parent = scene // refused
    saved.parent = scene // a child may still be rescued
    b.node.destroy()
  }
  b.also.destroy = () => b.node.destroy()
  heard()
  b.node.destroy()
  expect(heard()).toBe('disable b, destroy b')
  expect([b.isValid, b.node.isValid, b.node.parent, saved.isValid]).toEqual([false, false, null, true])
  b.node.active = true
  b.node.parent = scene
  b.enabled = false
  b.scheduleOnce(() => told.push('timer'), 0)
  heard()
  await g.run(0.1)
  expect(told.some(t => t.endsWith(' b') || t === 'timer')).toBe(false)
})

test('new ones join in at the right step of the frame', async () => {
  const g = await play()
  const a = teller('a', scene, {
    start: () => void teller('b', scene),
    update: () => {
      a.also = {}
      teller('c', scene)
    },
  })
  heard()
  await g.run(1 / 60)
  expect(heard()).toBe(
    'start a, load b, enable b, start b, update a, load c, enable c, update b, start c, late a, late b, late c',
  )
})

test('in an update, others may go, come and go to sleep', async () => {
  const g = await play()
  const [a, b, c] = ['a', 'b', 'c'].map(name => teller(name, scene)) as [Teller, Teller, Teller]
  await g.run(1 / 60)
  heard()
  a.also.update = () => {
    a.also = {}
    a.destroy()
    b.node.destroy()
    c.enabled = false
    c.enabled = true
  }
  await g.run(1 / 60)
  expect(heard()).toBe('update a, disable a, destroy a, disable b, destroy b, disable c, enable c, late c')
  await g.run(1 / 60)
  expect(heard()).toBe('update c, late c')
})

test('an error stops nobody else', async () => {
  const g = await play()
  const fail = () => {
    throw new Error('oh')
  }
  teller('a', scene, { load: fail, enable: fail, start: fail, update: fail, late: fail })
  teller('b', scene)
  heard()
  await g.run(1 / 60)
  expect(heard()).toBe('start a, start b, update a, update b, late a, late b')
  expect(g.errors()).toHaveLength(5)
})
