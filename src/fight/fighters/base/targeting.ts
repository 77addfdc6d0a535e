import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { _FighterBase } from '../_FighterBase'

export function findTarget(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function allTargetsIsAir(fighter: _FighterBase): boolean {
  throw new Error('not built yet')
}

export function checkAttack(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function isTargetInAttackRange(fighter: _FighterBase, target: NetSyncEntity): boolean {
  throw new Error('not built yet')
}
