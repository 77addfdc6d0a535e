// Plain bodies out of which figures and things are put together, in metres, each around its own middle.
import { ShapeUtils, Vector2 } from 'three'

export interface Form {
  points: number[] // x, y, z
  normals: number[]
  faces: number[] // three points each, anticlockwise
}
export type Point = [x: number, y: number, z: number]

const { PI, sin, cos, hypot, max, min, abs } = Math

/** How round things are: by so many metres a circle may be wrong, so many corners it has at most, tubes by this factor. */
const COARSE = { error: 0.006, most: 22, tubes: 1 }
const FINE = { error: 0.0015, most: 40, tubes: 1.8 }
let detail = COARSE

/** In fights figures are small and many, in the interface large and few. */
export function formed<T>(fine: boolean, make: () => T): T {
  detail = fine ? FINE : COARSE
  return make()
}

/** How many corners stand for a circle: few for small ones. */
const corners = (radius: number) =>
  max(6, min(detail.most, 2 * Math.round(PI / Math.sqrt((8 * detail.error) / radius))))

const form = (): Form => ({ points: [], normals: [], faces: [] })

/** A profile [radius, height] turned around the y axis, from top or bottom. Corners sharper than 50° stay sharp. */
export function turned(profile: number[][], round = corners(max(...profile.map(p => p[0])))): Form {
  const out = form()
  const up = profile[0][1] <= profile[profile.length - 1][1] ? 1 : -1
  // the outward normal of each stretch of the profile
  const sides = profile.slice(1).map(([r, y], i) => {
    const dr = r - profile[i][0]
    const dy = y - profile[i][1]
    const l = hypot(dr, dy) || 1
    return [(dy / l) * up, (-dr / l) * up]
  })
  const rings: number[][] = [] // radius, height, normal out, normal up
  const bands: number[] = [] // the first ring of each stretch
  sides.forEach((side, i) => {
    const smooth = (other?: number[]) => {
      if (!other || other[0] * side[0] + other[1] * side[1] < 0.64) return side
      const l = hypot(side[0] + other[0], side[1] + other[1])
      return [(side[0] + other[0]) / l, (side[1] + other[1]) / l]
    }
    const start = smooth(sides[i - 1])
    const last = rings[rings.length - 1]
    if (!last || last[2] !== start[0] || last[3] !== start[1]) rings.push([...profile[i], ...start])
    bands.push(rings.length - 1)
    rings.push([...profile[i + 1], ...smooth(sides[i + 1])])
  })
  for (const [r, y, nr, ny] of rings)
    for (let k = 0; k < round; k++) {
      const a = (k / round) * 2 * PI
      out.points.push(r * sin(a), y, r * cos(a))
      out.normals.push(nr * sin(a), ny, nr * cos(a))
    }
  for (const band of bands)
    for (let k = 0; k < round; k++) {
      const a = band * round + k
      const b = band * round + ((k + 1) % round)
      const lower = rings[band][0] > 1e-4
      const upper = rings[band + 1][0] > 1e-4
      if (lower) face(out, up, a, b, a + round)
      if (upper) face(out, up, b, b + round, a + round)
    }
  return out
}
const face = (out: Form, up: number, a: number, b: number, c: number) =>
  up > 0 ? out.faces.push(a, b, c) : out.faces.push(a, c, b)

/** A ball, or one that is squashed along the axes. */
export function ball(rx: number, ry = rx, rz = rx): Form {
  const round = corners(max(rx, ry, rz))
  return squashed(arc(0, 1, max(4, Math.round(round * 0.5))), round, rx, ry, rz)
}

/** The upper part of a ball, open below; `share` 0.5 is one half. */
export function dome(rx: number, ry = rx, rz = rx, share = 0.5): Form {
  const round = corners(max(rx, ry, rz))
  const profile = arc(0, share, max(4, Math.round(round * 0.7 * share)))
  return squashed([...profile, [0, profile[profile.length - 1][1]]], round, rx, ry, rz)
}

const arc = (from: number, to: number, n: number) =>
  Array.from({ length: n + 1 }, (_, i) => {
    const a = (from + ((to - from) * i) / n) * PI
    return [sin(a), cos(a)]
  })

function squashed(profile: number[][], round: number, rx: number, ry: number, rz: number): Form {
  const out = turned(profile, round)
  for (let i = 0; i < out.points.length; i += 3) {
    out.points[i] *= rx
    out.points[i + 1] *= ry
    out.points[i + 2] *= rz
    const x = out.normals[i] / rx
    const y = out.normals[i + 1] / ry
    const z = out.normals[i + 2] / rz
    const l = hypot(x, y, z)
    out.normals[i] = x / l
    out.normals[i + 1] = y / l
    out.normals[i + 2] = z / l
  }
  return out
}

/** Lies on the ground; with an inner radius it is a band. */
export const disc = (radius: number, inner = 0): Form =>
  turned(
    [
      [radius, 0],
      [inner, 0],
    ],
    28,
  )

