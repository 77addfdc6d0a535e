import type { EffectSettings } from '#fight/effects/_EffectParam'
import type { RunningEffect } from '#fight/runtime/entity/NetSyncEntity'
import { EffectCycleType } from '#game/constants'
import type { _FighterBase } from '../_FighterBase'
import { showAround } from '../base/around'

/** Shows an effect on a fighter as long as he lives. */
export function wear(fighter: _FighterBase, key: string, prefab: string, more: Partial<EffectSettings>): void {
  const callback = (effect: RunningEffect) => {
    if (fighter.isAlive()) fighter.addEffect(key, effect)
    else effect.recycle()
  }
  showAround(fighter, prefab, { cycle: EffectCycleType.Loop, callback, ...more })
}
