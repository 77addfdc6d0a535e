import { ink, paper } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box, path, stroke } from '../../draw/svg'

const lip = '#C98F4E'
/** Covers the edge that it grows out of. */
const tail = (fill: string) => ({
  w: 48,
  h: 36,
  svg: path('M6 34L20 5L42 34Z', fill) + stroke('M5 32L20 4L43 32', ink, 5) + box(9, 31, 30, 5, 0, fill),
})

/** What somebody says. */
export default {
  box: { w: 84, h: 84, svg: solid(84, 84, { face: paper, lip }, { round: 28, lip: 8, line: 5 }) },
  tail: tail(paper[0]),
  tail_low: tail(lip),
  // below a dark panel
  tail_night: { w: 44, h: 34, svg: path('M4 2L19 30L40 2Z', '#3A2A58') + stroke('M3 2L19 30L41 2', ink, 3.5) },
}
