import type { Vec3 } from '#engine'
import type { FightLogic } from '../FightLogic'

export function createHeroPhantasm(rules: FightLogic, heroId: string, pos: Vec3): void {
  throw new Error('not built yet')
}

export function getPhantasmDeltaLevel(rules: FightLogic, heroId: string): number {
  throw new Error('not built yet')
}

export function increaseWater(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function addWater(rules: FightLogic, amount: number): void {
  throw new Error('not built yet')
}

export function addWaterAfterRelic(rules: FightLogic, amount: number): void {
  throw new Error('not built yet')
}

export function getSkillCost(rules: FightLogic, skillId: string): number {
  throw new Error('not built yet')
}

export function spawnLordSkill(rules: FightLogic, skillId: string, pos: Vec3): void {
  throw new Error('not built yet')
}
