/*
 * Heals the friends within a circle around a flowerpot as its normal attack. It goes through the
 * allies, skips those it can't reach, and then shows one burst for the whole circle.
 */
import { burst } from '#fight/effects/play'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { fight } from '#fight/runtime/current'
import { entities } from '#fight/runtime/Entity'
import { AttackType, SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import { _FighterBase } from '../_FighterBase'

/** Its scent does everybody around it good, whether they need it or not. */
export class HuaPen extends _FighterBase {
  override doNormalAttack(): void {
    // The radius comes from the skill table in grids and is turned into metres, as colliders are
    // measured.
    const circle = { ...this.getFoot(), radius: hGridToMeter(this.skillAttr(0)[0]!) }
    for (const friend of fight.getAllTargets(this.type, SearchEntityType.All, SearchTargetType.Ally)) {
      const { collider } = friend
      // A friend counts as soon as his collider touches the circle, even if his middle lies
      // outside. Those without a collider and the invincible get nothing.
      if (!collider || friend.isInvincible() || !CollisionHelper.isSphereCollider(circle, collider)) continue
      friend.heal(FightCalc.heal(this, friend, AttackType.Normal), true, this)
    }
    // The burst is as wide as the circle, hence twice the radius. It comes even when nobody was
    // healed.
    burst('Fight/Effects/Monster/HuaPen/HuaPenHeal', circle, 2 * circle.radius)
    this.audioByKey('atk', 1)
  }
}
entities({ huaPen: HuaPen })
