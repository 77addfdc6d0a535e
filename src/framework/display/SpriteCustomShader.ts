import { Component, register, Sprite } from '#engine'

/** Lets the light on its sprite move on. The sprite's shader knows by itself where the picture lies. */
export class SpriteCustomShader extends Component {
  static override needs = [Sprite]

  private time = 0

  override onEnable(): void {
    this.time = 0
  }

  override update(dt: number): void {
    this.time += dt
    this.node.get(Sprite)!.set('time', this.time)
  }
}
register({ SpriteCustomShader })
