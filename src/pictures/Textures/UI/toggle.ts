import { ink } from '../../draw/colours'
import { box, disc, type Fill, stroke } from '../../draw/svg'

const draw = (fill: Fill, knob: number) => ({
  w: 92,
  h: 46,
  svg: box(2, 2, 88, 42, 21, fill, { line: ink }) + disc(knob, 23, 19, '#fff', { line: ink }),
})

export default {
  on: draw(['#2FB89C', '#4FD3B4'], 69),
  off: draw(['#A69BB0', '#C4BACB'], 23),
  // before an agreement
  box: { w: 46, h: 46, svg: box(2, 2, 42, 42, 12, ['#FFFFFF', '#F7E4BF'], { line: ink }) },
  tick: { w: 46, h: 46, svg: stroke('M11 24L20 33L36 13', ink, 12) + stroke('M11 24L20 33L36 13', '#5FD04A', 6.5) },
}
