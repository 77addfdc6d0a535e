import { ink } from '../../draw/colours'
import { crowd } from '../../draw/crowd'
import { cloud, hills } from '../../draw/sky'
import { box, disc, type Fill, many, path } from '../../draw/svg'

// Stages over lists in popups, 632 × 224: who fights, who leads, what is sold on the way.

const [W, H] = [632, 224]
const M = W / 2
const ROUND = 24

const view = (sky: Fill, [x, y, r]: [number, number, number], inner: string) => {
  const wedge = (i: number) => {
    const at = (turn: number) => `${Math.round(x + W * Math.cos(turn))} ${Math.round(y + W * Math.sin(turn))}`
    return `M${x} ${y}L${at((i * Math.PI) / 9)}L${at(((i + 0.5) * Math.PI) / 9)}Z`
  }
  return {
    w: W,
    h: H,
    svg:
      `<clipPath id="cut"><rect x="2" y="2" width="${W - 4}" height="${H - 4}" rx="${ROUND}"/></clipPath>` +
      '<g clip-path="url(#cut)">' +
      box(0, 0, W, H, 0, sky) +
      path(many(18, wedge), '#FFF0BE', { opacity: 0.2 }) +
      disc(x, y, r * 1.3, '#FFF6D6', { opacity: 0.34 }) +
      disc(x, y, r, '#FFF3CE') +
      `${inner}</g>${box(2.5, 2.5, W - 5, H - 5, ROUND, 'none', { line: ink, width: 5 })}`,
  }
}

const block = (x: number, w: number, h: number, [face, lit, dark]: string[]) =>
  box(x - w / 2, H - h, w, h + 20, 6, dark, { line: ink, width: 5 }) +
  box(x - w / 2, H - h, w, h + 20, 4, face) +
  box(x - w / 2, H - h, w, 15, 4, lit)

export default {
  arena: view(
    ['#8E1D27', '#F2764E'],
    [M, 108, 84],
    crowd(W, 126, 15, 21, '#D2553F') +
      crowd(W, 152, 18, 18, '#B63E34') +
      `<ellipse cx="${M}" cy="226" rx="300" ry="52" fill="#A34F1E" stroke="${ink}" stroke-width="5"/>` +
      `<ellipse cx="${M}" cy="216" rx="300" ry="50" fill="#E6AE74"/>` +
      `<ellipse cx="${M}" cy="216" rx="226" ry="35" fill="none" stroke="#E8452F" stroke-width="6"/>`,
  ),
  podium: view(
    ['#3E6FC0', '#9AD4F0'],
    [M, 100, 86],
    cloud(78, 110, 0.66, ['#F4FBFF', '#B4D4EE']) +
      cloud(556, 96, 0.6, ['#F4FBFF', '#B4D4EE']) +
      hills(W, 196, [8, 2, -4, -8, -10, -8, -4, 2, 8], ['#4FA874', '#9BE08A']) +
      block(M - 148, 150, 52, ['#C9D3EA', '#F2F6FF', '#8E9CC0']) +
      block(M + 148, 150, 42, ['#E8955A', '#FFC79A', '#B0602E']) +
      block(M, 156, 68, ['#FFC53A', '#FFEE9A', '#D9821A']),
  ),
  // a supply post beside the desert road
  camp: view(
    ['#F0975E', '#FFE3AE'],
    [M, 96, 84],
    cloud(84, 96, 0.6, ['#FFF6E2', '#F6CF9C']) +
      cloud(560, 84, 0.56, ['#FFF6E2', '#F6CF9C']) +
      hills(W, 146, [20, 2, 16, 6, 22, 4, 14, 0, 18], ['#E0A05E', '#F6C888']) +
      hills(W, 186, [10, 2, -4, -8, -10, -8, -4, 2, 10], ['#EBC27A', '#FBE0A8']),
  ),
}
