import type { CylinderArea, SphereArea } from '#fight/runtime/combat/collision'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { SearchType } from '#fight/runtime/enums'
import type { _FighterBase } from '../_FighterBase'

export function sphereDetectTargets(fighter: _FighterBase, sphere: SphereArea, layers = fighter.attackType): void {
  throw new Error('not built yet')
}

export function cylinderDetectTargets(
  fighter: _FighterBase,
  cylinder: CylinderArea,
  layers = fighter.attackType,
): void {
  throw new Error('not built yet')
}

export function getZCoorWhichIncludeMostTarget(fighter: _FighterBase, range: number, radius: number): number {
  throw new Error('not built yet')
}

export function getXZCoorWhichIncludeMostTarget(
  fighter: _FighterBase,
  range: number,
  radius: number,
  xMode = SearchType.Center,
  zMode = SearchType.Center,
): [x: number, z: number] {
  throw new Error('not built yet')
}

export function getXZCoorWhichIncludeMostTargetAtHome(fighter: _FighterBase): [x: number, z: number] {
  throw new Error('not built yet')
}

export function getXZCoorWhichIncludeMostTargetAtMigong(fighter: _FighterBase, radius: number): [x: number, z: number] {
  throw new Error('not built yet')
}

export function getXZCenterCoorWhichIncludeMostTargetAtMigong(fighter: _FighterBase): [x: number, z: number] {
  throw new Error('not built yet')
}

export function getRandomXZCoorWhichIncludeTarget(
  fighter: _FighterBase,
  n: number,
  radius: number,
  wantTargetPos = false,
): [x: number, z: number] | null {
  throw new Error('not built yet')
}

export function getCenterXInTargets(fighter: _FighterBase, targets: NetSyncEntity[]): number {
  throw new Error('not built yet')
}

export function getLeftInTargets(fighter: _FighterBase, targets: NetSyncEntity[]): number {
  throw new Error('not built yet')
}

export function getRightInTargets(fighter: _FighterBase, targets: NetSyncEntity[]): number {
  throw new Error('not built yet')
}

export function getCenterZInTargets(fighter: _FighterBase, targets: NetSyncEntity[]): number {
  throw new Error('not built yet')
}

export function getTopInTargets(fighter: _FighterBase, targets: NetSyncEntity[]): number {
  throw new Error('not built yet')
}

export function getBottomInTargets(fighter: _FighterBase, targets: NetSyncEntity[]): number {
  throw new Error('not built yet')
}
