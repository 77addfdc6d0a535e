import type { Vec3 } from '#engine'
import type { Attribute } from '#fight/runtime/combat/Attribute'
import type { Damage, FightCalcParam } from '#fight/runtime/combat/hits'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { AttackType, DamageType } from '#fight/runtime/enums'
import type { AttackTimeline } from '#fight/runtime/types'
import type { _FighterBase, AttackKind } from '../_FighterBase'

export function tryAttack(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function clampTimeByAttackSpeed(fighter: _FighterBase, execTimes: number[], doneTime: number): AttackTimeline {
  throw new Error('not built yet')
}

export function clampSkillTime(
  fighter: _FighterBase,
  execTimes: number[],
  doneTime: number,
  ratio = 1,
): AttackTimeline {
  throw new Error('not built yet')
}

export function makeAttack(fighter: _FighterBase, timeline: AttackTimeline, kind: AttackKind): void {
  throw new Error('not built yet')
}

export function doAttack(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function attackDone(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function shortenAttackRange(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function doNormalAttack(fighter: _FighterBase, index: number): void {
  throw new Error('not built yet')
}

export function onUltimate(fighter: _FighterBase, heroId: string): void {
  throw new Error('not built yet')
}

export function autoUltimate(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function doUltimate(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function updateEnergy(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function isNormalAttackValid(fighter: _FighterBase, target: NetSyncEntity | null): boolean {
  throw new Error('not built yet')
}

export function doAttackByTarget(
  fighter: _FighterBase,
  attribute: Attribute | null,
  target: NetSyncEntity | null,
  type: DamageType,
  kind: AttackType,
  param?: FightCalcParam,
): boolean {
  throw new Error('not built yet')
}

export function checkNormalSuck(fighter: _FighterBase, damage: Damage): void {
  throw new Error('not built yet')
}

export function doRangeAttack(
  fighter: _FighterBase,
  attribute: Attribute | null,
  kind: AttackType,
  type: DamageType,
  origin: Vec3,
  force: number,
  param?: FightCalcParam,
  flag = true,
  targets = fighter.targets,
): void {
  throw new Error('not built yet')
}

export function addRangeForce(fighter: _FighterBase, force: number, origin: [x: number, z: number]): void {
  throw new Error('not built yet')
}

export function rangeSlowDown(fighter: _FighterBase, value: number, duration: number, targets = fighter.targets): void {
  throw new Error('not built yet')
}
