// What a node of the interface is for PixiJS: one `View`, which draws rows of quads and carries the views of its children.
import {
  Batcher,
  BatchGeometry,
  Container,
  colorBitGl,
  compileHighShaderGlProgram,
  ExtensionType,
  extensions,
  generateTextureBatchBitGl,
  getBatchSamplersUniformGroup,
  type InstructionSet,
  type Renderer,
  type RenderLayer,
  roundPixelsBitGl,
  Shader,
  type Texture,
} from 'pixi.js'

/** How the shader reads a texture. */
export const Paint = {
  Picture: 0,
  Grey: 2,
  Letter: 3, // only coverage, in the red channel
  CrispLetter: 4, // the same, on whole pixels
} as const

const noCorners = new Float32Array(0)
const noColors = new Uint32Array(0)

/** Quads from one texture. Several pieces of one view are drawn in their order. */
export class Piece {
  paint: number = Paint.Picture
  count = 0
  corners = noCorners // for each quad four times x, y, u, v, round the quad
  colors = noColors // for each quad alpha, blue, green, red

  // read by the batcher
  readonly batcherName = 'interface'
  readonly topology = 'triangle-list'
  readonly packAsQuad = false
  readonly indexOffset = 0
  readonly attributeOffset = 0
  room = 0 // quads that it has place for
  placed = 0 // quads that have place in the batch
  _textureId = 0
  _attributeStart = 0
  _indexStart = 0
  _batcher: Batcher = null!
  _batch: any = null

  constructor(
    readonly view: View,
    public texture: Texture,
  ) {}

  get blendMode() {
    return this.view.groupBlendMode
  }
  get attributeSize() {
    return this.room * 4
  }
  get indexSize() {
    return this.room * 6
  }

  /** Room for that many quads; what stood there is lost when it had to grow. */
  resize(count: number): void {
    this.count = count
    if (count <= this.room) return
    this.room = count < 4 ? count : (count + 3) & ~3
    this.corners = new Float32Array(this.room * 16)
    this.colors = new Uint32Array(this.room)
  }

  /** An upright quad. */
  place(i: number, x0: number, y0: number, x1: number, y1: number): void {
    const { corners } = this
    const at = i * 16
    corners[at] = corners[at + 12] = x0
    corners[at + 4] = corners[at + 8] = x1
    corners[at + 1] = corners[at + 5] = y1
    corners[at + 9] = corners[at + 13] = y0
  }

  /** The part of the texture that it shows; `v0` belongs to the quad's upper edge. */
  cut(i: number, u0: number, v0: number, u1: number, v1: number): void {
    const { corners } = this
    const at = i * 16
    corners[at + 2] = corners[at + 14] = u0
    corners[at + 6] = corners[at + 10] = u1
    corners[at + 3] = corners[at + 7] = v0
    corners[at + 11] = corners[at + 15] = v1
  }
}

/** A node's place, order and fading in the interface, with its own quads below its children. */
export class View extends Container {
  override readonly renderPipeId = 'view'
  pieces: Piece[] = []
  private placed = 0 // pieces in the batch

  /** To be called after a change of pieces, corners, colours or textures. */
  redraw(): void {
    if (this.didViewUpdate) return
    this.didViewUpdate = true
    ;(this.renderGroup ?? this.parentRenderGroup)?.onChildViewUpdate(this)
  }

  /** Whether the batch has no place for what the view shows now. */
  outgrown(): boolean {
    if (this.globalDisplayStatus < 7) return false
    if (this.placed !== this.pieces.length) return true
    for (const piece of this.pieces) {
      if (piece.placed !== piece.room || !piece._batcher.checkAndUpdateTexture(piece, piece.texture)) return true
    }
    return false
  }

  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    this.placed = this.pieces.length
    this.didViewUpdate = false
    for (const piece of this.pieces) {
      piece.placed = piece.room
      renderer.renderPipes.batch.addToBatch(piece, set)
    }
    super.collectRenderablesSimple(set, renderer, layer)
  }
}

/** Tells PixiJS how views change between two builds of its batches. */
class ViewPipe {
  static extension = { type: [ExtensionType.WebGLPipes], name: 'view' }
  validateRenderable(view: View): boolean {
    return view.outgrown()
  }
  updateRenderable(view: View): void {
    for (const piece of view.pieces) piece._batcher.updateElement(piece as never)
  }
  addRenderable(): void {}
  destroy(): void {}
}

const paintBit = {
  name: 'paint',
  vertex: {
    header: 'out float vPaint;',
    main: 'vPaint = aTextureIdAndRound.x;',
    end: `if (aTextureIdAndRound.x == ${Paint.CrispLetter}.) gl_Position.xy = roundPixels(gl_Position.xy, uResolution);`,
  },
  fragment: {
    header: 'in float vPaint;',
    main: `
      if (vPaint > ${Paint.Letter}. - .5) outColor = vec4(outColor.r);
      else if (vPaint > ${Paint.Grey}. - .5) outColor.rgb = vec3(dot(outColor.rgb, vec3(.2126, .7152, .0722)));`,
  },
}

let shader: Shader | null = null

/** Gathers the quads of many views into few draw calls. */
class InterfaceBatcher extends Batcher {
  static extension = { type: [ExtensionType.Batcher], name: 'interface' } as const
  name = 'interface'
  geometry = new BatchGeometry()
  protected vertexSize = 6
  shader = (shader ??=
    new Shader({
      glProgram: compileHighShaderGlProgram({
        name: 'interface',
        bits: [colorBitGl, generateTextureBatchBitGl(this.maxTextures), roundPixelsBitGl, paintBit],
      }),
      resources: { batchSamplers: getBatchSamplersUniformGroup(this.maxTextures) },
    }))

  override packAttributes(element: unknown, floats: Float32Array, ints: Uint32Array, at: number, textureId: number) {
    const { view, corners, colors, count, room, paint } = element as Piece
    const { a, b, c, d, tx, ty } = view.groupTransform
    // letters stay sharp where nothing turns or stretches them
    const crisp = paint === Paint.Letter && b === 0 && c === 0 && a === 1 && d === 1
    const last = (textureId << 16) | (crisp ? Paint.CrispLetter : paint)
    const alpha = view.renderGroup ? 1 : view.groupAlpha // a group fades as a whole, with these quads
    for (let quad = 0, from = 0; quad < count; quad++) {
      const color = colors[quad]!
      const faded = ((((color >>> 24) * alpha + 0.5) << 24) | (color & 0xffffff)) >>> 0
      for (let corner = 0; corner < 4; corner++, from += 4, at += 6) {
        const x = corners[from]!
        const y = corners[from + 1]!
        floats[at] = a * x + c * y + tx
        floats[at + 1] = b * x + d * y + ty
        floats[at + 2] = corners[from + 2]!
        floats[at + 3] = corners[from + 3]!
        ints[at + 4] = faded
        ints[at + 5] = last
      }
    }
    floats.fill(0, at, at + (room - count) * 24)
  }
  override packQuadAttributes() {}

  override packIndex(element: unknown, indices: Uint16Array | Uint32Array, at: number, first: number) {
    for (let quad = (element as Piece).room; quad > 0; quad--, at += 6, first += 4) {
      indices[at] = indices[at + 3] = first
      indices[at + 1] = first + 1
      indices[at + 2] = indices[at + 4] = first + 2
      indices[at + 5] = first + 3
    }
  }
}

extensions.add(InterfaceBatcher as never, ViewPipe as never)
