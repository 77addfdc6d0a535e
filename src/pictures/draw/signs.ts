import { ink } from './colours'
import { sign } from './icon'
import { disc, place, stroke } from './svg'

/** The four kinds that heroes' souls and pets share: colour and sign, by number from 1. */
export const kinds = [
  { name: 'sun', colour: '#E8452F', sign: 'sun' },
  { name: 'water', colour: '#3E8BE0', sign: 'water-drop' },
  { name: 'leaf', colour: '#3FA65A', sign: 'oak-leaf' },
  { name: 'moon', colour: '#8E54DE', sign: 'moon' },
] as const

/** A white sign on a round badge of 64. */
export const badge = (colour: string, inner: string): string =>
  disc(32, 32, 32, ink) +
  disc(32, 30.5, 27.5, colour) +
  stroke('M12 23a21 21 0 0 1 40 0', '#fff', 4.5, 0.45) +
  place(inner, 13, 11.5, 0.59)

export const kindBadge = ({ colour, sign: name }: (typeof kinds)[number]): string => badge(colour, sign(name))
