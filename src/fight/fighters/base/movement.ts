import type { Vec3 } from '#engine'
import type { _FighterBase } from '../_FighterBase'

export function moveForward(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function moveToTarget(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function lookAtTarget(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function lookAtPos(fighter: _FighterBase, pos: Vec3): void {
  throw new Error('not built yet')
}

export function lookForward(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function intro(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function outro(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function gotoEvent(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function autoMove(fighter: _FighterBase, seconds: number, pos: Vec3): void {
  throw new Error('not built yet')
}

export function mazeMoveTo(fighter: _FighterBase, pos: Vec3): void {
  throw new Error('not built yet')
}

export function backToPreferPos(fighter: _FighterBase): void {
  throw new Error('not built yet')
}
