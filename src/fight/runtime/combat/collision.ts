import type { Vec3 } from '#engine'
import type { ColliderEntry } from '../types'

export enum ColliderType {
  None = 0,
  Shpere = 1, // spelt so everywhere
  Cylinder = 2,
  Box = 3,
}

/** A ball to search in. */
export interface SphereArea {
  x: number
  y: number
  z: number
  radius: number
}

/** An upright cylinder to search in; it stands on its place. */
export interface CylinderArea extends SphereArea {
  height: number
}

/** One solid form in the fight, metres. `y` is the centre of a sphere or box, the bottom of a cylinder. */
export class ICollider implements CylinderArea {
  x = 0
  y = 0
  z = 0
  radius = 0
  height = 0
  edge = 0
  constructor(readonly type = ColliderType.None) {}

  updateSphere(x: number, y: number, z: number, radius: number): void {
    this.x = x
    this.y = y
    this.z = z
    this.radius = radius
  }
  updateCylinder(x: number, y: number, z: number, radius: number, height: number): void {
    this.updateSphere(x, y, z, radius)
    this.height = height
  }
  updateBox(x: number, y: number, z: number, halfEdge: number): void {
    this.x = x
    this.y = y
    this.z = z
    this.edge = 2 * halfEdge
  }
}

export class ISphere extends ICollider {
  constructor(x = 0, y = 0, z = 0, radius = 0) {
    super(ColliderType.Shpere)
    this.updateSphere(x, y, z, radius)
  }
}

export class ICylinder extends ICollider {
  constructor(x = 0, y = 0, z = 0, radius = 0, height = 0) {
    super(ColliderType.Cylinder)
    this.updateCylinder(x, y, z, radius, height)
  }
}

export class IBox extends ICollider {
  constructor(x = 0, y = 0, z = 0, halfEdge = 0) {
    super(ColliderType.Box)
    this.updateBox(x, y, z, halfEdge)
  }
}

const shapes = { Sphere: ISphere, Cylinder: ICylinder, Box: IBox }

/** The shapes of a model, moved and scaled with their entity. */
export class Collider {
  readonly colliders: ICollider[]

  constructor(
    pos: Vec3,
    scale: number,
    private readonly entries: readonly ColliderEntry[],
  ) {
    this.colliders = entries.map(({ type }) => new shapes[type]())
    this.update(pos, scale)
  }

  /** After each move. An entry's place is the lowest point of its shape. */
  update(pos: Vec3, scale: number): void {
    for (let i = 0; i < this.entries.length; i++) {
      const entry = this.entries[i]!
      const shape = this.colliders[i]!
      const x = pos.x + entry.pos.x * scale
      const y = pos.y + entry.pos.y * scale
      const z = pos.z + entry.pos.z * scale
      const radius = entry.raidus * scale
      if (shape.type === ColliderType.Cylinder) shape.updateCylinder(x, y, z, radius, (entry.height ?? 0) * scale)
      else if (shape.type === ColliderType.Box) shape.updateBox(x, y + radius, z, radius)
      else shape.updateSphere(x, y + radius, z, radius)
    }
  }

  /** A ball around the place of what flies. */
  static getBulletColliderConfig(radius: number): ColliderEntry[] {
    return [{ name: 'Sphere', type: 'Sphere', raidus: radius, height: 2 * radius, pos: { x: 0, y: -radius, z: 0 } }]
  }
  static getCylinderColliderConfig(radius: number, height: number): ColliderEntry[] {
    return [{ name: 'Cylinder', type: 'Cylinder', raidus: radius, height, pos: { x: 0, y: 0, z: 0 } }]
  }
}
