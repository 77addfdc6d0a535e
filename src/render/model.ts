import { Texture } from 'pixi.js'
import type { Node } from '#engine'
import { worldMatrix } from '../engine/matrix'
import { affine, fromWorld, invert, multiply } from './affine'
import type { Billboards } from './billboards'
import type { Drawn } from './drawn'
import type { Motes } from './motes'
import { emptyBox, type Poses, widen } from './poses'
import { Piece, View } from './quads'
import type { Guest } from './stage'

const MARGIN = 5 // pixels round it, for the ink line and soft edges
const CRISP = 1.4 // pixels in a unit from which on edges are smooth by themselves;
const FINER = 1.5 // with fewer a model is drawn so much larger
const STEPS = 4 // sizes between one and twice as large: a popup that grows needs only a few of them

/** One model among the widgets, with its place in the sheet. */
export class Model implements Guest {
  readonly view = new View()
  readonly whole = true
  readonly members: Drawn[] = []
  w = 0 // pixels that it needs
  h = 0
  private x = 0 // its place in the sheet
  private y = 0
  private givenW = 0
  private givenH = 0
  private piece = new Piece(this.view, Texture.EMPTY)
  readonly space = affine() // from the world to the axes of the node's parent, seen from the node
  private dust: Piece | null = null // its particles, over the picture
  private box = emptyBox() // what it ever took up, in the axes of the node's parent, from the node on
  private detail = 1 // pixels in a unit there
  private line = 1 // pixels
  private mirrored = false

  constructor(readonly node: Node) {
    this.view.pieces.push(this.piece)
  }

  add(drawn: Drawn): void {
    this.members.push(drawn)
    this.box = emptyBox()
  }
  remove(drawn: Drawn): void {
    this.members.splice(this.members.indexOf(drawn), 1)
    this.box = emptyBox()
  }

  /** Poses it and finds how large it shows. `scale`: pixels in a unit of the interface. False when nobody sees it. */
  measure(poses: Poses, scale: number): boolean {
    const { node, members, box, view, space } = this
    if (this.dust) this.dust.count = 0
    if (view.globalDisplayStatus < 7 || !members.length) return false
    fromWorld(worldMatrix(node.parent!), above)
    const size = Math.sqrt(Math.abs(above[0] * above[5] - above[1] * above[4]))
    if (!invert(above, space)) return false
    space[3] -= node.x
    space[7] -= node.y
    for (let i = 0; i < members.length; i++) if (!members[i].carrier) this.place(members[i], poses)
    for (let i = 0; i < members.length; i++) if (members[i].carrier) this.place(members[i], poses)
    if (box[0] > box[3]) return false
    const fine = size * scale
    this.detail = 2 ** (Math.ceil(Math.log2(fine * (scale < CRISP ? FINER : 1)) * STEPS) / STEPS)
    const { place } = members.find(isSeen)!
    const metre = Math.hypot(place[0], place[4], place[8]) * size
    this.line = Math.min(3.6, 1.45 + 0.0092 * metre) * scale * (this.detail / fine)
    this.mirrored = isMirrored(place)
    this.w = Math.ceil((box[3] - box[0]) * this.detail) + MARGIN * 2
    this.h = Math.ceil((box[4] - box[1]) * this.detail) + MARGIN * 2
    return true
  }

  /** Adds particles that fly around it. */
  strew(board: Billboards, motes: Motes): void {
    if (!board.count) return
    if (!this.dust) this.view.pieces.push((this.dust = new Piece(this.view, motes.flat)))
    board.fill(this.dust, motes, this.dust.count)
  }

  private place(drawn: Drawn, poses: Poses): void {
    if (!drawn.batch) return
    if (!drawn.carrier) drawn.pose(poses)
    drawn.stand(poses, this.space, null)
    widen(this.box, drawn.place, 0, drawn.reach(poses))
  }

  /** Whether its place is too small for it. */
  get outgrown(): boolean {
    return this.w !== this.givenW || this.h !== this.givenH
  }
  put(x: number, y: number): void {
    this.x = x
    this.y = y
    this.givenW = this.w
    this.givenH = this.h
  }

  /** Writes its rows for the sheet, whose y axis points up. `shrink`: when there is too little room for all. */
  write(shrink: number): void {
    const { box, detail, mirrored, members } = this
    const k = detail * shrink
    sheet[0] = mirrored ? -k : k
    sheet[5] = sheet[10] = k
    sheet[3] = this.x + MARGIN * shrink + (mirrored ? box[3] : -box[0]) * k
    sheet[7] = this.y + MARGIN * shrink - box[1] * k
    for (let i = 0; i < members.length; i++) {
      const drawn = members[i]
      if (!drawn.batch) continue
      multiply(sheet, drawn.place, placed)
      drawn.write(placed)
      drawn.paint(this.line * shrink)
    }
  }

  /** It stays out of the sheet, where its place may be another's by now: an empty slot must not show who stands there. */
  erase(): void {
    for (let i = 0; i < this.members.length; i++) this.members[i].write(nowhere)
    if (this.piece.texture !== Texture.EMPTY) this.forget()
  }

  /** The sheet goes. PixiJS draws up its batches for hidden views, too, and must not find it there. */
  forget(): void {
    this.piece.texture = Texture.EMPTY
    this.view.redraw()
  }

  /** Takes its picture from the sheet. */
  cut(texture: Texture, shrink: number): void {
    const { piece, box, detail, mirrored, x, y, w, h } = this
    const { width, height } = texture.source
    const rim = MARGIN / detail
    piece.texture = texture
    piece.resize(1)
    piece.colors[0] = 0xffffffff
    piece.place(0, box[0] - rim, box[1] - rim, box[0] - rim + w / detail, box[1] - rim + h / detail)
    const left = x / width
    const right = (x + w * shrink) / width
    piece.cut(0, mirrored ? right : left, (y + h * shrink) / height, mirrored ? left : right, y / height)
    this.view.redraw()
  }
}

const isSeen = (drawn: Drawn) => drawn.batch !== null
const above = affine()
const sheet = affine()
const placed = affine()
const nowhere = new Float64Array(12)

/** A model that was mirrored is drawn unmirrored, and the picture is turned over: else far sides would be near ones. */
const isMirrored = (m: ArrayLike<number>): boolean =>
  m[0] * (m[5] * m[10] - m[6] * m[9]) - m[1] * (m[4] * m[10] - m[6] * m[8]) + m[2] * (m[4] * m[9] - m[5] * m[8]) < 0
