import type { Vec3 } from '#engine'
import { between, headingTo } from '#fight/runtime/angles'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import { Buff } from '#fight/runtime/combat/Buff'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import type { Collider } from '#fight/runtime/combat/collision'
import { type FightCalcParam, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { type AttackType, BuffType, DamageType, type TargetType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'
import { releaser } from '../base/ranged'
import { hittable } from './hittable'

interface Blow {
  centre?: Vec3 // on the ground; by default the fighter's place
  radius?: number // m; so is `push`
  spread?: number // degrees that the blow covers ahead of the fighter; by default all around
  outline?: Vec3[] // on the ground, in place of a circle
  layers?: TargetType[] // by default those that the fighter can reach
  strength?: Attribute | null // by default the fighter's at this moment
  push?: number
  force?: number // of the hit
  type?: DamageType // by default melee
  param?: FightCalcParam
}

/** Hurts and throws back all opponents whom a blow reaches. They stay in `fighter.targets`, as `stunStruck` needs. */
export function strike(fighter: _FighterBase, kind: AttackType, blow: Blow): void {
  const {
    layers = fighter.attackType,
    strength = null,
    push,
    force = HitParam.mediumForce,
    type = DamageType.Melee,
    param,
  } = blow
  fighter.targets = hittable(fighter.type, layers, blow.outline ? within(fighter, blow.outline) : around(fighter, blow))
  if (push) fighter.addRangeForce(push, [fighter.x, fighter.z])
  const origin = { x: fighter.x, y: fighter.y, z: fighter.z }
  fighter.doRangeAttack(strength, kind, type, origin, force, param)
}

type Reached = (body: Collider, other: NetSyncEntity) => boolean

function around(fighter: _FighterBase, { centre = fighter.getFoot(), radius = 0, spread }: Blow): Reached {
  const circle = { ...centre, radius }
  fight.presentation.showSphere(centre, radius)
  if (spread === undefined) return body => CollisionHelper.isSphereCollider(circle, body)
  fight.presentation.showSector(centre, fighter.angle, radius, spread, 2)
  return (body, other) =>
    CollisionHelper.isSphereCollider(circle, body) && between(headingTo(fighter, other), fighter.angle) <= spread / 2
}

function within(fighter: _FighterBase, outline: Vec3[]): Reached {
  fighter.showDebugPolygon(outline)
  return body => CollisionHelper.isPolygonCollider(outline, body, 0, 0)
}

/** Stuns all whom the fighter's last `strike` reached, for `duration` ms. */
export function stunStruck(fighter: _FighterBase, duration: number): void {
  for (const target of fighter.targets)
    if (target.isAlive() && !target.isInvincible())
      target.stun(new Buff({ type: BuffType.Stun, duration, ...releaser(fighter) }))
}
