import { ink } from '../../draw/colours'
import { box, disc, type Fill } from '../../draw/svg'

const track = (fill: Fill) => ({ w: 92, h: 46, svg: box(2, 2, 88, 42, 21, fill, { line: ink }) })

export default {
  on: track(['#2FB89C', '#4FD3B4']),
  off: track(['#A69BB0', '#C4BACB']),
  knob: { w: 42, h: 42, svg: disc(21, 21, 19, '#fff', { line: ink }) },
}
