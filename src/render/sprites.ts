// A picture's quads: whole, with a border that doesn't stretch, or only a part of it.
import type { Sprite } from '#engine'
import { abgr } from './colors'
import type { Picture } from './pictures'
import { Paint, type Piece } from './quads'

/** Writes what a sprite shows into a piece. Pictures may lie anywhere in a texture, so all is reckoned in shares of them. */
export function drawSprite(sprite: Sprite, picture: Picture, piece: Piece): void {
  const { node, slice, fill, fillBy, fillStart } = sprite
  const { w, h } = node
  piece.texture = picture.texture
  piece.paint = (sprite.grey ? Paint.Grey : 0) | (slice > 0 ? Paint.Finest : 0)
  if (fillBy === 'turn' && Math.abs(fill) < 1) {
    drawTurn(piece, sprite, picture, fillStart * 2 * Math.PI, fill * 2 * Math.PI)
  } else {
    columns.lay(sprite, w, picture.w, fillBy === 'x')
    rows.lay(sprite, h, picture.h, fillBy === 'y')
    const step = slice > 0 ? 1 : 3
    piece.resize(slice > 0 ? 9 : 1)
    for (let row = 0, i = 0; row < 3; row += step) {
      for (let column = 0; column < 3; column += step, i++) {
        const x = columns.at[column]! - node.anchorX
        const y = rows.at[row]! - node.anchorY
        piece.place(
          i,
          w * x,
          h * y,
          w * (columns.at[column + step]! - node.anchorX),
          h * (rows.at[row + step]! - node.anchorY),
        )
        picture.cut(piece, i, columns.of[column]!, rows.of[row]!, columns.of[column + step]!, rows.of[row + step]!)
      }
    }
  }
  piece.colors.fill(abgr(sprite.color, sprite.alpha))
}

/** The four edges of three columns or rows, in shares of the node and of the picture. */
class Edges {
  at = [0, 0, 1, 1]
  of = [0, 0, 1, 1]

  /** The border keeps its size while node and picture have room for two. */
  lay({ slice, fill, fillStart }: Sprite, size: number, full: number, isFilled: boolean): void {
    const border = Math.min(slice, full / 2)
    let from = 0
    let share = 1
    if (isFilled && Math.abs(fill) < 1) {
      // a filling with a border keeps both its ends
      share = fill && Math.max(Math.abs(fill), Math.min((2 * border) / size, 1))
      from = fill < 0 ? 1 - fillStart - share : fillStart
    }
    const to = from + share
    const { at, of } = this
    const edge = border && share && Math.min(border / size, share / 2)
    at[0] = from
    at[1] = from + edge
    at[2] = to - edge
    at[3] = to
    of[0] = border ? 0 : from
    of[1] = border / full
    of[2] = 1 - border / full
    of[3] = border ? 1 : to
  }
}
const columns = new Edges()
const rows = new Edges()

const MOST_CORNERS = 7 // of the outline of a turn: its two ends, and up to four corners of the picture
const outline = { x: new Float64Array(MOST_CORNERS), y: new Float64Array(MOST_CORNERS) }

/** A fan round the middle: from the angle `start` on, anticlockwise, below 0 clockwise. */
function drawTurn(piece: Piece, sprite: Sprite, picture: Picture, start: number, turn: number): void {
  const { w, h, anchorX, anchorY } = sprite.node
  const corner = Math.atan2(h, w)
  if (w === 0 || h === 0) {
    piece.resize(0)
    return
  }
  const end = Math.max(start, start + turn)
  let angle = Math.min(start, start + turn)
  let count = 0
  for (;;) {
    // where the ray leaves the picture, in shares of it
    const reach = 0.5 / Math.max(Math.abs(Math.cos(angle)) / w, Math.abs(Math.sin(angle)) / h)
    outline.x[count] = 0.5 + (Math.cos(angle) * reach) / w
    outline.y[count++] = 0.5 + (Math.sin(angle) * reach) / h
    if (angle >= end || count === MOST_CORNERS) break
    angle = Math.min(end, nextCorner(angle, corner))
  }
  piece.resize(3)
  for (let i = 0; i < 3; i++) {
    // each quad takes two steps of the fan
    for (let k = 0; k < 4; k++) {
      const at = Math.min(i * 2 + k - 1, count - 1)
      const x = k === 0 ? 0.5 : outline.x[at]!
      const y = k === 0 ? 0.5 : outline.y[at]!
      picture.pin(piece, i, k, w * (x - anchorX), h * (y - anchorY), x, y)
    }
  }
}

function nextCorner(angle: number, corner: number): number {
  const half = Math.floor(angle / Math.PI + 1e-9) * Math.PI
  const after = angle - half + 1e-6
  if (after < corner) return half + corner
  if (after < Math.PI - corner) return half + Math.PI - corner
  return half + Math.PI + corner
}
