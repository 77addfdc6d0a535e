import { Label, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { RedPoint } from '#game/parts/RedPoint'
import { askOnce } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { confirmBuy } from '#game/ui/confirmBuy'
import { onTap } from '#game/ui/onTap'
import { NOTICED, receive } from '#game/ui/rewards'
import { type Goods, incomeLook, type Section, type SectionName, sections, type Words } from './goods'

const worded = ['Name', 'Desc', 'Cnt', 'Encome', 'Chaozhi', 'Changxiao', 'First'] as const satisfies (keyof Words)[]

// on cards that videos can pay for
const RED = 'RedPoint'
const LIMIT = 'Limit'

/** Something on sale in the shop. A tap anywhere on the card buys it. */
export class GoodsCard extends UIBase {
  section: SectionName = 'Free' // the layout says which

  private goods!: Goods

  private get kind(): Section {
    return sections[this.section]
  }
  private get isForVideo(): boolean {
    const { GetWay } = gb.Database.shop
    return this.section === 'Free' || (this.section !== 'IgnoreAd' && this.goods.get_way === GetWay.Ad)
  }

  override onLoad(): void {
    // one sale at a time, eggs included: where the question about this one was, another one lies
    onTap(this.node, () => askOnce('goods', () => this.buy()), { zoom: 0.97, silent: !this.kind.videos })
  }

  // ── drawing ──

  draw(goods: Goods): void {
    this.goods = goods
    this.node.get(MultiStateNode)?.setState(goods.bg)
    void gb.UIHelper.setIcon(this.getChildComponent('Picture/Icon', Sprite), goods.icon, 'shop')
    const words = this.kind.words(goods)
    for (const name of worded) this.drawWords(name, words[name])
    if (words.Encome) this.findChild('Encome')?.get(MultiStateNode)?.setState(incomeLook(goods.id))
    this.drawPrice()
    if (this.kind.videos) this.drawVideos(this.kind.videos)
  }

  /** A part may hold a label for each look; one shows. */
  private drawWords(name: keyof Words, words: string | undefined): void {
    const part = this.findChild(name)
    if (!part) return
    part.active = words !== undefined
    for (const label of (part.find('Label') ?? part).all(Label)) label.text = words ?? ''
  }

  private drawPrice(): void {
    const { goods, isForVideo } = this
    const price = this.findChild('Price')
    const free = this.findChild('Free')
    if (free) free.active = isForVideo
    if (!price) return
    price.active = !isForVideo
    this.write('Price/Label', goods.pay_id ? gb.DBHelper.getPriceStr(goods.pay_id) : (goods.diamond_price ?? 0))
  }

  private drawVideos({ branch, perDay }: NonNullable<Section['videos']>): void {
    const { goods, isForVideo } = this
    const { red_map, cnts } = gb.memory.shopData!
    this.getChildComponent(RED, RedPoint).setNumber(red_map[goods.id])
    this.part(LIMIT).active = isForVideo
    this.getChildComponent('', AdReadyRender).setRunnable(isForVideo)
    if (!isForVideo) return
    kv.sdk.behavior.expose(branch)
    this.write(`${LIMIT}/Left`, cnts[goods.id] ?? 0)
    const more = gb.Database.vip.getNextLimitCnt(gb.memory.vipLevel, perDay(goods.id))
    this.part(`${LIMIT}/Vip`).active = !!more
    if (more) this.write(`${LIMIT}/Vip`, ...more)
  }

  // ── buying ──

  /** Ends when the player has seen what he got, and that its boxes are closed. */
  private async buy(): Promise<void> {
    const answer = await this.pay()
    if (!answer) return
    const { info, rewards } = answer
    const boxes = 'boxes' in answer ? answer.boxes : []
    // boxes show what was in them
    await receive(boxes.length ? { info, boxes } : { info, rewards })
    if (boxes.length && this.isValid) await kv.util.delay(NOTICED)
  }

  private async pay() {
    const { goods, kind, isForVideo } = this
    if (!kind.videos) return (await gb.SDKHelper.purchase(goods.pay_id!)).data
    if (isForVideo) return this.watch(kind.videos)
    return (await this.confirm()) ? gb.Protocol.shopBuy(goods.id) : null
  }

  private async watch({ branch, reason, noneLeft }: NonNullable<Section['videos']>) {
    const { id } = this.goods
    if (!gb.memory.shopData!.cnts[id]) {
      void gb.UIHelper.showToast(kv.localization.getText(noneLeft()))
      return null
    }
    kv.sdk.behavior.click(branch)
    return claimByVideo(reason(id), branch, () => gb.Protocol.shopBuy(id))
  }

  private confirm(): Promise<boolean> {
    const { id, item_id = '', diamond_price: diamond = 0 } = this.goods
    const gold = gb.memory.shopData!.gold[id] ?? 0
    return confirmBuy({ type: 'item', id: item_id, cnt: 1, gold }, diamond)
  }
}
register({ GoodsCard })
