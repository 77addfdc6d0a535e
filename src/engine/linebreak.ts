/** One letter of a text, or a picture in it. */
export interface Letter<Piece = unknown> {
  char: string // '' for a picture
  code: number
  w: number // how far it moves the next one
  piece: Piece
}

const NEW_LINE = 10
const SPACE = 32
const WIDE = 0x2e80 // from here on Chinese letters

// punctuation that may not begin a line, and such that may not end one
const closing = codes('，。、；：！？）】》」』〉〕’”…—～·,.;:!?)]}%％')
const opening = codes('（【《「『〈〔‘“([{')

/** Chinese may break anywhere but at punctuation. Other words stay whole, unless one is wider than a line. */
export function breakLines<P>(letters: readonly Letter<P>[], max: number): Letter<P>[][] {
  const lines: Letter<P>[][] = []
  let from = 0
  let last = 0 // where this line may end
  let w = 0
  for (let i = 0; i < letters.length; i++) {
    const letter = letters[i]!
    if (letter.code === NEW_LINE) {
      lines.push(letters.slice(from, i))
      from = last = i + 1
      w = 0
      continue
    }
    if (i > from && mayPart(letters[i - 1]!, letter)) last = i
    if (w + letter.w > max && letter.code !== SPACE && i > from) {
      const end = last > from ? last : i
      lines.push(withoutSpaces(letters.slice(from, end)))
      from = last = end
      w = 0
      for (let k = end; k < i; k++) w += letters[k]!.w
    }
    w += letter.w
  }
  lines.push(letters.slice(from))
  return lines
}

function mayPart(a: Letter, b: Letter): boolean {
  if (!b.w || b.code === SPACE || opening.has(a.code) || closing.has(b.code)) return false
  return a.code === SPACE || !a.char || !b.char || a.code >= WIDE || b.code >= WIDE
}

function withoutSpaces<P>(line: Letter<P>[]): Letter<P>[] {
  while (line.at(-1)?.code === SPACE) line.pop()
  return line
}

function codes(letters: string): Set<number> {
  return new Set([...letters].map(letter => letter.codePointAt(0)!))
}
