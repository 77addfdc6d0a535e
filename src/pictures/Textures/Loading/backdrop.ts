import { dice } from '../../draw/dice'
import { flower, grass } from '../../draw/scenes'
import { cloud, hills } from '../../draw/sky'
import { disc, path, place } from '../../draw/svg'

// Wider and higher than the design, which is its lower middle: other screens see more of it.
const W = 1500
const H = 1700
const LEFT = (W - 750) / 2
const TOP = H - 1334
const SUN = { x: W / 2, y: TOP + 640 }

const sky =
  `<linearGradient id="sky" gradientUnits="userSpaceOnUse" x1="0" y1="${TOP}" x2="0" y2="${TOP + 900}">` +
  '<stop stop-color="#F2593E"/><stop offset=".45" stop-color="#FF9F45"/><stop offset="1" stop-color="#FFE6A0"/>' +
  `</linearGradient><rect width="${W}" height="${H}" fill="url(#sky)"/>`

const rays = Array.from({ length: 20 }, (_, i) => {
  const corner = (side: number) => {
    const turn = ((i + side * 0.24) * Math.PI) / 10
    return `${Math.round(SUN.x + 1900 * Math.sin(turn))} ${Math.round(SUN.y - 1900 * Math.cos(turn))}`
  }
  return `M${SUN.x} ${SUN.y}L${corner(-1)}L${corner(1)}Z`
}).join('')

const sun = disc(SUN.x, SUN.y, 318, '#FFF6D6', { opacity: 0.45 }) + disc(SUN.x, SUN.y, 262, '#FFF3CE')

const clouds = (
  [
    [-230, 560, 1.3, '#FFC98A'],
    [95, 470, 1, '#FFC98A'],
    [670, 430, 0.9, '#FFC98A'],
    [960, 540, 1.2, '#FFC98A'],
    [40, 690, 1.1, '#F7B57A'],
    [715, 700, 1.2, '#F7B57A'],
  ] as const
)
  .map(([x, y, size, shade]) => cloud(LEFT + x, TOP + y, size, ['#FFF4DE', shade]))
  .join('')

/** The heights of the middle, which runs on to both sides. */
const range = (y: number, tops: number[], colours: readonly [string, string]) =>
  hills(W, TOP + y, [...tops.slice(4), ...tops.slice(1, -1), ...tops.slice(0, -4)], colours)

const land =
  range(860, [70, 20, 0, -10, -14, -10, 0, 20, 70], ['#4FA874', '#9BE08A']) +
  range(1010, [40, 10, 0, 4, 10, 4, 0, 10, 40], ['#2E8A6E', '#63C08C'])

/** Grass and flowers in front, some in every patch of the meadow. */
const roll = dice(5)
const meadow = Array.from({ length: 150 }, (_, i) => {
  const plant = i % 4 ? grass(i % 2 ? '#257A62' : '#3FA27E') : flower(['#FF8FB0', '#FFF4DE', '#FFC53A'][(i / 4) % 3]!)
  return place(plant, Math.round(roll() * W), Math.round(TOP + 1040 + roll() * 290), i % 4 ? 0.8 + roll() * 0.7 : 1.2)
}).join('')

export default {
  w: W,
  h: H,
  scale: 1,
  svg: sky + path(rays, '#FFF0BE', { opacity: 0.2 }) + sun + clouds + land + meadow,
}
