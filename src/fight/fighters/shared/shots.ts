import type { Vec3 } from '#engine'
import { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { EntityType, SearchType, TargetType } from '#fight/runtime/enums'
import { hGridToMeter } from '#fight/runtime/field/grid'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'

const LEVEL = 0.75 // m: shots at whoever walks fly so high

const isOfPlayer = ({ type }: NetSyncEntity) => type === EntityType.Player || type === EntityType.PlayerPet

/** The direction, in degrees, from which the owner's opponents come. */
export const headingToFoes = (owner: NetSyncEntity): number => (isOfPlayer(owner) ? 180 : 0)

/** Spawns a bullet, blade or area that strikes in the owner's name: a ball of that radius (m) unless `more` differs. */
export function launch(owner: NetSyncEntity, key: EntityKey, radius: number, more: EntityArgs): void {
  fight.spawnEntity(key, {
    type: isOfPlayer(owner) ? EntityType.PlayerBullet : EntityType.EnemyBullet,
    radius,
    colliders: Collider.getBulletColliderConfig(radius),
    owner,
    ...more,
  })
}

/** Where a shot begins, the first fire point, and its direction: to where the target stood when the attack began. */
export function takeAim(owner: _FighterBase): { from: Vec3; dir: Vec3 } {
  const from = owner.getWorldFirePoint(0)
  const to = { ...owner.targetPos }
  if (owner.target?.targetType === TargetType.Ground) from.y = to.y = LEVEL
  return { from, dir: kv.util.lookAtPos(from, to) }
}

/** Shoots one bullet: the normal attack of most heroes in the back row. Without a fire point nothing happens. */
export function shoot(
  owner: _FighterBase,
  key: EntityKey,
  prefab: string,
  more: EntityArgs = {},
  radius = owner.getOriginRadius() / 2,
): void {
  if (!owner.firePoint.length) return
  const { from, dir } = takeAim(owner)
  const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
  const flight = { ...from, dir, speed: owner.bulletSpeed, duration }
  launch(owner, key, radius, { prefab, ...flight, ...more })
  owner.audioAttack()
}

/** Sends a blade of wind ahead that strikes each opponent once. `width` in metres, `far` and `speed` in grid units. */
export function sweep(
  owner: _FighterBase,
  key: EntityKey,
  width: number,
  [far, speed]: [far: number, speed: number],
  more: EntityArgs,
): void {
  const { x, y, z, angle } = owner
  const flight = { speed, angle, duration: (far / speed) * 1000, affectOnce: true }
  launch(owner, key, width / 2, { x, y, z, ...flight, ...more })
}

/** The middle of the circle that catches most opponents. `range`: grid units around the fighter; `radius`: metres. */
export function crowdedPlace(owner: _FighterBase, range: number, radius: number): Vec3 {
  const { Center, Bottom } = SearchType
  const [x, z] = owner.getXZCoorWhichIncludeMostTarget(hGridToMeter(range), radius, Center, Bottom)
  return { x, y: 0, z }
}

/** Spawns the object that carries out a skill (slot 0) or ultimate (1), like a falling stone. It outlives its hero. */
export function cast(owner: _FighterBase, key: EntityKey, slot: 0 | 1, radius: number, more: EntityArgs): void {
  const numbers = { skill: owner.skillAttr(slot), attackTypes: owner.skillLayers(slot) }
  launch(owner, key, radius, { speed: 0, angle: headingToFoes(owner), ...numbers, ...more })
}
