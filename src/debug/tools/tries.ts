// Tried out before it was built into the game: a flight along a curve, and a map of tiles that slant.
import { Component, type Node, register, tween, type Vec3 } from '#engine'

const bezier = ([a, b, c, d]: readonly number[], k: number) =>
  (1 - k) ** 3 * a! + 3 * (1 - k) ** 2 * k * b! + 3 * (1 - k) * k * k * c! + k ** 3 * d!

export class Test2 extends Component {
  override start(): void {
    const flight = { k: 0 }
    const move = (k: number) => this.node.setPos(bezier([-200, -100, 0, 200], k), bezier([0, 150, 150, 0], k))
    tween(flight).to(0.5, { k: 1 }, 'quartOut', move).start()
  }
}

const ROW = 150 // units
const COLUMN = ROW * Math.cos(Math.PI / 5)

/** On a scroll view: which tile lies where. */
export class BigMap extends Component {
  realMap: Node | null = null
  showMap: Node | null = null
  testMap: Node | null = null

  override onEnable(): void {
    this.listen(this.node, 'scroll', () => this.redraw())
    this.listen(this.node, 'scrollend', () => this.redraw())
  }
  redraw(): void {}

  /** The tile below a place of the content, and the place from that tile's corner. */
  getTile({ x, y }: { x: number; y: number }) {
    const row = Math.floor(y / ROW)
    const column = Math.floor(-x / COLUMN)
    return { row, column, x: x + COLUMN * row, y: y - ROW * column }
  }
  getTilePos(layer: Node, tile: Vec3): Vec3 {
    const { x, y, z } = layer.parent!.pos
    return { x: x + tile.x, y: y + tile.y - layer.h, z: z + tile.z }
  }
}
register({ Test2, BigMap })
