import { dice } from '../../../draw/dice'
import { grass, scenes } from '../../../draw/scenes'
import { cloud, hills } from '../../../draw/sky'
import { box, disc, many, path, place, stroke } from '../../../draw/svg'
import type { Drawn } from '../../../picture'

// The stages of the home screen's other pages. They are as wide and high as the largest screen sees them.

const W = 1334
const M = W / 2

const fade = (tones: string[], h: number): string => box(0, 0, W, h, 0, tones)
const page = (h: number, svg: string): Drawn => ({ w: W, h, scale: 1, svg })

/** A jade wall with window lattice, and a wooden stage. */
const lattice = many(8 * 15, i => {
  const [column, row] = [i % 15, Math.floor(i / 15)]
  const [x, y] = [column * 92 + (row % 2) * 46, 60 + row * 66]
  return stroke(
    `M${x} ${y - 33}L${x + 46} ${y}L${x} ${y + 33}L${x - 46} ${y}ZM${x - 12} ${y - 12}H${x + 12}V${y + 12}H${x - 12}Z`,
    '#fff',
    5,
    0.1,
  )
})
const glow = `<radialGradient id="glow"><stop stop-color="#FFF6CE" stop-opacity=".55"/><stop offset="1" stop-color="#FFF6CE" stop-opacity="0"/></radialGradient><circle cx="${M}" cy="300" r="380" fill="url(#glow)"/>`
const boards =
  path(`M0 450Q${M} 374 ${W} 450V560H0Z`, '#7A3A2E') +
  path(`M0 440Q${M} 364 ${W} 440V478Q${M} 402 0 478Z`, '#E39A5A') +
  path(`M0 478Q${M} 402 ${W} 478V492Q${M} 416 0 492Z`, '#B5633E') +
  stroke(`M0 440Q${M} 364 ${W} 440`, '#3A2238', 5)

const flowers = (from: number, reach: number): string =>
  many(46, i => `<use href="#flower" x="${(i * 97) % W}" y="${from + ((i * 53) % reach)}"/>`)

const roll = dice(9)
const stars = many(110, i =>
  disc(Math.round(roll() * W), Math.round(roll() * 500), 1.4 + roll() * 2.4, '#FFF0B8', { opacity: i % 4 ? 0.55 : 1 }),
)
const chart = (x: number, y: number): string =>
  disc(x, y, 178, '#FFF0BE', { opacity: 0.13 }) +
  disc(x, y, 136, '#FFF0BE', { opacity: 0.2 }) +
  [178, 136].map(r => disc(x, y, r, 'none', { line: '#FFE8A0', opacity: 0.55 })).join('') +
  many(
    24,
    i =>
      `<path d="M${x} ${y - 178}V${y - (i % 3 ? 166 : 136)}" stroke="#FFE8A0" stroke-width="4" opacity=".55" transform="rotate(${i * 15} ${x} ${y})"/>`,
  )

const map = (x: number, y: number, scale: number): string =>
  `<g transform="translate(${x} ${y}) scale(${scale})">${path('M-60 0Q-34 -8 -22 -46Q-14 -66 0 -46Q12 -14 26 -24Q36 -34 44 -18Q52 -2 72 0', '#EFD3A0', { line: '#D9B273', width: 5 })}</g>`

/** A round altar with the eight trigrams, lit from above. */
const altar = (x: number, y: number): string => {
  const ring = (rx: number, dy: number, fill: string, look = '') =>
    `<ellipse cx="${x}" cy="${y + dy}" rx="${rx}" ry="${rx * 0.24}" fill="${fill}" ${look}/>`
  const trigram = (i: number) => {
    const a = (i / 8 + 1 / 16) * 2 * Math.PI
    const at = `translate(${Math.round(x + 286 * Math.cos(a))} ${Math.round(y + 286 * 0.24 * Math.sin(a))})`
    const lines = [0, 1, 2].map(k => ((i >> k) & 1 ? `M-17 ${k * 7 - 7}H17` : `M-17 ${k * 7 - 7}H-4M4 ${k * 7 - 7}H17`))
    return `<g transform="${at}">${stroke(lines.join(''), '#FFE8A0', 3.6, 0.85)}</g>`
  }
  return (
    ring(348, 44, '#1E1740', 'opacity=".35"') +
    ring(336, 30, '#2C2258', 'stroke="#3A2238" stroke-width="6"') +
    ring(336, 0, '#7B68C4', 'stroke="#3A2238" stroke-width="6"') +
    ring(322, -2, '#9484DA') +
    ring(246, 0, '#6A57B4') +
    ring(238, -3, '#FFE9B8', 'opacity=".9"') +
    ring(190, -3, '#FFFBE6') +
    many(8, trigram)
  )
}

/** Outlines of a curled cloud and of water, on the same map. */
const curl = (x: number, y: number): string =>
  place(
    stroke(
      'M-56 0H48a12 12 0 1 0 -10 -19a19 19 0 0 0 -35 -11a16 16 0 0 0 -27 11a10 10 0 1 0 -5 19M-10 -10a9 9 0 1 1 12 4M18 -8a6 6 0 1 1 9 3',
      '#D9B273',
      4,
    ),
    x,
    y,
  )
const water = (x: number, y: number): string => stroke(`M${x} ${y}q11 -13 22 0t22 0t22 0`, '#D9B273', 4.5)

