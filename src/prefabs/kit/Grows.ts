import { Component, register, screen } from '#engine'

/** Makes a picture larger while the window is wider than what it shows. */
export class Grows extends Component {
  from = 0 // units

  override update(): void {
    this.node.scale = Math.max(1, screen.w / this.from)
  }
}
register({ Grows })
