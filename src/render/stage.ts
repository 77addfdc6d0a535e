// One canvas and one WebGL2 context, on which PixiJS and three.js draw in turn.
import { type Container, Texture, Ticker, WebGLRenderer } from 'pixi.js'
import { type Node, scene, screen } from '#engine'
import { ALL, type Changing, changes } from '../engine/seam'
import './painter'
import { fetchImage } from './originals'
import { Pictures } from './pictures'
import { Piece, View } from './quads'
import { Interface } from './sync2d'

// ---- What the two halves call of each other ----
// `sync3d.ts` exports `create3d(surface: Surface): Half3d`. It is fetched after the first picture and made again
// after a lost context; each time it then hears of every node of the scene, with all flags.

/** What both halves draw on. */
export interface Surface {
  readonly canvas: HTMLCanvasElement
  readonly gl: WebGL2RenderingContext
  readonly pixi: WebGLRenderer // an `ExternalSource` needs it
  width: number // device pixels
  height: number
  scale: number // device pixels in one unit of the interface
}

/** What three.js draws: the fight, and the models that stand in the interface. */
export interface Half3d {
  /** A node changed that PixiJS doesn't draw alone: outside all canvases, or on or below a model in the interface. */
  changed(node: Changing, what: number): void
  /** Asked once for a node below a canvas, and again when its components change: what shows its model or particles. */
  guest(node: Node): Guest | null
  /** Called each frame, in this order, after `changed`. True when something was drawn: the context's state is then another. */
  drawSheet(): boolean
  drawFight(): boolean
  /** Draws a figure or a landscape once: pixels from the upper row down, alpha not multiplied in. */
  portrait(of: Portrait): Promise<ImageData>
  /** The same, straight into a texture: nobody has to wait for the graphics card. */
  paint(of: Portrait, into: Spot): Promise<unknown>
  /** The surface has another size or scale. */
  resized(): void
  dispose(): void
}

/** A prefab seen by a camera without perspective, on a clear background. */
export interface Portrait {
  w: number // units
  h: number
  scale: number // pixels in a unit
  portrait: string // path of the prefab
  clip?: string
  time?: number // seconds into the clip
  yaw: number // degrees, of the prefab
  pitch: number // how far down the camera looks
  x: number // the point of the plane z = 0 that is in the middle
  y: number
  half: number // metres from there to the upper edge
  line?: number // units: width of the ink line
}

/** Pixels in a texture whose first row is the upper one. */
export interface Spot {
  texture: WebGLTexture
  x: number
  y: number
  w: number
  h: number
  rim: number // so much more on all sides
}

/** A guest among the widgets. PixiJS places it, fades it and cuts it off; the 3D half fills it. */
export interface Guest {
  /** Its y axis points up, as everywhere below the canvases: a three.js target needs no flipping. */
  view: Container
  /**
   * True: one picture of the node and all below it, in the axes of the node's parent; rotation and scale are in the
   * picture already, and only the node's x, y and opacity apply. False: it lies in the node's own axes, below its children.
   */
  whole: boolean
}

const SHARPEST = 2 // device pixels in one unit: more can't be seen, only felt
const BACKGROUND = [0.118, 0.071, 0.188, 1] // behind everything, seen only before the first picture

/** Shows nothing, but has the shader made while the first pictures are still on their way. */
function firstView(): View {
  const view = new View()
  const piece = new Piece(view, Texture.EMPTY)
  piece.resize(1)
  view.pieces.push(piece)
  return view
}

/** Without it no fight can be seen: it is tried until it comes. */
async function fetch3d(): Promise<typeof import('./sync3d')> {
  for (;;) {
    try {
      return await import('./sync3d')
    } catch {
      await new Promise(next => setTimeout(next, 2000))
    }
  }
}

export class Stage implements Surface {
  readonly pixi = new WebGLRenderer()
  width = 1
  height = 1
  scale = 1
  pictures!: Pictures
  private fits = false
  private flat = new Interface(this)
  private half3d: Half3d | null = null
  private coming: Promise<Half3d> | null = null

  private constructor(
    readonly canvas: HTMLCanvasElement,
    readonly gl: WebGL2RenderingContext,
  ) {}

