/*
 * Counts ordinary blows and turns the next attack into an eruption when the count reaches the
 * first skill value. The eruption goes out as a skill attack with two moments, which come back to
 * doSkillAttack1 as index 0 for the warning sound and index 1 for the blow.
 */
import { burst } from '#fight/effects/play'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import type { AttackKind } from '../_FighterBase'
import { countAfterLevel } from '../shared/skillClock'
import { strike } from '../shared/strike'
import { Melee } from './melee'

const BOSS = 1.5 // times as wide

/** After so many blows the volcano erupts in front of it. */
export class RongYanGuai extends Melee {
  override deadShadowShowTime = 1.333
  attackTimes = 0 // blows since the last eruption

  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    // With a skill value of 3, three blows raise the count from 0 to 3 and the fourth attack
    // erupts. The test is for equality, so the count must not jump past the value.
    if (this.attackTimes !== this.skillAttr(0)[0]) {
      this.attackTimes++
      super.makeAttack(timeline, kind)
      return
    }
    this.attackTimes = 0
    super.makeAttack(this.clampSkillTime([200, 644], 1333), AttackType.Skill1)
  }
  override onLevelFinished(): void {
    super.onLevelFinished()
    this.attackTimes = countAfterLevel(this.attackTimes)
  }

  override doSkillAttack1(index: number): void {
    if (index === 0) {
      this.audioByKey('ult1', 2)
      return
    }
    const [, grids, multiple] = this.skillAttr(0)
    // The fire point gives the place, but the circle is laid on the ground at height 0.
    const centre = { ...this.getWorldFirePoint(0), y: 0 }
    const radius = hGridToMeter(grids!) * (this.arguments.boss ? BOSS : 1)
    strike(this, AttackType.Skill1, { centre, radius, param: { multiple } })
    const rot = { x: 0, y: this.angle, z: 0 }
    burst('Fight/Effects/Monster/RongYanGuai/RongYanGuaiExp', centre, 2 * radius, { rot })
    this.audioByKey('ult', 2)
  }
}
entities({ rongYanGuai: RongYanGuai })
