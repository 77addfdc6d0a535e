/*
 * Bullets whose harm goes to an area and not to one fighter, and a stone that shatters on the
 * ground. bursting() makes a class from a short description: it flies like a straight bullet, and
 * its damage() strikes everybody in a sphere. The falling ones end in hitGround() at the place
 * given as targetPos. All are registered by key when the module is imported.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { hittable } from '#fight/fighters/shared/hittable'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import type { Collider } from '#fight/runtime/combat/collision'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { burst } from '../play'
import type { Look } from './_Projectile'
import { _StraightBullet } from './_StraightBullet'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    expSize?: number // grid units
  }
}

/**
 * bursting() takes these three fields off, and what remains becomes the look of the bullet.
 */
interface Kind extends Look {
  exp: string // its burst
  slows?: boolean // by the numbers of its skill
  sound?: string
}

/** Bursts at the first it meets and hurts all around. Whoever is so large that only its rim was met may get away. */
const bursting = ({ exp, slows, sound, ...look }: Kind) =>
  class extends _StraightBullet {
    override look = look

    /**
     * Does not ask who was met: he is found again by the sphere like the others. The straight
     * bullet's collided() ends the shot after this.
     */
    override damage(): void {
      const { owner, arguments: args, releaserAttribute, bulletAttackType } = this
      if (!owner) return
      const centre = this.centre()
      // Used as metres just as it comes, whereas expSize is in grid units and has to be converted.
      const radius = args.expRadius ?? 0
      fight.presentation.showSphere(centre, radius, 1)
      // Leaves what it finds in owner.targets, from where the attack below takes it, as no list is
      // passed.
      owner.sphereDetectTargets({ ...centre, radius })
      const struck = owner.targets // the blow may begin another search
      const { Ranged } = DamageType
      owner.doRangeAttack(releaserAttribute, bulletAttackType, Ranged, centre, HitParam.lowForce, this.fightCalcParam)
      // Needs two numbers in skill, such as [0.3, 1000]. It gets the list saved before the blow.
      if (slows) owner.rangeSlowDown(args.skill![0]!, args.skill![1]!, struck)
      burst(exp, centre, 2 * radius, { component: 'ZhuGeLiangBallExp' })
      if (sound) owner.audioByKey(sound, 2)
    }
    /** One width ahead. In a fast fight it has come far enough. */
    private centre() {
      // With a radius of 0.2 the burst lies 0.4 m ahead; above speed 1 it is where the bullet is.
      const way = fight.speed > 1 ? 0 : 2 * this.radius
      const { x, y, z, moveDir } = this
      return { x: x + moveDir.x * way, y: y + moveDir.y * way, z: z + moveDir.z * way }
    }
  }

/** Falls on a place, and there it ends. */
abstract class Falling extends _StraightBullet {
  /**
   * Takes the place aimed at and not where the bullet is by now, so targetPos must be given.
   */
  protected strew(exp: string, size: number): void {
    const { x, z } = this.arguments.targetPos!
    burst(exp, { x, y: 0, z }, size)
  }
}

/**
 * Keeps the straight bullet's checks, so it can strike on its way down. On the ground it just
 * shatters, 2.5 times its radius wide.
 */
class HuangZhongStone extends Falling {
  override hitGround(): void {
    this.strew('Fight/Effects/Hero/HuangZhong/HuangZhongStoneExp', 2.5 * this.radius)
    void this.kill()
  }
}

/** A meteor passes over everybody, and hurts where it lands. */
class NaJiaSmallBall extends Falling {
  override look = { quick: ['GlowAB', 'Glow', 'GlowOuter-High'], place: [] }
  /**
   * Left empty so that nobody is struck in flight; all harm comes from the landing.
   */
  override checkTargets(): void {}
  override hitGround(): void {
    const { owner, arguments: args, releaserAttribute } = this
    // The circle lies on the ground, whatever height targetPos has.
    const circle = { ...args.targetPos!, y: 0, radius: hGridToMeter(args.expSize!) }
    this.strew('Fight/Effects/Monster/NaJia/NaJiaSmallBallExp', 2 * circle.radius)
    fight.presentation.showSphere(circle, circle.radius, 1)
    // Ends it before the blow, so that it cannot land a second time next turn. The burst is seen
    // even when no owner is left to strike.
    void this.kill()
    if (!owner) return
    const touched = (body: Collider) => CollisionHelper.isSphereCollider(circle, body)
    const struck: _FighterBase[] = hittable(owner.type, args.attackTypes!, touched)
    const { Ranged } = DamageType
    const param = { multiple: args.multiple }
    // Strikes the list found here and not owner.targets, which may hold the result of another
    // search.
    owner.doRangeAttack(releaserAttribute, AttackType.Skill1, Ranged, this, HitParam.mediumForce, param, true, struck)
    owner.audioByKey('ult', 1)
  }
}

// Each call of bursting() makes a class of its own, so the looks and bursts do not mix.
entities({
  zhuGeliangBallBullet: bursting({
    quick: ['Particle'],
    exp: 'Fight/Effects/Hero/ZhuGeLiang/ZhuGeLiangBallExp',
    sound: 'hit1',
  }),
  zhuGeliangIceBullet: bursting({
    place: ['Left', 'Right', 'Rotation'],
    quick: ['GlowRing', 'Glow', 'Sphere', 'Dark', 'Trail-High'],
    late: true,
    exp: 'Fight/Effects/Hero/ZhuGeLiang/ZhuGeLiangIceExp',
  }),
  youLingWangBullet: bursting({
    quick: ['Inner', 'CenterLocal', 'Outer', 'GlowAB'],
    slows: true,
    exp: 'Fight/Effects/Monster/YouLingWang/YouLingWangExp',
  }),
  huangZhongStone: HuangZhongStone,
  naJiaSmallBall: NaJiaSmallBall,
})
