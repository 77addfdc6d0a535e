import { ink } from '../../../draw/colours'
import { box, path, place } from '../../../draw/svg'

// A hexagon with its earthen side below, 236 × 274; the face is 222 high.
const hexagon = (y: number) => `M118 ${y}L234 ${y + 55.5}V${y + 166.5}L118 ${y + 222}L2 ${y + 166.5}V${y + 55.5}Z`
const shrunk = (d: string, k: number) => (fill: string) => place(path(d, fill), 118 * (1 - k), 113 * (1 - k), k)

const flags = [
  [60, 70, 50],
  [128, 62, 44],
  [84, 108, 58],
  [150, 120, 46],
  [66, 152, 40],
  [122, 164, 54],
]

const stone = (rim: string, face: string, flag: string, side: string, dark: string) => ({
  w: 236,
  h: 278,
  svg:
    path('M2 57.5V218.5L118 274L234 218.5V57.5Z', dark, { line: ink }) +
    path('M2 57.5V200L118 255L234 200V57.5Z', side) +
    path(hexagon(2), rim, { line: ink }) +
    shrunk(hexagon(2), 0.88)(face) +
    flags.map(([x, y, w]) => box(x, y, w, 16, 8, flag)).join(''),
})

export default {
  grass: stone('#A9DE98', '#F8E3B4', '#EBCB92', '#B5633E', '#8A4A2E'),
  // out of reach
  grey: stone('#B9B0CC', '#A79FBC', '#8F86A8', '#7E779A', '#5B5675'),
}
