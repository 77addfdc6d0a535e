import { Component, register } from '#engine'

/** Makes a row smaller while it is longer than the room there is. */
export class FitRow extends Component {
  room = 0 // units, as the parent counts them

  override onEnable(): void {
    this.listen(this.node, 'resize', () => this.fit())
    this.fit()
  }
  private fit(): void {
    this.node.scale = Math.min(1, this.room / Math.max(this.node.w, 1))
  }
}
register({ FitRow })
