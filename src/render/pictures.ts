// Pictures on the graphics card, drawn as fine as this screen shows them. Small ones share textures. Of a large one that
// nothing shows any more only a coarse copy stays there, which serves for the moment until it is drawn again.
import files from 'virtual:files'
import { Texture, TextureSource, type WebGLRenderer } from 'pixi.js'
import { clock, failed } from '#engine'
import { copyPixels } from './copies'
import { download } from './download'
import { drawSvg } from './drawings'
import { fetchForeign, fetchImage, isPortrait, type Original, sizeOf } from './originals'
import type { Piece } from './quads'
import { Shelves } from './shelves'
import type { Portrait, Spot } from './stage'

const SMALL = 320 // pixels; a bigger one has a texture to itself
const SIDE = 2048
const LEVELS = 3 // each half as fine as the one before: icons are often shown far smaller than they are
const RIM = 4 // pixels round a small picture that repeat its edge, so that on no level a neighbour shines in
const PATIENCE = 2 // seconds that a large picture stays whole while nothing shows it,
const FIRST_PATIENCE = 1 // and when nothing has shown it yet: it may have been loaded ahead

const FIGURES = 'portrait:' // how the address of a picture begins that is no file

interface Sheet {
  texture: Texture
  shelves: Shelves | null // null: one picture fills it
  isNew: boolean // something came, and the coarser levels lack it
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
  isWhole = true // else only its coarse copy is there
  unseen = PATIENCE - FIRST_PATIENCE // seconds

  constructor(
    public w: number, // units
    public h: number,
    readonly original: Original,
  ) {}

  get texture(): Texture {
    return this.sheet?.texture ?? Texture.EMPTY
  }

  stand(sheet: Sheet, x: number, y: number): Sheet {
    const { width, height } = sheet.texture.source
    this.sheet = sheet
    this.x = x
    this.y = y
    this.u = x / width
    this.v = y / height
    this.uw = this.pixelW / width
    this.vh = this.pixelH / height
    return sheet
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
  private sheets: Sheet[] = [] // for small ones
  private large: Picture[] = []
  private lookedAt = 0 // ms: what was bound later was shown by the last frame
  private changed: Sheet[] = []
  private pen = document.createElement('canvas').getContext('2d', { willReadFrequently: true })!
  private spot = { x: 0, y: 0 }

  constructor(
    private pixi: WebGLRenderer,
    /** Pixels in a unit when the page fills the whole screen. */
    private detail: number,
    private portray: (of: Portrait, on: Spot | string) => Promise<CanvasImageSource | null>,
  ) {}

  async load(url: string): Promise<Picture> {
    const size = byAddress.get(url)
    const isSmall = url.endsWith('.svg') && size && Math.max(size.w!, size.h!) * this.detail <= SMALL
    const original = isSmall
      ? await (await download(url)).text()
      : url.startsWith(FIGURES)
        ? await this.figures(url)
        : await (url.startsWith('https:') ? fetchForeign(url) : fetchImage(url))
    const own = sizeOf(original)
    const picture = new Picture(size?.w ?? own.w, size?.h ?? own.h, original)
    const detail = Math.min(this.detail, own.w / picture.w) // never finer than the file itself
    picture.pixelW = Math.max(1, Math.round(picture.w * detail))
    picture.pixelH = Math.max(1, Math.round(picture.h * detail))
    await this.draw(picture)
    this.loaded.set(url, picture)
    if (!picture.sheet!.shelves) this.large.push(picture)
    return picture
  }

  private async figures(url: string): Promise<Original> {
    const { under, ...portrait } = JSON.parse(decodeURIComponent(url.slice(FIGURES.length)))
    return under ? (await this.portray(portrait, under))! : portrait
  }

  forget(url: string): void {
    const picture = this.loaded.get(url)
    if (!picture) return
    this.loaded.delete(url)
    const { sheet } = picture
    picture.sheet = null
    if (sheet?.shelves) sheet.shelves.take(picture.y - RIM)
    else {
      sheet?.texture.source.unload()
      this.large.splice(this.large.indexOf(picture), 1)
    }
  }

  /** After a lost context: the textures are there again, but empty. */
  async restore(): Promise<void> {
    const images: Picture[] = []
    for (const picture of this.loaded.values()) {
      if (!picture.isWhole) continue // drawn when it is wanted
      if (typeof picture.original === 'string' || isPortrait(picture.original)) void this.draw(picture)
      else images.push(picture)
    }
    // one by one: each takes some ten megabytes on its way
    for (const picture of images) if (picture.sheet) await this.draw(picture).catch(failed)
  }

  /** Before drawing: lets go what was not shown for a while, and makes the coarser levels of what came. */
  finish(): void {
    for (let i = 0; i < this.large.length; i++) this.watch(this.large[i]!)
    this.lookedAt = performance.now()
    if (!this.changed.length) return
    const { gl, texture } = this.pixi
    for (const sheet of this.changed.splice(0)) {
      sheet.isNew = false
      gl.bindTexture(gl.TEXTURE_2D, texture.getGlSource(sheet.texture.source).texture)
      gl.generateMipmap(gl.TEXTURE_2D)
    }
    texture.resetState()
  }

  private watch(picture: Picture): void {
    // PixiJS notes when it binds a texture
    if (picture.texture.source._gcLastUsed < this.lookedAt) {
      picture.unseen += clock.dt
      if (picture.isWhole && picture.unseen > PATIENCE) this.coarsen(picture)
    } else {
      if (!picture.isWhole && picture.unseen) this.redraw(picture).catch(failed)
      picture.unseen = 0
    }
  }

  private async redraw(picture: Picture): Promise<void> {
    await this.draw(picture)
    if (!this.large.includes(picture)) picture.texture.source.unload() // it was forgotten meanwhile
  }

  /** Keeps only its coarsest level. */
  private coarsen(picture: Picture): void {
    const level = LEVELS - 1
    const w = Math.max(picture.pixelW >> level, 1)
    const h = Math.max(picture.pixelH >> level, 1)
    const copy = makeSheet(w, h, null, 1)
    copyPixels(this.pixi, picture.texture, copy.texture, { w, h, level })
    this.replace(picture, copy)
    picture.isWhole = false
  }

  /** Gives a large picture another texture. All who show it keep theirs, for only the inside is exchanged. */
  private replace(picture: Picture, { texture: { source } }: Sheet): void {
    const { texture } = this.pixi
    const own = texture.getGlSource(picture.texture.source)
    const other = texture.getGlSource(source)
    ;[own.texture, other.texture] = [other.texture, own.texture]
    source.destroy()
    texture.resetState()
  }

  private async draw(picture: Picture): Promise<void> {
    const { original, pixelW, pixelH } = picture
    if (isPortrait(original)) await this.paint(picture, original)
    else if (typeof original === 'string') {
      const { sheet, x, y } = await drawSvg(original, pixelW, pixelH)
      this.upload(picture, sheet, x, y)
    } else {
      // beside the script, and without the graphics card: that takes seconds for a landscape where a program plays the card
      const size = { resizeWidth: pixelW, resizeHeight: pixelH, resizeQuality: 'high' } as const
      const drawn = await createImageBitmap(original, { ...size, premultiplyAlpha: 'premultiply' })
      this.upload(picture, drawn, 0, 0)
      drawn.close()
    }
  }

  private async paint(picture: Picture, original: Portrait): Promise<void> {
    const { pixi } = this
    const sheet = this.place(picture)
    const { x, y, pixelW: w, pixelH: h } = picture
    const find = () => pixi.texture.getGlSource(sheet.texture.source).texture
    let texture: WebGLTexture
    do {
      texture = find()
      await this.portray(original, { texture, x, y, w, h, rim: sheet.shelves ? RIM : 0 })
    } while (texture !== find()) // the context was lost meanwhile
    this.settle(picture, sheet)
  }

  /** Finds a place for it. A large one gets a new texture whenever it is drawn. */
  private place(picture: Picture): Sheet {
    const { pixelW, pixelH } = picture
    if (Math.max(pixelW, pixelH) > SMALL) return makeSheet(pixelW, pixelH, null)
    if (picture.sheet) return picture.sheet
    const { spot } = this
    const w = (pixelW + RIM * 2 + 3) & ~3
    const h = pixelH + RIM * 2
    let sheet = this.sheets.find(s => s.shelves!.put(w, h, spot))
    if (!sheet) {
      sheet = makeSheet(SIDE, SIDE, new Shelves(SIDE, SIDE))
      sheet.shelves!.put(w, h, spot)
      this.sheets.push(sheet)
    }
    return picture.stand(sheet, spot.x + RIM, spot.y + RIM)
  }

  /** `from` holds it in the right size, at that place. */
  private upload(picture: Picture, from: ImageBitmap, fromX: number, fromY: number) {
    const { pixi } = this
    const sheet = this.place(picture)
    const rim = sheet.shelves ? RIM : 0
    const { gl } = pixi
    gl.bindTexture(gl.TEXTURE_2D, pixi.texture.getGlSource(sheet.texture.source).texture)
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)
    const pixels = rim ? this.surround(picture, from, fromX, fromY) : from
    gl.texSubImage2D(gl.TEXTURE_2D, 0, picture.x - rim, picture.y - rim, gl.RGBA, gl.UNSIGNED_BYTE, pixels)
    pixi.texture.resetState()
    this.settle(picture, sheet)
  }

