import type { Vec3 } from '#engine'
import type { HitParam } from '#fight/runtime/combat/hits'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { BuffType, type DamageTextType, DamageType, RelicPropertyType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'

export function switchAnim(fighter: _FighterBase, clip: string, speed = 1, force = false): void {
  throw new Error('not built yet')
}

export function onSpeedChanged(fighter: _FighterBase, old = 1, now = 1): void {
  throw new Error('not built yet')
}

export function onPause(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onResume(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function createHud(fighter: _FighterBase, done?: () => void): void {
  throw new Error('not built yet')
}

export function updateHp(fighter: _FighterBase, show = true): void {
  throw new Error('not built yet')
}

export function showExclamation(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function showDamage(fighter: _FighterBase, amount: string | number, type: DamageTextType, delay = 0): void {
  throw new Error('not built yet')
}

export function showHeal(fighter: _FighterBase, value: number, delay = 0, show = true, text = true): void {
  throw new Error('not built yet')
}

export function showHealEnergy(fighter: _FighterBase, value: number, delay = 0, show = true): void {
  throw new Error('not built yet')
}

export function showBuff(fighter: _FighterBase, text: string, delay = 0, type = BuffType.None): void {
  throw new Error('not built yet')
}

export function showRelic(fighter: _FighterBase, text: string, delay = 0, type = RelicPropertyType.None): void {
  throw new Error('not built yet')
}

export function showLevelUpStar(fighter: _FighterBase, levels: number): void {
  throw new Error('not built yet')
}

export function showLevelDownStar(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function showCommonHit(
  fighter: _FighterBase,
  param: HitParam,
  attacker: NetSyncEntity | null,
  delay = 0,
  type = DamageType.Melee,
): void {
  throw new Error('not built yet')
}

export function showOtherHit(fighter: _FighterBase, prefab: string): void {
  throw new Error('not built yet')
}

export function setDissolve(fighter: _FighterBase, amount: number): void {
  throw new Error('not built yet')
}

export function setDissolveColor(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function turnGray(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function turnNormal(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function setTintColorAndPower(fighter: _FighterBase, color: string, power: number): void {
  throw new Error('not built yet')
}

export function getWorldFirePoint(fighter: _FighterBase, index: number): Vec3 {
  throw new Error('not built yet')
}

export function toggleArea(fighter: _FighterBase): void {
  throw new Error('not built yet')
}
