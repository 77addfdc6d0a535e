import { type Node, stopTweens } from '#engine'
import { kv } from '#framework/kv'

/** A node as plain numbers, for tweens that may outlive it: reads give 0 then, writes do nothing, and tweens end. */
export class Noder {
  declare x: number
  declare y: number
  declare width: number
  declare height: number
  declare anchorX: number
  declare anchorY: number
  declare scaleX: number
  declare scaleY: number
  declare scaleZ: number
  declare scale: number // reads x, sets all three

  private constructor(readonly node: Node | null) {}

  static create(node: Node | null): Noder {
    return new Noder(node)
  }

  get valid(): boolean {
    if (this.node?.isValid) return true
    stopTweens(this)
    return false
  }

  get size(): { w: number; h: number } {
    return { w: this.width, h: this.height }
  }
  set size({ w, h }: { w: number; h: number }) {
    this.width = w
    this.height = h
  }

  get opacity(): number {
    return this.valid ? this.node!.opacity : 0
  }
  set opacity(opacity: number) {
    if (this.valid) this.node!.opacity = kv.util.clampNumber(opacity, 0, 255)
  }
}

const FIELDS = {
  x: 'x',
  y: 'y',
  width: 'w',
  height: 'h',
  anchorX: 'anchorX',
  anchorY: 'anchorY',
  scaleX: 'scaleX',
  scaleY: 'scaleY',
  scaleZ: 'scaleZ',
  scale: 'scale',
} as const

for (const [name, field] of Object.entries(FIELDS)) {
  Object.defineProperty(Noder.prototype, name, {
    get(this: Noder) {
      return this.valid ? this.node![field] : 0
    },
    set(this: Noder, value: number) {
      if (this.valid) this.node![field] = value
    },
  })
}
