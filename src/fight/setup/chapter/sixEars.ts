import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { FightLogic } from '../FightLogic'

export function doSpawnSixEars(rules: FightLogic, heroId: string): void {
  throw new Error('not built yet')
}

export function getDynamicAttr(rules: FightLogic, fighters: NetSyncEntity[], n = 3): number[] {
  throw new Error('not built yet')
}

export function calculateSixEars(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function spawnDragon(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function meetDragon(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function meetDragonDone(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function onKillByDragon(rules: FightLogic): void {
  throw new Error('not built yet')
}
