import type { Vec3 } from '#engine'
import { between, headingTo } from '#fight/runtime/angles'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { type FightCalcParam, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import { type AttackType, DamageType, type TargetType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'
import { hittable } from './hittable'

interface Blow {
  centre?: Vec3 // on the ground; the fighter's own place without
  radius: number // m, as the push
  spread?: number // degrees that it covers ahead of the fighter; all around without
  layers?: TargetType[] // those that the fighter can reach, without
  push?: number
  force?: number // of the hit
  param?: FightCalcParam
}

/** Throws back and hurts all who stand in a circle. They stay in `targets`, for whatever else befalls them. */
export function strike(fighter: _FighterBase, kind: AttackType, blow: Blow): void {
  const { centre = fighter.getFoot(), radius, spread, layers = fighter.attackType, push, param } = blow
  const circle = { ...centre, radius }
  fighter.targets = hittable(
    fighter.type,
    layers,
    (body, other) =>
      CollisionHelper.isSphereCollider(circle, body) &&
      (spread === undefined || between(headingTo(fighter, other), fighter.angle) <= spread / 2),
  )
  fight.presentation.showSphere(centre, radius)
  if (spread !== undefined) fight.presentation.showSector(centre, fighter.angle, radius, spread, 2)
  if (push) fighter.addRangeForce(push, [fighter.x, fighter.z])
  const origin = { x: fighter.x, y: fighter.y, z: fighter.z }
  fighter.doRangeAttack(null, kind, DamageType.Melee, origin, blow.force ?? HitParam.mediumForce, param)
}
