import type { Label } from '#engine'

/** How a text looks, as its row in the text table says it. What is left out stays as the label has it. */
export interface TextStyle {
  color?: string
  outline?: number
  outlineColor?: string
  shadow?: readonly number[] // x and y
  shadowColor?: string
  spacingX?: number
  lineHeight?: number
  fontSize?: number
  font?: string
  material?: string // path of a file with more of this
}

const WHITE = '#ffffff'

/** Tables and older texts leave out the "#". */
export const colorOf = (text: string) => (text.startsWith('#') ? text : `#${text}`)

export function setLabelOutline(label: Label, size: number, color: string): void {
  label.outline = size
  label.outlineColor = colorOf(color)
}

export function setLabelShadow(label: Label, offset: { x: number; y: number }, color: string): void {
  label.shadowX = offset.x
  label.shadowY = offset.y
  label.shadowColor = colorOf(color)
}

/** The letters are drawn anew at the label's size. */
export const uploadFontSize = (label: Label): void => label._changed()

export function setLabelStyle(label: Label, style: TextStyle = {}): void {
  const { color, outline = 0, outlineColor = WHITE, shadow = [0, 0], shadowColor = WHITE } = style
  if (color) label.color = colorOf(color)
  setLabelOutline(label, outline, outlineColor)
  setLabelShadow(label, { x: shadow[0] ?? 0, y: shadow[1] ?? 0 }, shadowColor)
  label.spacing = style.spacingX ?? label.spacing
  label.lineHeight = style.lineHeight ?? label.lineHeight
  label.size = style.fontSize ?? label.size
  label.font = style.font ?? label.font
}
