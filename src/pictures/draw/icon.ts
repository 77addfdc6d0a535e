import type { Drawn } from '../picture'
import { ink } from './colours'
import { place } from './svg'

// Drawings fill a square of 64, wherever they come from, and can be placed in any picture.

/** A thing, from the set of flat emoji. */
export const emoji = (name: string): string => place(`<icon set="fluent-emoji-flat" name="${name}"/>`, 0, 0, 2)

/** A sign in one colour: skills and attributes. White ones take a tint from their sprite. */
export const sign = (name: string, colour = '#fff'): string =>
  `<g color="${colour}" fill="${colour}">${place(`<icon set="game-icons" name="${name}"/>`, 0, 0, 0.125)}</g>`

/** An ink line around whatever is drawn. */
export const edged = (drawing: string, edge: number): string =>
  edge ? `<outline color="${ink}" width="${edge}">${drawing}</outline>` : drawing

/** A picture of one drawing with its ink edge. */
export function icon(drawing: string, size = 80, edge = 2.5): Drawn {
  const margin = edge + 0.5
  return { w: size, h: size, svg: edged(place(drawing, margin, margin, (size - 2 * margin) / 64), edge) }
}

/** The same without an edge. */
export const bare = (drawing: string, size = 64): Drawn => ({ w: size, h: size, svg: place(drawing, 0, 0, size / 64) })
