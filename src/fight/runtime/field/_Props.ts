import { Component, type Node, register, type Vec3 } from '#engine'
import { kv } from '#framework/kv'

export interface PropsOptions {
  pos?: Vec3
  parent?: Node | null
}

/** Something from a pool that lies on the battlefield, and goes back once. */
export class _Props extends Component {
  protected onRecycle: (() => void) | null = null
  protected recycled = true

  execute(_options: PropsOptions, onRecycle: (() => void) | null): void {
    this.node.active = true
    this.onRecycle = onRecycle
    this.recycled = false
  }

  recycle(): void {
    if (this.recycled) return
    this.recycled = true
    this.onRecycle?.()
    kv.pool.put(this.node)
  }
}
register({ _Props })
