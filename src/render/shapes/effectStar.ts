import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import type { Form, Point } from '../clay/forms'

export interface Tones {
  color: string
  edge?: string // a darker tone around it
  core?: string
}

/** A burst with so many points, one metre wide, upright and facing +z. Three flat tones. For 'flat'. */
export default function effectStar(
  clay: Clay,
  { color, edge = color, core = cream, points = 9, inner = 0.52 }: Tones & { points?: number; inner?: number },
): void {
  const star = (size: number) => fan(starLine(points, size / 2, (inner * size) / 2))
  clay
    .add('Root', star(1), edge, { foot: 0 })
    .add('Root', star(0.84), color, { foot: 0 })
    .add('Root', star(0.52), core, { foot: 0 })
}

function starLine(points: number, outer: number, inner: number): Point[] {
  return Array.from({ length: points * 2 }, (_, i): Point => {
    const turn = (i * Math.PI) / points
    const r = i % 2 ? inner : outer * (i % 4 ? 0.86 : 1) // long and short ones take turns
    return [Math.sin(turn) * r, Math.cos(turn) * r, 0]
  })
}

/** A flat piece within an outline that its middle sees whole. */
export function fan(line: readonly Point[]): Form {
  const faces = line.flatMap((_, i) => [0, 1 + ((i + 1) % line.length), 1 + i])
  const points = [0, 0, 0, ...line.flat()]
  return { points, normals: points.map((_, i) => (i % 3 === 2 ? 1 : 0)), faces }
}
