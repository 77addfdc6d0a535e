import type { Form } from './forms'
import { tube } from './lines'

/** A flame that stands on its foot, so high. Few corners: there are many of them. */
export const flame = (height: number, width = 0.26, corners = 6): Form =>
  tube(
    [
      [0, 0, 0],
      [0.08 * height, 0.3 * height, 0],
      [-0.07 * height, 0.64 * height, 0],
      [0.08 * height, height, 0],
    ],
    k => width * height * Math.sin(Math.min(1, k * 0.75 + 0.25) * Math.PI) + 0.004,
    corners,
    corners,
  )