  /** Null where the browser has no WebGL2. */
  static async open(canvas: HTMLCanvasElement): Promise<Stage | null> {
    const gl = canvas.getContext('webgl2', { alpha: false, stencil: true, powerPreference: 'high-performance' })
    if (!gl) return null
    const stage = new Stage(canvas, gl)
    await stage.pixi.init({ canvas, context: gl, skipExtensionImports: true, gcActive: false })
    Ticker.system.stop() // frames are ours, and nothing else waits for it
    stage.pixi.render({ container: firstView() })
    // as fine as a window that fills this screen will need them
    const { width, height } = window.screen
    const fullScreen = Math.min(width / screen.design.w, height / screen.design.h) * devicePixelRatio
    const detail = Math.min(Math.max(fullScreen, 1), SHARPEST)
    stage.pictures = new Pictures(stage.pixi, detail, stage.portray)
    changes.on = true
    canvas.addEventListener('webglcontextlost', () => stage.leave3d())
    canvas.addEventListener('webglcontextrestored', () => stage.restore())
    return stage
  }

  get isLost(): boolean {
    return this.gl.isContextLost()
  }

  /** The page has another size. The next picture takes it: until then a resized canvas would be black. */
  resize(): void {
    this.fits = false
  }
  /** The canvas fills the page, whose size the scene knows already. */
  private fit(): void {
    this.fits = true
    const { hostW, hostH, w } = screen
    const ratio = Math.min(devicePixelRatio, (SHARPEST * w) / hostW)
    this.width = Math.round(hostW * ratio)
    this.height = Math.round(hostH * ratio)
    this.scale = this.width / w
    this.pixi.resize(this.width, this.height)
    this.flat.resized()
    this.half3d?.resized()
  }

  draw(): void {
    if (!this.fits) this.fit()
    const { list } = changes
    for (let i = 0; i < list.length; i++) {
      const node = list[i] as Node
      const what = node.changed
      node.changed = 0
      const rest = this.flat.apply(node, what)
      if (rest) this.half3d?.changed(node, rest)
    }
    list.length = 0
    this.flat.finish()
    this.pictures.finish()

    const { pixi, half3d, gl } = this
    pixi.render({ container: this.flat.below, clear: true, clearColor: BACKGROUND })
    const models = half3d?.drawSheet()
    const fight = half3d?.drawFight()
    if (models || fight) {
      gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)
      pixi.resetState()
    }
    pixi.render({ container: this.flat.above, clear: false })
  }

  /** The graphics card forgets everything. PixiJS helps itself, the 3D half begins anew. */
  private leave3d(): void {
    this.flat.meet(null)
    this.half3d?.dispose()
    this.half3d = null
  }
  private restore(): void {
    void this.pictures.restore()
    this.flat.restore()
    if (!this.coming) return
    this.coming = null
    void this.open3d()
  }

  /** What is no file: straight into its texture, or as an image when it stands on another one. */
  private portray = async (of: Portrait, on: Spot | string): Promise<CanvasImageSource | null> => {
    const half3d = await this.open3d()
    if (typeof on !== 'string') {
      await half3d.paint(of, on)
      return null
    }
    const pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
    const { canvas } = pen
    canvas.width = Math.round(of.w * of.scale)
    canvas.height = Math.round(of.h * of.scale)
    if (canRead(pen)) pen.putImageData(await half3d.portrait(of), 0, 0)
    pen.globalCompositeOperation = 'destination-over'
    pen.drawImage(await fetchImage(on), 0, 0, canvas.width, canvas.height)
    return canvas
  }

  /** Fetches the 3D half. The first picture doesn't wait for it. */
  open3d(): Promise<Half3d> {
    this.coming ??= this.make3d()
    return this.coming
  }

  private async make3d(): Promise<Half3d> {
    const { create3d } = await fetch3d()
    while (this.isLost) await new Promise(next => setTimeout(next, 100)) // it can't begin without a graphics card
    // when the card was lost on the way, it was asked for twice
    return this.half3d ?? this.take(create3d(this))
  }

  private take(half3d: Half3d): Half3d {
    this.half3d = half3d
    this.flat.meet(half3d)
    this.introduce(scene)
    return half3d
  }

  /** Tells the 3D half of all nodes that it draws. Hidden ones come when they are shown. */
  private introduce(node: Node): void {
    if (!this.flat.draws(node)) {
      if (node.activeInTree) this.half3d!.changed(node, ALL)
      else node.changed |= ALL
    }
    for (const child of node._children) this.introduce(child)
  }
}

/** A browser that guards its player's privacy gives noise in place of pixels: a landscape then shows without its trees. */
const canRead = (empty: CanvasRenderingContext2D): boolean =>
  empty.getImageData(0, 0, 1, 1).data.every(value => value < 8)
