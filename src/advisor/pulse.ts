import { type Node, Particles, stopTweens, tween } from '#engine'

const HALF = 0.25 // seconds to full size, and back
const HOLD = 0.1

/** Something new swells for a moment. */
export function pulse(node: Node, size: number, { half = HALF, hold = HOLD, wait = 0, atTop = () => {} } = {}): void {
  stopTweens(node)
  node.scale = 1
  tween(node).wait(wait).to(half, { scale: size }).call(atTop).wait(hold).to(half, { scale: 1 }).start()
}

/** Each particle system below plays once. */
export function sparkle(effect: Node): void {
  for (const particles of effect.all(Particles)) particles.play()
}
