import { Texture } from 'pixi.js'
import { CanvasTexture } from 'three'
import { assets } from '#engine'
import { fetchImage } from './originals'
import type { Picture } from './pictures'
import type { Piece } from './quads'

const CELL = 128 // pixels
export const ACROSS = 8 // pictures in a row
export const GLOWS = 128 // added to a picture's number: it only adds light

/** The pictures of all particles side by side, for three.js and PixiJS alike. */
export class Motes {
  private pen = document.createElement('canvas').getContext('2d')!
  readonly texture = new CanvasTexture(this.pen.canvas)
  readonly flat: Texture
  private places = new Map<string, number>([['', 0]])

  constructor() {
    const { pen } = this
    pen.canvas.width = pen.canvas.height = CELL * ACROSS
    const soft = pen.createRadialGradient(CELL / 2, CELL / 2, 0, CELL / 2, CELL / 2, CELL / 2)
    soft.addColorStop(0.25, '#fff')
    soft.addColorStop(1, '#fff0')
    pen.fillStyle = soft
    pen.fillRect(0, 0, CELL, CELL)
    this.drawStreak()
    this.flat = Texture.from(pen.canvas)
    this.texture.flipY = false
    this.texture.premultiplyAlpha = true
    this.texture.generateMipmaps = false
  }

  /** The number of a picture; a soft dot while it is not loaded. */
  place(path: string): number {
    const known = this.places.get(path)
    if (known !== undefined) return known
    const frame = assets.get('frame', path) as Picture | null
    if (!frame) return 0
    const at = this.places.size + 1
    this.places.set(path, at)
    void this.draw(frame, at)
    return at
  }
  private async draw({ w, h, original }: Picture, at: number): Promise<void> {
    const image =
      typeof original === 'string'
        ? await fetchImage(`data:image/svg+xml,${encodeURIComponent(original)}`)
        : (original as CanvasImageSource) // figures are no particles
    const k = (CELL - 4) / Math.max(w, h)
    const x = (at % ACROSS) * CELL + (CELL - w * k) / 2
    const y = Math.floor(at / ACROSS) * CELL + (CELL - h * k) / 2
    this.pen.drawImage(image, x, y, w * k, h * k)
    this.texture.needsUpdate = true
    this.flat.source.update()
  }

  /** Gives a quad its picture. */
  cut(piece: Piece, quad: number, picture: number): void {
    const x = picture % ACROSS
    const y = Math.floor((picture % GLOWS) / ACROSS)
    piece.cut(quad, x / ACROSS, y / ACROSS, (x + 1) / ACROSS, (y + 1) / ACROSS)
  }

  dispose(): void {
    this.texture.dispose()
    this.flat.destroy(true)
  }

  /** A trail: bright above, where its particle is, and thin below. */
  private drawStreak() {
    const { pen } = this
    const fade = pen.createLinearGradient(0, 0, 0, CELL)
    fade.addColorStop(0, '#fff')
    fade.addColorStop(1, '#fff0')
    pen.fillStyle = fade
    pen.beginPath()
    pen.moveTo(CELL * 1.5, CELL)
    pen.quadraticCurveTo(CELL * 1.1, CELL / 2, CELL * 1.1, 2)
    pen.lineTo(CELL * 1.9, 2)
    pen.quadraticCurveTo(CELL * 1.9, CELL / 2, CELL * 1.5, CELL)
    pen.fill()
  }
}
