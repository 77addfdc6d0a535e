import { Texture } from 'pixi.js'
import { assets, Button, Camera, clock, Label, Mask, type Node, Sprite, Trail } from '#engine'
import { layoutText } from '../engine/text'
import type { Letters } from './glyphs'
import { Light } from './light'
import { openShape } from './masks'
import type { Picture } from './pictures'
import { Piece, View } from './quads'
import { drawSprite } from './sprites'
import type { Guest, Half3d } from './stage'
import { Ribbon } from './trails'

const RADIANS = Math.PI / 180
const RESTLESS = 20 // changes of its children within a second

/** What is drawn for one node of the interface: its own quads, then its guest, then its children. */
export class NodeView extends View {
  guest: Guest | null = null
  half3d: Half3d | null = null // who gave it
  ribbon: Ribbon | null = null // the way that its trail remembers
  private open: View | null = null // what its mask leaves open
  private light: Light | null = null // over its picture
  private sprite: Sprite | null = null
  private writing: Label | null = null
  private button: Button | null = null
  private trail: Trail | null = null
  private camera: Camera | null = null
  private window: Mask | null = null
  private changes = 0
  private countedFrom = 0

  constructor(
    readonly node: Node,
    public print: number, // the print in which its text is written, see `Interface`
  ) {
    super()
  }

  /** From now on its changes leave the rest of the screen alone, and moving it costs nothing. */
  part(): void {
    if (this.renderGroup) return
    this.enableRenderGroup()
    this.node.on('destroyed', () => this.disableRenderGroup())
  }

  /** To be asked once for each change of its children: whether they come and go all the time, as numbers in a fight. */
  isRestless(): boolean {
    if (clock.time > this.countedFrom + 1) {
      this.countedFrom = clock.time
      this.changes = 0
    }
    return ++this.changes > RESTLESS
  }

  /** Children that are not those of the node. */
  get extras(): number {
    return Number(this.guest !== null) + Number(this.open !== null) + Number(this.light !== null)
  }

  /** Looks anew which components there are; disabled ones don't show. */
  readParts(half3d: Half3d | null): void {
    const { node } = this
    const on = <T extends { enabled: boolean }>(part: T | null) => (part?.enabled ? part : null)
    this.sprite = on(node.get(Sprite))
    this.writing = on(node.get(Label))
    this.button = on(node.get(Button))
    this.trail = on(node.get(Trail))
    this.camera = on(node.get(Camera))
    this.window = on(node.get(Mask))
    this.ribbon = this.trail ? (this.ribbon ?? new Ribbon()) : null
    this.half3d = half3d
    const guest = half3d?.guest(node) ?? null
    if (guest?.view !== this.guest?.view) {
      this.guest?.view.removeFromParent()
      if (guest) this.addChildAt(guest.view, 0)
    }
    this.guest = guest
  }

  /** `scale`: pixels in a unit. */
  place(scale: number): void {
    const { node, camera, parent } = this
    const zoom = this.button?.drawn ?? 1
    // what scrolls moves by whole pixels, so that nothing in it trembles
    const grid = this.renderGroup ? scale : 0
    this.position.set(
      grid ? Math.round(node.x * grid) / grid : node.x,
      grid ? Math.round(node.y * grid) / grid : node.y,
    )
    const turns = !this.guest?.whole
    this.rotation = turns ? node.angle * RADIANS : 0
    this.scale.set(turns ? node.scaleX * zoom : zoom, turns ? node.scaleY * zoom : zoom)
    // a camera in the interface moves the picture the other way
    if (camera) parent?.pivot.set(node.x, node.y)
  }

  fade(): void {
    const { node } = this
    const share = (node.opacity / 255) * node.fade
    this.visible = node.active && share * 255 > 1.001 // at opacity 1 a node takes taps, but nobody sees it
    this.alpha = share
  }

  /** Lays out its quads. `scale`: pixels in a unit. False while letters are on the way. */
  paint(letters: Letters, scale: number): boolean {
    const { pieces, sprite, writing: label, trail } = this
    let count = trail ? 1 : 0
    let complete = true
    if (trail) this.piece(0)
    if (sprite?.shown) drawSprite(sprite, sprite.shown as Picture, this.piece(count++))
    if (label?.text) {
      const text = layoutText(label)
      complete = letters.write(text, this.piece(count++), scale, label.alpha)
      for (const run of text.runs) {
        const picture = run.image ? (assets.get('frame', run.image) as Picture | null) : null
        if (!picture) continue
        const piece = this.piece(count++)
        piece.resize(1)
        piece.texture = picture.texture
        piece.place(0, run.x, run.y, run.x + run.w, run.y + run.size)
        picture.cut(piece, 0, 0, 0, 1, 1)
        piece.colors[0] = ((label.alpha << 24) | 0xffffff) >>> 0
      }
    }
    pieces.length = count
    this.cutOut()
    this.shine()
    this.redraw()
    return complete
  }

  drawTrail(): void {
    if (!this.node.activeInTree) this.ribbon!.reset()
    else this.ribbon!.draw(this.trail!, this.piece(0))
    this.redraw()
  }

  private shine(): void {
    const { sprite } = this
    if (sprite?.shown && sprite.shader === 'light') {
      if (!this.light) this.addChildAt((this.light = new Light()), 0)
      this.light.show(sprite, sprite.shown as Picture)
    } else if (this.light) {
      this.light.destroy()
      this.light = null
    }
  }

  private cutOut(): void {
    const { window: mask } = this
    if (mask) {
      const isNew = !this.open
      this.open = openShape(mask, this.open ?? undefined)
      if (isNew) this.addChildAt(this.open, 0)
      this.mask = this.open
    } else if (this.open) {
      this.mask = null
      this.open.removeFromParent()
      this.open = null
    }
  }

  private piece(i: number): Piece {
    return (this.pieces[i] ??= new Piece(this, Texture.EMPTY))
  }
}
