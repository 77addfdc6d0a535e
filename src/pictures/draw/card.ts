import type { Drawn } from '../picture'
import type { Grade } from './colours'
import { solid } from './solid'
import { box, disc } from './svg'

/** A card in its grade's colours: frame, and above `foot` the light place for a portrait. */
export function card(w: number, h: number, grade: Grade, foot: number): Drawn {
  const { inside, face } = grade
  const light = (h - foot) * 0.5
  return {
    w,
    h,
    svg:
      solid(w, h, grade, { round: 20, lip: 8, line: 4.5 }) +
      box(10, 10, w - 20, h - foot - 12, 13, [inside, face[0]]) +
      disc(w / 2, 10 + light, light * 0.68, '#fff', { opacity: 0.38 }),
  }
}

/** Darkens a card's foot, so that letters and stars stand out. */
export const foot = (w: number, h: number, grade: Grade): Drawn => ({
  w,
  h,
  svg: box(0, 0, w, h, 13, [`${grade.lip}00`, `${grade.lip}90`]),
})
