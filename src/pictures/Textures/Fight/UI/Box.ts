import { gilt, gold, ink, night } from '../../../draw/colours'
import { box, path, place, plate, stroke } from '../../../draw/svg'
import { chest } from '../../../draw/things'

// Treasure chests, 130 × 120. What lies in an open one stands between `back` and `front`.

const picture = (svg: string) => ({ w: 130, h: 120, svg })
const line = { line: ink, width: 5 }

/** A place in the treasure's cabinet, with its shelf. */
const niche = (edge: string, wall: readonly string[], shelf: string) => ({
  w: 200,
  h: 196,
  svg:
    plate(2.25, 2.25, 195.5, 191.5, 16, edge, { line: ink, width: 4.5 }) +
    plate(6, 8, 188, 182, 14, wall) +
    stroke('M14 164H186', shelf, 6),
})

export default {
  niche: niche('#4A2440', ['#6B3A55', '#8E5464'], '#54304A'),
  niche_lit: niche('#8A3F1E', ['#FFB950', '#FFE9A0'], '#C96A14'),
  // the player's keys
  purse: {
    w: 100,
    h: 92,
    svg:
      box(2.5, 2.5, 95, 87, 43, night, { line: ink, width: 5 }) +
      box(5, 5, 90, 80, 40, ['#54407C', '#3A2A58']) +
      box(11.5, 10.5, 77, 67, 33, 'none', { line: gilt, width: 3 }),
  },
  cabinet: {
    w: 120,
    h: 120,
    svg:
      box(2.5, 2.5, 115, 115, 30, '#74412B', { line: ink, width: 5 }) +
      box(5, 5, 110, 104, 27, ['#E09A5A', '#B5633E']) +
      box(14, 10, 92, 11, 5.5, '#fff', { opacity: 0.3 }),
  },
  closed: picture(place(chest(), 3, 2, 1.93)),
  back: picture(
    path('M17 70L9 30Q9 14 25 14H105Q121 14 121 30L113 70Z', '#A34F1E', line) +
      path('M25 68L18 34Q18 24 29 24H101Q112 24 112 34L105 68Z', '#7A3516'),
  ),
  front: picture(
    box(13, 70, 104, 44, 9, '#A34F1E', line) +
      box(17, 74, 96, 25, 6, '#D2743A') +
      box(27, 70, 11, 42, 0, gold) +
      box(92, 70, 11, 42, 0, gold) +
      box(52, 66, 26, 24, 7, '#FFD65A', { line: ink, width: 4.5 }),
  ),
}
