import { Animation, register, stopTweens, tween } from '#engine'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#game/parts/RewardEntry'
import type { OpenableBox } from './BoxSelectionData'

const PER_ROW = 3

/** A chest of the treasure. */
export class BoxSelectionItem extends UIBase {
  index = 0
  data!: OpenableBox

  private get cell(): RewardCell {
    return this.getChildComponent('Container/RewardCell', RewardCell)
  }

  apply(index: number, box: OpenableBox, onOpen: (item: BoxSelectionItem) => void): void {
    this.index = index
    this.data = box
    const container = this.findChild('Container')!
    this.cell.node.active = false
    if (box.opened && box.reward) void this.cell.show(box.reward, true, 'key_box')
    this.setOpen(box.opened)
    kv.ui.setButtonHandlerByNode(this.findChild('Container/Close'), () => onOpen(this))
    stopTweens(container)
    container.scale = 0
    tween(container)
      .wait(0.02 * (index % PER_ROW))
      .to(0.3, { scale: 1 }, 'quadOut')
      .start()
  }
  private setOpen(isOpen: boolean): void {
    this.findChild('Container/Close')!.active = !isOpen
    for (const half of ['Open', 'Front']) this.findChild(`Container/${half}`)!.active = isOpen
  }

  /** Settles when the reward stands in it. */
  async doOpen(reward: RewardEntry): Promise<void> {
    const { cell } = this
    this.setOpen(true)
    await cell.show(reward, true, 'key_box')
    if (!this.isValid) return
    this.findChild('Container/Open')!.get(Animation)?.play()
    void cell.popIn()
  }
}
register({ BoxSelectionItem })
