import { Texture } from 'pixi.js'
import { clock, type Trail } from '#engine'
import { worldMatrix } from '../engine/matrix'
import { abgr } from './colors'
import type { Piece } from './quads'

const MOST = 32 // points that a trail remembers
const STEP = 4 // units between two of them

/** The way that a node took in the last moments, thinner and paler towards its end. */
export class Ribbon {
  // the newest point first
  private x = new Float32Array(MOST)
  private y = new Float32Array(MOST)
  private time = new Float64Array(MOST)
  private count = 0

  reset(): void {
    this.count = 0
  }

  draw(trail: Trail, piece: Piece): void {
    const { x, y, time } = this
    const m = worldMatrix(trail.node)
    const far = this.count < 2 ? STEP : Math.hypot(m[12]! - x[1]!, m[13]! - y[1]!)
    if (far >= STEP) {
      x.copyWithin(1, 0)
      y.copyWithin(1, 0)
      time.copyWithin(1, 0)
      this.count = Math.min(this.count + 1, MOST)
    }
    x[0] = m[12]!
    y[0] = m[13]!
    time[0] = clock.time
    while (this.count > 1 && clock.time - time[this.count - 1]! > trail.seconds) this.count--

    // the quads hang on the node, the way doesn't: back into the node's space
    const [a, b, c, d] = [m[0]!, m[1]!, m[4]!, m[5]!]
    const k = 1 / (a * d - b * c || 1)
    piece.texture = Texture.WHITE
    piece.resize(this.count - 1)
    const { corners } = piece
    corners.fill(0)
    for (let i = 0; i < this.count; i++) {
      const next = Math.min(i, this.count - 2)
      const wayX = x[next]! - x[next + 1]!
      const wayY = y[next]! - y[next + 1]!
      const left = 1 - (clock.time - time[i]!) / trail.seconds
      const half = (trail.width * Math.max(left, 0)) / 2 / (Math.hypot(wayX, wayY) || 1)
      for (let side = -1; side <= 1; side += 2) {
        const px = x[i]! - m[12]! - wayY * half * side
        const py = y[i]! - m[13]! + wayX * half * side
        const localX = (d * px - c * py) * k
        const localY = (a * py - b * px) * k
        // the end of one quad and the start of the next
        if (i > 0) pin(corners, i - 1, side < 0 ? 1 : 2, localX, localY)
        if (i < this.count - 1) pin(corners, i, side < 0 ? 0 : 3, localX, localY)
      }
      if (i < this.count - 1) piece.colors[i] = abgr(trail.color, trail.alpha * Math.max(left, 0))
    }
  }
}

function pin(corners: Float32Array, quad: number, corner: number, x: number, y: number): void {
  corners[quad * 16 + corner * 4] = x
  corners[quad * 16 + corner * 4 + 1] = y
}
