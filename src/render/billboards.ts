import { At, ROOM, rangeAt, type Swarm } from '../engine/swarm'
import type { Affine } from './affine'
import { Course } from './course'
import type { Motes } from './motes'
import type { Piece } from './quads'

/** A quad: its middle and colour, half of it to the right and alpha, half of it upwards and picture; x, y, z each. */
export const QUAD = 12
const STREAK = 1 // the picture of trails

/** Quads for particles, on their way to whoever draws them. */
export class Billboards {
  rows = new Float32Array(256 * QUAD)
  count = 0

  /** `place`: from the node's axes to those in which they are drawn. The player looks at the plane of `eye`. */
  add(swarm: Swarm, place: Affine, eye: Eye, picture: number, color: number): void {
    const { system, rows: from } = swarm
    const { local, trailModule: trail } = system
    const size = Math.sqrt(place[0] * place[0] + place[4] * place[4] + place[8] * place[8]) * 0.5
    const long = system.renderer.lengthScale
    growth.follow(system.sizeOvertime)
    fading.follow(system.alphaOvertime)
    const rows = this.reserve(trail ? swarm.count * 2 : swarm.count)
    for (let i = 0; i < swarm.count; i++) {
      const at = i * ROOM
      const to = this.count++ * QUAD
      const share = from[at + At.Age] / from[at + At.Life]
      const dice = from[at + At.Dice]
      const grown = growth.at(share, dice) * size
      const w = from[at + At.SizeX] * grown
      const h = from[at + At.SizeY] * grown
      move(from, at, place, local ? 1 : 0, rows, to)
      rows[to + 3] = color
      rows[to + 7] = fading.at(share, dice)
      rows[to + 11] = picture
      if (long !== 1 || trail) aim(from, at, place, local, eye)
      if (long !== 1) face(rows, to, way.cos, way.sin, eye.upY, eye.upZ, w, h * long)
      else {
        const tilt = from[at + At.TiltX]
        const upY = tilt ? Math.cos(tilt) : eye.upY
        const upZ = tilt ? Math.sin(tilt) : eye.upZ
        face(rows, to, from[at + At.TurnCos], from[at + At.TurnSin], upY, upZ, w, h)
      }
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

  /** The rows, with room for that many more. */
  private reserve(more: number): Float32Array {
    let { length } = this.rows
    while (length < (this.count + more) * QUAD) length *= 2
    if (length > this.rows.length) {
      const { rows } = this
      this.rows = new Float32Array(length)
      this.rows.set(rows)
    }
    return this.rows
  }

  /** One more quad, from the particle to where it was some moments ago, along its `flight`. */
  private drag(to: number, eye: Eye, w: number, seconds: number): void {
    const { rows } = this
    const tail = this.count++ * QUAD
    rows[tail + 3] = rows[to + 3]
    rows[tail + 7] = rows[to + 7]
    rows[tail + 11] = STREAK
    face(rows, tail, way.cos, way.sin, eye.upY, eye.upZ, w, 0)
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
// of the system that is being added
const growth = new Course()
const fading = new Course()

/** How fast the particle flies that is being added. */
const flight = new Float32Array(3)
/** How far a picture is turned that points there. */
const way = { cos: 1, sin: 0 }

function aim(from: Float32Array, at: number, place: Affine, local: boolean, eye: Eye): void {
  move(from, at + At.SpeedX, place, local ? 2 : 0, flight, 0)
  const up = flight[1] * eye.upY + flight[2] * eye.upZ
  const speed = Math.sqrt(flight[0] * flight[0] + up * up)
  way.cos = speed ? up / speed : 1
  way.sin = speed ? -flight[0] / speed : 0
}

/** Towards the player, or standing in the world and leaning back: `upY`, `upZ` say where its upper edge is. */
function face(
  rows: Float32Array,
  to: number,
  cos: number,
  sin: number,
  upY: number,
  upZ: number,
  w: number,
  h: number,
): void {
  rows[to + 4] = cos * w
  rows[to + 5] = sin * upY * w
  rows[to + 6] = sin * upZ * w
  rows[to + 8] = -sin * h
  rows[to + 9] = cos * upY * h
  rows[to + 10] = cos * upZ * h
}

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
  const far = how === 1 ? 1 : 0
  out[to] = m[0] * x + m[1] * y + m[2] * z + m[3] * far
  out[to + 1] = m[4] * x + m[5] * y + m[6] * z + m[7] * far
  out[to + 2] = m[8] * x + m[9] * y + m[10] * z + m[11] * far
}
