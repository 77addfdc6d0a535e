// Plain bodies out of which figures and things are put together, in metres, each around its own middle.
import { ShapeUtils, Vector2 } from 'three'

export interface Form {
  points: number[] // x, y, z
  normals: number[]
  faces: number[] // three points each, anticlockwise
}
export type Point = [x: number, y: number, z: number]

const { PI, sin, cos, hypot, max, min } = Math

/** How round things are: by so many metres a circle may be wrong, so many corners it has at most, tubes by this factor. */
const COARSE = { error: 0.007, most: 22, tubes: 1 }
const FINE = { error: 0.0015, most: 40, tubes: 1.8 }
export let detail = COARSE

/** In fights figures are small and many, in the interface large and few. */
export function formed<T>(fine: boolean, make: () => T): T {
  detail = fine ? FINE : COARSE
  return make()
}

/** How many corners stand for a circle: few for small ones. */
export const corners = (radius: number) =>
  max(6, min(detail.most, 2 * Math.round(PI / Math.sqrt((8 * detail.error) / radius))))

export const form = (): Form => ({ points: [], normals: [], faces: [] })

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
export function ball(rx: number, ry = rx, rz = rx, round = corners(max(rx, ry, rz))): Form {
  const most = max(rx, ry, rz)
  // leaves and buttons have no bulge to speak of
  const rings = round * (min(rx, ry, rz) < most * 0.45 ? 0.34 : 0.5)
  return squashed(arc(0, 1, max(4, Math.round(rings))), round, rx, ry, rz)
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

/** A painted dot that faces +z: an eye of somebody small. */
export const dot = (rx: number, ry = rx): Form => {
  const out = squashed(
    [
      [1, 0],
      [0, 1],
    ],
    7,
    rx,
    min(rx, ry) * 0.2,
    ry,
  )
  for (const list of [out.points, out.normals])
    for (let i = 0; i < list.length; i += 3) [list[i + 1], list[i + 2]] = [-list[i + 2], list[i + 1]]
  return out
}
