import type { Place } from './place.ts'

export interface Vec3 {
  x: number
  y: number
  z: number
}
export interface Rect {
  x: number
  y: number
  w: number
  h: number
}

const RADIANS = Math.PI / 180
const NOWHERE = new Float64Array([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1])
const axes = new Float64Array(12)

/** A node's place, turn and scale in the world: 4 × 4 numbers, column by column, kept until something above it changes. */
export function worldMatrix(node: Place): Float64Array {
  if (node._stale) renew(node)
  return node._world!
}

/** All below a stale node are stale too, so the walk ends at the first one that is. */
export function spoil(node: Place): void {
  if (node._stale) return
  node._stale = true
  for (const child of node._children) spoil(child)
}

function renew(node: Place): void {
  const up = node._parent ? worldMatrix(node._parent) : NOWHERE
  const m = (node._world ??= new Float64Array(16))
  node._stale = false
  node.moves++
  turnAxes(axes, node._rotX, node._rotY, node._rotZ)
  const { _scaleX: sx, _scaleY: sy, _scaleZ: sz, _x: x, _y: y, _z: z } = node
  for (let row = 0; row < 3; row++) {
    const u = up[row]!
    const v = up[row + 4]!
    const w = up[row + 8]!
    m[row] = (u * axes[0]! + v * axes[1]! + w * axes[2]!) * sx
    m[row + 4] = (u * axes[4]! + v * axes[5]! + w * axes[6]!) * sy
    m[row + 8] = (u * axes[8]! + v * axes[9]! + w * axes[10]!) * sz
    m[row + 12] = u * x + v * y + w * z + up[row + 12]!
  }
  m[15] = 1
}

/** The three axes after a turn, each in four places: yaw is outermost, then pitch, then roll. */
export function turnAxes(out: Float64Array, rotX: number, rotY: number, rotZ: number): Float64Array {
  let ax = 1
  let ay = 0
  let az = 0
  let bx = 0
  let by = 1
  let bz = 0
  let cx = 0
  let cy = 0
  let cz = 1
  if (rotZ !== 0) {
    const angle = rotZ * RADIANS
    ax = by = Math.cos(angle)
    ay = Math.sin(angle)
    bx = -ay
  }
  if (rotX !== 0) {
    const angle = rotX * RADIANS
    const cos = Math.cos(angle)
    const sin = Math.sin(angle)
    az = ay * sin
    ay *= cos
    bz = by * sin
    by *= cos
    cy = -sin
    cz = cos
  }
  if (rotY !== 0) {
    const angle = rotY * RADIANS
    const cos = Math.cos(angle)
    const sin = Math.sin(angle)
    const wasA = ax
    const wasB = bx
    ax = wasA * cos + az * sin
    az = az * cos - wasA * sin
    bx = wasB * cos + bz * sin
    bz = bz * cos - wasB * sin
    cx = cz * sin
    cz *= cos
  }
  out[0] = ax
  out[1] = ay
  out[2] = az
  out[4] = bx
  out[5] = by
  out[6] = bz
  out[8] = cx
  out[9] = cy
  out[10] = cz
  return out
}

export function toWorld(node: Place, { x, y, z }: Vec3, out: Vec3): Vec3 {
  const m = worldMatrix(node)
  out.x = m[0]! * x + m[4]! * y + m[8]! * z + m[12]!
  out.y = m[1]! * x + m[5]! * y + m[9]! * z + m[13]!
  out.z = m[2]! * x + m[6]! * y + m[10]! * z + m[14]!
  return out
}

/** Gives the origin when the node is squeezed to nothing: such numbers end up in other nodes' places. */
export function toLocal(node: Place, p: Vec3, out: Vec3): Vec3 {
  const m = worldMatrix(node)
  const x = p.x - m[12]!
  const y = p.y - m[13]!
  const z = p.z - m[14]!
  const [ax, ay, az] = [m[0]!, m[1]!, m[2]!]
  const [bx, by, bz] = [m[4]!, m[5]!, m[6]!]
  const [cx, cy, cz] = [m[8]!, m[9]!, m[10]!]
  // b × c, c × a and a × b, divided by the volume that the axes span
  const ux = by * cz - bz * cy
  const uy = bz * cx - bx * cz
  const uz = bx * cy - by * cx
  const volume = ax * ux + ay * uy + az * uz
  const k = volume ? 1 / volume : 0
  out.x = k * (x * ux + y * uy + z * uz)
  out.y = k * (x * (cy * az - cz * ay) + y * (cz * ax - cx * az) + z * (cx * ay - cy * ax))
  out.z = k * (x * (ay * bz - az * by) + y * (az * bx - ax * bz) + z * (ax * by - ay * bx))
  return out
}

/** The turn that a node has in the world. */
export function worldTurn(node: Place): Vec3 {
  const m = worldMatrix(node)
  const [a, b, c] = [0, 4, 8].map(i => 1 / (Math.hypot(m[i]!, m[i + 1]!, m[i + 2]!) || 1)) as [number, number, number]
  return angles(m[0]! * a, m[1]! * a, m[2]! * a, m[5]! * b, m[8]! * c, m[9]! * c, m[10]! * c)
}

/** The turn that a node below `parent` needs to have `turn` in the world. */
export function localTurn(parent: Place, turn: Vec3): Vec3 {
  const up = worldMatrix(parent)
  const want = new Float64Array(16)
  turnAxes(want, turn.x, turn.y, turn.z)
  // the parent's axes without their lengths: their transpose is their inverse
  const local = (axis: number, column: number) => {
    const length = Math.hypot(up[axis]!, up[axis + 1]!, up[axis + 2]!) || 1
    return (up[axis]! * want[column]! + up[axis + 1]! * want[column + 1]! + up[axis + 2]! * want[column + 2]!) / length
  }
  return angles(local(0, 0), local(4, 0), local(8, 0), local(4, 4), local(0, 8), local(4, 8), local(8, 8))
}

/** Degrees out of turned axes: a whole, the middle of b, c whole. */
function angles(ax: number, ay: number, az: number, by: number, cx: number, cy: number, cz: number): Vec3 {
  // looking straight up or down, yaw and roll are one turn
  const upright = Math.abs(cy) > 0.9999999
  return {
    x: Math.asin(Math.max(-1, Math.min(1, -cy))) / RADIANS,
    y: (upright ? Math.atan2(-az, ax) : Math.atan2(cx, cz)) / RADIANS,
    z: upright ? 0 : Math.atan2(ay, by) / RADIANS,
  }
}
