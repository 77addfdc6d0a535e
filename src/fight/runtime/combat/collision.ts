import type { Vec3 } from '#engine'
import type { ColliderEntry } from '../types'

/** The shapes of a model, moved and scaled with their entity. */
export class Collider {
  constructor(
    public pos: Vec3,
    public scale: number,
    public entries: ColliderEntry[],
  ) {}
}

/** A ball to search in. */
export interface SphereArea {
  x: number
  y: number
  z: number
  radius: number
}

/** An upright cylinder to search in. */
export interface CylinderArea extends SphereArea {
  height: number
}
