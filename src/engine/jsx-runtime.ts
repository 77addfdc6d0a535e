import type { Button, Class, Component, Label, Mesh, Node, RichText, ScrollView, Sprite } from '#engine'
export interface PartData {
  part: Class
  props: Record<string, unknown>
}
export interface NodeData {
  name: string
  attrs: Record<string, unknown>
  parts: PartData[]
  children: NodeData[]
}
type Child = NodeData | PartData | undefined | false | null | Child[]
type Plain<T> = { [K in keyof T]: T[K] extends (...a: any[]) => any ? never : K }[keyof T]
export type Settings<T> = { [K in Exclude<Plain<T>, keyof Component> | 'enabled']?: K extends keyof T ? T[K] : boolean }
type Place =
  | 'name'
  | 'active'
  | 'x'
  | 'y'
  | 'z'
  | 'rotX'
  | 'rotY'
  | 'rotZ'
  | 'angle'
  | 'scaleX'
  | 'scaleY'
  | 'scaleZ'
  | 'scale'
  | 'w'
  | 'h'
  | 'anchorX'
  | 'anchorY'
  | 'opacity'
  | 'fade'
export type NodeAttrs = { [K in Place]?: Node[K] } & { from?: NodeData; children?: Child }
class Ref {
  constructor(
    public path: string,
    public part?: Class,
  ) {}
}
export function at(path: string): Node
export function at<T>(path: string, part: Class<T>): T
export function at(path: string, part?: any): any {
  return new Ref(path, part)
}
export const short: Record<string, any> = {}
let Base: any = null
export const setBase = (b: any) => {
  Base = b
}
const own = new Set<string>([
  'name',
  'active',
  'x',
  'y',
  'z',
  'rotX',
  'rotY',
  'rotZ',
  'angle',
  'scaleX',
  'scaleY',
  'scaleZ',
  'scale',
  'w',
  'h',
  'anchorX',
  'anchorY',
  'opacity',
  'fade',
])
const node = (part: any, { children, from, ...p }: any): NodeData => {
  const kids = ([children].flat(9) as any[]).filter(Boolean),
    attrs: any = { ...from?.attrs },
    rest: any = {}
  for (const k in p) (own.has(k) ? attrs : rest)[k] = p[k]
  const parts = [...(from?.parts ?? []), ...kids.filter(k => 'part' in k)]
  if (part) parts.unshift({ part, props: rest })
  return {
    name: attrs.name ?? '',
    attrs,
    parts,
    children: [...(from?.children ?? []), ...kids.filter(k => !('part' in k))],
  }
}
export const element =
  <T extends Component>(c: new () => T) =>
  (p: NodeAttrs & Settings<T>): NodeData =>
    node(c, p)
export function jsx(type: any, p: any): any {
  if (typeof type !== 'function') return node(short[type], p)
  const { children, ...props } = p
  return type.prototype instanceof Base ? { part: type, props } : type(p)
}
export { jsx as jsxs, jsx as jsxDEV }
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
export function make(d: NodeData, N: any): Node {
  const todo: [any, any][] = []
  const build = (d: NodeData): any => {
    const n = new N(d.name)
    for (const k in d.attrs) n[k] = d.attrs[k]
    for (const p of d.parts) todo.push([n.add(p.part), p.props])
    for (const c of d.children) build(c).parent = n
    return n
  }
  const root = build(d)
  const fix = (c: any, v: any): any => {
    if (v instanceof Ref) {
      const n = c.node.find(v.path)
      if (!n) throw new Error(`${d.name}: nothing at ${v.path}`)
      return v.part ? n.get(v.part) : n
    }
    return Array.isArray(v) ? v.map(x => fix(c, x)) : v
  }
  for (const [c, p] of todo) for (const k in p) c[k] = fix(c, p[k])
  return root
}
