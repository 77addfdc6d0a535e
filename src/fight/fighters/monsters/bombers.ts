/*
 * Makes three walking bombs out of one class. An attack has two moments: the first starts the
 * swelling, the second calls onDead, which is also the way a kill takes, so the blast has a single
 * place in the code. The blast returns those it struck, and the variants built by lingering use
 * that list to add poison or burn. Scale and tint are changed on a body that is used again by
 * others, so the swelling is undone both on death and on cleanup.
 */
import { type Tween, tween } from '#engine'
import { layers } from '#fight/effects/bullets/afflictions'
import { burst } from '#fight/effects/play'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, BuffType, DamageTextType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { _FighterBase, type AttackKind } from '../_FighterBase'
import { leaveBossLoot } from '../base/deathShow'
import { wear } from '../shared/wear'

const EFFECTS = 'Fight/Effects/Monster/'
const LATE = { delay: true } // particles would draw a line from the pool

/** Walks up, swells and blows itself up. Whoever kills it does that for it. */
class ZiBaoZhaDan extends _FighterBase {
  protected headEffect = `${EFFECTS}ZiBaoZhaDan/ZiBaoZhaDanFire` // the fuse
  protected trailEffect = `${EFFECTS}ZiBaoZhaDan/ZiBaoZhaDanTrail`
  protected expEffect = `${EFFECTS}ZiBaoZhaDan/ZiBaoZhaDanExp`
  explodeTime = 170 // ms that it swells
  private explodeNodeTween: Tween | null = null
  /**
   * Set before the blast, so that a second call of onDead, even one made during the blast, does
   * nothing.
   */
  private hasBurst = false

  override onVisualCreated(): void {
    super.onVisualCreated()
    // A body may come with the scale of an earlier use, so it starts at 1.
    this.deflate()
    this.createHeadEffect()
    if (kv.config.performance !== Performance.Low) this.createTrailEffect()
  }
  createHeadEffect(): void {
    const instantStopNodes = ['Glow', 'Glow1', 'Fire-High', 'Fire']
    wear(this, 'Head', this.headEffect, { size: this.radius, target: this.hpAnchor, instantStopNodes, custom: LATE })
  }
  createTrailEffect(): void {
    wear(this, 'Trail', this.trailEffect, { target: this.hitAnchor, custom: LATE })
  }
  override idle(speed = 1): void {
    this.moving(speed)
  }
  /** Its glow shows how near it is to bursting, and nothing else. */
  override hitEffect(): void {}

  /** It takes its time, however fast others strike. */
  override clampTimeByAttackSpeed(execTimes: number[], doneTime: number): AttackTimeline {
    // The times pass through unchanged and ratio stays 1, which keeps attack speed out of the
    // fuse.
    return { execTimes, doneTime, ratio: 1 }
  }
  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    // The second moment of the timeline sets how long the swelling lasts. A timeline with one
    // moment leaves the present value, 170 ms at first.
    this.explodeTime = timeline.execTimes[1] ?? this.explodeTime
    super.makeAttack(timeline, kind)
  }
  override doNormalAttack(index: number): void {
    if (index === 0) this.goingToExplode()
    else this.onDead(null, new HitParam())
  }

  /** It swells, and nothing holds it any more. */
  goingToExplode(): void {
    // Comes before the check for a body, so a bomb without one can't be held either. onDead takes
    // it back.
    this.immuneControl = true
    this.recycleEffects()
    if (!this.animationRoot) return
    // From milliseconds of the fight to real seconds: 170 ms at double speed give 0.085 s.
    const seconds = this.explodeTime / 1000 / fight.speed
    this.setUniform('tintColor', '#FF1F1F')
    const redden = (share: number) => this.updateTintPower(share)
    this.explodeNodeTween = tween(this.animationRoot).to(seconds, { scale: 1.5 }, 'linear', redden).start()
  }
  updateTintPower(power: number): void {
    this.setUniform('tintPower', power)
  }
  /** Its body goes to others. */
  private deflate(): void {
    this.explodeNodeTween?.stop()
    if (this.animationRoot) this.animationRoot.scale = 1
  }

  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    if (this.hasBurst || !this.isAlive()) return
    this.hasBurst = true
    this.immuneControl = false
    // Stops the tween first, or it would go on growing a body that is already given up.
    this.deflate()
    this.doExplode()
    if (this.arguments.boss) leaveBossLoot(this)
    super.onDead(killer, param)
  }
  doExplode(): NetSyncEntity[] {
    const [reach, multiple] = this.skillAttr(0)
    const sphere = { ...this.getCenter(), radius: hGridToMeter(reach!) }
    this.sphereDetectTargets(sphere, this.skillLayers(0))
    // Kept for the caller: the variants need to know whom the blast reached after the damage has
    // been dealt.
    const struck = this.targets
    this.doRangeAttack(null, AttackType.Normal, DamageType.Other, this, HitParam.highForce, { multiple })
    fight.presentation.showSphere(sphere, sphere.radius)
    burst(this.expEffect, sphere, 2 * sphere.radius)
    this.showDamageText('', DamageTextType.Boom)
    this.audioByKey('atk', 2)
    return struck
  }
  /** It has burst already. */
  override async visualCleanup(): Promise<void> {
    // Only puts the scale right. The parent's cleanup is not called, as the blast has been the
    // show.
    this.deflate()
  }
}

/** The blast leaves something behind in whoever survives it. */
const lingering = (name: string, type: BuffType.Poison | BuffType.Burn) =>
  class extends ZiBaoZhaDan {
    protected override expEffect = `${EFFECTS}${name}/${name}Exp`
    override doExplode(): NetSyncEntity[] {
      const struck = super.doExplode()
      // In idle mode the blast does its damage but leaves no poison or burn.
      if (fight.mode.idle) return struck
      for (const target of struck) {
        // The first two skill values are reach and multiple, which the blast has used; those from
        // the third on describe the affliction.
        const harm = layers(this, type, this.skillAttr(0).slice(2), AttackType.Normal)
        if (type === BuffType.Poison) target.poison(harm)
        else target.burn(harm)
      }
      return struck
    }
  }

class ZiBaoDuDan extends lingering('ZiBaoDuDan', BuffType.Poison) {
  protected override headEffect = `${EFFECTS}ZiBaoDuDan/ZiBaoDuDanFire`
  protected override trailEffect = `${EFFECTS}ZiBaoDuDan/ZiBaoDuDanTrail`
}

// The burning one is the class from lingering as it stands, so it has its own blast but keeps the
// fuse and trail of the plain bomb.
entities({ ziBaoZhaDan: ZiBaoZhaDan, ziBaoDuDan: ZiBaoDuDan, ziBaoWen: lingering('ZiBaoWen', BuffType.Burn) })
