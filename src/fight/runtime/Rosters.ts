/*
 * Sorts the entities of a fight into one list for each side and kind, and calls the fight's logic
 * when a removal or a death leaves a side with nobody who counts. `addFighter` picks the list by
 * entity type, and the remove methods take the entity out first, so the logic sees lists without
 * it. Look-ups hand out these same arrays, and most searches go to `targets` with the whole
 * object, so all of them see a change at once. The state of the maze lies beside the lists and
 * names enemies by uid, not by entity id.
 */
import type { Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { FightLogic } from '#fight/setup/FightLogic'
import { kv } from '#framework/kv'
import { NewbieFightFlag } from '#game/constants'
import { gb } from '#game/gb'
import type { NetSyncEntity } from './entity/NetSyncEntity'
import { type CompareType, EntityType, type FightType, PosType, SearchEntityType, SearchTargetType } from './enums'
import { NetSync } from './NetSync'
import * as targets from './targets'

/**
 * Handed out as a copy, so a caller who moves the result doesn't move this place for everybody
 * after.
 */
const LORD_TO_COME: Vec3 = { x: 0, y: 0, z: -5 }

/**
 * Who takes part on which side, in the order of creation. Fighters file themselves in and out; the rules hear of it when
 * a side has nobody left. Corpses stay until they are taken out.
 */
export abstract class Rosters {
  /**
   * Hears of deaths and emptied sides from the methods below; a subclass must have set it before
   * anybody is removed.
   */
  abstract logic: FightLogic
  abstract type: FightType

  players: _FighterBase[] = []
  playerClones: _FighterBase[] = []
  playerPets: NetSyncEntity[] = []
  enemies: _FighterBase[] = []
  enemyClones: _FighterBase[] = []
  enemyPets: NetSyncEntity[] = []
  phantasms: NetSyncEntity[] = [] // cards on their way to the field
  lord: NetSyncEntity | null = null

  // the maze feeds one long fight cell by cell
  mazeEnemies: string[] = [] // uids of those in the present cell
  mazeHeroesPreferPos: Record<string, Vec3> = {} // by uid
  row = 0
  col = 0

  /**
   * Puts new arrays in place of the old ones, so whoever still holds an old list keeps its
   * content. The lord and the state of the maze are left as they are, and the logic is told
   * nothing.
   */
  clearRosters(): void {
    this.players = []
    this.playerClones = []
    this.playerPets = []
    this.enemies = []
    this.enemyClones = []
    this.enemyPets = []
    this.phantasms = []
  }

  /** Heroes and pets stay for the next level. */
  endWarpath(): void {
    // Nobody is reported as dead here, as the lists are replaced without `removeEnemy`.
    this.playerClones = []
    this.enemies = []
    this.enemyClones = []
  }

  // ── in and out ──

  addFighter(entity: NetSyncEntity): void {
    // A type without a list is passed over silently. Pushing at the end is what keeps the order of
    // creation.
    this.listOf(entity.type)?.push(entity)
  }
  private listOf(type: EntityType): NetSyncEntity[] | null {
    switch (type) {
      case EntityType.Player:
        return this.players
      case EntityType.PlayerClone:
        return this.playerClones
      case EntityType.PlayerPet:
        return this.playerPets
      case EntityType.Enemy:
        return this.enemies
      case EntityType.EnemyClone:
        return this.enemyClones
      case EntityType.EnemyPet:
        return this.enemyPets
      default:
        return null
    }
  }

  removePlayer(entity: NetSyncEntity): void {
    takeOut(this.players, entity)
    // Corpses count here, as only the length is asked. After `onPlayerLogicDead` has reported the
    // last death, taking out the last corpse reports it again, so the logic can hear of one defeat
    // twice.
    if (!this.players.length) this.logic.onAllPlayerDead()
  }
  removePlayerClone(entity: NetSyncEntity): void {
    takeOut(this.playerClones, entity)
  }
  /** `counted`: this death counts as a kill. */
  removeEnemy(entity: NetSyncEntity, counted = true): void {
    takeOut(this.enemies, entity)
    kv.util.arrayRemove(this.mazeEnemies, entity.arguments.uid ?? '')
    // The single death is reported before the empty side, so a kill is counted before the logic
    // hears that all are gone.
    this.logic.onEnemyDead(counted)
    this.checkEnemies()
  }
  /**
   * Unlike a hero's clone, an enemy's clone is reported to the logic and can be the last one its
   * side waits for.
   */
  removeEnemyClone(entity: NetSyncEntity): void {
    takeOut(this.enemyClones, entity)
    this.logic.onEnemyDead()
    this.checkEnemies()
  }
  private checkEnemies(): void {
    if (!this.enemies.length && !this.enemyClones.length) this.logic.onAllEnemyDead()
  }

  /** A hero has fallen and may stay as a corpse. */
  onPlayerLogicDead(entity: NetSyncEntity): void {
    this.logic.removeGod(entity.arguments.id ?? '')
    if (entity.posType === PosType.Lord) this.logic.onLordDead()
    // The fallen hero may still be in the list, so life is asked for and not length. A hero who
    // waits for its automatic revival keeps the side in the fight.
    if (!this.players.some(p => p.isAlive() || p.isWaitingAutoRevive())) this.logic.onAllPlayerDead()
  }
  onEnemyLogicDead(_entity: NetSyncEntity): void {
    if (!this.enemies.some(e => e.isAlive())) this.logic.onAllEnemyDead()
  }

  addPhantasm(phantasm: NetSyncEntity): void {
    this.phantasms.push(phantasm)
  }
  removePhantasm(phantasm: NetSyncEntity): void {
    takeOut(this.phantasms, phantasm)
  }

  // ── look-ups ──

  getAllPlayers(): _FighterBase[] {
    // The live list: removals splice it, so loop over a copy when the loop may remove somebody.
    return this.players
  }
  getAllPlayerClones(): _FighterBase[] {
    return this.playerClones
  }
  getAllPlayerPets(): NetSyncEntity[] {
    return this.playerPets
  }
  getAllEnemies(): _FighterBase[] {
    return this.enemies
  }
  getAllEnemyPets(): NetSyncEntity[] {
    return this.enemyPets
  }
  getPlayerByID(heroId: string): _FighterBase | null {
    return this.players.find(p => p.arguments.id === heroId) ?? null
  }
  getPhantasmsByID(heroId: string): NetSyncEntity[] {
    return this.phantasms.filter(p => p.arguments.id === heroId)
  }
  /** Stars on their way to that hero. */
  getPhantasmLevelDeltaByID(heroId: string): number {
    let levels = 0
    // Two cards for the same hero with `levelDelta` 2 and 1 give 3; a card without one adds 0.
    for (const { arguments: args } of this.phantasms) if (args.id === heroId) levels += args.levelDelta ?? 0
    return levels
  }

  cacheLord(entity: NetSyncEntity): void {
    this.lord = entity
  }
  getLordPos(): Vec3 {
    // Until the lord has been met, a cached lord is ignored and the fixed place answers.
    // Afterwards a missing lord or visual gives the origin.
    if (gb.NewbieHelper.withoutNewbieFightFlag(NewbieFightFlag.MEET_LORD)) return { ...LORD_TO_COME }
    return this.lord?.visual?.pos ?? { x: 0, y: 0, z: 0 }
  }

  // ── searches, for the side of that type ──

  /** `out` takes the result in place of a new list, for searches of every turn. */
  getAllTargets(
    side: EntityType,
    kind = SearchEntityType.All,
    relation = SearchTargetType.Enemy,
    aliveOnly = true,
    requester: NetSyncEntity | null = null,
    out: _FighterBase[] = [],
  ): _FighterBase[] {
    return targets.getAllTargets(this, side, kind, relation, aliveOnly, requester, out)
  }
  getWeakestTarget(side: EntityType, n = 1, requester: NetSyncEntity | null = null): _FighterBase[] {
    return targets.getWeakestTarget(this, side, n, requester)
  }
  getOneExtraWeakestTarget(side: EntityType, excluded: NetSyncEntity[]): _FighterBase | null {
    return targets.getOneExtraWeakestTarget(this, side, excluded)
  }
  isAllEnergyFull(side: EntityType, exceptHeroId: string): boolean {
    return targets.isAllEnergyFull(this, side, exceptHeroId)
  }
  getHeroByPosType(side: EntityType, posType: PosType, compare: CompareType): _FighterBase | null {
    return targets.getHeroByPosType(this, side, posType, compare)
  }
  getTopMostHero(side: EntityType): _FighterBase | null {
    return targets.getTopMostHero(this, side)
  }
  getClosestTarget<T extends NetSyncEntity>(
    pos: Vec3,
    maxDistance: number,
    excludedIds: string[],
    candidates: readonly T[],
  ): T | null {
    // The only search here that doesn't read the lists: the caller brings the candidates.
    return targets.getClosestTarget(pos, maxDistance, excludedIds, candidates)
  }

  // ── the maze ──

  setMazeEnemies(uids: string[]): void {
    // Keeps the caller's array itself, so `addMazeEnemies` later pushes into that one, too.
    this.mazeEnemies = uids
    for (const enemy of this.enemies) if (uids.includes(enemy.arguments.uid ?? '')) enemy.turnNormal()
  }
  addMazeEnemies(uid: string): void {
    this.mazeEnemies.push(uid)
  }
  clearMazeEnemies(): void {
    // `removeEnemy` takes uids out of `mazeEnemies` and splices `enemies` during this loop, so
    // both are walked as copies, the enemies from newest to oldest.
    const uids = [...this.mazeEnemies]
    for (const enemy of this.enemies.toReversed()) {
      if (!uids.includes(enemy.arguments.uid ?? '')) continue
      void enemy.kill()
      // Doesn't wait for `kill`. Each removal counts as a kill, and the last can report the whole
      // side as dead.
      this.removeEnemy(enemy)
    }
    this.mazeEnemies = []
  }
  setMazeHeroesPreferPos(places: Record<string, Vec3>): void {
    this.mazeHeroesPreferPos = places
  }
  setMazeCoor(row: number, col: number): void {
    this.row = row
    this.col = col
  }
  /** The monster turns back to its own colours. */
  setModelGray(uid: string): void {
    this.enemies.find(e => e.arguments.uid === uid)?.turnNormal()
  }
  updateMazeEntityPosition(uid: string, pos: Vec3): void {
    // Asks all entities of the fight and doesn't stop at the first, so everything that carries
    // this uid moves along, in whatever list it is.
    for (const entity of NetSync.inst.getEntities())
      if (entity.arguments.uid === uid) entity.updateMazeEntityPosition(pos)
  }
}

function takeOut(list: NetSyncEntity[], { entityId }: NetSyncEntity): void {
  // Compares ids, not objects, and starts at the end. An entity that isn't in the list changes
  // nothing, so taking out twice does no harm to the list.
  const at = list.findLastIndex(e => e.entityId === entityId)
  if (at >= 0) list.splice(at, 1)
}
