import { Animation, Canvas, type Clip, clock, Mesh, type Node } from '#engine'
import type { ClipState } from '../engine/animation'
import { worldMatrix } from '../engine/matrix'
import { type Part, parts } from '../engine/pose'
import { type Affine, affine, fromWorld, invert, multiply } from './affine'
import type { Batch, Member } from './batch'
import type { Model } from './model'
import type { Baked, Poses } from './poses'
import { ROW } from './shaders'
import type { Solid } from './solids'

const FADE = 0.1 // seconds in which one clip goes over into the next

/** A mesh that is switched on, with its row among those of the same shape and material. */
export class Drawn implements Member {
  batch: Batch | null = null
  index = -1
  holed = false
  solid: Solid | null = null
  readonly place = affine() // in the space that it is drawn in
  carrier: Drawn | null = null // the figure that it hangs on
  part = -1 // of that figure
  top: Mesh | null = null // in the interface: the outermost mesh, whose picture it belongs to
  model: Model | null = null // that picture
  kind = -1 // the mesh's count when it was put into a batch
  reach: Float32Array | null = null // what its clip takes up: least and most x, y, z
  private look = -1
  private animation: Animation | null = null
  private state: ClipState | null = null
  private clip: Baked | null = null
  private frameA = 0
  private frameB = 0
  private share = 0
  private fadesFrom = -1 // a frame of the clip before
  private fadesSince = 0

  constructor(readonly mesh: Mesh) {}

  get node(): Node {
    return this.mesh.node
  }

  /** Looks who carries it. */
  relate(): void {
    this.carrier = this.top = null
    this.part = -1
    let part = this.mesh.part
    let outermost = this.mesh
    for (let up = this.node.parent; up; up = up.parent) {
      const mesh = up.get(Mesh)
      if (mesh) {
        outermost = mesh
        if (!this.carrier && up.get(Animation)) {
          this.carrier = mesh._view as Drawn | null
          if (part) this.part = parts.indexOf(part as Part)
        }
        part ||= mesh.part
      } else if (up.get(Canvas)) this.top = outermost
    }
  }

  /** It has another shape or material than before. */
  begin(solid: Solid): void {
    this.solid = solid
    this.kind = this.mesh._kind
    this.look = -1
    this.clip = null
    this.reach = solid.box
    this.animation = this.node.get(Animation)
  }

  /** Nobody shows it any more. */
  leave(): void {
    this.batch?.remove(this)
    this.model?.remove(this)
    this.model = null
    this.kind = -1
  }

  /** Finds the frames of the moment; the card blends between them. */
  pose(poses: Poses): void {
    const { animation } = this
    const state = animation?._shown ?? null
    if (!this.clip || state !== this.state) {
      this.fadesFrom = this.clip && this.state ? (this.share < 0.5 ? this.frameA : this.frameB) : -1
      this.fadesSince = clock.time
      this.state = state
      this.clip = poses.find(state ? animation!.clips[state.name] : still, this.solid!.sizes)
      this.reach = poses.reach(this.clip, this.solid!.bounds)
    }
    const { first, frames, length } = this.clip
    const at = state && length > 0 ? Math.min(state.time / length, 1) * (frames - 1) : 0
    const whole = Math.floor(at)
    this.frameA = first + whole
    this.frameB = first + Math.min(whole + 1, frames - 1)
    this.share = at - whole
    if (this.fadesFrom >= 0) {
      const k = (clock.time - this.fadesSince) / FADE
      if (k >= 1) this.fadesFrom = -1
      else {
        if (this.share < 0.5) this.frameB = this.frameA
        this.frameA = this.fadesFrom
        this.share = k * k * (3 - 2 * k)
      }
    }
    const { rows } = this.batch!
    const row = this.index * ROW
    rows[row + 12] = this.frameA
    rows[row + 13] = this.frameB
    rows[row + 14] = this.share
  }

  /** `space`: from the world to where it is drawn; null when that is the world. `lean`: how far monsters do. */
  stand(poses: Poses, space: Affine | null, lean: Affine | null): void {
    const { place, carrier } = this
    fromWorld(worldMatrix(this.node), place)
    if (space) multiply(space, place, place)
    if (lean && (carrier ?? this).solid!.lean) tip(place, lean, (carrier ?? this).place)
    // what hangs on a part: where it would be without the pose, as the figure sees it, then posed
    if (this.part >= 0 && invert(carrier!.place, back)) {
      multiply(back, place, place)
      poses.part(this.part, carrier!.frameA, carrier!.frameB, carrier!.share, posed)
      multiply(posed, place, place)
      multiply(carrier!.place, place, place)
    }
  }

  /** Hands its place over, or another one. */
  write(place: Affine = this.place): void {
    this.batch?.rows.set(place, this.index * ROW)
  }

  /** Writes what its material says, if that changed. `line`: width of the ink line in units of the interface. */
  paint(line: number): void {
    const { mesh, batch } = this
    const { rows } = batch!
    const row = this.index * ROW
    rows[row + 27] = line
    if (this.look === mesh._look) return
    this.look = mesh._look
    const v = mesh._values as Record<string, number> & { mainTilingOffset?: number[] }
    rows[row + 15] = (v.opacity ?? 1) * mesh._alpha
    rows[row + 16] = v.mainColor ?? 0xffffff
    rows[row + 25] = -1
    if (v.tintPower !== undefined) {
      rows[row + 17] = v.tintColor
      rows[row + 18] = v.tintPower
      rows[row + 19] = v.slow
      rows[row + 20] = v.glowColor
      rows[row + 21] = v.glow * v.glowPower
      rows[row + 22] = v.god
      rows[row + 24] = v.dissolveColor
      if (v.dissolve) rows[row + 25] = v.dissolveAmount
      rows[row + 26] = this.solid!.rim
    } else if (v.mainTilingOffset) rows.set(v.mainTilingOffset, row + 20)
    else rows[row + 20] = v.direction ?? v.dissolve ?? 0
    batch!.setHoled(this, rows[row + 15] < 1 || rows[row + 25] >= 0)
  }
}

const still: Clip = { length: 0, tracks: {} }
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
