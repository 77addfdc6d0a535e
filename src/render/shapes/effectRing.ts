import type { Clay } from '../clay/clay'
import { disc } from '../clay/forms'

/** Marks a piece of ground, one metre wide: a rim, a faint fill and a dashed white line inside. For 'shadow'. */
export default function effectRing(
  clay: Clay,
  { color, width = 0.022, fill = 0.25, dashes = 18 }: { color: string; width?: number; fill?: number; dashes?: number },
): void {
  const flat = { foot: 0 }
  clay.add('Root', disc(0.5, 0.5 - width), color, flat)
  if (fill) clay.add('Root', disc(0.5 - width), color, { ...flat, alpha: fill })
  for (let i = 0; i < dashes; i++)
    clay.add('Root', arc(0.43, 0.012, (i / dashes) * 360, (0.55 / dashes) * 360), '#FFFFFF', { ...flat, alpha: 0.85 })
}

/** A part of a flat band; degrees, 0 at +z. */
function arc(radius: number, width: number, from: number, spread: number) {
  const points: number[] = []
  const faces: number[] = []
  const steps = Math.max(1, Math.ceil(spread / 12))
  for (let i = 0; i <= steps; i++) {
    const turn = ((from + (spread * i) / steps) * Math.PI) / 180
    for (const r of [radius - width / 2, radius + width / 2]) points.push(Math.sin(turn) * r, 0.002, Math.cos(turn) * r)
    if (i) faces.push(i * 2 - 2, i * 2 - 1, i * 2, i * 2, i * 2 - 1, i * 2 + 1)
  }
  return { points, normals: points.map((_, i) => (i % 3 === 1 ? 1 : 0)), faces }
}
