// What a node of the interface is for PixiJS: one `View`, which draws rows of quads and carries the views of its children.
import {
  type Batcher,
  Container,
  ExtensionType,
  extensions,
  type InstructionSet,
  type Renderer,
  type RenderLayer,
  type Texture,
} from 'pixi.js'

/** How a texture is read; any of them together. */
export const Paint = {
  Grey: 1,
  Letter: 2, // only coverage, in the red channel
  Crisp: 4, // corners on whole pixels
  Finest: 8, // never a coarser level of the texture: a border squeezes what lies inside, but is no smaller itself
} as const

const noCorners = new Float32Array(0)
const noColors = new Uint32Array(0)

/** Quads from one texture. Several pieces of one view are drawn in their order. */
export class Piece {
  paint = 0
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
      if (piece.placed !== piece.room) return true
      if (piece.placed && !piece._batcher.checkAndUpdateTexture(piece, piece.texture)) return true
    }
    return false
  }

  override collectRenderablesSimple(set: InstructionSet, renderer: Renderer, layer: RenderLayer): void {
    this.placed = this.pieces.length
    this.didViewUpdate = false
    for (const piece of this.pieces) {
      piece.placed = piece.room
      // PixiJS takes a batch without quads for one with all of them
      if (piece.room) renderer.renderPipes.batch.addToBatch(piece, set)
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
    for (const piece of view.pieces) if (piece.placed) piece._batcher.updateElement(piece as never)
  }
  addRenderable(): void {}
  destroy(): void {}
}

extensions.add(ViewPipe as never)
