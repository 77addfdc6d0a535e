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

/** Collects the pieces of a figure or thing. Each hangs on one part. */
export class Clay {
  private points: number[] = []
  private normals: number[] = []
  private colors: number[] = []
  private swell: number[] = []
  private parts: number[] = []
  private faces: number[] = []

  add(part: Part, form: Form, color: string, put: Put = {}): this {
    return this.press(part, form, color, put, 1)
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
    const first = this.points.length / 3
    const count = form.points.length / 3
    let low = Number.POSITIVE_INFINITY
    let high = Number.NEGATIVE_INFINITY
    for (let i = 0; i < form.points.length; i += 3) {
      const [x, y, z] = [form.points[i] * sx, form.points[i + 1] * sy, form.points[i + 2] * sz]
      const [nx, ny, nz] = [form.normals[i] / sx, form.normals[i + 1] / sy, form.normals[i + 2] / sz]
      const l = Math.hypot(nx, ny, nz) || 1
      const height = m[3] * x + m[4] * y + m[5] * z + at[1]
      low = Math.min(low, height)
      high = Math.max(high, height)
      this.points.push(side * (m[0] * x + m[1] * y + m[2] * z + at[0]), height, m[6] * x + m[7] * y + m[8] * z + at[2])
      this.normals.push(
        (side * (m[0] * nx + m[1] * ny + m[2] * nz)) / l,
        (m[3] * nx + m[4] * ny + m[5] * nz) / l,
        (m[6] * nx + m[7] * ny + m[8] * nz) / l,
      )
    }
    const flip = side * sx * sy * sz < 0
    for (let i = 0; i < form.faces.length; i += 3) {
      const [a, b, c] = [form.faces[i], form.faces[i + 1], form.faces[i + 2]]
      this.faces.push(first + a, first + (flip ? c : b), first + (flip ? b : c))
    }
    const from = rgb(color)
    const to = put.top ? rgb(put.top) : from
    for (let i = first; i < first + count; i++) {
      const k = high > low ? (this.points[i * 3 + 1] - low) / (high - low) : 1
      const shade = 1 - foot * (1 - k)
      for (let c = 0; c < 3; c++) this.colors.push((from[c] + (to[c] - from[c]) * k) * shade)
      this.colors.push(alpha < 1 ? (1 - alpha) * 255 : glow * 255)
      this.parts.push(parts.indexOf(part))
    }
    this.grow(first, count, line)
    return this
  }

  /** A flat band between two edges, for materials that draw along it: its colour tells how far along and across a point is. */
  band(edges: [Point, Point][]): this {
    const first = this.points.length / 3
    edges.forEach((pair, i) =>
      pair.forEach((point, across) => {
        this.points.push(...point)
        this.normals.push(0, 1, 0)
        this.swell.push(0, 0, 0, 0)
        this.colors.push((i / (edges.length - 1)) * 255, across * 255, 0, 0)
        this.parts.push(0)
        if (i && across) this.faces.push(...[-3, -2, -1, -1, -2, 0].map(step => first + i * 2 + 1 + step))
      }),
    )
    return this
  }

  /** All pieces so far in one colour. */
  glaze(color: string, alpha: number): this {
    const paint = [...rgb(color), (1 - alpha) * 255]
    for (let i = 0; i < this.colors.length; i++) this.colors[i] = paint[i % 4]
    return this
  }

  /** All pieces so far, thicker by so many metres. */
  fatten(metres: number): this {
    for (let i = 0; i < this.points.length; i++) this.points[i] += (this.swell[i + Math.floor(i / 3)] / 127) * metres
    return this
  }

  /** Points that meet grow the same way, or the ink line would tear at edges. */
  private grow(first: number, count: number, line: number) {
    const sums = new Map<number, Point>()
    const where = Array.from({ length: count }, (_, i) => {
      const p = (first + i) * 3
      const near = (v: number) => Math.round(v * 500) + 4096
      const key = near(this.points[p]) + near(this.points[p + 1]) * 8192 + near(this.points[p + 2]) * 67108864
      let sum = sums.get(key)
      if (!sum) sums.set(key, (sum = [0, 0, 0]))
      for (let c = 0; c < 3; c++) sum[c] += this.normals[p + c]
      return sum
    })
    for (const sum of where) {
      const l = Math.hypot(...sum) || 1
      this.swell.push((sum[0] / l) * 127, (sum[1] / l) * 127, (sum[2] / l) * 127, line * 100)
    }
  }

  done(): Model {
    const count = this.points.length / 3
    const normals = new Int16Array(count * 4)
    const bounds = new Float32Array(parts.length * 6)
    for (let p = 0; p < parts.length; p++)
      bounds.fill(Number.POSITIVE_INFINITY, p * 6, p * 6 + 3).fill(Number.NEGATIVE_INFINITY, p * 6 + 3, p * 6 + 6)
    for (let i = 0; i < count; i++) {
      normals[i * 4 + 3] = this.parts[i]
      for (let c = 0; c < 3; c++) {
        const value = this.points[i * 3 + c]
        const b = this.parts[i] * 6 + c
        normals[i * 4 + c] = this.normals[i * 3 + c] * 32767
        bounds[b] = Math.min(bounds[b], value)
        bounds[b + 3] = Math.max(bounds[b + 3], value)
      }
    }
    return {
      points: new Float32Array(this.points),
      normals,
      colors: new Uint8Array(this.colors),
      swell: new Int8Array(this.swell),
      faces: count > 65535 ? new Uint32Array(this.faces) : new Uint16Array(this.faces),
      bounds,
    }
  }
}

export const rgb = (hex: string): Point => {
  const n = Number.parseInt(hex.slice(1, 7), 16)
  return [n >> 16, (n >> 8) & 255, n & 255]
}
