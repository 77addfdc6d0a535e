import type { Node } from './node.ts'

/** A finger, in screen space. */
export interface Touch {
  id: number
  x: number
  y: number
  startX: number
  startY: number
  dx: number
  dy: number
  target: Node
}
