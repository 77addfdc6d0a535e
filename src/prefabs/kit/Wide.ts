import { Component, register, screen } from '#engine'

/** Shows what is below it only on screens wider than this. */
export class Wide extends Component {
  than = 0

  override onEnable(): void {
    this.update()
  }
  override update(): void {
    for (const child of this.node.children) child.active = screen.w > this.than
  }
}
register({ Wide })
