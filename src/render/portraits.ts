import { OrthographicCamera, type WebGLRenderer, WebGLRenderTarget } from 'three'
import { Animation, assets, Mesh, make, Node, type Prefab } from '#engine'
import type { Casts } from './casts'
import { Drawn } from './drawn'
import type { Poses } from './poses'
import { Space } from './space'
import type { Portrait, Spot } from './stage'

const DEPTH = 60 // metres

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

  private take(order: Order): void {
    const { renderer } = this
    const { prefab, of, into, done } = order
    const w = into?.w ?? Math.round(of.w * of.scale)
    const h = into?.h ?? Math.round(of.h * of.scale)
    const rim = into?.rim ?? 0
    const width = w + rim * 2
    const height = h + rim * 2
    const target = new WebGLRenderTarget(width, height, { samples: 4, generateMipmaps: false })
    this.drawInto(target, prefab, { ...of, half: (of.half * height) / h }, of.line ? (of.line * w) / of.w : h / 90)
    if (into) {
      this.copy(target, into)
      done(null)
    } else {
      const pixels = new Uint8Array(width * height * 4)
      renderer.readRenderTargetPixelsAsync(target, 0, 0, width, height, pixels).then(
        () => done(image(pixels, width, height)),
        () => waiting.push(order), // the context was lost meanwhile
      )
    }
    renderer.setRenderTarget(null)
    target.dispose()
  }

  private drawInto(target: WebGLRenderTarget, prefab: Prefab, of: Portrait, line: number): void {
    const { renderer, eye } = this
    const { width, height } = target
    const { clip, time = 0, yaw, pitch, x, y, half } = of
    const space = new Space(this.poses, this.casts, true)
    const node = make(prefab)
    const stand = new Node()
    node.rotY = yaw
    stand.rotX = pitch
    node.parent = stand
    this.fill(space, node, clip, time, line)
    const side = (half * width) / height
    Object.assign(eye, { left: x - side, right: x + side, top: y + half, bottom: y - half, near: 0, far: DEPTH })
    eye.position.z = DEPTH / 2
    eye.updateProjectionMatrix()
    space.paints.prepare(2 / width, 2 / height, DEPTH, 0)
    renderer.resetState()
    renderer.setRenderTarget(target)
    renderer.setClearColor(0, 0)
    renderer.clear()
    renderer.render(space.scene, eye)
    space.dispose()
    stand.destroy()
  }

  /** Upside down, as textures of pictures are. */
  private copy(target: WebGLRenderTarget, { texture, x, y, w, h, rim }: Spot): void {
    const { renderer } = this
    const gl = renderer.getContext() as WebGL2RenderingContext
    // three.js hands its framebuffers out under an inner name only
    const { __webglFramebuffer: from } = renderer.properties.get(target) as { __webglFramebuffer: WebGLFramebuffer }
    const to = gl.createFramebuffer()
    gl.bindFramebuffer(gl.READ_FRAMEBUFFER, from)
    gl.bindFramebuffer(gl.DRAW_FRAMEBUFFER, to)
    gl.framebufferTexture2D(gl.DRAW_FRAMEBUFFER, gl.COLOR_ATTACHMENT0, gl.TEXTURE_2D, texture, 0)
    const [left, right, top, bottom] = [x - rim, x + w + rim, y - rim, y + h + rim]
    gl.blitFramebuffer(0, 0, right - left, bottom - top, left, bottom, right, top, gl.COLOR_BUFFER_BIT, gl.NEAREST)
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

/** Pixels from the lower row up, alpha multiplied in, to what a canvas takes. */
function image(pixels: Uint8Array, width: number, height: number): ImageData {
  const result = new ImageData(width, height)
  const row = width * 4
  for (let y = 0; y < height; y++)
    for (let i = 0; i < row; i += 4) {
      const from = (height - 1 - y) * row + i
      const alpha = pixels[from + 3]
      const to = y * row + i
      for (let c = 0; c < 3; c++) result.data[to + c] = alpha ? (pixels[from + c] * 255) / alpha : 0
      result.data[to + 3] = alpha
    }
  return result
}
