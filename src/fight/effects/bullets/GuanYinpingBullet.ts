/*
 * Lands, strikes around the point of impact, slows those found there and may freeze some of them.
 * The parent's flight calls damage() once on landing and then ends the ball.
 */
import { releaser } from '#fight/fighters/base/ranged'
import { Buff } from '#fight/runtime/combat/Buff'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType, DamageType } from '#fight/runtime/enums'
import { chance } from '#fight/runtime/random'
import { gb } from '#game/gb'
import { burst } from '../play'
import { _ParabolicBullet } from './_ParabolicBullet'

/** A ball of frost: it makes slow, and with her relic it freezes some. */
export class GuanYinpingBullet extends _ParabolicBullet {
  override look = { place: [], quick: ['Glow', 'Circle', 'ElectricArcs-High', 'Plasma-High'] }

  override damage(): void {
    // First moves the ball exactly onto its target point, from which the circle below is taken.
    super.damage()
    const { owner, arguments: args } = this
    if (!owner) return
    const circle = { x: this.x, y: 0, z: this.z, radius: args.expRadius ?? 0 }
    owner.sphereDetectTargets(circle)
    const struck = owner.targets // the blow may begin another search
    owner.doRangeAttack(this.releaserAttribute, AttackType.Normal, DamageType.Ranged, this, HitParam.lowForce)
    owner.rangeSlowDown(args.skill![0]!, args.skill![1]!, struck)
    const relic = fight.logic.getRelicByHero(owner.arguments.id ?? '', owner)
    // Without a relic the share stays 0 and the duration undefined.
    const [share = 0, duration] = relic ? (gb.Database.relic.getAttr(relic.id) as number[]) : []
    for (const target of struck) {
      // Asked after the blow, which may have killed the target. The chance comes last, so it is
      // rolled just for those who can still be frozen.
      if (!target.isAlive() || target.isInvincible() || !chance(share)) continue
      target.freeze(new Buff({ type: BuffType.Freeze, duration, ...releaser(owner) }))
    }
    burst('Fight/Effects/Hero/GuanYinPing/GuanYinpingExp', circle, 2 * circle.radius, { custom: { delay: true } })
    owner.audioHit()
  }
}
entities({ guanYinpingBullet: GuanYinpingBullet })
