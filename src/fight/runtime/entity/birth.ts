/*
 * Turns a spawn record into a living participant of the fight and takes it out again at its death.
 * On creation the record is stored first, then read into the entity's fields, then the collider is
 * built, and the visual is asked for last, since each step uses what the earlier ones left. Most
 * steps are called on the entity rather than directly. Dying runs the other way: the entity is
 * marked destroyed at once, but leaves NetSync only after its visual is gone.
 */
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { Attribute } from '../combat/Attribute'
import type { Buff } from '../combat/Buff'
import type { BuffArea } from '../combat/BuffArea'
import { Collider } from '../combat/collision'
import type { HitParam } from '../combat/hits'
import { fight } from '../current'
import { BuffType, EntityType, FightEvents, FightType, TargetType } from '../enums'
import { hGridToMeter, hGridToSpeed } from '../field/grid'
import { NetSync } from '../NetSync'
import type { EntityArgs } from '../types'
import type { NetSyncEntity } from './NetSyncEntity'

/**
 * Object.values of a numeric enum also yields the names, which the typeof check drops. Types below
 * Slow get no list, so looking one up gives undefined.
 */
const buffTypes = Object.values(BuffType).filter(
  type => typeof type === 'number' && type >= BuffType.Slow,
) as BuffType[]

/**
 * Builds new arrays at each call, because buffs are pushed into them in place. Every type from
 * Slow on has a list, even an empty one, and pace in motion.ts relies on that.
 */
export const emptyBuffs = () => new Map<BuffType, Buff[]>(buffTypes.map(type => [type, []]))
const emptyAreas = () =>
  new Map<BuffType, BuffArea[]>([
    [BuffType.Burn, []],
    [BuffType.Poison, []],
  ])

/** Shared by all that can't have any: a fight sends off hundreds of shots a minute. */
export const NO_BUFFS = emptyBuffs()
export const NO_AREAS = emptyAreas()
// A push into a shared list would reach all its holders at once; on a frozen array it throws
// instead.
for (const list of [...NO_BUFFS.values(), ...NO_AREAS.values()]) Object.freeze(list)

export function onEntityCreate(entity: NetSyncEntity, args: EntityArgs | null): void {
  entity.reset()
  if (args) {
    // Has to be stored before the rest, which reads the record from the entity.
    entity.arguments = args
    entity.resetStatus()
    entity.interpretArgs()
    // Waits for interpretArgs, because the collider is built with bodyScale, which the record or
    // the relic may have changed.
    entity.initCollider()
    if (!comesLater(entity)) entity.createVisual()
  }
  // Asked only now, as interpretArgs may have just set the type.
  if (entity.type === EntityType.Player) entity.deadShadowShowTime = 0.4
}

/** With fast loading, the tutorial brings the first two heroes itself. */
function comesLater({ type, arguments: { id } }: NetSyncEntity): boolean {
  // Hero '02' gets his visual at once in any fight; '01' and '04' must also pass the checks below
  // to be left out.
  if (type !== EntityType.Player || (id !== '01' && id !== '04')) return false
  if (fight.type !== FightType.barrier || fight.config.chapter.level !== 0) return false
  return gb.memory.fastLoading && gb.memory.getChallengedCnt() === 0
}

export function interpretArgs(entity: NetSyncEntity): void {
  const args = entity.arguments
  entity.name = args.entityName ?? ''
  // Settled early because later steps branch on it. With ?? a missing field keeps the entity's
  // present value, while a given 0 counts.
  entity.type = args.type ?? entity.type
  if (entity.isEntity()) {
    entity.buffs = emptyBuffs()
    entity.buffAreas = emptyAreas()
  }
  entity.posType = args.posType ?? entity.posType
  entity.attackType = args.attackType ?? entity.attackType
  entity.targetType = args.targetType ?? entity.targetType
  interpretBody(entity, args)
  interpretReach(entity, args)
  entity.hitsToDie = args.hitsToDie ?? entity.hitsToDie
  // A mode with its own actEnergy function replaces the usual lookup; without an id neither is
  // asked.
  if (args.id && (entity.type === EntityType.Player || args.heroType))
    entity.actEnergy = (fight.mode.actEnergy ?? usualEnergy)(args.id)
  interpretPlace(entity, args)
  // the relic's growth must know body and place
  if (entity.type === EntityType.Player && fight.logic.getGodRelicByHero(args.id ?? '', entity)) entity.becomeGod()
  entity.soul = args.soul ?? ''
  entity.soulStatus = args.soulStatus ?? {}
  entity.petStatus = args.petStatus ?? {}
  // Only undefined is skipped, so a speed of 0 is taken over. This sets originSpeed and leaves the
  // current speed alone.
  if (args.speed !== undefined) entity.originSpeed = hGridToSpeed(args.speed)
  interpretStrength(entity, args)
  // By now interpretStrength has brought hp to 0 and told the listeners.
  if (isFallen(entity)) entity.killLogic(true)
  // Unlike the fields above, a missing immunity becomes false instead of keeping its old value.
  entity.immuneForce = !!args.immuneForce
  entity.immuneDrag = !!args.immuneDrag
  entity.immuneSlow = !!args.immuneSlow
  entity.immuneFreeze = !!args.immuneFreeze
  entity.immuneStun = !!args.immuneStun
}

