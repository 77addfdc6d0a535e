import type { Clay } from '../clay/clay'
import { turned } from '../clay/forms'
import type { Tones } from './effectStar'

/** The light that a flying thing leaves behind: thinner and fainter towards +z, one metre long. For 'flat'. */
export default function effectTrack(
  clay: Clay,
  { color, edge = color, width = 0.5 }: Tones & { width?: number },
): void {
  const steps = [
    [1, edge, 0.14],
    [0.66, color, 0.2],
    [0.36, color, 0.4],
  ] as const
  for (const [length, tone, alpha] of steps) {
    const form = turned([
      [width / 2, 0],
      [width * 0.3, length * 0.4],
      [0, length],
    ])
    clay.add('Root', form, tone, { turn: [90, 0, 0], foot: 0, alpha })
  }
}
