/*
 * Draws the outline of a fighter from a pooled node whose parts are found by name. show() sizes
 * and places the parts once, then lateUpdate() keeps the whole node on the target until recycle()
 * gives it back to the pool. The recycled flag links the three, so each show() allows one
 * recycle().
 */
import { Component, type Node, register } from '#engine'
import { kv } from '#framework/kv'
import { EntityType } from '../enums'
import type { ColliderEntry } from '../types'

/** What is outlined, in metres; the colliders as their model has them. */
export interface AreaOptions {
  target: Node
  radius: number
  attackRange: number
  detectRange: number
  colliders: ColliderEntry[]
  scale: number
  type: EntityType
}

/** Shows whoever builds a fighter how far it sees, reaches and can be hit. */
export class Area extends Component {
  private target: Node | null = null
  private recycled = true

  show({ target, radius, attackRange, detectRange, colliders, scale, type }: AreaOptions): void {
    this.target = target
    this.recycled = false
    const part = (name: string) => this.node.find(name)!

    const isPlayer = type === EntityType.Player
    const detect = part('Detect')
    // The player's side looks towards smaller z, the others towards larger. A detectRange of 6 and
    // a radius of 1 put the part at z -7 for a player, 7 otherwise.
    detect.setPos(0, 0, (isPlayer ? -1 : 1) * (detectRange + radius))
    detect.rot = { x: -90, y: isPlayer ? 180 : 0, z: 0 }

    // Just the first collider is outlined; without one, both shapes are switched off below.
    const body = colliders[0]
    for (const shape of ['Sphere', 'Cylinder'] as const) {
      const node = part(shape)
      node.active = body?.type === shape
      if (!body || !node.active) continue
      const across = 2 * body.raidus * scale
      node.scale = across
      // Must follow the uniform scale, which would otherwise overwrite the height.
      if (shape === 'Cylinder') node.scaleY = (body.height ?? 0) * scale
      node.setPos(body.pos.x * scale, body.pos.y * scale, body.pos.z * scale)
    }
    part('InnerCircle').scale = 2 * radius
    // Reach counts from the edge of the body: radius 1 and attackRange 2 give a circle 6 across.
    part('OuterCircle').scale = 2 * (radius + attackRange)
  }

  recycle(): void {
    // A second call must not put the same node into the pool twice.
    if (this.recycled) return
    this.recycled = true
    kv.pool.put(this.node)
  }

  override lateUpdate(): void {
    if (!this.recycled && this.target?.isValid) this.node.setPos(this.target.x, this.target.y, this.target.z)
  }
}
register({ Area })
