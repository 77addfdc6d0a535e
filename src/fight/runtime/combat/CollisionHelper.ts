import type { Vec3 } from '#engine'
import { type Collider, ColliderType, type CylinderArea, type ICollider, type SphereArea } from './collision'

type Point = Pick<Vec3, 'x' | 'z'>

/** Who touches whom. Heights count only when asked for; those who just touch at the rim do not meet. */
export const CollisionHelper = {
  isSphereSphere(a: SphereArea, b: SphereArea, ignoreHeight = true): boolean {
    const up = ignoreHeight ? 0 : a.y - b.y
    const reach = a.radius + b.radius
    return apart(a, b) + up * up < reach * reach
  },
  isSphereCylinder(sphere: SphereArea, cylinder: CylinderArea, ignoreHeight = true): boolean {
    return (
      CollisionHelper.isSphereSphere(sphere, cylinder) &&
      (ignoreHeight ||
        overlap(sphere.y - sphere.radius, sphere.y + sphere.radius, cylinder.y, cylinder.y + cylinder.height))
    )
  },
  isCylinderCylinder(a: CylinderArea, b: CylinderArea, ignoreHeight = true): boolean {
    return CollisionHelper.isSphereSphere(a, b) && (ignoreHeight || overlap(a.y, a.y + a.height, b.y, b.y + b.height))
  },

  /** What skills ask most. */
  isSphereCollider(sphere: SphereArea, { colliders }: Collider, ignoreHeight = true): boolean {
    for (let i = 0; i < colliders.length; i++) if (sphereMeets(sphere, colliders[i]!, ignoreHeight)) return true
    return false
  },
  isCylinderCollider(cylinder: CylinderArea, { colliders }: Collider, ignoreHeight = true): boolean {
    for (let i = 0; i < colliders.length; i++) if (cylinderMeets(cylinder, colliders[i]!, ignoreHeight)) return true
    return false
  },
  isColliderCollider(a: Collider, b: Collider, ignoreHeight = true): boolean {
    return a.colliders.some(shape => {
      if (shape.type === ColliderType.Cylinder) return CollisionHelper.isCylinderCollider(shape, b, ignoreHeight)
      if (shape.type === ColliderType.Box) return b.colliders.some(other => boxMeets(shape, other, ignoreHeight))
      return CollisionHelper.isSphereCollider(shape, b, ignoreHeight)
    })
  },

  /** On the ground. A corner on the point's own line counts for one of its two edges. */
  pointInPolygon(polygon: readonly Point[], { x, z }: Point): boolean {
    let inside = false
    for (let i = 0, j = polygon.length - 1; i < polygon.length; j = i++) {
      const a = polygon[i]!
      const b = polygon[j]!
      if (a.z > z !== b.z > z && x < ((b.x - a.x) * (z - a.z)) / (b.z - a.z) + a.x) inside = !inside
    }
    return inside
  },
  /** From a point to the nearest place between two others, on the ground. */
  pointLineDistance(point: Point, a: Point, b: Point): number {
    return Math.sqrt(toLine(point.x, point.z, a, b))
  },
  /** A flat outline, or with heights a slab between these two, against any shape of the collider. */
  isPolygonCollider(
    polygon: readonly Point[],
    { colliders }: Collider,
    lowest: number,
    highest: number,
    ignoreHeight = true,
  ): boolean {
    for (let i = 0; i < colliders.length; i++) {
      const shape = colliders[i]!
      if (polygonMeets(polygon, shape) && (ignoreHeight || spans(shape, lowest, highest))) return true
    }
    return false
  },
  /** Whether a projectile passed through the collider on its way between two turns. */
  rayCast(from: Vec3, to: Vec3, halfWidth: number, collider: Collider, ignoreHeight = true): boolean {
    corner(0, from.x - halfWidth, from.z)
    corner(1, from.x + halfWidth, from.z)
    corner(2, to.x + halfWidth, to.z)
    corner(3, to.x - halfWidth, to.z)
    const low = ignoreHeight ? 0 : Math.min(from.y, to.y)
    const high = ignoreHeight ? 0 : Math.max(from.y, to.y)
    return CollisionHelper.isPolygonCollider(path, collider, low, high, ignoreHeight)
  },
}

const path = [0, 1, 2, 3].map(() => ({ x: 0, z: 0 }))
function corner(i: number, x: number, z: number): void {
  path[i]!.x = x
  path[i]!.z = z
}

