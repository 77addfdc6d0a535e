import type { Node } from '#engine'

/** A node as plain numbers, for tweens that may outlive it: reads give 0 then, and writes do nothing. */
export class Noder {
  private constructor(readonly node: Node) {}

  static create(node: Node): Noder {
    return new Noder(node)
  }
}
