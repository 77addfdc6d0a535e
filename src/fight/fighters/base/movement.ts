/*
 * Moves a fighter in two ways. In the fight, moveToTarget and moveForward choose angle, speed and
 * clip for a turn and leave x and z alone. By script, intro, outro and gotoEvent hand a tween of
 * the visual to autoMove, while mazeMoveTo runs its own. autoMoving marks a scripted walk and
 * keeps a second from starting, walk holds the tween so that it can be stopped, and arrival aligns
 * visual and fighter again.
 */
import { tween, type Vec3 } from '#engine'
import { headingTo } from '#fight/runtime/angles'
import { fight } from '#fight/runtime/current'
import * as motion from '#fight/runtime/entity/motion'
import { CompareType, EntityType, PosType } from '#fight/runtime/enums'
import { vGridToMeter } from '#fight/runtime/field/grid'
import type { _FighterBase } from '../_FighterBase'

const STRIDE = 10 // m: how far ahead whoever follows nobody aims
const ARRIVED = 1 // m
const MAZE_STEP = 0.75 // s

const isHome = ({ type }: _FighterBase) => type === EntityType.Player && fight.mode.idle
const isPlayerSide = ({ type }: _FighterBase) => type === EntityType.Player || type === EntityType.PlayerClone

// ── after somebody ──

export function moveToTarget(fighter: _FighterBase): void {
  if (isHome(fighter)) {
    fighter.idle()
    return
  }
  fighter.lookAtTarget()
  walk(fighter)
}

function walk(fighter: _FighterBase): void {
  // Set on every walk, because an arrival in moveForward leaves the speed at 0.
  fighter.speed = fighter.originSpeed
  fighter.moving()
}

/**
 * Height doesn't count: from a point straight above or below there is no heading to take.
 */
const isSamePlace = (a: Vec3, b: Vec3) => a.x === b.x && a.z === b.z

export function lookAtTarget(fighter: _FighterBase): void {
  const { target } = fighter
  // Sets only the fighter's angle, not those of the visual as lookAtPos does.
  if (target && !isSamePlace(fighter, target)) fighter.angle = headingTo(fighter, target)
}

/** At once, also to the eye. */
export function lookAtPos(fighter: _FighterBase, pos: Vec3): void {
  if (!isSamePlace(fighter, pos)) face(fighter, headingTo(fighter, pos))
}

export function lookForward(fighter: _FighterBase): void {
  face(fighter, 180)
}

function face(fighter: _FighterBase, heading: number): void {
  fighter.angle = fighter.visualOriginAngle = fighter.visualEndAngle = heading
  fighter.deltaAngle = 0 // or the rest of the turn would turn it back
  fighter.updateVisualAngle(heading)
}

// ── in formation ──

/** Without a target everybody keeps to the own lane, and the rear rows to their distance. */
export function moveForward(fighter: _FighterBase): void {
  if (!fighter.canBehavior()) return
  let { x } = fighter.preferPos
  let z = fighter.z
  if (fighter.type === EntityType.Player && (fight.mode.idle || fight.mode.walked)) {
    // A hero without an entry gets himself as the place, so both distances are 0 and he idles
    // where he is.
    const place = fight.mazeHeroesPreferPos[fighter.arguments.uid ?? ''] ?? fighter
    x = place.x
    z = place.z
  } else z += wayAhead(fighter)

  const dx = x - fighter.x
  const dz = z - fighter.z
  // Compared as squares, which spares the root. A STRIDE of 10 m is always beyond it, so front
  // heroes and enemies never arrive, while a rear hero told to wait stops here unless he is a
  // metre or more off his lane.
  if (dx * dx + dz * dz < ARRIVED * ARRIVED) {
    fighter.angle = isPlayerSide(fighter) ? 180 : 0
    fighter.speed = 0
    fighter.idle()
    return
  }
  fighter.angle = headingTo(fighter, { x, z })
  walk(fighter)
}

