import type { Rect } from './matrix.ts'
import type { Node } from './node.ts'
import { scene } from './node.ts'
import { screen } from './screen.ts'
import { layoutText } from './text.ts'
import { Canvas } from './ui/Canvas.ts'
import { Label } from './ui/Label.ts'
import { Mask } from './ui/Mask.ts'
import { RichText } from './ui/RichText.ts'

// What a player would see, worked out without drawing anything: the eyes of the tests.

/** The visible nodes of the interface in drawing order, later ones on top. */
export function drawn(): Node[] {
  const found: Node[] = []
  const canvases = scene.all(Canvas).filter(c => c.node.activeInTree)
  canvases.sort((a, b) => a.order - b.order)
  for (const { node } of canvases) look(node, 1, { x: 0, y: 0, w: screen.w, h: screen.h }, found)
  return found
}

/** The texts among them. */
export function seen(): string[] {
  return drawn()
    .map(node => node.get(Label))
    .filter(label => label?.enabled && label.alpha > 1)
    .map(label => (label instanceof RichText ? lettersOf(label) : label!.text))
    .filter(text => text !== '')
}

const lettersOf = (label: Label) =>
  layoutText(label)
    .runs.map(run => run.text)
    .join('')

function look(node: Node, above: number, window: Rect, found: Node[]): void {
  if (!node.active) return
  const share = above * (node.opacity / 255) * node.fade
  // at opacity 1 a node takes taps, but nobody sees it
  if (share * 255 <= 1.001 || node.scaleX === 0 || node.scaleY === 0) return
  const rect = node.worldRect()
  if (overlap(rect, window)) found.push(node)
  const inside = node.get(Mask)?.enabled ? cut(rect, window) : window
  if (inside.w <= 0 || inside.h <= 0) return
  for (const child of node.children) look(child, share, inside, found)
}

const overlap = (a: Rect, b: Rect) => a.x < b.x + b.w && b.x < a.x + a.w && a.y < b.y + b.h && b.y < a.y + a.h

function cut(a: Rect, b: Rect): Rect {
  const x = Math.max(a.x, b.x)
  const y = Math.max(a.y, b.y)
  return { x, y, w: Math.min(a.x + a.w, b.x + b.w) - x, h: Math.min(a.y + a.h, b.y + b.h) - y }
}

/** A subtree as text: names, what is switched off, components, texts. */
export function tree(node: Node, depth = 0): string {
  const parts = node._parts.map(c => c.constructor.name + (c.enabled ? '' : ' off')).join(', ')
  const text = node.get(Label)?.text
  const line = [
    '  '.repeat(depth) + node.name,
    node.active ? '' : '(off)',
    parts && `[${parts}]`,
    text && JSON.stringify(text),
  ]
  return [line.filter(Boolean).join(' '), ...node.children.map(c => tree(c, depth + 1))].join('\n')
}
