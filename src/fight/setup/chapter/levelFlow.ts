import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { FightLogic } from '../FightLogic'

export function begin(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function end(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function isLogicPause(rules: FightLogic, duringFinishing = false, entity: NetSyncEntity | null = null): boolean {
  throw new Error('not built yet')
}

export function gotoNextLevel(rules: FightLogic): Promise<void> {
  throw new Error('not built yet')
}

export function levelIntro(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function levelBegin(rules: FightLogic, level: number): void {
  throw new Error('not built yet')
}

export function doLevelBegin(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function update(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function setBossEffectDone(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function setSixEarEffectDone(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function onLordDead(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function checkRevive(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function revive(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function onEnemyDead(rules: FightLogic, counted = true): void {
  throw new Error('not built yet')
}

export function addSummonEnemy(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function onAllEnemyDead(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function tryFinishLevel(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function onLevelFinished(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function onFail(rules: FightLogic, killedByDragon = false): void {
  throw new Error('not built yet')
}

export function doLevelFinish(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function onHeroLevelUp(rules: FightLogic, heroId: string, level: number): void {
  throw new Error('not built yet')
}

export function onUltimate(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function toggleDisableHero(rules: FightLogic, heroId: string): void {
  throw new Error('not built yet')
}

export function isHeroDisable(rules: FightLogic, heroId: string): boolean {
  throw new Error('not built yet')
}
