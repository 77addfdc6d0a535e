import { Label, type Node, register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { IncomeTag } from '#game/parts/IncomeTag'
import { RewardCell } from '#game/parts/RewardCell'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { PopupBase } from '#game/ui/PopupBase'
import type { WarpathGoods } from '#shared/commands/warpath'
import type { RewardEntry } from '#shared/reward'
import { WarpathLogic } from './WarpathLogic'

declare module '#game/ui/openPopup' {
  interface Popups {
    WarpathShop: []
  }
}

/** What the goods bring today. */
export function rewardOf({ id, calc }: WarpathGoods): RewardEntry {
  const reward = gb.Database.warpath_shop.getReward(id)!
  return { ...reward, cnt: calc > 0 ? calc : reward.cnt }
}

/** Goods for the coins of the warpath. */
export class WarpathShop extends PopupBase {
  private list!: VirtualList

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/List', VirtualList)
    this.list.init({ onRender: (node, i) => this.drawItem(node, WarpathLogic.instance.shopData!.list[i]!) })
    onTap(this.part('Content/Refresh'), () => openPopup('WarpathShopRefresh'))
  }
  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.drawAll, this)
    kv.event.on(EventId.WARPATH_SHOP_REFRESH, this.fetch, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override draw(): Promise<void> {
    WarpathLogic.instance.shopData = null // what was there last time may be gone
    return this.fetch()
  }
  async fetch(): Promise<void> {
    const data = await gb.Protocol.warpathGetShopData()
    if (!this.isValid || this.dying) return
    if (data) WarpathLogic.instance.shopData = data
    if (WarpathLogic.instance.shopData) this.drawAll()
    else await this.hide(false)
  }

  drawAll(): void {
    const { shopData } = WarpathLogic.instance
    if (!shopData || !this.hasInited()) return
    this.write('Content/Scene/Coin/Label', gb.MiscHelper.formatNumberSize(WarpathLogic.instance.getCoin()))
    this.list.refresh(shopData.list.length)
  }

  private drawItem(node: Node, goods: WarpathGoods): void {
    const { unlock, remain_cnt } = goods
    const { coin, limit_cnt, limit_forever, unlock_level } = gb.Database.warpath_shop.getRow(goods.id)!
    const reward = rewardOf(goods)
    const buyable = unlock && remain_cnt > 0
    const show = (part: string, on: boolean) => {
      node.find(part)!.active = on
      return on
    }
    void node.first(RewardCell)!.show(reward, true, 'maze_shop')
    if (show('Limit', buyable && limit_cnt > 0)) node.find('Limit')!.get(LocalizeLabel)!.setFormatString(remain_cnt)
    node.first(IncomeTag)!.show(reward)
    node
      .find('Bg')!
      .get(MultiStateNode)!
      .setState(buyable ? 0 : 2)
    show('Forever', !!limit_forever)
    if (show('Price', buyable)) node.find('Price')!.first(Label)!.text = gb.MiscHelper.formatNumberSize(coin)
    show('Cover', !buyable)
    if (show('Lock', !unlock)) node.find('Lock/Label')!.get(LocalizeLabel)!.setFormatString(unlock_level)
    show('Sold', unlock && remain_cnt <= 0)
    if (buyable) onTap(node, () => openPopup('WarpathExchangeConfirm', { goodsData: goods }))
    else kv.ui.removeButtonHandlerByNode(node)
  }
}
register({ WarpathShop })
