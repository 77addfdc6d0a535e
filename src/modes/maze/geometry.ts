// Where things stand on the map of the maze, in design units with y upwards. It knows no screen.
import type { Vec3 } from '#engine'

export const CELL_WIDTH = 242
export const CELL_HEIGHT = 334 // its picture reaches into the next row
export const ROW_HEIGHT = 172
const SLOT_SPAN = 240

/** Middle of a cell. Rows are centred, so a row of 3 lies half a cell beside one of 4. */
export const cellX = (cap: number, col: number): number => CELL_WIDTH * (col - (cap - 1) / 2)

/** Middles of n equal parts. */
export const divideCenters = (span: number, n: number): number[] =>
  Array.from({ length: n }, (_, i) => (span * (i + 0.5)) / n - span / 2)

/** n places beside each other, from the middle of their cell. */
export const slots = (n: number, y: number): Vec3[] => divideCenters(SLOT_SPAN, n).map(x => ({ x, y, z: 0 }))

export interface Placed {
  isFront: boolean
  pos?: readonly [x: number, y: number, ...rest: unknown[]] // where a monster was left; it takes no slot
}

/** Both rows of a side; who fills only one of them stands in the middle. */
export interface Ranks {
  front: number
  back: number
  middle: number
}

/** One place for each unit, the dead ones included: the others stay where they are. */
export function placeUnits(units: readonly Placed[], { x, y }: Vec3, ranks: Ranks): Vec3[] {
  const inFront = units.filter(unit => unit.isFront).length
  const inBack = units.length - inFront
  const isOneRow = !inFront || !inBack
  const front = slots(inFront, isOneRow ? ranks.middle : ranks.front)
  const back = slots(inBack, isOneRow ? ranks.middle : ranks.back)
  return units.map(({ isFront, pos }) => {
    if (pos) return { x: pos[0], y: pos[1], z: 0 }
    const slot = (isFront ? front : back).shift()!
    return { x: x + slot.x, y: y + slot.y, z: 0 }
  })
}

/** Where a line of sight meets the ground. */
export function onGround({ from, dir }: { from: Vec3; dir: Vec3 }): Vec3 {
  const t = -from.y / dir.y
  return { x: from.x + t * dir.x, y: 0, z: from.z + t * dir.z }
}
