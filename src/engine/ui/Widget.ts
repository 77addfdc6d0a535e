import { Component, register } from '../component.ts'
import type { Node } from '../node.ts'

/** Keeps its place at the edges or the middle of another node. */
export class Widget extends Component {
  left: number | null = null
  right: number | null = null
  top: number | null = null
  bottom: number | null = null
  centerX: number | null = null
  centerY: number | null = null
  target: Node | null = null // null: the parent
  align(): void {}
}
register({ Widget })
