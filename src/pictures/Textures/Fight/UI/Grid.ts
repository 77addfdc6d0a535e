import { card, foot } from '../../../draw/card'
import { grades } from '../../../draw/colours'
import { box } from '../../../draw/svg'
import type { Drawn } from '../../../picture'

// Cards in the row below a fight, 130 × 150, by grade.

const names = ['blue', 'purple', 'orange', 'red']
const all: Record<string, Drawn> = {
  skill: card(130, 150, { face: ['#4FD3B4', '#168C7A'], lip: '#0F6B5F', inside: '#0F6B5F' }, 36),
  empty: { w: 130, h: 150, svg: box(2, 2, 126, 146, 18, '#8E1D27', { line: '#6E1626' }) },
  // over a card that can't be paid yet
  dark: { w: 114, h: 134, svg: box(0, 0, 114, 134, 14, '#2A1B3A', { opacity: 0.58 }) },
  ready: {
    w: 154,
    h: 174,
    svg:
      box(0, 0, 154, 174, 28, '#FFE14A', { opacity: 0.35 }) +
      box(5, 5, 144, 164, 24, 'none', { line: '#FFF3A8', width: 6 }),
  },
}
for (const [i, name] of names.entries()) {
  all[name] = card(130, 150, grades[i], 36)
  all[`shadow_${name}`] = foot(110, 60, grades[i])
}
export default all
