/*
 * When an attack is due, picks the friends to heal and keeps them in `healTargets`, from which
 * `throwHearts` launches one shot at each. The timer of `TimedHero` still decides whether the
 * skill begins in place of the attack.
 */
import { headingTo } from '#fight/runtime/angles'
import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import type { AttackTimeline } from '#fight/runtime/types'
import type { _FighterBase } from '../_FighterBase'
import { launch } from './shots'
import { TimedHero } from './TimedHero'

/** A hero who shoots, and whose own skill throws hearts to the friends who need them most. The relic adds one heart. */
export abstract class Healer extends TimedHero {
  healTargets: _FighterBase[] = []
  healTargetCount = 1

  protected chooseFriends(count: number): _FighterBase[] {
    return fight.getWeakestTarget(this.type, count, this)
  }
  protected override useSkill(): boolean {
    // With the default count of 1, a relic makes it ask for 2 friends.
    this.healTargets = this.chooseFriends(this.healTargetCount + (this.relicAttr() ? 1 : 0))
    // The empty list must be tested first: `super.useSkill()` sets the timer back to 0, so without
    // a friend the time already waited is kept and a normal attack follows.
    if (!this.healTargets.length || !super.useSkill()) return false
    this.lookAtPos(this.healTargets[0]!.getFoot())
    return true
  }
  /** The skill takes as long as a normal attack. */
  protected skillTimes(): AttackTimeline {
    const { normalExecTime = [], normalDoneTime = 0 } = this.arguments
    return this.clampTimeByAttackSpeed(normalExecTime, normalDoneTime)
  }
  override skill1(ratio: number): void {
    this.attack(ratio)
  }

  protected throwHearts(key: EntityKey, prefab: string, speed: number): void {
    if (!this.firePoint.length) return
    const from = this.getWorldFirePoint(0)
    for (const target of this.healTargets) {
      const targetPos = target.getFoot()
      const flight = { ...from, targetPos, speed, angle: headingTo(from, targetPos) }
      launch(this, key, this.getOriginRadius(), { prefab, ...flight, target, skill: this.skillAttr(0) })
    }
  }
}
