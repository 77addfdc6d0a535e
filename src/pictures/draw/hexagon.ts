import { type Fill, type Look, path } from './svg'

/** A hexagon that stands on its tip, with round corners. */
export function hexagon(
  x: number,
  y: number,
  w: number,
  h: number,
  round: number,
  fill: Fill,
  look: Look = {},
): string {
  const corners = [
    [x, y - h / 2],
    [x + w / 2, y - h / 4],
    [x + w / 2, y + h / 4],
    [x, y + h / 2],
    [x - w / 2, y + h / 4],
    [x - w / 2, y - h / 4],
  ]
  const line = corners.map((corner, i) => {
    const towards = (other: number[]) => {
      const [dx, dy] = [other[0] - corner[0], other[1] - corner[1]]
      const k = round / Math.hypot(dx, dy)
      return `${(corner[0] + dx * k).toFixed(1)} ${(corner[1] + dy * k).toFixed(1)}`
    }
    return `${towards(corners[(i + 5) % 6])}Q${corner.join(' ')} ${towards(corners[(i + 1) % 6])}`
  })
  return path(`M${line.join('L')}Z`, fill, look)
}