  /** Repeats its edge all round. */
  private surround({ pixelW: w, pixelH: h }: Picture, from: ImageBitmap, fromX: number, fromY: number) {
    const { pen } = this
    const { canvas } = pen
    canvas.width = w + RIM * 2 // clears it, too
    canvas.height = h + RIM * 2
    const { width, height } = canvas
    pen.drawImage(from, fromX, fromY, w, h, RIM, RIM, w, h)
    pen.drawImage(canvas, 0, RIM, width, 1, 0, 0, width, RIM)
    pen.drawImage(canvas, 0, RIM + h - 1, width, 1, 0, RIM + h, width, RIM)
    pen.drawImage(canvas, RIM, 0, 1, height, 0, 0, RIM, height)
    pen.drawImage(canvas, RIM + w - 1, 0, 1, height, RIM + w, 0, RIM, height)
    return canvas
  }

  /** It is drawn, on this sheet. */
  private settle(picture: Picture, sheet: Sheet): void {
    if (!picture.sheet) picture.stand(sheet, 0, 0)
    else if (picture.sheet !== sheet) this.replace(picture, sheet)
    picture.isWhole = true
    const own = picture.sheet!
    own.texture.source._gcLastUsed = 0 // PixiJS noted this, too
    if (!own.isNew) this.changed.push(own)
    own.isNew = true
  }
}

function makeSheet(width: number, height: number, shelves: Shelves | null, levels = LEVELS): Sheet {
  const source = new TextureSource({
    width,
    height,
    format: 'rgba8unorm',
    alphaMode: 'premultiplied-alpha',
    mipLevelCount: levels,
    mipmapFilter: 'nearest', // two levels at once look blurred
  })
  return { texture: new Texture({ source }), shelves, isNew: false }
}

const byAddress = new Map(Object.values(files).map(file => [file.url, file]))
