import { type Node, Sprite } from '#engine'
import { gridUI } from '#fight/runtime/field/grid'

const middle = { color: '#00ffff', alpha: 150 }
const other = { color: '#000000', alpha: 50 }

/** Fills a tile with grid lines: copies of its first child across, of its second one upwards. */
export function drawGrid(grid: Node): void {
  const [across, up] = grid.children as [Node, Node]
  for (let row = 0; row < 68; row++) {
    const line = copy(across, row === 0)
    line.y = gridUI * row - 804
    line.h = row === 0 ? 6 : 2
  }
  for (let column = 0; column < 35; column++) {
    const line = copy(up, column === 17)
    line.x = gridUI * column - 408
    line.w = column === 17 ? 4 : 2
  }
  across.active = up.active = false
}

function copy(template: Node, isMiddle: boolean): Node {
  const line = template.clone()
  Object.assign(line.get(Sprite)!, isMiddle ? middle : other)
  line.parent = template.parent
  return line
}
