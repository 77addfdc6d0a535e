import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { hittable } from '#fight/fighters/shared/hittable'
import { ahead, headingOfBearing } from '#fight/runtime/angles'
import { turnMs } from '#fight/runtime/clocks'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { EffectSimulationType } from '#game/constants/effects'
import { _SkillObject } from './_SkillObject'

const FADES = 1000 // ms

/** A whirl of flame that winds outwards around a place, then circles there. It hurts each once a round. */
class ZhouYuSkill02 extends _SkillObject {
  private bearing = 0 // degrees
  private turned = 0 // degrees of this round
  private struck: _FighterBase[] = [] // in this round
  private isFading = false

  protected override showing() {
    return { ...super.showing(), speedUpToStop: 1.5, simulation: EffectSimulationType.ByFightSpeed }
  }
  override interpretArgs(): void {
    super.interpretArgs()
    this.bearing = this.arguments['startAngle'] as number
  }

  protected act(): void {
    const [, , , opens, speed] = this.skill as [number, number, number, number, number]
    const step = (speed * turnMs()) / 1000
    this.circle(step, Math.min(1, this.elapse / opens))
    if (this.elapse >= opens && !this.isFading) {
      this.checkTargets()
      this.turned += step
      if (this.turned >= 360) {
        this.turned -= 360
        this.struck = []
      }
    }
    if (this.elapse >= this.duration! && !this.isFading) {
      this.isFading = true
      void this.effect?.stop()
    }
    if (this.elapse >= this.duration! + FADES) void this.kill()
  }

  private circle(step: number, open: number): void {
    const { preferPos, delta } = this
    this.bearing = (this.bearing + step) % 360
    const place = ahead(preferPos, headingOfBearing(this.bearing), open * (this.arguments['endRadius'] as number))
    delta.x = place.x - this.x
    delta.z = place.z - this.z
    this.x = place.x
    this.z = place.z
    this.updateCollider()
  }

  checkTargets(): void {
    const { owner, collider, struck, arguments: args } = this
    if (!owner) return
    const touched = hittable(
      owner.type,
      args.attackTypes!,
      (body, fighter) => !struck.includes(fighter) && CollisionHelper.isColliderCollider(collider!, body),
    )
    if (!touched.length) return
    struck.push(...touched)
    const param = { multiple: this.skill[6] }
    const { Ranged } = DamageType
    const { mediumForce } = HitParam
    owner.doRangeAttack(this.releaserAttribute, AttackType.Skill2, Ranged, this, mediumForce, param, true, touched)
  }
}
entities({ zhouYuSkill02: ZhouYuSkill02 })
