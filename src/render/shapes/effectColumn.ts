import type { Clay } from '../clay/clay'
import { cream } from '../clay/colours'
import { fan, type Tones } from './effectStar'

/** Light that stands on the ground: a metre wide at its foot, `high` metres up, facing +z. For 'flat'. */
export default function effectColumn(
  clay: Clay,
  { color, edge = color, core = cream, high = 3 }: Tones & { high?: number },
): void {
  const beam = (width: number, height: number) =>
    fan([
      [-width / 2, 0, 0],
      [-width * 0.36, height, 0],
      [width * 0.36, height, 0],
      [width / 2, 0, 0],
      [0, -width * 0.16, 0],
    ])
  clay
    .add('Root', beam(1, high), edge, { foot: 0, alpha: 0.25 })
    .add('Root', beam(0.7, high * 0.94), color, { foot: 0, alpha: 0.45 })
    .add('Root', beam(0.32, high * 0.86), core, { foot: 0, alpha: 0.8 })
}
