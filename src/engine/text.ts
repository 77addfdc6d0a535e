import type { Look } from './fonts.ts'
import type { Label } from './ui/Label.ts'

/** A stretch of a text with one colour and size, or one picture in it. */
export interface Piece {
  text: string // '' for a picture
  image: string // the picture's path, '' for letters
  ratio: number // the picture's width for a height of 1
  size: number
  color: string
  tag: [name: string, arg: string] | null // what a tap on it tells
}

/** What stands in one line of a piece, and where it is drawn. */
export interface Run {
  text: string // '' for a picture
  image: string // the picture's path, '' for letters
  x: number // left edge, seen from the node's origin
  y: number // baseline of the letters, lower edge of a picture
  w: number
  size: number // of the letters; height of a picture
  color: string
  tag: [name: string, arg: string] | null
}

export interface Line {
  runs: Run[]
  w: number
  h: number
  size: number // of its biggest letters
}

/** How a label's text is drawn. Each letter of a run stands `letterWidth` × size + `spacing` right of the one before. */
export interface TextLayout {
  runs: readonly Run[]
  lines: readonly Line[]
  look: Look
  spacing: number
  outline: number // what shows outside the letters, 0 for none
  outlineColor: string
  shadowX: number
  shadowY: number
  shadowColor: string // '' when there is no shadow
  w: number // of the whole text
  h: number
}

const MIDDLE = 0.36 // how far the middle of letters lies above their baseline, as a share of their size

/** The places of a label's letters. The same record until the label's text or settings change. */
export function layoutText(label: Label): TextLayout {
  const text = label._typeset()
  const { node, alignX, alignY } = label
  const { w, h } = node
  const shareX = alignX === 'left' ? 0 : alignX === 'right' ? 1 : 0.5
  const shareY = alignY === 'bottom' ? 0 : alignY === 'top' ? 1 : 0.5
  let top = (h - text.h) * shareY + text.h - h * node.anchorY
  for (const line of text.lines) {
    const middle = top - line.h / 2
    let x = (w - line.w) * shareX - w * node.anchorX
    for (const run of line.runs) {
      run.x = x
      run.y = middle - (run.image ? run.size / 2 : line.size * MIDDLE)
      x += run.w + text.spacing
    }
    top -= line.h
  }
  return text
}
