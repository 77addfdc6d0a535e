/*
 * Finds whom an area touches, and where an area would touch the most opponents. The detecting
 * functions replace the fighter's targets; the searches for a place leave the fighter as it is and
 * return coordinates. In the usual fight a search collects the opponents that can be hit, tries a
 * circle row by row over the grid, and turns the best group of hits into a place. That place is
 * the mean or an edge of the group, not the grid point that found it. The idle and the walked mode
 * leave the grid out and start from the opponents themselves.
 */
import { CollisionHelper } from '#fight/runtime/combat/CollisionHelper'
import { type CylinderArea, ICollider, type SphereArea } from '#fight/runtime/combat/collision'
import { fight } from '#fight/runtime/current'
import type { NetSyncEntity } from '#fight/runtime/entity/NetSyncEntity'
import { EntityType, SearchType } from '#fight/runtime/enums'
import { hGridToMeter, vGridToMeter } from '#fight/runtime/field/grid'
import { below } from '#fight/runtime/random'
import type { _FighterBase } from '../_FighterBase'
import { hittable } from '../shared/hittable'

/**
 * Coordinates on the field, except that getRandomXZCoorWhichIncludeTarget also returns grid
 * offsets in this shape.
 */
type Place = [x: number, z: number]

export function sphereDetectTargets(fighter: _FighterBase, sphere: SphereArea, layers = fighter.attackType): void {
  fighter.targets = hittable(fighter.type, layers, body => CollisionHelper.isSphereCollider(sphere, body))
}

export function cylinderDetectTargets(fighter: _FighterBase, area: CylinderArea, layers = fighter.attackType): void {
  fighter.targets = hittable(fighter.type, layers, body => CollisionHelper.isCylinderCollider(area, body))
}

// ── where an area skill reaches most ──

interface Search {
  /**
   * The smaller z for either side; only forward tells which end is ahead.
   */
  low: number // z, as the next
  high: number
  forward: 1 | -1
  /**
   * Not limited by the range: that bounds the centre of the circle, so somebody just beyond it can
   * still be hit.
   */
  candidates: _FighterBase[]
}

/**
 * The range is cut off at the ends of the field. From z 3 with range 5 it goes from -2 to 8, if
 * the field reaches that far.
 */
function searchAround(fighter: _FighterBase, range: number): Search {
  const { type, z, attackType } = fighter
  const isEnemy = type === EntityType.Enemy || type === EntityType.EnemyClone
  return {
    low: Math.max(fight.presentation.getAnchorPosTop(), z - range),
    high: Math.min(fight.presentation.getAnchorPosTopRevert(), z + range),
    forward: isEnemy ? 1 : -1,
    candidates: hittable(type, attackType),
  }
}

const farEnd = ({ low, high, forward }: Search) => (forward > 0 ? high : low)

/** From the own side of the field to the far one. */
function* rows({ low, high, forward }: Search): Generator<number> {
  // The far end itself is left out: with a step of 2, from 8 down to -2 come 8, 6, 4, 2 and 0. The
  // order matters, because the searches keep the first of equally good rows.
  const step = vGridToMeter(1)
  if (forward > 0) for (let z = low; z < high; z += step) yield z
  else for (let z = high; z > low; z -= step) yield z
}

/**
 * One collider shared by all searches and overwritten by each call of within. The hits are a new
 * array, so they may be kept; the disc may not.
 */
const disc = new ICollider()
function within(candidates: readonly _FighterBase[], x: number, z: number, radius: number): _FighterBase[] {
  disc.updateSphere(x, 0, z, radius)
  return candidates.filter(({ collider }) => CollisionHelper.isSphereCollider(disc, collider!))
}

/** Of all rows across the middle of the lane. */
export function getZCoorWhichIncludeMostTarget(fighter: _FighterBase, range: number, radius: number): number {
  const search = searchAround(fighter, range)
  let best: _FighterBase[] = []
  for (const z of rows(search)) {
    const hits = within(search.candidates, 0, z, radius)
    // Only more hits replace the best, so the row nearest to the own side wins a tie.
    if (hits.length > best.length) best = hits
    // Nothing can beat a row that hits everybody. Without candidates this stops at the first row,
    // and the far end is the answer.
    if (best.length === search.candidates.length) break
  }
  return best.length ? getCenterZInTargets(best) : farEnd(search)
}

