/*
 * Strikes the target with the owner's attack and, if certain is set, adds a second hit measured by
 * the target's full life. When it meets the ground instead, it ends with a burst and hurts nobody.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageTextType, DamageType } from '#fight/runtime/enums'
import { burst } from '../play'
import { _TracingBullet } from './_TracingBullet'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    certain?: boolean
    certainAttr?: number[] | null
  }
}

/** A meteor out of the sky. It hurts the strong more; when nobody is left below, it breaks on the ground. */
class HuoFaBullet extends _TracingBullet {
  override look = { body: ['Object'], quick: ['GlowAB', 'Glow'] }

  override damage(target: _FighterBase): void {
    const { owner, releaserAttribute, bulletAttackType, fightCalcParam, arguments: args } = this
    if (!target.isAlive() || !owner) return
    owner.doAttackByTarget(releaserAttribute, target, DamageType.Ranged, bulletAttackType, fightCalcParam)
    // The first hit may have killed him, so he is asked again before the extra one.
    if (target.isAlive() && args.certain) this.hurtByLife(target, args.certainAttr as [number, number])
    owner.audioByKey('hit')
  }
  private hurtByLife(target: _FighterBase, [ofLife, ofAttack]: [number, number]): void {
    const strength = this.releaserAttribute!
    // The share of life is capped by the attack of the releaser: with 10000 life, 0.1 of it, 300
    // attack and a factor of 2, the extra is min(1000, 600) = 600. Without the cap it would grow
    // with the target's life.
    const extra = Math.min(target.attribute.maxHp * ofLife, strength.atk * ofAttack)
    const damage = FightCalc.attackByCertainValue(extra, target.attribute, strength, AttackType.Pet)
    const push = HitParam.getParam(target, this.owner!, HitParam.lowForce)
    target.hit(damage, DamageType.Other, this.owner, push, 0.1, DamageTextType.Extra)
  }

  override hitGround(): void {
    void this.kill()
    burst('Fight/Effects/Pet/HuoFa/HuoFaExp', { x: this.x, y: 0, z: this.z }, 2.5 * this.radius)
    // Unlike in damage(), the owner may be missing here; the burst still plays.
    this.owner?.audioByKey('hit')
  }
}
entities({ huoFaBullet: HuoFaBullet })
