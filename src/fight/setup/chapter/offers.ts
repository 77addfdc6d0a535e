import type { FightLogic } from '../FightLogic'

export function shouldShowStartGift(rules: FightLogic): boolean {
  throw new Error('not built yet')
}

export function showStartGift(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function shouldShowDecision(rules: FightLogic): boolean {
  throw new Error('not built yet')
}

export function showDecision(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function showDecisionView(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function shouldShowBonus(rules: FightLogic): boolean {
  throw new Error('not built yet')
}

export function showBonus(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function showBonusView(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function checkTurnplate(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function showTurnplate(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function showTurnplateView(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function shouldShowAdRelic(rules: FightLogic): boolean {
  throw new Error('not built yet')
}

export function showAdRelic(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function showAdRelicView(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function gotoEventPos(rules: FightLogic, done: () => void): void {
  throw new Error('not built yet')
}
