import type { ShieldUpdate } from '#fight/runtime/combat/Shield'
import type { _FighterBase } from '../_FighterBase'

export function addShield(
  fighter: _FighterBase,
  source: string,
  value: number,
  duration: number,
  effect: string,
  comp: string,
  update: ShieldUpdate | null = null,
): void {
  throw new Error('not built yet')
}

export function hitShields(fighter: _FighterBase, amount: number): number {
  throw new Error('not built yet')
}

export function updateShields(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function removeAllShields(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function removeShieldEffect(fighter: _FighterBase): void {
  throw new Error('not built yet')
}
