import type { Clay } from '../clay/clay'
import type { Form } from '../clay/forms'
import { fan, type Tones } from './effectStar'

/** A disc that one sees through, with points all around that look outwards: one metre wide, facing +z. For 'flat'. */
export default function effectShield(
  clay: Clay,
  { color, edge = color, points = 12 }: Tones & { points?: number },
): void {
  const round = (r: number) => {
    const line = Array.from({ length: 28 }, (_, i) => {
      const a = (i / 28) * 2 * Math.PI
      return [Math.sin(a) * r, Math.cos(a) * r, 0] as [number, number, number]
    })
    return fan(line)
  }
  clay.add('Root', round(0.4), edge, { foot: 0, alpha: 0.28 })
  clay.add('Root', band(0.37, 0.41), color, { foot: 0 })
  for (let i = 0; i < points; i++) {
    const turn: [number, number, number] = [0, 0, (i / points) * 360]
    clay.add('Root', thorn(i % 2 ? 0.07 : 0.1), color, { foot: 0, turn })
  }
}

const thorn = (length: number): Form => ({
  points: [-0.055, 0.4, 0, 0.055, 0.4, 0, 0, 0.4 + length, 0],
  normals: [0, 0, 1, 0, 0, 1, 0, 0, 1],
  faces: [0, 1, 2],
})

function band(inner: number, outer: number): Form {
  const points: number[] = []
  const faces: number[] = []
  for (let i = 0; i <= 28; i++) {
    const a = (i / 28) * 2 * Math.PI
    for (const r of [inner, outer]) points.push(Math.sin(a) * r, Math.cos(a) * r, 0)
    if (i) faces.push(i * 2 - 2, i * 2 - 1, i * 2, i * 2, i * 2 - 1, i * 2 + 1)
  }
  return { points, normals: points.map((_, i) => (i % 3 === 2 ? 1 : 0)), faces }
}
