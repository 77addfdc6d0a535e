import { gold, ink, paper, paperLine } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box, disc, plate } from '../../draw/svg'

const board = solid(120, 120, { face: paper, lip: '#C98F4E' }, { round: 30, lip: 10, line: 5 })
const dots = [
  [22.5, 22.5],
  [97.5, 22.5],
  [22.5, 87.5],
  [97.5, 87.5],
]

const flat = (svg: string) => ({ w: 60, h: 60, svg })

export default {
  // popups and dialogs, with our signature: an inner line with concave corners and gilt dots
  board: {
    w: 120,
    h: 120,
    svg:
      board +
      plate(16.5, 16.5, 87, 77, 14, 'none', { line: paperLine, width: 3 }) +
      dots.map(([x, y]) => disc(x, y, 4.5, gold)).join(''),
  },
  plain: { w: 120, h: 120, svg: board },
  // the paper sheet below the stage of a page; it runs on below the screen
  sheet: { w: 100, h: 100, svg: box(2.5, 2.5, 95, 95, 34, ['#FFF6E2', '#F8E6C2'], { line: ink, width: 5 }) },
  // the line around a picture in a popup
  window: flat(box(2.5, 2.5, 55, 55, 24, 'none', { line: ink, width: 5 })),
  // sunk into paper
  well: flat(box(1.5, 1.5, 57, 57, 18, '#F1D9AC', { line: '#DDB87C', width: 3 })),
  // a row of a list, and the player's own among others
  row: flat(box(1.5, 4, 57, 54.5, 18, '#E2B874') + box(1.5, 1.5, 57, 52, 18, '#FFFDF4', { line: '#E2B874', width: 3 })),
  row_own: flat(solid(60, 60, { face: ['#FFF0A8', '#FFD25A'], lip: '#C96A14' }, { round: 20, lip: 7, line: 4.5 })),
  // something for sale
  goods: flat(solid(60, 60, { face: ['#FFFDF4', '#FBEACB'], lip: '#D2A869' }, { round: 22, lip: 8, line: 4.5 })),
  // free for a video
  goods_free: flat(solid(60, 60, { face: ['#F6EEFF', '#DCC6FA'], lip: '#A282D6' }, { round: 22, lip: 8, line: 4.5 })),
  // not to be had now
  goods_off: flat(solid(60, 60, { face: ['#EFE8EE', '#D6CBDA'], lip: '#A99BB4' }, { round: 22, lip: 8, line: 4.5 })),
  // attribute rows and counters
  night: flat(box(1.75, 1.75, 56.5, 56.5, 16, '#3A2A58', { line: ink, width: 3.5 })),
  // a lacquered plank that carries cards
  plank: {
    w: 100,
    h: 100,
    svg:
      solid(100, 100, { face: ['#D9473A', '#A92C30'], lip: '#6E1626' }, { round: 26, lip: 8, line: 5 }) +
      plate(14.5, 13.5, 71, 67, 14, 'none', { line: '#FFD778', width: 3 }),
  },
  // bare white, to be tinted: behind popups, for lines and shades
  white: { w: 8, h: 8, svg: '<rect width="8" height="8" fill="#fff"/>' },
  shade: { w: 60, h: 60, svg: box(0, 0, 60, 60, 18, '#fff') },
}
