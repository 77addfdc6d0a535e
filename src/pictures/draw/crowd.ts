import { box, disc, many, path } from './svg'

/** Heads of those who watch, cut from paper; each fifth wears something else. */
export const crowd = (w: number, y: number, r: number, count: number, colour: string): string =>
  box(0, y, w, w, 0, colour) +
  many(count, i => {
    const x = Math.round(((i + 0.5) * w) / count)
    const top = y - ((i * 13) % 3) * 4
    const both = (dx: number, dy: number, size: number) =>
      disc(x - r * dx, top - r * dy, r * size, colour) + disc(x + r * dx, top - r * dy, r * size, colour)
    const worn = [
      both(0.72, 0.78, 0.42),
      path(`M${x - r * 0.7} ${top - r * 0.6}L${x} ${top - r * 1.9}L${x + r * 0.7} ${top - r * 0.6}Z`, colour),
      disc(x, top - r * 1.1, r * 0.42, colour),
      box(x - r * 0.55, top - r * 1.5, r * 1.1, r, 3, colour),
      both(0.45, 1.2, 0.34),
    ]
    return disc(x, top, r, colour) + worn[(i * 7 + count) % 5]
  })
