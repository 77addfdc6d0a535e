import type { Clay } from '../clay/clay'
import { gold } from '../clay/colours'
import { ball, box, type Form } from '../clay/forms'

const STEPS = 8 // along a side, and from the eaves to the ridge

/** A roof with four hollow sides whose corners rise; half as wide and deep as said, its eaves at height 0. */
function hollow(w: number, d: number, h: number): Form {
  const points: number[] = []
  for (let row = 0; row <= STEPS; row++) {
    const k = 1 - row / STEPS
    const y = h * (1 - k) ** 1.7
    for (let side = 0; side < 4; side++)
      for (let i = 0; i < STEPS; i++) {
        const u = (i / STEPS) * 2 - 1
        const [x, z] = [
          [u, 1],
          [1, -u],
          [-u, -1],
          [-1, u],
        ][side]
        const lift = Math.abs(u) ** 2.6 * 0.2 * k ** 3 * h
        points.push(x * (w * k + 0.12 * w * (1 - k)), y + lift, z * (d * k + 0.06 * d * (1 - k)))
      }
  }
  const around = 4 * STEPS
  const faces: number[] = []
  for (let row = 0; row < STEPS; row++)
    for (let i = 0; i < around; i++) {
      const [a, b] = [row * around + i, row * around + ((i + 1) % around)]
      faces.push(a, b, a + around, b, b + around, a + around)
    }
  for (const [middle, ring, turn] of [
    [points.push(0, 0.04 * h, 0) / 3 - 1, 0, 1],
    [points.push(0, h, 0) / 3 - 1, STEPS * around, 0],
  ])
    for (let i = 0; i < around; i++) {
      const next = ring + ((i + 1) % around)
      faces.push(middle, turn ? next : ring + i, turn ? ring + i : next)
    }
  return { points, normals: smooth(points, faces), faces }
}

/** At each point the middle of the faces that meet there. */
function smooth(points: number[], faces: number[]): number[] {
  const normals = points.map(() => 0)
  const at = (i: number) => points.slice(i * 3, i * 3 + 3) as [number, number, number]
  for (let f = 0; f < faces.length; f += 3) {
    const [a, b, c] = [at(faces[f]), at(faces[f + 1]), at(faces[f + 2])]
    const [u, v] = [b.map((p, i) => p - a[i]), c.map((p, i) => p - a[i])] as [number[], number[]]
    const n = [u[1] * v[2] - u[2] * v[1], u[2] * v[0] - u[0] * v[2], u[0] * v[1] - u[1] * v[0]]
    for (let k = 0; k < 3; k++) for (let i = 0; i < 3; i++) normals[faces[f + k] * 3 + i] += n[i]
  }
  for (let i = 0; i < normals.length; i += 3) {
    const l = Math.hypot(normals[i], normals[i + 1], normals[i + 2]) || 1
    for (let k = 0; k < 3; k++) normals[i + k] /= l
  }
  return normals
}

/** The same with golden knobs at its corners and a ridge. `w` and `d` are half of its width and depth. */
export function roof(clay: Clay, y: number, w: number, d: number, h: number, color = '#2C8F86', top = '#6FD1BC'): void {
  clay.add('Root', hollow(w, d, h), color, { at: [0, y, 0], top, foot: 0.25 })
  for (const z of [d, -d]) clay.twice('Root', ball(0.05 * Math.max(1, w * 0.6)), gold, { at: [w, y + h * 0.21, z] })
  clay.add('Root', box(w * 0.34, h * 0.14, d * 0.2), gold, { at: [0, y + h * 1.02, 0] })
}
