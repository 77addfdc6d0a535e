import type { Vec3 } from '#engine'
import type { Drag } from '../combat/hits'
import type { NetSyncEntity } from './NetSyncEntity'

export function onPreTurnFrame(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function onTurnFrame(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function onLateTurnFrame(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function onLogicFrame(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function movement(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function calculateMoveDelta(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function calculateForce(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function calculateDrags(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function calculateRotateDelta(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function attenuationForce(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function addForce(entity: NetSyncEntity, amount: number, angle: number, turns = 2, override = false): void {
  throw new Error('not built yet')
}

export function getForce(entity: NetSyncEntity, amount: number): void {
  throw new Error('not built yet')
}

export function addDrag(entity: NetSyncEntity, drag: Drag): void {
  throw new Error('not built yet')
}

export function removeDrag(entity: NetSyncEntity, drag: Drag): void {
  throw new Error('not built yet')
}

export function alignPosition(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function updateMazeEntityPosition(entity: NetSyncEntity, pos: Vec3): void {
  throw new Error('not built yet')
}

export function backToPreferPos(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function doLogicFrame(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function updateVisualAngle(entity: NetSyncEntity, angle: number): void {
  throw new Error('not built yet')
}

export function onContact(entity: NetSyncEntity, other: NetSyncEntity): void {
  throw new Error('not built yet')
}
