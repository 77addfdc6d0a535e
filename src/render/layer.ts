import { BufferGeometry, Mesh, type RawShaderMaterial, type Scene } from 'three'
import type { Batch } from './batch'

const nothing = new BufferGeometry()

/**
 * One pass of a material. three.js sets the card up for it and finds nothing to draw; then it is the turn of all batches
 * that show it. Each of them costs a tenth of what a mesh of its own would.
 */
export class Layer {
  private mesh: Mesh
  private batches: Batch[] = []
  private count = 0 // of those that are drawn in this frame

  constructor(gl: WebGL2RenderingContext, scene: Scene, pass: RawShaderMaterial, order: number) {
    const mesh = new Mesh(nothing, pass)
    mesh.frustumCulled = mesh.matrixAutoUpdate = false
    mesh.renderOrder = order
    mesh.onAfterRender = () => {
      for (let i = 0; i < this.count; i++) this.batches[i].draw(gl)
      gl.bindVertexArray(null) // as three.js left it
    }
    this.mesh = mesh
    scene.add(mesh)
    // three.js is spared the sorting
    scene.children.sort((a, b) => a.renderOrder - b.renderOrder)
  }

  /** A new frame. */
  begin(): void {
    this.count = 0
    this.mesh.visible = false
  }
  add(batch: Batch): void {
    this.batches[this.count++] = batch
    this.mesh.visible = true
  }
}
