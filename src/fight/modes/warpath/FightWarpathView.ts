import { Button, type Node, register, stopTweens, tween } from '#engine'
import { fight } from '#fight/runtime/current'
import { attempt } from '#fight/setup/views'
import { FormedFightView } from '#fight/ui/view/FormedFightView'
import { putAway, type SlidePanel, slideIn, slideOut } from '#fight/ui/view/panels'
import { LocalizeLabel } from '#framework/i18n/LocalizeLabel'
import { kv } from '#framework/kv'
import { EventId } from '#game/constants'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { gone } from '#game/ui/gone'
import { onTap } from '#game/ui/onTap'
import { openPopup } from '#game/ui/openPopup'
import { revealPets } from '#game/ui/revealPets'
import type { DialogArgs } from '#game/views/Dialog'
import type { WarpathSettleArgs } from './WarpathSettleView'
import { WarpathWay } from './WarpathWay'

const CHANGES = 0.35 // s between the camp and the battle
const EXIT = 0 // buttons of the questions
const SWEEP = 1

const warpath = () => gb.warpathLogic

/**
 * Over the warpath: the camp, where the player looks ahead and challenges the next level, and the battle for it. One of
 * the two shows.
 */
export class FightWarpathView extends FormedFightView {
  beginLevel = -1 // when the player came
  preparing = false
  preparation!: Node
  title!: Node
  buttons: Button[] = []
  private camp: SlidePanel[] = []
  private way!: WarpathWay

  protected override initElements(): void {
    this.preparation = this.part('UI/Preparation')
    this.title = this.part('UI/Title/Level')
    this.way = this.part('UI/Preparation/Way').need(WarpathWay)
    this.pauseBtn = this.part('UI/Info/Pause')
    this.initSpeedup()
    const busy = new Busy()
    const bind = (path: string, action: () => unknown) => onTap(this.part(`UI/Preparation/${path}`), action, { busy })
    onTap(this.pauseBtn, () => this.onPause())
    bind('Bottom/Back', () => this.leave())
    bind('Bottom/Challenge', () => this.onChallenge())
    bind('Top/Rank', () => openPopup('WarpathRank'))
    bind('Top/Reward', () => this.showRewards(false))
    bind('Top/First', () => this.showRewards(true))
    bind('Top/Exchange', () => openPopup('WarpathShop'))
    bind('Top/Help', () => this.onClickHelp())
    this.buttons = this.node.all(Button)
  }
  protected override initPanels(): void {
    super.initPanels()
    this.panels.push(away(this.pauseBtn!, -150, 0))
    const slides = {
      'Top/Help': [-150, 0],
      'Top/First': [-150, 0],
      'Top/Reward': [-150, 0],
      'Top/Exchange': [-150, 0],
      'Top/Rank': [150, 0],
      'Top/Pass': [400, 0],
      'Top/Coin': [250, 0],
      'Bottom/Back': [-150, 0],
      'Bottom/Challenge': [0, -200],
    } as const
    this.camp = Object.entries(slides).map(([path, [x, y]]) => away(this.part(`UI/Preparation/${path}`), x, y))
    this.camp.push({ ...away(this.title, 0, 200 + kv.util.getSafeBorder().top), out: [CHANGES, 'backOut'] })
  }

  override onEnable(): void {
    kv.event.on(EventId.AFTER_PLAYER_DATA_CHANGE, this.onPlayerDataChange, this)
  }
  override onDisable(): void {
    kv.event.targetOff(this)
  }
  onPlayerDataChange(): void {
    if (this.preparing) this.drawAll()
  }

  // ── from the way in on ──

  override getReady(slide = true): void {
    super.getReady(slide)
    this.preparing = false
    this.way.node.opacity = 0
    putAway(this.camp)
  }
  override begin(): void {
    super.begin()
    this.beginLevel = fight.config.chapter.level
  }
  override intro(): void {
    this.disableButtons()
    this.hideBattle()
    this.showPreparation()
    this.drawAll()
  }
  /** The level runs. */
  onWarpathFight(): void {
    this.disableButtons()
    this.showBattle()
  }
  /** The loader has put away everything that it covered. */
  onWarpathFightLoadFailed(): void {
    this.node.active = true
    this.fightBg?.getReady(fight.loadedBg)
    this.onNextWarpath(false)
  }
  onNextWarpath(isFurther = true): void {
    this.disableButtons()
    this.hideBattle()
    this.showPreparation()
    this.drawAll()
    if (!isFurther || fight.config.chapter.level === this.beginLevel) return
    this.way.moveOn(CHANGES)
    this.title.scale = 1.5
    tween(this.title).to(0.3, { scale: 1 }).start()
  }

  // ── what the camp shows ──

