import * as widths from './widths.ts'

/** A named look of letters and digits. */
export interface Look {
  fonts: string // the list of font families: the first that has a letter draws it
  weight: number
  widths: ReadonlyMap<number, number> // of the letters that are not as wide as high, as shares of the size
  color?: string // numbers in a fight bring their own colours
  outlineColor?: string
}

const body: Look = {
  fonts: '"Noto Sans SC", "MaokenAssortedSans"',
  weight: 700,
  widths: table(widths.body),
}
const title: Look = {
  fonts: '"Lilita One", "MaokenAssortedSans", "Noto Sans SC"',
  weight: 400,
  widths: table(widths.title),
}

/** `Label.font` names one of these. */
const looks: Record<string, Look> = {
  body, // sentences
  title, // headings, buttons, names, numbers
  white: { ...title, color: '#ffffff', outlineColor: '#3a2238' }, // hits
  red: { ...title, color: '#ffe14a', outlineColor: '#b4231f' }, // critical hits
  green: { ...title, color: '#a6f56b', outlineColor: '#1e6b3a' }, // healing
  blue: { ...title, color: '#bcebff', outlineColor: '#15497e' }, // changed attributes
  gold: { ...title, color: '#ffe27a', outlineColor: '#8f3f10' }, // energy
}

export const isFont = (name: string): boolean => name in looks
export const lookOf = (font: string): Look => looks[font] ?? body

/** How far a letter moves the next one, as a share of its size. */
export const letterWidth = (look: Look, code: number): number => look.widths.get(code) ?? 1

function table(ranges: typeof widths.body): Map<number, number> {
  const found = new Map<number, number>()
  for (const [first, list] of ranges) {
    list.forEach((width, i) => {
      if (width !== 1000) found.set(first + i, width / 1000)
    })
  }
  // accents that stand on the letter before, joiners, marks of direction and skin colours
  for (const [from, to] of [
    [0x0, 0x1f],
    [0x300, 0x36f],
    [0x200b, 0x200f],
    [0x2028, 0x202e],
    [0x2060, 0x206f],
    [0xfe00, 0xfe0f],
    [0xfeff, 0xfeff],
    [0x1f3fb, 0x1f3ff],
  ] as const) {
    for (let code = from; code <= to; code++) found.set(code, 0)
  }
  return found
}
