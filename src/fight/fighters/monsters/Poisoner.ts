/*
 * Counts the time since the last throw and swaps a normal attack for a poisonous one once the
 * cooldown is over. Subclasses say which attack kind that is and when it ends, and do the throwing
 * themselves.
 */
import type { AttackTimeline } from '#fight/runtime/types'
import { _FighterBase, type AttackKind } from '../_FighterBase'
import { countAfterLevel, countedMs } from '../shared/skillClock'

/** Throws poison from time to time, in place of a normal attack. */
export abstract class Poisoner extends _FighterBase {
  lastPoisonTime = 0 // ms since then

  protected abstract readonly throwing: { kind: AttackKind; end: number } // ms

  override onPreTurnFrame(): void {
    super.onPreTurnFrame()
    this.lastPoisonTime += countedMs(this)
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.lastPoisonTime = countAfterLevel(this.lastPoisonTime)
  }

  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    if (this.lastPoisonTime < this.skillAttr(0)[0]!) {
      super.makeAttack(timeline, kind)
      return
    }
    // Reset when the attack begins, so a throw that finds no target costs the full cooldown too.
    this.lastPoisonTime = 0
    super.makeAttack(this.clampTimeByAttackSpeed([350], this.throwing.end), this.throwing.kind)
  }
}
