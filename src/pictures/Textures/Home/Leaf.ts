import { ink } from '../../draw/colours'
import { solid } from '../../draw/solid'
import { box, disc, type Fill, many, path, stroke } from '../../draw/svg'

// Leaves of a calendar: the day stands on the coloured band, its gift below.

const TOP = 8 // rings stand out above
const BAND = 52

interface Tones {
  face: readonly [string, string]
  lip: string
  band: Fill
  under: string // the band's dark edge
}
const upcoming: Tones = {
  face: ['#FFFDF4', '#FBEACB'],
  lip: '#D2A869',
  band: ['#F2614A', '#CF3228'],
  under: '#8E1D27',
}
const today: Tones = { face: ['#FFF9D8', '#FFE08A'], lip: '#C96A14', band: ['#FFC53A', '#F59A22'], under: '#B4540F' }
const last: Tones = { face: ['#FFD98A', '#FF9F45'], lip: '#B4540F', band: ['#F2614A', '#CF3228'], under: '#8E1D27' }

const ring = (x: number) =>
  disc(x, TOP + 20, 7, '#5A1A24') + stroke(`M${x} ${TOP + 18}V7`, ink, 13) + stroke(`M${x} ${TOP + 18}V7`, '#FFE9A8', 6)

const leaf = (w: number, h: number, { face, lip, band, under }: Tones, inside = '') => ({
  w,
  h,
  svg:
    `<g transform="translate(0 ${TOP})">${solid(w, h - TOP, { face, lip }, { round: 24, lip: 9, line: 4.5 })}${inside}</g>` +
    path(
      `M4.5 ${TOP + BAND}V${TOP + 26}Q4.5 ${TOP + 4.5} 26 ${TOP + 4.5}H${w - 26}Q${w - 4.5} ${TOP + 4.5} ${w - 4.5} ${TOP + 26}V${TOP + BAND}Z`,
      band,
    ) +
    box(4.5, TOP + BAND, w - 9, 5, 0, under) +
    ring(w * 0.2) +
    ring(w * 0.8),
})

const [W, H] = [628, 226]
const wedge = (i: number) => {
  const at = (turn: number) => `${Math.round(314 + 520 * Math.cos(turn))} ${Math.round(140 + 520 * Math.sin(turn))}`
  return `M314 140L${at((i * Math.PI) / 10)}L${at(((i + 0.5) * Math.PI) / 10)}Z`
}
const light =
  `<clipPath id="leaf"><rect x="4.500" y="${BAND}" width="${W - 9}" height="${H - TOP - 14 - BAND}" rx="18"/></clipPath>` +
  `<g clip-path="url(#leaf)">${path(many(20, wedge), '#FFF3C4', { opacity: 0.35 })}${disc(314, 140, 92, '#FFF3C4', { opacity: 0.5 })}</g>`

export default {
  day: leaf(200, 222, upcoming),
  today: leaf(200, 222, today),
  // what the week ends with
  last: leaf(W, H, last, light),
}
