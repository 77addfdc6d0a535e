import type { Clay } from '../clay/clay'
import { ink } from '../clay/colours'
import { disc } from '../clay/forms'

/** What lies below a fighter: a flat ellipse, never black. */
export default function shadow(clay: Clay, { radius, depth = radius }: { radius: number; depth?: number }): void {
  clay.add('Root', disc(radius), ink, { size: [1, 1, depth / radius], at: [0, 0.01, 0], alpha: 0.3, foot: 0 })
}
