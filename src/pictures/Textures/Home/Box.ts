import { grades, ink } from '../../draw/colours'
import { box, many, path, place, plate, stroke } from '../../draw/svg'
import type { Drawn } from '../../picture'

// Where boxes are opened: windows with curled clouds on night violet, and what comes out of a chest.

const W = 150
const H = 129

const cloud =
  path('M42 86a15 15 0 0 1-2-30a20 20 0 0 1 36-12a17 17 0 0 1 30 14a15 15 0 0 1 2 28z', '#472C7C') +
  stroke('M58 70a11 11 0 1 1 16 5M86 72a8 8 0 1 1 12 4', '#3A2466', 6)
const window = plate(7, 7, W - 14, H - 14, 20, '#3A2466') + cloud

const beam = (id: string, d: string) =>
  `<linearGradient id="${id}" x1="0" y1="1" x2="0" y2="0"><stop stop-color="#FFF3B0" stop-opacity=".95"/>` +
  `<stop offset="1" stop-color="#FFE27A" stop-opacity="0"/></linearGradient><path d="${d}" fill="url(#${id})"/>`

const all: Record<string, Drawn> = {
  // two rows of six; the second one is shifted, so that pieces join on all sides
  tiles: {
    w: 6 * W,
    h: 2 * H,
    svg:
      `<rect width="${6 * W}" height="${2 * H}" fill="#2C1A50"/>` +
      many(6, i => place(window, i * W, 0)) +
      many(7, i => place(window, (i - 0.5) * W, H)),
  },
  glow: {
    w: 1240,
    h: 1240,
    scale: 0.5,
    svg:
      '<radialGradient id="glow"><stop stop-color="#9A63E8" stop-opacity=".9"/>' +
      '<stop offset=".55" stop-color="#6B3FB8" stop-opacity=".45"/><stop offset="1" stop-color="#2E1B54" stop-opacity="0"/>' +
      '</radialGradient><circle cx="620" cy="620" r="620" fill="url(#glow)"/>',
  },
  // from the open chest up to what has come out of it
  beam: {
    w: 530,
    h: 610,
    scale: 1,
    svg: beam('wide', 'M190 610L0 0H530L340 610Z') + beam('narrow', 'M226 610L126 0H404L304 610Z'),
  },
}

const CARD = { w: 376, h: 440 }
for (const [i, name] of ['blue', 'purple', 'orange', 'red'].entries()) {
  const { face, lip, inside } = grades[i]!
  const { w, h } = CARD
  all[`card_${name}`] = {
    ...CARD,
    svg:
      box(0, 0, w, h, 52, ink) +
      box(6, 6, w - 12, h - 12, 47, ['#FFF0A8', '#FFB52E']) +
      box(14, 14, w - 28, h - 28, 40, lip, { line: ink, width: 6 }) +
      box(19, 19, w - 38, h - 50, 36, face) +
      box(32, 32, w - 64, h - 86, 26, [inside, face[0]]) +
      `<circle cx="${w / 2}" cy="${14 + (h - 28) * 0.44}" r="118" fill="#fff" opacity=".42"/>`,
  }
  // over the portrait's lower corners
  const [right, bottom] = [w - 64, h - 86]
  all[`foot_${name}`] = {
    w: right,
    h: bottom,
    svg:
      path(`M0 ${bottom}V${bottom - 26}Q0 ${bottom} 26 ${bottom}Z`, face[1]) +
      path(`M${right} ${bottom}V${bottom - 26}Q${right} ${bottom} ${right - 26} ${bottom}Z`, face[1]) +
      path(`M0 0V26Q0 0 26 0Z`, face[0]) +
      path(`M${right} 0V26Q${right} 0 ${right - 26} 0Z`, face[0]),
  }
}
export default all
