import { turnMs } from '#fight/runtime/clocks'
import { fight } from '#fight/runtime/current'
import { AttackType } from '#fight/runtime/enums'
import type { AttackTimeline } from '#fight/runtime/types'
import { Hero } from './Hero'

/** A hero whose own skill comes after a time, in place of an attack: the first value of the skill, in ms. */
export abstract class TimedHero extends Hero {
  lastHealTime = 0 // ms since the last skill

  protected abstract skillTimes(): AttackTimeline

  /** The time begins to count with the first blow of a level. */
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
