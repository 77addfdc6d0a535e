import { expect, test } from 'vitest'
import { Component, Node, register, scene } from '#engine'
import { play } from './test.ts'

let told: string[] = []

/** Writes down every hook. */
class Teller extends Component {
  onLoad() {
    told.push(`load ${this.node.name}`)
  }
  onEnable() {
    told.push(`enable ${this.node.name}`)
  }
  start() {
    told.push(`start ${this.node.name}`)
  }
  update() {
    told.push(`update ${this.node.name}`)
  }
  lateUpdate() {
    told.push(`late ${this.node.name}`)
  }
  onDisable() {
    told.push(`disable ${this.node.name}`)
  }
  onDestroy() {
    told.push(`destroy ${this.node.name}`)
  }
}
class Early extends Teller {
  static override order = -10
}
register({ Teller, Early })

const heard = () => told.splice(0).join(', ')

/** a (b (c), d), told by all; d before all others. */
function family() {
  const [a, b, c, d] = ['a', 'b', 'c', 'd'].map(name => new Node(name)) as [Node, Node, Node, Node]
  b.parent = a
  c.parent = b
  d.parent = a
  for (const n of [a, b, c]) n.add(Teller)
  d.add(Early)
  told = []
  return { a, b, c, d }
}

test('hooks run inside the call, by order, then parents first', async () => {
  const g = await play()
  const { a, b } = family()
  b.active = false
  a.parent = scene
  expect(heard()).toBe('load d, load a, enable d, enable a')
  b.active = true
  expect(heard()).toBe('load b, load c, enable b, enable c')
  await g.run(1 / 60)
  expect(heard()).toBe(
    'start d, start a, start b, start c, update d, update a, update b, update c, late d, late a, late b, late c',
  )
  a.active = false
  expect(heard()).toBe('disable d, disable a, disable b, disable c')
  a.active = true
  expect(heard()).toBe('enable d, enable a, enable b, enable c')
  a.destroy()
  expect(heard()).toBe('disable d, disable a, disable b, disable c, destroy a, destroy b, destroy c, destroy d')
  await g.run(1 / 60)
  expect(heard()).toBe('')
})
