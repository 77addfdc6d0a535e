// Texts as quads. Each letter is drawn once for each font and size, into one texture of mere shapes: colours cost nothing.
import { Texture, TextureSource, type WebGLRenderer } from 'pixi.js'
import { type Look, letterWidth } from '../engine/fonts'
import type { Run, TextLayout } from '../engine/text'
import { abgr } from './colors'
import { copyPixels } from './copies'
import { familyOf } from './faces'
import { Paint, type Piece } from './quads'
import { Shelves } from './shelves'

const WIDTH = 2048
const FIRST_HEIGHT = 1024
const FULL_HEIGHT = 4096
const BIGGEST = 512 // pixels of one letter
/** Only red is kept. A substitute's coloured face so keeps its eyes, and some browsers draw white letters bolder. */
const INK = '#f00'

/** A letter's shape in the texture; sizes in pixels, seen from the letter's start on its baseline, y up. */
interface Glyph {
  x: number
  y: number
  w: number
  h: number
  left: number
  top: number
}

/** One font in one size, with or without an outline. */
interface Hand {
  key: number
  look: Look
  size: number // pixels
  outline: number // pixels
  glyphs: Map<number, Glyph>
}
type Hands = Map<Look, Map<number, Hand>>

export class Letters {
  /** Another edition has the letters in other places: all texts must be written again. */
  edition = 0
  private hands: Hands = new Map()
  private shelves = new Shelves(WIDTH, FIRST_HEIGHT)
  private texture = makeTexture(FIRST_HEIGHT)
  private last: { hands: Hands; texture: Texture } | null = null // the edition before, until all texts are written again
  private isBusy = false // letters came in this frame, past PixiJS
  private pen: CanvasRenderingContext2D | null = null
  // where the text goes that is being written
  private piece: Piece = null!
  private scale = 1
  private at = 0

  constructor(private pixi: WebGLRenderer) {}

  /**
   * Writes a text into a piece: first all shadows, then all outlines, then all letters, so that none covers its
   * neighbour. `scale`: pixels in a unit. False while a letter's font is on the way: until then the piece is empty, for
   * the text before would name something else.
   */
  write(text: TextLayout, piece: Piece, scale: number, alpha: number): boolean {
    const { edition } = this
    const { outline, shadowX, shadowY } = text
    let count = 0
    for (const run of text.runs) {
      const letters = run.image ? 0 : this.gather(text, run, scale)
      if (letters < 0) {
        piece.resize(0)
        return false
      }
      count += letters
    }
    if (edition !== this.edition) return this.write(text, piece, scale, alpha)

    const shaded = text.shadowColor !== '' && (shadowX !== 0 || shadowY !== 0)
    piece.resize(count * (1 + Number(outline > 0) + Number(shaded)))
    piece.texture = this.texture
    piece.paint = Paint.Letter
    this.piece = piece
    this.scale = scale
    this.at = 0
    if (shaded) this.lay(text, outline, abgr(text.shadowColor, alpha), shadowX, shadowY)
    if (outline > 0) this.lay(text, outline, abgr(text.outlineColor, alpha), 0, 0)
    this.lay(text, 0, -1, 0, 0, alpha)
    return true
  }

  /** After all texts of a frame, before drawing. */
  finish(): void {
    if (!this.isBusy) return
    this.isBusy = false
    this.last?.texture.source.unload()
    this.last = null
    this.pixi.texture.resetState()
  }

  /** All are drawn anew: the graphics card has lost them, or they came out of another font. */
  forget(): void {
    this.edition++
    this.texture.source.unload() // PixiJS makes it again, empty
    this.hands = new Map()
    this.shelves = new Shelves(WIDTH, this.shelves.h)
  }

  /** Sees to it that all letters of a run are in the texture, and counts them; −1 while some are on the way. */
  private gather(text: TextLayout, run: Run, scale: number): number {
    const plain = this.hand(text.look, run, 0, scale)
    const outlined = text.outline > 0 ? this.hand(text.look, run, text.outline, scale) : plain
    let count = 0
    for (let i = 0, code = 0; i < run.text.length; i += code > 0xffff ? 2 : 1) {
      code = run.text.codePointAt(i)!
      if (isGap(text.look, code)) continue
      if (!this.ready(plain, code) || !this.ready(outlined, code)) return -1
      count++
    }
    return count
  }

  /** Writes all runs once. `color`: −1 for that of each run. */
  private lay(text: TextLayout, outline: number, color: number, shiftX: number, shiftY: number, alpha = 255): void {
    const { piece, scale, shelves } = this
    for (const run of text.runs) {
      if (run.image) continue
      const { glyphs } = this.hand(text.look, run, outline, scale)
      const ink = color < 0 ? abgr(run.color, alpha) : color
      // whole pixels from the node's origin: the letters keep their distances while it moves
      const base = Math.round((run.y + shiftY) * scale)
      let x = run.x + shiftX
      for (let i = 0, code = 0; i < run.text.length; i += code > 0xffff ? 2 : 1) {
        code = run.text.codePointAt(i)!
        if (!isGap(text.look, code)) {
          const { x: u, y: v, w, h, left, top } = glyphs.get(code)!
          const x0 = (Math.round(x * scale) + left) / scale
          const y1 = (base + top) / scale
          piece.place(this.at, x0, y1 - h / scale, x0 + w / scale, y1)
          piece.cut(this.at, u / WIDTH, v / shelves.h, (u + w) / WIDTH, (v + h) / shelves.h)
          piece.colors[this.at++] = ink
        }
        x += letterWidth(text.look, code) * run.size + text.spacing
      }
    }
  }

