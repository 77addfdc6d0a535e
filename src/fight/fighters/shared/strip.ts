import type { Vec3 } from '#engine'
import { kv } from '#framework/kv'

/** Corners of the ground ahead of a place that a beam or breath covers: so wide at its beginning and end, in metres. */
export function stripAhead(from: Vec3, heading: number, length: number, width: number, end = width): Vec3[] {
  const corners = [
    [-width / 2, 0],
    [width / 2, 0],
    [end / 2, length],
    [-end / 2, length],
  ] as const
  return corners.map(([x, z]) => kv.util.localToWorldByAngle({ x, y: 0, z }, heading, from))
}
