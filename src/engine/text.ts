import type { Look } from './fonts.ts'

/** Letters of one colour and size that stand side by side in a line, or one picture. */
export interface Run {
  text: string // '' for a picture
  image: string // the picture's path, '' for letters
  x: number // left edge, seen from the node's origin
  y: number // baseline of the letters, lower edge of a picture
  w: number
  size: number // of the letters; height of a picture
  color: string
  bold: boolean
  tag: [name: string, arg: string] | null // what a tap on it tells
}

/** How a label's text is drawn. Each letter of a run stands `letterWidth` × size + `spacing` right of the one before. */
export interface TextLayout {
  runs: readonly Run[]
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
