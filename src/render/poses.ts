import { DataTexture, FloatType, RGBAFormat } from 'three'
import type { Clip, Sizes } from '#engine'
import { POSE, parts, pose } from '../engine/pose'

const FRAMES = 30 // a second; the card blends between two
const LANES = 4 // frames side by side, so that the texture stays low enough for old phones
export const PARTS = parts.length

/** Where a clip lies in the texture. */
export interface Baked {
  first: number
  frames: number // the last one is the end of the clip, and of a loop the same as the first
  length: number
}

/** The clips that figures play, as a texture: a row of matrices for each frame. */
export class Poses {
  texture!: DataTexture
  private data = new Float32Array(64 * LANES * POSE)
  private used = 0
  private baked = new Map<string, WeakMap<Clip, Baked>>()

  constructor() {
    this.renew()
  }

  /** A clip for figures of these sizes. */
  find(clip: Clip, sizes: Sizes | undefined): Baked {
    const key = sizes ? keyOf(sizes) : ''
    let known = this.baked.get(key)
    if (!known) this.baked.set(key, (known = new WeakMap()))
    let found = known.get(clip)
    if (!found) known.set(clip, (found = this.bake(clip, sizes ?? {})))
    return found
  }

  /** The matrix of one part in between two frames, three rows of four. */
  part(part: number, a: number, b: number, share: number, out: Float32Array): void {
    const from = a * POSE + part * 12
    const to = b * POSE + part * 12
    for (let i = 0; i < 12; i++) out[i] = this.data[from + i] * (1 - share) + this.data[to + i] * share
  }

  /** The space that parts take up throughout a clip. `bounds`: least and most x, y, z of each part at rest. */
  reach({ first, frames }: Baked, bounds: Float32Array): Float32Array {
    const box = emptyBox()
    for (let part = 0; part < PARTS; part++)
      if (bounds[part * 6] <= bounds[part * 6 + 3])
        for (let frame = first; frame < first + frames; frame++)
          widen(box, this.data, frame * POSE + part * 12, bounds, part * 6)
    return box
  }

  private bake(clip: Clip, sizes: Sizes): Baked {
    const frames = Math.round(clip.length * FRAMES) + 1
    const first = this.used
    this.used += frames
    if (this.used * POSE > this.data.length) {
      const more = new Float32Array(Math.max(this.data.length * 2, Math.ceil(this.used / LANES) * LANES * POSE))
      more.set(this.data)
      this.data = more
      this.renew()
    }
    for (let i = 0; i < frames; i++)
      pose(clip, (clip.length * i) / Math.max(frames - 1, 1), sizes, this.data, (first + i) * POSE)
    this.texture.needsUpdate = true
    return { first, frames, length: clip.length }
  }

  private renew(): void {
    this.texture?.dispose()
    const width = (LANES * POSE) / 4
    this.texture = new DataTexture(this.data, width, this.data.length / 4 / width, RGBAFormat, FloatType)
  }
}

const keys = new WeakMap<Sizes, string>()
function keyOf(sizes: Sizes): string {
  let key = keys.get(sizes)
  if (key === undefined) keys.set(sizes, (key = JSON.stringify(sizes)))
  return key
}

export const emptyBox = (): Float32Array => new Float32Array([1e9, 1e9, 1e9, -1e9, -1e9, -1e9])

/** Makes room in a box for another one that a matrix, three rows of four, has moved. */
export function widen(box: Float32Array, m: ArrayLike<number>, at: number, other: Float32Array, from = 0): void {
  for (let row = 0; row < 3; row++) {
    let low = m[at + row * 4 + 3]
    let high = low
    for (let c = 0; c < 3; c++) {
      const a = m[at + row * 4 + c] * other[from + c]
      const b = m[at + row * 4 + c] * other[from + 3 + c]
      low += Math.min(a, b)
      high += Math.max(a, b)
    }
    box[row] = Math.min(box[row], low)
    box[row + 3] = Math.max(box[row + 3], high)
  }
}
