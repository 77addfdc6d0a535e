import { ink } from '../../../draw/colours'
import { box, disc, path } from '../../../draw/svg'

// How hard a demon king was hit.

/** A star with so many points, around 0 0. */
const burst = (points: number, far: number, near: number): string => {
  const at = (i: number) => {
    const [turn, r] = [(i * Math.PI) / points, i % 2 ? near : far]
    return `${(r * Math.sin(turn)).toFixed(1)} ${(-r * Math.cos(turn)).toFixed(1)}`
  }
  return `M${Array.from({ length: 2 * points }, (_, i) => at(i)).join('L')}Z`
}

export default {
  track: { w: 60, h: 60, svg: box(2.5, 2.5, 55, 55, 27.5, '#3E1034', { line: ink, width: 5 }) },
  // stretched, and filled from the left
  fill: {
    w: 60,
    h: 46,
    svg:
      box(0, 0, 60, 46, 23, ['#FFE27A', '#FF7A2A']) +
      box(12, 6, 36, 12, 6, '#fff', { opacity: 0.42 }) +
      box(0, 34, 60, 12, 0, '#E8452F', { opacity: 0.35 }).replace('rx="0"', 'rx="6"'),
  },
  // rides on the end of the bar
  thumb: {
    w: 104,
    h: 104,
    svg: `<g transform="translate(52 52)">${path(burst(9, 48, 30), '#FF8A2A', { line: ink, width: 5 })}${path(burst(9, 36, 22), '#FFE14A')}${disc(0, 0, 15, '#FFFBE0')}</g>`,
  },
}
