import type { Clay } from '../clay/clay'
import { ball, type Form, form, type Point, turned } from '../clay/forms'
import { tube } from '../clay/lines'

interface Look {
  piece: 'whole' | 'cup' | 'cap' | 'light' | 'nest'
  color?: string
  top?: string // of its upper half
  spots?: string
}

const { PI, sin, cos } = Math
const HALF = 0.62 // metres, of its height
const AROUND = 32
const TEETH = 8
const CUT = 1.72 // radians from the lower end, at which it breaks

/** The point at an angle from the lower end and around the egg. */
const on = (up: number, turn: number, far = 1): Point => {
  const r = 0.49 * sin(up) * (1 + 0.17 * cos(up)) * far
  return [r * sin(turn), HALF - HALF * cos(up) * far, r * cos(turn)]
}
/** Its broken edge goes up and down. */
const edge = (i: number) => {
  const tooth = (i * TEETH) / AROUND
  return CUT + 0.17 * (2 * Math.abs(2 * (tooth - Math.floor(tooth + 0.5))) - 1) * (i % 8 < 4 ? 1 : 0.6)
}

const SPOTS: [up: number, turn: number, size: number][] = [
  [1.15, 0.35, 0.13],
  [1.3, -0.75, 0.1],
  [2.25, -0.2, 0.11],
  [2.35, 0.95, 0.09],
  [1.25, 1.5, 0.12],
  [0.75, -0.3, 0.09],
  [2.3, -1.4, 0.1],
  [1.2, 2.6, 0.13],
  [2.2, 2.3, 0.1],
  [1.15, -2.2, 0.12],
]

/** An egg 1.24 metres high: whole, or in two halves that fit on each other; the light in it, and its nest. */
export default function egg(clay: Clay, { piece, color = '#F3D7A6', top = '#FFF8EA', spots = '#4FD3B4' }: Look): void {
  if (piece === 'nest') {
    nest(clay)
    return
  }
  if (piece === 'light') {
    clay.add('Root', ball(0.42, 0.4, 0.42), '#FFC94A', { at: [0, 0.42, 0], top: '#FFF9C8', line: 0, glow: 1, foot: 0 })
    return
  }
  const cup = piece !== 'cap'
  const cap = piece !== 'cup'
  if (cup) clay.add('Root', half(true, cap), color, { top, foot: 0.16 })
  if (cap) clay.add('Root', half(false, cup), top, { top: '#FFFFFF', foot: 0 })
  for (const [up, turn, size] of SPOTS)
    if (up < CUT ? cup : cap)
      clay.add('Root', ball(size, size, 0.02), spots, {
        at: on(up, turn, 0.992),
        turn: [(-(up - PI / 2) * 180) / PI, (turn * 180) / PI, 0],
        line: 0,
        foot: 0,
      })
}

/** The lower or upper half. A broken one is thick enough to be seen from inside. */
function half(lower: boolean, whole: boolean): Form {
  const out = form()
  const rows = 10
  const layer = (far: number, inside: boolean) => {
    const first = out.points.length / 3
    for (let j = 0; j <= rows; j++)
      for (let i = 0; i < AROUND; i++) {
        const cut = whole ? CUT : edge(i)
        const up = lower ? 0.02 + (cut - 0.02) * (j / rows) : cut + (PI - 0.02 - cut) * (j / rows)
        const turn = (i / AROUND) * 2 * PI
        const [x, y, z] = on(up, turn, far)
        const side = inside ? -1 : 1
        out.points.push(x, y, z)
        out.normals.push(side * sin(up) * sin(turn), side * -cos(up), side * sin(up) * cos(turn))
      }
    for (let j = 0; j < rows; j++)
      for (let i = 0; i < AROUND; i++) {
        const a = first + j * AROUND + i
        const b = first + j * AROUND + ((i + 1) % AROUND)
        if (inside) out.faces.push(a, a + AROUND, b, b, a + AROUND, b + AROUND)
        else out.faces.push(a, b, a + AROUND, b, b + AROUND, a + AROUND)
      }
    return first + (lower ? rows * AROUND : 0)
  }
  const outer = layer(1, false)
  if (whole) return out
  const inner = layer(0.93, true)
  for (let i = 0; i < AROUND; i++) {
    const next = (i + 1) % AROUND
    const quad = [outer + i, outer + next, inner + i, outer + next, inner + next, inner + i]
    out.faces.push(...(lower ? quad : quad.reverse()))
  }
  return out
}

function nest(clay: Clay): void {
  const bowl = [
    [0, 0],
    [0.62, 0.02],
    [0.86, 0.16],
    [0.9, 0.3],
    [0.76, 0.38],
    [0.5, 0.2],
    [0, 0.12],
  ]
  clay.add('Root', turned(bowl), '#B97B3C', { top: '#F0C67E' })
  const STRAWS = 42
  for (let i = 0; i < STRAWS; i++) {
    const turn = (i / STRAWS) * 2 * PI + 0.2 * sin(i * 7.1)
    const slant = (i % 2 ? 1 : -1) * (0.26 + 0.1 * sin(i * 3.1))
    const along = (k: number): Point => {
      const a = turn + k * slant
      const r = 0.8 + 0.09 * k * k + 0.05 * (i % 3)
      return [r * sin(a), 0.14 + 0.1 * (i % 3) + 0.07 * k * sin(i * 1.7), r * cos(a)]
    }
    clay.add('Root', tube([along(-1), along(0), along(1)], 0.026, 5, 5), i % 3 ? '#E9B765' : '#C98C48', {
      line: 0.6,
      foot: 0,
    })
  }
}
