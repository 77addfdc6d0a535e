import { type Look, letterWidth, lookOf } from './fonts.ts'
import { breakLines, type Letter } from './linebreak.ts'
import type { Line, Piece, Run, TextLayout } from './text.ts'
import type { Label } from './ui/Label.ts'

const LINE_HEIGHT = 1.3 // of the letters' size, when none is set
const PICTURE_HEIGHT = 1.2 // of the letters beside it

type Letters = Letter<Piece>[]

/** Breaks a label's text into lines and makes them fit into its node. */
export function typeset(label: Label, pieces: readonly Piece[]): TextLayout {
  const { overflow, wrap, size, spacing } = label
  const look = lookOf(label.font)
  const lineHeight = label.lineHeight || size * LINE_HEIGHT
  // an axis without size sets no limit
  const w = ((overflow !== 'none' || wrap) && label.node.w) || Number.POSITIVE_INFINITY
  const h = (overflow !== 'none' && label.node.h) || Number.POSITIVE_INFINITY

  const line = pieces.length === 1 && size <= h && singleLine(pieces[0]!, w, look, spacing, lineHeight)
  if (line) return result(label, look, 1, [line])

  const letters = pieces.flatMap(piece => spell(piece, look, spacing))
  const breakAt = (max: number) => breakLines(letters, wrap ? max + spacing : Number.POSITIVE_INFINITY)
  const widthOf = (line: Letters) => line.reduce((sum, letter) => sum + letter.w, line.length && -spacing)
  const biggest = (line: Letters) => line.reduce((most, letter) => Math.max(most, letter.piece.size), size)

  let scale = 1
  let lines = breakAt(w)
  if (overflow === 'shrink') {
    const fits = () =>
      lines.every(line => widthOf(line) * scale <= w) &&
      lines.reduce((sum, line) => sum + (lineHeight * biggest(line)) / size, size - lineHeight) * scale <= h
    // whole sizes only, as the renderer draws each letter anew for each size
    for (let smaller = Math.ceil(size) - 1; smaller > 0 && !fits(); smaller--) {
      scale = smaller / size
      if (wrap) lines = breakAt(w / scale)
    }
  } else if (overflow === 'clamp') {
    const room = Math.max(1, Math.floor((h - size) / lineHeight + 1))
    const dots = (line: Letters) => {
      const [dot] = spell({ ...line.at(-1)!.piece, text: '…', image: '' }, look, spacing)
      let left = widthOf(line) + dot!.w
      while (left > w && line.length > 1) left -= line.pop()!.w
      line.push(dot!)
    }
    lines.forEach((line, i) => {
      if (line.length && (widthOf(line) > w || (i === room - 1 && lines.length > room))) dots(line)
    })
    lines.length = Math.min(lines.length, room)
  }
  return result(
    label,
    look,
    scale,
    lines.map(line => {
      const most = biggest(line)
      const runs = toRuns(line, scale, spacing)
      return { runs, w: widthOf(line) * scale, h: ((lineHeight * most) / size) * scale, size: most * scale }
    }),
  )
}

/** The short way for numbers, names and most other texts; null for those that take more than one line or too much room. */
function singleLine(piece: Piece, max: number, look: Look, spacing: number, h: number): Line | null {
  const { text, image, size, color, tag } = piece
  if (image) return null
  let w = 0
  for (let i = 0; i < text.length; i++) {
    const code = text.codePointAt(i)!
    if (code === 10) return null
    if (code > 0xffff) i++
    const width = letterWidth(look, code)
    if (width) w += width * size + spacing
  }
  if (w) w -= spacing
  return w <= max ? { runs: [{ text, image, x: 0, y: 0, w, size, color, tag }], w, h, size } : null
}

function result(label: Label, look: Look, scale: number, lines: Line[]): TextLayout {
  let w = 0
  let h = 0
  for (const line of lines) {
    w = Math.max(w, line.w)
    h += line.h
  }
  return {
    runs: lines.length === 1 ? lines[0]!.runs : lines.flatMap(line => line.runs),
    lines,
    look,
    spacing: label.spacing * scale,
    outline: scale * (look.outlineColor ? Math.max(2.5, label.size * 0.09) : label.outline),
    outlineColor: look.outlineColor ?? label.outlineColor,
    shadowX: label.shadowX * scale,
    shadowY: label.shadowY * scale,
    shadowColor: label.shadowX || label.shadowY ? label.shadowColor : '',
    w,
    h,
  }
}

function spell(piece: Piece, look: Look, spacing: number): Letters {
  if (piece.image) return [{ char: '', code: 0, w: piece.size * PICTURE_HEIGHT * piece.ratio + spacing, piece }]
  const letters: Letters = []
  for (const char of piece.text) {
    const code = char.codePointAt(0)!
    const width = letterWidth(look, code)
    letters.push({ char, code, w: width && width * piece.size + spacing, piece })
  }
  return letters
}

/** Letters of one piece that stand side by side are drawn together. */
function toRuns(line: Letters, scale: number, spacing: number): Run[] {
  const runs: Run[] = []
  let last: Piece | null = null
  for (const { char, w, piece } of line) {
    if (piece === last) {
      const run = runs.at(-1)!
      run.text += char
      run.w += w * scale
    } else {
      const { image, color, tag } = piece
      const size = piece.size * scale * (image ? PICTURE_HEIGHT : 1)
      runs.push({ text: char, image, x: 0, y: 0, w: (w - spacing) * scale, size, color, tag })
      last = piece
    }
  }
  return runs
}
