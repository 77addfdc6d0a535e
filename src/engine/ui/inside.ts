import { worldMatrix } from '../matrix.ts'
import type { Node } from '../node.ts'

/** Whether a point of the screen lies on a node's own w × h, or on the ellipse in it. */
export function isInside(node: Node, x: number, y: number, round = false): boolean {
  const { w, h } = node
  const m = worldMatrix(node)
  const area = m[0]! * m[5]! - m[1]! * m[4]!
  if (!area) return false // squeezed to nothing
  const dx = x - m[12]!
  const dy = y - m[13]!
  // as shares of the size, from the middle
  const u = (dx * m[5]! - dy * m[4]!) / area / w + node.anchorX - 0.5
  const v = (dy * m[0]! - dx * m[1]!) / area / h + node.anchorY - 0.5
  return round ? u * u + v * v <= 0.25 : Math.abs(u) <= 0.5 && Math.abs(v) <= 0.5
}
