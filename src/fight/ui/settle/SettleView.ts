import { AdReason } from '#app/telemetry/AdReason'
import { Behavior } from '#app/telemetry/Behavior'
import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { type Node, register, stopTweens, tween } from '#engine'
import { latest } from '#framework/core/Latest'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { UIBase } from '#framework/ui/UIBase'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import type { RewardEntry } from '#game/parts/RewardEntry'
import { Busy } from '#game/ui/Busy'
import { claimByVideo } from '#game/ui/claimByVideo'
import { Offer } from '#game/ui/Offer'
import { onTap } from '#game/ui/onTap'
import { multiplyRewards } from '#game/ui/rewardGrid'
import type { Answer } from '#shared/commands'
import type { ChapterSettled } from '#shared/commands/chapters'
import { countBeginner } from '../offers/countBeginner'
import { RecordShare } from './RecordShare'
import { riseIn } from './riseIn'
import { ALL_WAVES, SettleCounts } from './SettleCounts'
import { SettleReward } from './SettleReward'

export interface SettleArgs {
  chapter: number
  level: number // waves reached
  exp: number // before the fight
  addExp: number
  new: boolean // more waves than ever
  rewards: RewardEntry[]
  rank: number // per cent of the players beaten
  /** What the service said: at the end of a fight, or of one that the player gave up at home. */
  raw: Answer<'fight_stage_end'> | ChapterSettled
}

const PASS_TASKS = 'ZhanyiJiesuan' // what the challenge pass calls this screen
const PER_ROW = 4

/** What a chapter has brought: how far, how much, and several times as much for a video. */
export class SettleView extends UIBase {
  args!: SettleArgs
  canClose = false
  watchedVideo: Answer<'fight_stage_ad_get_multi'> | null = null
  private offer: Offer | null = null
  private readonly busy = new Busy()
  private isShowing = (): boolean => false // taken before a wait, it tells afterwards

  /** Everything stands in one block at the lower edge: on high screens the sky grows. */
  override findChild(path: string, root = this.node.find('Content')!): Node | null {
    return root.find(path)
  }
  private get counts(): SettleCounts {
    return this.node.first(SettleCounts)!
  }
  private get list(): VirtualList {
    return this.getChildComponent('Rewards/RewardList', VirtualList)
  }
  /** The sky with its title, and who stands below it. */
  private get scene(): string {
    return this.args.level === ALL_WAVES ? 'Won' : 'Lost'
  }
  private get times(): number {
    return gb.Database.vip.getSettleVipTimes(gb.memory.vipLevel) ?? 1
  }

  override async init(): Promise<void> {
    const { busy } = this
    onTap(this.findChild('Buttons/Video/Body'), () => this.onVideo(), { busy })
    onTap(this.findChild('Buttons/Claim/Body'), () => this.onClaim(), { busy })
    onTap(this.findChild('CloseEvent'), () => this.onClose(), { busy, zoom: 0 })
    this.list.init({ onRender: (node, i) => this.onRenderReward(node, i) })
  }

  override async show(args: SettleArgs, isDragon = false): Promise<this> {
    await this.checkInit()
    this.reset({ ...args, rewards: args.rewards.map(reward => ({ ...reward })) })
    gb.AudioHelper.playEffect('fight_settle_ui', false, 5, 0.5)
    if (gb.memory.getChallengedCnt() === 1) {
      void statFunnel(FunnelStep.FIRST_SETTLE_VIEW)
      const { firstBackFight } = kv.custom as { firstBackFight?: boolean }
      if (firstBackFight) void statFunnel(FunnelStep.BACK_FIGHT_DIALOG_YES_TO_END)
    }
    if (args.rewards.length) void this.anim(isDragon)
    else {
      this.offerClose()
      this.canClose = true
    }
    return this
  }

  private reset(args: SettleArgs): void {
    this.isShowing = latest(this)
    this.unschedule()
    Object.assign(this, { args, canClose: false, watchedVideo: null, offer: null })
    const parts = ['Won', 'Lost', 'Seal', 'RewardTitle', 'Rewards', 'Buttons', 'Close', 'CloseEvent', 'Share']
    for (const part of parts) this.switch(part, part === this.scene)
    this.setTitle(args.level === ALL_WAVES ? 'fight_settle_title_finish' : 'fight_settle_title_normal')
    this.localized('Level/Chapter').setFormatString(args.chapter)
    this.counts.reset(args)
    this.list.refresh(args.rewards.length)
    const { vip } = gb.Database
    const next = vip.getNextSettleVipTimes(gb.memory.vipLevel)
    this.localized('Buttons/Video/Body/Label').setFormatString(this.times)
    this.switch('Buttons/Video/Body/Vip', !!next)
    if (next) this.localized('Buttons/Video/Body/Vip/Label').setFormatString(...next)
  }

  // ── the numbers roll up, then one thing after another appears ──

  private async anim(isDragon: boolean): Promise<void> {
    const { isShowing } = this
    gb.AudioHelper.playEffect('fight_settle_bar')
    await this.counts.countUp()
    if (isShowing()) this.animDone(isDragon)
  }

