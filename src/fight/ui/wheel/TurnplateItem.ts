import { Animation, register, stopTweens, tween } from '#engine'
import { UIBase } from '#framework/ui/UIBase'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#game/parts/RewardEntry'

/** A slot of the wheel, with its prize. It turns about the wheel's middle. */
export class TurnplateItem extends UIBase {
  apply(reward: RewardEntry, index: number): void {
    const { node } = this
    stopTweens(node)
    this.getReady()
    void node.get(RewardCell)!.show(reward, true, 'spin')
    node.scale = 0
    tween(node)
      .wait(0.02 * index)
      .to(0.25, { scale: 1 }, 'backOut')
      .start()
  }
  getReady(): void {
    this.findChild('Bg')!.active = false
  }
  highlight(): void {
    this.findChild('Bg')!.active = true
    this.node.get(Animation)?.play()
  }
}
register({ TurnplateItem })
