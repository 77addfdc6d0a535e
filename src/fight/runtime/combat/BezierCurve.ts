import type { Vec3 } from '#engine'

/** The way of what is lobbed: from one point to another, drawn towards a third. */
export class BezierCurve {
  constructor(
    public fromPos: Vec3,
    public ctrlPos: Vec3,
    public toPos: Vec3,
  ) {}

  /** `t` from 0 to 1. Flights give the point that is to hold the answer. */
  getPos(t: number, out: Vec3 = { x: 0, y: 0, z: 0 }): Vec3 {
    const a = (1 - t) * (1 - t)
    const b = 2 * t * (1 - t)
    const c = t * t
    out.x = a * this.fromPos.x + b * this.ctrlPos.x + c * this.toPos.x
    out.y = a * this.fromPos.y + b * this.ctrlPos.y + c * this.toPos.y
    out.z = a * this.fromPos.z + b * this.ctrlPos.z + c * this.toPos.z
    return out
  }
}
