import { register } from '#engine'
import { ItemType } from '#game/constants'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

interface BuyConfirmArgs {
  reward: RewardEntry
  diamond: number // price
  onBuy(): unknown
  onClose?(): unknown
}
declare module '#game/ui/openPopup' {
  interface Popups {
    BuyConfirm: [args: BuyConfirmArgs]
  }
}

/** Asks before diamonds are spent. It only answers: the purchase is the caller's. */
export class BuyConfirm extends PopupBase<BuyConfirmArgs> {
  protected override coverCloses = false

  override async init(): Promise<void> {
    onTap(this.part('Content/Buttons/Cancel'), () => this.answer(this.args.onClose))
    onTap(this.part('Content/Buttons/Buy'), () => this.answer(this.args.onBuy))
  }

  protected override async draw(): Promise<void> {
    const { reward, diamond } = this.args
    this.write('Content/Buttons/Buy/Label', diamond)
    const cell = this.getChildComponent('Content/Scene/RewardCell', RewardCell)
    await cell.show(reward, true, 'buy_confirm')
    const { item } = gb.Database
    if (cell.isValid && reward.type === 'item' && item.getType(reward.id) === ItemType.BOX)
      cell.amount.text = item.getName(reward.id)
  }

  /** At once, while it pops out. */
  private answer(callBack?: () => unknown): void {
    void this.hide()
    callBack?.()
  }
}
register({ BuyConfirm })
