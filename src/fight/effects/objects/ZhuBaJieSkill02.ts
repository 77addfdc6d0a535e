/*
 * Runs a skill object in two stages on one clock. Until introDuration is over it stands still and
 * harmless; then setOut gives it its speed, and doDamage repeats until totalDuration ends it. A
 * speed of zero, as the base class leaves it, marks the first stage.
 */
import { turnMs } from '#fight/runtime/clocks'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { EffectSimulationType } from '#game/constants/effects'
import { _SkillObject } from './_SkillObject'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    introDuration?: number // ms
    /**
     * Counted from the start, intro included: with 264 and 2714 it walks for about 2450 ms.
     */
    totalDuration?: number
  }
}

const HEIGHT = 7.5 // m

/** A storm that grows, then walks up the lane and hurts all whom it catches, again and again. */
class ZhuBaJieSkill02 extends _SkillObject {
  private sinceHit = 0 // ms

  protected override showing() {
    const size = { secondSize: HEIGHT, speedUpToStop: 3, simulation: EffectSimulationType.ByFightSpeed }
    return { ...super.showing(), ...size }
  }
  protected act(): void {
    const { introDuration, totalDuration } = this.arguments as { introDuration: number; totalDuration: number }
    if (this.elapse < introDuration) return
    const [, , , interval] = this.skill as [number, number, number, number]
    if (!this.speed) this.setOut(interval)
    this.sinceHit += turnMs()
    if (this.sinceHit >= interval) this.doDamage()
    if (this.elapse >= totalDuration) void this.kill()
  }
  /** It hurts at once. */
  private setOut(interval: number): void {
    this.speed = this.originSpeed
    // A full interval counts as waited, so the check later in the same turn strikes without delay.
    this.sinceHit = interval
    if (this.owner) void this.sound.play(this.owner, 'ult')
  }
  doDamage(): void {
    const { owner, x, y, z, radius, releaserAttribute, skill } = this
    // Any surplus over the interval is dropped, so the gap between blows may be longer than
    // interval but not shorter.
    this.sinceHit = 0
    owner?.cylinderDetectTargets({ x, y, z, radius, height: 5 }, this.arguments.attackTypes)
    const param = { multiple: skill[4] }
    owner?.doRangeAttack(releaserAttribute, AttackType.Skill2, DamageType.Ranged, this, HitParam.mediumForce, param)
  }
}
entities({ zhuBaJieSkill02: ZhuBaJieSkill02 })
