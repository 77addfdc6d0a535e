import type { Vec3 } from '#engine'
import type { _FighterBase } from '#fight/fighters/_FighterBase'
import type { NetSyncEntity } from './entity/NetSyncEntity'
import { CompareType, EntityType, FightType, PosType, SearchEntityType, SearchTargetType } from './enums'
import type { Rosters } from './Rosters'

// Every search for friend or foe. `side` is the entity type of whoever asks. Pets and phantoms are never found.

export const isPlayerSide = (side: EntityType): boolean =>
  side === EntityType.Player || side === EntityType.PlayerClone || side === EntityType.PlayerPet

/** `out` takes the result in place of a new list, for searches of every turn. */
export function getAllTargets(
  rosters: Rosters,
  side: EntityType,
  kind: SearchEntityType,
  relation: SearchTargetType,
  aliveOnly: boolean,
  requester: NetSyncEntity | null,
  out: _FighterBase[],
): _FighterBase[] {
  out.length = 0
  const own = relation === SearchTargetType.Ally
  // the Six-Ears keeps its blessings to itself
  if (own && !isPlayerSide(side) && requester?.arguments.isSixEar) {
    out.push(requester as _FighterBase)
    return out
  }
  if (isPlayerSide(side) === own) {
    if (kind !== SearchEntityType.Clone) collect(rosters.players, aliveOnly, null, out)
    if (kind !== SearchEntityType.Entity) collect(rosters.playerClones, aliveOnly, null, out)
  } else {
    const cell = rosters.type === FightType.migong ? rosters.mazeEnemies : null
    if (kind !== SearchEntityType.Clone) collect(rosters.enemies, aliveOnly, cell, out)
    if (kind === SearchEntityType.All) collect(rosters.enemyClones, aliveOnly, cell, out)
    if (kind === SearchEntityType.Clone) collect(rosters.enemyClones, aliveOnly, null, out)
  }
  return out
}

function collect(from: _FighterBase[], aliveOnly: boolean, cell: string[] | null, out: _FighterBase[]): void {
  for (const fighter of from) {
    if (aliveOnly && (!fighter.isAlive() || fighter.isWaitingAutoRevive())) continue
    if (!cell || cell.includes(fighter.arguments.uid ?? '')) out.push(fighter)
  }
}

const allies = (rosters: Rosters, side: EntityType, kind = SearchEntityType.All, aliveOnly = true) =>
  getAllTargets(rosters, side, kind, SearchTargetType.Ally, aliveOnly, null, [])

/** Those with the smallest share of their hit points; when nobody is hurt, with the fewest. */
export function getWeakestTarget(rosters: Rosters, side: EntityType, n: number, requester: NetSyncEntity | null) {
  const friends = getAllTargets(rosters, side, SearchEntityType.All, SearchTargetType.Ally, true, requester, [])
  const share = ({ attribute }: NetSyncEntity) => attribute.hp / attribute.maxHp
  const hurt = friends.filter(f => share(f) < 1)
  if (hurt.length) return hurt.sort((a, b) => share(a) - share(b)).slice(0, n)
  return friends.sort((a, b) => a.attribute.hp - b.attribute.hp).slice(0, n)
}

/** The front row first, the lord last. */
export function getOneExtraWeakestTarget(rosters: Rosters, side: EntityType, excluded: NetSyncEntity[]) {
  const friends = allies(rosters, side).sort((a, b) => a.posType - b.posType)
  return friends.find(f => !excluded.includes(f)) ?? null
}

/** Whether all the side's heroes, but the lord and one more, have full energy. */
export function isAllEnergyFull(rosters: Rosters, side: EntityType, exceptHeroId: string): boolean {
  return allies(rosters, side).every(
    ({ arguments: args, posType, attribute }) =>
      posType === PosType.Lord ||
      args.id === exceptHeroId ||
      (!isPlayerSide(side) && !args.heroType) ||
      attribute.fullEnergy(),
  )
}

/** The player's side looks towards smaller z. */
export function getHeroByPosType(rosters: Rosters, side: EntityType, posType: PosType, compare: CompareType) {
  const smallest = compare === CompareType.Cloest ? side === EntityType.Enemy : side === EntityType.Player
  const row = allies(rosters, side, SearchEntityType.Entity).filter(f => f.posType === posType)
  return outermost(row, smallest)
}

/** Who stands farthest ahead. */
export function getTopMostHero(rosters: Rosters, side: EntityType) {
  return outermost(allies(rosters, side), side === EntityType.Player)
}

function outermost(fighters: _FighterBase[], smallest: boolean): _FighterBase | null {
  let best: _FighterBase | null = null
  for (const f of fighters) if (!best || (smallest ? f.z < best.z : f.z > best.z)) best = f
  return best
}

export function getClosestTarget<T extends NetSyncEntity>(
  pos: Vec3,
  maxDistance: number,
  excludedIds: string[],
  candidates: readonly T[],
): T | null {
  let best: T | null = null
  let least = maxDistance
  for (const candidate of candidates) {
    if (excludedIds.includes(candidate.entityId)) continue
    const distance = Math.hypot(candidate.x - pos.x, pos.y, candidate.z - pos.z)
    if (best ? distance >= least : distance > least) continue
    best = candidate
    least = distance
  }
  return best
}
