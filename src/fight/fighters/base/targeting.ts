import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { CompareType, EntityType, PosType, SearchEntityType, SearchTargetType, TargetType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'

const found: _FighterBase[] = [] // every fighter searches every turn

/** Those whom it may fight; the list lasts until the next call. */
function opponents({ type }: _FighterBase): readonly _FighterBase[] {
  return fight.getAllTargets(type, SearchEntityType.All, SearchTargetType.Enemy, true, null, found)
}

export const isOutOfLayer = ({ attackType }: _FighterBase, { targetType }: NetSyncEntity): boolean =>
  targetType === TargetType.Air && !attackType.includes(TargetType.Air)

/** Whom it has in reach it keeps. */
export function findTarget(fighter: _FighterBase): void {
  if (fighter.target && isOutOfLayer(fighter, fighter.target)) fighter.target = null
  if (fighter.target?.isAlive() && fighter.isTargetInAttackRange(fighter.target)) return
  if (fighter.detectRange) fighter.target = hunted(fighter) ?? nearest(fighter)
}

/** Some go for the lord, whoever stands in their way. */
function hunted({ type, arguments: { targetLord } }: _FighterBase): _FighterBase | null {
  const isEnemy = type === EntityType.Enemy || type === EntityType.EnemyClone
  if (!targetLord || !isEnemy || fight.mode.walked) return null
  return fight.getHeroByPosType(EntityType.Player, PosType.Lord, CompareType.Cloest)
}

/** Whoever is behind counts at any distance, whoever is ahead only as far as it sees. */
function nearest(fighter: _FighterBase): _FighterBase | null {
  const { x, z, type, attackType } = fighter
  const laneX = fighter.preferPos.x
  const forward = type === EntityType.Player || type === EntityType.PlayerClone ? -1 : 1
  const sight = fighter.radius + fighter.detectRange
  // nobody else is left: it walks below the flyers, although it can't reach them
  const followsFlyers = !attackType.includes(TargetType.Air) && fighter.allTargetsIsAir()
  let best: _FighterBase | null = null
  let least = Number.POSITIVE_INFINITY
  for (const other of opponents(fighter)) {
    if (other.isInvincible() || (!followsFlyers && !attackType.includes(other.targetType))) continue
    if ((other.z - z) * forward > sight + other.radius) continue
    const dx = other.x - x
    const dz = other.z - z
    const isAcross = other.x / laneX < 0 // on the other half; from the middle, that is the left one
    const weight = (dx * dx + dz * dz) * (isAcross ? 2 : 1)
    if (weight >= least) continue
    least = weight
    best = other
  }
  return best
}

export function allTargetsIsAir(fighter: _FighterBase): boolean {
  for (const other of opponents(fighter))
    if (other.targetType === TargetType.Ground && !other.isInvincible()) return false
  return true
}

export function checkAttack(fighter: _FighterBase): void {
  if (!fighter.target || !fighter.canBehavior()) return
  if (fighter.isTargetInAttackRange(fighter.target)) fighter.tryAttack()
  else fighter.moveToTarget()
}

export function isTargetInAttackRange(fighter: _FighterBase, target: NetSyncEntity): boolean {
  const x = target.x - fighter.x
  const z = target.z - fighter.z
  const reach = fighter.attackRange + fighter.radius + target.radius
  return x * x + z * z <= reach * reach
}
