import { type Component, Node, tween } from '#engine'

export function safeDestroy(object: Node | Component | null | undefined): void {
  if (object?.isValid) object.destroy()
}

export function getFullPath(node: Node): string {
  return `${node.parent ? getFullPath(node.parent) : ''}/${node.name}`
}

/** The node itself, its children, and only then what is below each of them. */
export function getChildByName(node: Node, name: string): Node | null {
  if (node.name === name) return node
  const child = node.children.find(c => c.name === name)
  if (child) return child
  for (const c of node.children) {
    const found = getChildByName(c, name)
    if (found) return found
  }
  return null
}

export function getChildrenByName(node: Node, name: string, out: Node[] = []): Node[] {
  for (const child of node.children) {
    if (child.name === name) out.push(child)
    getChildrenByName(child, name, out)
  }
  return out
}

/** One element for each item, copies of the template where they are lacking; elements without an item are hidden. */
export function syncElementBySource<E extends Node | Component, I>(
  elements: E[],
  items: readonly I[],
  template: Node,
  type?: (new () => E) | string | null,
  onEach?: ((index: number, element: E, item: I) => void) | null,
  onDone?: (() => void) | null,
): void {
  while (elements.length < items.length) {
    const copy = template.clone()
    copy.parent = template.parent
    elements.push((type ? copy.need(type as new () => Component) : copy) as E)
  }
  elements.forEach((element, i) => {
    const item = items[i]
    const node: Node = element instanceof Node ? element : element.node
    node.active = !!item
    if (item) onEach?.(i, element, item)
  })
  onDone?.()
}

/** The node jumps to one and a half its size and shrinks back. */
export function scaleHighlight(node: Node, onDone?: (() => void) | null, seconds = 0.3): void {
  const big = { scaleX: 1.5, scaleY: 1.5, scaleZ: 1.5 }
  const back = { scaleX: 1, scaleY: 1, scaleZ: 1 }
  tween(node)
    .set(big)
    .to(seconds, back)
    .call(() => onDone?.())
    .start()
}

/** Effects report their particles after each start. Nothing has to be kept of them. */
export function cachedParticle(_path: string, _particles: readonly Component[]): void {}
