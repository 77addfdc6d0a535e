import { Label, type Node } from '#engine'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { ActivityID, EventId, LackType } from '#game/constants'
import { gb } from '#game/gb'
import { AvatarCell } from '#game/parts/AvatarCell'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { unfought } from '#game/unfought'
import type { ArenaEntry } from '#shared/commands/arena'
import { ArenaLogic } from './ArenaLogic'

/** On a button: the ticket that a fight costs, or that one is free. */
export function drawCost(button: Node, tickets: number): void {
  const isFree = (gb.memory.getArenaBrief()?.remain_free ?? 0) > 0 || ArenaLogic.instance.isPaid
  button.find('Free')!.active = isFree
  button.find('Cost')!.active = !isFree
  button.find('Cost/Label')!.get(Label)!.text = `${tickets}`
}

/** False when there is neither a free fight nor a ticket; the player can buy some then. */
export function canFight(): boolean {
  const { remain_free = 0, ticket = 0 } = gb.memory.getArenaBrief() ?? {}
  if (remain_free > 0 || ticket > 0 || unfought.has(ActivityID.ARENA)) return true
  gb.UIHelper.popupLack(LackType.TicketLack)
  return false
}

/** Rows of other players whom one can fight, and the tickets for it. */
export abstract class ArenaList<Row extends Omit<ArenaEntry, 'rank' | 'score'>> extends PopupBase {
  protected rows: Row[] = []
  private list!: VirtualList

  protected abstract load(): Promise<Row[] | null>
  protected abstract drawItem(node: Node, row: Row): void

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/List', VirtualList)
    this.list.init({ onRender: (node, i) => this.drawRow(node, this.rows[i]!) })
    onTap(this.part('Content/Ticket'), () => gb.UIHelper.popupLack(LackType.TicketPlus))
  }
  override onEnable(): void {
    kv.event.on(EventId.TICKET_DLG_CLOSE, this.drawTickets, this)
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.drawTickets, this) // they may come later than that
    kv.event.on(EventId.TICKET_DLG_GOTO_SHOP, () => void this.hide(), this)
    kv.event.on(EventId.ON_ARENA_FIGHT_BEGAN, () => this.kill(), this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override async draw(): Promise<void> {
    this.drawTickets()
    if (!(await this.refresh())) this.kill()
  }
  /** False without an answer: then everything stays. */
  protected async refresh(): Promise<boolean> {
    const rows = await this.load()
    if (!rows) return false
    if (!this.isValid || this.dying) return true
    this.rows = rows
    this.drawTickets()
    this.list.refresh(rows.length)
    this.part('Content/Empty').active = !rows.length
    return true
  }

  private drawTickets(): void {
    if (this.isValid) this.part('Content/Ticket').first(Label)!.text = `${gb.memory.getArenaBrief()?.ticket ?? 0}`
  }
  private drawRow(node: Node, row: Row): void {
    const cell = node.first(AvatarCell)!
    void cell.setAvatar(row.avatar)
    void cell.setFrame(row.frame)
    node.find('Name')!.get(Label)!.text = row.nick
    this.drawItem(node, row)
  }
}
