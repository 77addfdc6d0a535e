/*
 * Decides which fighter a flying bullet strikes in this turn. The targets are gathered into one
 * list and tried in its order, so the answer is the first that fits, not the nearest. Checks of
 * the target's state come before the geometry, which goes from a rough box to the exact shapes.
 */
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import type { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import { EntityType, SearchEntityType, SearchTargetType, type TargetType } from '#fight/runtime/enums'
import { kv } from '#framework/kv'
import type { _Projectile } from './_Projectile'

const all: _FighterBase[] = []

/**
 * The first opponent that a bullet touches, or has passed through since the last turn. Of a volley, each is touched by
 * one bullet only.
 */
export function firstHit(bullet: _Projectile, layers: TargetType[], ignoreY: boolean): _FighterBase | null {
  const { owner, collider } = bullet
  if (!owner) {
    kv.error('Bullet should has an owner')
    return null
  }
  const side = bullet.type === EntityType.EnemyBullet ? EntityType.Enemy : EntityType.Player
  // The list lives on the owner, so bullets of one group see whom the others have struck. Without
  // a group it is null, and the same target can be hit again.
  const struck = bullet.arguments.group ? owner.bulletGroupTargets : null
  for (const target of fight.getAllTargets(side, SearchEntityType.All, SearchTargetType.Enemy, true, null, all)) {
    if (!target.collider || target.isInvincible() || !layers.includes(target.targetType)) continue
    if (struck?.includes(target.entityId) || !meets(bullet, collider!, target.collider, ignoreY)) continue
    struck?.push(target.entityId)
    return target
  }
  return null
}

export function meets(bullet: _Projectile, own: Collider, other: Collider, ignoreY: boolean): boolean {
  const { radius } = own.colliders[0]!
  return (
    isNear(bullet, radius, other) &&
    (CollisionHelper.isColliderCollider(own, other, ignoreY) ||
      CollisionHelper.rayCast(bullet.lastFramePos, bullet, radius, other, ignoreY))
  )
}

/** Most are far away: a glance is enough. */
function isNear({ x, z, lastFramePos }: _Projectile, radius: number, { colliders }: Collider): boolean {
  const wayX = Math.abs(x - lastFramePos.x)
  const wayZ = Math.abs(z - lastFramePos.z)
  for (let i = 0; i < colliders.length; i++) {
    const shape = colliders[i]!
    // A box round the bullet's way. With radius 0.5, a shape of radius 1 and edge 0, reach is 2;
    // after moving 2 along z, shapes up to 4 away in z pass.
    const reach = 2 * radius + shape.radius + shape.edge
    if (Math.abs(shape.x - x) <= reach + wayX && Math.abs(shape.z - z) <= reach + wayZ) return true
  }
  return false
}
