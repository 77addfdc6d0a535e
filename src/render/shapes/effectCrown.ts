import type { Clay } from '../clay/clay'
import { ball, type Form, form, type Point } from '../clay/forms'

/** Water that jumps up around what fell into it, half a metre high and one wide, with drops at its points. For 'flat'. */
export default function effectCrown(clay: Clay, { color, points = 9 }: { color: string; points?: number }): void {
  clay.add('Root', wall(points, 1), color, { top: '#FFFFFF', foot: 0.15, alpha: 0.92 })
  clay.add('Root', wall(points, 0.62), color, { top: '#FFFFFF', foot: 0, alpha: 0.8, at: [0, 0, 0.02] })
  for (let i = 0; i < points; i++)
    clay.add('Root', ball(i % 2 ? 0.03 : 0.045), '#FFFFFF', {
      at: at((i + 0.5) / points, 0.55, i % 2 ? 0.46 : 0.6),
      foot: 0,
    })
}

const at = (share: number, far: number, high: number): Point => {
  const turn = share * 2 * Math.PI
  return [Math.sin(turn) * far, high, Math.cos(turn) * far]
}

/** Flares outwards; each second point is lower. */
function wall(points: number, size: number): Form {
  const out = form()
  const steps = points * 4
  for (let i = 0; i <= steps; i++) {
    const share = i / steps
    const peak = (1 - Math.cos(share * points * 2 * Math.PI)) / 2
    const tall = 0.14 + 0.36 * peak ** 1.6 * (Math.floor(share * points) % 2 ? 0.72 : 1)
    out.points.push(...at(share, 0.3 * size, 0), ...at(share, (0.36 + 0.15 * peak) * size, tall * (0.4 + 0.6 * size)))
    out.normals.push(0, 1, 0, 0, 1, 0)
    if (i) out.faces.push(i * 2 - 2, i * 2 - 1, i * 2, i * 2, i * 2 - 1, i * 2 + 1)
  }
  return out
}
