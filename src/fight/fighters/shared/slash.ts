import type { Vec3 } from '#engine'
import { _EffectParam } from '#fight/effects/_EffectParam'
import { fight } from '#fight/runtime/current'
import { kv } from '#framework/kv'
import type { _FighterBase } from '../_FighterBase'

/** The track of a blade. It is as fast as the attack to which it belongs. */
export interface Slash {
  prefab: string
  at?: Vec3 // from his feet, in widths of the track; +z is ahead
  rot?: Vec3 // degrees; 0 is ahead
  direction: 1 | -1
  angle: number // degrees that it sweeps
  hits: number // s
  lasts: number // s
  axis?: 'x' // it comes down from above
}

const ORIGIN: Vec3 = { x: 0, y: 0, z: 0 }

export function showSlash(fighter: _FighterBase, slash: Slash, size: number): void {
  const { prefab, at = ORIGIN, rot = ORIGIN, direction, angle, hits, lasts, axis } = slash
  const place = { x: at.x * size, y: at.y * size, z: at.z * size }
  const ratio = fighter.attackClampedTime.ratio || 1
  fight.presentation.showCommonEffectV2(
    _EffectParam.get().reset({
      prefab,
      component: '_Slash',
      size,
      pos: kv.util.localToWorldByAngle(place, fighter.angle, fighter),
      rot: { ...rot, y: fighter.angle + rot.y },
      scaleNodes: ['Root', 'Hit'],
      direction,
      angle,
      slashHitDuration: hits / ratio,
      slashDuration: lasts / ratio,
      custom: axis ? { rotateAxis: axis } : {},
    }),
  )
}
