import { buttons, gilt, ink } from '../../../draw/colours'
import { solid } from '../../../draw/solid'
import { box, many, place, plate, stroke } from '../../../draw/svg'
import { coin } from '../../../draw/things'

// Cards that are dealt, and how long one has held out.

/** The back of a card: a coin in a window. */
const back = (w: number, h: number): string =>
  solid(w, h, { face: ['#F2614A', '#B8302D'], lip: '#6E1626' }, { round: 18, lip: 7, line: 4.5 }) +
  plate(13, 12, w - 26, h - 32, 13, 'none', { line: gilt, width: 3 }) +
  place(coin, w / 2 - 26, h / 2 - 33, 0.82)

export default {
  thumb: {
    w: 88,
    h: 56,
    svg: solid(88, 56, buttons.gold!, { round: 20, lip: 6, shine: 14 }),
  },
  // a lacquered slip below the pile
  sign: {
    w: 60,
    h: 44,
    svg:
      plate(2.5, 2.5, 55, 39, 11, '#8E1D27', { line: ink, width: 5 }) + plate(5, 5, 50, 30, 9, ['#F2614A', '#CF3228']),
  },
  // what is yet to be dealt
  deck: {
    w: 120,
    h: 140,
    svg: many(3, i => place(back(98, 113), 4 + 7 * i, 20 - 7 * i)),
  },
  // the dealer's table, stretched; its foremost edge is thick
  table: {
    w: 160,
    h: 160,
    svg:
      box(2.5, 2.5, 155, 155, 40, '#6E1626', { line: ink, width: 5 }) +
      box(5, 5, 150, 136, 37, ['#F2614A', '#B8302D']) +
      box(15, 15, 130, 114, 28, ['#33205E', '#54389A'], { line: ink, width: 4 }) +
      box(23, 23, 114, 98, 21, 'none', { line: gilt, width: 3, opacity: 0.75 }),
  },
  // around a card that may be taken, in the colour of its grade
  glow: {
    w: 166,
    h: 186,
    svg: box(0, 0, 166, 186, 34, '#fff', { opacity: 0.3 }) + box(8, 8, 150, 170, 27, '#fff', { opacity: 0.45 }),
  },
  // the dealer's, on the edge of his table
  paw: {
    w: 50,
    h: 48,
    svg: `<ellipse cx="25" cy="24" rx="22" ry="20" fill="#6B3A50" stroke="${ink}" stroke-width="4.500"/>${stroke('M19 33V39M31 33V39', ink, 3.5)}`,
  },
  // where one of the two cards will lie
  spot: {
    w: 212,
    h: 240,
    svg:
      box(0, 0, 212, 240, 34, '#FFE9A0', { opacity: 0.16 }) +
      '<rect x="9" y="9" width="194" height="222" rx="27" fill="none" stroke="#FFE9A0" stroke-opacity=".55" stroke-width="4" stroke-dasharray="16 11"/>',
  },
}
