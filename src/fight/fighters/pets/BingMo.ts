/*
 * Slows the foes its breath touches, weakens their attack speed and sometimes freezes them,
 * through `afflict`. A second path starts when any foe thaws: `onEntityUnfreeze` strikes everyone
 * hittable in a circle around it, whoever had frozen it.
 */
import { lasting } from '#fight/effects/bullets/afflictions'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, BuffType, DamageType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { chance, random } from '#fight/runtime/random'
import type { _FighterBase } from '../_FighterBase'
import { hittable } from '../shared/hittable'
import { BreathingPet } from './breath'

/** Breathes an icy storm, which slows and freezes. Ice that thaws bursts. */
class BingMo extends BreathingPet {
  protected override readonly breath = { effect: 'BingMo/BingMoStorm', mouth: { y: 1.075, z: 0.545 }, begins: 600 }

  protected override inhale(): void {
    this.gather('MengMa/MengMaGlow', { others: 'BingMo/BingMoGlowIce' })
  }
  protected override afflict(target: _FighterBase): void {
    // Entries 7 to 9 of the skill; both slowing effects share the last one as their duration. The
    // random second arguments differ per target: 0.3 to 0.8 for the slowing, 0 to 0.5 for the
    // attack speed.
    const [weaker, slower, duration] = this.skill1Attr!.slice(7) as [number, number, number]
    target.slow(lasting(this, BuffType.Slow, [slower, duration]), 0.3 + 0.5 * random())
    target.attackSpeedDown(lasting(this, BuffType.AttackSpeedDown, [weaker, duration]), 0.5 * random())
    // Without the third skill the luck is 0.
    const [luck = 0, frozen = 0] = this.skill3Attr ?? []
    if (chance(luck)) target.freeze(lasting(this, BuffType.Freeze, [0, frozen]))
  }

  override onEntityUnfreeze(fighter: _FighterBase): void {
    if (!this.skill5Attr || this.isSameSide(fighter)) return
    const [grids, multiple] = this.skill5Attr as [number, number]
    this.calculateAttr()
    // The circle lies on the ground under the thawed fighter, with its radius turned from grids
    // into metres. That fighter is not filtered out of those struck.
    const circle = { x: fighter.x, y: 0, z: fighter.z, radius: hGridToMeter(grids) }
    const struck = hittable(this.type, this.skill5TargetType, body => CollisionHelper.isSphereCollider(circle, body))
    fight.presentation.showSphere(circle, circle.radius)
    this.doRangeAttack(struck, null, AttackType.Pet, DamageType.Ranged, this.showPos, HitParam.mediumForce, {
      multiple,
    })
    const pos = fighter.getCenter()
    this.showOn(fighter, 'BingMo/BingMoExp', 2, { pos, offset: { x: 0, y: pos.y, z: 0 } })
    this.audioByKey('ult1', 1)
  }
}
entities({ bingMo: BingMo })
