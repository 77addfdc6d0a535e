import { ink } from '../../../draw/colours'
import { hexagon } from '../../../draw/hexagon'
import { cloud } from '../../../draw/sky'
import { box, disc, many, path } from '../../../draw/svg'

// Where the maze's heroes line up: above the clouds, each on a stone of his own.

const [W, H] = [1334, 690]
const M = W / 2
const wedge = (i: number): string => {
  const at = (turn: number) => `${Math.round(M + 900 * Math.cos(turn))} ${Math.round(290 + 900 * Math.sin(turn))}`
  return `M${M} 290L${at((i * Math.PI) / 12)}L${at(((i + 0.5) * Math.PI) / 12)}Z`
}
const clouds = [
  [-300, 190, 0.9],
  [310, 220, 0.85],
  [-560, 260, 1],
  [560, 280, 1],
  [-250, 440, 1.2],
  [250, 452, 1.25],
  [0, 470, 1.4],
  [-500, 470, 1.4],
  [500, 470, 1.4],
]

export default {
  sky: {
    w: W,
    h: H,
    scale: 1,
    svg:
      box(0, 0, W, H, 0, ['#2A6F9E', '#4FA6BE', '#B4E8DC']) +
      path(many(24, wedge), '#FFFBE0', { opacity: 0.08 }) +
      disc(M, 290, 250, '#FFFBE0', { opacity: 0.14 }) +
      disc(M, 290, 190, '#FFFBE0', { opacity: 0.22 }) +
      clouds.map(([x, y, scale]) => cloud(M + x, y, scale, ['#F4FFFB', '#B4DEE2'])).join(''),
  },
  // below one hero
  step: {
    w: 176,
    h: 116,
    svg:
      hexagon(88, 74, 166, 74, 14, ink, { line: ink, width: 5 }) +
      box(2.5, 38, 171, 42, 0, ink) +
      hexagon(88, 73, 166, 72, 14, '#9A6248') +
      box(5, 40, 166, 38, 0, '#9A6248') +
      hexagon(88, 58, 166, 72, 14, '#BF8258') +
      box(5, 40, 166, 22, 0, '#BF8258') +
      hexagon(88, 42, 168, 76, 15, '#7CC98A', { line: ink, width: 5 }) +
      hexagon(88, 39, 161, 68, 14, '#A9E29A') +
      hexagon(88, 40, 140, 56, 12, '#F4E0B2') +
      '<ellipse cx="88" cy="36" rx="54" ry="17" fill="#FDF2D6"/>',
  },
}
