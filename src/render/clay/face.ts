import type { Part } from '../../engine/pose'
import type { Clay } from './clay'
import * as paint from './colours'
import { ball, box, cone, type Point } from './forms'
import { ring } from './lines'
import type { Face } from './row'

/** A head or body that carries a face: half-axes and middle. */
export interface Round {
  rx: number
  ry: number
  rz: number
  y: number
  z?: number
}
export const head: Round = { rx: 0.46, ry: 0.41, rz: 0.43, y: 1.06 }

/** The point at `turn` degrees from the front and `lift` degrees above the middle. */
export function on(r: Round, turn: number, lift: number, far = 1): Point {
  const a = (turn * Math.PI) / 180
  const e = (lift * Math.PI) / 180
  return [
    r.rx * Math.sin(a) * Math.cos(e) * far,
    r.y + r.ry * Math.sin(e) * far,
    (r.z ?? 0) + r.rz * Math.cos(a) * Math.cos(e) * far,
  ]
}

export function addFace(clay: Clay, part: Part, r: Round, face: Face): void {
  const { eyes = 'round', mouth, brows } = face
  const dark = face.eyeColor ?? '#2C1A30'
  const size = (face.eyeSize ?? 1) * 1.14
  const turn = face.eyeTurn ?? 21
  const lift = face.eyeLift ?? -6
  /** Lies on the surface and has no line of its own. */
  const put = (
    form: Parameters<Clay['add']>[1],
    color: string,
    t: number,
    l: number,
    far: number,
    roll = 0,
    glow = 0.35,
  ) => {
    const place = { at: on(r, t, l, far), turn: [-l, t, roll] as Point, foot: 0, line: 0, glow }
    if (t) clay.twice(part, form, color, place)
    else clay.add(part, form, color, place)
  }
  /** The light in an eye is on the same side of both. */
  const spark = (w: number, t: number, l: number, far: number) => {
    for (const side of [1, -1])
      clay.add(part, ball(w, w * 1.15, 0.02), '#FFFFFF', {
        at: on(r, side * t - 3, l, far),
        turn: [-l, side * t, 0],
        foot: 0,
        line: 0,
        glow: 1,
      })
  }
  switch (eyes) {
    case 'round':
      put(ball(0.062 * size, 0.092 * size, 0.03), dark, turn, lift, 0.985)
      spark(0.022 * size, turn, lift + 5, 1.035)
      break
    case 'angry':
      put(ball(0.085 * size, 0.075 * size, 0.03), '#FFFFFF', turn, lift, 0.98, 0, 0.6)
      put(ball(0.04 * size, 0.05 * size, 0.03), dark, turn - 3, lift - 1, 1.02)
      break
    case 'glowing':
      put(ball(0.08 * size, 0.065 * size, 0.035), face.eyeColor ?? '#FFE14A', turn, lift, 0.985, 20, 1)
      break
    case 'closed':
      put(ring(0.06 * size, 0.014, 0.5), dark, turn, lift, 0.99)
      break
    case 'crossed': // knocked out
      for (const roll of [42, -42]) put(box(0.17, 0.036, 0.035), dark, turn, lift, 0.99, roll)
      break
    case 'big':
      put(ball(0.11 * size, 0.12 * size, 0.04), '#FFFFFF', turn, lift, 0.97, 0, 0.7)
      put(ball(0.062 * size, 0.075 * size, 0.03), dark, turn - 2, lift - 1, 1.03)
      spark(0.022 * size, turn - 2, lift + 5, 1.09)
      break
  }
  if (brows) {
    const roll = { fierce: 20, sad: -16, calm: 2 }[brows]
    put(
      box(0.15, 0.035 * (face.browWidth ?? 1), 0.05),
      face.browColor ?? dark,
      turn + 1,
      lift + (face.browLift ?? 17),
      1,
      roll,
    )
  }
  if (face.blush !== false) put(ball(0.06, 0.035, 0.015), face.blush ?? '#FF9C8E', turn + 17, lift - 12, 0.985, 0, 0.3)
  switch (mouth) {
    case 'smile':
      put(ring(0.05, 0.013, 0.5), dark, 0, lift - 17, 0.985, 180)
      break
    case 'round':
      put(ball(0.03, 0.035, 0.02), '#8E2F3A', 0, lift - 17, 0.99)
      break
    case 'fangs':
      put(ball(0.13, 0.045, 0.03), '#6B1F33', 0, lift - 19, 0.97)
      put(cone(0.026, 0.07, 6), '#FFFFFF', 8, lift - 19, 1, 180, 0.8)
      break
    case 'tusks':
      put(ball(0.22, 0.06, 0.03), '#6B1F33', 0, lift - 25, 0.97)
      put(cone(0.045, 0.09, 5), '#FFFFFF', 22, lift - 21, 1.02, 0, 0.5)
      break
    case 'teeth':
      put(box(0.26, 0.09, 0.04), paint.cream, 0, lift - 20, 0.95)
      put(box(0.27, 0.014, 0.05), dark, 0, lift - 20, 0.96)
      break
  }
}
