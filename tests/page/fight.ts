import { Camera, Node, scene, screen } from '#engine'

/** Stands the node on the battlefield's ground, seen as in a fight. */
export function underFightCamera(node: Node): void {
  const stand = new Node('Camera')
  stand.setPos(0, 150, 131.650158)
  stand.parent = scene
  const main = new Node('MainCamera')
  main.rotX = -45
  main.add(Camera).height = (13 * screen.h) / 1334
  main.parent = stand
  const area = new Node('FightArea')
  area.setPos(0, 0, -18.349842)
  area.parent = scene
  node.parent = area
}
