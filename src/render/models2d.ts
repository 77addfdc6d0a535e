// Models that stand in the interface: all are drawn into one sheet, from which PixiJS takes them as pictures.
import { ExternalSource, Texture } from 'pixi.js'
import { OrthographicCamera, type WebGLRenderer, WebGLRenderTarget } from 'three'
import { clock, Mesh, type Node } from '#engine'
import type { Casts } from './casts'
import type { Drawn } from './drawn'
import { Model } from './model'
import type { Poses } from './poses'
import { Space } from './space'
import type { Guest, Surface } from './stage'

const WIDTH = 1024 // pixels of the sheet
const HIGHEST = 2048
const DEPTH = 8000 // pixels
const PATIENCE = 0.5 // seconds that the sheet stays higher than needed

// PixiJS asks the graphics card whether it knows the sheet, and everything would wait for the answer
Object.assign(ExternalSource.prototype, { _validateTexture() {} })

export class Models {
  private space: Space
  private models: Model[] = []
  private shown: Model[] = [] // in the sheet
  private eye = new OrthographicCamera()
  private target: WebGLRenderTarget | null = null
  private texture = Texture.EMPTY
  private shrink = 1
  private height = 0 // pixels that the models need
  private spare = 0 // seconds for which the sheet has been higher

  constructor(
    private surface: Surface,
    private renderer: WebGLRenderer,
    private poses: Poses,
    casts: Casts,
  ) {
    this.space = new Space(poses, casts, true)
    this.eye.position.z = DEPTH / 2
    this.eye.updateMatrixWorld()
    this.eye.matrixWorldAutoUpdate = false
  }

  /** The outermost mesh below a canvas is a model, with all below it. */
  guest(node: Node): Guest | null {
    return node.get(Mesh) ? this.of(node) : null
  }

  join(drawn: Drawn): void {
    this.space.add(drawn)
    drawn.model = this.of(drawn.top!.node)
    drawn.model.add(drawn)
  }

  draw(): boolean {
    const { renderer, space, eye } = this
    if (!this.choose()) return false
    for (let i = 0; i < this.shown.length; i++) this.shown[i].write(this.shrink)
    space.send()
    const { width, height } = this.target!
    space.paints.prepare(2 / width, 2 / height, DEPTH, clock.time)
    renderer.resetState()
    renderer.setRenderTarget(this.target)
    renderer.setClearColor(0, 0)
    renderer.clear()
    renderer.render(space.scene, eye)
    renderer.setRenderTarget(null)
    return true
  }

  dispose(): void {
    this.space.dispose()
    this.target?.dispose()
  }

  of(node: Node): Model {
    let model = this.models.find(m => m.node === node)
    if (!model) this.models.push((model = new Model(node)))
    return model
  }

  /** Whoever is seen gets a place in the sheet, and keeps it until one of them grows or another comes. */
  private choose(): boolean {
    const { models, shown } = this
    let count = 0
    let same = true
    for (let i = models.length - 1; i >= 0; i--) {
      const model = models[i]
      if (!model.node.isValid) models.splice(i, 1)
      else if (!model.measure(this.poses, this.surface.scale)) model.erase()
      else {
        same &&= shown[count] === model && !model.outgrown
        shown[count++] = model
      }
    }
    this.spare = this.target && this.target.height > this.height ? this.spare + clock.dt : 0
    if (!same || shown.length !== count || this.spare > PATIENCE) {
      shown.length = count
      this.arrange()
    }
    return count > 0
  }

  /** Puts them side by side in rows of about their height; all get smaller when there is too little room. */
  private arrange(): void {
    const order = [...this.shown].sort((a, b) => b.h - a.h)
    let height = 0
    for (this.shrink = 1; ; this.shrink *= 0.9) {
      let x = 0
      let y = 0
      height = 0
      for (const model of order) {
        const w = Math.ceil(model.w * this.shrink)
        if (x + w > WIDTH) {
          x = 0
          y = height
        }
        model.put(x, y)
        x += w
        height = Math.max(height, y + Math.ceil(model.h * this.shrink))
      }
      if (height <= HIGHEST && order.every(m => m.w * this.shrink <= WIDTH)) break
    }
    this.height = Math.ceil(height / 256) * 256
    this.allot()
    for (const model of order) model.cut(this.texture, this.shrink)
  }

  /** A new sheet, when they need a higher one or have needed a lower one for a while. */
  private allot(): void {
    const { height } = this
    if ((this.target?.height ?? 0) >= height && this.spare <= PATIENCE) return
    this.target?.dispose()
    this.target = null
    for (const model of this.models) model.forget()
    this.texture.destroy(true)
    this.texture = Texture.EMPTY
    if (!height) return
    const target = new WebGLRenderTarget(WIDTH, height, {
      samples: 4,
      generateMipmaps: false,
      resolveDepthBuffer: false,
    })
    this.target = target
    Object.assign(this.eye, { left: 0, right: WIDTH, top: height, bottom: 0, near: 0, far: DEPTH })
    this.eye.updateProjectionMatrix()
    // three.js hands its textures out under an inner name only
    this.renderer.initRenderTarget(target)
    const { __webglTexture: resource } = this.renderer.properties.get(target.texture) as {
      __webglTexture: WebGLTexture
    }
    const source = new ExternalSource({ resource, renderer: this.surface.pixi, width: WIDTH, height })
    source.alphaMode = 'premultiplied-alpha'
    this.texture = new Texture({ source })
  }
}
