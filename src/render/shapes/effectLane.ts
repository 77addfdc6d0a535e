import type { Clay } from '../clay/clay'
import type { Form } from '../clay/forms'

/**
 * Marks a piece of ground that begins at its middle and runs towards +z, one metre long and wide; at its beginning it is
 * `near` as wide. For 'shadow'.
 */
export default function effectLane(
  clay: Clay,
  { color, near = 1, width = 0.022, fill = 0.25 }: { color: string; near?: number; width?: number; fill?: number },
): void {
  const flat = { foot: 0 }
  const half = (z: number) => (near + (1 - near) * z) / 2
  const rim = { ...flat, at: [0, 0.004, 0] as [number, number, number] }
  clay.add('Root', strip(0, 1, -1, 1, half), color, { ...flat, alpha: fill })
  clay.add('Root', strip(1 - width, 1, -1, 1, half), color, rim)
  for (const side of [-1, 1]) clay.add('Root', strip(0, 1, side, side * (1 - 2 * width), half), color, rim)
}

/** From z to z, and across from one share of the half width to another. */
function strip(from: number, to: number, left: number, right: number, half: (z: number) => number): Form {
  const points = [from, to].flatMap(z => [left * half(z), 0.002, z, right * half(z), 0.002, z])
  return { points, normals: points.map((_, i) => (i % 3 === 1 ? 1 : 0)), faces: [0, 2, 1, 1, 2, 3] }
}
