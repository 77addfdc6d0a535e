import { Animation, type Clip, clock, type Mesh } from '#engine'
import type { ClipState } from '../engine/animation'
import type { Affine } from './affine'
import type { Batch, Member } from './batch'
import type { Model } from './model'
import type { Baked, Poses } from './poses'
import { ROW } from './shaders'
import type { Solid } from './solids'
import { Standing } from './standing'

const FADE = 0.1 // seconds in which one clip goes over into the next
const still: Clip = { length: 0, tracks: {} }

/** A mesh that is switched on, with its row among those of the same shape and material. */
export class Drawn extends Standing implements Member {
  batch: Batch | null = null
  index = -1
  holed = false
  solid: Solid | null = null
  model: Model | null = null // in the interface: whose picture it belongs to
  kind = -1 // the mesh's count when it was put into a batch
  private look = -1
  private shown = 1 // by the opacity of its node and those above
  private animation: Animation | null = null
  private state: ClipState | null = null
  private clip: Baked | null = null
  private frameA = 0
  private frameB = 0
  private share = 0
  private fadesFrom = -1 // a frame of the clip before
  private fadesSince = 0

  constructor(readonly mesh: Mesh) {
    super(mesh.node)
  }

  /** It has another shape or material than before. */
  begin(solid: Solid): void {
    this.solid = solid
    this.look = -1
    this.unsettle()
    this.clip = null
    this.animation = this.node.get(Animation)
  }

  /** Nobody shows it any more. */
  leave(): void {
    this.batch?.remove(this)
    this.model?.remove(this)
    this.model = null
    this.kind = -1
  }

  /** What it takes up throughout its clip: least and most x, y, z. */
  reach(poses: Poses): Float32Array {
    const { clip, solid } = this
    if (!this.animation || !clip) return solid!.box
    let box = solid!.reaches.get(clip)
    if (!box) solid!.reaches.set(clip, (box = poses.reach(clip, solid!.model.bounds)))
    return box
  }

  /** Where one of its parts is now, three rows of four numbers. */
  limb(poses: Poses, part: number, out: Float32Array): void {
    poses.part(part, this.frameA, this.frameB, this.share, out)
  }

  /** Finds the frames of the moment; the card blends between them. */
  pose(poses: Poses): void {
    const { animation } = this
    if (!animation && this.clip) return
    const state = animation?._shown ?? null
    if (!this.clip || state !== this.state) {
      this.fadesFrom = this.clip && this.state ? (this.share < 0.5 ? this.frameA : this.frameB) : -1
      this.fadesSince = clock.time
      this.state = state
      this.clip = poses.find(state ? animation!.clips[state.name] : still, this.solid!.sizes)
    }
    const { first, frames, length } = this.clip
    const at = state && length > 0 ? Math.min(state.time / length, 1) * (frames - 1) : 0
    const whole = Math.floor(at)
    this.frameA = first + whole
    this.frameB = first + Math.min(whole + 1, frames - 1)
    this.share = at - whole
    if (this.fadesFrom >= 0) this.blend()
    const { rows } = this.batch!
    const row = this.index * ROW
    rows[row + 12] = this.frameA
    rows[row + 13] = this.frameB
    rows[row + 14] = this.share
  }

  /** Out of the clip before. */
  private blend(): void {
    const k = (clock.time - this.fadesSince) / FADE
    if (k >= 1) {
      this.fadesFrom = -1
      return
    }
    if (this.share < 0.5) this.frameB = this.frameA
    this.frameA = this.fadesFrom
    this.share = k * k * (3 - 2 * k)
  }

  /** Hands its place over, or another one. */
  write(place: Affine = this.place): void {
    if (!this.batch) return
    const { rows } = this.batch
    const row = this.index * ROW
    for (let i = 0; i < 12; i++) rows[row + i] = place[i]
  }

  /** Writes what its material says, if that changed. `line`: width of the ink line in units of the interface. */
  paint(line: number): void {
    const { mesh, batch } = this
    const { rows } = batch!
    const row = this.index * ROW
    rows[row + 27] = line
    const shown = this.opacity()
    if (this.look === mesh._look && this.shown === shown) return
    this.look = mesh._look
    this.shown = shown
    const v = mesh._values as Record<string, number> & { mainTilingOffset?: number[] }
    rows[row + 15] = (v.opacity ?? 1) * mesh._alpha * shown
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
    } else if (v.mainTilingOffset) rows.set(v.mainTilingOffset, row + 20)
    else rows[row + 20] = v.direction ?? 0
    rows[row + 26] = this.solid!.rim
    batch!.setHoled(this, rows[row + 15] < 1 || rows[row + 25] >= 0)
  }
}
