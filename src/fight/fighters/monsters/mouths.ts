import { fight } from '#fight/runtime/current'
import type { EntityKey } from '#fight/runtime/entityKeys'
import { PosType } from '#fight/runtime/enums'
import type { EntityArgs } from '#fight/runtime/types'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import type { _FighterBase } from '../_FighterBase'
import { launch } from '../shared/shots'

const MOUTHS = [0, 1, 2] // fire points

/** Three mouths spit side by side, as far ahead as the lord stands. */
export function spitThree(monster: _FighterBase, key: EntityKey, radius: number, more: EntityArgs): void {
  if (!monster.firePoint.length) return
  monster.lookAtPos(monster.targetPos)
  const way = Math.abs(monster.z - fight.getLordPos().z)
  const duration = gb.Database.fight_config.getBulletFlyTimeLimit()
  for (const mouth of MOUTHS) {
    const from = monster.getWorldFirePoint(mouth)
    const dir = fight.presentation.getBulletDir(monster.angle, way, from)
    launch(monster, key, radius, { ...from, dir, speed: monster.bulletSpeed, duration, ...more })
  }
  monster.audioByKey('atk', 2)
}

const ranks = { [PosType.Back]: 0, [PosType.Front]: 1, [PosType.Lord]: 2 } as Record<PosType, number>

/** All opponents: the rear row before the front, the lord last. Within a row luck decides. */
export function rearFirst(monster: _FighterBase): _FighterBase[] {
  const all = fight.getAllTargets(monster.type)
  kv.util.arrayShuffle(all)
  return all.sort((a, b) => (ranks[a.posType] ?? 0) - (ranks[b.posType] ?? 0))
}
