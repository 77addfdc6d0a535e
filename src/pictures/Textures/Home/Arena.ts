import { gilt, gold, ink } from '../../draw/colours'
import { crowd } from '../../draw/crowd'
import { solid } from '../../draw/solid'
import { box, disc, many, path, place, plate, stroke } from '../../draw/svg'

// Two sides face each other: ours jade on the left, theirs red on the right.

const board = (face: readonly [string, string], lip: string, line: string) => ({
  w: 100,
  h: 100,
  svg:
    solid(100, 100, { face, lip }, { round: 26, lip: 8, line: 5 }) +
    plate(13.5, 12.5, 73, 69, 14, 'none', { line, width: 3, opacity: 0.9 }),
})

const W = 1334
const H = 620
const M = W / 2
/** From the upper edge to the lower one, leaning like a thrown spear. */
const edge = `M${M + 70} 0L${M + 18} 150L${M + 46} 168L${M - 22} ${H / 2 + 30}L${M + 8} ${H / 2 + 46}L${M - 70} ${H}`
const ray = (x: number, y: number, i: number) => {
  const at = (turn: number) => `${Math.round(x + 900 * Math.cos(turn))} ${Math.round(y + 900 * Math.sin(turn))}`
  return `M${x} ${y}L${at((i * Math.PI) / 8)}L${at(((i + 0.5) * Math.PI) / 8)}Z`
}
const rays = (x: number, y: number) =>
  path(
    many(16, i => ray(x, y, i)),
    '#fff',
    { opacity: 0.07 },
  )

const burst = (far: number, near: number): string =>
  `M${Array.from({ length: 24 }, (_, i) => {
    const r = i % 2 ? near : far
    return `${(70 + r * Math.sin((i * Math.PI) / 12)).toFixed(1)} ${(70 - r * Math.cos((i * Math.PI) / 12)).toFixed(1)}`
  }).join('L')}Z`

/** A flag on its pole, 300 high, around its foot. */
const flag = (colour: string, dark: string) =>
  stroke('M0 0V-296', ink, 17) +
  stroke('M0 0V-296', '#B5633E', 8) +
  disc(0, -302, 11, gold, { line: ink }) +
  path('M5 -284C46 -270 78 -300 126 -282L102 -240L126 -196C84 -212 46 -182 5 -198Z', colour, { line: ink, width: 5 }) +
  path('M8 -212C48 -198 80 -224 112 -212L123 -200C84 -214 46 -186 8 -201Z', dark) +
  disc(52, -240, 17, '#FFF1C4')

const oval = (x: number, y: number, rx: number, ry: number, fill: string, look = '') =>
  `<ellipse cx="${x}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" ${look}/>`
const inked = `stroke="${ink}" stroke-width="5"`

export default {
  // where everybody watches; a page's paper hides its lower part
  hall: {
    w: W,
    h: 690,
    scale: 1,
    svg:
      box(0, 0, W, 690, 0, ['#8E1D27', '#F2764E']) +
      path(
        many(16, i => ray(M, 290, i)),
        '#FFE2A0',
        { opacity: 0.16 },
      ) +
      disc(M, 290, 222, '#FFF0C4', { opacity: 0.3 }) +
      disc(M, 290, 172, '#FFE9B8') +
      crowd(W, 290, 26, 23, '#D2553F') +
      place(flag('#3E8BE0', '#2558A8'), M - 262, 400, 0.8) +
      place(flag('#22A98F', '#0F6B5F'), M + 164, 400, 0.8) +
      crowd(W, 338, 30, 20, '#B63E34') +
      crowd(W, 390, 34, 18, '#96292D'),
  },
  ring: {
    w: 600,
    h: 210,
    svg:
      oval(300, 122, 292, 82, '#7E3A1A', inked) +
      oval(300, 112, 290, 80, '#A34F1E') +
      oval(300, 86, 292, 80, '#E39A5A', inked) +
      oval(300, 84, 282, 73, '#E6AE74') +
      oval(300, 84, 200, 49, 'none', 'stroke="#E8452F" stroke-width="8"'),
  },
  drum: {
    w: 170,
    h: 196,
    svg:
      stroke('M44 150L24 186M126 150L146 186', ink, 19) +
      stroke('M44 150L24 186M126 150L146 186', '#B5633E', 10) +
      disc(85, 86, 80, '#B4231F', { line: ink, width: 5 }) +
      disc(85, 82, 76, '#E4503A') +
      many(12, i => disc(85 + 69 * Math.cos(i / 1.91), 83 + 69 * Math.sin(i / 1.91), 5, '#FFD778')) +
      disc(85, 82, 57, '#FFF4DE', { line: ink, width: 5 }) +
      disc(85, 82, 30, '#F5A13B') +
      disc(85, 82, 17, '#E4503A'),
  },
  // below one defender
  step: {
    w: 176,
    h: 92,
    svg:
      oval(88, 54, 84, 32, '#7E3A1A', inked) +
      oval(88, 50, 82, 31, '#A34F1E') +
      oval(88, 36, 84, 31, '#E39A5A', inked) +
      oval(88, 34, 78, 27, '#E6AE74') +
      oval(88, 34, 54, 17, 'none', 'stroke="#E8452F" stroke-width="5"'),
  },
  ours: board(['#3BC4A6', '#168C7A'], '#0B564F', '#CFF5DF'),
  // while a place is to be chosen
  choose: board(['#FFC46B', '#F5872B'], '#B4540F', '#FFF6C9'),
  theirs: board(['#F2614A', '#B8302D'], '#6E1626', gilt),
  // behind both
  stage: {
    w: W,
    h: H,
    scale: 1,
    svg:
      `<clipPath id="left"><path d="${edge}H0V0Z"/></clipPath><clipPath id="right"><path d="${edge}H${W}V0Z"/></clipPath>` +
      `<g clip-path="url(#left)">${box(0, 0, W, H, 0, ['#0F6B5F', '#2FB89C'])}${rays(M - 190, 110)}</g>` +
      `<g clip-path="url(#right)">${box(0, 0, W, H, 0, ['#7E1B28', '#E4574A'])}${rays(M + 190, 110)}</g>` +
      `<path d="${edge}" fill="none" stroke="${ink}" stroke-width="26" stroke-linejoin="round"/>` +
      `<path d="${edge}" fill="none" stroke="${gold}" stroke-width="16" stroke-linejoin="round"/>` +
      `<path d="${edge}" fill="none" stroke="#FFF6C9" stroke-width="5" stroke-linejoin="round"/>`,
  },
  versus: {
    w: 140,
    h: 140,
    svg:
      path(burst(66, 52), '#FF8A2A', { line: ink, width: 6 }) +
      path(burst(57, 44), '#FFE14A') +
      disc(70, 70, 37, '#E8452F', { line: '#8E1D27', width: 5 }),
  },
}
