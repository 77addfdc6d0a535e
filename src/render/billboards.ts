import { At, ROOM, rangeAt, type Swarm } from '../engine/swarm'
import type { Affine } from './affine'
import type { Motes } from './motes'
import type { Piece } from './quads'

/** A quad: its middle and colour, half of it to the right and alpha, half of it upwards and picture; x, y, z each. */
export const QUAD = 12
export const STREAK = 1 // the picture of trails

/** Quads for particles, on their way to whoever draws them. */
export class Billboards {
  rows = new Float32Array(256 * QUAD)
  count = 0

  /** `place`: from the node's axes to those in which they are drawn. The player looks at the plane of `eye`. */
  add(swarm: Swarm, place: Affine, eye: Eye, picture: number, color: number): void {
    const { system, rows: from } = swarm
    const size = Math.sqrt(place[0] * place[0] + place[4] * place[4] + place[8] * place[8])
    const trail = system.trailModule
    const long = system.renderer.lengthScale
    for (let i = 0; i < swarm.count; i++) {
      const at = i * ROOM
      const share = from[at + At.Age] / from[at + At.Life]
      const dice = from[at + At.Dice]
      const grown = (system.sizeOvertime ? rangeAt(system.sizeOvertime, share, dice) : 1) * size * 0.5
      const alpha = system.alphaOvertime ? rangeAt(system.alphaOvertime, share, dice) : 1
      const w = from[at + At.SizeX] * grown
      const h = from[at + At.SizeY] * grown
      const to = this.next(color, alpha, picture)
      const { rows } = this
      move(from, at, place, system.local ? 1 : 0, rows, to)
      if (long !== 1 || trail) move(from, at + At.SpeedX, place, system.local ? 2 : 0, flight, 0)
      if (long !== 1) this.face(to, 0, turnOf(eye), eye, w, h * long)
      else this.face(to, from[at + At.TiltX], from[at + At.TurnZ], eye, w, h)
      if (!trail) continue
      const seconds = Math.min(rangeAt(trail.lifeTime, share, dice), from[at + At.Age])
      this.drag(to, eye, w * rangeAt(trail.widthRatio, share, dice), seconds)
    }
  }

  /** As quads of PixiJS, after those that the piece has. */
  fill(piece: Piece, motes: Motes, from = 0): void {
    const { rows, count } = this
    const { corners: old, colors: painted } = piece
    piece.resize(from + count)
    if (from && piece.corners !== old) {
      piece.corners.set(old)
      piece.colors.set(painted)
    }
    const { corners, colors } = piece
    for (let i = 0; i < count; i++) {
      const at = i * QUAD
      const to = (from + i) * 16
      const color = rows[at + 3]
      const alpha = Math.max(0, Math.min(255, rows[at + 7] * 255))
      colors[from + i] = ((alpha << 24) | ((color & 255) << 16) | (color & 0xff00) | (color >> 16)) >>> 0
      for (let corner = 0; corner < 4; corner++) {
        const right = corner === 1 || corner === 2 ? 1 : -1
        const up = corner < 2 ? 1 : -1
        corners[to + corner * 4] = rows[at] + rows[at + 4] * right + rows[at + 8] * up
        corners[to + corner * 4 + 1] = rows[at + 1] + rows[at + 5] * right + rows[at + 9] * up
      }
      motes.cut(piece, from + i, rows[at + 11])
    }
    piece.view.redraw()
  }

  private next(color: number, alpha: number, picture: number): number {
    const to = this.count++ * QUAD
    if (to + QUAD > this.rows.length) {
      const more = new Float32Array(this.rows.length * 2)
      more.set(this.rows)
      this.rows = more
    }
    this.rows[to + 3] = color
    this.rows[to + 7] = alpha
    this.rows[to + 11] = picture
    return to
  }

  /** Towards the player, or standing in the world and leaning back. */
  private face(to: number, tilt: number, turn: number, eye: Eye, w: number, h: number): void {
    const { rows } = this
    const c = Math.cos(turn)
    const s = Math.sin(turn)
    const upY = tilt ? Math.cos(tilt) : eye.upY
    const upZ = tilt ? Math.sin(tilt) : eye.upZ
    rows[to + 4] = c * w
    rows[to + 5] = s * upY * w
    rows[to + 6] = s * upZ * w
    rows[to + 8] = -s * h
    rows[to + 9] = c * upY * h
    rows[to + 10] = c * upZ * h
  }

  /** One more quad, from the particle to where it was some moments ago, along its `flight`. */
  private drag(to: number, eye: Eye, w: number, seconds: number): void {
    const tail = this.next(this.rows[to + 3], this.rows[to + 7], STREAK)
    this.face(tail, 0, turnOf(eye), eye, w, 0)
    const { rows } = this
    for (let i = 0; i < 3; i++) {
      const half = (flight[i] * seconds) / 2
      rows[tail + i] = rows[to + i] - half
      rows[tail + 8 + i] = half
    }
  }
}

/** Which way is up for the player; right is always +x. */
export interface Eye {
  upY: number
  upZ: number
}
/** How fast the particle flies that is being added. */
const flight = new Float32Array(3)

/** How far a picture is turned that points where its particle flies. */
const turnOf = ({ upY, upZ }: Eye): number => Math.atan2(-flight[0], flight[1] * upY + flight[2] * upZ)

/** `how`: 0 as it is, 1 a place, 2 a direction. */
function move(from: Float32Array, at: number, m: Affine, how: 0 | 1 | 2, out: Float32Array, to: number): void {
  const x = from[at]
  const y = from[at + 1]
  const z = from[at + 2]
  if (how === 0) {
    out[to] = x
    out[to + 1] = y
    out[to + 2] = z
    return
  }
  for (let row = 0; row < 3; row++)
    out[to + row] = m[row * 4] * x + m[row * 4 + 1] * y + m[row * 4 + 2] * z + (how === 1 ? m[row * 4 + 3] : 0)
}
