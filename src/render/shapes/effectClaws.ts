import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import type { Form } from '../clay/forms'
import type { Tones } from './effectStar'

/** Three gashes that claws tear into the ground towards +z, one metre long and wide. For 'flat'. */
export default function effectClaws(clay: Clay, { color, edge = color, core = cream }: Tones): void {
  const tones = [
    [1, edge, 0],
    [0.66, color, 0.002],
    [0.28, core, 0.004],
  ] as const
  for (const [size, tone, y] of tones)
    for (const i of [-1, 0, 1])
      clay.add('Root', gash(i * 0.3, i ? 0.86 : 1, 0.17 * size), tone, { foot: 0, at: [0, y, 0] })
}

/** Widest after a third of its way, and bent. */
function gash(x: number, length: number, width: number): Form {
  const points: number[] = []
  const faces: number[] = []
  const steps = 12
  for (let i = 0; i <= steps; i++) {
    const share = i / steps
    const half = (width / 2) * Math.sin(Math.PI * share ** 0.7)
    const middle = x * (0.8 + 0.3 * share) + 0.09 * Math.sin(share * Math.PI)
    for (const side of [-half, half]) points.push(middle + side, 0, (share - 0.5) * length)
    if (i) faces.push(i * 2 - 2, i * 2, i * 2 - 1, i * 2 - 1, i * 2, i * 2 + 1)
  }
  return { points, normals: points.map((_, i) => (i % 3 === 1 ? 1 : 0)), faces }
}
