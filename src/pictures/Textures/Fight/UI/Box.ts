import { gold, ink } from '../../../draw/colours'
import { box, path, place } from '../../../draw/svg'
import { chest } from '../../../draw/things'

// Treasure chests, 130 × 120. What lies in an open one stands between `back` and `front`.

const picture = (svg: string) => ({ w: 130, h: 120, svg })
const line = { line: ink, width: 5 }

export default {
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
