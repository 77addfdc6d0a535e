import { ink } from '../../draw/colours'
import { box, disc, path, place, stroke } from '../../draw/svg'

const fingers =
  '<rect x="43" y="4" width="29" height="78" rx="14.500"/><rect x="33" y="56" width="68" height="56" rx="25"/>' +
  '<rect x="14" y="52" width="27" height="52" rx="13" transform="rotate(-32 28 80)"/>' +
  '<rect x="67" y="44" width="23" height="38" rx="11.500"/><rect x="84" y="52" width="20" height="34" rx="10"/>'
const sleeve = 'M30 128L104 128L122 226L12 226Z'

const hand =
  path(sleeve, ink, { line: ink, width: 11 }) +
  path(sleeve, '#D2402F') +
  path('M30 128L50 128L40 226L12 226Z', '#EE6A52') +
  stroke('M74 170a16 16 0 1 1-14 8', '#FFC53A', 6) +
  `<g fill="${ink}" stroke="${ink}" stroke-width="11">${fingers}</g><g fill="#FFDDBB">${fingers}</g>` +
  path('M36 92Q66 112 99 88V90A25 25 0 0 1 76 112H58A25 25 0 0 1 36 92Z', '#F2B48C') +
  stroke('M72 62V80M89 66V82', ink, 4) +
  box(50, 10, 9, 24, 4.5, '#fff', { opacity: 0.75 }) +
  box(24, 106, 86, 26, 11, '#FFC53A', { line: ink, width: 5.5 }) +
  box(32, 111, 68, 6, 3, '#FFF0A8')

/** What lies around a hole, to be tinted. The hole's edge runs the other way round. */
const around = (size: number, hole: string) => path(`M0 0H${size}V${size}H0Z${hole}`, '#fff')

export default {
  // taps: the finger's tip is at 58 6 from the upper left corner
  hand: { w: 134, h: 236, svg: place(hand, 0, 4) },
  // the ripple below it, and the ring that points at something
  ring: {
    w: 180,
    h: 180,
    svg:
      disc(90, 90, 84, 'none', { line: '#FFF3A8', width: 7, opacity: 0.55 }) +
      disc(90, 90, 56, '#FFF3A8', { opacity: 0.3 }) +
      disc(90, 90, 56, 'none', { line: '#FFF3A8', width: 10 }),
  },
  // around the hole of the guide
  hole: {
    w: 100,
    h: 100,
    svg:
      box(2.5, 2.5, 95, 95, 42, 'none', { line: '#FFE14A', width: 5, opacity: 0.45 }) +
      box(10, 10, 80, 80, 36, 'none', { line: '#FFF3A8', width: 7 }),
  },
  // the dark corners of a hole: the square one keeps them when it grows
  corners: { w: 80, h: 80, svg: around(80, 'M36 0Q0 0 0 36V44Q0 80 36 80H44Q80 80 80 44V36Q80 0 44 0Z') },
  round: { w: 300, h: 300, svg: around(300, 'M150 0A150 150 0 1 0 150.100 0Z') },
  round_edge: {
    w: 330,
    h: 330,
    svg:
      disc(165, 165, 160, 'none', { line: '#FFE14A', width: 5, opacity: 0.45 }) +
      disc(165, 165, 152, 'none', { line: '#FFF3A8', width: 7 }),
  },
}
