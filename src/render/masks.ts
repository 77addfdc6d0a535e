import { Texture } from 'pixi.js'
import type { Mask } from '#engine'
import { Piece, View } from './quads'

const STEPS = 16 // quads of a round shape, two edges each

/** The shape that a mask leaves open. PixiJS draws it into the stencil. */
export function openShape(mask: Mask, shape = new View()): View {
  const { w, h, anchorX, anchorY } = mask.node
  const piece = (shape.pieces[0] ??= new Piece(shape, Texture.WHITE))
  const x = w * (0.5 - anchorX)
  const y = h * (0.5 - anchorY)
  if (mask.round) {
    piece.resize(STEPS)
    for (let i = 0; i < STEPS * 4; i++) {
      // the middle, then three points of the rim
      const corner = i % 4
      const angle = (((i >> 2) * 2 + corner - 1) / STEPS) * Math.PI
      piece.corners[i * 4] = corner ? x + (Math.cos(angle) * w) / 2 : x
      piece.corners[i * 4 + 1] = corner ? y + (Math.sin(angle) * h) / 2 : y
    }
  } else {
    piece.resize(1)
    piece.place(0, x - w / 2, y - h / 2, x + w / 2, y + h / 2)
  }
  piece.colors.fill(0xffffffff)
  shape.redraw()
  return shape
}
