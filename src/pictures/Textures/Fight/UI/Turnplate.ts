import { gold, ink } from '../../../draw/colours'
import { box, disc, many, path, stroke } from '../../../draw/svg'

// The wheel of fortune, 640 wide: eight slots, the first at the top. Its words and prizes are nodes on it.

const SLOTS = 8
const R = 254 // of the slots
const at = (r: number, degrees: number) => {
  const a = ((degrees - 90) * Math.PI) / 180
  return `${(320 + r * Math.cos(a)).toFixed(1)} ${(320 + r * Math.sin(a)).toFixed(1)}`
}
const slot = (i: number): string => {
  const [from, to] = [i * 45 - 22.5, i * 45 + 22.5]
  return `M320 320L${at(R, from)}A${R} ${R} 0 0 1 ${at(R, to)}Z`
}

/** Every other bulb is lit; two pictures take turns. */
const bulbs = (lit: number): string =>
  many(24, i => {
    const [x, y] = at(275, i * 15 + 7.5)
      .split(' ')
      .map(Number)
    const on = i % 2 === lit
    return (
      (on ? disc(x, y, 17, '#FFF0A0', { opacity: 0.32 }) : '') +
      disc(x, y, on ? 11 : 9, on ? '#FFF6C2' : '#F2A93A', { line: ink, width: 3 })
    )
  })

const rim =
  disc(320, 324, 308, '#8A4A12', { line: ink, width: 6 }) +
  disc(320, 318, 308, gold, { line: ink, width: 6 }) +
  disc(320, 318, 303, 'none', { line: '#FFE9A0' }) +
  disc(320, 320, 295, '#8E1D27', { line: ink }) +
  disc(320, 320, 291, '#D23B32')

export default {
  rim: { w: 640, h: 640, scale: 1.5, svg: rim },
  bulbs_0: { w: 640, h: 640, scale: 1.5, svg: bulbs(0) },
  bulbs_1: { w: 640, h: 640, scale: 1.5, svg: bulbs(1) },
  // turns
  plate: {
    w: 640,
    h: 640,
    scale: 1.5,
    svg:
      disc(320, 320, R + 5, ink) +
      many(SLOTS, i => path(slot(i), ['#FFF4DE', '#FFCB5C', '#FFF4DE', '#FF9C7A'][i % 4])) +
      many(SLOTS, i => stroke(`M${at(66, i * 45 + 22.5)}L${at(R, i * 45 + 22.5)}`, '#B4620F', 4)) +
      disc(320, 320, R - 8, 'none', { line: '#fff', width: 5, opacity: 0.45 }),
  },
  // over the slot that won, when it is at the top
  won: { w: 640, h: 640, scale: 1.5, svg: path(slot(0), '#FFF08A', { line: '#fff', width: 8, opacity: 0.75 }) },
  hub: {
    w: 144,
    h: 152,
    svg:
      disc(72, 80, 66, '#8A4A12', { line: ink, width: 5 }) +
      disc(72, 72, 66, gold, { line: ink, width: 5 }) +
      disc(72, 72, 50, '#F5A52E') +
      stroke('M28 54A50 50 0 0 1 54 28', '#FFF3B8', 8),
  },
  arrow: {
    w: 88,
    h: 124,
    svg:
      path('M12 18H76V52Q74 74 44 118Q14 74 12 52Z', '#0F6B5F', { line: ink, width: 6 }) +
      path('M18 22H70V50Q68 68 44 103Q20 68 18 50Z', '#3BC4A6') +
      path('M18 22H44V103Q20 68 18 50Z', '#6FE0C4') +
      path('M44 44L56 58L44 76L32 58Z', '#FFF4DE', { line: '#0F6B5F' }) +
      box(4, 6, 80, 24, 12, '#D9821A', { line: ink, width: 5 }) +
      box(7, 8, 74, 15, 8, gold) +
      box(14, 10, 60, 5, 2.5, '#FFF3B8'),
  },
}
