import { Animation, Canvas, Mesh, type Node } from '#engine'
import { worldMatrix } from '../engine/matrix'
import { type Part, parts } from '../engine/pose'
import { type Affine, affine, fromWorld, invert, multiply } from './affine'
import type { Drawn } from './drawn'
import type { Poses } from './poses'

/** Something in three dimensions, and where it is drawn: in the world, on a part of a figure, or among widgets. */
export class Standing {
  readonly place = affine() // in the space that it is drawn in
  carrier: Drawn | null = null // the figure that it hangs on
  part = -1 // of that figure
  inInterface = false
  top: Mesh | null = null // there: the outermost mesh, whose picture it belongs to
  private stoodAt = -1 // how often its node had moved by then

  constructor(readonly node: Node) {}

  /** Looks who carries it. */
  relate(): void {
    const own = this.node.get(Mesh)
    let part = own?.part ?? ''
    let outermost = own
    this.carrier = this.top = null
    this.part = -1
    this.inInterface = false
    this.unsettle()
    for (let up = this.node.parent; up; up = up.parent) {
      const mesh = up.get(Mesh)
      if (mesh) {
        outermost = mesh
        if (!this.carrier && up.get(Animation)) {
          this.carrier = mesh._view as Drawn | null
          if (part) this.part = parts.indexOf(part as Part)
        }
        part ||= mesh.part
      } else if (up.get(Canvas)) this.inInterface = true
    }
    if (this.inInterface) this.top = outermost
  }

  /** It must be placed again, wherever its node is. */
  unsettle(): void {
    this.stoodAt = -1
  }

  /** In the world: whether it was to be placed since the last call. What a part carries moves with every pose. */
  hasMoved(): boolean {
    worldMatrix(this.node)
    const { moves } = this.node
    if (moves === this.stoodAt && this.part < 0) return false
    this.stoodAt = moves
    return true
  }

  /** 0 to 1. In the interface PixiJS fades the picture of a whole model. */
  opacity(): number {
    let share = 1
    for (let up: Node | null = this.node; up && up !== this.top?.node; up = up.parent)
      share *= (up.opacity / 255) * up.fade
    return share
  }

  /** `space`: from the world to where it is drawn; null when that is the world. `lean`: how far monsters do. */
  stand(poses: Poses, space: Affine | null, lean: Affine | null): void {
    const { place, carrier } = this
    fromWorld(worldMatrix(this.node), place)
    if (space) multiply(space, place, place)
    const leaning = carrier ?? (this as unknown as Partial<Drawn>)
    if (lean && leaning.solid?.lean) tip(place, lean, leaning.place!)
    // what hangs on a part: where it would be without the pose, as the figure sees it, then posed
    if (this.part >= 0 && invert(carrier!.place, back)) {
      multiply(back, place, place)
      carrier!.limb(poses, this.part, posed)
      multiply(posed, place, place)
      multiply(carrier!.place, place, place)
    }
  }
}

const back = affine()
const posed = new Float32Array(12)

/** Turns `place` about the point on which `foot` stands. */
function tip(place: Affine, lean: Affine, foot: Affine): void {
  const x = foot[3]
  const y = foot[7]
  const z = foot[11]
  place[3] -= x
  place[7] -= y
  place[11] -= z
  multiply(lean, place, place)
  place[3] += x
  place[7] += y
  place[11] += z
}
