import { gilt, ink, night } from '../../draw/colours'
import { bare, sign as mark } from '../../draw/icon'
import { badge } from '../../draw/signs'
import { box, path, plate } from '../../draw/svg'

const oval = (y: number, rx: number, ry: number, fill: string, more = '') =>
  `<ellipse cx="146" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${more}/>`
const edge = `stroke="${ink}" stroke-width="5"`

/** Says which level a reward belongs to. */
const sign = (face: readonly [string, string], lip: string, line: string) => ({
  w: 112,
  h: 50,
  svg:
    plate(2.25, 2.25, 107.5, 45.5, 11, lip, { line: ink, width: 4.5 }) +
    plate(4.5, 4.5, 103, 36, 10, face) +
    plate(9.5, 8.5, 93, 28, 7, 'none', { line, width: 2 }),
})

export default {
  level_0: sign(['#A79FBC', '#7E779A'], '#5B5675', '#CFC7DE'),
  level_1: sign(['#F2614A', '#CF3228'], '#8E1D27', gilt),
  talent_0: bare(badge('#8E54DE', mark('three-burning-balls')), 132),
  talent_1: bare(badge('#E8452F', mark('burning-meteor')), 132),
  // the carpet that is rolled out along the levels' road
  carpet: {
    w: 108,
    h: 40,
    svg:
      box(0, 0, 108, 40, 0, ink) +
      box(4, 0, 100, 40, 0, '#8E1D27') +
      box(9, 0, 90, 40, 0, gilt) +
      box(14, 0, 80, 40, 0, '#D9473A') +
      path('M54 4L64 20L54 36L44 20Z', '#F2705A') +
      path('M54 12L59 20L54 28L49 20Z', gilt),
  },
  // a bubble with an explanation, and its tip
  tips: {
    w: 70,
    h: 70,
    svg: box(2, 2, 66, 66, 20, night, { line: ink }) + box(6, 6, 58, 58, 16, 'none', { line: '#6B5894', width: 3 }),
  },
  tips_tip: { w: 44, h: 28, svg: path('M2 0L22 25L42 0Z', night, { line: ink }) + path('M0 -4H44V3H0Z', night) },
  // leads from the chosen soul to what is told about it
  notch: {
    w: 52,
    h: 26,
    svg: path('M3 26L26 3L49 26Z', '#F1D9AC', { line: '#DDB87C', width: 3 }) + path('M2 23H50V26H2Z', '#F1D9AC'),
  },
  // the round wooden floor on which the lord looks at the stars
  dais: {
    w: 292,
    h: 96,
    svg:
      oval(66, 144, 28, '#141B4A', 'opacity=".5"') +
      `<path d="M10 34V54A136 32 0 0 0 282 54V34Z" fill="#7A3A2E" ${edge}/>` +
      '<path d="M13 40V48A133 30 0 0 0 279 48V40Z" fill="#B5633E"/>' +
      oval(34, 136, 30, '#E39A5A', edge) +
      oval(33, 106, 21, '#F2B878'),
  },
}
