import { dice } from './dice'
import type { Scene } from './scenes'
import { box, many, path, place } from './svg'

const { PI, sin } = Math
const round = (v: number) => Math.round(v * 10) / 10

/** Half of the road's width at a height. In fights it is the same everywhere. */
type Width = (y: number) => number

/** Grass, a pale road with a dark rim, flagstones, and petals. Its upper edge joins its lower one. */
export function ground(w: number, h: number, scene: Scene, half: Width = () => 288, seed = 7): string {
  const roll = dice(seed)
  const middle = w / 2
  const widest = half(h)
  const wave = (y: number, shift: number) =>
    9 * sin((2 * PI * 3 * y) / h + shift * 2) + 6 * sin((2 * PI * 7 * y) / h + shift)
  const edge = (y: number, side: number, out: number) => {
    const k = half(y) / widest
    return round(middle + side * (half(y) + out * k) + wave(y, side < 0 ? 1 : 2.4) * k)
  }
  const road = (out: number, colour: string) => {
    const rows = Array.from({ length: Math.ceil((h + 40) / 12) + 1 }, (_, i) => i * 12 - 20)
    const left = rows.map(y => `${edge(y, -1, out)} ${y}`)
    const right = rows.map(y => `${edge(y, 1, out)} ${y}`).reverse()
    return path(`M${[...left, ...right].join('L')}Z`, colour)
  }
  /** Whatever reaches over an edge comes in again at the other one. */
  const patch = (x: number, y: number, rx: number, ry: number, colour: string, opacity = 1) =>
    [-h, 0, h]
      .filter(shift => y + shift + ry > 0 && y + shift - ry < h)
      .map(
        shift =>
          `<ellipse cx="${round(x)}" cy="${round(y + shift)}" rx="${round(rx)}" ry="${round(ry)}" fill="${colour}" opacity="${opacity}"/>`,
      )
      .join('')
  const beside = (i: number, y: number, from: number, reach: number) => edge(y, i % 2 ? 1 : -1, from + roll() * reach)
  const inside = (margin: number) => margin + roll() * (h - 2 * margin)

  const stones = () => {
    const count = Math.round(h / 62)
    const pitch = h / count
    return many(count, row => {
      let line = ''
      for (let x = middle - widest - 60 + roll() * 60; x < middle + widest; ) {
        const width = 70 + roll() * 62
        if (roll() < 0.46) {
          const [left, top] = [round(x), round(row * pitch)]
          line += box(left, top + 6, round(width - 9), round(pitch - 9), 14, scene.rim, { opacity: 0.33 })
          line += box(left, top + 2, round(width - 9), round(pitch - 10), 14, roll() < 0.5 ? scene.flag : scene.shine)
        }
        x += width
      }
      return line
    })
  }

  return (
    `<defs><g id="growth">${scene.growth}</g><g id="blossom">${scene.blossom}</g><clipPath id="road">${road(-6, '#fff')}</clipPath></defs>` +
    box(0, 0, w, h, 0, scene.ground) +
    many(Math.round(w / 28), () => patch(roll() * w, roll() * h, 40 + roll() * 80, 28 + roll() * 56, scene.light)) +
    road(16, scene.dark) +
    road(7, scene.rim) +
    road(0, scene.road) +
    `<g clip-path="url(#road)">` +
    many(12, () =>
      patch(middle + (roll() * 2 - 1) * widest, roll() * h, 60 + roll() * 90, 36 + roll() * 54, scene.shine, 0.4),
    ) +
    `${stones()}</g>` +
    many(Math.round(w / 12), i => {
      const y = inside(24)
      return place(
        '<use href="#growth"/>',
        beside(i, y, 18, i % 3 ? 90 : w / 2 - widest - 40),
        round(y),
        round(0.7 + roll() * 0.5),
      )
    }) +
    many(Math.round(w / 15), i => {
      const y = inside(16)
      return place('<use href="#blossom"/>', beside(i, y, 24, i % 3 ? 80 : w / 2 - widest - 50), round(y))
    }) +
    many(46, i => {
      const y = inside(10)
      const petal = `<ellipse rx="6" ry="3.4" fill="${scene.petals[i % 2]}" opacity=".75"/>`
      return place(petal, round(middle + (roll() * 2 - 1) * half(y) * 0.95), round(y), 1, Math.round(roll() * 360))
    })
  )
}
