import { type Node, register, Sprite } from '#engine'
import { UIBase } from '#framework/ui/UIBase'

/** Over a card on the field: how long it still waits. */
export class StopWatch extends UIBase {
  private layer!: Sprite
  private pointer!: Node

  override async init(): Promise<void> {
    this.setInited(true)
    this.layer = this.getChildComponent('Layer', Sprite)
    this.pointer = this.findChild('Pointer')!
    this.updateProgress(0)
    this.node.active = true
  }
  override async show(): Promise<void> {
    if (!this.hasInited()) void this.init()
  }
  updateProgress(share: number): void {
    const turned = Math.min(1, share)
    this.layer.fill = -turned
    this.pointer.angle = -360 * turned
  }
}
register({ StopWatch })
