/*
 * Gives subclasses the steps of their turn: circle moves the object along a ring, hurt strikes
 * fighters whom its collider touches, and endInTime closes it. circle belongs before hurt, since
 * it also updates the collider that hurt tests. The list of those struck is emptied after each 360
 * degrees that hurt has counted, so nobody is struck twice in one round.
 */
import type { Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { hittable } from '#fight/fighters/shared/hittable'
import { ahead, headingOfBearing } from '#fight/runtime/angles'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { EffectSimulationType } from '#game/constants/effects'
import { _SkillObject } from './_SkillObject'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    startAngle?: number // degrees
  }
}

const FADES = 1000 // ms

/** Circles around a place, and hurts each whom it touches once a round. */
export abstract class _Whirl extends _SkillObject {
  protected bearing = 0 // degrees
  private turned = 0 // degrees of this round
  private struck: _FighterBase[] = [] // in this round
  private isFading = false

  protected override showing() {
    return { ...super.showing(), speedUpToStop: 1.5, simulation: EffectSimulationType.ByFightSpeed }
  }
  override interpretArgs(): void {
    super.interpretArgs()
    // The caller must give startAngle: without it the first step turns bearing into NaN.
    this.bearing = this.arguments.startAngle!
  }

  protected circle(centre: Pick<Vec3, 'x' | 'z'>, step: number, radius: number): void {
    this.bearing = (this.bearing + step) % 360
    this.moveTo(ahead(centre, headingOfBearing(this.bearing), radius))
  }
  protected moveTo({ x, z }: Pick<Vec3, 'x' | 'z'>): void {
    // The difference needs the old position, so it is taken before x and z are overwritten.
    this.delta.x = x - this.x
    this.delta.z = z - this.z
    this.x = x
    this.z = z
    this.updateCollider()
  }

  /** `step`: degrees that it has gone on in this turn. */
  protected hurt(step: number, multiple: number | undefined): void {
    if (this.isFading) return
    this.checkTargets(multiple)
    this.turned += step
    if (this.turned < 360) return
    // The surplus goes over to the next round: 365 degrees leave 5, so no part of the turning is
    // lost.
    this.turned -= 360
    this.struck = []
  }
  private checkTargets(multiple: number | undefined): void {
    const { owner, collider, struck, arguments: args } = this
    if (!owner) return
    const touched = hittable(
      owner.type,
      args.attackTypes!,
      (body, fighter) => !struck.includes(fighter) && CollisionHelper.isColliderCollider(collider!, body),
    )
    if (!touched.length) return
    // touched holds only fighters not yet struck in this round, and the attack below is given that
    // same list.
    struck.push(...touched)
    const { Ranged } = DamageType
    const { mediumForce } = HitParam
    const param = { multiple }
    owner.doRangeAttack(this.releaserAttribute, AttackType.Skill2, Ranged, this, mediumForce, param, true, touched)
  }

  /** When its time is up it harms nobody any more, and fades. */
  protected endInTime(): void {
    if (this.elapse >= this.duration! && !this.isFading) {
      // The flag lets stop run just once and switches hurt off. With a duration of 4000 the object
      // is killed at 5000.
      this.isFading = true
      void this.effect?.stop()
    }
    if (this.elapse >= this.duration! + FADES) void this.kill()
  }
}
