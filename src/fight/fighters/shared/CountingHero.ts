import { AttackType } from '#fight/runtime/enums'
import type { AttackTimeline } from '#fight/runtime/types'
import { Hero } from './Hero'

/** A hero whose own skill comes after a number of attacks: the first value of the skill. */
export abstract class CountingHero extends Hero {
  attackTimes = 0 // since the last skill

  protected abstract skillTimes(): AttackTimeline

  protected override useSkill(): boolean {
    if (this.attackTimes !== this.skillAttr(0)[0]) {
      this.attackTimes++
      return false
    }
    this.attackTimes = 0
    this.begin(this.skillTimes(), AttackType.Skill1)
    return true
  }
  protected override startOver(): void {
    this.attackTimes = 0
  }
}
