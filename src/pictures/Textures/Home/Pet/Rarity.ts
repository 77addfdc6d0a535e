import { ink } from '../../../draw/colours'
import { path, stroke } from '../../../draw/svg'

/** A ribbon over the card's upper left corner. */
const ribbon = (colour: string, letter: string) => ({
  w: 48,
  h: 44,
  svg: path('M3 3H45L39 41L24 33L9 41Z', colour, { line: ink }) + stroke(letter, ink, 8) + stroke(letter, '#fff', 4.5),
})

// 1 is "A", 2 is "S"
export default {
  1: ribbon('#8E86A0', 'M17 26L24 10L31 26M20 21H28'),
  2: ribbon('#E8452F', 'M30 12Q24 7 19 11Q16 15 24 18Q33 21 29 25Q24 29 18 24'),
}
