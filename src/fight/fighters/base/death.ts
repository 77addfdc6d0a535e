import type { Vec3 } from '#engine'
import type { HitParam } from '#fight/runtime/combat/hits'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { _FighterBase } from '../_FighterBase'

export function onDead(fighter: _FighterBase, killer: NetSyncEntity | null, param: HitParam): void {
  throw new Error('not built yet')
}

export function waitForAutoRevive(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function showPlayerDeadAnim(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function doAutoRevive(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function doAutoReviveEnd(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function doAngleRevive(fighter: _FighterBase, hpRatio: number): void {
  throw new Error('not built yet')
}

export function doLevelUp(fighter: _FighterBase, pos: Vec3, levels: number, flag = false): void {
  throw new Error('not built yet')
}

export function doLevelDown(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function doRevive(fighter: _FighterBase, pos: Vec3, level = 0, pushBack = false): void {
  throw new Error('not built yet')
}

export function getReadyForWarpath(fighter: _FighterBase, pos: Vec3): void {
  throw new Error('not built yet')
}

export function recoverFromDead(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function revivePushBack(fighter: _FighterBase, fixedDirection = false): void {
  throw new Error('not built yet')
}

export function showCoin(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function checkItem(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function checkKey(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function addExp(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function kill(fighter: _FighterBase): Promise<void> {
  throw new Error('not built yet')
}
