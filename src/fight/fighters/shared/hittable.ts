import type { Collider } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import { type EntityType, SearchEntityType, SearchTargetType, type TargetType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'

const found: _FighterBase[] = []

/**
 * All opponents of a side whom an area may hurt: alive, not invincible, in one of the layers, and touched.
 * `side` is the type of whoever asks.
 */
export function hittable(
  side: EntityType,
  layers: readonly TargetType[],
  touches: (body: Collider, fighter: _FighterBase) => boolean = () => true,
): _FighterBase[] {
  const out: _FighterBase[] = []
  for (const fighter of fight.getAllTargets(side, SearchEntityType.All, SearchTargetType.Enemy, true, null, found)) {
    const { collider } = fighter
    if (collider && !fighter.isInvincible() && layers.includes(fighter.targetType) && touches(collider, fighter))
      out.push(fighter)
  }
  return out
}
