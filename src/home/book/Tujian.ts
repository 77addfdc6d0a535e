import { register } from '#engine'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { VirtualList } from '#framework/lists/VirtualList'
import { EventId, RewardState } from '#game/constants'
import { gb } from '#game/gb'
import { RedPoint } from '#game/parts/RedPoint'
import { Pages } from '#game/ui/Pages'
import { PopupBase } from '#game/ui/PopupBase'
import { MonsterCard } from './MonsterCard'

declare module '#game/ui/openPopup' {
  interface Popups {
    Tujian: []
  }
}

const PER_PAGE = 6

/** The monster book: whom the player has met, and whose diamonds wait for him. */
export class Tujian extends PopupBase {
  private pages!: Pages
  private list!: VirtualList

  override async init(): Promise<void> {
    this.list = this.getChildComponent('Content/Monsters', VirtualList)
    this.list.init({
      onRender: (node, page) => this.drawPage(node.get(Layouter)!, page),
      onRecycle: node => this.clearPage(node.get(Layouter)!),
    })
    this.pages = new Pages(this.list, page => this.drawLabel(page))
    this.pages.bind(this.part('Content/TurnPage/Prev'), this.part('Content/TurnPage/Next'))
  }

  override onEnable(): void {
    kv.event.on(EventId.TUJIAN_GET_REWARD, this.drawAgain, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }

  protected override async draw(): Promise<void> {
    this.part('Content/TurnPage').active = false
    const book = await gb.Protocol.getTujianData()
    if (!this.isValid || this.dying) return
    if (!book) {
      void this.hide(false)
      return
    }
    gb.memory.updateTujianData(book)
    this.part('Content/TurnPage').active = true
    this.pages.open(Math.ceil(book.list.length / PER_PAGE))
  }

  private drawAgain(): void {
    this.list.renderItems([this.pages.current])
    this.drawLabel(this.pages.current)
  }

  private drawPage(cards: Layouter, page: number): void {
    const entries = gb.memory.tujianData.list.slice(PER_PAGE * page, PER_PAGE * (page + 1))
    cards.init({ onRender: (node, i) => void node.get(MonsterCard)!.show(entries[i]!, i) })
    cards.refresh(entries.length)
  }
  private clearPage(cards: Layouter): void {
    for (const node of cards.getAllItemNodes()) node.get(MonsterCard)!.clear()
  }

  private drawLabel(page: number): void {
    const { list } = gb.memory.tujianData
    const ready = (from: number, to?: number) =>
      list.slice(from, to).filter(({ state }) => state === RewardState.CAN_GET).length
    this.write('Content/TurnPage/Page', page + 1, this.pages.count)
    this.getChildComponent('Content/TurnPage/Prev/Red', RedPoint).setNumber(ready(0, PER_PAGE * page))
    this.getChildComponent('Content/TurnPage/Next/Red', RedPoint).setNumber(ready(PER_PAGE * (page + 1)))
  }
}
register({ Tujian })
