import { register } from '#engine'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { chooseFor } from '#game/ui/chooseFor'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { revealPets } from '#game/ui/revealPets'
import { receive } from '#game/ui/rewards'
import type { WarpathGoods } from '#shared/commands/warpath'
import { WarpathLogic } from './WarpathLogic'
import { rewardOf } from './WarpathShop'

declare module '#game/ui/openPopup' {
  interface Popups {
    WarpathExchangeConfirm: [args: { goodsData: WarpathGoods }]
  }
}

/** Asks before coins of the warpath are spent. */
export class WarpathExchangeConfirm extends PopupBase<{ goodsData: WarpathGoods }> {
  protected override async draw(): Promise<void> {
    const { goodsData } = this.args
    this.write('Content/Buttons/Buy/Cost/Label', gb.Database.warpath_shop.getRow(goodsData.id)!.coin)
    onTap(this.part('Content/Buttons/Cancel'), () => this.hide())
    onTap(this.part('Content/Buttons/Buy'), () => this.buy())
    await this.node.first(RewardCell)!.show(rewardOf(goodsData), true, 'buy_confirm')
  }

  private async buy(): Promise<void> {
    const { goodsData } = this.args
    const choice = await chooseFor([rewardOf(goodsData)])
    if (!choice || this.dying) return
    const answer = await gb.Protocol.warpathShopBuy(goodsData.id, choice.petId)
    if (!answer) {
      kv.event.emit(EventId.WARPATH_SHOP_REFRESH) // a new week may have begun, with other goods
      return
    }
    void this.hide()
    const { info, new_model_data, shop_info, boxes, rewards } = answer
    const showGain = gb.memory.refreshLater(info)
    await revealPets(new_model_data.datas)
    WarpathLogic.instance.shopData = shop_info // the shop draws itself anew when the coins change
    showGain()
    await receive({ boxes, rewards: boxes.length ? [] : rewards })
  }
}
register({ WarpathExchangeConfirm })
