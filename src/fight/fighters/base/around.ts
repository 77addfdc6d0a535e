import { _EffectParam, type EffectSettings } from '#fight/effects/_EffectParam'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'

/** Plays something as wide as the fighter, that moves along with it. */
export function showAround(fighter: NetSyncEntity, prefab: string, more: Partial<EffectSettings> = {}): void {
  const place = { pos: fighter.getFoot(), size: 2 * fighter.radius, follow: true, target: fighter.visual }
  fight.presentation.showCommonEffectV2(_EffectParam.get().reset({ prefab, ...place, targetEntity: fighter, ...more }))
}
