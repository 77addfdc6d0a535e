import { type Node, stopTweens, tween } from '#engine'

const SWING = 0.15 // seconds

/**
 * A card that waits for a decision sways until it is told to rest.
 *
 *   shake(this.node, true)
 */
export function shake(node: Node, on: boolean, degrees = 2): void {
  stopTweens(node)
  node.angle = 0
  if (on) tween(node).to(SWING, { angle: degrees }).to(SWING, { angle: -degrees }).loop().start()
}
