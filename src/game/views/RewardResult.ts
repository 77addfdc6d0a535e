import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { type Node, register } from '#engine'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { UIBase } from '#framework/ui/UIBase'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { fillRewards, multiplyRewards } from '#game/ui/rewardGrid'
import type { Ask } from '#shared/commands'

export interface RewardResultArgs {
  rewards: RewardEntry[]
  multi?: boolean // a video multiplies them
  multiTimes?: number
  reason?: AdReason // of that video
  param?: Ask<'get_ad_double_rewards'>['param']
  vipParam?: unknown[] // two values for the VIP's hint
  origin?: string // who grants
  closeCallback?(): void // once it is gone
}

const LOCK = 0.5 // seconds before it takes a tap: the last one was meant for what lay there before

/** What the player has just got. It grants nothing: the service did. */
export class RewardResult extends UIBase {
  vList!: VirtualList
  closeLabel!: Node
  args!: RewardResultArgs
  private offer: Offer | null = null

  override async init(): Promise<void> {
    this.closeLabel = this.findChild('Content/Bottom/Close/Close')!
    this.vList = this.getChildComponent('Content/RewardList', VirtualList)
  }

  /** Null when there is nothing to show. */
  override async show(args: RewardResultArgs): Promise<this | null> {
    if (!args) kv.error('RewardResult args is null')
    if (!args?.rewards?.length) {
      kv.error('no reward in RewardResult', args)
      this.kill()
      return null
    }
    this.args = { ...args, rewards: args.rewards.map(reward => ({ ...reward })) }
    this.markDying() // the next grant opens one of its own above this one
    await this.checkInit()
    if (!this.isValid) return null
    this.drawList()
    this.drawBottom()
    gb.AudioHelper.playEffect('get_reward_prompt')
    return this
  }

  private drawList(): void {
    fillRewards(this.vList, this.args.rewards)
    this.scheduleOnce(() => {
      this.closeLabel.active = !this.args.multi
      // the list would keep the taps on it for itself
      for (const node of [this.findChild('Cover'), this.vList.node])
        kv.ui.setButtonHandlerByNode(node, () => this.onClose(), null, 0)
    }, LOCK)
  }

  private drawBottom(): void {
    const { multi, multiTimes, vipParam } = this.args
    const buttons = 'Content/Bottom/Buttons'
    this.closeLabel.active = false
    this.showOffer(!!multi)
    if (multi) {
      this.scheduleOnce(() => onTap(this.findChild(`${buttons}/GetMulti`), () => this.onGetMulti()), LOCK)
      this.getChildComponent(`${buttons}/GetMulti/Label`, LocalizeLabel).setFormatString(multiTimes)
      this.offer = new Offer(Behavior.REWARD_RESULT_DOUBLE, Behavior.REWARD_RESULT_NO)
    }
    const hasHint = !!vipParam?.length
    this.findChild(`${buttons}/VIP`)!.active = hasHint
    if (hasHint) this.getChildComponent(`${buttons}/VIP/RichText`, LocalizeRichText).setFormatString(...vipParam)
    this.findChild(buttons)!.active = !!multi || hasHint
  }

  private showOffer(on: boolean): void {
    for (const name of ['Get', 'GetMulti']) this.findChild(`Content/Bottom/Buttons/${name}`)!.active = on
  }

  async onGetMulti(): Promise<void> {
    const { args } = this
    this.offer?.take(Behavior.REWARD_RESULT_DOUBLE)
    if (!args.multi) return
    const { rewards, multiTimes = 1, reason = AdReason.REWARD_RESULT_DOUBLE, param } = args
    const claim = () => gb.Protocol.getAdDoubleRewards(rewards, multiTimes, reason, param)
    const answer = await claimByVideo(reason, Behavior.REWARD_RESULT_DOUBLE, claim)
    if (!answer) return
    args.multi = false
    gb.memory.refresh(answer.info)
    if (this.isValid) {
      this.showOffer(false)
      this.findChild('Content/Bottom/Buttons/VIP')!.active = false
      this.closeLabel.active = true
      multiplyRewards(this.vList, rewards, multiTimes)
    }
  }

  onClose(): void {
    gb.AudioHelper.playTap()
    this.offer?.take(Behavior.REWARD_RESULT_NO)
    void this.hide()
    this.args.closeCallback?.()
  }

  override async hide(): Promise<void> {
    this.kill()
  }
}
register({ RewardResult })
