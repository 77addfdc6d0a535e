import type { Buff } from '../combat/Buff'
import type { BuffArea } from '../combat/BuffArea'
import type { HitParam } from '../combat/hits'
import { BuffType } from '../enums'
import type { EntityArgs } from '../types'
import type { NetSyncEntity } from './NetSyncEntity'

export function emptyBuffs(): Map<BuffType, Buff[]> {
  const lists = new Map<BuffType, Buff[]>()
  for (let type = BuffType.Slow; type <= BuffType.Curse; type++) if (BuffType[type]) lists.set(type, [])
  return lists
}

export function emptyAreas(): Map<BuffType, BuffArea[]> {
  return new Map([
    [BuffType.Burn, []],
    [BuffType.Poison, []],
  ])
}

export function onEntityCreate(entity: NetSyncEntity, args: EntityArgs): void {
  throw new Error('not built yet')
}

export function reset(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function interpretArgs(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function initCollider(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function updateCollider(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function kill(entity: NetSyncEntity, force = false): Promise<void> {
  throw new Error('not built yet')
}

export function calculateHeight(entity: NetSyncEntity): number {
  throw new Error('not built yet')
}

export function calculateAirHeight(entity: NetSyncEntity): number {
  throw new Error('not built yet')
}

export function updateLastFramePos(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function killClones(entity: NetSyncEntity, killer: NetSyncEntity | null, param: HitParam): void {
  throw new Error('not built yet')
}

export function onCloneCreated(entity: NetSyncEntity, clone: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function onCloneDead(entity: NetSyncEntity, clone: NetSyncEntity): void {
  throw new Error('not built yet')
}
