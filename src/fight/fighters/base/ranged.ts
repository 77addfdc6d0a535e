/*
 * Applies a hit, a push or a slow-down to many entities in one call. Damage is worked out per
 * target from one attribute, and pushes lead away from a common origin. Hits and slow-downs ask
 * isCrowded first and, in a crowd, get a random delay for each target. releaser names the giver
 * for the buffs.
 */
import type { Vec3 } from '#engine'
import { headingTo } from '#fight/runtime/angles'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import { Buff } from '#fight/runtime/combat/Buff'
import { FightCalc } from '#fight/runtime/combat/FightCalc'
import { type FightCalcParam, HitParam } from '#fight/runtime/combat/hits'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { type AttackType, BuffType, type DamageType, SearchEntityType, SearchTargetType } from '#fight/runtime/enums'
import { random } from '#fight/runtime/random'
import type { _FighterBase } from '../_FighterBase'

// What strikes many at once. A hit may set off another search, which fills `targets` anew: each works on its own copy.

/** Numbers of a crowd come one after another. */
export function isCrowded({ type }: Pick<NetSyncEntity, 'type'>, targets: readonly NetSyncEntity[]): boolean {
  // Five targets with three allies make a crowd, four targets or two allies don't. The count of
  // targets comes first, so small groups spare the search.
  return targets.length >= 5 && fight.getAllTargets(type, SearchEntityType.All, SearchTargetType.Ally).length > 2
}

export function doRangeAttack(
  fighter: NetSyncEntity,
  attribute: Attribute | null,
  kind: AttackType,
  type: DamageType,
  origin: Vec3,
  force: number,
  param: FightCalcParam | undefined,
  targets: readonly NetSyncEntity[],
): void {
  // A given attribute decides only the strength; the fighter still counts as the one who hits.
  const strength = attribute ?? fighter.attribute
  const delay = isCrowded(fighter, targets) ? 0.3 : 0
  for (const target of [...targets]) {
    const damage = FightCalc.attackByAttr(strength, target.attribute, kind, param)
    // Each target rolls its own delay, so 0.5 gives 0.15 s in a crowd. Without a crowd random is
    // not called at all and its sequence does not move on.
    target.hit(damage, type, fighter, HitParam.getParamByPos(target, origin, force), delay && delay * random())
  }
}

export function addRangeForce(fighter: _FighterBase, force: number, [x, z]: [x: number, z: number]): void {
  const origin = { x, z }
  // The heading runs from the origin to the target, which drives everybody outwards. The dead are
  // left lying.
  for (const target of fighter.targets) if (target.isAlive()) target.addForce(force, headingTo(origin, target))
}

export function rangeSlowDown(
  fighter: _FighterBase,
  value: number,
  duration: number,
  targets: readonly NetSyncEntity[],
): void {
  const delay = isCrowded(fighter, targets) ? 0.5 : 0
  for (const target of [...targets]) {
    // Skipped ones still counted for the crowd above.
    if (!target.isAlive() || target.isInvincible()) continue
    // A Buff of its own for each target, so none share one.
    target.slow(new Buff({ type: BuffType.Slow, value, duration, ...releaser(fighter) }), delay && delay * random())
  }
}

/** Who gave a buff: those of one kind of hero or monster count as one. */
export const releaser = ({ entityId, type, arguments: { id } }: NetSyncEntity) => ({
  releaserEntityId: entityId,
  releaserId: `${type}_${id}`,
})
