import { dice } from '../../../draw/dice'
import { box, disc, many, path, stroke } from '../../../draw/svg'

// Where a demon king holds court: a pale sun over a lake of lava, between teeth of rock.
// Its lower edge is that of the screen; high screens see more of the sky.

const W = 1334
const H = 1668
const M = W / 2
const TOP = H - 1334 // the design's upper edge

type Point = [x: number, y: number]
const round = (v: number) => Math.round(v)

/** Rocks cut from paper: tips from left to right, each with a lit edge. */
function teeth(tips: Point[], base: number, face: string, lit: string): string {
  return tips
    .map(([x, y], i) => {
      const half = (base - y) * 0.2 + 26
      const lean = i % 2 ? 14 : -14
      const d = (grow: number) =>
        `M${round(x - half)} ${base}Q${round(x - half * 0.34)} ${round((y + base) / 2)} ${x + lean} ${round(y - grow)}Q${round(x + half * 0.5)} ${round((y + base) / 2 - 30)} ${round(x + half + grow)} ${base}Z`
      return path(d(9), lit, { line: lit, width: 8 }) + path(d(0), face, { line: face, width: 6 })
    })
    .join('')
}

/** Lava runs over an edge. */
const fall = (x: number, y: number, w: number, h: number): string =>
  box(x - w / 2 - 6, y, w + 12, h, 10, '#C9402E') +
  box(x - w / 2, y, w, h, 8, ['#FFE98A', '#FF8A2A']) +
  stroke(`M${x - w * 0.2} ${y + 20}V${y + h * 0.55}M${x + w * 0.18} ${y + h * 0.3}V${y + h * 0.8}`, '#FFF6C9', 6, 0.8)

const wedge = (i: number): string => {
  const at = (turn: number) => `${round(M + 1500 * Math.cos(turn))} ${round(TOP + 400 + 1500 * Math.sin(turn))}`
  return `M${M} ${TOP + 400}L${at((i * Math.PI) / 9)}L${at(((i + 0.5) * Math.PI) / 9)}Z`
}

const roll = dice(5)
const sparks = many(60, () =>
  disc(round(roll() * W), round(TOP + 60 + roll() * 620), 2 + round(roll() * 4), '#FFE27A', { opacity: 0.85 }),
)

const LAKE = TOP + 640

export default {
  w: W,
  h: H,
  scale: 1,
  svg:
    box(0, 0, W, H, 0, ['#241347', '#4C2270', '#8E3274', '#E2634E', '#FFB852']) +
    path(many(18, wedge), '#FFE9A0', { opacity: 0.1 }) +
    disc(M, TOP + 400, 350, '#FFE9A0', { opacity: 0.2 }) +
    disc(M, TOP + 400, 290, '#FFE9A0', { opacity: 0.3 }) +
    disc(M, TOP + 400, 232, '#FFE7A0') +
    teeth(
      [
        [M - 620, TOP + 330],
        [M - 500, TOP + 420],
        [M - 390, TOP + 300],
        [M - 270, TOP + 470],
        [M + 285, TOP + 450],
        [M + 400, TOP + 310],
        [M + 520, TOP + 430],
        [M + 640, TOP + 340],
      ],
      LAKE + 20,
      '#6E2C6E',
      '#B04E86',
    ) +
    fall(M - 318, TOP + 470, 44, 200) +
    fall(M + 330, TOP + 480, 52, 190) +
    fall(M - 585, TOP + 450, 50, 220) +
    fall(M + 590, TOP + 470, 44, 200) +
    // the lake
    box(0, LAKE, W, 400, 0, ['#FFD65A', '#FF8A2A', '#E8502F']) +
    box(0, LAKE - 5, W, 10, 0, '#FFF3B0') +
    many(26, i => {
      const x = round((i * 211) % W)
      const y = LAKE + 26 + ((i * 37) % 90)
      return stroke(`M${x} ${y}q16 -9 32 0t32 0`, '#FFF0A0', 5, 0.75)
    }) +
    teeth(
      [
        [M - 650, TOP + 380],
        [M - 500, TOP + 540],
        [M - 392, TOP + 500],
        [M + 392, TOP + 470],
        [M + 500, TOP + 560],
        [M + 650, TOP + 400],
      ],
      TOP + 900,
      '#3F1C50',
      '#7E3A74',
    ) +
    box(0, TOP + 880, W, H - TOP - 880, 0, '#3F1C50') +
    sparks +
    // the rock that he stands on
    `<ellipse cx="${M}" cy="${TOP + 812}" rx="372" ry="100" fill="#2E1636"/>` +
    `<ellipse cx="${M}" cy="${TOP + 776}" rx="364" ry="92" fill="#5E3358" stroke="#3A2238" stroke-width="5"/>` +
    `<ellipse cx="${M}" cy="${TOP + 768}" rx="346" ry="80" fill="#8A5070"/>` +
    `<ellipse cx="${M}" cy="${TOP + 764}" rx="250" ry="52" fill="#9E6080"/>` +
    stroke(`M${M - 300} ${TOP + 772}l42 12l24 -10l46 18M${M + 292} ${TOP + 766}l-40 14l-26 -8l-38 16`, '#FF8A2A', 9) +
    stroke(`M${M - 300} ${TOP + 772}l42 12l24 -10l46 18M${M + 292} ${TOP + 766}l-40 14l-26 -8l-38 16`, '#FFE98A', 4),
}
