import type { Piece } from './text.ts'

// anything else in angle brackets stays visible text
const MARK = new RegExp(
  [
    '<color=(?<color>#[\\da-fA-F]{6}(?:[\\da-fA-F]{2})?)>',
    '<size=(?<size>\\d{1,3})>',
    '<click=(?<click>[^<>,]+)(?:,(?<arg>[^<>]*))?>',
    '<img=(?<img>[^<>/]+)/>',
    '<(?<br>br)/>',
    '</(?<end>color|size|click)>',
  ].join('|'),
  'g',
)

/** Takes the marks out of a player's words, so that nobody colours, links or breaks the texts of others. */
export function plain(text: string): string {
  let left = text
  for (let before = ''; left !== before; ) {
    before = left
    left = left.replace(MARK, '') // what stood around a mark may be one now
  }
  // nor may the text that follows complete one: an unseen letter parts it
  return left.replace(/<(?=[a-z/][^>]*$)/g, '<\u2060')
}

/** Cuts a marked text into pieces; `base` is how it looks outside all marks. Unknown pictures are left out. */
export function parse(
  text: string,
  base: Piece,
  colors: boolean,
  picture: (name: string) => Pick<Piece, 'image' | 'ratio'> | null,
): Piece[] {
  const pieces: Piece[] = []
  const open = { color: [base.color], size: [base.size], click: [base.tag] }
  const add = (more: Partial<Piece>) => {
    const [color, size, tag] = [open.color.at(-1)!, open.size.at(-1)!, open.click.at(-1)!]
    pieces.push({ ...base, color, size, tag, ...more })
  }
  let from = 0
  for (const found of text.matchAll(MARK)) {
    if (found.index > from) add({ text: text.slice(from, found.index) })
    from = found.index + found[0].length
    const { color, size, click, arg, img, br, end } = found.groups!
    if (color) open.color.push(colors ? color : base.color)
    else if (size) open.size.push(Number(size))
    else if (click) open.click.push([click, arg ?? ''])
    else if (br) add({ text: '\n' })
    else if (img) {
      const shown = picture(img)
      if (shown) add({ text: '', ...shown })
    } else {
      const styles = open[end as keyof typeof open]
      if (styles.length > 1) styles.pop()
    }
  }
  if (from < text.length) add({ text: text.slice(from) })
  return pieces
}
