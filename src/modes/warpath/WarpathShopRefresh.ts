import { register } from '#engine'
import type { FightWarpathView } from '#fight/modes/warpath/FightWarpathView'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import type { WarpathShopData } from '#shared/commands/warpath'

declare module '#game/ui/openPopup' {
  interface Popups {
    WarpathShopRefresh: []
  }
}

/** Other goods for diamonds. */
export class WarpathShopRefresh extends PopupBase {
  private get price(): Price {
    return this.getChildComponent('Content/Buttons/Confirm/Cost', Price)
  }

  protected override draw(): void {
    this.price.show('diamond', gb.Database.common.getWarpathRefreshShopDiamond())
    onTap(this.part('Content/Buttons/Cancel'), () => this.hide())
    onTap(this.part('Content/Buttons/Confirm'), () => this.confirm())
  }

  private async confirm(): Promise<void> {
    if (!this.price.canPay(leaveForShop)) {
      await this.hide()
      return
    }
    const goods = await gb.Protocol.warpathGetShopData()
    if (!goods) return
    // a new week may have brought others already, which cost nothing
    if (idsOf(goods) === idsOf(gb.warpathLogic.shopData)) {
      const answer = await gb.Protocol.warpathRefreshShop()
      if (!answer) return
      gb.memory.refresh(answer.info)
    }
    void this.hide()
    kv.event.emit(EventId.WARPATH_SHOP_REFRESH)
    void gb.UIHelper.showToast(kv.localization.getText('zzsd_refresh_tips'), 1.5)
  }
}
register({ WarpathShopRefresh })

const idsOf = (shop: WarpathShopData | null) => shop?.list.map(({ id }) => id).join()

/** The player follows a shortage of diamonds to the shop, which is at home. */
function leaveForShop(): void {
  kv.ui.kill(kv.ui.popup, 'WarpathShop')
  void (gb.Fight.inst.view as FightWarpathView).leave()
}
