import { Component, register } from '#engine'

/** Lies on the ground, however high the effect plays that it belongs to. */
export class Grounded extends Component {
  override lateUpdate(): void {
    this.node.y = -this.node.parent!.y
  }
}
register({ Grounded })
