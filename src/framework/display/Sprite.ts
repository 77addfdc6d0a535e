import { Component, Sprite as Picture, register } from '#engine'

/** Gives the node's picture its frame when the node starts. */
export class Sprite extends Component {
  static override needs = [Picture]

  sprite = ''

  override start(): void {
    this.node.get(Picture)!.frame = this.sprite
  }
}
register({ StartSprite: Sprite }) // "Sprite" is the picture itself
