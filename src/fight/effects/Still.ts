import { Component, register, type Vec3 } from '#engine'

const UPRIGHT: Vec3 = { x: 0, y: 0, z: 0 }

/** Stands upright and unturned, however the effect is turned to which it belongs. */
export class Still extends Component {
  override lateUpdate(): void {
    this.node.worldRot = UPRIGHT
  }
}
register({ Still })
