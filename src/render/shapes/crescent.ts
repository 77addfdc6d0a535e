import type { Clay } from '../clay/clay'
import type { Point } from '../clay/forms'

/** The track of a blade that swings level from left to right before the fighter, thin at both ends. For 'slash'. */
export default function crescent(
  clay: Clay,
  { radius, width, angle = 160 }: { radius: number; width: number; angle?: number },
): void {
  const steps = 24
  const at = (turn: number, r: number): Point => [Math.sin(turn) * r, 0, Math.cos(turn) * r]
  clay.band(
    Array.from({ length: steps + 1 }, (_, i) => {
      const share = i / steps
      const turn = ((share - 0.5) * angle * Math.PI) / 180
      return [at(turn, radius - width * Math.sin(share * Math.PI)), at(turn, radius)]
    }),
  )
}
