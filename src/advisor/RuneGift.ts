import { Label, type Node, register, Sprite } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { PurchaseCode } from '#game/helpers/SDKHelper'
import { Busy } from '#game/ui/Busy'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { receive } from '#game/ui/rewards'
import type { InfoChange } from '#shared/player'
import type { RewardEntry } from '#shared/reward'

declare module '#game/ui/openPopup' {
  interface Popups {
    RuneGift: []
  }
}

/** What a pack of rune levels brought. Whoever shows it takes over `info`. */
export interface RuneBanner {
  payId: string
  rewards: RewardEntry[]
  info: InfoChange
}

/** Packs for runes: the large one raises ten of them at once. */
export class RuneGift extends PopupBase {
  private readonly paying = new Busy()

  protected override draw(): void {
    const [banner, ...packs] = gb.Database.common.getValue('rune_gifts')
    const icons = gb.Database.common.getValue('rune_gift_icons')
    const { getPriceStr } = gb.DBHelper
    this.write('Content/Banner/Name', gb.Database.payments.need(banner!).data)
    this.write('Content/Banner/Button/Label', getPriceStr(banner!))
    this.bind(this.part('Content/Banner/Button'), banner!)

    const goods = this.getChildComponent('Content/Goods', Layouter)
    goods.init({
      onRender: (cell: Node, i) => {
        const id = packs[i]!
        void gb.UIHelper.setIcon(cell.find('IconArea/Icon')!.get(Sprite), icons[i]!, 'xinghun_shop')
        cell.find('Cnt')!.get(Label)!.text = `×${gb.Database.payments.need(id).rewards[0]!.cnt}`
        cell.find('Layout/Price')!.get(Label)!.text = getPriceStr(id)
        this.bind(cell, id)
      },
    })
    goods.refresh(packs.length)
  }
  private bind(node: Node, payId: string): void {
    onTap(node, () => this.buy(payId), { busy: this.paying })
  }

  private async buy(payId: string): Promise<void> {
    const { code, data } = await gb.SDKHelper.purchase(payId)
    if (code !== PurchaseCode.OK) return
    if (payId === gb.Database.common.getValue('rune_gifts')[0]) await this.leaveWith({ payId, ...data })
    else await receive(data)
  }

  /** The runes' page shows how they rise. If the player has left it, they have risen all the same. */
  private async leaveWith(banner: RuneBanner): Promise<void> {
    if (this.isValid) await this.hide()
    if (kv.event.getHandlers(EventId.RUNE_BUY_BANNER).length) kv.event.emit(EventId.RUNE_BUY_BANNER, banner)
    else gb.memory.refresh(banner.info)
  }
}
register({ RuneGift })
