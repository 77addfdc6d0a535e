import type { Range } from '#engine'

/** How something changes over the lives of particles: the same as `rangeAt`, for those who ask thousands of times a frame. */
export class Course {
  private low = 1
  private spread = 0
  private points: Float64Array | null = null // share of the life, factor, and so on

  /** Null: it stays 1. */
  follow(range: Range | null): void {
    this.low = 1
    this.spread = 0
    this.points = null
    if (range?.mode === 'one') this.low = range.constant
    else if (range?.mode === 'two') {
      this.low = range.constantMin
      this.spread = range.constantMax - range.constantMin
    } else if (range) {
      this.low = range.multiplier
      if (range.curve.length) this.points = pointsOf(range.curve)
    }
  }

  at(share: number, dice: number): number {
    const { points, low } = this
    if (!points) return low + this.spread * dice
    if (share < points[0]) return low * points[1]
    for (let i = 2; i < points.length; i += 2) {
      if (share >= points[i]) continue
      const from = points[i - 2]
      const value = points[i - 1]
      return low * (value + ((points[i + 1] - value) * (share - from)) / (points[i] - from))
    }
    return low * points[points.length - 1]
  }
}

const known = new WeakMap<number[][], Float64Array>()

function pointsOf(curve: number[][]): Float64Array {
  let points = known.get(curve)
  if (!points) known.set(curve, (points = new Float64Array(curve.flat())))
  return points
}
