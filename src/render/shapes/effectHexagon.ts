import type { Clay } from '../clay/clay'
import type { Form, Point } from '../clay/forms'

// as a stone of the maze: metres across, and along the lane, which the player sees shortened
const [WIDE, DEEP] = [2.76, 3.58]

/** Marks a stone of the maze: a rim, a faint fill and a dashed white line inside. For 'shadow'. */
export default function effectHexagon(clay: Clay, { color }: { color: string }): void {
  const flat = { foot: 0 }
  clay.add('Root', side(0, 0.94, 0, 6), color, { ...flat, alpha: 0.28 })
  clay.add('Root', side(0.93, 1, 0, 6), color, { ...flat, at: [0, 0.004, 0] })
  for (let i = 0; i < 18; i++)
    clay.add('Root', side(0.84, 0.865, (i + 0.2) / 3, (i + 0.75) / 3), '#FFFFFF', {
      ...flat,
      at: [0, 0.006, 0],
      alpha: 0.9,
    })
}

/** The corner of that number, or a place on the way to the next. */
function place(corner: number, size: number): Point {
  const first = Math.floor(corner)
  const at = (i: number) => [
    (Math.sin((i * Math.PI) / 3) * WIDE) / Math.sqrt(3),
    (Math.cos((i * Math.PI) / 3) * DEEP) / 2,
  ]
  const [a, b] = [at(first), at(first + 1)]
  const share = corner - first
  return [(a[0]! + (b[0]! - a[0]!) * share) * size, 0, (a[1]! + (b[1]! - a[1]!) * share) * size]
}

/** A band between two sizes, from one corner to another. */
function side(inner: number, outer: number, from: number, to: number): Form {
  const stops = [from, ...Array.from({ length: 5 }, (_, i) => i + 1).filter(i => i > from && i < to), to]
  const points = stops.flatMap(corner => [...place(corner, inner), ...place(corner, outer)])
  const faces = stops.slice(1).flatMap((_, i) => [i * 2, i * 2 + 1, i * 2 + 2, i * 2 + 2, i * 2 + 1, i * 2 + 3])
  return { points, normals: points.map((_, i) => (i % 3 === 1 ? 1 : 0)), faces }
}
