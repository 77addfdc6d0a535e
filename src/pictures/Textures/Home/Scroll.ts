import { gold, ink } from '../../draw/colours'
import { box, many, stroke } from '../../draw/svg'

// A hanging scroll of brocade between two lacquered rods.

const W = 588
const H = 760

/** Small lozenges, every second row moved by half. */
const brocade = many(100, i => {
  const [column, row] = [i % 10, Math.floor(i / 10)]
  return stroke(`M${10 + column * 70 + (row % 2) * 35} ${20 + row * 80}l-16 16l16 16l16 -16z`, '#6FE0C4', 4, 0.35)
})

export default {
  silk: {
    w: W,
    h: H,
    svg: box(0, 0, W, H, 0, ink) + box(6, 0, W - 12, H, 0, ['#3BC4A6', '#168C7A']) + brocade,
  },
  // it is stretched sideways
  rod: {
    w: 160,
    h: 46,
    svg:
      [2.5, 129.5].map(x => box(x, 8.5, 28, 29, 10, ['#FFE08A', '#E0912A'], { line: ink, width: 5 })).join('') +
      box(20.5, 2.5, 119, 41, 16, ['#D9473A', '#8E1D27'], { line: ink, width: 5 }) +
      box(32, 8, 96, 9, 4.5, '#fff', { opacity: 0.3 }),
  },
  // around a chapter's picture
  frame: {
    w: 60,
    h: 60,
    svg:
      box(3, 3, 54, 54, 20, 'none', { line: ink, width: 6 }) +
      box(7, 7, 46, 46, 17, 'none', { line: gold, width: 4 }) +
      box(10, 10, 40, 40, 14, 'none', { line: ink, width: 2 }),
  },
}