  private animDone(isDragon: boolean): void {
    const { level, new: isNew } = this.args
    if (level === ALL_WAVES) this.celebrate('fight_settle_title_finish')
    else if (isNew) {
      this.celebrate('fight_settle_title_new')
      this.stamp()
      if (RecordShare.isOpen()) this.scheduleOnce(() => this.switch('Share', true), 0.7)
    }
    gb.UIHelper.tryPopupTzjqTasks(PASS_TASKS, () => {}, gb.memory.tiaozhanJinquan)
    this.riseIn('RewardTitle')
    this.scheduleOnce(() => {
      this.riseIn('Rewards')
      gb.AudioHelper.playEffect('fight_settle_icon')
    }, 0.3)
    this.scheduleOnce(() => (isDragon ? this.offerClose() : this.offerRewards()), 0.6)
    this.scheduleOnce(() => {
      this.canClose = true
    }, 1)
    kv.res.preload('Home/View/PageChallenge', 'prefab')
  }

  private celebrate(titleId: string): void {
    this.setTitle(titleId)
    for (const path of [`${this.scene}/Title`, 'Level/Wave', 'Info/Rank']) {
      const node = this.findChild(path)!
      stopTweens(node)
      node.scale = 1.5
      tween(node).to(0.2, { scale: 1 }, 'backInOut').start()
    }
    const above = { parent: this.node, pos: { x: 0, y: 617, z: 0 } }
    gb.Fight.inst.presentation.showCommonUIEffect('Fight/UI/Effect/Ribbon', 'Ribbon', above)
  }
  private stamp(): void {
    const seal = this.findChild('Seal')!
    seal.active = true
    seal.scale = 1.6
    tween(seal).to(0.15, { scale: 1 }).start()
  }

  private offerRewards(): void {
    const buttons = this.findChild('Buttons')!
    buttons.active = true
    for (const [i, { children }] of buttons.children.entries()) {
      const [body] = children
      body!.active = false
      gb.Fight.inst.presentation.commonShow(body!, i > 0 && i === buttons.children.length - 1 ? 1 : 0)
    }
    this.offer = new Offer(Behavior.SETTLE_MULTI_AD, Behavior.SETTLE_MULTI_QUIT)
  }
  private offerClose(): void {
    this.switch('CloseEvent', true)
    this.riseIn('Close')
  }
  private riseIn(group: string): void {
    riseIn(this.findChild(group)!)
  }

  // ── several times as much ──

  private async onVideo(): Promise<void> {
    if (!this.canClose) return
    const { isShowing } = this
    await countBeginner(FunnelStep.AD_AT_END_FIGHT, 1)
    this.offer?.take(Behavior.SETTLE_MULTI_AD)
    const answer = await claimByVideo(AdReason.SETTLE_MULTI, Behavior.SETTLE_MULTI_AD, async () => {
      kv.event.emit(EventId.SNAP_JQ_TASK)
      const answer = await this.busy.waitFor(gb.Protocol.stageAdGetMulti())
      if (!answer) kv.error('结算界面获取多倍奖励失败')
      return answer
    })
    if (!isShowing()) gb.memory.refresh(answer?.info) // he didn't wait for it
    if (!answer || !isShowing()) return
    this.watchedVideo = answer
    this.switch('Buttons', false)
    gb.UIHelper.tryPopupTzjqTasks(PASS_TASKS, () => {}, answer.info.tzjq)
    multiplyRewards(this.list, this.args.rewards, this.times)
    this.counts.multiply(this.times)
    this.scheduleOnce(() => this.offerClose(), 0.5)
  }

  // ── and home ──

  private onClaim(): unknown {
    if (!this.canClose) return
    this.offer?.take(Behavior.SETTLE_MULTI_QUIT)
    return this.onClose()
  }
  private onClose(): unknown {
    if (!this.canClose) return
    gb.Fight.inst.camera?.reset()
    return gb.Fight.inst.returnHome(this, this.args.raw, this.watchedVideo)
  }

  override async hide(): Promise<void> {
    latest(this)
    this.switch('Buttons', false)
    this.node.active = false
    this.tellAfterHide()
  }

  // ── its parts ──

  private onRenderReward(node: Node, index: number): void {
    const { length } = this.args.rewards
    const last = length % PER_ROW
    // the last row stands in the middle
    if (last && length > PER_ROW && index >= length - last) {
      const pitch = this.list.getItemPos(1).x - this.list.getItemPos(0).x
      node.x += ((PER_ROW - last) * pitch) / 2
    }
    void node.need(SettleReward).apply(this.args.rewards[index]!)
  }
  private setTitle(id: string): void {
    this.localized(`${this.scene}/Title/Label`).setString(kv.localization.getText(id))
  }
  private localized(path: string): LocalizeLabel {
    return this.getChildComponent(path, LocalizeLabel)
  }
  private switch(path: string, on: boolean): void {
    this.findChild(path)!.active = on
  }
}
register({ SettleView })
