import { ink } from '../../draw/colours'
import { box, type Fill } from '../../draw/svg'
import type { Drawn } from '../../picture'

// A track and what fills it, to be stretched sideways: for bars of 24 to 34, and thin ones over heads and on cards.

const track = (h: number, line: number, colour: string): Drawn => ({
  w: h,
  h,
  svg: box(line / 2, line / 2, h - line, h - line, h / 2, colour, { line: ink, width: line }),
})

const filling = (h: number, fill: Fill): Drawn => ({
  w: h + 4,
  h,
  svg:
    box(0, 0, h + 4, h, h / 2, fill) +
    box(h * 0.22, h * 0.1, h + 4 - h * 0.44, h * 0.26, h * 0.13, '#fff', { opacity: 0.42 }),
})

const colours: Record<string, Fill> = {
  green: ['#8BE65F', '#45B33C'],
  blue: ['#7FD8FF', '#3A93E6'],
  gold: ['#FFE27A', '#FFAB2B'],
  red: ['#FF8A70', '#E23A34'],
  grey: ['#8E86A0', '#6F6783'],
}

const all: Record<string, Drawn> = {
  track: track(30, 4, '#4A3560'),
  track_thin: track(15, 3, '#40243E'),
  lost_thin: filling(10, '#FFF1C9'), // what was just lost
}
for (const [name, fill] of Object.entries(colours)) {
  all[name] = filling(24, fill)
  all[`${name}_thin`] = filling(10, fill)
}
export default all
