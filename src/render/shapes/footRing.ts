import type { Clay } from '../clay/clay'
import { disc } from '../clay/forms'

/** Tells whose side a fighter is on: a bright rim around his shadow. Its colour is the material's. */
export default function footRing(clay: Clay, { radius }: { radius: number }): void {
  clay.add('Root', disc(radius, radius - 0.045), '#FFFFFF', { alpha: 0.95, foot: 0 })
}
