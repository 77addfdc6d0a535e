import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { Label, register, Sprite, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { riseIn } from '#fight/ui/settle/riseIn'
import { SettleReward } from '#fight/ui/settle/SettleReward'
import { latest } from '#framework/core/Latest'
import { kv } from '#framework/kv'
import { Layouter } from '#framework/lists/Layouter'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import type { Answer } from '#shared/commands'

export type BountySettleArgs = Answer<'sjsl_settle'> & { progress: number } // share of the time, may be a little above 1

const PASS_TASKS = 'ShangjinJiesuan' // what the challenge pass calls this screen
const FILLS = 0.35 // s

/** How long the lord has held out and what that brings: several times as much for a video. */
export class BountySettleView extends UIBase {
  data!: BountySettleArgs
  canClose = false
  private offer: Offer | null = null
  private readonly busy = new Busy()
  private isShowing = (): boolean => false // taken before a wait, it tells afterwards

  override findChild(path: string, root = this.node.find('Content')!) {
    return root.find(path)
  }
  private get rewards(): Layouter {
    return this.getChildComponent('Result/Loot/RewardList/Content', Layouter)
  }
  private get times(): number {
    return gb.Database.vip.getSjslAdRewardTimes(gb.memory.vipLevel) ?? 1
  }

  override async init(): Promise<void> {
    const { busy } = this
    onTap(this.part('Buttons/Video/Body'), () => this.onVideo(), { busy })
    onTap(this.part('Buttons/Claim/Body'), () => this.onClaim(), { busy })
    onTap(this.part('Close/Button'), () => this.leave(), { busy })
    this.rewards.init({ onRender: (node, i) => void node.need(SettleReward).apply(this.data.rewards[i]!) })
  }

  override async show(args: BountySettleArgs): Promise<this> {
    await this.checkInit()
    this.node.active = true
    this.reset(args)
    gb.AudioHelper.playEffect('fight_settle_ui', false, 5, 0.5)
    void this.fill()
    return this
  }

  private reset(args: BountySettleArgs): void {
    this.isShowing = latest(this)
    this.unschedule()
    Object.assign(this, { data: args, canClose: false, offer: null })
    for (const part of ['Result/Loot/RewardTitle', 'Buttons', 'Close']) this.part(part).active = false
    this.part('Result/Loot/RewardList').opacity = 1
    this.rewards.refresh(args.rewards.length)
    const next = gb.Database.vip.getNextSjslSettleVipTimes(gb.memory.vipLevel)
    this.write('Buttons/Video/Body/Label', this.times)
    this.part('Buttons/Video/Body/Vip').active = !!next
    if (next) this.write('Buttons/Video/Body/Vip/Label', ...next)
  }

  // ── one thing after another ──

  private async fill(): Promise<void> {
    const { isShowing } = this
    gb.AudioHelper.playEffect('sjsl_settle_bar')
    const share = Math.min(this.data.progress, 1)
    await tween({})
      .to(FILLS, {}, 'linear', k => void (isShowing() && this.drawProgress(k * share)))
      .start().done
    if (isShowing()) this.reveal()
  }
  private drawProgress(share: number): void {
    const bar = this.part('Result/Progress/Progress')
    bar.get(Sprite)!.fill = share
    this.part('Result/Progress/Thumb').x = bar.x + bar.w * share
    this.getChildComponent('Result/Progress/Thumb/Label', Label).text = `${Math.floor(100 * share)}%`
  }

  private reveal(): void {
    gb.UIHelper.tryPopupTzjqTasks(PASS_TASKS, () => {}, gb.memory.tiaozhanJinquan)
    riseIn(this.part('Result/Loot/RewardTitle'))
    this.scheduleOnce(() => {
      const list = this.part('Result/Loot/RewardList')
      list.opacity = 255
      riseIn(list)
      gb.AudioHelper.playEffect('fight_settle_icon')
    }, 0.3)
    this.scheduleOnce(() => this.offerMore(), 0.6)
    this.scheduleOnce(() => void (this.canClose = true), 1)
  }
  /** The button that only takes what is there comes last. */
  private offerMore(): void {
    this.part('Buttons').active = true
    for (const [i, name] of ['Video', 'Claim'].entries()) {
      const body = this.part(`Buttons/${name}/Body`)
      body.active = false
      fight.presentation.commonShow(body, i)
    }
    this.offer = new Offer(Behavior.SJSL_SETTLE_MULTI_AD, Behavior.SJSL_SETTLE_MULTI_QUIT)
  }

  // ── buttons ──

  private async onVideo(): Promise<void> {
    if (!this.canClose) return
    const { isShowing } = this
    kv.event.emit(EventId.SNAP_JQ_TASK)
    this.offer?.take(Behavior.SJSL_SETTLE_MULTI_AD)
    const answer = await claimByVideo(AdReason.SJSL_SETTLE_MULTI, Behavior.SJSL_SETTLE_MULTI_AD, async () => {
      const answer = await this.busy.waitFor(gb.Protocol.sjslAdGetMulti())
      if (!answer) kv.error('赏金获取多倍奖励失败')
      return answer
    })
    if (!isShowing()) gb.memory.refresh(answer?.info) // he didn't wait for it
    if (!answer || !isShowing()) return
    gb.UIHelper.tryPopupTzjqTasks(PASS_TASKS, () => {}, answer.info.tzjq)
    for (const node of this.rewards.getAllItemNodes()) node.get(SettleReward)!.multiplyAmount(this.times)
    this.part('Buttons').active = false
    this.scheduleOnce(() => riseIn(this.part('Close')), 0.5)
  }
  private onClaim(): unknown {
    this.offer?.take(Behavior.SJSL_SETTLE_MULTI_QUIT)
    return this.leave()
  }
  private leave(): unknown {
    return this.canClose && fight.returnHome(this)
  }

  override async hide(): Promise<void> {
    latest(this)
    this.unschedule()
    this.node.active = false
    this.tellAfterHide()
  }
}
register({ BountySettleView })
