import type { _FighterBase } from '../_FighterBase'

export function setupSixEar(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onSixEarEnd(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onSixEarEndUpdate(fighter: _FighterBase, target: { glow: number }): void {
  throw new Error('not built yet')
}

export function setSixEarEffectDone(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function showSixEarInGuide(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function showSixEarOutGuide(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function getGuideHeroes(fighter: _FighterBase): _FighterBase[] {
  throw new Error('not built yet')
}