/** Of all places around it. Where several in a row are as good, one of them. */
export function getXZCoorWhichIncludeMostTarget(
  fighter: _FighterBase,
  range: number,
  radius: number,
  xMode = SearchType.Center,
  zMode = SearchType.Center,
): Place {
  // Both of these ignore the range and the modes.
  if (fight.mode.idle) return getXZCoorWhichIncludeMostTargetAtHome(fighter)
  if (fight.mode.walked) return getXZCoorWhichIncludeMostTargetAtMigong(fighter, radius)
  const search = searchAround(fighter, range)
  const best = densest(fighter, search, range, radius)
  if (!best.length) return [fighter.x, farEnd(search)]
  return [acrossOf(best, xMode), alongOf(best, zMode, search.forward)]
}

/**
 * Returns the opponents hit from the best place. Equally good places are collected within one row
 * only; a later row has to hit more. If everybody is hit, the first such place is taken without a
 * draw.
 */
function densest(fighter: _FighterBase, search: Search, range: number, radius: number): _FighterBase[] {
  const { candidates } = search
  const left = Math.max(fight.presentation.getLeftAnchorPos(), fighter.x - range)
  const right = Math.min(fight.presentation.getRightAnchorPos(), fighter.x + range)
  const step = hGridToMeter(1)
  let most = 0
  let tied: _FighterBase[][] = []
  let bestRow = 0
  if (!candidates.length) return []
  for (const z of rows(search)) {
    const near = nearRow(candidates, z, radius)
    // The count for the row is an upper bound for its places, so a row that can't reach the best
    // so far, or has nobody near, is skipped before the costlier walk along x.
    if (near.length < Math.max(most, 1)) continue
    for (let x = left; x < right; x += step) {
      const hits = within(near, x, z, radius)
      // Say a row hits one from two places: both are kept. A later row with one hit is passed
      // over; one with two hits clears the list and starts it anew.
      if (!hits.length || hits.length < most || (hits.length === most && z !== bestRow)) continue
      if (hits.length > most) tied = []
      most = hits.length
      bestRow = z
      tied.push(hits)
      if (most === candidates.length) return hits
    }
  }
  // Each place adds its own entry, so a group hit from several places is in the draw several
  // times. The list is empty if no place reached anybody.
  return tied[below(tied.length)] ?? []
}

/** The others can't be reached from any place in it. */
function nearRow(candidates: readonly _FighterBase[], z: number, radius: number): _FighterBase[] {
  // May let too many through, but must not drop anybody the circle could touch, as densest tests
  // nobody else. With radius 2 and a shape of radius 0.5 and no larger half edge, the limit is 2.5
  // along z.
  return candidates.filter(({ collider }) =>
    collider!.colliders.some(shape => Math.abs(shape.z - z) < radius + Math.max(shape.radius, shape.edge / 2)),
  )
}

function acrossOf(targets: _FighterBase[], mode: SearchType): number {
  if (mode === SearchType.Center) return getCenterXInTargets(targets)
  if (mode === SearchType.Left) return getLeftInTargets(targets)
  // A mode of the other axis gives x 0, the middle of the lane.
  return mode === SearchType.Right ? getRightInTargets(targets) : 0
}

/** The top is ahead, whichever way that is. */
function alongOf(targets: _FighterBase[], mode: SearchType, forward: number): number {
  if (mode === SearchType.Center) return getCenterZInTargets(targets)
  if (mode !== SearchType.Top && mode !== SearchType.Bottom) return 0
  // The comparison with 0 binds first. For a group from z -7 to -5, the top is -7 when forward is
  // -1, and -5 when it is 1.
  return (mode === SearchType.Top) === forward < 0 ? getTopInTargets(targets) : getBottomInTargets(targets)
}

