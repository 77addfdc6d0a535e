import { type Tween, tween } from '#engine'
import { layers } from '#fight/effects/bullets/afflictions'
import { burst } from '#fight/effects/play'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { AttackType, BuffType, DamageTextType, DamageType, FightType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { AttackTimeline } from '#fight/runtime/types'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { _FighterBase, type AttackKind } from '../_FighterBase'
import { leaveBossLoot } from '../base/deathShow'
import { wear } from './wear'

const EFFECTS = 'Fight/Effects/Monster/'

/** Walks up, swells and blows itself up. Whoever kills it does that for it. */
class ZiBaoZhaDan extends _FighterBase {
  protected headEffect = `${EFFECTS}ZiBaoZhaDan/ZiBaoZhaDanFire` // the fuse
  protected trailEffect = `${EFFECTS}ZiBaoZhaDan/ZiBaoZhaDanTrail`
  protected expEffect = `${EFFECTS}ZiBaoZhaDan/ZiBaoZhaDanExp`
  explodeTime = 170 // ms that it swells
  private swelling: Tween | null = null
  private hasBurst = false

  override onVisualCreated(): void {
    super.onVisualCreated()
    this.deflate()
    const custom = { delay: true }
    const instantStopNodes = ['Glow', 'Glow1', 'Fire-High', 'Fire']
    wear(this, 'Head', this.headEffect, { size: this.radius, target: this.hpAnchor, instantStopNodes, custom })
    if (kv.config.performance !== Performance.Low)
      wear(this, 'Trail', this.trailEffect, { target: this.hitAnchor, custom })
  }
  override idle(speed = 1): void {
    this.moving(speed)
  }
  /** Its glow shows how near it is to bursting, and nothing else. */
  override hitEffect(): void {}

  /** It takes its time, however fast others strike. */
  override clampTimeByAttackSpeed(execTimes: number[], doneTime: number): AttackTimeline {
    return { execTimes, doneTime, ratio: 1 }
  }
  override makeAttack(timeline: AttackTimeline, kind: AttackKind): void {
    this.explodeTime = timeline.execTimes[1] ?? this.explodeTime
    super.makeAttack(timeline, kind)
  }
  override doNormalAttack(index: number): void {
    if (index === 0) this.swell()
    else this.onDead(null, new HitParam())
  }

  /** From here on nothing holds it. */
  private swell(): void {
    this.immuneControl = true
    this.recycleEffects()
    if (!this.animationRoot) return
    const seconds = this.explodeTime / 1000 / fight.speed
    this.setUniform('tintColor', '#FF1F1F')
    const glow = (share: number) => this.setUniform('tintPower', share)
    this.swelling = tween(this.animationRoot).to(seconds, { scale: 1.5 }, 'linear', glow).start()
  }
  /** Its body goes to others. */
  private deflate(): void {
    this.swelling?.stop()
    if (this.animationRoot) this.animationRoot.scale = 1
  }

  override onDead(killer: NetSyncEntity | null, param: HitParam): void {
    if (this.hasBurst) return
    this.hasBurst = true
    this.immuneControl = false
    this.deflate()
    this.doExplode()
    if (this.arguments.boss) leaveBossLoot(this)
    super.onDead(killer, param)
  }
  protected doExplode(): NetSyncEntity[] {
    const [reach, multiple] = this.skillAttr(0)
    const sphere = { ...this.getCenter(), radius: hGridToMeter(reach!) }
    this.sphereDetectTargets(sphere, this.skillLayers(0))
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
    this.deflate()
  }
}

/** The blast leaves something behind in whoever survives it. */
const lingering = (name: string, type: BuffType.Poison | BuffType.Burn) =>
  class extends ZiBaoZhaDan {
    protected override expEffect = `${EFFECTS}${name}/${name}Exp`
    protected override doExplode(): NetSyncEntity[] {
      const struck = super.doExplode()
      if (fight.type === FightType.home) return struck
      for (const target of struck) {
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

entities({ ziBaoZhaDan: ZiBaoZhaDan, ziBaoDuDan: ZiBaoDuDan, ziBaoWen: lingering('ZiBaoWen', BuffType.Burn) })
