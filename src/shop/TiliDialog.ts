import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { type Node, register } from '#engine'
import { kv } from '#framework/kv'
import { EventId, FlyCoinType } from '#game/constants'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import type { Info } from '#shared/commands/Command'
import { TopUpDialog } from './TopUpDialog'

declare module '#game/ui/openPopup' {
  interface Popups {
    TiliDialog: [isPlus: boolean]
  }
}

/** Stamina: the player asks for more himself, or has too little for what he wants to do. */
export class TiliDialog extends TopUpDialog {
  protected override readonly coin = FlyCoinType.Tili
  protected override left = 0
  private offer: Offer | null = null

  override onEnable(): void {
    kv.event.on(EventId.SWEEP_TILI_TIDY, () => this.kill(), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override async draw(): Promise<void> {
    const { common } = gb.Database
    const title = this.args ? 'lack_popup_title_tili' : 'lack_popup_title_lack_tili'
    this.write('Content/Title/Label', kv.localization.getText(title))
    this.write('Content/Stage/TiliCnt', `+${common.getValue('tili_lack_give')}`)
    this.getChildComponent('Content/Diamond/Cost', Price).show('diamond', common.getValue('tili_lack_diamond_price'))
    const left = await gb.Protocol.getTiliCnts()
    if (left && this.isValid && !this.dying) this.drawLeft(left.cnt)
  }
  protected override closed(): void {
    this.offer?.take(Behavior.TILI_DIALOG_QUIT)
    kv.event.emit(EventId.TILI_DLG_CLOSE)
  }

  private drawLeft(left: number): void {
    this.left = left
    const next = gb.Database.vip.getNextTiliBuyCnt(gb.memory.vipLevel)
    const text = next
      ? kv.localization.getText('lack_popup_vip_cnt', null, left, ...next)
      : kv.localization.getText('lack_popup_full_vip_cnt', null, left)
    this.part('Content/Ad/VipCnt').active = true
    this.write('Content/Ad/VipCnt/Label', text)
    this.offer = new Offer(Behavior.TILI_DIALOG_AD, Behavior.TILI_DIALOG_DIAMOND, Behavior.TILI_DIALOG_QUIT)
  }

  protected override async buy(): Promise<void> {
    this.offer?.take(Behavior.TILI_DIALOG_DIAMOND)
    // the screens that sent the player here make way, too
    const onShop = () => kv.event.emit(EventId.SWEEP_TILI_TIDY)
    if (this.getChildComponent('Content/Diamond/Cost', Price).canPay(onShop))
      await this.take(await gb.Protocol.lackBuyTili())
  }

  protected override async watch(): Promise<void> {
    this.offer?.take(Behavior.TILI_DIALOG_AD)
    await this.take(await claimByVideo(AdReason.TILI_DIALOG, Behavior.TILI_DIALOG_AD, () => gb.Protocol.lackAdTili()))
  }

  private async take(answer?: (Info & { cnt: number }) | null): Promise<void> {
    if (answer) await this.receive(answer.info, () => this.drawLeft(answer.cnt))
  }

  protected override counter(): Node | undefined {
    return kv.custom.home?.topAttr.tiliIcon
  }
}
register({ TiliDialog })
