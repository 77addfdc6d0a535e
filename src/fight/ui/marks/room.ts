import { screen } from '#engine'

/** The piece of the screen that a text fills, in units around its middle. */
export interface Room {
  x: number
  y: number
  halfWidth: number
  halfHeight: number
}

const taken: Room[] = []

/** Where a text looks for a free place, in its own widths and heights: beside where it would like to be, then beyond. */
const steps = [0, 1, 2, 3, 4].flatMap(far => [0, 1, -1, 2, -2].map(aside => [aside, far] as const))

/** Moves a text off the others and off the screen's edge. When all is full it stays where it is. */
export function takeRoom(room: Room, direction: 1 | -1): void {
  const { x, y, halfWidth, halfHeight } = room
  for (const [aside, far] of steps) {
    room.x = x + 2 * aside * halfWidth
    room.y = y + 2 * far * halfHeight * direction
    if (isFree(room)) break
    room.x = x
    room.y = y
  }
  taken.push(room)
}

export function leaveRoom(room: Room): void {
  const place = taken.indexOf(room)
  if (place >= 0) taken.splice(place, 1)
}

function isFree({ x, y, halfWidth, halfHeight }: Room): boolean {
  if (Math.abs(x) + halfWidth > screen.w / 2) return false
  for (const other of taken)
    if (Math.abs(x - other.x) < halfWidth + other.halfWidth && Math.abs(y - other.y) < halfHeight + other.halfHeight)
      return false
  return true
}
