/*
 * Moves entities turn by turn and turns their visuals after them. A turn has three beats: the
 * first fades a push, the second moves the entity and plans the turning of its visual, and the
 * third settles contacts. Walk, push and drags all add to one shared delta, which is then applied
 * to the place. Between the beats, logic frames turn the visual step by step. Whoever is held
 * skips all of this.
 */
import type { Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { FRAMES_PER_TURN, turnMs } from '../clocks'
import type { Drag } from '../combat/hits'
import { fight } from '../current'
import { BuffType, EntityType } from '../enums'
import type { NetSyncEntity } from './NetSyncEntity'

/**
 * Headings are kept in degrees, while Math.sin and Math.cos take radians.
 */
const RADIANS = Math.PI / 180

/** The dead do nothing, and sometimes the rules hold the living. */
export const isHeld = (entity: NetSyncEntity): boolean => entity.destroyed || fight.logic.isLogicPause(false, entity)

export function onPreTurnFrame(entity: NetSyncEntity): void {
  if (isHeld(entity)) return
  entity.turnFrame++
  // doLogicFrame multiplies the turning step by this count, so it must begin anew each turn.
  entity.logicFrame = 0
  entity.renderFrame = 0
  entity.attenuationForce()
}

export function onTurnFrame(entity: NetSyncEntity): void {
  if (isHeld(entity)) return
  entity.movement()
  entity.calculateRotateDelta()
}

export function onLateTurnFrame(entity: NetSyncEntity): void {
  if (isHeld(entity)) return
  updateContacts(entity)
  entity.checkVisualInCamera()
}

export function onLogicFrame(entity: NetSyncEntity): void {
  if (!isHeld(entity)) entity.doLogicFrame()
}

// ── the way of one turn ──

export function movement(entity: NetSyncEntity): void {
  // Leaves delta as the last move made it, and doRenderFrame uses that to let the visual finish
  // its way at the same pace.
  if (!entity.speed && !entity.force && !entity.drags.length) return
  // Must come first, because it clears delta; the next two only add to it.
  entity.calculateMoveDelta()
  entity.calculateForce()
  entity.calculateDrags()
  entity.x += entity.delta.x
  entity.y += entity.delta.y
  entity.z += entity.delta.z
  // The collider follows once the new place is complete.
  entity.updateCollider()
}

/** Whoever is pushed, pulled or frozen does not walk. */
export function calculateMoveDelta(entity: NetSyncEntity): void {
  const { visualOriginPos, delta } = entity
  visualOriginPos.x = entity.x
  visualOriginPos.y = entity.y
  visualOriginPos.z = entity.z
  delta.x = delta.y = delta.z = 0
  if (entity.force > 0 || entity.drags.length || entity.isFreeze() || entity.isStun()) return
  // Speed is metres per millisecond, so the turn's length in milliseconds makes it a distance.
  advance(delta, entity.speed * pace(entity) * turnMs(), entity.angle)
}

/** The strongest slowdown counts. */
function pace(entity: NetSyncEntity): number {
  // Without any slowdown this stays 0 and the full speed remains.
  let slow = 0
  for (const { value } of entity.buffs.get(BuffType.Slow)!) slow = Math.max(slow, value)
  return 1 - slow
}

export function calculateForce(entity: NetSyncEntity): void {
  // Frost stops the movement only; the push goes on fading in the first beat.
  if (!entity.force || entity.isFreeze()) return
  // A push is already metres per turn, so it takes the fight's speed as a factor instead of the
  // turn's length.
  advance(entity.delta, entity.force * fight.speed, entity.forceAngle)
}

export function calculateDrags(entity: NetSyncEntity): void {
  if (!entity.drags.length || entity.isFreeze()) return
  // Drags from several sources add up, each along its own angle: 0.01 over a turn of 66 ms is 0.66
  // m.
  for (const drag of entity.drags) advance(entity.delta, drag.value * turnMs(), drag.angle)
}

/**
 * Heading 0 leads along +z and 90 along +x; the height is never touched.
 */
function advance(point: Vec3, distance: number, heading: number): void {
  point.x += distance * Math.sin(heading * RADIANS)
  point.z += distance * Math.cos(heading * RADIANS)
}

// ── pushes fade over some turns, drags stay until their source takes them away ──

export function attenuationForce(entity: NetSyncEntity): void {
  // Stops at 0, since a negative push would move the entity backwards.
  if (entity.force) entity.force = Math.max(0, entity.force - entity.attenuation * fight.speed)
}

export function addForce(entity: NetSyncEntity, amount: number, angle: number, turns = 2, override = false): void {
  if (entity.isImmuneControl() || entity.immuneForce || (entity.force > 0 && !override)) return
  // getForce reads the number of turns from the entity, so it has to be set before that call.
  entity.attenuationSpeed = turns
  entity.forceAngle = angle
  entity.getForce(amount)
}

/** Splits the way so that each turn has one share less than the last: 3 m over 2 turns are 2 m and 1 m. */
export function getForce(entity: NetSyncEntity, amount: number): void {
  const turns = entity.attenuationSpeed
  // The divisor is 1 + 2 + … + turns. For 4 turns that is 10, so 3 m become 1.2, 0.9, 0.6 and 0.3
  // m.
  entity.attenuation = amount / ((turns * (turns + 1)) / 2)
  entity.force = entity.attenuation * turns
}

export function addDrag(entity: NetSyncEntity, drag: Drag): void {
  // A drag without a source could not be found again to be removed, so it isn't taken at all.
  if (entity.isImmuneControl() || entity.immuneDrag || !drag.target) return
  const present = entity.drags.find(d => d.target === drag.target)
  // The list keeps the very object passed in, and later calls from the same source write into it.
  if (!present) entity.drags.push(drag)
  else {
    present.value = drag.value
    present.angle = drag.angle
  }
}

export function removeDrag(entity: NetSyncEntity, drag: Drag): void {
  const at = entity.drags.findIndex(d => d.target === drag.target)
  // An unknown source gives -1, with which splice would remove the last drag of somebody else.
  if (drag.target && at >= 0) entity.drags.splice(at, 1)
}

// ── set down somewhere ──

export function alignPosition(entity: NetSyncEntity): void {
  entity.updateCollider()
  if (!entity.visual) return
  entity.visual.setPos(entity.x, entity.y, entity.z)
  entity.visual.rot = { x: 0, y: entity.angle, z: 0 }
}

export function updateMazeEntityPosition(entity: NetSyncEntity, pos: Vec3): void {
  // Takes over x and z only; the entity keeps its height.
  entity.x = pos.x
  entity.z = pos.z
  entity.alignPosition()
}

/** Back to where it was spawned; its visual stands behind, to walk in with the next level. */
export function backToPreferPos(entity: NetSyncEntity): void {
  entity.x = entity.preferPos.x
  entity.y = entity.preferPos.y
  entity.z = entity.preferPos.z
  entity.alignPosition()
  // Must follow alignPosition, which would put the visual back on the entity's place. Only the
  // visual is moved off.
  entity.visual?.setPos(entity.x, entity.y, entity.z + fight.presentation.introZ)
}

// ── the simulation turns at once, the visual in three steps ──

export function calculateRotateDelta(entity: NetSyncEntity): void {
  if (entity.type === EntityType.EnemyBullet || entity.type === EntityType.PlayerBullet) return
  // Where the last turn was to end is where this one starts.
  entity.visualOriginAngle = entity.visualEndAngle
  entity.visualEndAngle = entity.angle
  const turn = entity.visualEndAngle - entity.visualOriginAngle
  const other = 360 - Math.abs(turn)
  // From 10 to 350 the turn is 340 and the other way 20, so the result is -20, spread evenly over
  // the turn's frames.
  const shorter = other < Math.abs(turn) ? -Math.sign(turn) * other : turn
  entity.deltaAngle = shorter / FRAMES_PER_TURN
}

/** Projectiles keep an origin of 0 and turn their visuals themselves. */
export function doLogicFrame(entity: NetSyncEntity): void {
  entity.logicFrame++
  if (entity.visualOriginAngle === 0) return
  entity.updateVisualAngle(entity.visualOriginAngle + entity.logicFrame * entity.deltaAngle)
}

export function updateVisualAngle(entity: NetSyncEntity, angle: number): void {
  const { visual } = entity
  // Steps may run past 360 or below 0: 363 becomes 3. Whole degrees also let the check below skip
  // writes that would change nothing.
  const heading = kv.util.clampAngle0To360(Math.round(angle))
  if (!visual || (visual.rotY === heading && !visual.rotX && !visual.rotZ)) return
  visual.rot = { x: 0, y: heading, z: 0 }
}

// ── contacts ──

export function onContact(entity: NetSyncEntity, other: NetSyncEntity): void {
  if (entity.destroyed) return
  entity.newContacts.push(other)
  // Whoever was touched last turn too is staying; anyone else has just come.
  if (has(entity.lastContacts, other)) entity.onCollisionStay(other)
  else entity.onCollisionEnter(other)
}

function updateContacts(entity: NetSyncEntity): void {
  const { lastContacts, newContacts } = entity
  if (!lastContacts.length && !newContacts.length) return
  // Touched last turn but not in this one means the contact has ended.
  for (const other of lastContacts) if (!has(newContacts, other)) entity.onCollisionExit(other)
  entity.lastContacts = newContacts
  // Needs a new array: the old one now serves as lastContacts, and emptying it would lose the
  // contacts just handed over.
  entity.newContacts = []
}

const has = (contacts: NetSyncEntity[], { entityId }: NetSyncEntity) => contacts.some(c => c.entityId === entityId)
