import { Texture } from 'pixi.js'
import { expect, test, vi } from 'vitest'
import { Node, Sprite } from '#engine'
import { Picture } from './pictures'
import { Piece, View } from './quads'
import { drawSprite } from './sprites'

// PixiJS looks at the browser's name when it is loaded
vi.hoisted(() => vi.stubGlobal('navigator', { userAgent: '' }))

/** A picture of 40 × 40 that fills its texture, on a node of 100 × 40 whose origin is the lower left corner. */
function draw(settings: Partial<Sprite>): { x: number; y: number; u: number; v: number }[] {
  const node = new Node()
  Object.assign(node, { w: 100, h: 40, anchorX: 0, anchorY: 0 })
  const sprite = Object.assign(node.add(Sprite), settings)
  const picture = new Picture(40, 40, {} as CanvasImageSource)
  picture.uw = picture.vh = 1
  const piece = new Piece(new View(), Texture.EMPTY)
  drawSprite(sprite, picture, piece)
  const corners = []
  for (let i = 0; i < piece.count * 16; i += 4) {
    const [x, y, u, v] = piece.corners.subarray(i, i + 4)
    corners.push({ x: x!, y: y!, u: u!, v: v! })
  }
  return corners
}
const range = (numbers: number[]) => [Math.min(...numbers), Math.max(...numbers)].map(n => +n.toFixed(3))

test.each<[Partial<Sprite>, x: number[], u: number[]]>([
  // what is filled        → from, to on the node; the same in the picture
  [{}, [0, 100], [0, 1]],
  [{ fill: 0.25 }, [0, 25], [0, 0.25]],
  [{ fill: -0.25 }, [75, 100], [0.75, 1]],
  [{ fill: 0.5, fillStart: 0.25 }, [25, 75], [0.25, 0.75]],
  [{ fill: 0 }, [0, 0], [0, 0]],
  // with a border it gets shorter and keeps both ends
  [{ fill: 0.5, slice: 10 }, [0, 50], [0, 1]],
  [{ fill: -0.5, slice: 10 }, [50, 100], [0, 1]],
  [{ fill: 0.1, slice: 10 }, [0, 20], [0, 1]],
  [{ fill: 0, slice: 10 }, [0, 0], [0, 1]],
])('a filling %j', (settings, x, u) => {
  const corners = draw(settings)
  expect(range(corners.map(c => c.x))).toEqual(x)
  expect(range(corners.map(c => c.u))).toEqual(u)
})

test('a border wider than the picture is cut to half of it', () => {
  const corners = draw({ slice: 90 })
  const leftBorder = corners.filter(c => c.u === 0.5).map(c => c.x)
  expect(range(leftBorder)).toEqual([20, 80])
})

test.each<[fill: number, start: number, x: number[], y: number[]]>([
  // a quarter from the top: anticlockwise the left one, clockwise the right one
  [0.25, 0.25, [0, 50], [20, 40]],
  [-0.25, 0.25, [50, 100], [20, 40]],
  [0.5, 0, [0, 100], [20, 40]],
  [0.75, 0.25, [0, 100], [0, 40]],
  [1, 0.25, [0, 100], [0, 40]],
])('a turn of %d from %d', (fill, fillStart, x, y) => {
  const corners = draw({ fillBy: 'turn', fill, fillStart })
  expect(range(corners.map(c => c.x))).toEqual(x)
  expect(range(corners.map(c => c.y))).toEqual(y)
  for (const c of corners) expect(c.u).toBeCloseTo(c.x / 100)
})