  drawAll(): void {
    // a sweep, the last level or a new week: the service knows where the player stands
    fight.config.chapter.level = warpath().getChallengeLevel()
    this.drawTopButtons()
    this.drawTopAttrs()
    this.drawChallengeButton()
    const { level } = fight.config.chapter
    this.write('UI/Title/Level/Label', level)
    this.way.show(level)
  }
  drawTopButtons(): void {
    const isFirst = warpath().isCurLevelFirstPass()
    this.part('UI/Preparation/Top/First').active = isFirst
    this.part('UI/Preparation/Top/Reward').active = !isFirst
  }
  drawTopAttrs(): void {
    this.write('UI/Preparation/Top/Pass/Label', warpath().getRemainPassCnt())
    this.write('UI/Preparation/Top/Coin/Label', gb.MiscHelper.formatNumberSize(warpath().getCoin()))
  }
  drawChallengeButton(): void {
    const label = this.getChildComponent('UI/Preparation/Bottom/Challenge/Text', LocalizeLabel)
    label.configId = warpath().canSweep() ? 'warpath_sweep' : 'warpath_challenge'
  }

  // ── camp and battle take turns ──

  showPreparation(): void {
    this.preparing = true
    this.preparation.active = true
    slideIn(this.camp)
    this.fadeWay(255)
  }
  hidePreparation(): void {
    this.preparing = false
    slideOut(this.camp)
    this.fadeWay(0)
  }
  private fadeWay(opacity: number): void {
    const { node } = this.way
    stopTweens(node)
    tween(node).to(CHANGES, { opacity }).start()
  }
  showBattle(): void {
    this.toggleBattle(true)
    slideIn(this.panels)
  }
  hideBattle(): void {
    slideOut(this.panels)
  }
  /** Beside the field a wide window would still show what has slid out. */
  private toggleBattle(on: boolean): void {
    for (const part of ['PlayerPets', 'WaterArea', 'Info']) this.part(`UI/${part}`).active = on
    this.preparation.active = !on
  }

  /** Taps that were meant for what has just left. */
  disableButtons(): void {
    for (const button of this.buttons) button.interactable = false
    this.unschedule(this.enableButtons)
    this.scheduleOnce(this.enableButtons, CHANGES)
  }
  private readonly enableButtons = () => {
    for (const button of this.buttons) button.interactable = true
    this.toggleBattle(!this.preparing)
  }

  // ── buttons ──

  async onChallenge(): Promise<void> {
    if (warpath().canSweep()) {
      await this.sweep()
      return
    }
    const { scope } = fight
    const { level } = fight.config.chapter
    const begun = await gb.Protocol.warpathBeginFight()
    if (!begun) return
    gb.memory.refresh(begun.info)
    if (scope.over) return
    if (fight.config.chapter.level !== level) return // a new week has begun: the player sees first where he stands
    this.disableButtons()
    this.hidePreparation()
    scope.after(CHANGES, () => void fight.loadNextWarpath())
  }

  private async sweep(): Promise<void> {
    const { scope } = fight
    const answer = await ask({
      titleId: 'zzzl_sd_title',
      descId: 'zzzl_sd_desc',
      descFormats: [gb.Database.common.getWarpathSweepTo()],
      buttons: [
        { textId: 'dlg_btn_cancel', style: 0 },
        { textId: 'dlg_btn_confirm', style: 2 },
      ],
    })
    if (answer !== SWEEP) return
    const swept = await gb.Protocol.warpathSweep()
    if (!swept) return
    const showGain = gb.memory.refreshLater(swept.info)
    await revealPets(swept.new_model_data.datas)
    showGain()
    if (scope.over) return
    const result: WarpathSettleArgs = { vitory: true, rewards: swept.rewards, sweep: swept.to_level }
    await attempt(kv.ui.show(kv.ui.view, 'Fight/UI/Views/WarpathSettleView', 'WarpathSettleView', result))
  }

  /** Whoever leaves a level finds it as it was. */
  override async onPause(): Promise<void> {
    if (this.isBusy()) return
    const { scope, logic } = fight
    fight.pause()
    const answer = await ask({
      descId: 'dlg_desc_exit_warpath',
      buttons: [
        { textId: 'dlg_btn_exit', style: 0 },
        { textId: 'dlg_btn_cancel', style: 0 },
      ],
      disableBgClose: true,
    })
    if (scope.over) return
    if (answer === EXIT) logic.getReadyForNextLevel(false)
    else fight.resume()
  }

  /** From the camp to home. */
  async leave(): Promise<void> {
    await fight.end(false, true, false)
    await fight.returnHome(this)
  }
  private showRewards(isFirst: boolean): unknown {
    return openPopup('WarpathReward', { level: fight.config.chapter.level, isFirst })
  }
  private onClickHelp(): unknown {
    const { activity_all } = gb.Database
    const [title, desc] = [activity_all.getName('warpath'), activity_all.getDesc('warpath')]
    return openPopup('ActivityDesc', { title, desc })
  }
}
register({ FightWarPathView: FightWarpathView })

/** The button that was tapped; −1 when something else has closed the question. */
async function ask(question: DialogArgs): Promise<number> {
  let answer = -1
  await gone(await gb.UIHelper.showDialog({ ...question, onButton: index => void (answer = index) }))
  return answer
}

/** Out by so much from where the layout has it. */
const away = (node: Node, x: number, y: number): SlidePanel => ({
  node,
  rest: [node.x, node.y],
  away: [node.x + x, node.y + y],
})
