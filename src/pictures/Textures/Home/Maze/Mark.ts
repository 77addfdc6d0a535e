import { ink } from '../../../draw/colours'
import { box, path } from '../../../draw/svg'

export default {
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
