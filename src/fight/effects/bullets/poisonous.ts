/*
 * Thrown bullets that poison where they land, in two ways. The puddle kind only leaves a lasting
 * area behind, which gets its reach, rhythm and strength from the skill values. The ball of thorns
 * strikes everybody in a circle at once and then poisons the survivors. Both stop after the base
 * landing when the owner is gone, and both show the same splash.
 */
import type { _PetBase } from '#fight/fighters/pets/_PetBase'
import { hittable } from '#fight/fighters/shared/hittable'
import { launch } from '#fight/fighters/shared/shots'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType, DamageType, EntityType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { Performance } from '#framework/config/Types'
import { kv } from '#framework/kv'
import { burst } from '../play'
import { _ParabolicBullet } from './_ParabolicBullet'
import type { Look } from './_Projectile'
import { layers } from './afflictions'

declare module '#fight/runtime/types' {
  interface EntityArgs {
    skill2?: number[] | null // of the pet's second skill
  }
}

/** Weak phones do without. */
function splash({ x, z }: _ParabolicBullet, size: number): void {
  // Only the picture is dropped on low performance; the pool and the blow don't depend on it.
  if (kv.config.performance !== Performance.Low)
    burst('Fight/Effects/Monster/DuTengHua/DuTengHuaExp', { x, y: 0, z }, size)
}

/** Leaves a pool of poison where it lands, and hurts nobody by itself. */
const puddle = (look: Look) =>
  class extends _ParabolicBullet {
    override look = look
    override damage(): void {
      super.damage()
      const { owner, arguments: args, x, z } = this
      if (!owner) return
      splash(this, 2 * (args.expRadius ?? 0))
      // The first three skill values are skipped. The fourth is the reach in grids, followed by
      // interval, duration and multiple.
      const [, , , reach, interval, duration, multiple] = args.skill as [0, 0, 0, number, number, number, number]
      const harm = { interval, duration, multiple, attackTypes: args.attackTypes }
      const prefab = 'Fight/Effects/Area/PoisonArea'
      // Speed 0 keeps the area where the bullet came down, at ground height.
      launch(owner, 'poisonArea', hGridToMeter(reach), { prefab, x, y: 0, z, speed: 0, ...harm })
      owner.audioByKey('ult', 2)
    }
  }

/** A ball of thorns: it bursts, and whoever is pricked is poisoned. */
class XianRenZhangBullet extends _ParabolicBullet {
  override look = { quick: ['Glow', 'GlowAdd'] }
  override damage(): void {
    super.damage()
    const { owner, arguments: args, releaserAttribute, x, z } = this
    if (!owner) return
    // The fourth skill value is the reach in grids and the fifth the multiple of the blow. From
    // the sixth on they belong to the poison.
    const [, , , reach, multiple] = args.skill!
    const circle = { x, y: 0, z, radius: hGridToMeter(reach!) }
    const side = this.type === EntityType.PlayerBullet ? EntityType.Player : EntityType.Enemy
    // Gathered once, so that the blow and the poison work on the same fighters.
    const struck = hittable(side, args.attackTypes!, body => CollisionHelper.isSphereCollider(circle, body))
    const { Pet } = AttackType
    const pet = owner as unknown as _PetBase // it names its targets first
    pet.doRangeAttack(struck, releaserAttribute, Pet, DamageType.Ranged, this, HitParam.lowForce, { multiple })
    // Scales the poison. Without a second skill it is 1, which leaves the strength as it is.
    const again = args.skill2?.[0] ?? 1
    for (const target of struck) {
      // The blow comes first and may have killed some of them; the dead get no poison.
      if (!target.isAlive()) continue
      const poison = layers(owner, BuffType.Poison, args.skill!.slice(5), Pet)
      poison.postMultiple = again
      target.poison(poison)
    }
    splash(this, 2 * circle.radius)
    owner.audioByKey('ult', 1)
  }
}

entities({
  duTengHuaPoisonBullet: puddle({ quick: ['Glow', 'Plasma', 'PlasmaWorld'], late: true }),
  zhiZhuWangBullet: puddle({ quick: ['Glow', 'GlowAdd'] }),
  xianRenZhangBullet: XianRenZhangBullet,
})
