import { type Class, Component, classOf } from './component.ts'
import { needsCopy } from './data.ts'
import type { Button, Label, Mesh, Node, RichText, ScrollView, Sprite } from './index.ts'

/** One component of a node in a prefab. */
export class PartData {
  /** Settings that each new component gets a value of its own for: lists, and all with an `at` inside. */
  readonly linked: string[]
  constructor(
    readonly part: Class,
    readonly props: Record<string, unknown>,
  ) {
    const { ownData } = part as typeof Component
    this.linked = Object.keys(props).filter(key => needsCopy(props[key], v => v instanceof Ref, ownData))
  }
}

/** A node in a prefab, with all below it. */
export class NodeData {
  path = '' // where it was loaded from
  constructor(
    readonly name: string,
    readonly attrs: Record<string, unknown>,
    readonly parts: PartData[],
    readonly children: NodeData[],
  ) {}
}

/** Stands for a node of the same prefab, or for its component. */
export class Ref {
  constructor(
    readonly path: string,
    readonly part?: Class<any>,
  ) {}
}

/** The node there, seen from the one that carries the component; `..` goes up. */
export function at(path: string): Node
export function at<T>(path: string, part: Class<T>): T
export function at(path: string, part?: Class<any>): any {
  return new Ref(path, part)
}

const places = {
  name: '',
  active: true,
  x: 0,
  y: 0,
  z: 0,
  rotX: 0,
  rotY: 0,
  rotZ: 0,
  angle: 0,
  scaleX: 1,
  scaleY: 1,
  scaleZ: 1,
  scale: 1,
  w: 0,
  h: 0,
  anchorX: 0.5,
  anchorY: 0.5,
  opacity: 255,
  fade: 1,
}

/** The short forms of a node with that component. */
const short: Record<string, string | null> = {
  node: null,
  sprite: 'Sprite',
  label: 'Label',
  rich: 'RichText',
  button: 'Button',
  scroll: 'ScrollView',
  mesh: 'Mesh',
}

type Child = NodeData | PartData | undefined | false | null | Child[]
type Plain<T> = { [K in keyof T]: T[K] extends (...a: any[]) => any ? never : K }[keyof T]
type Hidden = keyof Component | `_${string}`
export type Settings<T> = { [K in Exclude<Plain<T>, Hidden> | 'enabled']?: K extends keyof T ? T[K] : boolean }
export type NodeAttrs = { [K in keyof typeof places]?: Node[K] } & { from?: NodeData; children?: Child }

function node(part: Class | null, { children, from, ...props }: Record<string, any>): NodeData {
  const attrs: Record<string, unknown> = {}
  const settings: Record<string, unknown> = {}
  for (const key in props) (key in places ? attrs : settings)[key] = props[key]
  const inside = [children].flat(Number.POSITIVE_INFINITY)
  const parts = inside.filter(c => c instanceof PartData)
  if (part) parts.unshift(new PartData(part, settings))
  const data = new NodeData(
    props.name ?? '',
    attrs,
    parts,
    inside.filter(c => c instanceof NodeData),
  )
  return from ? onTop(from, data) : data
}

/** What both have is taken from `over`: components by their class, nodes below by their name. */
function onTop(under: NodeData, over: NodeData): NodeData {
  const parts = merged(
    under.parts,
    over.parts,
    (a, b) => a.part === b.part,
    (a, b) => new PartData(a.part, { ...a.props, ...b.props }),
  )
  const children = merged(under.children, over.children, (a, b) => a.name !== '' && a.name === b.name, onTop)
  return new NodeData(over.name || under.name, { ...under.attrs, ...over.attrs }, parts, children)
}

function merged<T>(under: T[], over: T[], same: (a: T, b: T) => boolean, join: (a: T, b: T) => T): T[] {
  const left = [...over]
  const result = under.map(a => {
    const i = left.findIndex(b => same(a, b))
    return i < 0 ? a : join(a, left.splice(i, 1)[0]!)
  })
  return [...result, ...left]
}

/** A short form of its own for a node with that component. */
export const element =
  <T extends Component>(c: new () => T) =>
  (p: NodeAttrs & Settings<T>): NodeData =>
    node(c, p)

export function jsx(type: any, props: any): any {
  if (typeof type === 'string') return node(short[type] ? classOf(short[type])! : null, props)
  return type.prototype instanceof Component ? new PartData(type, props) : type(props)
}
export { jsx as jsxDEV, jsx as jsxs }

export namespace JSX {
  export type Element = any
  export type ElementType = keyof IntrinsicElements | (new () => Component) | ((p: any) => Element)
  export interface ElementChildrenAttribute {
    children: unknown
  }
  export type LibraryManagedAttributes<C, P> = C extends new () => infer T ? (T extends Component ? Settings<T> : P) : P
  export interface IntrinsicElements {
    node: NodeAttrs
    sprite: NodeAttrs & Settings<Sprite>
    label: NodeAttrs & Settings<Label>
    rich: NodeAttrs & Settings<RichText>
    button: NodeAttrs & Settings<Button>
    scroll: NodeAttrs & Settings<ScrollView>
    mesh: NodeAttrs & Settings<Mesh>
  }
}
