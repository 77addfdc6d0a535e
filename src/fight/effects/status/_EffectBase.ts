import { Component, type Node, Particles, register, type Vec3 } from '#engine'
import type { NetSyncEntity, RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { kv } from '#framework/kv'
import { join, leave } from '../audience'
import { follow, moveOutside } from '../follow'

/** Where a visual shows; each class reads more of it. */
export interface Settings {
  pos?: Vec3
  rot?: Vec3
  scale?: number
  follow?: boolean
  target?: Node | null
  targetEntity?: NetSyncEntity | null
  offset?: Vec3
  size?: number
  [more: string]: any
}

/** A plain visual of a status or a moment: it knows neither pause nor speed, and ends with the fight. */
export class _EffectBase extends Component implements RunningEffect {
  onRecycle: (() => void) | null = null
  recycled = false
  follow = false
  target: Node | null = null
  targetEntity: NetSyncEntity | null = null
  offset: Vec3 = { x: 0, y: 0, z: 0 }
  protected isOfFight = true
  private found: Particles[] | null = null
  private round = 0 // its node serves many

  /** All below its node, looked up once. */
  get particles(): Particles[] {
    this.found ??= this.node.all(Particles)
    return this.found
  }

  execute(settings: Settings, onRecycle: (() => void) | null): void {
    const { node } = this
    if (settings.pos) node.pos = settings.pos
    if (settings.rot) node.rot = settings.rot
    if (typeof settings.scale === 'number') node.scale = settings.scale
    node.active = true
    this.onRecycle = onRecycle
    this.recycled = false
    this.round++
    this.follow = !!settings.follow
    if (this.follow) {
      this.target = settings.target ?? null
      this.targetEntity = settings.targetEntity ?? null
      this.offset = settings.offset ?? { x: 0, y: 0, z: 0 }
    }
    if (this.isOfFight) join(this)
  }
  updateOffset(offset: Vec3): void {
    this.offset = offset
  }
  override lateUpdate(): void {
    if (this.follow) follow(this.node, this.target, this.targetEntity, this.offset)
  }

  recycle(): void {
    this.follow = false
    if (this.recycled) return
    this.recycled = true
    leave(this)
    this.onRecycle?.()
    this.moveOutside()
    kv.pool.put(this.node)
  }
  /** Others fade first. */
  stopAndRecycle(): void {
    this.recycle()
  }
  moveOutside(): void {
    moveOutside(this.node)
  }
  onFightEnd(): void {
    this.recycle()
  }

  /** Stops all, and hands the node back when the last one has faded. */
  protected fade(seconds: number): void {
    this.follow = false
    if (this.recycled) return
    for (const particle of this.particles) particle.loop = false
    this.later(seconds, () => {
      this.silence()
      this.recycle()
    })
  }
  /** In real seconds, unless it has ended by then. */
  protected later(seconds: number, step: () => void): void {
    const run = this.round
    kv.main.scheduleOnce(() => {
      if (run === this.round && !this.recycled) step()
    }, seconds)
  }

  protected play(loop: boolean): void {
    for (const particle of this.particles) {
      particle.loop = loop
      particle.play()
    }
  }
  protected silence(): void {
    for (const particle of this.particles) {
      particle.stop()
      particle.clear()
    }
  }

  // the fight's loader shows each once
  warm(_settings: object, done: (() => void) | null): void {
    this.play(true)
    done?.()
  }
  recycleWarm(): void {
    this.silence()
  }
  recycleParam(): void {}
}
register({ _EffectBase })
