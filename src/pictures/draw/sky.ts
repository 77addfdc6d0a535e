import type { Scene } from './scenes'
import { box, disc, place, stroke } from './svg'

/** A range of hills from edge to edge, cut from paper; `tops` are heights at even distances, seen from `y`. */
export function hills(
  w: number,
  y: number,
  tops: number[],
  [face, lit]: readonly [string, string],
  depth = 900,
): string {
  const line = (shift: number) => {
    const points = tops.map((top, i) => [Math.round((i / (tops.length - 1)) * w), Math.round(y + top + shift)])
    let d = `M0 ${y + depth}L${points[0].join(' ')}`
    for (let i = 1; i < points.length; i++) {
      const [[x0, y0], [x1, y1]] = [points[i - 1], points[i]]
      const middle = (x0 + x1) / 2
      d += `C${middle} ${y0} ${middle} ${y1} ${x1} ${y1}`
    }
    return `${d}L${w} ${y + depth}Z`
  }
  return `<path d="${line(-7)}" fill="${lit}"/><path d="${line(0)}" fill="${face}"/>`
}

const puff = 'M-92 0A26 26 0 0 1 -54 -38A38 38 0 0 1 17 -46A30 30 0 0 1 66 -27A16 16 0 0 1 92 -2A16 16 0 0 1 78 0Z'

/** A cloud with curls, 184 wide. */
export const cloud = (x: number, y: number, scale: number, [face, shade]: readonly [string, string]): string =>
  place(
    `<path d="${puff}" transform="translate(0 7)" fill="${shade}"/><path d="${puff}" fill="${face}"/>` +
      stroke('M-35 -22A17 17 0 1 1 -10 -11M30 -10A11 11 0 1 1 47 -6', shade, 5),
    x,
    y,
    scale,
  )

/** Sky, a pale sun with two rings around it. */
export function sky(w: number, h: number, { sky: tones, sun }: Scene, [x, y, r]: [number, number, number]): string {
  return (
    box(0, 0, w, h, 0, tones) +
    disc(x, y, r * 1.66, '#fff', { opacity: 0.28 }) +
    disc(x, y, r * 1.33, '#fff', { opacity: 0.28 }) +
    disc(x, y, r, sun)
  )
}
