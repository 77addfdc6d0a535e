import type { Vec3 } from '#engine'
import type { FightLogic } from '../FightLogic'

export function gotKey(rules: FightLogic, pos: Vec3): void {
  throw new Error('not built yet')
}

export function useKey(rules: FightLogic, index: number): void {
  throw new Error('not built yet')
}

export function addKeys(rules: FightLogic, count: number): void {
  throw new Error('not built yet')
}

export function onTreasureClose(rules: FightLogic): void {
  throw new Error('not built yet')
}