export default {
  // where eggs hatch: a hill in the woods, with fireflies
  hatch: page(
    1668,
    fade(['#14305E', '#1F6486', '#57B59A'], 1668) +
      disc(M, 790, 330, '#D6FFE0', { opacity: 0.14 }) +
      disc(M, 790, 250, '#D6FFE0', { opacity: 0.16 }) +
      cloud(M - 290, 420, 0.85, ['#2F7E9C', '#22668A']) +
      cloud(M + 284, 500, 0.95, ['#2F7E9C', '#22668A']) +
      hills(W, 800, [60, 20, 70, 40, 10, 90, 50, 120, 50, 90, 10, 40, 80, 20, 60], ['#247E8A', '#3FA39C']) +
      hills(W, 940, [70, 62, 48, 28, 4, -18, -32, -38, -32, -18, 4, 28, 48, 62, 70], ['#1D6A66', '#4FB58C']) +
      box(0, 1060, W, 608, 0, ['#1D6A66', '#123F52', '#0E2C44']) +
      many(30, i => place(grass('#2F8C74'), (i * 173) % W, 1000 + ((i * 61) % 210), 1.5)) +
      many(60, i =>
        disc(Math.round(roll() * W), Math.round(250 + roll() * 880), 2.5 + (i % 3) * 1.5, '#F4FFB0', {
          opacity: i % 3 ? 0.35 : 0.9,
        }),
      ),
  ),
  // where pets evolve: their meadow at dusk
  evolution: page(
    1500,
    fade(['#3B2F86', '#8B5FC9', '#F7B39C'], 760) +
      many(60, i =>
        disc((i * 211) % W, 20 + ((i * 97) % 300), 1.6 + (i % 3), '#FFF0B8', { opacity: i % 4 ? 0.5 : 0.95 }),
      ) +
      disc(M, 330, 246, '#FFF3CE', { opacity: 0.22 }) +
      disc(M, 330, 196, '#FFF3CE', { opacity: 0.3 }) +
      cloud(M - 290, 190, 0.75, ['#A98BE6', '#7F63C6']) +
      cloud(M + 300, 230, 0.85, ['#A98BE6', '#7F63C6']) +
      hills(W, 330, [60, 20, 70, 40, 10, 90, 50, 120, 50, 90, 10, 40, 80, 20, 60], ['#7A5CC0', '#A78BE0']) +
      hills(W, 420, [30, 6, 0, -6, -8, -6, 0, 6, 30], ['#4D4A9E', '#7C76CC']) +
      box(0, 540, W, 960, 0, ['#4D4A9E', '#2C2258', '#1E1740']) +
      altar(M, 520),
  ),
  hero: page(560, fade(['#3DB7A4', '#1B6F77'], 560) + lattice + glow + boards),
  pet: page(
    620,
    `<defs><g id="flower">${many(5, k => disc(Math.cos(k * 1.257) * 4.5, Math.sin(k * 1.257) * 3.5, 3.2, '#fff'))}${disc(0, 0, 2.2, '#FFC53A')}</g></defs>` +
      fade(['#6CC9E6', '#FFF1CC'], 620) +
      disc(M, 300, 170, '#FFF8DF') +
      hills(W, 250, [60, 20, 70, 40, 10, 90, 50, 120, 50, 90, 10, 40, 80, 20, 60], ['#A6DCC8', '#D0F0DF']) +
      cloud(M - 265, 200, 0.8, scenes[1].cloud) +
      cloud(M + 275, 180, 0.7, scenes[1].cloud) +
      hills(W, 330, [40, 10, 50, 30, 60, 70, 60, 30, 50, 10, 40], ['#6FC08E', '#A2DFAE']) +
      hills(W, 400, [30, 6, 0, -6, -8, -6, 0, 6, 30], ['#8FD08A', '#B9E8A0']) +
      flowers(430, 160),
  ),
  advisor: page(
    620,
    fade(['#1C2766', '#4B5FBE'], 620) +
      stars +
      chart(M - 215, 300) +
      cloud(M + 265, 530, 1, ['#6F82DC', '#5266C4']) +
      cloud(M - 45, 510, 0.8, ['#6F82DC', '#5266C4']) +
      cloud(M - 480, 520, 1, ['#6F82DC', '#5266C4']),
  ),
  activity: page(
    1668,
    fade(['#E8583F', '#F9A04E', '#FFD98E'], 1668) +
      disc(M, 420, 300, '#FFF6D6', { opacity: 0.35 }) +
      cloud(M - 315, 320, 0.9, ['#FFE3C0', '#F7B57A']) +
      cloud(M + 315, 290, 0.8, ['#FFE3C0', '#F7B57A']) +
      hills(W, 1000, [150, 60, 150, 60, 190, 230, 190, 60, 150, 60, 150], ['#EE8A55', '#FFC98A']),
  ),
  shop: page(
    1668,
    `<rect width="${W}" height="1668" fill="#F1D5A2"/>` +
      many(18, i => `<path d="M0 ${i * 96}H${W}" stroke="#E0BA7E" stroke-width="5"/>`) +
      many(44, i => `<path d="M${(i * 277) % W} ${(i % 18) * 96}v96" stroke="#E0BA7E" stroke-width="5"/>`),
  ),
  // an old map on tea paper
  chapter: page(
    1668,
    `<radialGradient id="tea" cx=".5" cy=".4" r=".8"><stop stop-color="#FBE9C4"/><stop offset="1" stop-color="#E9C88E"/></radialGradient><rect width="${W}" height="1668" fill="url(#tea)"/>` +
      map(M - 283, 317, 0.9) +
      map(M + 275, 337, 1.05) +
      map(M + 265, 1489, 1) +
      map(M - 255, 1489, 1.1) +
      map(M - 540, 900, 1.2) +
      map(M + 540, 960, 1.2) +
      curl(M - 287, 1190) +
      curl(M + 291, 1178) +
      water(M + 95, 1456) +
      water(M + 122, 1472),
  ),
}
