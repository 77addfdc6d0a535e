/*
 * Starts one-shot effects: it fills a parameter object, where more wins over the defaults, and
 * hands it to the fight's presentation.
 */
import type { Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'
import { _EffectParam, type EffectSettings } from './_EffectParam'

/** Plays an effect once, so many metres wide. */
export function burst(prefab: string, pos: Vec3, size: number, more: Partial<EffectSettings> = {}): void {
  const param = _EffectParam.get().reset({ prefab, pos, rot: { x: 0, y: 0, z: 0 }, size, ...more })
  fight.presentation.showCommonEffectV2(param)
}
