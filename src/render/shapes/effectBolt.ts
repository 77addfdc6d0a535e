import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import type { Form } from '../clay/forms'
import type { Tones } from './effectStar'

// from the ground up: how far aside each bend lies
const BENDS = [0, 0.34, -0.06, 0.3, -0.24, 0.12]

/** Lightning that strikes the ground from so many metres up, facing +z. For 'flat'. */
export default function effectBolt(
  clay: Clay,
  { color, edge = color, core = cream, high = 5, width = 0.5 }: Tones & { high?: number; width?: number },
): void {
  clay
    .add('Root', zigzag(high, width), edge, { foot: 0 })
    .add('Root', zigzag(high, width * 0.66), color, { foot: 0 })
    .add('Root', zigzag(high, width * 0.3), core, { foot: 0 })
}

function zigzag(high: number, width: number): Form {
  const points: number[] = []
  const faces: number[] = []
  BENDS.forEach((x, i) => {
    const share = i / (BENDS.length - 1)
    const half = (width / 2) * (0.12 + 0.88 * Math.sin(share * 1.9))
    points.push(x - half, share * high, 0, x + half, share * high + (i % 2 ? 0.2 : -0.1) * width, 0)
    if (i) faces.push(i * 2 - 2, i * 2 - 1, i * 2, i * 2, i * 2 - 1, i * 2 + 1)
  })
  return { points, normals: points.map((_, i) => (i % 3 === 2 ? 1 : 0)), faces }
}
