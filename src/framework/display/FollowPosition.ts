/*
 * Copies the target's position in every late update, in world or parent coordinates; without a
 * target the node stays put.
 */
import { Component, type Node, register } from '#engine'

/** Goes wherever another node goes. */
export class FollowPosition extends Component {
  target: Node | null = null
  isWorld = false

  override lateUpdate(): void {
    if (!this.target) return
    if (this.isWorld) this.node.worldPos = this.target.worldPos
    else this.node.setPos(this.target.x, this.target.y, this.target.z)
  }
}
register({ FollowPosition })
