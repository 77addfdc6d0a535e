import { FunnelStep, statFunnel } from '#app/telemetry/Stat'
import { type Node, ProgressBar, register } from '#engine'
import { VirtualList } from '#framework/lists/VirtualList'
import { ItemID, NewbieFlag, NewbieStep, RewardState } from '#game/constants'
import { gb } from '#game/gb'
import { Busy } from '#game/ui/Busy'
import { chooseFor } from '#game/ui/chooseFor'
import { onTap } from '#game/ui/onTap'
import { PopupBase } from '#game/ui/PopupBase'
import { openBoxes, showRewards } from '#game/ui/rewards'
import type { Answer } from '#shared/commands'
import type { LevelReward } from '#shared/commands/advisor'
import type { RewardEntry } from '#shared/reward'
import { LevelRoad } from './LevelRoad'
import { LevelSpot } from './LevelSpot'

declare module '#game/ui/openPopup' {
  interface Popups {
    JunshiLevel: []
  }
}

const GIFT = 3 // part of the tutorial's step in which the first hero is given

export const rewardOf = (level: number): RewardEntry => gb.Database.junshi_level.need(level).level_reward!

/** A road past the rewards of all levels. The lord stands as far down as he has come. */
export class JunshiLevel extends PopupBase {
  protected override popsIn = false
  protected override popsOut = false
  rewardStates: LevelReward[] = []
  private list!: VirtualList
  private road!: LevelRoad
  private readonly claiming = new Busy()

  override async init(): Promise<void> {
    this.list = this.getChildComponent('ScrollView', VirtualList)
    this.list.init({ onRender: (row, i) => this.drawSpot(row, this.rewardStates[i]!) })
    this.road = this.getChildComponent('ScrollView/view/shadow', LevelRoad)
    onTap(this.part('Back'), () => this.onBack())
  }

  protected override async draw(): Promise<void> {
    this.drawTop()
    if (!(await this.load())) {
      await this.hide()
      return
    }
    this.list.scrollToContentOffset({ x: 0, y: -this.findFirst() * this.list.tempNode!.h }, 0)
    await gb.NewbieHelper.hideNewbie()
    if (this.isValid) gb.HomeNewbie.instance.tryJunshiLevelBox(this)
  }

  /** Also before the present could be taken: else no guide ever leads here again. */
  protected override closed(): void {
    gb.HomeNewbie.instance.tryNextStep()
  }

  private async load(): Promise<boolean> {
    const states = await gb.Protocol.queryLevelRewards()
    if (!states || !this.isValid || this.dying) return false
    this.rewardStates = states
    this.drawAll()
    return true
  }

  // ── drawing ──

  private drawAll(): void {
    this.drawTop()
    this.list.refresh(this.rewardStates.length)
    this.road.draw(this.rewardStates, this.list.tempNode!.h)
  }

  private drawTop(): void {
    const { level, overExp, upExp } = gb.memory
    this.write('Top/LevelBar/Level', level)
    this.write('Top/LevelBar/Progress/Label', upExp > 0 ? `${Math.floor(overExp)}/${upExp}` : '')
    this.getChildComponent('Top/LevelBar/Progress', ProgressBar).value = upExp < 0 ? 1 : overExp / upExp
  }

  private drawSpot(row: Node, { level, state }: LevelReward): void {
    row.get(LevelSpot)!.draw(level, state, rewardOf(level))
    onTap(row.find('Place/Event'), () => this.claim(level), { busy: this.claiming })
  }

  /** What can be claimed, else how far the player has come. */
  private findFirst(): number {
    const ready = this.rewardStates.findIndex(({ state }) => state === RewardState.CAN_GET)
    return ready >= 0
      ? ready
      : Math.max(
          0,
          this.rewardStates.findLastIndex(({ level }) => level <= gb.memory.level),
        )
  }

  // ── claiming ──

  private async claim(level: number): Promise<void> {
    const reward = rewardOf(level)
    const choice = await chooseFor([reward], true)
    if (!choice) return
    const answer = await gb.Protocol.getLevelRewards(level, choice.heroId)
    if (!answer) {
      void this.checkLost()
      return
    }
    const isGift = !!answer.force_hero_id
    if (isGift) {
      gb.NewbieHelper.setStepWithFlag(NewbieStep.ENTER_JSDJ, GIFT, NewbieFlag.NEWBIE_HERO)
      gb.HomeNewbie.instance.hyyFlag = true
    }
    gb.memory.refresh(answer.info)
    if (this.isValid && !this.dying) {
      this.rewardStates = answer.level_rewards
      this.drawAll()
    }
    await showGot(reward, answer)
    if (isGift && this.isValid && !this.dying) this.showGuideQuit()
  }

  /** The present may have come without its answer: a guide that still points at it would never let the player go. */
  private async checkLost(): Promise<void> {
    const isLoaded = await this.load()
    const wasGiven = gb.NewbieHelper.withNewbieFlag(NewbieFlag.NEWBIE_HERO)
    if (isLoaded && wasGiven && gb.memory.showingNewbieGuide) this.showGuideQuit()
  }

  private async onBack(): Promise<void> {
    this.setScrollable(true)
    void gb.NewbieHelper.hideNewbie()
    await this.hide()
    void statFunnel(FunnelStep.JSDJ_BACK)
  }

  // ── for the tutorial ──

  /** The first box that can be claimed. */
  findNewbieBoxItem(): { index: number; node: Node | null; stateInfo: LevelReward } | null {
    const isReadyBox = ({ level, state }: LevelReward) =>
      state === RewardState.CAN_GET && gb.DBHelper.isRewardBox(rewardOf(level))
    const index = this.rewardStates.findIndex(isReadyBox)
    return index < 0 ? null : { index, node: this.list.getItemNode(index), stateInfo: this.rewardStates[index]! }
  }
  setScrollable(on: boolean): void {
    this.list.scrollView!.vertical = on
  }
  showGuideQuit(): void {
    void gb.NewbieHelper.hideNewbie()
    gb.HomeNewbie.instance.tryLeaveJunshiLevel(this)
  }
}
register({ JunshiLevel })

/** Settles when the player has seen it all. */
async function showGot(reward: RewardEntry, { boxes, rewards }: Answer<'get_level_rewards'>): Promise<void> {
  const forbidSkip = !gb.NewbieHelper.withNewbieFlag(NewbieFlag.UP_HUANGGAI)
  if (reward.type === 'hero') {
    await openBoxes([{ id: ItemID.BOX_1, rewards: [reward] }], { onlyOneHero: true, forbidSkip })
  } else if (boxes?.length) {
    const opened = openBoxes(boxes, { forbidSkip })
    void statFunnel(FunnelStep.JSDJ_OPEN_BOX)
    await opened
  } else await showRewards({ rewards: rewards ?? [] })
}
