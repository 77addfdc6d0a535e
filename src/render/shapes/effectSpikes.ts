import type { Clay } from '../clay/clay'
import { cone } from '../clay/forms'

/** A ring of spikes that lean outwards, a metre across. For 'thing'. */
export default function effectSpikes(
  clay: Clay,
  {
    color,
    top = '#FFFFFF',
    count = 7,
    high = 0.5,
    thick = 0.22,
  }: { color: string; top?: string; count?: number; high?: number; thick?: number },
): void {
  for (let i = 0; i < count; i++) {
    const turn = ((i + 0.5) / count) * 360
    const length = high * (i % 2 ? 0.72 : 1)
    const [x, z] = [Math.sin((turn * Math.PI) / 180) * 0.44, Math.cos((turn * Math.PI) / 180) * 0.44]
    clay.add('Root', cone(thick / 2, length, 6), color, {
      top,
      at: [x, length * 0.42, z],
      turn: [14, turn, 0],
      foot: 0,
    })
  }
}
