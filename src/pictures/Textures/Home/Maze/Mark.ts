import { ink } from '../../../draw/colours'
import { hexagon } from '../../../draw/hexagon'
import { box, path } from '../../../draw/svg'

/** Around whoever can be fought on a stone. */
const zone = (colour: string, dash: string) => ({
  w: 206,
  h: 194,
  svg:
    hexagon(103, 97, 190, 179, 15, colour, { opacity: 0.24 }) +
    hexagon(103, 97, 190, 179, 15, 'none', { line: colour, width: 9 }) +
    hexagon(103, 97, 164, 154, 12, 'none', { line: dash, width: 4.5 }).replace('/>', ' stroke-dasharray="21 13"/>'),
})

export default {
  blue: zone('#2F8CF0', '#FFFFFF'),
  purple: zone('#9A4FE8', '#FFFFFF'),
  grey: zone('#8F86A8', '#CFC8DE'),
  // over a stone that can be gone to
  arrow: {
    w: 78,
    h: 88,
    svg:
      path('M25 7H53V40H73L39 81L5 40H25Z', '#C96A14', { line: ink, width: 6 }) +
      path('M25 5H53V38H73L39 77L5 38H25Z', '#FFD23F') +
      box(30, 10, 18, 13, 3, '#FFF3B0'),
  },
}
