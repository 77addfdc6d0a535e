import { gold, ink } from '../../../draw/colours'
import { cloud, hills } from '../../../draw/sky'
import { solid } from '../../../draw/solid'
import { box, disc, many, path, stroke } from '../../../draw/svg'

// The stage of a fight's result: a sky as wide and high as large screens see it. Its lower edge lies behind a sheet.

const W = 2250
const H = 1100
const M = W / 2
const TOP = H - 620 // where the design's upper edge lies

interface Light {
  sky: string[]
  rays: number
  halo: number
  sun: [radius: number, colour: string]
  hills: [string, string][]
  clouds: [string, string]
}

const wedge = (i: number): string => {
  const at = (turn: number) =>
    `${Math.round(M + 1400 * Math.cos(turn))} ${Math.round(TOP + 330 + 1400 * Math.sin(turn))}`
  return `M${M} ${TOP + 330}L${at((i * Math.PI) / 9)}L${at(((i + 0.5) * Math.PI) / 9)}Z`
}
/** The design's heights, which run on to both sides. */
const range = (y: number, tops: number[], colours: [string, string]): string =>
  hills(W, TOP + y, [...tops, ...tops.slice(1), ...tops.slice(1)], colours)

const stage = ({ sky, rays, halo, sun: [r, sun], hills: [far, middle, near], clouds }: Light) => ({
  w: W,
  h: H,
  scale: 0.8,
  svg:
    box(0, 0, W, H, 0, sky) +
    path(many(18, wedge), '#FFF0BE', { opacity: rays }) +
    disc(M, TOP + 340, 236, '#FFF6D6', { opacity: halo }) +
    disc(M, TOP + 340, r, sun) +
    range(330, [40, 110, 60, 150, 190, 150, 60, 110, 40], far) +
    [-640, 84 - 375, 672 - 375, 700].map((x, i) => cloud(M + x, TOP + 300 - 20 * (i % 2), 0.75, clouds)).join('') +
    range(420, [10, 60, 110, 90, 110, 90, 110, 60, 10], middle) +
    range(490, [20, 4, -8, -12, -14, -12, -8, 4, 20], near),
})

export default {
  won: stage({
    sky: ['#F2593E', '#F2593E', '#FF9F45', '#FFE6A0'],
    rays: 0.26,
    halo: 0.45,
    sun: [196, '#FFF3CE'],
    hills: [
      ['#F08A5A', '#FFC98A'],
      ['#D9604F', '#F59A6C'],
      ['#4FA874', '#9BE08A'],
    ],
    clouds: ['#FFF4DE', '#FFC98A'],
  }),
  lost: stage({
    sky: ['#37306E', '#37306E', '#7A5AA6', '#E7A9A0'],
    rays: 0.06,
    halo: 0.16,
    sun: [150, '#FFEFD0'],
    hills: [
      ['#6B5599', '#8D74B4'],
      ['#564684', '#75629F'],
      ['#3E6A78', '#6E9FA6'],
    ],
    clouds: ['#7E68AC', '#5F4E90'],
  }),
  // carries numbers
  board: {
    w: 80,
    h: 80,
    svg: solid(80, 80, { face: ['#48376F', '#35264F'], lip: '#221540' }, { round: 22, lip: 8, line: 4.5 }),
  },
  // the player's level
  level: {
    w: 76,
    h: 80,
    svg:
      path('M38 3L71 18V49Q71 66 38 77Q5 66 5 49V18Z', '#D9821A', { line: ink, width: 4.5 }) +
      path('M38 10L65 22V48Q65 60 38 69Q11 60 11 48V22Z', gold),
  },
  // on both sides of a heading
  rule: { w: 230, h: 16, svg: stroke('M4 8H200', '#E2B874', 4) + disc(220, 8, 6, gold) },
}
