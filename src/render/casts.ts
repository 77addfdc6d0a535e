import type { Solid } from './solids'

/** Shapes on the graphics card: each is sent once, for all who show it. */
export class Casts {
  private known = new Map<Solid, WebGLBuffer[]>()

  constructor(readonly gl: WebGL2RenderingContext) {}

  /** Has the vertex array that is bound read this shape, in the first places of all shaders. */
  bind(solid: Solid): void {
    const { gl } = this
    const { points, normals, colors, swell, faces } = solid.model
    let buffers = this.known.get(solid)
    if (!buffers) {
      buffers = [points, normals, colors, swell].map(row => this.send(gl.ARRAY_BUFFER, row))
      buffers.push(this.send(gl.ELEMENT_ARRAY_BUFFER, faces))
      this.known.set(solid, buffers)
    }
    this.read(buffers, 0, 3, gl.FLOAT)
    this.read(buffers, 1, 4, gl.SHORT)
    this.read(buffers, 2, 4, gl.UNSIGNED_BYTE)
    this.read(buffers, 3, 4, gl.BYTE)
    gl.bindBuffer(gl.ELEMENT_ARRAY_BUFFER, buffers[4])
  }

  dispose(): void {
    for (const buffers of this.known.values()) for (const buffer of buffers) this.gl.deleteBuffer(buffer)
    this.known.clear()
  }

  private send(target: number, row: ArrayBufferView): WebGLBuffer {
    const { gl } = this
    const buffer = gl.createBuffer()!
    gl.bindBuffer(target, buffer)
    gl.bufferData(target, row, gl.STATIC_DRAW)
    return buffer
  }

  private read(buffers: WebGLBuffer[], place: number, size: number, type: number): void {
    const { gl } = this
    gl.bindBuffer(gl.ARRAY_BUFFER, buffers[place])
    gl.enableVertexAttribArray(place)
    gl.vertexAttribPointer(place, size, type, type !== gl.FLOAT, 0, 0)
  }
}
