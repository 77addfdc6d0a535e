// The few shapes that everything is drawn with. They give SVG text.

/** A colour, or several from top to bottom. */
export type Fill = string | readonly string[]

export interface Look {
  line?: string // colour of the outline; it lies half outside the shape
  width?: number
  opacity?: number
}

/** A value for `fill`, and the definition that it needs. */
function paint(fill: Fill): [value: string, definition: string] {
  if (typeof fill === 'string') return [fill, '']
  const id = fill.join('').replaceAll('#', 'f')
  const stops = fill.map((colour, i) => `<stop offset="${i / (fill.length - 1)}" stop-color="${colour}"/>`).join('')
  return [`url(#${id})`, `<linearGradient id="${id}" x2="0" y2="1">${stops}</linearGradient>`]
}

function shape(element: string, fill: Fill, { line, width = 4, opacity }: Look): string {
  const [value, definition] = paint(fill)
  const stroke = line ? ` stroke="${line}" stroke-width="${width}" stroke-linejoin="round"` : ''
  return `${definition}<${element} fill="${value}"${stroke}${opacity === undefined ? '' : ` opacity="${opacity}"`}/>`
}

export const box = (x: number, y: number, w: number, h: number, round: number, fill: Fill, look: Look = {}): string =>
  shape(`rect x="${x}" y="${y}" width="${w}" height="${h}" rx="${round}"`, fill, look)

export const disc = (x: number, y: number, r: number, fill: Fill, look: Look = {}): string =>
  shape(`circle cx="${x}" cy="${y}" r="${r}"`, fill, look)

export const path = (d: string, fill: Fill, look: Look = {}): string => shape(`path d="${d}"`, fill, look)

/** A line with round ends. */
export const stroke = (d: string, colour: string, width: number, opacity = 1): string =>
  `<path d="${d}" fill="none" stroke="${colour}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"${opacity < 1 ? ` opacity="${opacity}"` : ''}/>`

/** A plate with concave corners: on panels, titles and chapter names. */
export function plate(x: number, y: number, w: number, h: number, r: number, fill: Fill, look: Look = {}): string {
  const bite = (toX: number, toY: number) => `A${r} ${r} 0 0 0 ${toX} ${toY}`
  const right = x + w
  const bottom = y + h
  const d =
    `M${x + r} ${y}H${right - r}${bite(right, y + r)}V${bottom - r}${bite(right - r, bottom)}` +
    `H${x + r}${bite(x, bottom - r)}V${y + r}${bite(x + r, y)}Z`
  return path(d, fill, look)
}

/** The same thing many times over. */
export const many = (count: number, draw: (i: number) => string): string =>
  Array.from({ length: count }, (_, i) => draw(i)).join('')

/** Moves and scales a drawing. */
export const place = (drawing: string, x: number, y: number, scale = 1, turn = 0): string =>
  `<g transform="translate(${x} ${y})${turn ? ` rotate(${turn})` : ''}${scale === 1 ? '' : ` scale(${scale})`}">${drawing}</g>`
