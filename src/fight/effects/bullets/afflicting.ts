/*
 * Bullets that leave a buff in whom they strike, beside the blow itself. The straight bullet's
 * collided() calls damage(), which deals the blow and then hands target and owner to afflict(),
 * where each class builds its buffs from the numbers in skill or from a relic. In idle mode the
 * blow stays, but the buffs that come from skill are left out. Importing the module registers the
 * classes under the keys by which they are spawned.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { hittable } from '#fight/fighters/shared/hittable'
import { launch } from '#fight/fighters/shared/shots'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import type { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType, type TargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { chance } from '#fight/runtime/random'
import { gb } from '#game/gb'
import { burst } from '../play'
import { _StraightBullet } from './_StraightBullet'
import { lasting, layers } from './afflictions'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    nonPoison?: boolean
    relic?: string | null
  }
}

/** Leaves something behind in whom it strikes. */
abstract class Afflicting extends _StraightBullet {
  /**
   * Without a skill the list is empty, and the numbers that layers() and lasting() take from it
   * are undefined.
   */
  protected get skill(): number[] {
    return this.arguments.skill ?? []
  }
  /**
   * The blow comes first, so the buff meets a target that has already been hurt. Without an owner
   * there is neither blow nor buff.
   */
  override damage(target: _FighterBase): void {
    super.damage(target)
    if (this.owner) this.afflict(target, this.owner)
  }
  protected abstract afflict(target: _FighterBase, owner: _FighterBase): void

  /** What the relic that its owner holds by now is worth. */
  protected relicAttr(owner: _FighterBase): any[] | null {
    // Asked when the shot strikes, not when it is fired, so a relic gained or lost during the
    // flight counts.
    const relic = fight.logic.getRelicByHero(owner.arguments.id ?? '', owner)
    return relic && gb.Database.relic.getAttr(relic.id)
  }
}

class DuZhiZhuBullet extends Afflicting {
  override look = { quick: ['Glow', 'GlowAdd'] }
  /**
   * A skill of [2, 500, 0.1] poisons twice, 500 ms apart, for 0.1 of the owner's attack each time.
   */
  protected afflict(target: _FighterBase, owner: _FighterBase): void {
    if (!fight.mode.idle && !this.arguments.nonPoison)
      target.poison(layers(owner, BuffType.Poison, this.skill, AttackType.Normal))
  }
}

class LeiShenBullet extends Afflicting {
  override look = { body: ['Arrow'], quick: ['Lighting'] }
  protected afflict(target: _FighterBase, owner: _FighterBase): void {
    if (!fight.mode.idle) target.lightning(lasting(owner, BuffType.Lightning, this.skill))
    owner.audioHit()
  }
}

/** Its relic's poison works wherever he shoots; armour breaks by his normal shots alone. */
class XiahouYuanBullet extends Afflicting {
  override look = { body: ['Bullet'], quick: ['Trail-High'], late: true }
  protected afflict(target: _FighterBase, owner: _FighterBase): void {
    // This relic is an id that came with the shot, so here the owner is not asked what he holds.
    // Its poison is given before both checks below: idle mode does not stop it, nor does a shot
    // that is no normal attack.
    const { relic } = this.arguments
    const poison = relic ? (gb.Database.relic.getAttr(relic) as number[]) : null
    if (poison) target.poison(layers(owner, BuffType.Poison, poison, AttackType.Relic))
    if (this.bulletAttackType !== AttackType.Normal) return
    owner.audioHit()
    if (!fight.mode.idle) target.shieldBreak(lasting(owner, BuffType.ShieldBreak, this.skill))
  }
}

/** Sets fire to whom it strikes, and with his relic now and then to the ground. */
class XuShuBullet extends Afflicting {
  override look = { quick: ['Ring', 'Glow', 'Darkness', 'CenterGlow', 'Lightning-High'] }
  override damage(target: _FighterBase): void {
    const place = target.getFoot() // the blow may push it away
    super.damage(target)
    const relic = this.owner && !fight.mode.idle && this.relicAttr(this.owner)
    // collided() strikes before it kills the shot, so the shot is still alive here unless the blow
    // itself has ended it. The roll comes last and is made just when a fire is possible at all.
    if (!relic || !this.isAlive() || !chance(relic[0])) return // a blow that ends the level ends the shot, too
    const [, reach, interval, duration, multiple, attackTypes] = relic
    const harm = { interval, duration, multiple, attackTypes, attackType: AttackType.Relic as never }
    const prefab = 'Fight/Effects/Area/FireArea'
    // The reach is in grid units and is turned into metres. With speed 0 the fire stays at the
    // place noted before the blow.
    launch(this.owner!, 'fireArea', hGridToMeter(reach), { prefab, ...place, speed: 0, ...harm })
    this.owner!.audioRelic()
  }
  protected afflict(target: _FighterBase, owner: _FighterBase): void {
    if (fight.mode.idle) return
    target.burn(layers(owner, BuffType.Burn, this.skill, AttackType.Skill1))
    owner.audioHit()
  }
}

/** Burns whom it strikes; with his relic, everybody around too. */
class ZhuQueBullet extends Afflicting {
  override look = { body: ['ParticleGlow'], quick: ['Trail-High', 'Conus', 'ShockWave'], late: true }
  /**
   * Each one struck gets the full blow and the burn, since super.damage() does both. The list is
   * complete before the first blow falls, so a push cannot change who is in it.
   */
  override damage(target: _FighterBase): void {
    if (fight.mode.idle || !this.owner) super.damage(target)
    else for (const struck of this.spread(target, this.owner)) super.damage(struck)
  }
  protected afflict(target: _FighterBase, owner: _FighterBase): void {
    if (!fight.mode.idle) target.burn(layers(owner, BuffType.Burn, this.skill, AttackType.Skill1))
  }

  /**
   * Without a relic the list holds the target alone. With one it holds those whom the owner can
   * hit and whose collider touches a circle around the target's middle.
   */
  private spread(target: _FighterBase, owner: _FighterBase): _FighterBase[] {
    const relic = this.relicAttr(owner)
    if (!relic) {
      owner.audioHit()
      return [target]
    }
    // relic[0] is a radius in grid units, while the burst takes its size as a width in metres,
    // hence twice the radius.
    const circle = { ...target.getCenter(), radius: hGridToMeter(relic[0]) }
    burst('Fight/Effects/Hero/ZhuQue/ZhuQueExp', circle, 2 * circle.radius)
    owner.audioRelic()
    const touched = (body: Collider) => CollisionHelper.isSphereCollider(circle, body)
    return hittable(owner.type, owner.attackType as TargetType[], touched)
  }
}

entities({
  duZhiZhuBullet: DuZhiZhuBullet,
  leiShenBullet: LeiShenBullet,
  xiahouYuanBullet: XiahouYuanBullet,
  xuShuBullet: XuShuBullet,
  zhuQueBullet: ZhuQueBullet,
})
