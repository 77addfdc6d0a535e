import { ink } from '../../../draw/colours'
import { box, path, stroke } from '../../../draw/svg'

// The bottle that collects water for heroes, 134 × 148; `full` fills it from below.

const belly = 'M53 14h28v16q22 10 18 34q30 12 26 42q-4 34-58 34t-58-34q-4-30 26-42q-4-24 18-34z'

export default {
  bottle: { w: 134, h: 148, svg: path(belly, '#DFF6FF', { line: ink, width: 5.5 }) },
  full: {
    w: 134,
    h: 148,
    svg: `<clipPath id="belly"><path d="${belly}"/></clipPath><g clip-path="url(#belly)">${box(0, 0, 134, 148, 0, ['#7FD8FF', '#3FB0F2'])}</g>`,
  },
  cork: {
    w: 134,
    h: 148,
    svg:
      path(belly, 'none', { line: ink, width: 5.5 }) +
      box(47, 5, 40, 17, 6, '#E8452F', { line: ink, width: 5 }) +
      stroke('M37 72q4-16 16-22', '#fff', 7),
  },
}
