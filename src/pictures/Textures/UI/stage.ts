import { gilt, grades, ink, petGrades } from '../../draw/colours'
import { box, disc, many, path, place, stroke } from '../../draw/svg'
import type { Drawn } from '../../picture'

// Where a pet or a hero shows himself in a popup, 632 × 430, in the colour of his grade: backdrop, what grows
// before his feet, and rows of text.

const W = 632
const H = 430
const X = W / 2
const Y = 226 // where the rays meet

const names = ['clay', 'green', 'blue', 'purple', 'orange', 'red']
const looks = [petGrades[1], petGrades[2], ...grades]

const nights = ['#3E3545', '#2E3F48', '#2C3A63', '#40295F', '#4A2C4C', '#4A2340']

const ray = (i: number) => {
  const [a, b] = [i, i + 0.5].map(k => ((k + 0.25) / 14) * 2 * Math.PI)
  const at = (angle: number) => `${Math.round(X + 560 * Math.cos(angle))} ${Math.round(Y + 560 * Math.sin(angle))}`
  return path(`M${X} ${Y}L${at(a)}L${at(b)}Z`, '#fff', { opacity: 0.13 })
}

const oval = (y: number, rx: number, ry: number, fill: string, opacity = 1) =>
  `<ellipse cx="${X}" cy="${y}" rx="${rx}" ry="${ry}" fill="${fill}" opacity="${opacity}"/>`

/** A tuft with a flower, around 0 0. */
const tuft = (dark: string, lit: string, petal: string) =>
  path('M-34 6Q-30 -26 -44 -44Q-20 -30 -14 2ZM-12 6Q-10 -40 4 -62Q12 -34 8 6ZM8 6Q18 -26 40 -38Q34 -14 28 6Z', dark) +
  path('M-24 6Q-22 -14 -30 -26Q-12 -16 -10 6ZM10 6Q18 -14 30 -20Q26 -6 22 6Z', lit) +
  many(5, i => disc(4 + 9 * Math.cos(i * 1.257), -62 + 8 * Math.sin(i * 1.257), 7, petal)) +
  disc(4, -62, 5, '#FFC53A')

const all: Record<string, Drawn> = {
  // before the feet of the highest: curled clouds of gold
  front_god: {
    w: W,
    h: 120,
    svg: many(2, side =>
      place(
        path('M0 120V52A30 30 0 0 1 46 30A44 44 0 0 1 118 44A34 34 0 0 1 168 84A22 22 0 0 1 190 120Z', '#FFE9A8', {
          line: '#C96A14',
          width: 5,
        }) + stroke('M52 74a22 22 0 1 1 34 10M112 92a16 16 0 1 1 26 4', '#F2A93A', 7),
        side ? W : 0,
        0,
      ).replace('scale(1)', ''),
    ).replace(`translate(${W} 0)`, `translate(${W} 0) scale(-1 1)`),
  },
}
looks.forEach(({ face, lip, inside }, i) => {
  const name = names[i]!
  all[name] = {
    w: W,
    h: H,
    svg:
      `<clipPath id="in"><rect x="6" y="6" width="${W - 12}" height="${H - 12}" rx="22"/></clipPath><g clip-path="url(#in)">` +
      box(0, 0, W, H, 0, face) +
      many(14, ray) +
      oval(376, 232, 44, lip, 0.55) +
      oval(366, 206, 36, face[0]) +
      oval(362, 206, 36, inside) +
      oval(362, 176, 27, '#fff', 0.45) +
      `</g>${box(6, 6, W - 12, H - 12, 22, 'none', { line: lip, width: 6 })}` +
      box(2, 2, W - 4, H - 4, 25, 'none', { line: ink, width: 4 }) +
      box(13, 13, W - 26, H - 26, 16, 'none', { line: i === 5 ? gilt : inside, width: 2.5, opacity: 0.5 }),
  }
  // what is told about him, to be stretched
  all[`${name}_night`] = {
    w: 60,
    h: 60,
    svg:
      box(1.75, 1.75, 56.5, 56.5, 16, nights[i]!, { line: ink, width: 3.5 }) +
      box(5, 5, 50, 50, 13, 'none', { line: face[0], width: 2, opacity: 0.28 }),
  }
  const small = (x: number, scale: number) => place(tuft(lip, face[1], inside), x, 92, scale)
  all[`${name}_front`] = {
    w: W,
    h: 100,
    svg: small(62, 0.95) + small(120, 0.6) + small(W - 118, 0.7) + small(W - 56, 1),
  }
})
export default all