/** Square of the way between two on the ground. */
function apart(a: Point, b: Point): number {
  const x = a.x - b.x
  const z = a.z - b.z
  return x * x + z * z
}

/** Square of the way from (x, z) to the nearest place between a and b. */
function toLine(x: number, z: number, a: Point, b: Point): number {
  const dx = b.x - a.x
  const dz = b.z - a.z
  const length = dx * dx + dz * dz
  const along = length && Math.min(1, Math.max(0, ((x - a.x) * dx + (z - a.z) * dz) / length))
  const restX = a.x + along * dx - x
  const restZ = a.z + along * dz - z
  return restX * restX + restZ * restZ
}

const overlap = (low: number, high: number, bottom: number, top: number) => bottom <= high && low <= top

/** Whether the shape is as high as any of these heights. */
function spans(shape: ICollider, low: number, high: number): boolean {
  if (shape.type === ColliderType.Cylinder) return overlap(low, high, shape.y, shape.y + shape.height)
  const half = shape.type === ColliderType.Box ? shape.edge / 2 : shape.radius
  return overlap(low, high, shape.y - half, shape.y + half)
}

function sphereMeets(sphere: SphereArea, shape: ICollider, ignoreHeight: boolean): boolean {
  if (shape.type === ColliderType.Shpere) return CollisionHelper.isSphereSphere(sphere, shape, ignoreHeight)
  if (shape.type === ColliderType.Cylinder) return CollisionHelper.isSphereCylinder(sphere, shape, ignoreHeight)
  const { y, radius } = sphere
  return discMeetsBox(sphere, shape) && (ignoreHeight || spans(shape, y - radius, y + radius))
}

function cylinderMeets(cylinder: CylinderArea, shape: ICollider, ignoreHeight: boolean): boolean {
  if (shape.type === ColliderType.Shpere) return CollisionHelper.isSphereCylinder(shape, cylinder, ignoreHeight)
  if (shape.type === ColliderType.Cylinder) return CollisionHelper.isCylinderCylinder(cylinder, shape, ignoreHeight)
  const { y, height } = cylinder
  return discMeetsBox(cylinder, shape) && (ignoreHeight || spans(shape, y, y + height))
}

function boxMeets(box: ICollider, shape: ICollider, ignoreHeight: boolean): boolean {
  if (shape.type === ColliderType.Shpere) return sphereMeets(shape, box, ignoreHeight)
  if (shape.type === ColliderType.Cylinder) return cylinderMeets(shape, box, ignoreHeight)
  const reach = (box.edge + shape.edge) / 2
  if (Math.abs(box.x - shape.x) >= reach || Math.abs(box.z - shape.z) >= reach) return false
  return ignoreHeight || Math.abs(box.y - shape.y) <= reach
}

/** Boxes stand square to the field. */
function discMeetsBox({ x, z, radius }: SphereArea, box: ICollider): boolean {
  const half = box.edge / 2
  const restX = Math.max(0, Math.abs(x - box.x) - half)
  const restZ = Math.max(0, Math.abs(z - box.z) - half)
  return restX * restX + restZ * restZ < radius * radius
}

function polygonMeets(polygon: readonly Point[], shape: ICollider): boolean {
  if (CollisionHelper.pointInPolygon(polygon, shape)) return true
  for (let i = 0, j = polygon.length - 1; i < polygon.length; j = i++) {
    const a = polygon[j]!
    const b = polygon[i]!
    if (shape.type === ColliderType.Box) {
      if (lineMeetsBox(a, b, shape)) return true
    } else if (toLine(shape.x, shape.z, a, b) < shape.radius * shape.radius) return true
  }
  return false
}

/** Cuts the line off at the box's four sides and looks whether something is left. */
function lineMeetsBox(a: Point, b: Point, box: ICollider): boolean {
  const half = box.edge / 2
  let from = 0
  let to = 1
  for (const axis of ['x', 'z'] as const) {
    const start = a[axis] - box[axis]
    const way = b[axis] - a[axis]
    if (way === 0) {
      if (Math.abs(start) >= half) return false
      continue
    }
    const side = half * Math.sign(way)
    from = Math.max(from, (-side - start) / way)
    to = Math.min(to, (side - start) / way)
  }
  return from < to
}
