import {
  DynamicDrawUsage,
  InstancedBufferGeometry,
  InstancedInterleavedBuffer,
  InterleavedBufferAttribute,
  Mesh,
  type Scene,
} from 'three'
import { Mesh as Figure } from '#engine'
import type { Paint } from './paints'
import { ROW } from './shaders'
import type { Solid } from './solids'

const INPUTS = ['row0', 'row1', 'row2', 'moment', 'looks', 'lights', 'edge']

/** Who has a row in a batch. */
export interface Member {
  batch: Batch | null
  index: number
  holed: boolean // something of it is dissolved or fading
}

/** All that shows one shape with one material: a row of numbers for each, drawn together. */
export class Batch {
  rows = new Float32Array(4 * ROW)
  private members: Member[] = []
  private holed = 0
  private meshes: Mesh[]
  private buffer!: InstancedInterleavedBuffer

  constructor(
    private scene: Scene,
    private solid: Solid,
    private paint: Paint,
  ) {
    this.meshes = paint.holed.map((pass, i) => {
      const mesh = new Mesh(undefined, pass)
      mesh.frustumCulled = false
      mesh.matrixAutoUpdate = false
      mesh.renderOrder = paint.order + i
      scene.add(mesh)
      return mesh
    })
    // three.js is spared the sorting
    scene.children.sort((a, b) => a.renderOrder - b.renderOrder)
    this.allot()
  }

  add(member: Member): void {
    member.batch = this
    member.index = this.members.length
    this.members.push(member)
    if (this.members.length * ROW <= this.rows.length) return
    const more = new Float32Array(this.rows.length * 2)
    more.set(this.rows)
    this.rows = more
    this.allot()
  }

  /** The last one takes the free row. */
  remove(member: Member): void {
    this.setHoled(member, false)
    const last = this.members.pop()!
    if (last !== member) {
      this.rows.copyWithin(member.index * ROW, last.index * ROW, (last.index + 1) * ROW)
      last.index = member.index
      this.members[last.index] = last
    }
    member.batch = null
  }

  setHoled(member: Member, holed: boolean): void {
    if (holed === member.holed) return
    member.holed = holed
    this.holed += holed ? 1 : -1
  }

  /** Hands the rows over, when all of a frame are written. */
  send(): void {
    const count = this.members.length
    const passes = this.holed ? this.paint.holed : this.paint.passes
    // the ink line comes last
    const shown = count === 0 ? 0 : passes.length - (this.solid.lean && !Figure.inked ? 1 : 0)
    for (let i = 0; i < this.meshes.length; i++) {
      this.meshes[i].visible = i < shown
      if (i < passes.length) this.meshes[i].material = passes[i]
    }
    if (!count) return
    ;(this.meshes[0].geometry as InstancedBufferGeometry).instanceCount = count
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
