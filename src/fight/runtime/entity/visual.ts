import type { Node, Vec3 } from '#engine'
import { BuffType, type DamageTextType, RelicPropertyType } from '../enums'
import type { NetSyncEntity, RunningEffect } from './NetSyncEntity'

/** A mesh of the visual whose material takes the fight's values. */
export interface Renderer {
  has(name: string): boolean
  set(name: string, value: number | string | number[]): boolean
}

/** The look of a weapon, which has values of its own. */
export interface WeaponLook extends Renderer {
  init(entity: NetSyncEntity): void
  refreshMaterial(): void
  hitEffect(): void
  resetHitEffect(): void
}

export function onRenderFrame(entity: NetSyncEntity, dt: number): void {
  throw new Error('not built yet')
}

export function createVisual(entity: NetSyncEntity, show = false, callback?: () => void): void {
  throw new Error('not built yet')
}

export function cacheUniforms(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function getWeapons(entity: NetSyncEntity): Node[] {
  throw new Error('not built yet')
}

export function doRenderFrame(entity: NetSyncEntity, dt: number): void {
  throw new Error('not built yet')
}

export function killVisual(entity: NetSyncEntity): Promise<void> {
  throw new Error('not built yet')
}

export function setUniform(entity: NetSyncEntity, name: string, value: number | string | number[]): void {
  throw new Error('not built yet')
}

export function refreshMaterial(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function normalMaterial(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function hitEffect(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function resetHitEffect(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function becomeGod(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function addEffect(entity: NetSyncEntity, key: string, effect: RunningEffect): void {
  throw new Error('not built yet')
}

export function recycleEffects(entity: NetSyncEntity, keepRelic = false): void {
  throw new Error('not built yet')
}

export function recycleOneEffect(entity: NetSyncEntity, key: string, delay = 0): void {
  throw new Error('not built yet')
}

export function recycleHud(entity: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function showDamageText(
  entity: NetSyncEntity,
  text: string,
  type: DamageTextType,
  delay = 0,
  buff = BuffType.None,
  relic = RelicPropertyType.None,
  forceCreate = false,
): void {
  throw new Error('not built yet')
}

export function showWater(entity: NetSyncEntity, value: string | number): void {
  throw new Error('not built yet')
}

export function audioPath(entity: NetSyncEntity, key: string): string {
  throw new Error('not built yet')
}

export function audioByKey(entity: NetSyncEntity, key: string, limit = 5): void {
  throw new Error('not built yet')
}

export function showDebugPolygon(entity: NetSyncEntity, points: Vec3[]): void {
  throw new Error('not built yet')
}
