import type { _FighterBase } from '../_FighterBase'

export function visualCleanup(fighter: _FighterBase): Promise<void> {
  throw new Error('not built yet')
}

export function showDeadEffect(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function visualCleanupBoss(fighter: _FighterBase, clipLength: number): Promise<void> {
  throw new Error('not built yet')
}

export function onBossDown(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onBossDeadTintUpdate(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function showBossExp(fighter: _FighterBase): void {
  throw new Error('not built yet')
}
