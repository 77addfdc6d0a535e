import type { Camera, Node, Vec3 } from '#engine'

// Rotations are degrees in the scene's order: roll first, then pitch, yaw last. Where there is an `out`, it takes the
// result in place of a new object, and may be the given point: fights ask for places all the time.

const RADIANS = Math.PI / 180
const ORIGIN: Vec3 = { x: 0, y: 0, z: 0 }
const ONE: Vec3 = { x: 1, y: 1, z: 1 }

export function distance3D(a: Vec3, b: Vec3): number {
  return Math.hypot(a.x - b.x, a.y - b.y, a.z - b.z)
}

export function localToWorld(
  point: Vec3,
  rot: Vec3 = ORIGIN,
  pos: Vec3 = ORIGIN,
  scale: Vec3 = ONE,
  out: Vec3 = { x: 0, y: 0, z: 0 },
): Vec3 {
  const sinX = Math.sin(rot.x * RADIANS)
  const cosX = Math.cos(rot.x * RADIANS)
  const sinZ = Math.sin(rot.z * RADIANS)
  const cosZ = Math.cos(rot.z * RADIANS)
  const x = point.x * scale.x
  const y = point.y * scale.y
  const z = point.z * scale.z
  const rolled = x * sinZ + y * cosZ
  out.x = x * cosZ - y * sinZ
  out.y = rolled * cosX - z * sinX
  out.z = rolled * sinX + z * cosX
  return localToWorldByAngle(out, rot.y, pos, ONE, out)
}

/** Turned about the vertical axis alone. */
export function localToWorldByAngle(
  point: Vec3,
  yaw: number,
  pos: Vec3 = ORIGIN,
  scale: Vec3 = ONE,
  out: Vec3 = { x: 0, y: 0, z: 0 },
): Vec3 {
  const sin = Math.sin(yaw * RADIANS)
  const cos = Math.cos(yaw * RADIANS)
  const x = point.x * scale.x
  const z = point.z * scale.z
  out.x = pos.x + x * cos + z * sin
  out.y = pos.y + point.y * scale.y
  out.z = pos.z + z * cos - x * sin
  return out
}

/** Where the node has a point of its parent. */
export function worldToLocal(point: Vec3, node: Node): Vec3 {
  return node.toLocal(node.parent ? node.parent.toWorld(point) : point)
}

/** The rotation with which something standing at `from` has `to` behind its +z, so that its −z leads there. */
export function lookAtPos(from: Vec3, to: Vec3, roll = 0, out: Vec3 = { x: 0, y: 0, z: 0 }): Vec3 {
  const x = from.x - to.x
  const y = from.y - to.y
  const z = from.z - to.z
  out.x = -Math.atan2(y, Math.hypot(x, z)) / RADIANS
  out.y = Math.atan2(x, z) / RADIANS
  out.z = roll
  return out
}

/** The point of the ground that is seen there. */
export function screenToWorld(point: { x: number; y: number }, camera: Camera): Vec3 {
  const { from, dir } = camera.ray(point.x, point.y)
  const far = -from.y / dir.y
  return { x: from.x + far * dir.x, y: 0, z: from.z + far * dir.z }
}

export function pos3DTo2D(world: Vec3, camera: Camera, uiNode: Node, out?: Vec3): Vec3 {
  const screen = camera.toScreen(world, out)
  return uiNode.toLocal(screen, screen)
}

export function objectTo2D(node: Node, camera: Camera, uiNode: Node): Vec3 {
  return pos3DTo2D(node.worldPos, camera, uiNode)
}

/** Where the interface has the same point: its world positions are those of the screen. */
export function pos3DTo2DByCamera(world: Vec3, camera: Camera): Vec3 {
  return camera.toScreen(world)
}
