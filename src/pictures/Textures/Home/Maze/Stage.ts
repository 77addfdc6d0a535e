import { ink } from '../../../draw/colours'
import { hexagon } from '../../../draw/hexagon'
import { cloud } from '../../../draw/sky'
import { box, disc, many, path } from '../../../draw/svg'

// Small stages for the maze's popups, 572 × 320: one of its stones from close by, over the clouds.

const [W, H] = [572, 320]
const [X, Y] = [W / 2, 236] // middle of the stone
const ROUND = 24

interface Tones {
  sky: [string, string]
  cloud: [string, string]
  rim: [string, string]
  face: [string, string]
  flag: string
  side: [string, string]
}

const wedge = (i: number): string => {
  const at = (turn: number) => `${Math.round(X + W * Math.cos(turn))} ${Math.round(150 + W * Math.sin(turn))}`
  return `M${X} 150L${at((i * Math.PI) / 9)}L${at(((i + 0.5) * Math.PI) / 9)}Z`
}

const flags = [
  [-150, -14, 70],
  [-60, 24, 84],
  [70, 8, 76],
  [20, -36, 70],
  [-96, -42, 52],
  [138, -20, 54],
]

/** The face moved down, and the straight sides above it. */
const moved = (down: number, w: number, h: number, colour: string): string =>
  hexagon(X, Y + down, w, h, 26, colour) + box(X - w / 2, Y - 20, w, h / 4 + down, 0, colour)

const view = ({ sky, cloud: white, rim, face, flag, side }: Tones) => ({
  w: W,
  h: H,
  svg:
    `<clipPath id="cut"><rect x="2" y="2" width="${W - 4}" height="${H - 4}" rx="${ROUND}"/></clipPath>` +
    '<g clip-path="url(#cut)">' +
    box(0, 0, W, H, 0, sky) +
    path(many(18, wedge), '#FFFBE0', { opacity: 0.16 }) +
    disc(X, 150, 152, '#FFFBE0', { opacity: 0.26 }) +
    disc(X, 150, 118, '#FFFBE0', { opacity: 0.5 }) +
    cloud(70, 130, 0.62, white) +
    cloud(508, 112, 0.56, white) +
    cloud(34, 268, 1, white) +
    cloud(542, 276, 1, white) +
    moved(46, 461, 160, ink) +
    moved(45, 452, 152, side[1]) +
    moved(22, 452, 152, side[0]) +
    hexagon(X, Y, 456, 156, 27, rim[0], { line: ink, width: 5 }) +
    hexagon(X, Y - 4, 444, 144, 26, rim[1]) +
    hexagon(X, Y - 1, 404, 126, 24, face[0]) +
    `<ellipse cx="${X}" cy="${Y - 12}" rx="168" ry="40" fill="${face[1]}"/>` +
    flags.map(([x, y, w]) => box(X + x, Y + y - 8, w, 15, 7.5, flag)).join('') +
    `</g>${box(2.5, 2.5, W - 5, H - 5, ROUND, 'none', { line: ink, width: 5 })}`,
})

export default {
  day: view({
    sky: ['#3F8FB8', '#A9E6DC'],
    cloud: ['#F4FFFB', '#B4E2E2'],
    rim: ['#7CC98A', '#A9E29A'],
    face: ['#F4E0B2', '#FDF2D6'],
    flag: '#E9CD96',
    side: ['#BF8258', '#9A6248'],
  }),
  // an elite's
  dusk: view({
    sky: ['#5B3BA8', '#D9A6E8'],
    cloud: ['#EBDCFF', '#B99BE0'],
    rim: ['#7A74D2', '#A9A2F4'],
    face: ['#DCD4F4', '#F1ECFF'],
    flag: '#C2B8E6',
    side: ['#6F60A6', '#504482'],
  }),
  // the boss's
  fire: view({
    sky: ['#8E1D27', '#FF9A5A'],
    cloud: ['#FFD9A8', '#F0955A'],
    rim: ['#B8402E', '#F0705A'],
    face: ['#F4C49A', '#FFE3C0'],
    flag: '#E0A273',
    side: ['#7E3A3E', '#5A2634'],
  }),
}
