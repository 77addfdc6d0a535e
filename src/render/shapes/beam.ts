import type { Clay } from '../clay/clay'

/** A level band that runs from the node towards +z. For 'line'. */
export default function beam(clay: Clay, { length = 1, width }: { length?: number; width: number }): void {
  clay.band([
    [
      [-width / 2, 0, 0],
      [width / 2, 0, 0],
    ],
    [
      [-width / 2, 0, length],
      [width / 2, 0, length],
    ],
  ])
}
