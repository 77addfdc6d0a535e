import { Component, register, Sprite } from '#engine'

/** A picture that code turns grey. */
export class Grayable extends Component {
  isGray = false

  setGray(on: boolean): void {
    this.isGray = on
    this.node.get(Sprite)!.grey = on
  }
}
register({ Grayable })
