/*
 * Sets off a row of blasts by the object's own clock: the count of blasts so far decides both when
 * the next is due and how far ahead it strikes, until the number given in the skill is reached.
 */
import { ahead } from '#fight/runtime/angles'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType } from '#fight/runtime/enums'
import { between } from '#fight/runtime/random'
import { burst } from '../play'
import { _SkillObject } from './_SkillObject'

/** One pillar of fire after another, in a row away from him. */
class ZhouYuSkill extends _SkillObject {
  private damageTimes = 0

  protected act(): void {
    const [, , bursts, gap] = this.skill as [number, number, number, number]
    if (this.elapse < gap * this.damageTimes) return
    this.doDamage()
    if (++this.damageTimes === bursts) void this.kill()
  }
  doDamage(): void {
    const { radius, skill, owner } = this
    // Neighbouring circles touch: with radius 1.17 the centres lie 1.17, 3.51 and 5.85 m ahead.
    // The count must therefore rise after the blow.
    const place = ahead(this, this.angle, radius * (1 + 2 * this.damageTimes))
    burst('Fight/Effects/Hero/ZhouYu/ZhouYuSkill01', place, 2 * radius, { rot: { x: 0, y: between(0, 360), z: 0 } })
    const blow = { place, radius, multiple: skill[4], force: HitParam.lowForce, layers: owner?.attackType }
    this.strike(AttackType.Skill1, blow)
  }
}
entities({ zhouYuSkill: ZhouYuSkill })
