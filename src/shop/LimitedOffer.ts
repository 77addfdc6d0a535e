import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { Label, type Node, register, Sprite } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import { formatCountDown } from '#game/helpers/TimeHelper'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { RewardCell } from '#game/parts/RewardCell'
import { rewardGrade } from '#game/parts/rewardGrade'
import { Countdown } from '#game/ui/Countdown'
import { chooseFor } from '#game/ui/chooseFor'
import { claimByVideo } from '#game/ui/claimByVideo'
import type { SpecialOffer } from '#shared/commands/shop'
import type { InfoChange } from '#shared/player'
import type { RewardBox, RewardEntry } from '#shared/reward'
import { UNITS } from './units'

const LIST = 'fuli' // of the icon table
const places = [[0], [1, 2], [3, 4, 5]] // of one, two and three rewards

export interface Claimed {
  info: InfoChange
  rewards: RewardEntry[]
  boxes?: RewardBox[] | undefined
  offers?: SpecialOffer[] | undefined // that are open now
}

/** One offer with up to three rewards. The whole card is its button. */
export class LimitedOffer extends UIBase {
  private id = ''

  private get row() {
    return gb.Database.fuli.need(this.id)
  }
  private get rewards(): RewardEntry[] {
    const { reward_1, reward_2, reward_3 } = this.row
    return [reward_1, reward_2, reward_3].filter(reward => !!reward)
  }

  // ── drawing ──

  draw({ id, new: isNew, end_time }: SpecialOffer): void {
    this.id = id
    const { free, chaozhi, pay_id } = this.row
    const isFree = !!free
    this.getChildComponent('', MultiStateNode).setState(isFree ? 0 : 1)
    this.getChildComponent('', AdReadyRender).setRunnable(isFree)
    if (isFree) kv.sdk.behavior.expose(Behavior.FULI_FREE)
    this.part('New').active = isNew
    this.write('Title/Label', gb.Database.fuli.getTitle(id))
    this.part('Free').active = isFree
    this.part('Price').active = !isFree
    if (pay_id) this.write('Price/Label', gb.DBHelper.getPriceStr(pay_id))
    this.part('Chaozhi').active = chaozhi > 0
    this.write('Chaozhi/Times', chaozhi)
    this.getChildComponent('Time/Label', Countdown).begin(end_time, { format: left => formatCountDown(left, UNITS) })
    this.drawRewards()
  }

  private drawRewards(): void {
    const { rewards } = this
    const scales = gb.Database.common.getFuliIconScale()[rewards.length - 1]!
    this.part('Rewards').children.forEach((node, i) => {
      const reward = rewards[i]
      node.active = !!reward
      if (!reward) return
      node.x = this.part('PosList').children[places[rewards.length - 1]![i]!]!.x
      node.find('Cell')!.scale = scales[i]!
      this.drawReward(node, reward, i + 1)
    })
  }

  /** A picture of its own takes the place of the usual one. */
  private drawReward(node: Node, reward: RewardEntry, nth: number): void {
    const row = this.row as Record<string, any>
    const image: string | undefined = row[`image_${nth}`]
    const picture = node.find('Cell/Picture')!
    const cell = node.find('Cell/RewardCell')!.get(RewardCell)!
    picture.active = !!image
    if (image) {
      picture.get(MultiStateNode)!.setState(rewardGrade(reward))
      void gb.UIHelper.setIcon(picture.find('Icon')!.get(Sprite), image, LIST)
    }
    void cell.show(reward, !image, LIST).then(() => {
      if (cell.isValid) cell.amount.text = '' // "Cnt" tells it
    })
    const count = reward.type === 'item' ? kv.localization.getText('fuli_cnt', null, reward.cnt) : `${reward.cnt}`
    node.find('Cell/Cnt')!.get(Label)!.text = count
    node.find('Name')!.get(Label)!.text = kv.localization.chooseCell(row, `name_${nth}`) ?? ''
  }

  // ── claiming ──

  /** Null when the player stopped on the way, or it was refused. */
  async claim(): Promise<Claimed | null> {
    const { id, rewards } = this
    const { free, pay_id } = this.row
    if (free) {
      kv.sdk.behavior.click(Behavior.FULI_FREE)
      const answer = await claimByVideo(AdReason.FULI_FREE, Behavior.FULI_FREE, async () => {
        const choice = await chooseFor(rewards)
        return choice && gb.Protocol.fuliAdBuy(id, choice.heroId, choice.petId)
      })
      return answer && { info: answer.info, rewards: answer.rewards, offers: answer.detail.list }
    }
    const choice = await chooseFor(rewards)
    if (!choice) return null
    const param = { type: 'fuli', hero_id: choice.heroId, pet_id: choice.petId }
    const { data } = await gb.SDKHelper.purchase(pay_id!, param)
    return data ? { ...data, boxes: data.param.boxes, offers: data.param.detail?.list } : null
  }
}
register({ LimitedOffer })
