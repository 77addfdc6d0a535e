import type { Vec3 } from '#engine'
import { kv } from '#framework/kv'
import { gb } from '#game/gb'
import { ahead } from '../angles'
import { fight } from '../current'
import { EntityType, PosType } from '../enums'
import type { FightPresent } from './FightPresent'
import { gridX, gridZ, hGridToMeter } from './grid'

// Where everybody stands. The player's side walks towards smaller z and begins near the lower edge of the screen; the
// view says which points of the screen count.

/** x of each hero in a row, in grid units, by the size of the row. */
const slots = [[], [0], [-3, 3], [-6, 0, 6], [-9, -3, 3, 9]]

const WALK_IN = 12 // rows below the lower edge where the rearmost begin

/** Grid rows from the lord to a row of heroes. */
const gapToLord = (field: FightPresent, row: PosType, oneLine: boolean) =>
  oneLine ? field.singleLordGap : row === PosType.Front ? field.frontLordGap : field.backLordGap

export const getZGapToLord = (field: FightPresent, row: PosType, oneLine: boolean): number =>
  gapToLord(field, row, oneLine) * gridZ

export function getEnterPos(field: FightPresent, row: PosType, index: number, size: number, oneLine: boolean): Vec3 {
  const edge = field.getAnchorPos()
  const lordZ = edge - field.lordAnchorGap * gridZ
  if (row === PosType.Lord) return { x: 0, y: 0, z: lordZ }
  const z = lordZ - getZGapToLord(field, row, oneLine)
  const behind = (row === PosType.Front || oneLine ? edge - z : edge) + WALK_IN * gridZ
  field.introZ = Math.max(field.introZ, behind)
  return { x: slots[size]![index]! * gridX, y: 0, z }
}

/** Both sides of the arena, mirrored about the anchor. */
export function getEnterPosForArena(
  field: FightPresent,
  row: PosType,
  index: number,
  size: number,
  oneLine: boolean,
  opponent: boolean,
): Vec3 {
  const rows = oneLine ? 11 : row === PosType.Front ? 9 : 14
  const z = field.getAnchorPos() + (opponent ? -rows : rows) * gridZ
  return { x: slots[size]![index]! * gridX, y: 0, z }
}

/** How far the heroes walk off after a level, and how long. */
export function getOutroZ(field: FightPresent): void {
  field.outroZ = field.getAnchorPosTop()
  field.outroDistance = fight.getLordPos().z - field.outroZ
  fight.outroTime = field.outroDistance / hGridToMeter(gb.Database.fight_config.getOutroSpeed())
}

/** The same for the walk to someone who offers something. */
export function getEventZ(field: FightPresent): number {
  field.eventZ = field.getAnchorPosEvent() + hGridToMeter(7)
  const first = fight.getTopMostHero(EntityType.Player)
  field.eventDistance = first ? Math.max(0, first.z - field.eventZ) : 0
  fight.eventTime = field.eventDistance / hGridToMeter(gb.Database.fight_config.getEventSpeed())
  return field.eventZ
}

interface ChapterTab {
  getHeroAnchors(): Vec3[]
  getMonsterAnchors(): Vec3[]
}
/** The idle fight stands where the chapter tab leaves room. Its places on the interface are places on the screen. */
export function setHomeFightAnchors(field: FightPresent): void {
  if (field.homeHeroAnchors.length && field.homeMonsterAnchors.length) return
  const { pageChallenge } = kv.custom as { pageChallenge?: ChapterTab }
  field.homeHeroAnchors = pageChallenge!.getHeroAnchors().map(onGround)
  field.homeMonsterAnchors = pageChallenge!.getMonsterAnchors().map(onGround)
}

/** The point of the ground that is seen there. */
export const onGround = (point: Vec3): Vec3 => kv.util.screenToWorld(point, fight.camera.camera)

export function getBulletDir(heading: number, distance: number, origin: Vec3): Vec3 {
  return kv.util.lookAtPos(origin, { ...ahead(origin, heading, distance), y: 0.5 })
}
