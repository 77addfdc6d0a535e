import type { Vec3 } from '#engine'
import { kv } from '#framework/kv'

/** Corners of the ground that a beam or breath covers ahead of `from`: `width` metres wide there, `end` at its end. */
export function stripAhead(from: Vec3, heading: number, length: number, width: number, end = width): Vec3[] {
  const corners = [
    [-width / 2, 0],
    [width / 2, 0],
    [end / 2, length],
    [-end / 2, length],
  ] as const
  return corners.map(([x, z]) => kv.util.localToWorldByAngle({ x, y: 0, z }, heading, from))
}
