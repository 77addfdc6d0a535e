import { ink } from '../../../draw/colours'
import { hexagon } from '../../../draw/hexagon'
import { box, disc } from '../../../draw/svg'

// A stone that floats over the clouds: 244 × 282. The middle of its face is 117 below the upper edge.

const [X, Y] = [122, 117]
const DEEP = 50 // of the side below the face

interface Tones {
  rim: [lower: string, upper: string]
  edge: string // of the paving
  face: string
  light: string
  flag: string
  side: [upper: string, lower: string]
  petals?: string[]
}

const flags = [
  [-70, 32, 54],
  [12, 56, 58],
  [34, -50, 48],
  [-50, -68, 50],
  [-92, -16, 38],
  [50, 6, 40],
]
const petals = [
  [-106, -38],
  [-52, -86],
  [66, -82],
  [107, 26],
  [58, 84],
  [-62, 84],
  [-106, 46],
]
const petal = (x: number, y: number, colour: string) =>
  [0, 1, 2, 3, 4].map(i => disc(x + 4.4 * Math.cos(i * 1.257), y + 3.5 * Math.sin(i * 1.257), 3.3, colour)).join('')

/** The face moved down, and the straight sides above it. */
const moved = (down: number, w: number, h: number, colour: string) =>
  hexagon(X, Y + down, w, h, 20, colour) + box(X - w / 2, Y - 40, w, h / 4 + 20 + down, 0, colour)

const stone = ({ rim, edge, face, light, flag, side, petals: colours }: Tones) => ({
  w: 244,
  h: 282,
  svg:
    moved(DEEP, 240.5, 228, ink) +
    moved(DEEP - 1, 231.5, 219, side[1]) +
    moved(DEEP / 2, 231.5, 219, side[0]) +
    hexagon(X, Y, 236, 224, 20, rim[0], { line: ink, width: 4.5 }) +
    hexagon(X, Y - 3, 228, 212, 19, rim[1]) +
    hexagon(X, Y + 1, 206, 195, 17, edge) +
    hexagon(X, Y - 2, 202, 190, 16, face) +
    `<ellipse cx="${X}" cy="${Y - 18}" rx="88" ry="60" fill="${light}"/>` +
    flags.map(([x, y, w]) => box(X + x, Y + y - 12, w, 22, 10, flag)).join('') +
    (colours ? petals.map(([x, y], i) => petal(X + x, Y + y, colours[i % colours.length])).join('') : ''),
})

// One for each sky of `Bg`.
export default {
  grass: stone({
    rim: ['#7CC98A', '#A9E29A'],
    edge: '#C99A62',
    face: '#F4E0B2',
    light: '#FDF2D6',
    flag: '#E9CD96',
    side: ['#BF8258', '#9A6248'],
    petals: ['#FF8FB0', '#FFFFFF', '#FFD65A'],
  }),
  maple: stone({
    rim: ['#DE8A45', '#FFC06E'],
    edge: '#B9743C',
    face: '#FBE6BC',
    light: '#FFF6DC',
    flag: '#F0CE94',
    side: ['#A8604A', '#824838'],
    petals: ['#E8452F', '#FFF0A8', '#F5872B'],
  }),
  moon: stone({
    rim: ['#7A74D2', '#A9A2F4'],
    edge: '#6A63A8',
    face: '#DCD4F4',
    light: '#F1ECFF',
    flag: '#C2B8E6',
    side: ['#6F60A6', '#504482'],
    petals: ['#FFFFFF', '#FFE27A', '#8FE0F2'],
  }),
  bamboo: stone({
    rim: ['#45A57C', '#7FD29A'],
    edge: '#9AA262',
    face: '#ECEBC8',
    light: '#F9F9E4',
    flag: '#D5D7A8',
    side: ['#8A9460', '#67724A'],
    petals: ['#2F8F6A', '#FFFFFF', '#C8F08A'],
  }),
  // out of reach, whatever the sky
  grey: stone({
    rim: ['#8A82A8', '#A49CC0'],
    edge: '#7C7599',
    face: '#ABA4C4',
    light: '#B8B1CF',
    flag: '#9A93B5',
    side: ['#746C90', '#5F5878'],
  }),
}