function interpretBody(entity: NetSyncEntity, { scale, radius }: EntityArgs): void {
  // Scale goes first, since the radius is multiplied by it: 0.6 at scale 1.5 becomes 0.9. Without
  // a radius in the record the present one stays unscaled.
  if (scale) entity.bodyScale = scale
  if (radius) entity.radius = radius * entity.bodyScale
  entity.height = entity.calculateHeight()
  entity.airHeight = entity.calculateAirHeight()
}

function interpretReach(entity: NetSyncEntity, args: EntityArgs): void {
  if (args.attackRange) entity.attackRange = hGridToMeter(args.attackRange)
  if (args.detectRange) entity.detectRange = hGridToMeter(args.detectRange)
  if (args.attackAoe) entity.attackAoe = hGridToMeter(args.attackAoe)
  // Multiplies what the line before may have just set, so the two can't be swapped.
  if (args.isSixEar) entity.attackAoe *= gb.Database.fight_config.getSixEarsBulletScale()
  if (args.bulletSpeed) entity.bulletSpeed = args.bulletSpeed
}

/** What flies stands as high as its model needs, and its record says so from then on. */
function interpretPlace(entity: NetSyncEntity, args: EntityArgs): void {
  if (entity.targetType === TargetType.Air) {
    // A body that begins at 0.3 with a preferred height of 1 is placed at 0.7; one that already
    // begins higher stays at 0.
    entity.airY = Math.max(entity.preferAirY - entity.airHeight, 0)
    args.y = entity.airY
  }
  entity.x = args.x ?? 0
  entity.y = args.y ?? 0
  entity.z = args.z ?? 0
  // Kept apart from x, y and z, so that backToPreferPos can find the spawn place after the entity
  // has moved.
  entity.preferPos = { x: entity.x, y: entity.y, z: entity.z }
  entity.updateLastFramePos()
  // The visual's end angle starts out equal, so the first turn doesn't swing the figure round from
  // an old heading.
  entity.angle = entity.visualEndAngle = args.angle ?? 0
}

/** A hero of a saved fight, or one who has yet to come. */
const isFallen = ({ type, arguments: { alive } }: NetSyncEntity) => type === EntityType.Player && alive === false

/** Energy that each attack brings. */
const usualEnergy = (heroId: string) => gb.Database.hero.getActEnergy(heroId)

/**
 * An attribute that already exists is reset and reused. Both events go out last, so listeners who
 * read the entity find the finished values.
 */
function interpretStrength(entity: NetSyncEntity, { attribute }: EntityArgs): void {
  if (entity.attribute) entity.attribute.reset(attribute)
  else entity.attribute = new Attribute(attribute)
  entity.attribute.setOwner(entity)
  entity.attribute.calculate()
  if (isFallen(entity)) entity.attribute.updateHp(0, false) // so that his card doesn't tell that he is well
  kv.event.emit(FightEvents.ON_ENERGY_CHANGED, entity)
  kv.event.emit(FightEvents.ON_HP_CHANGED, entity)
}

export function initCollider(entity: NetSyncEntity): void {
  const { colliders } = entity.arguments
  if (colliders) entity.collider = new Collider(entity, entity.bodyScale, colliders)
}

export function updateCollider(entity: NetSyncEntity): void {
  entity.collider?.update(entity, entity.bodyScale)
}

/** The tallest part of the body. */
export function calculateHeight({ arguments: { colliders }, bodyScale }: NetSyncEntity): number {
  // Compares the parts' own heights and ignores where they sit: 1 and 2 at scale 2 give 4. No
  // colliders give 0.
  let height = 0
  for (const part of colliders ?? []) height = Math.max(height, part.height ?? 0)
  return height * bodyScale
}

/** How far above its place the body begins. */
export function calculateAirHeight({ arguments: { colliders }, bodyScale }: NetSyncEntity): number {
  // Without this return an empty list would yield Infinity.
  if (!colliders?.length) return 0
  let lowest = Number.POSITIVE_INFINITY
  for (const part of colliders) lowest = Math.min(lowest, part.pos.y)
  return lowest * bodyScale
}

export function updateLastFramePos(entity: NetSyncEntity): void {
  entity.lastFramePos.x = entity.x
  entity.lastFramePos.y = entity.y
  entity.lastFramePos.z = entity.z
}

/** It stays listed, dead, until its visual has gone back. Force serves for a corpse. */
export async function kill(entity: NetSyncEntity, force = false): Promise<void> {
  kv.event.targetOff(entity)
  if (entity.destroyed && !force) return
  // Set before the first await, so a second kill in the meantime stops at the check above.
  entity.destroyed = true
  await entity.killVisual()
  NetSync.inst.removeEntity(entity)
}

export function killClones(entity: NetSyncEntity, killer: NetSyncEntity | null, param: HitParam): void {
  // Walks a copy, last clone first, so that a clone leaving the list as it dies can't make the
  // loop skip another.
  for (const clone of entity.clones.toReversed()) clone.onDead(killer, param)
}

/**
 * Compares ids, not objects. A clone of a clone belongs to the clone, not to the first owner.
 */
const isOwn = (entity: NetSyncEntity, clone: NetSyncEntity) => clone.arguments.owner?.entityId === entity.entityId

export function onCloneCreated(entity: NetSyncEntity, clone: NetSyncEntity): void {
  if (isOwn(entity, clone) && !entity.clones.includes(clone)) entity.clones.push(clone)
}

export function onCloneDead(entity: NetSyncEntity, clone: NetSyncEntity): void {
  if (isOwn(entity, clone)) kv.util.arrayRemove(entity.clones, clone)
}
