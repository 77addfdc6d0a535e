import { ink } from '../../draw/colours'
import { box } from '../../draw/svg'

/** The loading bar: what it runs in, and what runs. Both stretch to the side. */
export default {
  track: { w: 76, h: 60, svg: box(2.5, 2.5, 71, 55, 27, '#5E1425', { line: ink, width: 5 }) },
  fill: {
    w: 60,
    h: 44,
    svg: box(0, 0, 60, 44, 21, ['#FFE27A', '#FFA92B']) + box(13, 6, 34, 12, 6, '#ffffff', { opacity: 0.5 }),
  },
}
