import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { register } from '#engine'
import { MultiStateNode } from '#framework/display/MultiStateNode'
import { kv } from '#framework/kv'
import { UIBase } from '#framework/ui/UIBase'
import { ItemID, JinquanRewardState } from '#game/constants'
import { gb } from '#game/gb'
import { AdReadyRender } from '#game/parts/AdReadyRender'
import { RedPoint } from '#game/parts/RedPoint'
import { RewardCell } from '#game/parts/RewardCell'
import { claimByVideo } from '#game/ui/claimByVideo'
import { onTap } from '#game/ui/onTap'
import { openBoxes, showRewards } from '#game/ui/rewards'
import type { RewardEntry } from '#shared/reward'
import type { TiaozhanJinquan } from './TiaozhanJinquan'

const { CAN_NOT_GET, CAN_AD_GET, CAN_GET, GOT } = JinquanRewardState

/** The free or the paid reward of one level of the challenge pass. */
export class JinquanCell extends UIBase {
  private level = 0
  private isHigh = false
  private panel!: TiaozhanJinquan

  override async init(): Promise<void> {
    onTap(this.node, () => this.tapped())
  }

  override async show(level: number, isHigh: boolean, panel: TiaozhanJinquan): Promise<void> {
    Object.assign(this, { level, isHigh, panel })
    await this.checkInit()
    const { state } = this
    const isLocked = isHigh && state === CAN_NOT_GET && !panel.getTzjqData().is_active
    this.getChildComponent('Bg', MultiStateNode).setState(bedOf(isHigh, state))
    this.part('Reward').opacity = state === GOT ? 120 : 255
    this.part('Video').active = state === CAN_AD_GET
    this.part('Lock').active = isLocked
    this.part('Tick').active = state === GOT
    this.getChildComponent('RedPoint', RedPoint).setNumber(state === CAN_GET ? 1 : 0)
    this.getChildComponent('Video', AdReadyRender).setRunnable(state === CAN_AD_GET)
    if (state === CAN_AD_GET) kv.sdk.behavior.expose(Behavior.TZJQ_UNLOCK_REWARD)
    await this.part('Reward').first(RewardCell)!.show(this.reward, true, 'tzjq')
  }

  private get state(): JinquanRewardState {
    const entry = this.panel.getTzjqData().reward_states.find(({ lv }) => lv === this.level)
    return entry?.[this.isHigh ? 'h' : 'l'] ?? CAN_NOT_GET
  }
  private get reward(): RewardEntry {
    const row = gb.Database.tzjq_reward.need(this.level)
    return this.isHigh ? row.active_reward : row.normal_reward
  }

  private tapped(): unknown {
    if (this.state === CAN_AD_GET) return this.unlock()
    if (this.state === CAN_GET) return this.claim()
    if (this.state === CAN_NOT_GET && this.isHigh) return this.panel.offerPass()
  }

  private async unlock(): Promise<void> {
    const { level } = this
    kv.sdk.behavior.click(Behavior.TZJQ_UNLOCK_REWARD)
    const { TZJQ_UNLOCK_REWARD } = AdReason
    const answer = await claimByVideo(TZJQ_UNLOCK_REWARD, Behavior.TZJQ_UNLOCK_REWARD, () =>
      gb.Protocol.tzjqUnlockReward(level),
    )
    if (answer) gb.memory.refresh(answer.info)
  }

  private async claim(): Promise<void> {
    const { level, isHigh, reward } = this
    const heroId = reward.id === ItemID.SELECTION_CARD ? await gb.UIHelper.selectHeroCard(reward, true) : ''
    if (reward.id === ItemID.SELECTION_CARD && !heroId) return
    const answer = await gb.Protocol.tzjqGetReward(level, isHigh, heroId)
    if (!answer) return
    gb.memory.refresh(answer.info)
    if (answer.boxes?.length) await openBoxes(answer.boxes)
    else await showRewards({ rewards: answer.rewards })
  }
}
register({ JinquanCell })

/** Violet while it is locked, gold for what can be had, else paper. */
function bedOf(isHigh: boolean, state: JinquanRewardState): number {
  if (isHigh) return state === CAN_NOT_GET ? 0 : 1
  return state === CAN_GET ? 1 : 2
}
