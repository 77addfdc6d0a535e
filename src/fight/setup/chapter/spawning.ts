import type { Vec3 } from '#engine'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import type { EntityType, PosType } from '#fight/runtime/enums'
import type { EntityArgs, PetInFight, SetupHero, WavePlan } from '#fight/runtime/types'
import type { RewardEntry } from '#shared/reward'
import type { FightLogic } from '../FightLogic'

export function createHero(
  rules: FightLogic,
  row: PosType,
  heroes: SetupHero[],
  isOneLine = false,
  offset = 0,
  positions: Vec3[] | null = null,
): void {
  throw new Error('not built yet')
}

export function createPets(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function _createPets(rules: FightLogic, pets: PetInFight[], type: EntityType): void {
  throw new Error('not built yet')
}

export function createOnePet(rules: FightLogic, pet: PetInFight, ratio: number): void {
  throw new Error('not built yet')
}

export function spawnEnemies(rules: FightLogic): void {
  throw new Error('not built yet')
}

export function doSpawnEnemies(rules: FightLogic, wave: WavePlan): void {
  throw new Error('not built yet')
}

export function getRandomPos(rules: FightLogic, wave: WavePlan, index: number, count: number): Vec3 {
  throw new Error('not built yet')
}

export function doSpawnOneEnemy(
  rules: FightLogic,
  pos: Vec3,
  monster: EntityArgs,
  hasKey: boolean,
  items: RewardEntry[],
): NetSyncEntity {
  throw new Error('not built yet')
}

export function checkNewMonster(rules: FightLogic, monster: EntityArgs): void {
  throw new Error('not built yet')
}

export function getPets(rules: FightLogic, side: EntityType): PetInFight[] {
  throw new Error('not built yet')
}

export function setPetStatus(rules: FightLogic, type: EntityType, uid: string, status: Record<string, unknown>): void {
  throw new Error('not built yet')
}

export function hasHolyShield(rules: FightLogic, side: EntityType): [pet: NetSyncEntity, duration: number] | null {
  throw new Error('not built yet')
}
