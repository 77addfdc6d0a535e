import { Object3D, type OrthographicCamera, type WebGLRenderer } from 'three'
import { Animation, clock, type Node, scene, screen } from '#engine'
import { meshes } from '../../src/engine/mesh'
import { fromWorld, multiply } from '../../src/render/affine'
import type { Drawn } from '../../src/render/drawn'
import type { Clouds } from '../../src/render/particles'
import type { Poses } from '../../src/render/poses'
import { ROW } from '../../src/render/shaders'
import type { Space } from '../../src/render/space'
import type { Stage } from '../../src/render/stage'
import type { NodeView } from '../../src/render/views'

/** What the 3D half keeps to itself. */
interface World {
  fight: Space
  clouds: Clouds
  poses: Poses
  renderer: WebGLRenderer
  eye: OrthographicCamera
}
interface Interface {
  below: NodeView
  above: NodeView
}

const upright = new Float64Array([1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1, 0])
const posed = new Float64Array(12)

/**
 * The scene of this moment without our nodes: three.js's objects and PixiJS's containers are moved by hand. Shapes,
 * materials and draws are the same, so that the difference is what the scene layer costs.
 */
export class Direct {
  private readonly root = new Object3D()
  private readonly objects = new Map<Node, Object3D>()
  private readonly figures: { view: Drawn; object: Object3D; animation: Animation | null }[]
  private readonly world: World
  private readonly flat: Interface

  constructor(private readonly stage: Stage) {
    this.world = stage['half3d'] as unknown as World
    this.flat = stage['flat'] as unknown as Interface
    this.figures = meshes.list
      .map(mesh => mesh._view as Drawn)
      .filter(({ batch, top }) => batch && !top)
      .map(view => ({ view, object: this.objectOf(view.node), animation: view.node.get(Animation) }))
  }

  move3d(node: Node, x: number, z: number): void {
    this.objects.get(node)?.position.set(x, node.y, z)
  }
  move2d(node: Node, x: number, y: number): void {
    ;(node.view as NodeView).position.set(x, y)
  }

  draw(): void {
    const { clouds, fight, poses, renderer, eye } = this.world
    const { pixi, gl, width, height } = this.stage
    this.root.updateMatrixWorld()
    for (const { view, object, animation } of this.figures) {
      const { rows } = view.batch!
      const row = view.index * ROW
      fromWorld(object.matrixWorld.elements as unknown as Float64Array, rows, row)
      if (animation?._shown) animation._shown.time = (animation._shown.time + clock.dt) % animation._shown.length
      if (!view.carrier) view.pose(poses)
      else if (view.part >= 0) {
        view.carrier.limb(poses, view.part, posed as unknown as Float32Array)
        multiply(rows.subarray(row, row + 12), posed, rows, row)
      }
    }
    pixi.render({ container: this.flat.below, clear: true })
    clouds.move3d({ upY: 0.7, upZ: -0.7 }, upright)
    fight.send()
    fight.paints.prepare(2 / screen.w, 2 / screen.h, 400, clock.time)
    renderer.resetState()
    renderer.setRenderTarget(null)
    renderer.setViewport(0, 0, width, height)
    renderer.clearDepth()
    renderer.render(fight.scene, eye)
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)
    pixi.resetState()
    pixi.render({ container: this.flat.above, clear: false })
  }

  /** With all that carry it. */
  private objectOf(node: Node): Object3D {
    let object = this.objects.get(node)
    if (object) return object
    object = new Object3D()
    object.position.set(node.x, node.y, node.z)
    object.rotation.set(
      ...([node.rotX, node.rotY, node.rotZ].map(a => (a * Math.PI) / 180) as [number, number, number]),
    )
    object.rotation.order = 'YXZ'
    object.scale.set(node.scaleX, node.scaleY, node.scaleZ)
    this.objects.set(node, object)
    const { parent } = node
    ;(parent && parent !== scene ? this.objectOf(parent) : this.root).add(object)
    return object
  }
}
