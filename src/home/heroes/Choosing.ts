import { type Node, Sprite, stopTweens, tween } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { HuangYueyingID, NewbieFlag, TweenTag } from '#game/constants'
import { gb } from '#game/gb'
import { HomeNewbie } from '../tutorial/HomeNewbie'
import { Card, ShowType } from './Card'
import type { PageCard } from './PageCard'

const FLIGHT = 0.15 // seconds of a card
const PULSE = 0.618 // seconds, from full to faint

/** No place is free: a hero is held up below the formation until the player taps the place that he shall have. */
export class Choosing {
  settingId = '' // who waits

  constructor(private readonly page: PageCard) {}

  get isOn(): boolean {
    return this.settingId !== ''
  }
  private get held(): Card {
    return this.page.chooseNode.find('Pos/Card')!.get(Card)!
  }
  private get slots(): Card[] {
    return this.page.formLayouter.getAllItemNodes().map(node => node.get(Card)!)
  }

  begin(id: string, libIndex: number, guided: boolean): void {
    const { page } = this
    const from = page.libLayouter.getItemNode(libIndex)?.worldPos
    this.settingId = id
    this.showArea(true)
    this.pulse(true)
    kv.ui.setButtonHandlerByNode(page.chooseNode, () => this.end(), null, 0)
    for (const slot of this.slots) {
      slot.shake(true)
      if (guided) HomeNewbie.instance.trySendHuangyueying(slot)
    }
    void page.scrollToTop().then(() => this.isOn && page.lockScroll(true))
    if (from) this.fly(from)
  }

  /** From its place in the library. */
  private fly(from: { x: number; y: number; z: number }): void {
    const { node } = this.held
    const start = node.parent!.toLocal(from)
    node.setPos(start.x, start.y)
    tween(node).to(FLIGHT, { x: 0, y: 0 }).start()
    const info = gb.memory.ensureGetHeroInfo(this.settingId)
    void this.held.show({ showType: ShowType.CHOOSE, info, selected: false })
  }

  private showArea(on: boolean): void {
    const { page } = this
    page.inside('Top/TitleLib').active = !on
    page.inside('Lib').active = !on
    page.chooseNode.active = on
    page.fitContent()
  }

  private pulse(on: boolean): void {
    stopTweens(TweenTag.CARD_FORM_BG)
    const ground = this.page.inside('Top/CardsBg')
    ground.get(MultiStateNode)!.setState(on ? 1 : 0)
    const sprite = ground.get(Sprite)!
    sprite.alpha = 255
    if (on) tween(sprite, TweenTag.CARD_FORM_BG).to(PULSE, { alpha: 192 }).to(PULSE, { alpha: 255 }).loop().start()
  }

  /** Without an answer he goes on waiting. */
  async place(index: number): Promise<void> {
    const { page, settingId: id } = this
    gb.AudioHelper.playEffect('replace_card')
    const place = await page.send(id, index)
    if (place === null) return
    // else the player has turned away meanwhile
    if (this.isOn) await this.land(place)
    if (!page.isValid) return
    page.redrawPlace(place)
    page.refreshLib()
    gb.AudioHelper.playEffect('switch_swipe')
    if (id !== HuangYueyingID) return
    gb.NewbieHelper.setNewbieFlag(NewbieFlag.SEND_HYY)
    HomeNewbie.instance.tryClickHuanggaiCard(page)
  }

  private copyHeld(): Node {
    const { node } = this.held
    const copy = node.clone()
    const at = this.page.node.toLocal(node.worldPos)
    copy.parent = this.page.node
    copy.setPos(at.x, at.y)
    return copy
  }
  /** Over his place, which is empty by then. */
  private async land(place: number): Promise<void> {
    const { page } = this
    const flying = this.copyHeld()
    this.end()
    const target = page.formLayouter.getItemNode(place)!
    void target.get(Card)!.show({ showType: ShowType.EMPTY, info: null, selected: false })
    page.lockScroll(true)
    const { x, y } = page.node.toLocal(target.worldPos)
    await tween(flying).to(FLIGHT, { x, y }).start().done
    flying.destroy()
    if (page.isValid) page.lockScroll(false)
  }

  end(): void {
    if (!this.isOn) return
    this.settingId = ''
    this.showArea(false)
    this.pulse(false)
    for (const slot of this.slots) slot.shake(false)
    this.page.lockScroll(false)
    this.page.unselectLib()
  }
}
