import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import type { Form } from '../clay/forms'
import type { Tones } from './effectStar'

/** A wave that sweeps over the ground towards +z, one metre far, so many degrees wide. For 'flat'. */
export default function effectFan(
  clay: Clay,
  { color, edge = color, core = cream, angle = 90 }: Tones & { angle?: number },
): void {
  clay
    .add('Root', sector(0.3, 0.9, angle * 0.92), color, { foot: 0, alpha: 0.35 })
    .add('Root', sector(0.72, 1, angle), edge, { foot: 0, alpha: 0.95 })
    .add('Root', sector(0.78, 0.97, angle * 0.94), color, { foot: 0 })
    .add('Root', sector(0.86, 0.94, angle * 0.8), core, { foot: 0 })
}

/** Between two radii, thin at both ends. */
function sector(inner: number, outer: number, spread: number): Form {
  const points: number[] = []
  const faces: number[] = []
  const steps = 16
  for (let i = 0; i <= steps; i++) {
    const share = i / steps
    const turn = ((share - 0.5) * spread * Math.PI) / 180
    const from = outer - (outer - inner) * Math.sin(share * Math.PI)
    for (const r of [from, outer]) points.push(Math.sin(turn) * r, 0, Math.cos(turn) * r)
    if (i) faces.push(i * 2 - 2, i * 2 - 1, i * 2, i * 2, i * 2 - 1, i * 2 + 1)
  }
  return { points, normals: points.map((_, i) => (i % 3 === 1 ? 1 : 0)), faces }
}
