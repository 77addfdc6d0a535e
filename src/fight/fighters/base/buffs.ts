import type { Node, Vec3 } from '#engine'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import type { Buff } from '#fight/runtime/combat/Buff'
import type { BuffArea } from '#fight/runtime/combat/BuffArea'
import type { FightCalcParam } from '#fight/runtime/combat/hits'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { AttackType, BuffType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'

export function attackUp(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  throw new Error('not built yet')
}

export function attackSpeedUp(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  throw new Error('not built yet')
}

export function attackSpeedDown(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  throw new Error('not built yet')
}

export function attackAndSpeedUp(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  throw new Error('not built yet')
}

export function attackAndCriticalUp(fighter: _FighterBase, buff: Buff, delay = 0, showText = true): void {
  throw new Error('not built yet')
}

export function poison(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function bleed(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function burn(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function slow(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function shieldBreak(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function freeze(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function doFreeze(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function unFreeze(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function stun(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function lightning(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function autoHeal(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function curse(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function addBuff(
  fighter: _FighterBase,
  buff: Buff,
  texts: string[],
  delay = 0,
  textTypes: BuffType[] = [],
): void {
  throw new Error('not built yet')
}

export function addBuffList(fighter: _FighterBase, buff: Buff): void {
  throw new Error('not built yet')
}

export function updateBuffs(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function updateOneBuffs(fighter: _FighterBase, list: Buff[]): boolean {
  throw new Error('not built yet')
}

export function removeBuffs(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function hasDebuffs(fighter: _FighterBase): boolean {
  throw new Error('not built yet')
}

export function hasBuffType(fighter: _FighterBase, type: BuffType): boolean {
  throw new Error('not built yet')
}

export function removeDebuffs(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function doDebuffAttackByTarget(
  fighter: _FighterBase,
  releaser: NetSyncEntity | null,
  attribute: Attribute | null,
  buff: BuffType,
  kind: AttackType,
  param: FightCalcParam,
): void {
  throw new Error('not built yet')
}

export function doBuffHealByTarget(
  fighter: _FighterBase,
  releaser: NetSyncEntity | null,
  value: number,
  delay = 0,
): void {
  throw new Error('not built yet')
}

export function updateBuffEffects(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function createBuffEffect(
  fighter: _FighterBase,
  anchor: Node,
  type: BuffType,
  size: number,
  offset: Vec3,
  head: boolean,
): void {
  throw new Error('not built yet')
}

export function enterArea(fighter: _FighterBase, buff: Buff, delay = 0): void {
  throw new Error('not built yet')
}

export function exitArea(fighter: _FighterBase, buff: Buff): void {
  throw new Error('not built yet')
}

export function updateBuffAreas(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function updatetOneBuffArea(fighter: _FighterBase, areas: BuffArea[]): void {
  throw new Error('not built yet')
}

export function removeBuffAreas(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function hideChargeEffect(fighter: _FighterBase): void {
  throw new Error('not built yet')
}
