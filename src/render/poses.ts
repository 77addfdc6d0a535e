import { DataTexture, FloatType, RGBAFormat } from 'three'
import type { Clip } from '#engine'
import { POSE, parts, pose, type Sizes } from '../engine/pose'

const FRAMES = 30 // a second; the card blends between two
const LANES = 4 // frames side by side, so that the texture stays low enough for old phones

/** Where a clip lies in the texture. */
export interface Baked {
  first: number
  frames: number // the last one is the end of the clip, and of a loop the same as the first
  length: number
}

/** The clips that figures play, as a texture: a row of matrices for each frame. */
export class Poses {
  texture: DataTexture
  private data = new Float32Array(256 * LANES * POSE)
  private used = 0
  private baked = new Map<string, WeakMap<Clip, Baked>>()
  private readonly rest: Baked

  constructor() {
    this.texture = this.upload()
    this.rest = this.bake(null, {})
  }

  /** A clip for figures of these sizes; null is the pose at rest. */
  find(clip: Clip | null, sizes: Sizes): Baked {
    const key = sizes === none ? '' : JSON.stringify(sizes)
    if (!clip && !key) return this.rest
    let known = this.baked.get(key)
    if (!known) this.baked.set(key, (known = new WeakMap()))
    const at = clip ?? still
    let found = known.get(at)
    if (!found) known.set(at, (found = this.bake(at, sizes)))
    return found
  }

  /** The matrix of one part in between two frames, three rows of four. */
  part(part: number, a: number, b: number, share: number, out: Float32Array): void {
    const from = a * POSE + part * 12
    const to = b * POSE + part * 12
    for (let i = 0; i < 12; i++) out[i] = this.data[from + i] * (1 - share) + this.data[to + i] * share
  }

  private bake(clip: Clip | null, sizes: Sizes): Baked {
    const length = clip?.length ?? 0
    const frames = Math.max(1, Math.round(length * FRAMES)) + 1
    const first = this.used
    this.used += frames
    if (this.used * POSE > this.data.length) {
      const more = new Float32Array(Math.max(this.data.length * 2, (Math.ceil(this.used / LANES) + 1) * LANES * POSE))
      more.set(this.data)
      this.data = more
      this.texture.dispose()
      this.texture = this.upload()
    }
    for (let i = 0; i < frames; i++) pose(clip, (length * i) / (frames - 1), sizes, this.data, (first + i) * POSE)
    this.texture.needsUpdate = true
    return { first, frames, length }
  }

  private upload(): DataTexture {
    const width = (LANES * POSE) / 4
    return new DataTexture(this.data, width, this.data.length / 4 / width, RGBAFormat, FloatType)
  }
}

export const none: Sizes = {}
const still: Clip = { length: 0, tracks: {} }
export const PARTS = parts.length
