import { type Form, form, type Point } from './forms'
import { cross, less, unit } from './lines'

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
