import { card, foot } from '../../draw/card'
import { grades } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box } from '../../draw/svg'
import type { Drawn } from '../../picture'

// Hero cards, 162 × 186, by grade, with the shade that lies over the portrait's lower edge.

const all: Record<string, Drawn> = {
  // behind the chosen card and its buttons
  chosen: {
    w: 80,
    h: 80,
    svg: solid(80, 80, { face: ['#FFF0A8', '#FFCB4F'], lip: '#B4620F' }, { round: 28, lip: 8, line: 5 }),
  },
  // a light frame around what is selected
  light: { w: 72, h: 72, svg: box(3.5, 3.5, 65, 65, 26, 'none', { line: '#FFF0A8', width: 7 }) },
  // a free place
  empty: {
    w: 162,
    h: 186,
    svg:
      box(2, 2, 158, 182, 20, '#D9B880', { line: '#B98F55' }) +
      '<rect x="11" y="11" width="140" height="164" rx="14" fill="none" stroke="#FFF1D0" stroke-width="4" stroke-dasharray="14 10"/>',
  },
}
for (const [i, name] of ['blue', 'purple', 'orange', 'red'].entries()) {
  all[name] = card(162, 186, grades[i], 48)
  all[`${name}_foot`] = foot(142, 60, grades[i])
}
export default all
