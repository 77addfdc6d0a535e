import type { Vec3 } from '#engine'

// Three angles meet in a fight, all in degrees:
//
//   heading   0 along +z, 90 along +x. `angle` of every entity, the yaw of fighters' visuals, pushes.
//   aim       The rotation of what flies or beams: it looks along its own −z, so its yaw is the heading + 180.
//             `kv.util.lookAtPos` answers one, `dir` of a shot is one; a volley fans out by adding to the yaw.
//   bearing   0 along +x, 90 along +z. Orbits, meteors and jumps.
//
// Whoever has one and needs another converts it here.

const RADIANS = Math.PI / 180
type Place = Pick<Vec3, 'x' | 'z'>

/** 0 when both are the same place. */
export function headingTo(from: Place, to: Place): number {
  const heading = Math.atan2(to.x - from.x, to.z - from.z) / RADIANS
  return heading < 0 ? heading + 360 : heading
}

/** A point of the ground. */
export function ahead(from: Place, heading: number, distance: number): Vec3 {
  const angle = heading * RADIANS
  return { x: from.x + distance * Math.sin(angle), y: 0, z: from.z + distance * Math.cos(angle) }
}

/** How far two headings lie apart, 0 to 180. */
export function between(a: number, b: number): number {
  const apart = Math.abs(a - b) % 360
  return Math.min(apart, 360 - apart)
}

export const aimOfHeading = (heading: number): Vec3 => ({ x: 0, y: heading + 180, z: 0 })
export const headingOfBearing = (bearing: number): number => (((90 - bearing) % 360) + 360) % 360
