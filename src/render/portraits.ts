import { OrthographicCamera, type WebGLRenderer, WebGLRenderTarget } from 'three'
import { Animation, assets, Mesh, make, Node, type Prefab } from '#engine'
import type { Casts } from './casts'
import { Drawn } from './drawn'
import type { Poses } from './poses'
import { Space } from './space'
import type { Portrait, Spot } from './stage'

const DEPTH = 60 // metres
const AT_ONCE = 2 ** 19 // pixels that are drawn at once: each takes 40 bytes for this moment

/** They wait for a frame, when the context is three.js's, also for the first one after a lost context. */
const waiting: Order[] = []
interface Order {
  prefab: Prefab
  of: Portrait
  into?: Spot
  done(picture: ImageData | null): void
  fail(error: unknown): void
}

/** Pictures of figures, drawn once and kept by whoever asked. */
export class Portraits {
  private eye = new OrthographicCamera()

  constructor(
    private renderer: WebGLRenderer,
    private poses: Poses,
    private casts: Casts,
  ) {}

  /** Straight into a texture, or else as pixels, which come some frames later. */
  order(of: Portrait, into?: Spot): Promise<ImageData | null> {
    return new Promise((done, fail) =>
      assets.load('prefab', of.portrait, (prefab, error) => {
        if (prefab) waiting.push({ prefab, of, into, done, fail })
        else fail(error)
      }),
    )
  }

  /** One each frame, so that none stutters. */
  draw(): boolean {
    const next = waiting.shift()
    if (!next) return false
    try {
      this.take(next)
    } catch (error) {
      next.fail(error)
    }
    return true
  }

  /** In bands: a whole landscape, smoothed, would for a moment need as much room as all else. */
  private take(order: Order): void {
    const { renderer, eye } = this
    const { prefab, of, into, done } = order
    const w = into?.w ?? Math.round(of.w * of.scale)
    const h = into?.h ?? Math.round(of.h * of.scale)
    const rim = into?.rim ?? 0
    const width = w + rim * 2
    const height = h + rim * 2
    const band = Math.min(height, Math.floor(AT_ONCE / width))
    const metre = h / (of.half * 2) // in pixels
    const side = width / 2 / metre
    const low = of.y - height / 2 / metre
    const target = new WebGLRenderTarget(width, band, { samples: 4, generateMipmaps: false, resolveDepthBuffer: false })
    const space = new Space(this.poses, this.casts, true)
    const stand = this.pose(space, prefab, of, of.line ? (of.line * w) / of.w : h / 90)
    const pixels = new Uint8Array(into ? 0 : width * height * 4)
    const reads: Promise<unknown>[] = []
    renderer.resetState()
    renderer.setClearColor(0, 0)
    space.paints.prepare(2 / width, 2 / band, DEPTH, 0)
    eye.position.z = DEPTH / 2
    for (let from = 0; from < height; from += band) {
      const rows = Math.min(band, height - from)
      const bottom = low + from / metre
      Object.assign(eye, {
        left: of.x - side,
        right: of.x + side,
        top: bottom + band / metre,
        bottom,
        near: 0,
        far: DEPTH,
      })
      eye.updateProjectionMatrix()
      renderer.setRenderTarget(target)
      renderer.clear()
      renderer.render(space.scene, eye)
      if (into) this.copy(target, into, from, rows)
      else {
        const part = pixels.subarray(from * width * 4, (from + rows) * width * 4)
        reads.push(renderer.readRenderTargetPixelsAsync(target, 0, 0, width, rows, part))
      }
    }
    space.dispose()
    this.casts.dispose() // most of these figures never stand anywhere else
    stand.destroy()
    renderer.setRenderTarget(null)
    target.dispose()
    Promise.all(reads).then(
      () => done(into ? null : image(pixels, width, height)),
      () => waiting.push(order), // the context was lost meanwhile
    )
  }

  private pose(space: Space, prefab: Prefab, { clip, time = 0, yaw, pitch }: Portrait, line: number): Node {
    const node = make(prefab)
    const stand = new Node()
    node.rotY = yaw
    stand.rotX = pitch
    node.parent = stand
    this.fill(space, node, clip, time, line)
    return stand
  }

  /** Some rows, upside down, as textures of pictures are. `from`: those below them. */
  private copy(target: WebGLRenderTarget, { texture, x, y, w, h, rim }: Spot, from: number, rows: number): void {
    const { renderer } = this
    const gl = renderer.getContext() as WebGL2RenderingContext
    // three.js hands its framebuffers out under an inner name only
    const { __webglFramebuffer: source } = renderer.properties.get(target) as { __webglFramebuffer: WebGLFramebuffer }
    const to = gl.createFramebuffer()
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, source)
    gl.bindFramebuffer(gl.DRAW_FRAMEBUFFER, to)
    gl.framebufferTexture2D(gl.DRAW_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0)
    const [left, right, bottom] = [x - rim, x + w + rim, y + h + rim - from]
    gl.blitFramebuffer(0, 0, right - left, rows, left, bottom, right, bottom - rows, gl.COLOR_BUFFER_BIT, gl.NEAREST)
    gl.deleteFramebuffer(to)
    renderer.resetState()
  }

  private fill(space: Space, node: Node, clip: string | undefined, time: number, line: number): void {
    const animation = node.first(Animation)
    animation?.play(clip)
    const state = animation?.state(clip)
    if (state) state.time = time
    // a shadow would lie before the feet
    const meshes = node.all(Mesh).filter(m => isShown(m.node, node) && m.material !== 'shadow')
    const drawn = meshes.map(mesh => (mesh._view = new Drawn(mesh)) as Drawn)
    for (const view of drawn) {
      view.relate()
      space.add(view)
    }
    for (const carried of [false, true])
      for (const view of drawn) {
        if (!view.batch || carried !== (view.carrier !== null)) continue
        if (!carried) view.pose(this.poses)
        view.stand(this.poses, null, null)
        view.write()
        view.paint(line)
      }
    space.send()
  }
}

function isShown(node: Node, top: Node): boolean {
  for (let up = node; up !== top; up = up.parent!) if (!up.active) return false
  return true
}

/** Pixels from the lower row up, alpha multiplied in, to what a canvas takes. They are turned where they lie. */
function image(pixels: Uint8Array<ArrayBuffer>, width: number, height: number): ImageData {
  const data = new Uint8ClampedArray(pixels.buffer)
  const row = width * 4
  for (let high = 0, low = data.length - row; high < low; high += row, low -= row) {
    const kept = data.slice(high, high + row)
    data.copyWithin(high, low, low + row)
    data.set(kept, low)
  }
  for (let i = 3; i < data.length; i += 4) {
    const alpha = data[i]
    if (alpha === 0 || alpha === 255) continue // nearly all: only edges show something through
    for (let c = i - 3; c < i; c++) data[c] = (data[c] * 255) / alpha
  }
  return new ImageData(data, width, height)
}
