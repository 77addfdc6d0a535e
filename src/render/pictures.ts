// Pictures on the graphics card, drawn as fine as this screen shows them. Small ones share textures.

import files from 'virtual:files'
import { Texture, TextureSource, type WebGLRenderer } from 'pixi.js'
import type { Piece } from './quads'
import { Shelves } from './shelves'

const SMALL = 320 // pixels; a bigger one has a texture to itself
const SIDE = 2048
const RIM = 1 // pixels round a small picture that repeat its edge, so that no neighbour shines in

interface Sheet {
  texture: Texture
  shelves: Shelves | null // null: one picture fills it
}

/** What the scene knows as a frame, with its place on the graphics card. */
export class Picture {
  sheet: Sheet | null = null
  x = 0 // pixels in the sheet, from its upper left corner
  y = 0
  pixelW = 0
  pixelH = 0
  u = 0 // the same in shares of the sheet
  v = 0
  uw = 0
  vh = 0

  constructor(
    public w: number, // units
    public h: number,
    readonly image: CanvasImageSource,
  ) {}

  get texture(): Texture {
    return this.sheet?.texture ?? Texture.EMPTY
  }

  stand(sheet: Sheet, x: number, y: number): void {
    const { width, height } = sheet.texture.source
    this.sheet = sheet
    this.x = x
    this.y = y
    this.u = x / width
    this.v = y / height
    this.uw = this.pixelW / width
    this.vh = this.pixelH / height
  }

  /** Gives a quad a part of the picture, in shares of it from the lower left corner. */
  cut(piece: Piece, quad: number, x0: number, y0: number, x1: number, y1: number): void {
    const { u, v, uw, vh } = this
    piece.cut(quad, u + uw * x0, v + vh * (1 - y1), u + uw * x1, v + vh * (1 - y0))
  }

  /** The same for one corner of a quad, which stands at (x, y). */
  pin(piece: Piece, quad: number, corner: number, x: number, y: number, shareX: number, shareY: number): void {
    piece.corners.set([x, y, this.u + this.uw * shareX, this.v + this.vh * (1 - shareY)], quad * 16 + corner * 4)
  }
}

/** All pictures that are loaded, by address. */
export class Pictures {
  private loaded = new Map<string, Picture>()
  private sheets: Sheet[] = []
  private pen = document.createElement('canvas').getContext('2d')!
  private spot = { x: 0, y: 0 }

  constructor(
    private pixi: WebGLRenderer,
    /** Pixels in a unit when the page fills the whole screen. */
    private detail: number,
    /** Draws what is no file. */
    private portray: (address: string) => Promise<CanvasImageSource>,
  ) {}

  async load(url: string): Promise<Picture> {
    const image = url.startsWith('portrait:') ? await this.portray(url) : await fetchImage(url)
    const own = sizeOf(image)
    const { w = own.w, h = own.h } = byAddress.get(url) ?? {}
    const picture = new Picture(w, h, image)
    // never finer than the file itself
    const detail = Math.min(this.detail, Math.max(own.w / w, 1))
    picture.pixelW = Math.max(1, Math.round(w * detail))
    picture.pixelH = Math.max(1, Math.round(h * detail))
    this.place(picture)
    this.loaded.set(url, picture)
    return picture
  }

  forget(url: string): void {
    const picture = this.loaded.get(url)
    if (!picture) return
    this.loaded.delete(url)
    const { sheet } = picture
    picture.sheet = null
    if (sheet?.shelves) sheet.shelves.take(picture.y - RIM)
    else sheet?.texture.source.unload()
  }

  /** After a lost context: the textures are there again, but empty. */
  restore(): void {
    for (const picture of this.loaded.values()) this.upload(picture)
  }

  private place(picture: Picture): void {
    const { pixelW: w, pixelH: h } = picture
    if (Math.max(w, h) > SMALL) {
      picture.stand({ texture: emptyTexture(w, h), shelves: null }, 0, 0)
    } else {
      const { spot } = this
      let sheet = this.sheets.find(s => s.shelves!.put(w + RIM * 2, h + RIM * 2, spot))
      if (!sheet) {
        sheet = { texture: emptyTexture(SIDE, SIDE), shelves: new Shelves(SIDE, SIDE) }
        sheet.shelves!.put(w + RIM * 2, h + RIM * 2, spot)
        this.sheets.push(sheet)
      }
      picture.stand(sheet, spot.x + RIM, spot.y + RIM)
    }
    this.upload(picture)
  }

  private upload({ image, sheet, x, y, pixelW: w, pixelH: h }: Picture): void {
    const { pen, pixi } = this
    const rim = sheet!.shelves ? RIM : 0
    const { canvas } = pen
    canvas.width = w + rim * 2 // clears it, too
    canvas.height = h + rim * 2
    pen.drawImage(image, rim, rim, w, h)
    if (rim) {
      pen.drawImage(canvas, 0, rim, w + 2, 1, 0, 0, w + 2, 1)
      pen.drawImage(canvas, 0, h, w + 2, 1, 0, h + 1, w + 2, 1)
      pen.drawImage(canvas, 1, 0, 1, h + 2, 0, 0, 1, h + 2)
      pen.drawImage(canvas, w, 0, 1, h + 2, w + 1, 0, 1, h + 2)
    }
    const { gl } = pixi
    gl.bindTexture(gl.TEXTURE_2D, pixi.texture.getGlSource(sheet!.texture.source).texture)
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x - rim, y - rim, gl.RGBA, gl.UNSIGNED_BYTE, canvas)
    pixi.texture.resetState()
  }
}

const byAddress = new Map(Object.values(files).map(file => [file.url, file]))

const emptyTexture = (width: number, height: number): Texture =>
  new Texture({ source: new TextureSource({ width, height, format: 'rgba8unorm', alphaMode: 'premultiplied-alpha' }) })

export async function fetchImage(url: string): Promise<HTMLImageElement> {
  const image = new Image()
  image.crossOrigin = 'anonymous' // else the graphics card may not have it
  image.src = url
  await image.decode()
  return image
}

function sizeOf(image: CanvasImageSource): { w: number; h: number } {
  if (image instanceof HTMLImageElement) return { w: image.naturalWidth, h: image.naturalHeight }
  const { width, height } = image as HTMLCanvasElement
  return { w: width, h: height }
}
