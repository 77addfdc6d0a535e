import { type Part, parts, turned } from '../../engine/pose'
import type { Form, Point } from './forms'

/** How a piece is put on. */
export interface Put {
  at?: Point
  turn?: Point // degrees: pitch, yaw, roll; yaw outermost
  size?: number | Point
  top?: string // the colour at its upper end
  foot?: number // how much darker its lower end is
  glow?: number // 1: light doesn't matter
  alpha?: number // of materials without light
  line?: number // width of the ink line, 0 for none
}

/** What the graphics card gets. */
export interface Model {
  points: Float32Array
  normals: Int16Array // x, y, z, and the number of the part that the point hangs on
  colors: Uint8Array // red, green, blue, and glow, or how much shows through
  swell: Int8Array // where the ink line grows to, and its width
  faces: Uint16Array | Uint32Array
  bounds: Float32Array // for each part: least x, y, z, most x, y, z
}

type Row = Float64Array | Uint8Array | Int8Array | Uint32Array

/** The row itself, or a longer one that begins with it. */
function longer<T extends Row>(row: T, length: number): T {
  if (length <= row.length) return row
  const more = new (row.constructor as new (length: number) => T)(Math.max(length, row.length * 2))
  more.set(row)
  return more
}

/** Collects the pieces of a figure or thing. Each hangs on one part. */
export class Clay {
  private count = 0 // points
  private corners = 0 // of faces
  // plain lists of this length would take most of the time
  private points = new Float64Array(3072)
  private normals = new Float64Array(3072)
  private colors = new Uint8Array(4096)
  private swell = new Int8Array(4096)
  private parts = new Uint8Array(1024)
  private faces = new Uint32Array(6144)
  private origin: Point = [0, 0, 0] // where pieces count from, and how large they are there
  private scale = 1

  private reserve(points: number, corners: number): void {
    const count = this.count + points
    this.points = longer(this.points, count * 3)
    this.normals = longer(this.normals, count * 3)
    this.colors = longer(this.colors, count * 4)
    this.swell = longer(this.swell, count * 4)
    this.parts = longer(this.parts, count)
    this.faces = longer(this.faces, this.corners + corners)
  }

  add(part: Part, form: Form, color: string, put: Put = {}): this {
    return this.press(part, form, color, put, 1)
  }

  /** All that `make` adds is put elsewhere, larger or smaller: what suits one body suits another. */
  moved(to: Point, size: number, make: () => void): this {
    const { origin, scale } = this
    this.origin = [0, 1, 2].map(i => origin[i] + to[i] * scale) as Point
    this.scale = scale * size
    make()
    this.origin = origin
    this.scale = scale
    return this
  }

  /** The same on the left and, mirrored, on the right. `put` tells the left one. */
  pair(part: 'Arm' | 'Leg' | 'Wing', form: Form, color: string, put: Put = {}): this {
    return this.press(`${part}L`, form, color, put, 1).press(`${part}R`, form, color, put, -1)
  }

  /** Both sides of one part, as eyes and ears. */
  twice(part: Part, form: Form, color: string, put: Put = {}): this {
    return this.press(part, form, color, put, 1).press(part, form, color, put, -1)
  }

  private press(part: Part, form: Form, color: string, put: Put, side: 1 | -1): this {
    const { at = [0, 0, 0], turn = [0, 0, 0], size = 1, foot = 0.12, glow = 0, alpha = 1, line = 1 } = put
    const [sx, sy, sz] = typeof size === 'number' ? [size, size, size] : size
    const m = turned(...turn)
    const first = this.count
    const count = form.points.length / 3
    this.reserve(count, form.faces.length)
    const { points, normals, colors, parts: hangs, faces, origin, scale } = this
    let low = Number.POSITIVE_INFINITY
    let high = Number.NEGATIVE_INFINITY
    for (let i = 0, o = first * 3; i < form.points.length; i += 3, o += 3) {
      const x = form.points[i] * sx
      const y = form.points[i + 1] * sy
      const z = form.points[i + 2] * sz
      const nx = form.normals[i] / sx
      const ny = form.normals[i + 1] / sy
      const nz = form.normals[i + 2] / sz
      const l = Math.sqrt(nx * nx + ny * ny + nz * nz) || 1
      const height = m[3] * x + m[4] * y + m[5] * z + at[1]
      low = Math.min(low, height)
      high = Math.max(high, height)
      points[o] = side * (m[0] * x + m[1] * y + m[2] * z + at[0]) * scale + origin[0]
      points[o + 1] = height * scale + origin[1]
      points[o + 2] = (m[6] * x + m[7] * y + m[8] * z + at[2]) * scale + origin[2]
      normals[o] = (side * (m[0] * nx + m[1] * ny + m[2] * nz)) / l
      normals[o + 1] = (m[3] * nx + m[4] * ny + m[5] * nz) / l
      normals[o + 2] = (m[6] * nx + m[7] * ny + m[8] * nz) / l
    }
    const flip = side * sx * sy * sz < 0
    for (let i = 0; i < form.faces.length; i += 3) {
      faces[this.corners++] = first + form.faces[i]
      faces[this.corners++] = first + form.faces[i + (flip ? 2 : 1)]
      faces[this.corners++] = first + form.faces[i + (flip ? 1 : 2)]
    }
    const from = rgb(color)
    const to = put.top ? rgb(put.top) : from
    const last = alpha < 1 ? (1 - alpha) * 255 : glow * 255
    hangs.fill(parts.indexOf(part), first, first + count)
    for (let i = first; i < first + count; i++) {
      const k = high > low ? ((points[i * 3 + 1] - origin[1]) / scale - low) / (high - low) : 1
      const shade = 1 - foot * (1 - k)
      for (let c = 0; c < 3; c++) colors[i * 4 + c] = (from[c] + (to[c] - from[c]) * k) * shade
      colors[i * 4 + 3] = last
    }
    this.count += count
    this.grow(first, line)
    return this
  }

