import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { Animation, make, register } from '#engine'
import { latest } from '#framework/core/Latest'
import { AssetContainer } from '#framework/display/AssetContainer'
import { LocalizeRichText } from '#framework/i18n/LocalizeRichText'
import { kv } from '#framework/kv'
import { VirtualList } from '#framework/lists/VirtualList'
import { UIBase } from '#framework/ui/UIBase'
import { ItemID } from '#game/constants'
import { gb } from '#game/gb'
import type { OpenRewardBoxArgs } from '#game/helpers/ui/popups'
import { onTap } from '#game/ui/onTap'
import { playClip } from '#game/ui/playClip'
import { fillRewards } from '#game/ui/rewardGrid'
import { BoxReveal } from './BoxReveal'

const BOXES: string[] = [ItemID.BOX_1, ItemID.BOX_2, ItemID.BOX_3]
const [LIGHT, CLOSABLE] = [0.33, 0.5] // seconds: all rewards stand, then the light comes, then he may close

/** A box that the player has got: its rewards come out one by one, each with a tap, and in the end all together. */
export class OpenRewardBox extends UIBase {
  args!: OpenRewardBoxArgs
  openCnt = 0 // rewards that have come out
  allOpen = false
  animating = false // taps have to wait

  private list!: VirtualList
  private reveal!: BoxReveal

  override async init(): Promise<void> {
    this.list = this.getChildComponent('RewardList', VirtualList)
    this.reveal = this.node.need(BoxReveal)
    for (const node of [this.part('Bg'), this.list.node])
      kv.ui.setButtonHandlerByNode(node, () => this.onClickOpenBox(), null, 0)
    onTap(this.part('Close'), () => this.onClickClose(), { zoom: 0 })
    onTap(this.part('Skip'), () => this.onClickSkip())
  }
  private get index(): number {
    return Math.max(0, BOXES.indexOf(this.args.info.id))
  }

  override async show(args: OpenRewardBoxArgs): Promise<this> {
    this.args = args
    this.openCnt = 0
    this.allOpen = false
    this.animating = false
    await this.checkInit()
    this.reveal.prepare(args.info.rewards)
    void this.drawInit()
    void gb.AudioHelper.playEffect('get_reward_prompt')
    this.checkNewbie()
    return this
  }

  override async hide(): Promise<void> {
    if (!this.isValid) return
    void statFunnel(FunnelStep.JSDJ_CLOSED_BOX)
    this.kill()
    if (this.isGuided) void gb.NewbieHelper.hideNewbie() // any other guide waits below the box
    this.args.onClose?.()
  }

  private isGuided = false
  /** The tutorial's hero waits in it. */
  private checkNewbie(): void {
    const tutorial = gb.HomeNewbie?.instance
    if (!tutorial?.hyyFlag) return
    tutorial.hyyFlag = false
    this.isGuided = true
    const node = this.part('NewbieArea')
    void gb.NewbieHelper.hideNewbie()
    void gb.NewbieHelper.showNewbieWithArgs({ node, noCover: true, noMask: true, circle: true, circleType: 1 })
  }

  // ── one by one ──

  private async drawInit(): Promise<void> {
    const mine = latest(this)
    this.clear()
    if (!this.args.onlyOneHero) {
      this.animating = true
      await this.playOpening()
      if (!mine()) return
      this.part('Left').active = true
      this.refreshSkip()
    }
    await this.revealNext()
  }

  private async playOpening(): Promise<void> {
    const place = this.part('BoxEffect')
    const box = make(place.get(AssetContainer)!.prefabs[this.index]!)
    box.parent = place
    await playClip(box.get(Animation)!)
  }
  private dropOpening(): void {
    for (const effect of this.part('BoxEffect').children) effect.destroy()
  }

  onClickOpenBox(): void {
    if (this.animating) return
    if (this.allOpen) void this.hide()
    else void this.revealNext()
  }

  private async revealNext(): Promise<void> {
    const mine = latest(this)
    const { info, onlyOneHero } = this.args
    this.reveal.clear()
    this.dropOpening()
    void gb.AudioHelper.playEffect('box_icon')
    this.animating = true
    const reward = info.rewards[this.openCnt]
    if (!reward) {
      this.allOpen = true
      await this.animateResult(mine)
      return
    }
    this.openCnt++
    this.getChildComponent('Left/Layout/Bg/Cnt', LocalizeRichText).setFormatString(info.rewards.length - this.openCnt)
    this.part('Block').active = true
    if (reward.type === 'hero') this.part('Skip').active = false // nobody skips a hero
    for (const [i, chest] of this.part('FlowingTile/Chest').children.entries()) chest.active = i === this.index
    this.part('FlowingTile').active = true
    await this.reveal.show(reward, !!onlyOneHero)
    if (!mine()) return
    this.animating = false
    this.part('Block').active = false
    this.refreshSkip()
  }

  private refreshSkip(): void {
    const { forbidSkip, info } = this.args
    this.part('Skip').active = !forbidSkip && info.rewards.length > 1 && !this.allOpen
  }

  /** On to the next hero, or to the end. */
  onClickSkip(): void {
    const { rewards } = this.args.info
    const hero = rewards.findIndex(({ type }, i) => type === 'hero' && i >= this.openCnt)
    this.openCnt = hero < 0 ? rewards.length : hero
    void this.revealNext()
  }

  // ── all together ──

  private async animateResult(mine: () => boolean): Promise<void> {
    this.clear()
    this.part('RewardList').active = true
    fillRewards(this.list, gb.MiscHelper.sortRewards(this.args.info.rewards))
    await kv.util.delay(LIGHT)
    if (!mine()) return
    this.part('Rotate').active = true
    await kv.util.delay(CLOSABLE)
    if (!mine()) return
    this.part('Close').active = true
    this.part('ClickClose').active = true
    this.animating = false
  }

  /** With another box to come the view stays, and the next tap makes room for it. */
  onClickClose(): void {
    if (!this.args.hasNext) {
      void this.hide()
      return
    }
    this.clear()
    this.openCnt = 0
    this.part('ClickClose').active = true
  }

  private clear(): void {
    const others = ['Left', 'Block', 'FlowingTile', 'RewardList', 'Rotate', 'Close', 'ClickClose', 'Skip']
    for (const name of others) this.part(name).active = false
    this.reveal.clear()
    this.dropOpening()
  }
}
register({ OpenRewardBox })
