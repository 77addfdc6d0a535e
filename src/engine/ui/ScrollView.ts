import { Component, register } from '../component.ts'
import type { Node } from '../node.ts'

export class ScrollView extends Component {
  content: Node | null = null // its parent is the window and has a Mask
  vertical = true
  horizontal = false
  inertia = true
  readonly dragging: boolean = false
  readonly moving: boolean = false // by itself
  get offset(): { x: number; y: number } {
    return { x: 0, y: 0 }
  }
  get maxOffset(): { x: number; y: number } {
    return { x: 0, y: 0 }
  }
  scrollTo(_x: number, _y: number, _seconds = 0): void {}
  stop(): void {}
}
register({ ScrollView })
