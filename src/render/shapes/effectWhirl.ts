import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import { disc, type Form } from '../clay/forms'

interface Whirl {
  color: string // of its arms
  ground?: string
  core?: string // of its middle; none without
  arms?: number
  winds?: number // degrees from the rim inwards
  width?: number
  fill?: number
}

/** Arms that wind into the middle of a piece of ground, one metre wide. Turned about, they draw things in. For 'shadow'. */
export default function effectWhirl(
  clay: Clay,
  { color, ground = color, core, arms = 4, winds = 200, width = 0.07, fill = 0.3 }: Whirl,
): void {
  const flat = { foot: 0 }
  if (fill) clay.add('Root', disc(0.49), ground, { ...flat, alpha: fill })
  for (let i = 0; i < arms; i++) {
    const from = (i / arms) * 360
    clay.add('Root', arm(from, winds, width), color, flat)
    clay.add('Root', arm(from - 7, winds, width * 0.35), cream, { ...flat, at: [0, 0.01, 0] })
  }
  if (core) clay.add('Root', disc(0.16), core, { ...flat, at: [0, 0.012, 0] })
}

/** Widest on its way, thin at both ends. */
function arm(from: number, winds: number, width: number): Form {
  const points: number[] = []
  const faces: number[] = []
  const steps = 22
  for (let i = 0; i <= steps; i++) {
    const share = i / steps
    const turn = ((from + share * winds) * Math.PI) / 180
    const radius = 0.48 - 0.4 * share
    const half = (width / 2) * Math.sin(share * Math.PI) ** 0.7
    for (const r of [radius - half, radius + half]) points.push(Math.sin(turn) * r, 0.003, Math.cos(turn) * r)
    if (i) faces.push(i * 2 - 2, i * 2 - 1, i * 2, i * 2, i * 2 - 1, i * 2 + 1)
  }
  return { points, normals: points.map((_, i) => (i % 3 === 1 ? 1 : 0)), faces }
}
