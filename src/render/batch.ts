import { Mesh as Figure } from '#engine'
import type { Casts } from './casts'
import type { Layer } from './layer'
import type { Block, Rows } from './rows'
import { ROW } from './shaders'
import type { Solid } from './solids'

/** Who has a row in a batch. */
export interface Member {
  batch: Batch | null
  index: number // of its row
  holed: boolean // something of it is dissolved or fading
}

/** All that shows one shape with one material: a row of numbers for each, drawn together. */
export class Batch implements Block {
  first = 0
  room = 0
  private members: Member[] = []
  private holed = 0
  private inputs: WebGLVertexArrayObject | null = null

  /** `whole`: the passes of its material; `dissolving`: while something is dissolved or fading. */
  constructor(
    private casts: Casts,
    private table: Rows,
    private solid: Solid,
    private whole: Layer[],
    private dissolving: Layer[],
  ) {
    table.add(this)
  }

  get rows(): Float32Array {
    return this.table.data
  }
  get count(): number {
    return this.members.length
  }

  add(member: Member): void {
    if (this.count === this.room) this.table.widen(this)
    member.batch = this
    member.index = this.first + this.count
    this.members.push(member)
  }

  /** The last one takes the free row. */
  remove(member: Member): void {
    this.setHoled(member, false)
    const last = this.members.pop()!
    if (last !== member) {
      this.rows.copyWithin(member.index * ROW, last.index * ROW, (last.index + 1) * ROW)
      last.index = member.index
      this.members[last.index - this.first] = last
    }
    member.batch = null
  }

  setHoled(member: Member, holed: boolean): void {
    if (holed === member.holed) return
    member.holed = holed
    this.holed += holed ? 1 : -1
  }

  /** Takes part in the passes of this frame, when all its rows are written. */
  join(): void {
    if (!this.count) return
    const layers = this.holed ? this.dissolving : this.whole
    // the ink line comes last
    const shown = layers.length - (this.solid.lean && !Figure.inked ? 1 : 0)
    for (let i = 0; i < shown; i++) layers[i].add(this)
  }

  draw(gl: WebGL2RenderingContext): void {
    if (this.inputs) gl.bindVertexArray(this.inputs)
    else this.read(gl)
    const { faces } = this.solid.model
    const type = faces.BYTES_PER_ELEMENT === 2 ? gl.UNSIGNED_SHORT : gl.UNSIGNED_INT
    gl.drawElementsInstanced(gl.TRIANGLES, faces.length, type, 0, this.count)
  }

  settle(first: number, room: number): void {
    for (let i = 0; i < this.count; i++) this.members[i].index = first + i
    this.first = first
    this.room = room
    this.dispose()
  }

  dispose(): void {
    if (this.inputs) this.casts.gl.deleteVertexArray(this.inputs)
    this.inputs = null
  }

  private read(gl: WebGL2RenderingContext): void {
    this.inputs = gl.createVertexArray()
    gl.bindVertexArray(this.inputs)
    this.casts.bind(this.solid)
    this.table.bind(this)
  }
}
