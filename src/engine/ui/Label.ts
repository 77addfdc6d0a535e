import { Component, register } from '../component.ts'
import { lookOf } from '../fonts.ts'
import { Changed, mark } from '../seam.ts'
import type { Piece, TextLayout } from '../text.ts'
import { typeset } from '../typeset.ts'
import { type Follower, texts } from './follow.ts'
import { settings } from './settings.ts'

/** A text. `layoutText` tells where its letters stand. */
export class Label extends Component implements Follower {
  declare text: string
  declare size: number
  declare lineHeight: number // 0 follows the size
  declare spacing: number // between letters
  declare color: string
  declare alpha: number
  declare font: string // 'body', 'title'; for fight numbers 'white', 'red', 'green', 'blue', 'gold'
  declare alignX: 'left' | 'center' | 'right'
  declare alignY: 'top' | 'center' | 'bottom'
  declare overflow: 'none' | 'shrink' | 'clamp' // none: the node takes the text's size, with `wrap` its height
  declare wrap: boolean
  declare outline: number
  declare outlineColor: string
  declare shadowX: number
  declare shadowY: number
  declare shadowColor: string

  private _lines: TextLayout | null = null
  private _forW = 0 // the room for which they were set
  private _forH = 0
  private _hearsResize = false

  /** What is written, cut where colour or size change. */
  pieces(): Piece[] {
    const { size } = this
    const text = String(this.text ?? '') // names and numbers from the game service may be missing
    const color = lookOf(this.font).color ?? this.color
    return [{ text, image: '', ratio: 0, size, color, tag: null }]
  }

  /** Set anew after a change of the text or, where that matters, of the room for it. */
  _typeset(): TextLayout {
    const { w, h } = this.node
    const isBound = this.overflow !== 'none'
    const hasRoom = (w === this._forW || !(isBound || this.wrap)) && (h === this._forH || !isBound)
    if (!this._lines || !hasRoom) {
      this._forW = w
      this._forH = h
      this._lines = typeset(this, this.pieces())
    }
    return this._lines
  }

  /** The text has to be set anew. The node's size is right from now on: it asks before it answers. */
  _changed(): void {
    this._lines = null
    mark(this.node, Changed.Look)
    if (this.overflow !== 'none' || this.node._fit === this._fit) return
    this.node._fit = this._fit
    texts.push(this)
  }
  private _fit = () => {
    const { node, wrap } = this
    node._fit = null
    if (this.overflow !== 'none') return
    const { w, h } = this._typeset()
    node.setSize(wrap ? node.w : w, h)
    if (!wrap || this._hearsResize || !this._on) return
    this._hearsResize = true
    this.listen(node, 'resize', () => {
      if (node.w !== this._forW) this._changed()
    })
  }

  _follow(): boolean {
    if (this.node._fit !== this._fit) return false
    this._fit()
    return true
  }

  override _wake(): void {
    if (!this._lines || this.wrap) this._changed()
  }
  override _sleep(): void {
    this._hearsResize = false
  }
}

settings(
  Label,
  {
    text: '',
    size: 40,
    lineHeight: 0,
    spacing: 0,
    color: '#ffffff',
    alpha: 255,
    font: 'body',
    alignX: 'center',
    alignY: 'center',
    overflow: 'none',
    wrap: false,
    outline: 0,
    outlineColor: '#3a2238',
    shadowX: 0,
    shadowY: 0,
    shadowColor: '#3a2238',
  },
  label => label._changed(),
)
register({ Label })
