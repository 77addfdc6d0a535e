import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { RelicEntry } from '#fight/runtime/types'
import type { FightLogic } from '../FightLogic'

export function selectRelicsByType(rules: FightLogic, pool: number): string[] {
  throw new Error('not built yet')
}

export function countCurrentRelic(rules: FightLogic, id: string): number {
  throw new Error('not built yet')
}

export function selectRelics(rules: FightLogic, ids: string[]): void {
  throw new Error('not built yet')
}

export function isRelicAddMaxHp(rules: FightLogic, ids: string[], fighter: NetSyncEntity): number {
  throw new Error('not built yet')
}

export function selectGodOwner(rules: FightLogic): _FighterBase | null {
  throw new Error('not built yet')
}

export function showBecomeGod(rules: FightLogic, fighter: _FighterBase, done: () => void): void {
  throw new Error('not built yet')
}

export function selectHeroToLevelUp(rules: FightLogic): _FighterBase | null {
  throw new Error('not built yet')
}

export function getRelicByHero(rules: FightLogic, heroId: string, entity: NetSyncEntity): RelicEntry | null {
  throw new Error('not built yet')
}

export function getGodRelicByHero(rules: FightLogic, heroId: string, entity: NetSyncEntity): boolean {
  throw new Error('not built yet')
}

export function getRelicCount(rules: FightLogic, id: string): number {
  throw new Error('not built yet')
}

export function showGetRelicEffect(rules: FightLogic, id: string, delay: number): void {
  throw new Error('not built yet')
}

export function showGetRelicLightEffect(rules: FightLogic, fighter: _FighterBase): void {
  throw new Error('not built yet')
}

export function showGetRelicTextEffect(
  rules: FightLogic,
  fighter: _FighterBase,
  attr: Record<string, any>,
  delay: number,
): void {
  throw new Error('not built yet')
}