  /** A flat band between two edges, for materials that draw along it: its colour tells how far along and across a point is. */
  band(edges: [Point, Point][]): this {
    const first = this.count
    this.reserve(edges.length * 2, edges.length * 6)
    edges.forEach((pair, i) =>
      pair.forEach((point, across) => {
        const at = this.count++
        this.points.set(point, at * 3)
        this.normals.set([0, 1, 0], at * 3)
        this.colors.set([(i / (edges.length - 1)) * 255, across * 255, 0, 0], at * 4)
        if (!i || !across) return
        this.faces.set(
          [-3, -2, -1, -1, -2, 0].map(step => first + i * 2 + 1 + step),
          this.corners,
        )
        this.corners += 6
      }),
    )
    return this
  }

  /** All pieces so far in one colour. */
  glaze(color: string, alpha: number): this {
    const paint = [...rgb(color), (1 - alpha) * 255]
    for (let i = 0; i < this.count * 4; i++) this.colors[i] = paint[i % 4]
    return this
  }

  /** All pieces so far, thicker by so many metres. */
  fatten(metres: number): this {
    for (let i = 0; i < this.count * 3; i++) this.points[i] += (this.swell[i + Math.floor(i / 3)] / 127) * metres
    return this
  }

  /** Points that meet grow the same way, or the ink line would tear at edges. */
  private grow(first: number, line: number) {
    const { points, normals, swell, count } = this
    const heads = new Map<number, number>() // the first of those that meet in a place
    const head = new Uint32Array(count - first)
    const sums = new Float64Array((count - first) * 3)
    const near = (v: number) => Math.round(v * 500) + 4096
    for (let i = 0; i < head.length; i++) {
      const p = (first + i) * 3
      const key = near(points[p]) + near(points[p + 1]) * 8192 + near(points[p + 2]) * 67108864
      const found = heads.get(key)
      if (found === undefined) heads.set(key, i)
      head[i] = found ?? i
      for (let c = 0; c < 3; c++) sums[head[i] * 3 + c] += normals[p + c]
    }
    for (let i = 0; i < head.length; i++) {
      const s = head[i] * 3
      const l = Math.sqrt(sums[s] * sums[s] + sums[s + 1] * sums[s + 1] + sums[s + 2] * sums[s + 2]) || 1
      const o = (first + i) * 4
      for (let c = 0; c < 3; c++) swell[o + c] = (sums[s + c] / l) * 127
      swell[o + 3] = line * 100
    }
  }

  done(): Model {
    const { count, corners, points, parts: hangs } = this
    const normals = new Int16Array(count * 4)
    const bounds = new Float32Array(parts.length * 6)
    for (let p = 0; p < parts.length; p++)
      bounds.fill(Number.POSITIVE_INFINITY, p * 6, p * 6 + 3).fill(Number.NEGATIVE_INFINITY, p * 6 + 3, p * 6 + 6)
    for (let i = 0; i < count; i++) {
      normals[i * 4 + 3] = hangs[i]
      for (let c = 0; c < 3; c++) {
        const value = points[i * 3 + c]
        const b = hangs[i] * 6 + c
        normals[i * 4 + c] = this.normals[i * 3 + c] * 32767
        if (value < bounds[b]) bounds[b] = value
        if (value > bounds[b + 3]) bounds[b + 3] = value
      }
    }
    const faces = this.faces.subarray(0, corners)
    return {
      points: new Float32Array(points.subarray(0, count * 3)),
      normals,
      colors: this.colors.slice(0, count * 4),
      swell: this.swell.slice(0, count * 4),
      faces: count > 65535 ? faces.slice() : new Uint16Array(faces),
      bounds,
    }
  }
}

export const rgb = (hex: string): Point => {
  const n = Number.parseInt(hex.slice(1, 7), 16)
  return [n >> 16, (n >> 8) & 255, n & 255]
}
