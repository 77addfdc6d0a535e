import { corners, detail, type Form, form, type Point } from './forms'

const { PI, sin, cos, hypot, max, min, abs } = Math

/** A ring standing upright, facing +z. `share` 0.5 is its upper half. */
export function ring(radius: number, thickness: number, share = 1): Form {
  const out = form()
  const along = max(share < 1 ? 5 : 8, Math.round(corners(radius) * share))
  const around = Math.round((thickness < 0.02 ? 4 : thickness < 0.045 ? 5 : 7) * detail.tubes)
  for (let i = 0; i <= along; i++)
    for (let j = 0; j < around; j++) {
      const a = (i / along) * 2 * PI * share
      const b = (j / around) * 2 * PI
      out.normals.push(cos(a) * cos(b), sin(a) * cos(b), sin(b))
      const r = radius + thickness * cos(b)
      out.points.push(r * cos(a), r * sin(a), thickness * sin(b))
    }
  skin(out, along, around)
  return out
}

/** Faces between rows of points that lie around a line. */
function skin(out: Form, along: number, around: number) {
  for (let i = 0; i < along; i++)
    for (let j = 0; j < around; j++) {
      const a = i * around + j
      const b = i * around + ((j + 1) % around)
      out.faces.push(a, a + around, b, b, a + around, b + around)
    }
}

/** A thick line through points; the radius may change from its start (0) to its end (1). */
export function tube(path: Point[], radius: number | ((k: number) => number), alongs = 12, arounds = 7): Form {
  const along = Math.round(alongs * detail.tubes)
  const around = Math.round(arounds * detail.tubes)
  const out = form()
  const r = typeof radius === 'number' ? () => radius : radius
  const middle = Array.from({ length: along + 1 }, (_, i) => curve(path, i / along))
  let side: Point = [0, 0, 0]
  for (let i = 0; i <= along; i++) {
    const a = middle[max(0, i - 1)]
    const b = middle[min(along, i + 1)]
    const ahead = unit([b[0] - a[0], b[1] - a[1], b[2] - a[2]])
    // the side is carried along, so that the line never twists
    if (i === 0) side = abs(ahead[1]) < 0.9 ? [0, 1, 0] : [1, 0, 0]
    const dot = side[0] * ahead[0] + side[1] * ahead[1] + side[2] * ahead[2]
    side = unit([side[0] - ahead[0] * dot, side[1] - ahead[1] * dot, side[2] - ahead[2] * dot])
    const other = cross(ahead, side)
    const size = r(i / along)
    for (let j = 0; j < around; j++) {
      const c = cos((j / around) * 2 * PI)
      const s = sin((j / around) * 2 * PI)
      for (let k = 0; k < 3; k++) {
        const n = side[k] * c + other[k] * s
        out.normals.push(n)
        out.points.push(middle[i][k] + n * size)
      }
    }
  }
  for (let i = 0; i < along; i++)
    for (let j = 0; j < around; j++) {
      const a = i * around + j
      const b = i * around + ((j + 1) % around)
      out.faces.push(a, b, a + around, b, b + around, a + around)
    }
  for (const end of [0, along]) {
    const n = unit(end ? less(middle[along], middle[along - 1]) : less(middle[0], middle[1]))
    const tip = out.points.length / 3
    out.points.push(...middle[end])
    out.normals.push(...n)
    for (let j = 0; j < around; j++) {
      const a = end * around + j
      const b = end * around + ((j + 1) % around)
      end ? out.faces.push(tip, a, b) : out.faces.push(tip, b, a)
    }
  }
  return out
}

export const less = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]]
export const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
]
export const unit = (a: Point): Point => {
  const l = hypot(...a) || 1
  return [a[0] / l, a[1] / l, a[2] / l]
}

/** A smooth line through all points. */
export function curve(path: Point[], k: number): Point {
  const at = min(k * (path.length - 1), path.length - 1 - 1e-9)
  const i = Math.floor(at)
  const t = at - i
  const [p1, p2] = [path[i], path[i + 1]]
  const p0 = path[i - 1] ?? p1.map((v, c) => 2 * v - p2[c])
  const p3 = path[i + 2] ?? p2.map((v, c) => 2 * v - p1[c])
  return p1.map((v, c) => {
    const a = 2 * v
    const b = p2[c] - p0[c]
    const d = 2 * p0[c] - 5 * v + 4 * p2[c] - p3[c]
    const e = 3 * v - p0[c] - 3 * p2[c] + p3[c]
    return 0.5 * (a + b * t + d * t * t + e * t * t * t)
  }) as Point
}
