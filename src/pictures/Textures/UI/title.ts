import { gilt, gold, ink } from '../../draw/colours'
import { box, disc, type Fill, path, plate, stroke } from '../../draw/svg'

const looks = {
  red: { face: ['#F2614A', '#CF3228'], lip: '#8E1D27', line: gilt },
  jade: { face: ['#3BC4A6', '#168C7A'], lip: '#0B564F', line: '#CFF5DF' },
  violet: { face: ['#A06BEB', '#6B3FB8'], lip: '#432480', line: gilt },
  dark: { face: ['#C7372F', '#9E2430'], lip: '#5E1425', line: gilt }, // section signs on their red line
} as const

/** A lacquered plate with concave corners. */
const draw = ({ face, lip, line }: (typeof looks)[keyof typeof looks]) => ({
  w: 90,
  h: 84,
  svg:
    plate(2.5, 2.5, 85, 79, 20, lip, { line: ink, width: 5 }) +
    plate(4.5, 4.5, 81, 68, 19, face) +
    plate(12.5, 11.5, 65, 53, 15, 'none', { line, width: 3 }),
})

/** Hangs below a title's edge: cord, knot and fringe. */
const tassel = (colour: string) => ({
  w: 28,
  h: 56,
  svg:
    stroke('M14 2V16', ink, 9) +
    stroke('M14 2V16', gold, 4) +
    disc(14, 20, 7.5, gold, { line: ink, width: 3 }) +
    path('M7 27H21L24 53H4Z', colour, { line: ink, width: 3 }),
})

const band = (y: number, fill: Fill, look = {}) => path(`M3 3H87L74 ${21 + y / 2}L87 ${42 + y}H3Z`, fill, look)
const ribbon = (face: Fill, lip: string) => ({
  w: 90,
  h: 54,
  svg: band(9, lip, { line: ink, width: 5 }) + band(0, face),
})

const foot = (face: string, edge: string) => ({
  w: 16,
  h: 140,
  svg: box(0, 0, 16, 5, 0, ink) + box(0, 5, 16, 135, 0, face) + box(0, 5, 16, 8, 0, edge) + box(0, 19, 16, 3, 0, gilt),
})

export default {
  red: draw(looks.red),
  jade: draw(looks.jade),
  violet: draw(looks.violet),
  dark: draw(looks.dark),
  knob: { w: 12, h: 12, svg: disc(6, 6, 6, gilt) },
  red_tassel: tassel(looks.red.face[0]),
  jade_tassel: tassel(looks.jade.face[0]),
  violet_tassel: tassel(looks.violet.face[0]),
  // a short name over the upper left edge of something for sale
  ribbon: ribbon(['#F2614A', '#CF3228'], '#8E1D27'),
  // and of gold that grows with its hours
  ribbon_8: ribbon(['#63ACF4', '#3F86E0'], '#2558A8'),
  ribbon_24: ribbon(['#B384F4', '#8E54DE'], '#5B2FA0'),
  ribbon_72: ribbon(['#FFB04C', '#F5872B'], '#B4540F'),
  // carries the buttons at the lower edge of a full-screen page; it runs on below
  foot_red: foot('#B8302D', '#E4574A'),
  foot_violet: foot('#5B35A0', '#8E64D0'),
  // the beam from edge to edge that titles sit on in fights, and the paper line of a section
  beam: {
    w: 16,
    h: 40,
    svg:
      box(0, 0, 16, 40, 0, ink) +
      box(0, 2.5, 16, 35, 0, '#7E1B28') +
      box(0, 2.5, 16, 27, 0, '#B8302D') +
      box(0, 4, 16, 6, 0, '#E4574A') +
      box(0, 26, 16, 3, 0, gilt),
  },
}
