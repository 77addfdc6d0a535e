import { ROW } from './shaders'

const FIRST = 4 // rows that a block begins with
const INPUTS = ROW / 4
const BEHIND = 4 // inputs of the shape

/** Some rows side by side, for all that shows one shape with one material. */
export interface Block {
  first: number
  room: number
  readonly count: number // how many of them are in use
  /** Its rows lie elsewhere now. */
  settle(first: number, room: number): void
}

/** The rows of all batches in one buffer: to send many small ones takes the script much longer. */
export class Rows {
  data = new Float32Array(64 * ROW)
  private blocks: Block[] = []
  private end = 0 // of the rows that are given away
  private buffer: WebGLBuffer
  private size = 0 // numbers for which the card has room

  constructor(private gl: WebGL2RenderingContext) {
    this.buffer = gl.createBuffer()!
  }

  add(block: Block): void {
    this.blocks.push(block)
  }

  /** Gives a block its first rows, or twice as many as it has. */
  widen(block: Block): void {
    const room = Math.max(block.room * 2, FIRST)
    if ((this.end + room) * ROW > this.data.length) this.renew(room)
    this.put(block, room, this.data)
  }

  /** Hands them to the graphics card, when all of a frame are written. */
  send(): void {
    const { gl, data } = this
    gl.bindBuffer(gl.ARRAY_BUFFER, this.buffer)
    if (this.size !== data.length) gl.bufferData(gl.ARRAY_BUFFER, data, gl.DYNAMIC_DRAW)
    else gl.bufferSubData(gl.ARRAY_BUFFER, 0, data, 0, this.end * ROW)
    this.size = data.length
  }

  /** Has the vertex array that is bound read a block. */
  bind({ first }: Block): void {
    const { gl } = this
    gl.bindBuffer(gl.ARRAY_BUFFER, this.buffer)
    for (let i = 0; i < INPUTS; i++) {
      gl.enableVertexAttribArray(BEHIND + i)
      gl.vertexAttribPointer(BEHIND + i, 4, gl.FLOAT, false, ROW * 4, (first * INPUTS + i) * 16)
      gl.vertexAttribDivisor(BEHIND + i, 1)
    }
  }

  dispose(): void {
    this.gl.deleteBuffer(this.buffer)
  }

  /** Closes the gaps that blocks left when they moved or emptied. Half of the rows are free afterwards. */
  private renew(more: number): void {
    const { data, blocks } = this
    let needed = more
    for (const block of blocks) if (block.count) needed += block.room
    let { length } = data
    while (length < needed * 2 * ROW) length *= 2
    this.data = new Float32Array(length)
    this.end = 0
    for (const block of blocks) this.put(block, block.count ? block.room : 0, data)
  }

  private put(block: Block, room: number, from: Float32Array): void {
    const first = this.end
    this.data.set(from.subarray(block.first * ROW, (block.first + block.count) * ROW), first * ROW)
    this.end += room
    block.settle(first, room)
  }
}
