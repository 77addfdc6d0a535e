import type { Component } from './component.ts'
import { settingFor } from './data.ts'
import { type NodeData, type PartData, Ref } from './jsx-runtime.ts'
import { Node, scene } from './node.ts'

export type Prefab = NodeData

/** A new tree, not yet in the scene. All nodes and components are there before the first setting is made. */
export function make(prefab: Prefab): Node {
  const made: [Component, PartData][] = []
  const top = build(prefab, made)
  for (const [component, { props, linked }] of made) {
    for (const key in props) (component as any)[key] = props[key]
    for (const key of linked) {
      const swap = (v: unknown) => (v instanceof Ref ? target(v, component, prefab) : v)
      ;(component as any)[key] = settingFor(props[key], swap, (component.constructor as typeof Component).ownData)
    }
  }
  return top
}

/** Begins the game: what stands in the root of this prefab moves directly below the scene, all at once. */
export function enter(main: Prefab): void {
  scene.active = false
  for (const node of [...make(main).children]) node.parent = scene
  scene.active = true
}

function build(data: NodeData, made: [Component, PartData][]): Node {
  const node = new Node(data.name)
  for (const key in data.attrs) (node as any)[key] = data.attrs[key]
  for (const part of data.parts) {
    // another one may have brought it along already
    const present = node._parts.find(c => c.constructor === part.part && !c._given)
    const component = present ?? node.add(part.part as new () => Component)
    component._given = part.props
    made.push([component, part])
  }
  for (const child of data.children) build(child, made).parent = node
  return node
}

function target(ref: Ref, from: Component, prefab: Prefab): unknown {
  const node = from.node.find(ref.path)
  const found = node && ref.part ? node.get(ref.part) : node
  if (found) return found
  const what = ref.part ? `${ref.part.name} at '${ref.path}'` : `node at '${ref.path}'`
  throw new Error(`${prefab.path || prefab.name}: ${from.node.path} finds no ${what}`)
}

/** Nodes that wait, switched off, for their next use: what pools are made of. */
export class NodeStore {
  private nodes: Node[] = []

  get size(): number {
    let size = 0
    for (const node of this.nodes) if (node.isValid) size++
    return size
  }
  /** The last one put, inactive. */
  take(): Node | null {
    let node = this.nodes.pop()
    while (node && !node.isValid) node = this.nodes.pop()
    return node ?? null
  }
  /** False when it is invalid or held already. */
  put(node: Node): boolean {
    if (!node.isValid || this.nodes.includes(node)) return false
    node.remove()
    node.active = false
    this.nodes.push(node)
    return true
  }
  clear(): void {
    for (const node of this.nodes.splice(0)) node.destroy()
  }
}
