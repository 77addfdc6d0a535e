import { ink } from '../../draw/colours'
import { emoji, icon } from '../../draw/icon'
import { box, disc, many, place, stroke } from '../../draw/svg'
import { star } from '../../draw/things'

// What the host shows outside of the game, simplified.

const dots = many(3, i => disc(28 + i * 19, 35, i === 1 ? 8 : 5.5, '#FFF4DE'))
const app = (x: number, y: number, fill: string, inner = '') =>
  box(x, y, 16, 16, 4.5, fill) + (inner && place(inner, x, y, 0.25))

export default {
  // its menu, upper right
  menu: {
    w: 140,
    h: 70,
    svg:
      box(2.5, 2.5, 135, 65, 32, '#54407C', { line: ink, width: 5 }) +
      dots +
      stroke('M86 18V52', '#8E7CC8', 3) +
      disc(110, 35, 13, 'none', { line: '#FFF4DE', width: 5 }) +
      disc(110, 35, 4.5, '#FFF4DE'),
  },
  // its list of favourites, and a desktop
  mini: icon(box(4, 10, 56, 44, 10, '#FFF4DE') + place(star, 14, 13, 0.56), 120, 3),
  desktop: icon(
    box(12, 2, 40, 60, 8, '#6FA8D8') +
      many(6, i =>
        app(
          15 + (i % 2) * 19,
          8 + Math.floor(i / 2) * 18,
          ['#FFC53A', '#F7699B', '#4FD3B4', '#FFF4DE', '#E8452F', '#8E54DE'][i]!,
        ),
      ),
    120,
    3,
  ),
  gift: icon(emoji('wrapped-gift'), 120, 3),
}
