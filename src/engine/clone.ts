import { Component, create, engineClassOf } from './component.ts'
import { settingFor } from './data.ts'
import type { Node } from './node.ts'

const PLACE = [
  'active',
  'x',
  'y',
  'z',
  'rotX',
  'rotY',
  'rotZ',
  'scaleX',
  'scaleY',
  'scaleZ',
  'w',
  'h',
  'anchorX',
  'anchorY',
  'opacity',
  'fade',
] as const

/**
 * A copy of a tree, without parent. Components of the engine come with their present settings, those of the game with
 * the fields that a prefab once set. What led to a node or component of the tree leads to its copy.
 */
export function clone(top: Node, Node: new (name: string) => Node): Node {
  const copies = new Map<unknown, unknown>()
  const parts: [Component, Component][] = []
  const copy = (from: Node): Node => {
    const to = new Node(from.name)
    copies.set(from, to)
    for (const key of PLACE) (to as any)[key] = from[key]
    for (const part of from._parts) {
      const twin = create(part.constructor as new () => Component, to)
      to._parts.push(twin)
      copies.set(part, twin)
      parts.push([part, twin])
    }
    for (const child of from._children) copy(child).parent = to
    return to
  }
  const result = copy(top)
  const swap = (value: unknown) => copies.get(value) ?? value
  for (const [from, to] of parts) {
    to._given = from._given
    const { ownData } = from.constructor as typeof Component
    for (const key of new Set([...settingsOf(from), ...Object.keys(from._given ?? {}), 'enabled']))
      (to as any)[key] = settingFor((from as any)[key], swap, ownData)
  }
  return result
}

const known = new Map<Function, string[]>()

/** What can be set on a component of the engine: its fields, and accessors with both halves. */
function settingsOf(c: Component): string[] {
  const cls = engineClassOf(c)
  if (!cls) return []
  let names = known.get(cls)
  if (!names) {
    const base = create(class extends Component {}, c.node)
    names = Object.keys(create(cls, c.node)).filter(k => !(k in base))
    for (let p = cls.prototype; p !== Component.prototype; p = Object.getPrototypeOf(p))
      for (const [key, { get, set }] of Object.entries(Object.getOwnPropertyDescriptors(p)))
        if (get && set) names.push(key)
    names = names.filter(k => !k.startsWith('_'))
    known.set(cls, names)
  }
  return names
}
