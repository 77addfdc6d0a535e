import { Component, register } from './component.ts'
import type { Vec3 } from './matrix.ts'
import type { Node } from './node.ts'
import { screen } from './screen.ts'

/** Looks along its −z, without perspective. */
export class Camera extends Component {
  height = 13 // half of the height that it sees

  /** Where a point of the world shows; z tells how far before the camera it lies. */
  toScreen(p: Vec3, out: Vec3 = { x: 0, y: 0, z: 0 }): Vec3 {
    if (belowCanvas(this.node)) return Object.assign(out, p)
    const units = screen.h / 2 / this.height
    this.node.toLocal(p, out)
    out.x = screen.w / 2 + out.x * units
    out.y = screen.h / 2 + out.y * units
    out.z = -out.z
    return out
  }

  /** What lies under a point of the screen: all along this line. */
  ray(x: number, y: number): { from: Vec3; dir: Vec3 } {
    if (belowCanvas(this.node)) return { from: { x, y, z: 0 }, dir: { x: 0, y: 0, z: -1 } }
    const metres = (this.height * 2) / screen.h
    const from = this.node.toWorld({ x: (x - screen.w / 2) * metres, y: (y - screen.h / 2) * metres, z: 0 })
    const ahead = this.node.toWorld({ x: 0, y: 0, z: -1 })
    const eye = this.node.worldPos
    return { from, dir: { x: ahead.x - eye.x, y: ahead.y - eye.y, z: ahead.z - eye.z } }
  }
}
register({ Camera })

/** In the interface, world and screen are one. */
export function belowCanvas(node: Node): boolean {
  for (let up: Node | null = node; up; up = up.parent) if (up.get('Canvas')) return true
  return false
}
