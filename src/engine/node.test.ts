import { expect, test } from 'vitest'
import { Component, Label, Node, register, Sprite, scene, type Vec3 } from '#engine'
import { play } from './test.ts'

const rounded = (v: object) =>
  Object.fromEntries(Object.entries(v).map(([key, n]) => [key, Math.round(n * 1e6) / 1e6 + 0]))
const vec = (x: number, y: number, z: number): Vec3 => ({ x, y, z })

test.each<[string, Vec3, Vec3, Vec3]>([
  // turn          seen from the node   in the world
  ['yaw', vec(0, 90, 0), vec(0, 0, 1), vec(1, 0, 0)],
  ['pitch', vec(-45, 0, 0), vec(0, 0, -1), vec(0, -Math.SQRT1_2, -Math.SQRT1_2)],
  ['roll', vec(0, 0, 90), vec(1, 0, 0), vec(0, 1, 0)],
  // a pitched aim keeps its slope all round: yaw is outermost
  ['yaw and pitch', vec(-30, 90, 0), vec(0, 0, 1), vec(Math.cos(Math.PI / 6), 0.5, 0)],
  ['all three', vec(90, 90, 90), vec(1, 0, 0), vec(1, 0, 0)],
])('%s turns as agreed', (_, rot, local, world) => {
  const node = new Node()
  node.rot = rot
  expect(rounded(node.toWorld(local))).toEqual(rounded(world))
})

test('places and turns hold through a crooked tree', () => {
  const top = new Node()
  top.pos = vec(3, -2, 5)
  top.rot = vec(20, 130, -40)
  top.scaleX = -2
  top.scaleY = 0.5
  const between = new Node()
  between.parent = top
  between.scale = 3
  between.rotZ = 400
  const node = new Node()
  node.parent = between
  node.pos = vec(1, 2, 3)
  const p = vec(4, 5, 6)
  expect(rounded(node.toLocal(node.toWorld(p)))).toEqual(p)
  node.worldPos = vec(7, 8, 9)
  expect(rounded(node.worldPos)).toEqual(vec(7, 8, 9))
  top.x += 1 // what hangs below moves along
  expect(rounded(node.worldPos)).toEqual(vec(8, 8, 9))
  expect(between.rotZ).toBe(400)
  top.scale = 2
  node.worldRot = vec(10, -170, 60)
  expect(rounded(node.worldRot)).toEqual(vec(10, -170, 60))
  expect(rounded(node.toLocal(p, p))).toEqual(rounded(p))
  top.scale = 0
  expect(node.toLocal(vec(1, 1, 1))).toEqual(vec(0, 0, 0))
})

test('the box of a turned picture', () => {
  const node = new Node()
  node.setSize(100, 40)
  node.anchorX = 0
  node.pos = vec(10, 20, 0)
  expect(rounded(node.worldRect())).toEqual({ x: 10, y: 0, w: 100, h: 40 })
  node.angle = 90
  expect(rounded(node.worldRect())).toEqual({ x: -10, y: 20, w: 40, h: 100 })
})

test('children keep their order, and lists that somebody holds stay as they were', () => {
  const top = new Node('top')
  const [a, b, c] = ['a', 'b', 'c'].map(name => {
    const n = new Node(name)
    n.parent = top
    return n
  }) as [Node, Node, Node]
  const before = top.children
  a.index = -1
  c.index = 0
  expect(top.children.map(n => n.name).join('')).toBe('cba')
  b.parent = top
  expect(top.children.map(n => n.name).join('')).toBe('cab')
  b.remove()
  expect(before.map(n => n.name).join('')).toBe('abc')
  expect(() => {
    top.parent = a
  }).toThrow()
  expect(top.find('a/../c')).toBe(c)
  expect([top.find(''), top.find('a/x'), a.path]).toEqual([top, null, '/top/a'])
})

class Hero extends Component {
  title: Label | null = null
  friends: Node[] = []
  power = 1
  secret = 1
}
class Price extends Label {}
register({ Hero, Price })

test('components are found by class, base class and name', () => {
  const top = new Node()
  const child = new Node()
  child.parent = top
  const price = child.add(Price)
  expect([top.get(Label), top.first(Label), top.first('Label'), child.get('Price')]).toEqual([
    null,
    price,
    price,
    price,
  ])
  expect(top.all(Component)).toEqual([price])
  expect(child.need(Label)).toBe(price)
  expect(top.get('Nobody')).toBe(null)
  expect(() => top.add('Nobody')).toThrow('Nobody')
})

test('a clone has settings of its own and leads to its own parts', async () => {
  await play()
  const top = new Node('top')
  const text = new Node('text')
  text.parent = top
  text.add(Price).text = 'Lv.3'
  const elsewhere = new Node('elsewhere')
  const hero = top.add(Hero)
  hero._given = { title: 0, friends: 0, power: 0 } // as if a prefab had set them
  Object.assign(hero, { title: text.get(Label), friends: [text, elsewhere], power: 7, secret: 7 })
  top.add(Sprite).alpha = 128
  top.on('click', () => {
    throw new Error('listeners stay behind')
  })
  top.active = false
  top.parent = scene
  const copy = top.clone()
  const twin = copy.get(Hero)!
  expect([copy.parent, copy.active, copy.get(Sprite)!.alpha]).toEqual([null, false, 128])
  expect([twin.power, twin.secret, twin.title!.text]).toEqual([7, 1, 'Lv.3'])
  expect(twin.title!.node).toBe(copy.children[0])
  expect(twin.friends).toEqual([copy.children[0], elsewhere])
  copy.emit('click')
  twin.title!.text = 'Lv.4'
  expect(text.get(Label)!.text).toBe('Lv.3')
})
