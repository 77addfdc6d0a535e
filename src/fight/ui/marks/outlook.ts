import { clock, type Node, type Vec3 } from '#engine'
import { fight } from '#fight/runtime/current'

// The fight camera sees no perspective, so one matrix a frame tells where all points of the field lie on a layer of the
// screen. It holds from the camera's move on, which comes before everything that follows fighters.

const matrix = new Float64Array(8) // x and y of a step along each axis, last those of the world's origin
let layerOf: Node | null = null
let frame = -1
const point: Vec3 = { x: 0, y: 0, z: 0 }

function look(layer: Node): void {
  const { camera } = fight.camera
  const project = (i: number, x: number, y: number, z: number) => {
    point.x = x
    point.y = y
    point.z = z
    layer.toLocal(camera.toScreen(point, point), point)
    matrix[i] = point.x - (i < 6 ? matrix[6]! : 0)
    matrix[i + 1] = point.y - (i < 6 ? matrix[7]! : 0)
  }
  project(6, 0, 0, 0)
  project(0, 1, 0, 0)
  project(2, 0, 1, 0)
  project(4, 0, 0, 1)
  layerOf = layer
  frame = clock.frame
}

/** Puts a node of the layer where that point of the field is seen. */
export function putOver(node: Node, layer: Node, { x, y, z }: Vec3): void {
  if (frame !== clock.frame || layer !== layerOf) look(layer)
  const m = matrix
  node.setPos(m[0]! * x + m[2]! * y + m[4]! * z + m[6]!, m[1]! * x + m[3]! * y + m[5]! * z + m[7]!)
}
