import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { Label, type Node, register, stopTweens, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { gb } from '#game/gb'
import { RewardCell } from '#game/parts/RewardCell'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { openBoxes } from '#game/ui/rewards'
import { OfferView } from '../offers/OfferView'
import { type BoxSelectionData, selectionOf } from './BoxSelectionData'
import { BoxSelectionItem } from './BoxSelectionItem'

const STAYS = null
const CLOSES: [] = []
const gold = (value: unknown) => `<color=#FFE14A>${value}</color>`

/** Nine chests, and a key for some of them. The service knows what is in them. */
export class BoxSelectionView extends OfferView<[]> {
  protected override readonly declined = CLOSES
  data!: BoxSelectionData
  private offer: Offer | null = null

  private get chests(): Layouter {
    return this.getChildComponent('Center/Layout', Layouter)
  }
  private get exit(): Node {
    return this.findChild('Bottom/Refuse')!
  }
  private get keys(): Layouter {
    return this.getChildComponent('Bottom/Keys/Keys', Layouter)
  }

  override async init(): Promise<void> {
    this.chests.init({ onRender: (node, i) => this.drawChest(node, i) })
    this.keys.init({ onRender() {} })
    this.onChoice(this.findChild('Bottom/Video'), () => this.watchForKeys())
    this.onExit(this.exit, () => this.refuse())
    this.onChoice(this.findChild('Bottom/Close'), () => this.close())
  }

  override async show(data: BoxSelectionData): Promise<this> {
    await this.checkInit()
    const { scope, logic } = fight
    this.begin(() => scope.over || logic.onTreasureClose())
    this.draw(data)
    return this
  }

  private draw(data: BoxSelectionData): void {
    this.data = data
    void this.getChildComponent('Top/RewardCell', RewardCell).show(data.ultimate, true, 'key_box_final')
    this.drawVip(data)
    this.getChildComponent('Bottom/Video/Layout/Label', Label).text = `+${gb.Database.common.getTreasureAddKeyCnt()}`
    this.chests.refresh(data.boxes.length)
    this.findChild('Bottom/UsedKey/Container')!.opacity = 0
    this.drawButtons()
  }
  private drawVip({ nextVip, remainTimes }: BoxSelectionData): void {
    const text = (id: string, ...values: unknown[]) => kv.localization.getText(id, null, ...values)
    const limit = gold(gb.Database.vip.getTreasureBoxLimit(nextVip))
    const extra = nextVip > 0 ? text('fight_box_vip_extra', nextVip, limit) : ''
    const desc = this.getChildComponent('Top/VipDesc', LocalizeRichText)
    desc.setString(text('fight_box_vip', gold(remainTimes), extra))
  }
  private drawChest(node: Node, index: number): void {
    node.need(BoxSelectionItem).apply(index, this.data.boxes[index]!, item => void this.choose(() => this.open(item)))
  }

  private drawButtons(): void {
    const { keys, boxes } = this.data
    const isEmpty = boxes.every(({ opened }) => opened)
    const lacksKeys = !keys && !isEmpty
    const show = (name: string, on: boolean) => {
      this.findChild(`Bottom/${name}`)!.active = on
    }
    show('Video', lacksKeys)
    show('Refuse', lacksKeys)
    show('Keys', keys > 0 && !isEmpty)
    show('Close', isEmpty)
    this.keys.refresh(keys)
    if (lacksKeys) this.offer = new Offer(Behavior.BOX_SELECTION_VIEW_AD, Behavior.BOX_SELECTION_VIEW_QUIT)
  }

  private async open(item: BoxSelectionItem): Promise<null> {
    const { isShowing, data } = this
    const { index } = item
    if (!data.keys || data.boxes[index]!.opened) return STAYS
    const answer = await this.waitFor(gb.Protocol.openTreasure(index), this.exit)
    gb.memory.refresh(answer?.info)
    if (!isShowing()) return STAYS
    const box = answer?.treasure.open[index]
    if (!box) {
      kv.error('钥匙宝箱打开失败')
      await this.readAgain()
      return STAYS
    }
    const [reward = null] = box.rewards
    data.boxes[index] = { reward, opened: true }
    if (reward) await item.doOpen(reward)
    if (box.box) void openBoxes([box.box])
    gb.AudioHelper.playEffect('fight_choose_box')
    data.keys--
    this.drawButtons()
    this.floatKey()
    fight.logic.useKey(index)
    return STAYS
  }
  private floatKey(): void {
    const key = this.findChild('Bottom/UsedKey/Container')!
    stopTweens(key)
    key.y = 0
    key.opacity = 255
    tween(key).to(1, { y: 75, opacity: 0 }, 'quartOut').start()
  }

  /** What the service says holds, after an answer was lost. */
  private async readAgain(): Promise<void> {
    const { isShowing } = this
    const { isOnline } = gb.StartGame.instance
    const treasure = isOnline ? await this.waitFor(gb.Protocol.getTreasureInfo(), this.exit) : null
    if (!treasure) kv.error('获取钥匙宝箱信息失败')
    if (!isShowing()) return
    this.exit.active = !treasure // the fight can go on without a line
    if (!treasure) return
    this.draw(selectionOf(treasure))
    fight.logic.addKeys(treasure.keys) // what was spent would count towards the next treasure
  }

  private async watchForKeys(): Promise<null> {
    const { isShowing } = this
    gb.AudioHelper.playTap()
    this.offer?.take(Behavior.BOX_SELECTION_VIEW_AD)
    const answer = await claimByVideo(AdReason.BOX_SELECTION_VIEW, Behavior.BOX_SELECTION_VIEW_AD, async () => {
      const answer = await this.waitFor(gb.Protocol.adAddTreasureKey(), this.exit)
      if (!answer) kv.error('钥匙宝箱获取钥匙失败')
      return answer
    })
    if (!answer || !isShowing()) return STAYS
    this.data.keys = gb.Database.common.getTreasureAddKeyCnt()
    this.drawButtons()
    return STAYS
  }

  private refuse(): [] {
    this.offer?.take(Behavior.BOX_SELECTION_VIEW_QUIT)
    if (this.data.keys || !this.canSelect) fight.logic.putOffTreasure() // there was no line
    return this.close()
  }
  private close(): [] {
    gb.AudioHelper.playTap()
    return CLOSES
  }
}
register({ BoxSelectionView })