/** Whoever it may be. */
export function getXZCoorWhichIncludeMostTargetAtHome(fighter: _FighterBase): Place {
  const opponents = fight.getAllTargets(fighter.type)
  const one = opponents[below(opponents.length)]
  return one ? [one.x, one.z] : nowhere(fighter)
}

/** Cells of the maze are small: around one of them. */
export function getXZCoorWhichIncludeMostTargetAtMigong(fighter: _FighterBase, radius: number): Place {
  const candidates = hittable(fighter.type, fighter.attackType)
  let best: _FighterBase[] = []
  // Circles are tried around all opponents, but only those that can be hit count. If there are
  // none of these, any opponent will do.
  for (const { x, z } of fight.getAllTargets(fighter.type)) {
    const hits = within(candidates, x, z, radius)
    if (hits.length > best.length) best = hits
  }
  return best.length ? centre(best) : getXZCoorWhichIncludeMostTargetAtHome(fighter)
}

export function getXZCenterCoorWhichIncludeMostTargetAtMigong(fighter: _FighterBase): Place {
  const opponents = fight.getAllTargets(fighter.type)
  return opponents.length ? centre(opponents) : nowhere(fighter)
}

/**
 * The infinite range is cut to the field, so this is the field's far end at the fighter's own x.
 */
const nowhere = (fighter: _FighterBase): Place => [fighter.x, farEnd(searchAround(fighter, Number.POSITIVE_INFINITY))]

/**
 * Any cell ahead from which a circle would touch somebody: its offset in horizontal grid units, or that opponent's place.
 */
export function getRandomXZCoorWhichIncludeTarget(
  fighter: _FighterBase,
  n: number,
  radius: number,
  wantTargetPos = false,
): Place | null {
  const candidates = hittable(fighter.type, fighter.attackType)
  if (!candidates.length) return null
  // For n = 6 these are 12 columns of 13 cells, 156 in all, with dx from -6 to 5 and dz from -12
  // to 0. Cell 109 is column 8, row 5, so the offset is [2, -7].
  const depth = 2 * n + 1
  const cells = Array.from({ length: 2 * n * depth }, (_, i) => i)
  // shuffles only as far as it looks
  for (let left = cells.length; left > 0; left--) {
    const at = below(left)
    const cell = cells[at]!
    // The last cell not yet drawn takes the place of the drawn one. No cell comes twice, so null
    // means that all were tried.
    cells[at] = cells[left - 1]!
    const dx = Math.floor(cell / depth) - n
    const dz = (cell % depth) - 2 * n
    const [hit] = within(candidates, fighter.x + hGridToMeter(dx), fighter.z + hGridToMeter(dz), radius)
    if (hit) return wantTargetPos ? [hit.x, hit.z] : [dx, dz]
  }
  return null
}

// ── numbers of a list ──

const mean = (values: number[]) => values.reduce((sum, value) => sum + value, 0) / (values.length || 1)
/**
 * An empty list gives [0, 0], because mean then divides by 1. Callers that need to tell this from
 * a real place check the length first.
 */
const centre = (targets: readonly NetSyncEntity[]): Place => [mean(targets.map(t => t.x)), mean(targets.map(t => t.z))]

export const getCenterXInTargets = (targets: readonly NetSyncEntity[]): number => centre(targets)[0]
export const getCenterZInTargets = (targets: readonly NetSyncEntity[]): number => centre(targets)[1]

/**
 * What an empty list yields: this for left and top, its negative for right and bottom, instead of
 * an infinity.
 */
const NONE = Number.MAX_SAFE_INTEGER
export const getLeftInTargets = (targets: readonly NetSyncEntity[]): number => Math.min(NONE, ...targets.map(t => t.x))
export const getRightInTargets = (targets: readonly NetSyncEntity[]): number =>
  Math.max(-NONE, ...targets.map(t => t.x))
/**
 * The smallest z, whichever way the fighter looks; alongOf swaps top and bottom where needed.
 */
export const getTopInTargets = (targets: readonly NetSyncEntity[]): number => Math.min(NONE, ...targets.map(t => t.z))
export const getBottomInTargets = (targets: readonly NetSyncEntity[]): number =>
  Math.max(-NONE, ...targets.map(t => t.z))