function wayAhead(fighter: _FighterBase): number {
  const { type, posType } = fighter
  // Enemies walk towards greater z, the player's side towards smaller z; hence the opposite signs.
  if (type === EntityType.Enemy || type === EntityType.EnemyClone) return STRIDE
  if (posType === PosType.Front) return -STRIDE
  const { frontBackGap, frontLordGap, backLordGap, singleLordGap } = fight.presentation
  const front = rowOf(fighter, PosType.Front)
  if (posType === PosType.Back) return front ? closeUp(fighter, front, frontBackGap) : -STRIDE
  const back = rowOf(fighter, PosType.Back)
  // The lord follows the back row, or the front when there is none; with neither he marches like a
  // front hero.
  const row = back ?? front
  if (!row) return -STRIDE
  return closeUp(fighter, row, fight.logic.isOneLine ? singleLordGap : back ? backLordGap : frontLordGap)
}

const rowOf = ({ type }: _FighterBase, row: PosType) => fight.getHeroByPosType(type, row, CompareType.Cloest)

/** Up to so many grid rows behind, and never back. */
function closeUp(fighter: _FighterBase, row: _FighterBase, rows: number): number {
  // Behind means a greater z. With a gap of 8 m and 5 m wanted the answer is -3, three metres
  // forward; with a gap of 4 m it is 0 and he waits.
  const gap = fighter.z - row.z
  const wanted = vGridToMeter(rows)
  return gap < wanted ? 0 : wanted - gap
}

// ── by script: the visual walks, the fighter itself stays or is there at once ──

const inFightTime = (seconds: number) => seconds / fight.speed

export function intro(fighter: _FighterBase): void {
  const { visual, x, y, z, autoMoving } = fighter
  if (!visual || autoMoving || fight.mode.idle) return
  // Only the visual is set back; the fighter already stands at the place that it walks to.
  visual.setPos(x, y, z + fight.presentation.introZ)
  fighter.autoMove(inFightTime(fight.introTime), { x, y, z })
}

export function outro(fighter: _FighterBase): void {
  const { y, z, preferPos } = fighter
  // The visual drifts into its own lane on the way out, and the fighter's x and z stay as they
  // are.
  fighter.autoMove(inFightTime(fight.outroTime), { x: preferPos.x, y, z: z - fight.presentation.outroDistance })
}

export function gotoEvent(fighter: _FighterBase): void {
  const place = { x: fighter.preferPos.x, y: fighter.y, z: fighter.z - fight.presentation.eventDistance }
  // Runs while x and z are still the old ones: the fallen are aligned to them and stay lying where
  // they fell.
  fighter.autoMove(inFightTime(fight.eventTime), place)
  fighter.x = place.x
  fighter.z = place.z
  // x and z were set directly, so the collider has to be brought along.
  fighter.updateCollider()
}

export function autoMove(fighter: _FighterBase, seconds: number, { x, y, z }: Vec3): void {
  const { visual } = fighter
  if (!visual || fighter.autoMoving) return
  if (!fighter.isAlive()) {
    fighter.alignPosition() // the fallen don't get up to walk along
    return
  }
  visual.active = true
  fighter.attacking = false
  fighter.autoMoving = true
  fighter.lookForward()
  fighter.moving(2)
  const arrive = () => {
    fighter.autoMoving = false
    fighter.idle()
    fighter.alignPosition()
  }
  fighter.walk = tween(visual).to(seconds, { x, y, z }).call(arrive).start()
}

export function mazeMoveTo(fighter: _FighterBase, pos: Vec3): void {
  const { x, z } = pos
  // Must come before x and z change; afterwards the fighter would already be at pos and have no
  // direction to look in.
  fighter.lookAtPos(pos)
  fighter.x = x
  fighter.z = z
  if (!fighter.visual) return
  fighter.moving()
  const arrive = () => {
    fighter.idle()
    fighter.alignPosition()
    fighter.lookForward()
  }
  // A new step replaces the one under way; two tweens would pull the same visual to different
  // places.
  fighter.walk?.stop()
  fighter.walk = tween(fighter.visual).to(MAZE_STEP, { x, z }).call(arrive).start()
}

export function backToPreferPos(fighter: _FighterBase): void {
  fighter.walk?.stop()
  // A stopped walk never reaches its arrive, so the flag is cleared by hand; left on, it would
  // block every later autoMove.
  fighter.autoMoving = false
  motion.backToPreferPos(fighter)
  fighter.idle()
}
