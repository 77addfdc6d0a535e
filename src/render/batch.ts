import {
  DynamicDrawUsage,
  InstancedBufferGeometry,
  InstancedInterleavedBuffer,
  InterleavedBufferAttribute,
  type Material,
  Mesh,
  type Scene,
} from 'three'
import { ROW } from './shaders'
import type { Solid } from './solids'

const INPUTS = ['row0', 'row1', 'row2', 'moment', 'looks', 'lights', 'edge']

/** Who has a row in a batch. */
export interface Member {
  batch: Batch | null
  index: number
}

/** All that shows one shape with one material: a row of numbers for each, drawn together. */
export class Batch {
  rows = new Float32Array(4 * ROW)
  readonly members: Member[] = []
  private readonly meshes: Mesh[]
  private buffer!: InstancedInterleavedBuffer

  /** One mesh for each of the materials, all over the same rows. */
  constructor(
    private readonly scene: Scene,
    private readonly solid: Solid,
    materials: Material[],
    order: number,
  ) {
    this.meshes = materials.map((material, i) => {
      const mesh = new Mesh(undefined, material)
      mesh.frustumCulled = false
      mesh.matrixAutoUpdate = false
      mesh.renderOrder = order + i
      scene.add(mesh)
      return mesh
    })
    this.allot()
  }

  add(member: Member): void {
    member.batch = this
    member.index = this.members.length
    this.members.push(member)
    if (this.members.length * ROW > this.rows.length) {
      const more = new Float32Array(this.rows.length * 2)
      more.set(this.rows)
      this.rows = more
      this.allot()
    }
  }

  /** The last one takes the free row. */
  remove(member: Member): void {
    const last = this.members.pop()!
    if (last !== member) {
      this.rows.copyWithin(member.index * ROW, last.index * ROW, (last.index + 1) * ROW)
      last.index = member.index
      this.members[last.index] = last
    }
    member.batch = null
  }

  /** Called once a frame, when all rows are written. */
  send(): void {
    const count = this.members.length
    for (const mesh of this.meshes) {
      mesh.visible = count > 0
      ;(mesh.geometry as InstancedBufferGeometry).instanceCount = count
    }
    if (!count) return
    this.buffer.clearUpdateRanges()
    this.buffer.addUpdateRange(0, count * ROW)
    this.buffer.needsUpdate = true
  }

  dispose(): void {
    for (const mesh of this.meshes) this.scene.remove(mesh)
    this.forget()
  }

  /** Frees the rows on the card, but not the shape, which others show too. */
  private forget(): void {
    const { geometry } = this.meshes[0]
    geometry.index = null
    for (const name of Object.keys(this.solid.attributes)) geometry.deleteAttribute(name)
    geometry.dispose()
  }

  private allot(): void {
    this.forget()
    const geometry = new InstancedBufferGeometry()
    this.buffer = new InstancedInterleavedBuffer(this.rows, ROW)
    this.buffer.setUsage(DynamicDrawUsage)
    geometry.index = this.solid.faces
    for (const [name, attribute] of Object.entries(this.solid.attributes)) geometry.setAttribute(name, attribute)
    INPUTS.forEach((name, i) => geometry.setAttribute(name, new InterleavedBufferAttribute(this.buffer, 4, i * 4)))
    for (const mesh of this.meshes) mesh.geometry = geometry
  }
}
