import type { Damage, HitParam } from '#fight/runtime/combat/hits'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { BuffType, type DamageTextType, type DamageType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'

export function hit(
  fighter: _FighterBase,
  damage: Damage,
  type: DamageType,
  attacker: NetSyncEntity | null,
  param: HitParam,
  delay = 0,
  text?: DamageTextType,
): void {
  throw new Error('not built yet')
}

export function instantKill(fighter: _FighterBase, attacker: NetSyncEntity | null, param: HitParam, delay = 0): void {
  throw new Error('not built yet')
}

export function handleSoulExtraAttack(fighter: _FighterBase, attacker: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function handleLightningExtraAttack(fighter: _FighterBase, attacker: NetSyncEntity): void {
  throw new Error('not built yet')
}

export function reflectMelee(
  fighter: _FighterBase,
  dealt: number,
  type: DamageType,
  attacker: NetSyncEntity | null,
): void {
  throw new Error('not built yet')
}

export function buffHit(
  fighter: _FighterBase,
  damage: Damage,
  attacker: NetSyncEntity | null,
  buff = BuffType.None,
  delay = 0,
): void {
  throw new Error('not built yet')
}

export function handleDamage(
  fighter: _FighterBase,
  damage: Damage,
  attacker: NetSyncEntity | null,
  param: HitParam,
): number {
  throw new Error('not built yet')
}

export function triggerHolyShield(fighter: _FighterBase, shield: [pet: NetSyncEntity, duration: number]): void {
  throw new Error('not built yet')
}

export function heal(
  fighter: _FighterBase,
  value: number,
  show = true,
  source: NetSyncEntity | null = null,
  delay = 0,
): void {
  throw new Error('not built yet')
}

export function healEnergy(fighter: _FighterBase, value: number, show = true, effect = false): void {
  throw new Error('not built yet')
}
