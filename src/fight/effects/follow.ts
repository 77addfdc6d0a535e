import type { Node, Vec3 } from '#engine'

const ORIGIN: Vec3 = { x: 0, y: 0, z: 0 }
const place: Vec3 = { x: 0, y: 0, z: 0 }

/** Keeps an effect on a node, or where an entity is when the node is gone. Without both it stays. */
export function follow(effect: Node, target: Node | null, entity: Vec3 | null, offset: Vec3): void {
  const from = target?.isValid ? target.toWorld(ORIGIN, place) : entity
  if (from) effect.setPos(from.x + offset.x, from.y + offset.y, from.z + offset.z)
}

/** Where nobody sees a node that waits for its pool. */
export function moveOutside(node: Node): void {
  if (node.isValid) node.setPos(-10000, -10000, -10000)
}
