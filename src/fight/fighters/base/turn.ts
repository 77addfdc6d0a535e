import type { EntityArgs } from '#fight/runtime/types'
import type { _FighterBase } from '../_FighterBase'

export function onEntityCreate(fighter: _FighterBase, args: EntityArgs): void {
  throw new Error('not built yet')
}

export function interpretArgs(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function reset(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onVisualCreated(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onTurnFrame(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onLateTurnFrame(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onLogicFrame(fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function onRenderFrame(fighter: _FighterBase, dt: number): void {
  throw new Error('not built yet')
}

export function onLevelFinished(fighter: _FighterBase): void {
  throw new Error('not built yet')
}
