import { Component, register, type Vec3 } from '#engine'

/** Faces the player, however the effect is turned to which it belongs. */
export class Still extends Component {
  tilt = 0 // degrees that it leans back: −45 stands square to the player's eye
  private readonly facing: Vec3 = { x: 0, y: 0, z: 0 }

  override lateUpdate(): void {
    this.facing.x = this.tilt
    this.node.worldRot = this.facing
  }
}
register({ Still })
