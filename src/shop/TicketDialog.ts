import { AdReason } from '#app/telemetry/AdReason'
import { type Node, register } from '#engine'
import { kv } from '#framework/kv'
import { EventId, FlyCoinType } from '#game/constants'
import { gb } from '#game/gb'
import { Price } from '#game/parts/Price'
import { askOnce } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import type { Info } from '#shared/commands/Command'
import { TopUpDialog } from './TopUpDialog'

declare module '#game/ui/openPopup' {
  interface Popups {
    TicketDialog: [isPlus: boolean]
  }
}

/** Tickets for the arena. */
export class TicketDialog extends TopUpDialog {
  protected override readonly coin = FlyCoinType.Ticket
  protected override get left(): number {
    return gb.memory.getArenaBrief()?.left_buy ?? 0
  }
  private uid = '' // of this showing

  override onDestroy(): void {
    kv.event.emit(EventId.TICKET_DLG_CLOSE)
  }

  protected override draw(): void {
    this.uid ||= kv.util.makeLocalUUID()
    const { common } = gb.Database
    this.write('Content/Stage/AddCnt', `+${common.getTicketDlgAddCnt()}`)
    this.getChildComponent('Content/Diamond/Cost', Price).show('diamond', common.getTicketDlgDiamond())
    this.drawLeft()
  }
  private drawLeft(): void {
    this.write('Content/Ad/Remain/Label', this.left)
  }

  protected override async buy(): Promise<void> {
    if (this.getChildComponent('Content/Diamond/Cost', Price).canPay(() => this.toShop()))
      await this.take(await askOnce('ticket', () => gb.Protocol.lackArenaTicket(false, this.uid)))
  }
  /** To the shop: the arena's screens make way, too. */
  private toShop(): void {
    if (!this.isValid) return
    this.kill()
    kv.event.emit(EventId.TICKET_DLG_GOTO_SHOP)
  }

  protected override async watch(): Promise<void> {
    await this.take(await claimByVideo(AdReason.TICKET_DIALOG, '', () => gb.Protocol.lackArenaTicket(true, this.uid)))
  }

  private async take(answer?: Info | null): Promise<void> {
    if (answer) await this.receive(answer.info, () => this.drawLeft())
  }

  protected override counter(): Node | undefined {
    return this.part('Content/Stage/FlyTarget')
  }
}
register({ TicketDialog })