  private hand(look: Look, run: Run, outline: number, scale: number): Hand {
    const size = Math.round(run.size * scale * 4) // quarters of a pixel: finer steps show nowhere
    const thickness = Math.round(outline * scale * 4)
    const key = size * 1024 + thickness
    let sizes = this.hands.get(look)
    if (!sizes) this.hands.set(look, (sizes = new Map()))
    let hand = sizes.get(key)
    if (!hand) {
      hand = { key, look, size: size / 4, outline: thickness / 4, glyphs: new Map() }
      sizes.set(key, hand)
    }
    return hand
  }

  /** Whether a letter is in the texture, where it is put if it can. */
  private ready(hand: Hand, code: number): boolean {
    if (hand.glyphs.has(code)) return true
    const before = this.last?.hands.get(hand.look)?.get(hand.key)?.glyphs.get(code)
    if (before) {
      const glyph = this.put(hand, code, before.left, before.top, before.w, before.h)
      copyPixels(this.pixi, this.last!.texture, this.texture, { ...before, toX: glyph.x, toY: glyph.y })
      return true
    }
    const family = familyOf(hand.look.fonts, code)
    if (family) this.draw(hand, code, family)
    return family !== ''
  }

  private draw(hand: Hand, code: number, family: string): void {
    const pen = (this.pen ??= document.createElement('canvas').getContext('2d', { willReadFrequently: true })!)
    const letter = String.fromCodePoint(code)
    const font = `${hand.look.weight} ${hand.size}px ${family}`
    pen.font = font
    const box = pen.measureText(letter)
    const rim = hand.outline + 1
    const left = Math.floor(-box.actualBoundingBoxLeft - rim)
    const top = Math.ceil(box.actualBoundingBoxAscent + rim)
    const w = Math.min(BIGGEST, Math.ceil(box.actualBoundingBoxRight + rim) - left)
    const h = Math.min(BIGGEST, Math.ceil(box.actualBoundingBoxDescent + rim) + top)
    pen.canvas.width = w // forgets all settings, too
    pen.canvas.height = h
    Object.assign(pen, { font, fillStyle: INK, strokeStyle: INK, lineJoin: 'round', lineWidth: hand.outline * 2 })
    pen.fillText(letter, -left, top)
    if (hand.outline) pen.strokeText(letter, -left, top)
    const { x, y } = this.put(hand, code, left, top, w, h)
    const { gl, texture } = this.pixi
    gl.bindTexture(gl.TEXTURE_2D, texture.getGlSource(this.texture.source).texture)
    gl.pixelStorei(gl.UNPACK_PREMULTIPLY_ALPHA_WEBGL, true)
    gl.pixelStorei(gl.UNPACK_FLIP_Y_WEBGL, false)
    // as it is: a browser that guards its player's privacy lets nobody read a canvas
    gl.texSubImage2D(gl.TEXTURE_2D, 0, x, y, gl.RED, gl.UNSIGNED_BYTE, pen.canvas)
  }

  /** Finds a place in the texture. */
  private put(hand: Hand, code: number, left: number, top: number, w: number, h: number): Glyph {
    this.isBusy = true
    const glyph = { x: 0, y: 0, w, h, left, top }
    if (this.shelves.put(w, h, glyph)) hand.glyphs.set(code, glyph)
    else {
      this.renew() // and the text is written from its start
      this.shelves.put(w, h, glyph)
    }
    return glyph
  }

  /** The texture is full: it grows, or begins anew with the letters that still show. */
  private renew(): void {
    const { shelves, texture, hands } = this
    const { h } = shelves
    this.edition++
    this.texture = makeTexture(Math.min(h * 2, FULL_HEIGHT))
    if (h < FULL_HEIGHT) {
      shelves.h *= 2
      copyPixels(this.pixi, texture, this.texture, { w: WIDTH, h })
      texture.source.unload()
    } else {
      this.last?.texture.source.unload()
      this.last = { hands, texture }
      this.hands = new Map()
      this.shelves = new Shelves(WIDTH, h)
    }
  }
}

const isGap = (look: Look, code: number): boolean => code === 0x20 || code === 0x3000 || letterWidth(look, code) === 0

const makeTexture = (height: number): Texture =>
  new Texture({
    source: new TextureSource({ width: WIDTH, height, format: 'r8unorm', alphaMode: 'premultiplied-alpha' }),
  })
