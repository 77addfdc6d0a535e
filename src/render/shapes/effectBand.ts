import type { Clay } from '../clay/clay'

/** A band along the ground towards +z, one metre wide and long. For 'line'. */
export default function effectBand(clay: Clay): void {
  clay.band([
    [
      [-0.5, 0, 0],
      [0.5, 0, 0],
    ],
    [
      [-0.5, 0, 1],
      [0.5, 0, 1],
    ],
  ])
}
