import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { AttackType } from '#fight/runtime/enums'
import type { AttackTimeline } from '#fight/runtime/types'
import { Hero } from './Hero'

/** When enough time has passed, his own skill takes the place of the next attack. */
export abstract class TimedHero extends Hero {
  lastHealTime = 0 // ms since the last skill

  protected abstract skillTimes(): AttackTimeline

  /** The time counts from the first blow of a level. */
  override onPreTurnFrame(): void {
    if (fight.logic.isLogicPause(false, this) || !this.isAlive()) return
    super.onPreTurnFrame()
    if (fight.logic.isAttackTriggered()) this.lastHealTime += turnMs()
  }
  protected override useSkill(): boolean {
    if (this.lastHealTime < this.skillAttr(0)[0]!) return false
    this.lastHealTime = 0
    this.begin(this.skillTimes(), AttackType.Skill1)
    return true
  }
  protected override startOver(): void {
    this.lastHealTime = 0
  }
}