/** A round stick, wider at one end if you like. */
export const rod = (top: number, bottom: number, length: number, round?: number): Form =>
  turned(
    [
      [0, -length / 2],
      [bottom, -length / 2],
      [top, length / 2],
      [0, length / 2],
    ],
    round,
  )

export const cone = (radius: number, length: number, round?: number): Form =>
  turned(
    [
      [0, -length / 2],
      [radius, -length / 2],
      [0, length / 2],
    ],
    round ?? min(10, corners(radius)),
  )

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

const less = (a: Point, b: Point): Point => [a[0] - b[0], a[1] - b[1], a[2] - b[2]]
const cross = (a: Point, b: Point): Point => [
  a[1] * b[2] - a[2] * b[1],
  a[2] * b[0] - a[0] * b[2],
  a[0] * b[1] - a[1] * b[0],
]
const unit = (a: Point): Point => {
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

/** A flat piece cut along an outline [x, y] or [bend x, bend y, x, y], facing +z. */
export function plate(outline: number[][], thickness: number): Form {
  const line: Vector2[] = []
  for (const p of outline) {
    const last = line[line.length - 1]
    if (p.length === 2) line.push(new Vector2(p[0], p[1]))
    else
      for (let i = 1; i <= 6; i++) {
        const t = i / 6
        const [a, b, c] = [(1 - t) ** 2, 2 * t * (1 - t), t * t]
        line.push(new Vector2(a * last.x + b * p[0] + c * p[2], a * last.y + b * p[1] + c * p[3]))
      }
  }
  if (line[0].distanceTo(line[line.length - 1]) < 1e-4) line.pop()
  if (ShapeUtils.isClockWise(line)) line.reverse()
  const out = form()
  const h = thickness / 2
  const faces = ShapeUtils.triangulateShape(line, [])
  for (const side of [1, -1]) {
    const base = out.points.length / 3
    for (const p of line) {
      out.points.push(p.x, p.y, h * side)
      out.normals.push(0, 0, side)
    }
    for (const [a, b, c] of faces)
      side > 0 ? out.faces.push(base + a, base + b, base + c) : out.faces.push(base + a, base + c, base + b)
  }
  line.forEach((p, i) => {
    const q = line[(i + 1) % line.length]
    const l = p.distanceTo(q) || 1
    const base = out.points.length / 3
    out.points.push(p.x, p.y, h, p.x, p.y, -h, q.x, q.y, -h, q.x, q.y, h)
    for (let k = 0; k < 4; k++) out.normals.push((q.y - p.y) / l, (p.x - q.x) / l, 0)
    out.faces.push(base, base + 1, base + 2, base, base + 2, base + 3)
  })
  return out
}

export const box = (w: number, h: number, d: number): Form =>
  plate(
    [
      [-w / 2, -h / 2],
      [w / 2, -h / 2],
      [w / 2, h / 2],
      [-w / 2, h / 2],
    ],
    d,
  )

const G = (1 + Math.sqrt(5)) / 2
// biome-ignore format: a table of corners and faces
const CORNERS = [-1, G, 0, 1, G, 0, -1, -G, 0, 1, -G, 0, 0, -1, G, 0, 1, G, 0, -1, -G, 0, 1, -G, G, 0, -1, G, 0, 1, -G, 0, -1, -G, 0, 1]
// biome-ignore format: the same
const FACES = [0, 11, 5, 0, 5, 1, 0, 1, 7, 0, 7, 10, 0, 10, 11, 1, 5, 9, 5, 11, 4, 11, 10, 2, 10, 7, 6, 7, 1, 8, 3, 9, 4, 3, 4, 2, 3, 2, 6, 3, 6, 8, 3, 8, 9, 4, 9, 5, 2, 4, 11, 6, 2, 10, 8, 6, 7, 9, 8, 1]

/** A cut stone with 20 faces, or 80 when `fine`. */
export function stone(radius: number, fine = false): Form {
  const out = form()
  const corner = (i: number) => unit([CORNERS[i * 3], CORNERS[i * 3 + 1], CORNERS[i * 3 + 2]])
  const add = (a: Point, b: Point, c: Point) => {
    const n = unit(cross(less(b, a), less(c, a)))
    for (const p of [a, b, c]) {
      out.faces.push(out.points.length / 3)
      out.points.push(p[0] * radius, p[1] * radius, p[2] * radius)
      out.normals.push(...n)
    }
  }
  const between = (a: Point, b: Point) => unit([a[0] + b[0], a[1] + b[1], a[2] + b[2]])
  for (let i = 0; i < FACES.length; i += 3) {
    const [a, b, c] = [corner(FACES[i]), corner(FACES[i + 1]), corner(FACES[i + 2])]
    if (!fine) {
      add(a, b, c)
      continue
    }
    const [ab, bc, ca] = [between(a, b), between(b, c), between(c, a)]
    add(a, ab, ca)
    add(b, bc, ab)
    add(c, ca, bc)
    add(ab, bc, ca)
  }
  return out
}
