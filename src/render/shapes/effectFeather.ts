import type { Clay } from '../clay/clay'
import { fan, type Tones } from './effectStar'

/** A feather that points up from its quill, facing +z. For 'flat'. */
export default function effectFeather(
  clay: Clay,
  { color, edge = color, length = 1 }: Tones & { length?: number },
): void {
  const blade = (k: number) =>
    fan([
      [0, 0, 0],
      [-0.14 * k, length * 0.4, 0],
      [-0.1 * k, length * 0.8 * k, 0],
      [0, length * k, 0],
      [0.13 * k, length * 0.7 * k, 0],
      [0.12 * k, length * 0.3, 0],
    ])
  clay.add('Root', blade(1), edge, { foot: 0 }).add('Root', blade(0.8), color, { foot: 0 })
}
