import { register } from '#engine'
import { kv } from '#framework/kv'
import { EventId, PayID } from '#game/constants'
import { gb } from '#game/gb'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'

declare module '#game/ui/openPopup' {
  interface Popups {
    VipBuy: []
  }
}

/** The top VIP level for money. */
export class VipBuy extends PopupBase {
  protected override draw(): void {
    const top = gb.Database.vip.getMaxLevel()
    this.write('Content/Banner/Title/Label', top)
    this.write('Content/Banner/Level/Label', top)
    this.write('Content/Banner/Button/Label', gb.DBHelper.getPriceStr(PayID.VipBuyFull))
    onTap(this.part('Content/Banner/Button'), () => this.buy())
  }

  private async buy(): Promise<void> {
    const { data } = await gb.SDKHelper.purchase(PayID.VipBuyFull)
    if (!data) return
    gb.memory.refresh(data.info)
    kv.event.emit(EventId.BUY_VIP_BUY_FULL)
    await this.hide()
  }
}
register({ VipBuy })
